using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>What a <see cref="Visual"/> draws with: its canvas stands in the visual's own units, and its paints carry all effects.</summary>
public sealed class Painter : IDisposable
{
    private const int framesToSettle = 30;
    private const int largePixels = 20_000;
    private const float faint = 0.3f;
    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    private readonly SKPaint shape = new() { IsAntialias = true };
    private readonly SKPaint brush = new();
    private readonly Textures textures;
    private byte brushAlpha = 255;
    private SKColorFilter? brushFilter;
    private Shade shade;
    private Matrix4x4 view;
    private SKMatrix matrix;
    private Visual? drawn;
    private bool resting;

    internal Painter(Textures textures) => this.textures = textures;

    /// <summary>
    /// Leave it as it was: every Save needs its Restore. To move a picture, move the rectangle that it is drawn into: pictures may ignore
    /// what was done to the canvas.
    /// </summary>
    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>The visual's opacity with all that is inherited.</summary>
    public float Alpha { get; private set; }

    /// <summary>How many pixels of the surface one unit of the visual covers.</summary>
    public float PixelsPerUnit { get; private set; }

    /// <summary>The opacity of the layer that is being drawn into.</summary>
    internal float LayerAlpha { get; set; } = 1;

    /// <summary>The visual is outside the screen or still transparent: nobody misses it yet.</summary>
    internal bool IsUnseen => Alpha * LayerAlpha < faint || (drawn?.Extent is { } extent && Canvas.QuickReject(extent));

    /// <summary>Draws a picture into a rectangle.</summary>
    public void Draw(Picture picture, SKRect into)
    {
        // A flash is over too quickly to be worth caching.
        var lasting = shade.Flash == 0;
        if (textures.Turned is { } turned
            && turned.Draw(Canvas, picture, into, matrix, lasting ? shade : Shade.None, Brush(lasting ? null : shade.Filter)))
            return;

        var area = picture.Area;
        var scale = Math.Max(into.Width / area.Width, into.Height / area.Height);
        var exact = Settles(into) ? textures.FindExact(picture, scale * PixelsPerUnit) : null;
        if ((exact ?? Find(picture, scale)) is { } patch) Draw(picture, patch, into);
    }

    private void Draw(Picture picture, Patch patch, SKRect into)
    {
        // With the clear pixel around it: that makes its edges smooth when it is turned.
        var area = picture.Area;
        var (x, y) = (into.Width / (area.Width * patch.Scale), into.Height / (area.Height * patch.Scale));
        var pixels = patch.Pixels(picture, area);
        pixels.Inflate(1, 1);
        into.Inflate(x, y);
        var sharp = resting && Snap(ref pixels, ref into);
        Canvas.DrawImage(patch.Page.Image, pixels, into, sharp ? SKSamplingOptions.Default : smooth, Brush());
    }

    /// <summary>Draws a piece of a picture, given in the drawing's units, into a rectangle.</summary>
    public void Draw(Picture picture, SKRect piece, SKRect into)
    {
        if (Find(picture, Math.Max(into.Width / piece.Width, into.Height / piece.Height)) is { } patch) Draw(picture, patch, piece, into);
    }

    /// <summary>
    /// Fills a rectangle with a picture whose margins keep their size; <paramref name="unit"/> is the size of one unit of its drawing.
    /// </summary>
    public void DrawSliced(Picture picture, SKRect into, float unit)
    {
        if (Settles(into))
        {
            var whole = picture.Stretched(into.Size, unit);
            if (textures.FindExact(whole, PixelsPerUnit) is { } exact)
            {
                Draw(whole, exact, into);
                return;
            }
        }

        if (Find(picture, unit) is not { } patch) return;

        Span<SKRect> pieces = stackalloc SKRect[9], places = stackalloc SKRect[9];
        picture.Slice(into, unit, pieces, places);
        for (var i = 0; i < pieces.Length; i++) Draw(picture, patch, pieces[i], places[i]);
    }

    /// <summary>Fills a rectangle with copies of a picture, from the upper left; the last ones are cut.</summary>
    public void DrawTiled(Picture picture, SKRect into, float unit)
    {
        var area = picture.Area;
        var (width, height) = (area.Width * unit, area.Height * unit);
        if (Find(picture, unit) is not { } patch) return;

        for (var y = into.Top; y < into.Bottom; y += height)
            for (var x = into.Left; x < into.Right; x += width)
            {
                var (w, h) = (Math.Min(width, into.Right - x), Math.Min(height, into.Bottom - y));
                Draw(picture, patch, SKRect.Create(area.Left, area.Top, w / unit, h / unit), SKRect.Create(x, y, w, h));
            }
    }

    /// <summary>Draws many copies of one picture in one go.</summary>
    public void DrawMany(Picture picture, ReadOnlySpan<SpriteInstance> instances)
    {
        var largest = 0f;
        foreach (ref readonly var instance in instances) largest = Math.Max(largest, instance.Scale);
        if (Find(picture, largest) is not { } patch) return;

        var batch = SpriteBatch.For(instances.Length);
        var pixels = patch.Pixels(picture, picture.Area);
        pixels.Inflate(1, 1);
        var reach = new Vector2(pixels.Width, pixels.Height).Length() / patch.Scale / 2;
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < instances.Length; i++)
        {
            ref readonly var instance = ref instances[i];
            low = Vector2.Min(low, instance.At - new Vector2(reach * instance.Scale));
            high = Vector2.Max(high, instance.At + new Vector2(reach * instance.Scale));
            batch.Pieces[i] = pixels;
            batch.Colors[i] = instance.Tint;
            batch.Places[i] = SKRotationScaleMatrix.Create(
                instance.Scale / patch.Scale, instance.Angle * (-MathF.PI / 180), instance.At.X, -instance.At.Y,
                pixels.Width / 2, pixels.Height / 2);
        }

        batch.HideAfter(instances.Length);
        Canvas.DrawAtlas(
            patch.Page.Image, batch.Pieces, batch.Places, batch.Colors, SKBlendMode.Modulate, smooth,
            new SKRect(low.X, -high.Y, high.X, -low.Y), Brush());
    }

    /// <summary>From here on the canvas stands in the world's units, directions and origin.</summary>
    public void UseWorldSpace() => SetMatrix(view);

    /// <summary>
    /// A paint to fill shapes with, shared by all: use it at once. The visual's tint and every effect come on top of the colour.
    /// </summary>
    public SKPaint Paint(SKColor color) => ApplyEffects(shape, color);

    /// <summary>Gives a paint of one's own a colour under the visual's opacity, tint and effects.</summary>
    public SKPaint ApplyEffects(SKPaint own, SKColor color)
    {
        own.Color = color.WithAlpha((byte)(color.Alpha * Alpha + 0.5f));
        own.ColorFilter = shade.Filter;
        return own;
    }

    public void Dispose()
    {
        shape.Dispose();
        brush.Dispose();
    }

    internal void Use(SKCanvas canvas) => Canvas = canvas;

    internal void Draw(Visual visual, in Inherited from, float alpha, in Matrix4x4 view)
    {
        Alpha = Math.Min(1, alpha * from.Alpha * visual.Alpha * (visual.Tint.Alpha / 255f));
        if (Alpha <= 0) return;

        this.view = view;
        shade = from.Shade.Tinted(visual.Tint);
        SetMatrix(visual.World * view);
        drawn = visual;
        resting = Rests(visual.lastMatrix);
        visual.lastMatrix = matrix;
        visual.Draw(this);
    }

    private void SetMatrix(in Matrix4x4 place)
    {
        PixelsPerUnit = MathF.Sqrt(Math.Max(place.M11 * place.M11 + place.M12 * place.M12,
            place.M21 * place.M21 + place.M22 * place.M22));
        Canvas.SetMatrix(matrix = ToMatrix(place));
    }

    /// <summary>True when the visual has at most moved by whole pixels since it was last drawn.</summary>
    private bool Rests(in SKMatrix last)
    {
        var (x, y) = (matrix.TransX - last.TransX, matrix.TransY - last.TransY);
        return MathF.Abs(x - MathF.Round(x)) < 0.01f && MathF.Abs(y - MathF.Round(y)) < 0.01f
            && (last with { TransX = matrix.TransX, TransY = matrix.TransY }).Equals(matrix);
    }

    /// <summary>
    /// A large picture that has not changed for a while is worth a copy at exactly its size. Not with a graphics driver: there, scaling
    /// costs nothing.
    /// </summary>
    private bool Settles(SKRect into)
    {
        if (!resting || drawn!.lastInto != into) (drawn!.lastInto, drawn.still) = (into, 0);
        return drawn.still++ > framesToSettle && into.Width * into.Height * PixelsPerUnit * PixelsPerUnit > largePixels
            && textures.Turned is not null;
    }

    /// <summary>
    /// Moves a resting picture onto whole pixels: half a pixel off, it would be blurred, and take several times as long to draw. False for
    /// one that is turned, or not shown pixel for pixel.
    /// </summary>
    private bool Snap(ref SKRect pixels, ref SKRect into)
    {
        var (x, y) = (matrix.ScaleX, matrix.ScaleY);
        if (matrix is not { SkewX: 0, SkewY: 0 } || x <= 0 || y <= 0) return false;
        if (MathF.Abs(into.Width * x - pixels.Width) > 0.4f || MathF.Abs(into.Height * y - pixels.Height) > 0.4f) return false;

        pixels = SKRect.Create(pixels.Left, pixels.Top, MathF.Ceiling(pixels.Width), MathF.Ceiling(pixels.Height));
        into = SKRect.Create(
            (MathF.Round(into.Left * x + matrix.TransX) - matrix.TransX) / x, (MathF.Round(into.Top * y + matrix.TransY) - matrix.TransY) / y,
            pixels.Width / x, pixels.Height / y);
        return true;
    }

    // Pictures are clear around their edges: smoothing those again would cost time, and show seams between pieces.
    private SKPaint Brush() => Brush(shade.Filter);

    private SKPaint Brush(SKColorFilter? filter)
    {
        var alpha = (byte)(Alpha * 255 + 0.5f);
        if (alpha != brushAlpha) brush.Color = SKColors.White.WithAlpha(brushAlpha = alpha);

        if (filter != brushFilter) brush.ColorFilter = brushFilter = filter;
        return brush;
    }

    private Patch? Find(Picture picture, float scale)
    {
        scale *= PixelsPerUnit;
        return scale > 0 && float.IsFinite(scale) ? textures.Find(picture, scale, this) : null;
    }

    private void Draw(Picture picture, Patch patch, SKRect piece, SKRect into)
    {
        if (piece is { Width: > 0, Height: > 0 }) Canvas.DrawImage(patch.Page.Image, patch.Pixels(picture, piece), into, smooth, Brush());
    }

    /// <summary>The 2D matrix of a place in space, for drawings with y down.</summary>
    internal static SKMatrix ToMatrix(in Matrix4x4 place) =>
        new(place.M11, -place.M21, place.M41, place.M12, -place.M22, place.M42, 0, 0, 1);
}
