/*
 * Lays out fourteen drifting boxes that overlap as they move, to show colliders and the pointer at
 * work. Drift moves one box and colours its outline from enter and exit events. Pierced, placed on
 * the label at the bottom, asks the stage anew each frame which boxes lie under the pointer and
 * writes their names.
 */
using SkiaSharp;

namespace Pellomar.Gallery.Scenes;

public static class Boxes
{
    /// <summary>Boxes light up while something is in them, grow under the pointer, and tell which of them it is on.</summary>
    public static SceneObject Colliders()
    {
        var scene = new SceneObject("boxes")
        {
            new Camera { ViewHeight = 7.68f / Screen.Aspect, Background = new(0xff33205c) },
            new Canvas { new Label("", 28) { Anchors = Align.Bottom, Position = new(0, 60), Contents = { new Pierced() } } },
        };
        for (var i = 0; i < 14; i++)
        {
            // Widths repeat after three boxes and heights after four, so twelve sizes differ and
            // box 13 is again 1.1 by 1.
            var size = new Vector2(1.1f + i % 3 * 0.5f, 1 + i % 4 * 0.3f);
            var outline = new Line { Width = 0.06f };
            // The first corner comes again as the fifth point to close the outline.
            outline.SetPoints(size / -2, size * new Vector2(0.5f, -0.5f), size / 2, size * new Vector2(-0.5f, 0.5f), size / -2);
            // The name is what Pierced prints. Integer division gives the row: i = 5 is column 1,
            // row 1, at (-0.8, -1.4).
            scene.Add(new SceneObject($"{i + 1}")
            {
                Position = new(i % 4 * 1.7f - 2.5f, i / 4 * 2.6f - 4),
                Contents =
                {
                    outline,
                    new Sprite($"fruits/{i + 1:00}") { Scale = new(0.4f), Y = -0.4f },
                    new Collider(size.X, size.Y),
                    new Drift(outline, i),
                },
            });
        }

        return scene;
    }

    private sealed class Drift(Line outline, int number) : Component
    {
        private readonly Vector2 speed = new(0.5f + number % 3 * 0.3f, 0.4f + number % 5 * 0.2f);
        private Vector2 home;
        /// <summary>
        /// Colliders now touching this box. A mere flag would darken it when one of two left; the
        /// count needs an exit for each enter.
        /// </summary>
        private int inside;

        protected override void OnStart() => home = Owner.Position;

        protected override void OnUpdate()
        {
            // Worked out from home each time and not added to the last position, so a box stays
            // within 1 unit of home on either axis.
            Owner.Position = home + new Vector2(MathF.Sin(Time.Now * speed.X + number), MathF.Sin(Time.Now * speed.Y));
            Owner.Rotation = 20 * MathF.Sin(Time.Now * speed.Y);
        }

        protected override void OnTriggerEnter(Collider other) => Light(++inside);
        protected override void OnTriggerExit(Collider other) => Light(--inside);
        protected override void OnPointerEnter() => Owner.Scale = new(1.25f);
        protected override void OnPointerExit() => Owner.Scale = Vector2.One;

        private void Light(int count) => outline.Tint = count > 0 ? new(0xfff255c0) : SKColors.White;
    }

    private sealed class Pierced : Component
    {
        private readonly List<Collider> boxes = [];

        protected override void OnUpdate()
        {
            // The pointer is in screen units and the colliders are in the world, hence the
            // conversion. The list is kept between frames to spare a new one.
            Stage.FindColliders(Camera.Main!.ScreenToWorld(Input.Position), boxes);
            ((Label)Owner).Text = boxes.Count == 0
                ? "Move the pointer over the boxes"
                : "Under the pointer: " + string.Join(", ", boxes.Select(box => box.Owner.Name));
        }
    }
}
