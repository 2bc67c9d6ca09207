using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>A picture drawn at one size, somewhere on a texture.</summary>
internal sealed record Patch(object Generation, Page Page, SKPoint At, float Scale)
{
    /// <summary>Good for this size: no smaller than needed, nor so large that it would shimmer.</summary>
    public bool Suits(float scale) => scale <= Scale * 1.02f && scale > Scale * 0.7f;

    public bool Matches(float scale) => MathF.Abs(scale / Scale - 1) < 0.0001f;

    /// <summary>Where a piece of the picture, given in the drawing's units, lies on the texture.</summary>
    public SKRect Pixels(Picture picture, SKRect piece) => SKRect.Create(
        At.X + (piece.Left - picture.Area.Left) * Scale, At.Y + (piece.Top - picture.Area.Top) * Scale,
        piece.Width * Scale, piece.Height * Scale);
}

/// <summary>Draws pictures once at the sizes that are needed, onto few large textures: things from one texture are drawn in one go.</summary>
internal sealed class Textures(GRContext? context) : IDisposable
{
    private const int largest = 4096;
    private const int gap = 1;
    private const int bandPixels = 100_000;
    private const int framesToSettle = 15;
    private const int maxInBackground = 6;

    /// <summary>A picture of that share of the size needed is soft, but does for a few frames.</summary>
    private const float passable = 0.6f;

    private readonly List<Page> pages = [];
    private readonly List<(Picture Picture, float Scale)> missing = [];
    private readonly List<(Picture Picture, float Scale, Task<SKImage> Image)> inBackground = [];

    private object generation = new();
    private float unit;
    private int unsettled;
    private bool incomplete;
    private int frame;
    private int lastLeft;

    /// <summary>Null with a graphics driver, which turns pictures at no cost.</summary>
    public TurnedPictures? Turned { get; } = context is null ? new() : null;

    /// <inheritdoc cref="Renderer.IsLive"/>
    public bool IsLive { get; set; }

    /// <summary>
    /// Pixels of one unit of the reference screen. Sizes go by steps from it, so that what is shown unscaled is sharp to the pixel.
    /// </summary>
    public float Unit
    {
        set
        {
            // While a window is being resized, the old pictures serve.
            if (MathF.Abs(value - unit) < 0.001f) unsettled = 0;
            else if (unit == 0 || ++unsettled > framesToSettle)
            {
                unit = value;
                Clear();
            }
        }
    }

    /// <summary>
    /// The picture at that size, or the nearest for now; null when there is none yet. <see cref="CatchUp"/> makes what was missed.
    /// </summary>
    public Patch? Find(Picture picture, float scale, Painter painter)
    {
        scale = Math.Min(scale, Most(picture));
        var patch = picture.lastPatch is { } last && IsValid(last) && last.Suits(scale) ? last : Choose(picture, scale, painter);
        patch?.Page.LastUse = frame;
        return picture.lastPatch = patch;
    }

    /// <summary>The picture pixel for pixel, for what rests; null until it is made.</summary>
    public Patch? FindExact(Picture picture, float scale)
    {
        if (scale > Most(picture)) return null;

        foreach (var patch in picture.patches)
            if (patch.Matches(scale) && IsValid(patch))
            {
                patch.Page.LastUse = frame;
                return patch;
            }

        // There is no hurry: a whole screen may come to rest at once.
        if (missing.Count + inBackground.Count < maxInBackground) Want(picture, scale, canWait: IsLive);
        return null;
    }

    /// <summary>
    /// Draws all pictures that were missing. False when one of them had nothing to stand in for it: the frame must then be painted again.
    /// </summary>
    public bool CatchUp()
    {
        if (missing.Count > 0) DrawMissing();
        for (var i = inBackground.Count - 1; i >= 0; i--)
            if (inBackground[i].Image.IsCompleted) Collect(i);

        (var complete, incomplete) = (!incomplete, false);
        return complete;
    }

    /// <summary>Waits for the pictures that are being drawn in the background.</summary>
    public void Finish()
    {
        while (inBackground.Count > 0) Collect(inBackground.Count - 1);
    }

    public void NextFrame()
    {
        frame++;
        Turned?.StartFrame();
    }

    /// <summary>For a change of scene: frees what has not been shown since the one before. What outlasts scenes stays as it is.</summary>
    public void FreeUnused()
    {
        foreach (var page in pages)
            if (page.LastUse <= lastLeft) page.Dispose();
        pages.RemoveAll(static page => page.IsDisposed);
        lastLeft = frame;
        Turned?.Clear();
    }

    private Patch? Choose(Picture picture, float scale, Painter painter)
    {
        Patch? nearest = null;
        foreach (var patch in picture.patches)
        {
            if (!IsValid(patch)) continue;
            if (patch.Suits(scale)) return patch;
            if (nearest is null || MathF.Abs(MathF.Log2(patch.Scale / scale)) < MathF.Abs(MathF.Log2(nearest.Scale / scale))) nearest = patch;
        }

        var canWait = IsLive && (nearest?.Scale >= passable * scale || painter.IsUnseen);
        Want(picture, StepFor(picture, scale), canWait);
        incomplete |= nearest is null && !canWait;
        return nearest;
    }

    private void Want(Picture picture, float scale, bool canWait)
    {
        if (missing.Contains((picture, scale))) return;

        if (!canWait) missing.Add((picture, scale));
        else if (IndexInBackground(picture, scale) < 0) DrawInBackground(picture, scale);
    }

    private int IndexInBackground(Picture picture, float scale)
    {
        for (var i = 0; i < inBackground.Count; i++)
            if (inBackground[i].Picture == picture && inBackground[i].Scale == scale) return i;
        return -1;
    }

    private void DrawInBackground(Picture picture, float scale) => inBackground.Add((picture, scale, Task.Run(() => Draw(picture, scale))));

    private void Collect(int place)
    {
        var (picture, scale, image) = inBackground[place];
        inBackground.RemoveAt(place);
        Add(picture, scale, image.GetAwaiter().GetResult());
    }

    /// <summary>Frees all textures; what is still shown is drawn again.</summary>
    public void Clear()
    {
        generation = new();
        foreach (var page in pages) page.Dispose();
        pages.Clear();
        Turned?.Clear();
    }

    public void Dispose()
    {
        Finish();
        Clear();
    }

    private void DrawMissing()
    {
        // Those that could wait a moment ago are being drawn in the background already.
        for (var i = missing.Count - 1; i >= 0; i--)
        {
            var place = IndexInBackground(missing[i].Picture, missing[i].Scale);
            if (place < 0) continue;

            missing.RemoveAt(i);
            Collect(place);
        }

        var drawn = new SKImage[missing.Count];
        Parallel.For(0, drawn.Length, i => drawn[i] = Draw(missing[i].Picture, missing[i].Scale));
        for (var i = 0; i < drawn.Length; i++) Add(missing[i].Picture, missing[i].Scale, drawn[i]);
        missing.Clear();
    }

    private void Add(Picture picture, float scale, SKImage image)
    {
        var (page, place) = Keep(image);
        picture.patches.RemoveAll(patch => !IsValid(patch));
        picture.patches.Add(new(generation, page, new(place.X + gap, place.Y + gap), scale));
    }

    private bool IsValid(Patch patch) => patch.Generation == generation && !patch.Page.IsDisposed;

    private float StepFor(Picture picture, float scale)
    {
        var steps = MathF.Ceiling(2 * MathF.Log2(scale / unit) - 0.05f);
        return Math.Min(unit * MathF.Pow(2, steps / 2), Most(picture));
    }

    private static float Most(Picture picture) => (largest - 2 * gap) / Math.Max(picture.Area.Width, picture.Area.Height);

    private static SKImage Draw(Picture picture, float scale)
    {
        var width = (int)MathF.Ceiling(picture.Area.Width * scale) + 2 * gap;
        var height = (int)MathF.Ceiling(picture.Area.Height * scale) + 2 * gap;

        // In plain memory first: finer edges than a graphics driver draws, and one small upload. Large ones are cut into bands, drawn by
        // all processors at once.
        using var bitmap = new SKBitmap(new SKImageInfo(width, height));
        var bands = 1 + width * height / bandPixels;
        if (bands == 1) DrawBand(0);
        else Parallel.For(0, bands, DrawBand);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);

        void DrawBand(int band)
        {
            var (top, bottom) = (height * band / bands, height * (band + 1) / bands);
            using var surface = SKSurface.Create(new SKImageInfo(width, bottom - top), bitmap.GetAddress(0, top), bitmap.RowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.ClipRect(new(gap, gap, width - gap, height - gap));
            surface.Canvas.Translate(gap, gap);
            surface.Canvas.Scale(scale);
            surface.Canvas.Translate(-picture.Area.Left, -picture.Area.Top);
            picture.Paint(surface.Canvas);
        }
    }

    private (Page Page, SKPointI Place) Keep(SKImage image)
    {
        // Sharing spares a driver much work. In plain memory it would only cost copies.
        if (context is null || Math.Max(image.Width, image.Height) > Page.Size / 2)
        {
            pages.Add(new(context, image));
            return (pages[^1], default);
        }

        using (image)
        {
            foreach (var page in pages)
                if (page.Take(image) is { } place) return (page, place);

            pages.Add(new(context));
            return (pages[^1], pages[^1].Take(image)!.Value);
        }
    }
}
