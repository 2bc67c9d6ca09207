using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>How a picture fills a size that is not its own.</summary>
public enum Fill
{
    Stretched,

    /// <summary>The margins of its "data-slices" keep their size, the middle stretches.</summary>
    Sliced,
    Tiled,
}

/// <summary>
/// A picture in the world: 100 units of its drawing are one world unit. Its place is the picture's pivot: the middle, unless the
/// drawing says otherwise.
/// </summary>
public class Sprite : Visual
{
    private const float unit = 0.01f;
    private string source;
    private Picture? picture;
    private Vector2? size;

    public Sprite(string picture, string? name = null) : base(name ?? picture[(picture.LastIndexOfAny(['/', '#']) + 1)..]) =>
        source = picture;

    public Sprite(Picture picture, string? name = null) : this(picture.Name, name) => this.picture = picture;

    /// <summary>Set it to show another picture by name.</summary>
    public string Source
    {
        get => source;
        set
        {
            if (source != value) (source, picture) = (value, null);
        }
    }

    public Picture Picture
    {
        get => picture ??= Pictures.Get(source);
        set => (picture, source) = (value, value.Name);
    }

    /// <summary>World units, before the object's scale; the picture's own size until it is set.</summary>
    public Vector2 Size
    {
        get => size ?? NaturalSize;
        set => size = value;
    }

    public Vector2 NaturalSize => new Vector2(Picture.Area.Width, Picture.Area.Height) * unit;

    public Fill Fill { get; set; }

    protected internal override SKRect? Extent => Box;

    protected internal override void Draw(Painter painter)
    {
        if (Fill == Fill.Sliced) painter.DrawSliced(Picture, Box, unit);
        else if (Fill == Fill.Tiled) painter.DrawTiled(Picture, Box, unit);
        else painter.Draw(Picture, Box);
    }

    private SKRect Box
    {
        get
        {
            var (shown, size) = (Picture, Size);
            var (area, pivot) = (shown.Area, shown.Pivot);
            return SKRect.Create((area.Left - pivot.X) / area.Width * size.X, (area.Top - pivot.Y) / area.Height * size.Y, size.X, size.Y);
        }
    }
}
