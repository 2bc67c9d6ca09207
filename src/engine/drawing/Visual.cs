using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>An object that is seen: a picture, a text, a burst of particles.</summary>
public abstract class Visual(string name = "") : SceneObject(name)
{
    /// <summary>Where on the surface it was last drawn: the same again tells that it rests.</summary>
    internal SKMatrix lastMatrix;

    /// <summary>The place of its last picture, and for how many frames it has rested there.</summary>
    internal SKRect lastInto;
    internal int still;

    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>Its own share of opacity; the <see cref="SceneObject.Look"/> of every branch it is in multiplies it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>
    /// Among equals of a layer, higher numbers are drawn later, on top; equal ones from far to near, then as the tree has them.
    /// </summary>
    public int Order { get; set; }

    /// <summary>
    /// The box that it draws in, in the terms of <see cref="Draw"/>. Null when it cannot tell: branches with it cost more while they fade.
    /// </summary>
    protected internal virtual SKRect? Extent => null;

    /// <summary>Draws in the object's own units, x to the right and y DOWN, the object's place at (0, 0).</summary>
    protected internal abstract void Draw(Painter painter);
}
