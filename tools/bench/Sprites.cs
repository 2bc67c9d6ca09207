/*
 * Measures what the engine costs on top of the drawing library. For each frame, Ratios first times
 * a step and a drawing of the stage, then DrawBare on the same ground. Both sides take their
 * positions and angles from Place and Turn, so a change to the motion reaches both and the two
 * stay comparable.
 */
using SkiaSharp;

namespace Pellomar.Bench;

/// <summary>A thousand moving, turning sprites, each frame painted by the engine and then by bare calls of the drawing library.</summary>
internal static class Sprites
{
    private const int count = 1000;
    private const int frames = 80;
    private const float size = 0.3f;
    private static readonly string[] names = ["fruits/01", "fruits/02", "fruits/03", "fruits/05", "fruits/08", "fruits/11"];

    private sealed class Drift(int number) : Component
    {
        protected override void OnUpdate()
        {
            Owner.Position = Place(number, Time.Frame);
            Owner.Rotation = Turn(number, Time.Frame);
        }
    }

    public static List<double> Ratios(Ground ground)
    {
        using var stage = new Stage();
        for (var i = 0; i < count; i++) stage.Add(new Sprite(names[i % names.Length]) { Scale = new(size) }).Attach(new Drift(i));

        // One world unit of the default camera is that many pixels.
        var unit = Screen.Width / 7.68f;
        // Scaled once beforehand, so that the bare calls draw at final size. With 100 picture
        // pixels to a world unit, a picture 200 wide covers 0.6 units at size 0.3, which is 60
        // pixels if a unit is 100.
        var pictures = names.Select(name => Draw(Pictures.Get(name), size * unit / 100)).ToArray();
        List<double> ours = [], bare = [];
        for (var frame = 0; frame < frames; frame++)
        {
            // The step is timed too, because DrawBare also works out its positions within its own
            // time.
            ours.Add(ground.Time(canvas =>
            {
                stage.Step();
                ground.Renderer.Draw(stage, canvas);
            }));
            bare.Add(ground.Time(canvas => DrawBare(canvas, pictures, frame, unit)));
        }

        foreach (var picture in pictures) picture.Dispose();
        return Ground.Ratios(ours, bare);
    }

    private static void DrawBare(SKCanvas canvas, SKImage[] pictures, int frame, float unit)
    {
        canvas.Clear(SKColors.Black);
        for (var i = 0; i < count; i++)
        {
            var (place, picture) = (Place(i, frame) * unit, pictures[i % pictures.Length]);
            canvas.Save();
            // World coordinates start in the middle of the screen with y upwards, while the canvas
            // has y downwards; hence the minus here and at the angle.
            canvas.Translate(Screen.Width / 2 + place.X, Screen.Height / 2 - place.Y);
            canvas.RotateDegrees(-Turn(i, frame));
            // Drawn around the origin, so that the picture turns about its own middle.
            canvas.DrawImage(picture, -picture.Width / 2f, -picture.Height / 2f, new SKSamplingOptions(SKFilterMode.Linear));
            canvas.Restore();
        }
    }

    private static SKImage Draw(Picture picture, float scale)
    {
        using var surface =
            SKSurface.Create(new SKImageInfo(
                (int)MathF.Ceiling(picture.Area.Width * scale), (int)MathF.Ceiling(picture.Area.Height * scale)));
        // Has to be set before painting. The size above is rounded up so that no part of a pixel
        // is cut off at the edge.
        surface.Canvas.Scale(scale);
        picture.Paint(surface.Canvas);
        return surface.Snapshot();
    }

    private static Vector2 Place(int number, int frame)
    {
        var (sin, cos) = MathF.SinCos(number * 2.4f + frame * 0.02f);
        // The root spreads the sprites evenly over an ellipse instead of crowding its middle:
        // sprite 249 circles at half the full reach, sprite 999 at all of it, 3.4 across and 6.4
        // up.
        return new Vector2(cos * 3.4f, sin * 6.4f) * MathF.Sqrt((number + 1f) / count);
    }

    /// <summary>
    /// The remainder applies to the starting angle only: sprite 10 starts at 10 degrees and is at
    /// 25 in frame 5.
    /// </summary>
    private static float Turn(int number, int frame) => number * 37 % 360 + frame * 3;
}
