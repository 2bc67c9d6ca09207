using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// Films the world. Screen points count in pixels of the logical screen from the lower left corner. Several cameras draw in the order in
/// which they appeared.
/// </summary>
public sealed class Camera(string name = "Camera") : SceneObject(name)
{
    private float shakeStart;
    private float shakeSeconds;
    private float shakeStrength;

    /// <summary>The camera tagged "MainCamera", else the first to draw.</summary>
    public static Camera? Main => Running.Find(static camera => camera.Tag == "MainCamera") ?? Running.FirstOrDefault();

    /// <summary>Those that film now, in the order in which they draw.</summary>
    internal static List<Camera> Running { get; } = [];

    /// <summary>How many world units fit between the upper and the lower edge.</summary>
    public float ViewHeight { get; set; } = 10.24f;

    /// <summary>The part of the screen that it fills, as shares from 0 to 1: left, lower edge, right, upper edge.</summary>
    public SKRect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>What it fills its viewport with first; null keeps what other cameras have drawn.</summary>
    public SKColor? Background { get; set; } = SKColors.Black;

    /// <summary>Shakes the picture, not the camera's position, and calms down by itself.</summary>
    public void Shake(float seconds, float strength)
    {
        shakeStart = Time.Now;
        shakeSeconds = seconds;
        shakeStrength = strength;
    }

    /// <summary>Pixels of the logical screen: left, lower edge, right, upper edge.</summary>
    public SKRect PixelArea => new(
        Viewport.Left * Screen.Width, Viewport.Top * Screen.Height,
        Viewport.Right * Screen.Width, Viewport.Bottom * Screen.Height);

    public Vector2 WorldToScreen(Vector2 point) => Vector2.Transform(point, Projection());

    public Vector2 ScreenToWorld(Vector2 point)
    {
        var area = PixelArea;
        var share = new Vector2((point.X - area.Left) / area.Width, (point.Y - area.Top) / area.Height) - new Vector2(0.5f);
        return Vector2.Transform(share * (new Vector2(area.Width / area.Height, 1) * ViewHeight), Eye());
    }

    /// <summary>From the world to pixels of the screen.</summary>
    /// <param name="shakenBy">The steps in which the picture shakes, in pixels of the logical screen; 0 for not at all. Where they are
    /// whole pixels of the surface, nothing has to be drawn anew.</param>
    internal Matrix4x4 Projection(float shakenBy = 0)
    {
        var area = PixelArea;
        var scale = area.Height / ViewHeight;
        var middle = new Vector2(area.MidX, area.MidY);
        if (shakenBy > 0) middle += Vector2.Round(ShakeOffset() * scale / shakenBy) * shakenBy;

        Matrix4x4.Invert(Eye(), out var view);
        return view * new Matrix4x4(scale, 0, 0, 0, 0, scale, 0, 0, 0, 0, 1, 0, middle.X, middle.Y, 0, 1);
    }

    protected override void OnActiveChanged()
    {
        if (ActiveInTree) Running.Add(this);
        else Running.Remove(this);
    }

    // A camera under scaled parents keeps its place and direction; its picture is not scaled.
    private Matrix4x4 Eye() => Matrix4x4.Decompose(World, out _, out var turn, out var at)
        ? Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(at)
        : Matrix4x4.CreateTranslation(World.Translation);

    private Vector2 ShakeOffset()
    {
        var gone = Time.Now - shakeStart;
        if (gone >= shakeSeconds || gone < 0) return default;

        var strength = shakeStrength * (1 - gone / shakeSeconds);
        return new(strength * MathF.Sin(gone * 97), strength * MathF.Sin(gone * 71 + 1));
    }
}
