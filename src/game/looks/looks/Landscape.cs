using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Looks;

/// <summary>
/// An arena around both floors: a sky with life in it, hills, the ground under everybody's feet, and what the wind carries.
/// </summary>
public sealed class Landscape : SceneObject
{
    /// <summary>How far the middle of a sky lies above that of the world.</summary>
    public const float Middle = 6.33f;

    /// <param name="arena">0 for training.</param>
    public Landscape(int arena) : base("landscape")
    {
        var images = ArenaPictures.LoadImageLevel(arena);
        Add(CreateSky(images.Sky));
        Add(CreateFloor(Battlefield.BottomFloorY, images.BottomHills, images.Ground));
        if (ParamsPartie.PartieDoubleFloor) Add(CreateFloor(Battlefield.TopFloorY, images.Hills, images.Ground));
        Add(new Particles(ArenaParticles.Of(images.Arena), "breeze") { Order = DrawOrder.Hills + 10 });
    }

    private static SceneObject CreateSky(string drawing)
    {
        var (background, parts) = ArenaPictures.Split(drawing);
        var sky = new SceneObject("sky") { Y = Middle };
        sky.Add(new Sprite(background) { Order = DrawOrder.Sky });
        foreach (var name in parts)
        {
            var image = CreatePart(drawing, name, DrawOrder.Sky + 1);
            image.Add(name.StartsWith("cloud", StringComparison.Ordinal) ? new Drift(VisualRandom.Between(0.06f, 0.18f)) : new Sway
            {
                Travel = new(0, VisualRandom.Between(0.12f, 0.25f)),
                Period = 9,
                Phase = VisualRandom.Value,
            });
            sky.Add(image);
        }

        return sky;
    }

    private static SceneObject CreateFloor(float y, string hills, string ground)
    {
        var (background, wheels) = ArenaPictures.Split(hills);
        var floor = new SceneObject("floor")
        {
            new Sprite(background) { Order = DrawOrder.Hills },
            new Sprite(ground) { Order = DrawOrder.Ground },
        };
        floor.Y = y;
        foreach (var name in wheels)
        {
            var wheel = CreatePart(hills, name, DrawOrder.Hills + 1);
            wheel.Add(new TurnEverytime(name == "windmill-sails" ? -40 : 6));
            floor.Add(wheel);
        }

        return floor;
    }

    /// <summary>A part of a drawing, at its place in it.</summary>
    private static Sprite CreatePart(string drawing, string name, int order)
    {
        var sprite = new Sprite($"{drawing}#{name}", name) { Order = order };
        sprite.Position = Drawing.GetPosition(Pictures.Get(drawing), sprite.Picture);
        return sprite;
    }

    /// <summary>Drifts along, and comes back on the other side.</summary>
    private sealed class Drift(float speed) : Component
    {
        private const float edge = 14;

        protected override void OnUpdate()
        {
            Owner.X += speed * Time.Delta;
            if (Owner.X > edge) Owner.X -= 2 * edge;
        }
    }
}
