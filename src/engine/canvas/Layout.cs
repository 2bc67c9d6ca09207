using System.Numerics;

namespace Pellomar.Engine;

/// <summary>Places its active children, each at its own size, and sets their anchors itself. It is as large as they need.</summary>
public abstract class Layout : Element
{
    private Vector2 arranged;

    protected Layout(string name) : base(name) => Add(new Keeper());

    public Edges Padding { get; set; }

    /// <summary>Where the children lie when there is more room than they need.</summary>
    public Vector2 Alignment { get; set; } = Align.Center;

    public override Vector2 NaturalSize => Content + new Vector2(Padding.Left + Padding.Right, Padding.Bottom + Padding.Top);

    /// <summary>Runs by itself once a frame; call it to read places right after a change.</summary>
    public void Arrange()
    {
        PlaceChildren();
        if (Size == arranged) return;

        // The corner that the children are anchored to has moved with the size.
        arranged = Size;
        MarkMoved();
    }

    protected abstract void PlaceChildren();

    /// <summary>The room that the children take.</summary>
    protected abstract Vector2 Content { get; }

    /// <summary>Where the children begin, from the upper left corner, y down.</summary>
    protected Vector2 Start => new Vector2(Padding.Left, Padding.Top) + (Size - NaturalSize) * new Vector2(Alignment.X, 1 - Alignment.Y);

    /// <summary>Anchors a child to the upper left corner; null for one that the layout does not place.</summary>
    protected static Element? AnchorChild(SceneObject child)
    {
        if (child is not Element { Active: true } element) return null;

        if (element.Anchors != Align.TopLeft) element.Anchors = Align.TopLeft;
        return element;
    }

    /// <summary>Puts a child's upper left corner somewhere, from that of the layout, y down.</summary>
    protected static void Place(Element child, Vector2 at)
    {
        var size = child.Size;
        child.Position = new(at.X + child.Pivot.X * size.X, -at.Y - (1 - child.Pivot.Y) * size.Y);
    }

    private sealed class Keeper : Component<Layout>
    {
        protected internal override void OnLateUpdate() => Owner.Arrange();
        protected internal override void OnFirstPicture() => Owner.Arrange();
    }
}
