/*
 * Lays a SoftwareBitmap over the pixels of an SDL surface: it gives the canvas for a frame and
 * ends the work in Finish, after which Present copies the pixels to the window.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pellomar.Engine;

/// <summary>Painted by the processors, for machines without a graphics card.</summary>
internal sealed unsafe class SoftwareSurface(SDL_Window* window) : WindowSurface
{
    private SDL_Surface* pixels;
    private SoftwareBitmap? picture;

    public override void Finish() => picture!.Finish();

    public override void Present()
    {
        // SDL invalidates the window's surface when the window changes its size, so it is fetched
        // for each frame.
        SDL_BlitSurface(pixels, null, SDL_GetWindowSurface(window), null);
        SDL_UpdateWindowSurface(window);
    }

    public override void Dispose()
    {
        picture?.Dispose();
        SDL_DestroySurface(pixels);
    }

    protected override SKCanvas Begin() => picture!.Begin();

    protected override void Resize(int width, int height)
    {
        // Frees the old size first; on the first call both fields are null, which
        // SDL_DestroySurface accepts.
        Dispose();
        pixels = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        using var map = new SKPixmap(new(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
        picture = new(map);
    }
}
