/*
 * Plays one shared effect on the ground, with a picture and a mirroring chosen at random and the
 * colour and size that the caller gives.
 */
using SkiaSharp;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Looks;

/// <summary>What a burst fruit leaves on the ground: it stays a second and a half, then shrinks and fades.</summary>
public static class Taches_effect
{
    private static readonly string[] drawings = ["effects/stain-1", "effects/stain-2", "effects/stain-3"];

    /// <summary>
    /// Key times are shares of 2.75 seconds: the stain spreads a little too far, settles after 0.19
    /// seconds and holds until 1.5. ScaleY stays below ScaleX, which flattens it.
    /// </summary>
    private static readonly Effect stain = new(2.8f)
    {
        Images = ["effects/stain-1"],
        Order = DrawOrder.Stains,
        Clip = new("", 2.75f)
        {
            { "stain-1", ScaleX, (0, 0), (0.04f, 1.1f), (0.07f, 1), (0.55f, 1), (1, 0) },
            { "stain-1", ScaleY, (0, 0), (0.04f, 0.7f), (0.07f, 0.62f), (0.55f, 0.62f), (1, 0) },
            { "stain-1", Alpha, (0.55f, 0.85f), (0.93f, 0) },
        },
    };

    public static void Put(SceneObject ground, Vector2 place, SKColor color, float SizeFromFruit) =>
        stain.Play(ground, place, SizeFromFruit, color, GetTache(), isMirrored: VisualRandom.Value < 0.5f);

    private static string GetTache() => VisualRandom.Pick(drawings);
}
