/*
 * Fills and shows the banner for one side. PartieView.AfficheResultat picks the side's instance
 * and calls CallResultat, which reads the star count live from PartieController, so the new star
 * must be counted before the call. Between two showings the owner lies inactive.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Hud;

/// <summary>The banner that tells which tower a side has brought down.</summary>
public sealed class ResultatUI : Component
{
    private static (string Texte, SKColor Couleur)[] Tours =>
        [(Textes.TourBananeTombee, Palette.JauneFluo), (Textes.TourPoireTombee, Palette.VertFluo), (Textes.ReineTombee, Palette.Turquoise)];

    public required bool J1 { get; init; }
    public required Label NomAuteur { get; init; }
    public required Label NomTour { get; init; }
    public required Image[] Pots { get; init; }

    public int NbPots => PartieController.Etoiles(J1);

    public void CallResultat()
    {
        // Counts 1, 2, 3 pick entries 0, 1, 2; the clamp keeps a count of 0 on the first.
        var (texte, couleur) = Tours[Math.Clamp(NbPots, 1, Tours.Length) - 1];
        NomAuteur.Text = J1 ? Textes.Toi : Textes.Adversaire;
        NomTour.Text = texte;
        NomTour.Style = TextStyle.Title with { Color = couleur };
        for (var i = 0; i < Pots.Length; i++)
        {
            Pots[i].KillTweens();
            // With 2 stars the first pot is full at once, the second springs up later, the third
            // stays at zero scale.
            Pots[i].Scale = new(i < NbPots - 1 ? 1 : 0);
            if (i == NbPots - 1) Pots[i].ScaleTo(1, 0.2f, Ease.OutBack).After(0.5f);
        }

        // A second tower within this time begins anew: its banner stays as long as the first one's.
        Owner.KillTweens();
        Owner.Active = true;
        Owner.SiblingIndex = int.MaxValue;
        Owner.FadeAllTo(1, 0.15f);
        Owner.FadeAllTo(0, 0.15f).After(2.4f).Then(() => Owner.Active = false);
    }

    protected override void OnStart()
    {
        Owner.Look.Alpha = 0;
        Owner.Active = false;
    }
}
