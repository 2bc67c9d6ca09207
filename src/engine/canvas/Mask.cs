using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>Shows its element's branch only inside the element's rectangle, whatever size that takes.</summary>
public sealed class Mask : Crop
{
    public override SKRect Area =>
        (Owner as Element ?? throw new InvalidOperationException($"A Mask belongs on an element: use a Crop for '{Owner.Name}'.")).Rect;
}
