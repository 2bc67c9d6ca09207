/*
 * Loops a label through the colours and sizes that Steps lists for its pot type. A type with no
 * steps keeps the plain white label.
 */
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Home.Battle;

/// <summary>The name of a fine pot shimmers in the colours of its kind.</summary>
public static class PotName
{
    private const float stepDuration = 1.25f, speedGeant = 2.35f, speedMush = 0.8f;

    public static void Animate(Label name, TypePot type)
    {
        // Old tweens go first, or a loop left from another type would go on overwriting the reset
        // below.
        name.KillTweens();
        name.Tint = SKColors.White;
        name.Scale = Vector2.One;
        if (Steps(type) is not { Length: > 0 } steps) return;

        var loop = new Sequence(name);
        // Colour and size change together within a step, and steps follow one another: GIANT_POT
        // takes 2.35 s to white and 2.35 s to gold at 1.125, a loop of 4.7 s.
        foreach (var (color, duration, size) in steps)
            loop.Add(name.TintTo(color, duration, Ease.OutQuad)).Together(name.ScaleTo(size, duration, Ease.OutQuad));
        loop.Start().Loop();
    }

    private static Step[] Steps(TypePot type) => type switch
    {
        TypePot.EARTHEN_POT or TypePot.GOLDEN_POT => [new(Palette.White), new(Palette.CoralName)],
        TypePot.GIANT_POT => [new(Palette.White, speedGeant), new(Palette.GoldenName, speedGeant, Size: 1.125f)],
        TypePot.LEGENDARY_POT => [new(Palette.White), new(Palette.GoldenName)],
        TypePot.GOLDEN_LEGENDARY_POT => [new(Palette.AzureName), new(Palette.GoldenName)],
        TypePot.MUSHROOM_POT => [new(Palette.GreenName, speedMush), new(Palette.White, speedMush), new(Palette.CoralName, speedMush)],
        TypePot.RARE_POT => [new(Palette.White), new(Palette.PinkName)],
        _ => [],
    };

    private readonly record struct Step(uint Color, float Duration = stepDuration, float Size = 1);
}
