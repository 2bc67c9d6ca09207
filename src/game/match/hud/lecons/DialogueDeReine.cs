/*
 * Shows the queen's line in a window at the bottom of the screen, following
 * TutoMyrtilleParlante.Replique. A new line builds a new scene and hands it to Ouvrir, which
 * closes the one before; null closes the window. The button only calls Close, and the window
 * reacts once the line changes.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The queen, large, with what she has to say. She takes the place of the hand: what she speaks of stays in sight.</summary>
public sealed class DialogueDeReine() : FenetreDeLecon(Palette.VoileTresFin)
{
    private string? dit;

    public static Element Creer() => new DialogueDeReine().Monter("dialogue");

    protected override void OnUpdate()
    {
        if (dit == TutoMyrtilleParlante.Replique) return;

        dit = TutoMyrtilleParlante.Replique;
        if (dit is null) Fermer();
        else Ouvrir(Scene(dit));
    }

    private static Element Scene(string texte)
    {
        // The scene's centre lies at half this height, and the panel is 200 taller but 100 lower.
        // With a height of 400 it runs from -200 to 400, so its lower edge stays off the screen.
        var hauteur = RepositionnementCote.HauteurBas;
        var mots = new Label(texte, 31, "texte") { Size = new(460, 150), MinFontSize = 20, Style = BulleDeGuide.Encre, Y = 18 };
        var reine = new Image("duel/reine-bleue-joie", "reine") { Size = new(256), Position = new(-256, -14) };
        reine.Add(new Bercement { Periode = 1.2f, Trajet = new(0, 6), Angle = 2, Souffle = new(-0.015f, 0.02f) });
        var bouton = Bouton(Textes.Continuer, TutoMyrtilleParlante.Close, y: -96);
        bouton.X = 190;
        return new("reine")
        {
            Anchors = Align.Bottom,
            Y = hauteur / 2,
            Contents =
            {
                new Image("ui/panneau-bas") { Fill = Fill.Sliced, Size = new(792, hauteur + 200), Y = -100 },
                new Image("ui/bulle") { Fill = Fill.Sliced, Size = new(510, 214), Position = new(118, 34), Contents = { mots } },
                reine,
                bouton,
            },
        };
    }
}
