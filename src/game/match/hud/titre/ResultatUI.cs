using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Match.Hud;

/// <summary>The banner that tells which tower this player has taken, or lost. It keeps to the sky, above the fight.</summary>
public sealed class ResultatUI : Image
{
    private const float lecture = 2.25f, fondu = 0.15f;

    private readonly bool J1;
    private readonly Label NomAuteur = HudDeMatch.Ligne("", 20, largeur: 232);
    private readonly Label NomTour = HudDeMatch.Ligne("", 30, largeur: 232);
    private readonly Image[] pots = new Image[3];

    /// <param name="j1">The side that wins the star.</param>
    public ResultatUI(bool j1) : base(HudDeMatch.Plaque(j1), "banniere")
    {
        J1 = j1;
        Fill = Fill.Sliced;
        Size = new(440, 74);
        Anchors = Align.Top;
        Active = false;
        NomAuteur.Position = new(-16, 17);
        NomTour.Position = new(-16, -10);
        Add(NomAuteur);
        Add(NomTour);
        Add(new Image(j1 ? "duel/reine-bleue-joie" : "duel/reine-bleue-triste") { Size = new(92), Position = new(-186, 5) });
        for (var i = 0; i < pots.Length; i++)
        {
            pots[i] = new("ui/etoile") { Size = new(32, 31) };
            Add(new Image("ui/etoile-vide") { Size = pots[i].Size, X = 126 + i * 32, Contents = { pots[i] } });
        }
    }

    private static (string Texte, SKColor Couleur)[] Tours =>
        [(Textes.TourBananeTombee, Palette.JauneFluo), (Textes.TourPoireTombee, Palette.VertFluo), (Textes.ReineTombee, Palette.Turquoise)];

    private int NbPots => PartieController.Etoiles(J1);

    public void CallResultat()
    {
        var (texte, couleur) = Tours[Math.Clamp(NbPots, 1, Tours.Length) - 1];
        NomAuteur.Text = J1 ? Textes.TuAsAbattu : Textes.TuAsPerdu;
        NomTour.Text = texte;
        NomTour.Style = TextStyle.Title with { Color = couleur };
        for (var i = 0; i < pots.Length; i++)
        {
            pots[i].KillTweens();
            pots[i].Scale = new(i < NbPots - 1 ? 1 : 0);
            if (i == NbPots - 1) pots[i].ScaleTo(1, 0.2f, Ease.OutBack).After(0.5f);
        }

        // A low sky has room only beside the opponent's tabs.
        var cielHaut = ((Element)Parent!).Height > 800;
        Position = cielHaut ? new(0, -150) : new(-150, -42);
        Scale = new(cielHaut ? 1.35f : 1);

        // A second tower within this time begins anew: its banner stays as long as the first one's.
        this.KillTweens();
        Look.Alpha = Active ? Look.Alpha : 0;
        Active = true;
        SiblingIndex = int.MaxValue;
        this.FadeAllTo(1, fondu);
        this.FadeAllTo(0, fondu).After(fondu + lecture).Then(() => Active = false);
    }
}
