/*
 * Takes a new name from the player in two modes, told apart by CreationPseudo. Display sets the
 * flag while opening, and Populate then chooses the texts, the close button and what follows a
 * close. The button and the keyboard's send both lead to ValideChangementDePseudo, which checks
 * the name here before passing it to ActionsMenu; DoChangerPseudo receives the answer and closes
 * the sheet.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>Asks for the player's name: once before the third match, with no way out but a name, and again from the settings.</summary>
public sealed class GestionFicheChangementPseudo : Sheet<GestionFicheChangementPseudo>
{
    /// <summary>
    /// The lower bound is checked on confirming, while the upper one is given to the field and
    /// named in the caption above it.
    /// </summary>
    private const int minLetters = 3, maxLetters = 15;

    private readonly Label WarningPseudo = TextPresets.Soft(size: Theme.BodyText).AsParagraph(800);
    private readonly Label NouveauPseudo = TextPresets.Brown(size: Theme.NameText).OnOneLine(Theme.ContentWidth);
    private readonly Field FieldPseudo = new(Texts.TypeHere, maxLetters, 720, 112);

    private bool CreationPseudo;

    public GestionFicheChangementPseudo()
    {
        FieldPseudo.InputBox.OnTextSend = ValideChangementDePseudo;
        Body.With(
            Icons.Create("emotes/blue-thumb", 190),
            NouveauPseudo,
            FieldPseudo,
            WarningPseudo,
            new Button(Texts.Confirm, ButtonColor.Green, ValideChangementDePseudo, 520, 112));
    }

    /// <summary>
    /// Null during creation goes with the hidden close button: neither offers a way to leave.
    /// </summary>
    protected override Action? BlockerAction => CreationPseudo ? null : Leave;

    public static void AfficherFicheChangementPseudo() => Display(creation: false);

    public static void AfficherFicheCreerPseudo() => Display(creation: true);

    protected override void Populate()
    {
        // Only a rename leads back to the settings when the sheet closes.
        if (!CreationPseudo) OnClose.Add(GestionFicheSettings.AfficherFicheSettings);
        boutonclose.Active = !CreationPseudo;
        Title = CreationPseudo ? Texts.WhatIsYourName : Texts.RenameTitle;
        WarningPseudo.Text = CreationPseudo ? Texts.ChooseYourNameWell : Texts.RenameLastTime;
        NouveauPseudo.Text = (CreationPseudo ? Texts.YourName : Texts.NewName).With("nb", maxLetters);
        // Tweens are stopped before the tint is set, or one still running from a refused name
        // could colour the field again.
        FieldPseudo.KillTweens();
        FieldPseudo.Tint = Palette.White;
        FieldPseudo.Text = ModelJoueur._nom ?? "";
        FieldPseudo.InputBox.OpenKeyboard();
    }

    private static void Display(bool creation)
    {
        // A call while the sheet is open does nothing, so its mode cannot change under the player.
        if (!isOpened) Open(sheet => sheet.CreationPseudo = creation);
    }

    private void ValideChangementDePseudo()
    {
        var name = FieldPseudo.Text;
        // Both refusals keep the sheet open for another try. Profanity is tested first, so a name
        // that is also too short gets that message; two letters are too few and three pass.
        if (Profanity.IsIn(name))
        {
            AffichageInfos.AfficheMessage(Texts.NameRefused, Palette.Alert, DelayFade: 3.5f, TempsMonter: 4.5f);
            FieldPseudo.Redden();
        }
        else if (name.Length < minLetters)
        {
            AffichageInfos.AfficheMessage(Texts.NameTooShort);
            FieldPseudo.Redden();
        }
        else
        {
            ScreenLoader.ShowOverlay();
            ActionsMenu.ChangerNomJoueur(name, DoChangerPseudo);
        }
    }

    private void DoChangerPseudo(bool accepted)
    {
        // The same refusal has two messages: once nom_edite has reached the limit the name is
        // final, and below it the name itself was not valid.
        if (!accepted) AffichageInfos.AfficheMessage(ModelJoueur.nom_edite >= PlayerLimits.NameChanges ? Texts.FinalName : Texts.InvalidName);
        else if (CreationPseudo) ControllerMenuSprite.LaunchJeu();
        ScreenLoader.HideOverlay();
        CloseFiche();
    }
}
