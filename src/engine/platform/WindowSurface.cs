using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>What a window is painted on.</summary>
internal abstract class WindowSurface : IDisposable
{
    private int width;
    private int height;

    public virtual GRContext? Graphics => null;

    /// <summary>The canvas for one frame. What is behind it is made anew when the window changes its size.</summary>
    public SKCanvas Begin(int toWidth, int toHeight)
    {
        if ((toWidth, toHeight) != (width, height)) Resize(width = toWidth, height = toHeight);
        return Begin();
    }

    /// <summary>Ends the work on a frame.</summary>
    public abstract void Finish();

    /// <summary>Shows it; that may wait for the display.</summary>
    public abstract void Present();

    public abstract void Dispose();

    protected abstract SKCanvas Begin();

    protected abstract void Resize(int width, int height);
}
