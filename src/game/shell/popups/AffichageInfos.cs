using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Shell;

/// <summary>
/// Short messages over everything else, on a plate as large as their words: they rise, then fade. A new one takes the place of the one on
/// screen.
/// </summary>
public sealed class AffichageInfos : Component
{
    /// <summary>The plate stops in the middle: above lies the life of the opponent's tower.</summary>
    private const float montee = 50;

    private const float largeurMax = 600;

    private static readonly Vector2 marges = new(88, 28);

    private static AffichageInfos? instance;

    public required Image Plaque { get; init; }

    public required Label Texte { get; init; }

    public static Canvas Creer(int plan)
    {
        var texte = new Label(size: 42) { TakesInput = false };
        var plaque = new Image("cadres/annonce") { Fill = Fill.Sliced, TakesInput = false, Contents = { texte } };
        plaque.Look.Alpha = 0;
        var ecran = Ecrans.Creer("infos", plan, new AffichageInfos { Plaque = plaque, Texte = texte });
        ecran.Add(plaque);
        return ecran;
    }

    public static void AfficheMessage(string texte, float DelayFade = 1, float TempsMonter = 1.5f) =>
        AfficheMessage(texte, SKColors.White, DelayFade, TempsMonter);

    /// <param name="pied">The height on the screen, in pixels, from which the plate rises; without it, it stops in the middle.</param>
    public static void AfficheMessage(
        string texte, SKColor couleur, float DelayFade = 1, float TempsMonter = 1.5f, float? pied = null) =>
        instance?.DoAfficherMessage(texte, couleur, DelayFade, TempsMonter, pied);

    private void DoAfficherMessage(string texte, SKColor couleur, float DelayFade, float TempsMonter, float? pied)
    {
        Texte.Text = texte;
        Texte.Style = TextStyle.Title with { Color = couleur };
        Texte.Wraps = false;
        var largeur = Math.Min(MathF.Ceiling(Texte.TextWidth), largeurMax);
        Texte.Wraps = true;
        Texte.Width = largeur;
        Plaque.Size = new Vector2(largeur, Texte.TextHeight) + marges;

        var depart = pied is { } y ? Owner.FromScreen(new(0, y)).Y + Plaque.Height / 2 : -montee;
        Plaque.KillTweens();
        Plaque.Y = depart;
        Plaque.Scale = new(0.6f);
        Plaque.Look.Alpha = 1;
        Plaque.ScaleTo(1, 0.25f, Ease.OutBackBy(2.5f)).Unscaled();
        Plaque.MoveYTo(depart + montee, TempsMonter, Ease.OutQuad).Unscaled();
        Plaque.FadeAllTo(0, 1).After(DelayFade).Unscaled();
    }

    protected override void OnCreate() => instance ??= this;

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
