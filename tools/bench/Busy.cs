/*
 * Builds a crowded match scene and times it, with updating and drawing kept apart. Milliseconds
 * puts the tree from Match on a fresh stage, steps and paints it for 80 frames, and returns the
 * median of each half. Match gets its fighters one by one from Fighter, which gives each of them
 * an Animator on the one shared walk clip and a Pace that carries it sideways. The clip's tracks,
 * the parts array and the sprites made in Fighter must use the same part names.
 */
using SkiaSharp;

namespace Pellomar.Bench;

/// <summary>As much as a match ever shows: sixty fighters in motion, their life bars, labels and particles.</summary>
internal static class Busy
{
    private const int frames = 80;
    private static readonly string[] parts = ["shadow", "leg-back", "leg-front", "arm-back", "body", "face", "arm-front"];

    private static readonly Clip walk = new("walk", 0.6f) { Then = "walk" };

    /// <summary>
    /// Each track ends on the value it starts with, so that a repeat shows no jump. An arm swings
    /// against the leg of its side, and body and face rise twice in one walk.
    /// </summary>
    static Busy()
    {
        walk.Add("leg-back", Channel.Turn, (0, -25), (0.5f, 25), (1, -25));
        walk.Add("leg-front", Channel.Turn, (0, 25), (0.5f, -25), (1, 25));
        walk.Add("arm-back", Channel.Turn, (0, 15), (0.5f, -15), (1, 15));
        walk.Add("arm-front", Channel.Turn, (0, -15), (0.5f, 15), (1, -15));
        walk.Add("body", Channel.Y, (0, 0), (0.25f, 0.06f), (0.5f, 0), (0.75f, 0.06f), (1, 0));
        walk.Add("face", Channel.Y, (0, 0), (0.25f, 0.07f), (0.5f, 0), (0.75f, 0.07f), (1, 0));
    }

    private sealed class Pace(float speed) : Component
    {
        protected override void OnUpdate()
        {
            Owner.X += speed * Time.Delta;
            // Comes back in at the side it walks away from: at speed 0.4, an X just above 4
            // becomes -4, which is not beyond the limit, so the next frame walks on from there.
            if (MathF.Abs(Owner.X) > 4) Owner.X = -4 * MathF.Sign(speed);
        }
    }

    public static (double Update, double Draw) Milliseconds(Ground ground)
    {
        using var stage = new Stage();
        stage.Add(Match());
        List<double> update = [], draw = [];
        for (var i = 0; i < frames; i++)
        {
            update.Add(Ground.Time(() => stage.Step()));
            draw.Add(ground.TimeFrame(stage));
        }

        return (Ground.Median(update), Ground.Median(draw));
    }

    public static SceneObject Match()
    {
        var match = new SceneObject("match")
        {
            new Sprite("terrain/1-sky") { Order = -10000 },
            new Sprite("terrain/1-hills") { Order = -9999 },
        };
        for (var i = 0; i < 60; i++) match.Add(Fighter(i));
        for (var i = 0; i < 6; i++)
            match.Add(new Particles(new("ui/star")
            {
                Rate = 30,
                Life = 1,
                Speed = (1, 2),
                Gravity = new(0, -3),
                Scale = (0.1f, 0.3f),
                Sizes = [1, 0],
            })
            {
                Position = new(i * 1.2f - 3, 0), Order = 9000,
            });

        var hud = new Canvas("hud");
        // Five rows of eight labels: x runs from -315 to 315, evenly around the middle, and y from
        // -480 to -320.
        for (var i = 0; i < 40; i++) hud.Add(new Label($"{i * 37}", 24) { Position = new(i % 8 * 90 - 315, i / 8 * 40 - 480) });
        match.Add(hud);
        return match;
    }

    private static SceneObject Fighter(int number)
    {
        var left = number % 2 == 0;
        // Whole-number division makes rows of six: fighters 0 to 5 stand at 4.5, fighters 54 to 59
        // at about -3.6.
        var y = 4.5f - number / 6 * 0.9f;
        var fighter = new SceneObject($"fighter {number}")
        {
            Position = new(number % 6 * 1.3f - 3.2f, y),
            Scale = new(left ? 0.45f : -0.45f, 0.45f),
        };
        foreach (var part in parts)
        {
            var picture = Pictures.Get($"fruits/{number % 3 + 1:00}#{part}");
            // Turns the pivot from picture pixels, where y grows downwards, into units of 100
            // pixels around the point (105, 120). A pivot of (105, 70) gives (0, 0.5).
            fighter.Add(new Sprite(picture, part) { Position = new((picture.Pivot.X - 105) / 100, (120 - picture.Pivot.Y) / 100) });
        }

        fighter.Add(new Sprite("ui/nectar-bar-background") { Fill = Fill.Sliced, Size = new(1.2f, 0.16f), Position = new(0, 1.4f) });
        fighter.Add(new Sprite("ui/nectar-bar")
        {
            Fill = Fill.Sliced,
            Size = new(1.1f, 0.1f),
            Position = new(0, 1.4f),
            Tint = left ? new(0xff60d060) : SKColors.Tomato,
        });
        // The lower a fighter stands, the higher its order: from -450 in the top row to about 360
        // in the bottom one, well between the backgrounds and the particles at 9000.
        fighter.Add(new SortGroup { Order = (int)(-y * 100) });
        fighter.Add(new Pace(left ? 0.4f : -0.4f));
        fighter.Attach(new Animator(walk)).Play("walk");
        return fighter;
    }
}
