/*
 * Lets Skia draw into an SDL window through OpenGL. For builds the chain of GL context, function
 * table and Skia context, or returns null after releasing what it had made. Create wraps the
 * window's own framebuffer as a surface, and Present shows what was drawn there.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pellomar.Engine;

/// <summary>Painted by the graphics driver.</summary>
internal sealed unsafe class DriverSurface : WindowSurface
{
    private const int Rgba8 = 0x8058;
    /// <summary>
    /// Only borrowed: GameWindow destroys it, after disposing of this surface.
    /// </summary>
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly GRGlInterface functions;
    private readonly GRContext graphics;

    private DriverSurface(SDL_Window* window, SDL_GLContextState* context, GRGlInterface functions, GRContext graphics)
    {
        this.window = window;
        this.context = context;
        this.functions = functions;
        this.graphics = graphics;
        // Needs a current context, which SDL_GL_CreateContext has just made. With 1, a swap waits
        // for the display's refresh.
        SDL_GL_SetSwapInterval(1);
    }

    public override GRContext Graphics => graphics;

    /// <summary>None where there is no driver that will do.</summary>
    public static DriverSurface? For(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context == null) return null;

        // On some systems the names that begin with "egl" are found but cannot be called from here: the process would die.
        var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        if (functions is not null && GRContext.CreateGl(functions) is { } graphics) return new(window, context, functions, graphics);

        functions?.Dispose();
        SDL_GL_DestroyContext(context);
        return null;
    }

    public override void Present()
    {
        // Skia collects drawing commands, so they must reach the driver before the buffers are
        // swapped.
        graphics.Flush();
        SDL_GL_SwapWindow(window);
    }

    public override void Dispose()
    {
        base.Dispose();
        // The GL context goes last, since Skia may still call into it while it lets go of its
        // resources.
        graphics.Dispose();
        functions.Dispose();
        SDL_GL_DestroyContext(context);
    }

    protected override SKSurface Create(int width, int height)
    {
        // Framebuffer 0 is the window's own. The 8 stencil bits match what GameWindow.Open asks
        // for, and OpenGL counts its rows from the bottom, hence the origin below.
        using var target = new GRBackendRenderTarget(width, height, sampleCount: 0, stencilBits: 8, new GRGlFramebufferInfo(0, Rgba8));
        return SKSurface.Create(graphics, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException($"The graphics driver offers no picture of {width} x {height}.");
    }
}
