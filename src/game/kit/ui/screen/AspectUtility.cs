namespace Pellomar.Game.Ui;

/// <summary>
/// The shapes of screen that the game is laid out for: wider and taller ones show bars. Margins keep clear of notches and round
/// corners, in units of a layout 1024 high.
/// </summary>
public static class AspectUtility
{
    public const float minAspectRatio = 0.41f, maxAspectRatio = 0.8f;

    /// <summary>The width of the game's picture for a height of 1.</summary>
    public static float GameRatio => Math.Clamp(Screen.Aspect, minAspectRatio, maxAspectRatio);

    /// <summary>Pixels of the screen that the game's picture takes.</summary>
    public static float ScreenWidth => MathF.Min(Screen.Width, Screen.Height * maxAspectRatio);

    /// <inheritdoc cref="ScreenWidth"/>
    public static float ScreenHeight => MathF.Min(Screen.Height, Screen.Width / minAspectRatio);

    public static float ScreenScaleY => Canvas.Reference.Y / Screen.Height;

    /// <summary>In pixels.</summary>
    public static float SafeTop => ResolutionUtils.ForcePaddingTop > 0 ? ResolutionUtils.ForcePaddingTop : Device.SafeArea.Top;

    /// <summary>In pixels.</summary>
    public static float SafeBottom => ResolutionUtils.ForcePaddingBottom > 0 ? ResolutionUtils.ForcePaddingBottom : Device.SafeArea.Bottom;

    public static float SafeZoneTop => Margin(SafeTop, 20);

    public static float SafeZoneBottom => Margin(SafeBottom, 10);

    /// <summary>Keeps a camera's picture between the bars.</summary>
    public static void SetCamera(Camera cam)
    {
        var edge = (Vector2.One - new Vector2(ScreenWidth, ScreenHeight) / Screen.Size) / 2;
        cam.Viewport = new(edge.X, edge.Y, 1 - edge.X, 1 - edge.Y);
    }

    private static float Margin(float pixels, float extra) => pixels > 0 ? pixels * ScreenScaleY + extra : 0;
}
