using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Shell;

/// <summary>Short messages over everything else: they rise, then fade. A new one takes the place of the one on screen.</summary>
public sealed class AffichageInfos : Component
{
    private const float montee = 50;

    private static AffichageInfos? instance;

    public required Label Texte { get; init; }

    public static Canvas Creer(int plan)
    {
        var texte = new Label(size: 48) { Width = 700, TakesInput = false };
        texte.Look.Alpha = 0;
        var ecran = Ecrans.Creer("infos", plan, new AffichageInfos { Texte = texte });
        ecran.Add(texte);
        return ecran;
    }

    public static void AfficheMessage(string texte, float DelayFade = 1, float TempsMonter = 1.5f) =>
        AfficheMessage(texte, SKColors.White, DelayFade, TempsMonter);

    public static void AfficheMessage(string texte, SKColor couleur, float DelayFade = 1, float TempsMonter = 1.5f)
    {
        if (instance?.Texte is not { } label) return;

        label.KillTweens();
        label.Text = texte;
        label.Style = TextStyle.Title with { Color = couleur, Shadow = TextStyle.Ink };
        label.Y = 0;
        label.Scale = new(0.6f);
        label.Look.Alpha = 1;
        label.ScaleTo(1, 0.25f, Ease.OutBackBy(2.5f)).Unscaled();
        label.MoveYTo(montee, TempsMonter, Ease.OutQuad).Unscaled();
        label.FadeAllTo(0, 1).After(DelayFade).Unscaled();
    }

    protected override void OnCreate() => instance ??= this;

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
