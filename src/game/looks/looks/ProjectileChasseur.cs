/*
 * Drops a spinning sprite straight down at a constant speed until it passes a height drawn at
 * random for that dart, then plays a sound and a blast and destroys it.
 */
using Pellomar.Game.Audio;

namespace Pellomar.Game.Looks;

/// <summary>A dart of the plane: it drops and bursts on the ground. It hurts nobody.</summary>
public sealed class ProjectileChasseur : Component
{
    private const float SpeedFleche = 14;

    private readonly float StopFleche = VisualRandom.Between(-0.35f, 0.15f);

    public static SceneObject Create() =>
        new Sprite("shots/cactus-ball") { Order = DrawOrder.Shots - 1, Scale = new(0.7f), Contents = { new ProjectileChasseur() } };

    protected override void OnUpdate()
    {
        Owner.Y -= SpeedFleche * Time.Delta;
        Owner.Rotation += 400 * Time.Delta;
        if (Owner.Y > StopFleche) return;

        SoundManager.CallSound(_IDSon.ExplosionBase);
        // The blast is put on the parent, since the owner is destroyed right after.
        Effects.Blast.Play(Owner.Parent!, Owner.WorldPosition + new Vector2(0, 0.3f), 1.1f);
        Owner.Destroy();
    }
}
