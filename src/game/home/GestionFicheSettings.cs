/*
 * Builds the settings sheet over a page: two switches, a row of languages, the client version and
 * two ways to close it. No reference to the open sheet is kept; it is found again by its element
 * name. Each switch gets one delegate to read its preference and one to write it, and redraws
 * itself from the stored value. A choice of language goes another way: it changes the language,
 * then resets the game.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

/// <summary>Sound, music and language. What is changed holds at once, and on the next start.</summary>
public static class GestionFicheSettings
{
    /// <summary>
    /// Shared by the element and by the lookup in Ouverte, through which the Back key in
    /// MenuViewSprite finds the sheet to close.
    /// </summary>
    private const string nom = "reglages";

    public static SceneObject? Ouverte(SceneObject page) => page.Find(nom);

    public static void AfficherFicheSettings(SceneObject page)
    {
        var fiche = new Element(nom).FillParent();
        var panneau = new Image("ui/panneau")
        {
            Fill = Fill.Sliced,
            Size = new(620, 560),
            Contents =
            {
                new Label(Textes.Reglages, 50) { Anchors = Align.Top, Position = new(0, -72) },
                Interrupteur("ui/icone-son", 314, 90, () => ParamClient.Pref_Son, CallSon),
                Interrupteur("ui/icone-musique", 315, -20, () => ParamClient.Pref_Music, actif => ParamClient.Pref_Music = actif),
                Langues(),
                new Label($"{Textes.Version} {ParamClient.VERSION_CLIENT_COMPLETE}", 18)
                {
                    Anchors = Align.Bottom,
                    Position = new(0, 32),
                    Alpha = 0.7f,
                },
            },
        };
        var fermer = Boutons.Rond("ui/icone-fermer", fiche.Destroy, 78, _IDSon.FermeturePopUp);
        fermer.Anchors = Align.TopRight;
        fermer.Position = new(-16, -16);
        panneau.Add(fermer);
        // Added before the panel so that it lies behind it: a click beside the panel destroys the
        // sheet.
        fiche.Add(Boutons.Zone(fiche.Destroy, Palette.VoileLeger));
        fiche.Add(panneau);
        page.Add(fiche);
        panneau.Ouvrir();
    }

    private static Element Interrupteur(string icone, int texte, float y, Func<bool> lire, Action<bool> ecrire)
    {
        const float course = 36;
        var bouton = new Image("ui/bouton-rond") { Size = new(74), TakesInput = false };
        var fond = new Image { Size = new(150, 78), Anchors = Align.Right, Position = new(-90, 0), Contents = { bouton } };
        fond.Add(Boutons.Clic(() =>
        {
            // Inverts the stored value, not the drawn one. The save follows the write, and Montrer
            // then reads the preference again.
            ecrire(!lire());
            Memoire.Reglages.Save();
            Montrer(0.15f);
        }));
        // A duration of 0 puts the knob in place at once on opening; only a click makes it slide,
        // in 0.15.
        Montrer(0);
        return new Element
        {
            Size = new(560, 90),
            Position = new(0, y),
            Contents =
            {
                new Image(icone) { Size = new(60), KeepsShape = true, Anchors = Align.Left, Position = new(70, 0) },
                new Label(ModelTexte.GetTexte(texte), 36) { Anchors = Align.Left, Pivot = Align.Left, Position = new(120, 0) },
                fond,
            },
        };

        void Montrer(float duree)
        {
            fond.Source = lire() ? "ui/interrupteur-actif" : "ui/interrupteur";
            // On puts the knob at x = 36, off at x = -36.
            bouton.MoveXTo(lire() ? course : -course, duree, Ease.OutBack);
        }
    }

    private static Row Langues()
    {
        var langues = new Row(20) { Position = new Vector2(0, -140) };
        foreach (var langue in ModelLangue.ListeLangues)
        {
            // An entry without a code or without a name gets no button.
            if (langue is not { iso2: { } iso, nom: { } enClair }) continue;

            langues.Add(Boutons.Creer(
                enClair, () => CallLangue(iso), iso == ModelJoueur.Langue ? "ui/bouton-vert" : "ui/bouton-violet", 230, 88));
        }

        return langues;
    }

    // All that is on the screen is written anew: the game starts again.
    private static void CallLangue(string langue)
    {
        // Choosing the language already in use must not cost a reset of the game.
        if (langue == ModelJoueur.Langue) return;

        ControllerChargement.ChangeLangue(langue, maj: true);
        GameController.ResetGame();
    }

    private static void CallSon(bool actif)
    {
        ParamClient.Pref_Son = actif;
        // The preference alone would not silence what is already playing.
        if (!actif) SoundManager.StopAllSounds();
    }
}
