using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>A large texture that pictures share, filled in rows.</summary>
internal sealed class Page : IDisposable
{
    private readonly SKSurface surface;
    private readonly int width;
    private readonly int height;
    private readonly List<(int Top, int Height, int Used)> rows = [];
    private SKImage? image;

    public Page(GRContext? context, int width, int height)
    {
        (this.width, this.height) = (width, height);
        var info = new SKImageInfo(width, height);
        surface = (context is null ? null : SKSurface.Create(context, budgeted: false, info)) ?? SKSurface.Create(info);
        surface.Canvas.Clear(SKColors.Transparent);
    }

    public SKImage Image => image ??= surface.Snapshot();

    /// <summary>Takes room for a picture, in the row that fits it best; null when there is none.</summary>
    public SKPointI? Place(int width, int height)
    {
        var best = -1;
        for (var i = 0; i < rows.Count; i++)
            if (rows[i].Height >= height && rows[i].Height <= height * 1.4f && rows[i].Used + width <= this.width
                && (best < 0 || rows[i].Height < rows[best].Height)) best = i;

        if (best < 0)
        {
            var top = rows.Count == 0 ? 0 : rows[^1].Top + rows[^1].Height;
            if (top + height > this.height || width > this.width) return null;

            rows.Add((top, height, 0));
            best = rows.Count - 1;
        }

        var row = rows[best];
        rows[best] = row with { Used = row.Used + width };
        return new(row.Used, row.Top);
    }

    public void Draw(SKImage picture, SKPointI at)
    {
        // The surface copies itself before a change while someone holds its image.
        image?.Dispose();
        image = null;
        surface.Canvas.DrawImage(picture, at.X, at.Y, SKSamplingOptions.Default);
    }

    public void Dispose()
    {
        image?.Dispose();
        surface.Dispose();
    }
}
