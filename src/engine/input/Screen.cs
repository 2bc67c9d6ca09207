using System.Numerics;

namespace Pellomar.Engine;

/// <summary>
/// The game's logical screen: its size is fixed at start, whatever the window does. Points count in pixels from the bottom left, y up.
/// </summary>
public static class Screen
{
    public static Vector2 Size { get; set; } = new(1080, 1920);

    public static float Width => Size.X;

    public static float Height => Size.Y;

    public static float Aspect => Size.X / Size.Y;

    /// <summary>
    /// Pixels per inch of a phone or tablet with a screen of this shape, not of the desktop: the game is sized for hands.
    /// </summary>
    public static float Dpi => Width / (Aspect < 0.65f ? phoneInches : tabletInches);

    private const float phoneInches = 2.7f, tabletInches = 5.8f;
}
