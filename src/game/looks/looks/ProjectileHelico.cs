/*
 * Flies an arrow in the direction its sprite points, while a tween bends that direction to
 * straight down. OnCreate puts the parts together and starts the tweens, and OnUpdate moves the
 * owner each frame. Once the tip reaches a random height, Plant sets the flag that ends the
 * flight.
 */
using Pellomar.Game.Audio;

namespace Pellomar.Game.Looks;

/// <summary>An arrow of the helicopter: it bends down, sticks in the ground and fades. It hurts nobody.</summary>
public sealed class ProjectileHelico : Component
{
    private const float SpeedFleche = 11;

    /// <summary>From its middle to a little before its tip.</summary>
    private const float tip = 0.35f;

    private readonly float StopFleche = VisualRandom.Between(-0.25f, 0.45f);
    private readonly Sprite sp = new("shots/arrow") { Order = 1 };
    private readonly Sprite Ombre = new("effects/shadow") { Y = -tip, Scale = new(0.2f), Active = false };
    private readonly SortGroup sortGroup = new() { Order = DrawOrder.Shots - 1 };
    private bool Planted;

    public static SceneObject Create(bool side) => new("arrow") { Scale = new(side ? 1 : -1, 1), Contents = { new ProjectileHelico() } };

    protected override void OnCreate()
    {
        Owner.Add(sortGroup);
        Owner.Add(Ombre);
        Owner.Add(sp);
        sp.Scale = Vector2.Zero;
        sp.Rotation = -25;
        sp.ScaleTo(0.85f, 0.1f, Ease.OutQuad);
        sp.RotateTo(-90, 0.615f, Ease.OutQuad);
    }

    protected override void OnUpdate()
    {
        if (Planted) return;

        var (sin, cos) = MathF.SinCos(sp.Rotation * (MathF.PI / 180));
        // The owner's X scale, 1 or -1, mirrors the course: at -25 degrees and mirrored, a unit of
        // flight is (-0.91, -0.42).
        Owner.Position += new Vector2(cos * Owner.Scale.X, sin) * (SpeedFleche * Time.Delta);
        if (Owner.Y - tip <= StopFleche) Plant();
    }

    private void Plant()
    {
        SoundManager.CallSound(_IDSon.tirVentouse);
        Planted = true;
        Ombre.Active = true;
        // A lower stop gets a higher order: -0.25 gives 35, and 0.25 gives -15.
        sortGroup.Order = 10 - (int)(StopFleche * 100);
        // The bend lasts 0.615 seconds and may still be running; it would fight the wobble below.
        sp.KillTweens();
        sp.Rotation += 15;
        sp.RotateTo(-90, 0.175f, Ease.OutBack);
        Owner.FadeAllTo(0, 1).After(0.5f).Then(Owner.Destroy);
    }
}
