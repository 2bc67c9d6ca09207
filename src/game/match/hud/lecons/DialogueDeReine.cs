using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>The queen, large, with what she has to say. She stands on the hand: what she speaks of stays in sight.</summary>
public sealed class DialogueDeReine : FenetreDeLecon
{
    private string? dit;

    public static Element Creer() => new DialogueDeReine().Monter("dialogue");

    protected override void OnUpdate()
    {
        if (dit == TutoMyrtilleParlante.Texte) return;

        dit = TutoMyrtilleParlante.Texte;
        if (dit is null) Fermer();
        else Ouvrir(Scene(dit));
    }

    private static Element Scene(string texte)
    {
        var mots = new Label(texte, 34, "texte") { Width = 620, Style = BulleDeGuide.Encre, Y = 18 };
        var reine = new Image("duel/reine-bleue-joie", "reine") { Size = new(330), Position = new(-200, -70) };
        reine.Add(new Bercement { Periode = 1.2f, Trajet = new(0, 6), Angle = 2, Souffle = new(-0.015f, 0.02f) });
        var bouton = Bouton(Textes.Continuer, TutoMyrtilleParlante.Close, y: -90);
        bouton.X = 160;
        return new("reine")
        {
            Anchors = Align.Bottom,
            Y = 250 + RepositionnementCote.paddBas,
            Contents =
            {
                new Image("ui/bulle")
                {
                    Fill = Fill.Sliced,
                    Pivot = Align.Bottom,
                    Size = new(700, mots.TextHeight + 100),
                    Y = 60,
                    Contents = { mots },
                },
                reine,
                bouton,
            },
        };
    }
}
