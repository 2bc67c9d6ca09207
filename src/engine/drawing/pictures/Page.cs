using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>A large texture that pictures share, filled in rows; or the texture of one picture alone.</summary>
internal sealed class Page : IDisposable
{
    public const int Size = 2048;

    private readonly SKSurface? surface;
    private readonly List<(int Top, int Height, int Used)> rows = [];
    private SKImage? image;

    public Page(GRContext context)
    {
        var info = new SKImageInfo(Size, Size);
        surface = SKSurface.Create(context, budgeted: false, info) ?? SKSurface.Create(info);
        surface.Canvas.Clear(SKColors.Transparent);
    }

    public Page(GRContext? context, SKImage single)
    {
        image = context is null ? single : single.ToTextureImage(context) ?? single;
        if (image != single) single.Dispose();
    }

    public bool IsDisposed { get; private set; }

    /// <summary>The frame in which something of it was last shown.</summary>
    public int LastUse { get; set; }

    public SKImage Image => image ??= surface!.Snapshot();

    /// <summary>Takes in a picture and tells where it lies; null when there is no room for it.</summary>
    public SKPointI? Take(SKImage picture)
    {
        if (surface is null || Place(picture.Width, picture.Height) is not { } place) return null;

        // The surface copies itself before a change while someone holds its image.
        image?.Dispose();
        image = null;
        surface.Canvas.DrawImage(picture, place.X, place.Y, SKSamplingOptions.Default);
        return place;
    }

    public void Dispose()
    {
        IsDisposed = true;
        image?.Dispose();
        surface?.Dispose();
    }

    private SKPointI? Place(int width, int height)
    {
        var best = -1;
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].Height >= height && rows[i].Height <= height * 1.4f && rows[i].Used + width <= Size
                && (best < 0 || rows[i].Height < rows[best].Height)) best = i;

        if (best < 0)
        {
            var top = rows.Count == 0 ? 0 : rows[^1].Top + rows[^1].Height;
            if (top + height > Size) return null;

            rows.Add((top, height, 0));
            best = rows.Count - 1;
        }

        var row = rows[best];
        rows[best] = row with { Used = row.Used + width };
        return new(row.Used, row.Top);
    }
}
