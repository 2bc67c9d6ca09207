using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pellomar.Engine;

/// <summary>Painted by the graphics driver.</summary>
internal sealed unsafe class HardwareSurface : WindowSurface
{
    private const uint rgba8 = 0x8058;
    private const uint renderer = 0x1F01;

    /// <summary>The names of drivers that only stand in for a graphics card.</summary>
    private static readonly string[] standIns = ["llvmpipe", "softpipe", "SwiftShader", "Software", "GDI Generic", "Basic Render"];

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly GRGlInterface functions;
    private readonly GRContext graphics;
    private SKSurface? surface;

    private HardwareSurface(SDL_Window* window, SDL_GLContextState* context, GRGlInterface functions, GRContext graphics)
    {
        this.window = window;
        this.context = context;
        this.functions = functions;
        this.graphics = graphics;
        SDL_GL_SetSwapInterval(1);
    }

    public override GRContext Graphics => graphics;

    /// <summary>Null where no graphics driver is good enough.</summary>
    public static HardwareSurface? For(SDL_Window* window)
    {
        var context = SDL_GL_CreateContext(window);
        if (context == null) return null;

        if (IsStandIn() && !SDL_GetHintBoolean(SDL_HINT_FRAMEBUFFER_ACCELERATION, false))
        {
            SDL_GL_DestroyContext(context);
            return null;
        }

        // On some systems the names that begin with "egl" are found but cannot be called from here: the process would die.
        var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        if (functions is not null && GRContext.CreateGl(functions) is { } graphics) return new(window, context, functions, graphics);

        functions?.Dispose();
        SDL_GL_DestroyContext(context);
        return null;
    }

    // Such a driver takes several times as long as we do ourselves. SDL_FRAMEBUFFER_ACCELERATION=1 asks for it all the same.
    private static bool IsStandIn()
    {
        var tell = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        return tell != null && Marshal.PtrToStringUTF8((nint)tell(renderer)) is { } name && standIns.Any(name.Contains);
    }

    public override void Finish() => graphics.Flush();

    public override void Present() => SDL_GL_SwapWindow(window);

    public override void Dispose()
    {
        surface?.Dispose();
        graphics.Dispose();
        functions.Dispose();
        SDL_GL_DestroyContext(context);
    }

    protected override SKCanvas Begin() => surface!.Canvas;

    protected override void Resize(int width, int height)
    {
        surface?.Dispose();
        using var target = new GRBackendRenderTarget(width, height, sampleCount: 0, stencilBits: 8, new GRGlFramebufferInfo(0, rgba8));
        surface = SKSurface.Create(graphics, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException($"The graphics driver offers no picture of {width} x {height}.");
    }
}
