/*
 * Lays out a sheet of sprite samples, each with its name beneath it. SpriteLooks makes the simple
 * samples itself and takes the composite ones from Pair and Wave. Shown wraps each in a named
 * place, so a sample keeps its own scale and offset while the place decides where it stands.
 * Flashing is the one part that changes over time: it rewrites the Look it was given on each
 * update.
 */
using SkiaSharp;

namespace Pellomar.Gallery.Scenes;

public static class Sprites
{
    /// <summary>Colours, mirroring, fills, crops and groups of sprites, each with its name.</summary>
    public static SceneObject SpriteLooks()
    {
        var grey = new Sprite("fruits/02") { Scale = new(0.8f) };
        grey.Look.Grey = 1;
        // Needs a variable because two parties use it: the place shows the sprite, and Flashing
        // changes the same sprite's Look.
        var struck = new Sprite("fruits/02") { Scale = new(0.8f) };
        var ghost = new Sprite("fruits/02") { Scale = new(0.8f) };
        ghost.Look.Alpha = 0.4f;

        return new("sprites")
        {
            new Sprite("terrain/1-sky") { Order = -10 },
            Shown("plain", -2.5f, 4.8f, new Sprite("fruits/02") { Scale = new(0.8f) }),
            Shown("mirrored", 0, 4.8f, new Sprite("fruits/02") { Scale = new(-0.8f, 0.8f) }),
            Shown("tinted", 2.5f, 4.8f, new Sprite("fruits/02") { Scale = new(0.8f), Tint = new(0xffff9ad0) }),
            Shown("grey", -2.5f, 2, grey),
            Shown("flashing", 0, 2, struck, new Flashing(struck.Look)),
            Shown("faint", 2.5f, 2, ghost),
            Shown("sliced", -2.3f, -0.5f, new Sprite("ui/frame-cream") { Fill = Fill.Sliced, Size = new(2.4f, 1) }),
            Shown("tiled", 0.4f, -0.5f, new Sprite("effects/petal") { Fill = Fill.Tiled, Size = new(2, 1) }),
            Shown("cropped", 2.7f, -0.5f, new SceneObject
            {
                new Sprite("fruits/02") { Position = new(0, -0.8f) },
                new Crop { Area = new(-0.5f, -0.25f, 0.6f, 0.8f) },
            }),
            Shown("one by one", -2, -3.1f, Pair(asOne: false)),
            Shown("as groups", 2, -3.1f, Pair(asOne: true)),
            Shown("a line", 0, -5.3f, Wave()),
        };
    }

    private sealed class Flashing(Look look) : Component
    {
        protected override void OnUpdate()
        {
            // The negative half of the sine is cut to 0. One round takes 2π / 9, about 0.7
            // seconds: a flash of 0.35, then as long a rest.
            look.Flash = MathF.Max(0, MathF.Sin(Time.Now * 9));
            look.FlashColor = SKColors.OrangeRed;
        }
    }

    /// <summary>
    /// The habit is added to the place, not to the thing, so its Owner is the wrapper. That is why
    /// Flashing receives the Look through its constructor.
    /// </summary>
    private static SceneObject Shown(string name, float x, float y, SceneObject thing, Component? habit = null)
    {
        var place = new SceneObject(name)
        {
            thing,
            new Label(name, 30) { Position = new(0, -0.95f) },
        };
        place.Position = new(x, y);
        if (habit is not null) place.Add(habit);
        return place;
    }

    // Bodies and faces have different orders: only a group keeps each face behind the next one's body.
    private static SceneObject Pair(bool asOne)
    {
        var pair = new SceneObject();
        for (var i = 0; i < 3; i++)
        {
            var fighter = new SceneObject
            {
                new Sprite("fruits/03#body") { Position = new(0, -0.84f) },
                new Sprite("fruits/03#face") { Position = new(0.12f, -0.2f), Order = 1 },
            };
            // Gives x = -0.6, 0 and 0.6, the middle fighter standing in the centre.
            fighter.Position = new((i - 1) * 0.6f, 0.3f);
            fighter.Scale = new(0.8f);
            // The group's order rises with i, so each fighter as a whole is drawn over the one
            // before.
            if (asOne) fighter.Add(new SortGroup { Order = i });
            pair.Add(fighter);
        }

        return pair;
    }

    private static Line Wave()
    {
        var line = new Line { Width = 0.14f, Tint = new(0xfff255c0) };
        Span<Vector2> points = stackalloc Vector2[60];
        // x runs from -3 to 2.9 in steps of 0.1. The angle ends at 59 * 0.35 = 20.65, a little
        // over three waves.
        for (var i = 0; i < points.Length; i++) points[i] = new(i * 0.1f - 3, MathF.Sin(i * 0.35f) * 0.5f);
        line.SetPoints(points);
        return line;
    }
}
