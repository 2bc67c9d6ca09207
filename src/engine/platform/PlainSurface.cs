/*
 * Draws through Skia straight into the memory of an SDL surface, which Present then copies to the
 * window's own surface.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pellomar.Engine;

/// <summary>Painted in software, for machines without a graphics driver.</summary>
internal sealed unsafe class PlainSurface(SDL_Window* window) : WindowSurface
{
    private SDL_Surface* pixels;

    public override void Present()
    {
        SDL_BlitSurface(pixels, null, SDL_GetWindowSurface(window), null);
        SDL_UpdateWindowSurface(window);
    }

    public override void Dispose()
    {
        base.Dispose();
        SDL_DestroySurface(pixels);
    }

    protected override SKSurface Create(int width, int height)
    {
        SDL_DestroySurface(pixels);
        pixels = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        // On little-endian machines XRGB8888 lies in memory as B, G, R, X, which matches Bgra8888;
        // the pitch is passed because rows may be padded.
        return SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
    }
}
