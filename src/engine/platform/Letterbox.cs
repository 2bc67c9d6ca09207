using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>Where the game's screen lies in a window: as large as fits, in the middle.</summary>
/// <param name="Scale">Pixels of the window for one of the game's.</param>
/// <param name="Corner">The upper left corner of the picture, in whole pixels of the window.</param>
public readonly record struct Letterbox(float Scale, Vector2 Corner)
{
    public static Letterbox Fit(Vector2 screen, Vector2 window)
    {
        var scale = Math.Max(0.01f, Math.Min(window.X / screen.X, window.Y / screen.Y));
        var corner = (window - screen * scale) / 2;
        return new(scale, new(MathF.Floor(corner.X), MathF.Floor(corner.Y)));
    }

    public SKMatrix Matrix => SKMatrix.CreateScaleTranslation(Scale, Scale, Corner.X, Corner.Y);

    /// <summary>A point of the window, y down, as a point of the game's screen, y up.</summary>
    public Vector2 ToScreen(Vector2 point)
    {
        var inside = (point - Corner) / Scale;
        return new(inside.X, Screen.Height - inside.Y);
    }

    /// <summary>The reverse of <see cref="ToScreen"/>.</summary>
    public Vector2 ToWindow(Vector2 point) => new Vector2(point.X, Screen.Height - point.Y) * Scale + Corner;
}
