/*
 * One sheet with two modes, set by CreationPseudo: the first naming, which removes the close
 * button and the backdrop's action, and the renaming, which returns to the settings. Afficher sets
 * the mode, and Remplir dresses the sheet for it. ValideChangementDePseudo checks the text and
 * sends it; DoChangerPseudo receives the answer.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

/// <summary>Asks for the player's name: once before the third match, with no way out but a name, and again from the settings.</summary>
public sealed class GestionFicheChangementPseudo : Fiche<GestionFicheChangementPseudo>
{
    /// <summary>
    /// The minimum is checked on confirming; the maximum is given to the field and quoted in the
    /// label.
    /// </summary>
    private const int lettresMin = 3, lettresMax = 15;

    private readonly Label WarningPseudo = Typo.Doux(taille: Theme.TexteCorps).Paragraphe(800);
    private readonly Label NouveauPseudo = Typo.Brun(taille: Theme.TexteNom).SurUneLigne(Theme.LargeurContenu);
    private readonly Champ FieldPseudo = new(Textes.EcrireIci, lettresMax, 720, 112);

    private bool CreationPseudo;

    public GestionFicheChangementPseudo()
    {
        FieldPseudo.Saisie.OnTextSend = ValideChangementDePseudo;
        Corps.Avec(
            Icones.Creer("emotes/bleue-pouce", 190),
            NouveauPseudo,
            FieldPseudo,
            WarningPseudo,
            new Bouton(Textes.Confirmer, Teinte.Vert, ValideChangementDePseudo, 520, 112));
    }

    /// <summary>
    /// Null in creation mode, so that the backdrop offers no way out either.
    /// </summary>
    protected override Action? ActionDuBloqueur => CreationPseudo ? null : Quitter;

    public static void AfficherFicheChangementPseudo() => Afficher(creation: false);

    public static void AfficherFicheCreerPseudo() => Afficher(creation: true);

    protected override void Remplir()
    {
        if (!CreationPseudo) OnClose.Add(GestionFicheSettings.AfficherFicheSettings);
        boutonclose.Active = !CreationPseudo;
        Titre = CreationPseudo ? Textes.QuelEstTonNom : Textes.RenommerTitre;
        WarningPseudo.Text = CreationPseudo ? Textes.BienChoisirSonNom : Textes.RenommerDerniereFois;
        NouveauPseudo.Text = (CreationPseudo ? Textes.TonNom : Textes.NouveauNom).Avec("nb", lettresMax);
        // Tweens are stopped before the colour is reset, or one still running could tint the field
        // again.
        FieldPseudo.KillTweens();
        FieldPseudo.Tint = Palette.Blanc;
        FieldPseudo.Texte = ModelJoueur._nom ?? "";
        FieldPseudo.Saisie.OpenKeyboard();
    }

    private static void Afficher(bool creation)
    {
        // A call while the sheet is open is ignored, so the mode can't change under a name being
        // typed.
        if (!isOpened) Ouvrir(fiche => fiche.CreationPseudo = creation);
    }

    private void ValideChangementDePseudo()
    {
        var nom = FieldPseudo.Texte;
        // Tested before the length, so a refused word of two letters gets the refusal and not the
        // message about short names.
        if (Profanity.IsIn(nom))
        {
            AffichageInfos.AfficheMessage(Textes.NomRefuse, Palette.Alerte, DelayFade: 3.5f, TempsMonter: 4.5f);
            FieldPseudo.Rougir();
        }
        else if (nom.Length < lettresMin)
        {
            AffichageInfos.AfficheMessage(Textes.NomTropCourt);
            FieldPseudo.Rougir();
        }
        else
        {
            // Stays up until DoChangerPseudo, which hides it for both answers.
            ScreenLoader.ShowOverlay();
            ActionsMenu.ChangerNomJoueur(nom, DoChangerPseudo);
        }
    }

    private void DoChangerPseudo(bool accepte)
    {
        // A refusal is called final once the count of edits has reached NameChanges; below that,
        // the name is merely impossible. An accepted renaming closes without a message.
        if (!accepte) AffichageInfos.AfficheMessage(ModelJoueur.nom_edite >= PlayerLimits.NameChanges ? Textes.NomDefinitif : Textes.NomImpossible);
        else if (CreationPseudo) ControllerMenuSprite.LaunchJeu();
        ScreenLoader.HideOverlay();
        CloseFiche();
    }
}
