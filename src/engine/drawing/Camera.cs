using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// Films the world, looking along +z. Screen points count in pixels of the logical screen from the lower left corner, viewport
/// points from 0 to 1 inside what this camera fills.
/// </summary>
public sealed class Camera : SceneObject
{
    private static readonly List<Camera> running = [];
    private float shakeStart;
    private float shakeSeconds;
    private float shakeStrength;

    public Camera(string name = "Camera") : base(name) => Position3 = new(0, 0, -10);

    /// <summary>The camera tagged "MainCamera", else the first to draw.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? first = null;
            foreach (var camera in running)
            {
                if (camera.Tag == "MainCamera") return camera;
                if (first is null || camera.Depth < first.Depth) first = camera;
            }

            return first;
        }
    }

    /// <summary>Cameras of greater depth draw later, over the others.</summary>
    public int Depth { get; set; }

    /// <summary>Far things look smaller. Otherwise <see cref="ViewHeight"/> holds at every distance.</summary>
    public bool Perspective { get; set; }

    /// <summary>From the upper to the lower edge of what a perspective camera sees, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>How many world units fit between the upper and the lower edge without perspective.</summary>
    public float ViewHeight { get; set; } = 10.24f;

    /// <summary>The part of the screen that it fills, as shares from 0 to 1: left, lower edge, right, upper edge.</summary>
    public SKRect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>What it fills its viewport with first; null keeps what other cameras have drawn.</summary>
    public SKColor? Background { get; set; } = SKColors.Black;

    /// <summary>The layers that it films: those whose mask shares a bit with this one.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;

    public float Near { get; set; } = 0.1f;

    public float Far { get; set; } = 1000;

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

    /// <summary>The point of the screen where a point of the world is seen; z tells its distance, negative behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var seen = Vector4.Transform(point, Projection());
        var share = seen.W == 0 ? 1 : 1 / seen.W;
        return new(seen.X * share, seen.Y * share, seen.Z);
    }

    public Vector2 WorldToScreen(Vector2 point)
    {
        var seen = WorldToScreen(new Vector3(point, 0));
        return new(seen.X, seen.Y);
    }

    public Vector2 WorldToViewport(Vector3 point)
    {
        var seen = WorldToScreen(point);
        return ScreenToViewport(new(seen.X, seen.Y));
    }

    public Vector2 ScreenToViewport(Vector2 point)
    {
        var area = PixelArea;
        return new((point.X - area.Left) / area.Width, (point.Y - area.Top) / area.Height);
    }

    /// <summary>The point under a screen point on the world's plane of that z.</summary>
    public Vector2 ScreenToWorld(Vector2 point, float z = 0)
    {
        var (from, along) = Ray(point);
        var on = along.Z == 0 ? from : from + along * ((z - from.Z) / along.Z);
        return new(on.X, on.Y);
    }

    /// <summary>The line of sight through a screen point.</summary>
    public Ray Ray(Vector2 point)
    {
        var seen = ScreenToViewport(point) - new Vector2(0.5f);
        var size = new Vector2(PixelArea.Width / PixelArea.Height, 1) * (Perspective ? 2 * HalfSlope : ViewHeight);
        var (x, y) = (seen.X * size.X, seen.Y * size.Y);
        var eye = Eye();
        return Perspective
            ? new(eye.Translation, Vector3.Normalize(Vector3.TransformNormal(new(x, y, 1), eye)))
            : new(Vector3.Transform(new Vector3(x, y, 0), eye), Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, eye)));
    }

    /// <summary>From the world to pixels of the screen, times w; z keeps the distance from the camera.</summary>
    /// <param name="shakenBy">The steps in which the picture shakes, in pixels of the logical screen; 0 for not at all. Where they are
    /// whole pixels of the surface, nothing has to be drawn anew.</param>
    internal Matrix4x4 Projection(float shakenBy = 0)
    {
        var area = PixelArea;
        var scale = area.Height / (Perspective ? 2 * HalfSlope : ViewHeight);
        var middle = new Vector2(area.MidX, area.MidY);
        if (shakenBy > 0) middle += Vector2.Round(ShakeOffset() * scale / shakenBy) * shakenBy;

        Matrix4x4.Invert(Eye(), out var view);
        return view * (Perspective
            ? new Matrix4x4(scale, 0, 0, 0, 0, scale, 0, 0, middle.X, middle.Y, 1, 1, 0, 0, 0, 0)
            : new Matrix4x4(scale, 0, 0, 0, 0, scale, 0, 0, 0, 0, 1, 0, middle.X, middle.Y, 0, 1));
    }

    internal static List<Camera> InOrder()
    {
        for (var i = 1; i < running.Count; i++)
            for (var at = i; at > 0 && running[at].Depth < running[at - 1].Depth; at--)
                (running[at], running[at - 1]) = (running[at - 1], running[at]);
        return running;
    }

    protected override void OnActiveChanged()
    {
        if (ActiveInTree) running.Add(this);
        else running.Remove(this);
    }

    private float HalfSlope => MathF.Tan(FieldOfView * (MathF.PI / 360));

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
