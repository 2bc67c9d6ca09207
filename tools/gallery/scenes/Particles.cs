/*
 * Sets several particle effects side by side under one sky. The streams have a Rate and need no
 * further code here, while the sparks are a single Burst that the Bursts component plays again
 * each time it ends.
 */
using SkiaSharp;

namespace Pellomar.Gallery.Scenes;

public static class ParticleScenes
{
    /// <summary>Streams and bursts: confetti, a fountain, leaves in the wind, a flame, sparks.</summary>
    public static SceneObject Particles() => new("particles")
    {
        new Sprite("terrain/2-sky") { Order = -10 },
        new Particles(new("effects/confetti")
        {
            Rate = 60, Life = (3, 5), Area = new(7, 0.2f), Direction = -90, Speed = (0.5f, 1.5f), Gravity = new(0, -0.5f), Drag = 0.4f,
            Scale = (0.3f, 0.7f), Rotation = (0, 360), Spin = (-400, 400), Confetti = true,
            Colors = [new(0xfff255c0), new(0xffffd24a), new(0xff5ad1ff), new(0xff9be35f), SKColors.White],
        })
        { Position = new(0, 6.6f) },
        new Particles(new("effects/drop")
        {
            Rate = 50, Life = 1.4f, Direction = (75, 105), Speed = (5, 6), Gravity = new(0, -8), Scale = (0.2f, 0.45f),
            Sizes = [0.6f, 1, 1, 0.4f],
            Colors = [new(0xff7fe0ff)],
        })
        { Position = new(-2, -1) },
        new Particles(new("effects/flame")
        {
            Rate = 40, Life = (0.5f, 0.9f), Area = new(0.5f, 0.1f), Direction = 90, Speed = (1, 2), Scale = (0.4f, 0.8f),
            Sizes = [0.4f, 1, 0],
            Colors = [SKColors.White, new(0xffffb060), new(0x00ff4020)],
        })
        { Position = new(2, -1) },
        new SceneObject("bursts") { new Sprite("fruits/08") { Position = new(0, -4.2f) }, new Bursts() },
    };

    private sealed class Bursts : Component
    {
        private readonly Particles sparks = new(new("effects/spark")
        {
            Burst = 24, Life = (0.4f, 0.9f), Speed = (3, 6), Drag = 3, Gravity = new(0, -2), Scale = (0.3f, 0.7f), Sizes = [1, 0.8f, 0],
        })
        {
            // The same place as the fruit in the "bursts" object, but one order lower, so the
            // sparks come out from behind it.
            Position = new(0, -4.2f), Order = -1,
        };

        /// <summary>
        /// Added on creation, so the particles already belong to the scene when the first update
        /// plays them.
        /// </summary>
        protected override void OnCreate() => Owner.Add(sparks);

        protected override void OnUpdate()
        {
            // The check lets a burst finish, up to 0.9 s for the longest-lived spark, before the
            // next; without it Play would be called on every update.
            if (!sparks.IsPlaying) sparks.Play();
        }
    }
}
