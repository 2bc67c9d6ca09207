using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>What a window is painted on.</summary>
internal abstract class WindowSurface : IDisposable
{
    private SKSurface? surface;
    private int width;
    private int height;

    public virtual GRContext? Graphics => null;

    /// <summary>The canvas for one frame. It is made anew when the window changes its size.</summary>
    public SKCanvas Begin(int toWidth, int toHeight)
    {
        if (surface is null || (toWidth, toHeight) != (width, height))
        {
            surface?.Dispose();
            (width, height) = (toWidth, toHeight);
            surface = Create(width, height);
        }

        return surface.Canvas;
    }

    public abstract void Present();

    public virtual void Dispose() => surface?.Dispose();

    protected abstract SKSurface Create(int width, int height);
}
