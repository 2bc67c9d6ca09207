using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>An object that is seen: a picture, a text, a burst of particles.</summary>
public abstract class Visual(string name = "") : SceneObject(name)
{
    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>Its own share of opacity; groups above it multiply theirs.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Among equals of a layer, higher numbers are drawn later, on top.</summary>
    public int Order { get; set; }
}
