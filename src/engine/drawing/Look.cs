using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>How a whole branch is drawn. Opacities and tints multiply down the tree; of greyness and flash, the strongest counts.</summary>
public sealed class Look
{
    /// <summary>At 0 the branch is not even visited.</summary>
    public float Alpha { get; set; } = 1;

    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>From 0 (all colours) to 1 (none).</summary>
    public float Grey { get; set; }

    public SKColor FlashColor { get; set; } = SKColors.White;

    /// <summary>From 0 to 1: how far the picture is painted over with <see cref="FlashColor"/>.</summary>
    public float Flash { get; set; }
}
