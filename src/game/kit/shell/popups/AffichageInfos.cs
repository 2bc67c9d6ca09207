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
    private const float rise = 50;

    private const float maxWidth = 600;

    private static readonly Vector2 margins = new(88, 28);

    private static AffichageInfos? instance;

    public required Image Plate { get; init; }

    public required Label Message { get; init; }

    public static Canvas Create(int order)
    {
        var text = new Label(size: 42) { TakesInput = false };
        var plate = new Image("frames/announcement") { Fill = Fill.Sliced, TakesInput = false, Contents = { text } };
        plate.Look.Alpha = 0;
        var screen = ScreenCanvas.Create("notices", order, new AffichageInfos { Plate = plate, Message = text });
        screen.Add(plate);
        return screen;
    }

    public static void AfficheMessage(string texte, float DelayFade = 1, float TempsMonter = 1.5f) =>
        AfficheMessage(texte, SKColors.White, DelayFade, TempsMonter);

    /// <param name="foot">The height on the screen, in pixels, from which the plate rises; without it, it stops in the middle.</param>
    public static void AfficheMessage(
        string texte, SKColor couleur, float DelayFade = 1, float TempsMonter = 1.5f, float? foot = null) =>
        instance?.DoAfficherMessage(texte, couleur, DelayFade, TempsMonter, foot);

    private void DoAfficherMessage(string texte, SKColor couleur, float DelayFade, float TempsMonter, float? foot)
    {
        Message.Text = texte;
        Message.Style = TextStyle.Title with { Color = couleur };
        Message.Wraps = false;
        var width = Math.Min(MathF.Ceiling(Message.TextWidth), maxWidth);
        Message.Wraps = true;
        Message.Width = width;
        Plate.Size = new Vector2(width, Message.TextHeight) + margins;

        var start = foot is { } y ? Owner.FromScreen(new(0, y)).Y + Plate.Height / 2 : -rise;
        Plate.KillTweens();
        Plate.Y = start;
        Plate.Scale = new(0.6f);
        Plate.Look.Alpha = 1;
        Plate.ScaleTo(1, 0.25f, Ease.OutBackBy(2.5f)).Unscaled();
        Plate.MoveYTo(start + rise, TempsMonter, Ease.OutQuad).Unscaled();
        Plate.FadeAllTo(0, 1).After(DelayFade).Unscaled();
    }

    protected override void OnCreate() => instance ??= this;

    protected override void OnDestroy()
    {
        if (instance == this) instance = null;
    }
}
