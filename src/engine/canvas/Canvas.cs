using System.Numerics;

namespace Pellomar.Engine;

/// <summary>
/// Holds the elements of a screen, drawn as one thing. A top canvas covers the whole screen, scaled from a layout of 768 x 1024; one
/// inside another is an element with a place of its own in the order.
/// </summary>
public class Canvas : Element
{
    public static readonly Vector2 Reference = new(768, 1024);

    private readonly SortGroup group;
    private float match = 0.5f;

    public Canvas(string name = "Canvas", int order = 0) : base(name)
    {
        group = Attach(new SortGroup { Order = order, IsTopLevel = true });
        Add(new ScreenWatch());
    }

    /// <summary>Where it comes among all that is drawn.</summary>
    public new int Order
    {
        get => group.Order;
        set => group.Order = value;
    }

    public Layer Layer
    {
        get => group.Layer;
        set => group.Layer = value;
    }

    /// <summary>0 keeps the width of the layout, 1 its height, between them a blend.</summary>
    public float Match
    {
        get => match;
        set
        {
            match = value;
            MarkMoved();
        }
    }

    /// <summary>The narrowest and the widest shape it takes, as a width for a height of 1. On other screens it covers the middle.</summary>
    public (float Min, float Max) AspectRatios { get; init; } = (float.Epsilon, float.MaxValue);

    /// <summary>Pixels to one unit on every screen, in place of <see cref="Match"/>.</summary>
    public float? FixedScale
    {
        get;
        set
        {
            field = value;
            MarkMoved();
        }
    }

    /// <summary>Pixels of the screen to one unit of this canvas.</summary>
    public float ScreenScale
    {
        get
        {
            if (Parent?.GetAbove<Canvas>() is { } around) return around.ScreenScale;

            var share = Covered / Reference;
            return FixedScale ?? MathF.Pow(share.X, 1 - match) * MathF.Pow(share.Y, match);
        }
    }

    public override Vector2 NaturalSize => OnScreen ? Covered / ScreenScale : Reference;

    protected internal override bool OnScreen => Parent?.GetAbove<Canvas>() is null;

    protected override Matrix4x4 Local =>
        OnScreen ? Matrix4x4.CreateScale(ScreenScale) * Matrix4x4.CreateTranslation(new(Screen.Size / 2, 0)) : base.Local;

    private Vector2 Covered => Vector2.Min(Screen.Size, new(Screen.Height * AspectRatios.Max, Screen.Width / AspectRatios.Min));

    private sealed class ScreenWatch : Component<Canvas>
    {
        private Vector2 size = Screen.Size;

        protected internal override void OnUpdate()
        {
            if (size == Screen.Size) return;

            size = Screen.Size;
            Owner.MarkMoved();
        }
    }
}
