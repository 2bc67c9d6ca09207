using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Hud;

/// <summary>The banner that tells which tower this player has taken, or lost. It keeps to the sky, above the fight.</summary>
public sealed class ResultatUI : Image
{
    private const float readingTime = 2.25f, fadeDuration = 0.15f;

    private readonly bool J1;
    private readonly Label NomAuteur = MatchHud.CreateLine("", 20, width: 232);
    private readonly Label NomTour = MatchHud.CreateLine("", 30, width: 232);
    private readonly Image[] pots = new Image[3];

    /// <param name="j1">The side that wins the star.</param>
    public ResultatUI(bool j1) : base(MatchHud.PlateOf(j1), "banner")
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
        Add(new Image(j1 ? "duel/queen-blue-happy" : "duel/queen-blue-sad") { Size = new(92), Position = new(-186, 5) });
        for (var i = 0; i < pots.Length; i++)
        {
            pots[i] = new("ui/star") { Size = new(32, 31) };
            Add(new Image("ui/star-empty") { Size = pots[i].Size, X = 126 + i * 32, Contents = { pots[i] } });
        }
    }

    private static (string Text, SKColor Color)[] Towers =>
        [(Texts.BananaTowerFallen, Palette.NeonYellow), (Texts.PearTowerFallen, Palette.NeonGreen), (Texts.QueenFallen, Palette.Turquoise)];

    private int NbPots => PartieController.GetStars(J1);

    public void CallResultat()
    {
        var (text, color) = Towers[Math.Clamp(NbPots, 1, Towers.Length) - 1];
        NomAuteur.Text = J1 ? Texts.YouKnockedDown : Texts.YouLost;
        NomTour.Text = text;
        NomTour.Style = TextStyle.Title with { Color = color };
        for (var i = 0; i < pots.Length; i++)
        {
            pots[i].KillTweens();
            pots[i].Scale = new(i < NbPots - 1 ? 1 : 0);
            if (i == NbPots - 1) pots[i].ScaleTo(1, 0.2f, Ease.OutBack).After(0.5f);
        }

        // A low sky has room only beside the opponent's tabs.
        var isSkyTall = ((Element)Parent!).Height > 800;
        Position = isSkyTall ? new(0, -150) : new(-150, -42);
        Scale = new(isSkyTall ? 1.35f : 1);

        // A second tower within this time begins anew: its banner stays as long as the first one's.
        this.KillTweens();
        Look.Alpha = Active ? Look.Alpha : 0;
        Active = true;
        SiblingIndex = int.MaxValue;
        this.FadeAllTo(1, fadeDuration);
        this.FadeAllTo(0, fadeDuration).After(fadeDuration + readingTime).Then(() => Active = false);
    }
}
