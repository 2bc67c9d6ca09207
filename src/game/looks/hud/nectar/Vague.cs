/*
 * Draws a liquid level with two wave strips that scroll left inside a masked box. OnUpdate works
 * on X alone and RepositionneVagues on Y alone, so a new level does not disturb the scrolling.
 */
namespace Pellomar.Game.Hud;

/// <summary>Nectar in a box of 100 by 100: two strips of waves follow each other through it.</summary>
public sealed class Vague : Component
{
    private const float side = 100, length = 108.74f, speed = 40;

    public required Image Vague1 { get; init; }
    public required Image Vague2 { get; init; }

    public static Vague Create()
    {
        var wave = new Vague { Vague1 = CreateStrip(0), Vague2 = CreateStrip(length) };
        var box = new Image("", "wave")
        {
            Size = new(side),
            Tint = Ui.Palette.Violet,
            Contents = { new Mask(), wave.Vague1, wave.Vague2 },
        };
        return box.Attach(wave);

        // The extra unit of width lets neighbouring strips overlap, so that no seam opens between
        // them.
        static Image CreateStrip(float x) => new("ui/wave") { Size = new(length + 1, side), X = x };
    }

    /// <param name="value">How full the box is, from 0 to 1.</param>
    public void RepositionneVagues(float value)
    {
        foreach (var strip in (Image[])[Vague1, Vague2])
        {
            strip.KillTweens();
            // Full gives Y 0, empty -96, and a quarter full 0.75 * 100 * -0.96 = -72.
            strip.MoveYTo((1 - value) * side * -0.96f, 1, Ease.OutCubic);
        }
    }

    protected override void OnUpdate()
    {
        Vague1.X -= speed * Time.Delta;
        Vague2.X -= speed * Time.Delta;
        // Measuring from the other strip keeps the spacing at 108.74, however far a long frame has
        // overshot.
        if (Vague1.X <= -side) Vague1.X = Vague2.X + length;
        if (Vague2.X <= -side) Vague2.X = Vague1.X + length;
    }
}
