/*
 * Adds to FruitView what is special about a tower: wheels, a weapon that aims, a figure on top, a
 * life plate, and its downfall. The constructor finds the parts by name, and Prepare binds the
 * view to a unit. From then on, OnLateUpdate refreshes the plate and rolls the wheels by how far
 * the owner has moved since the last frame. Aiming, the healing ray and the fall are driven by
 * calls from outside. Both killfruit and Dethrone go through Eject, which hides the figure on top
 * and sets a loose sprite in its place.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Hud;
using Pellomar.Game.Ui;
using SkiaSharp;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Looks;

/// <summary>A tower as one sees it: it rolls in, aims, shows its life, and comes down.</summary>
public sealed class TowerView : FruitView, ITowerView
{
    private const float wheelRadius = 0.26f;

    /// <summary>
    /// Null when the drawing has no weapon; AimAt then does nothing.
    /// </summary>
    private readonly SceneObject? aim;
    private readonly List<SceneObject> wheels = [];
    private readonly string color;
    private readonly TowerPlate plate = new();

    /// <summary>The figure on top: a banana, a pear, and at last the queen.</summary>
    private readonly Sprite monKing;
    private RayonRainbow? healingRay;
    /// <summary>
    /// The owner's world X in the last frame. NaN means that there is none yet, so the first frame
    /// after Prepare rolls nothing.
    /// </summary>
    private float lastX = float.NaN;
    /// <summary>
    /// The distance covered since the last puff of dust.
    /// </summary>
    private float rolled;

    public TowerView(int num, bool isLeft)
        : base($"towers/{num}{(isLeft ? "" : "-red")}", new(BodyType.Rooted, MotionClips.Shoot, Palette.LilacGray), TowerPlate.CreateBar())
    {
        color = isLeft ? "blue" : "red";
        // The drawing must have a lookout, since later methods use the figure without a check for
        // null.
        monKing = (Sprite)Body.UpperBody.Find("lookout")!;
        foreach (var name in new[] { "wheel-front", "wheel-back" })
            if (Body.Whole.Find(name) is { } wheel) wheels.Add(wheel);

        // The weapon aims with its holder; its clip lets it kick back.
        if (Body.UpperBody.Find("weapon") is not { } weapon) return;

        // The holder takes over the weapon's position, and the weapon sits at its origin. AimAt
        // can then turn the holder while the clip moves the weapon, without either overwriting the
        // other. The holder's name is part of the track's path in Animate.
        aim = new("aim") { Position = weapon.Position };
        Body.UpperBody.Add(aim);
        weapon.SetParent(aim, keepWorld: false);
        weapon.Position = default;
    }

    private SceneObject Ground => MapController.getParent(Fighter.FloorFruit);
    private float Size => Fighter.SizeFruit * Magnification;

    protected override float Magnification => 1.08f;

    /// <summary>On the floor's edge, where nothing covers it: flyers crowd around its roof, and a low screen has no sky above it.</summary>
    protected override float BarHeight => -1.07f;

    public static void Animate(IReadOnlyDictionary<string, Clip> clips)
    {
        clips[AnimationStates.Idle].Add(new("", 1)
        {
            { "whole/bust/flag", Turn, (0, -4), (0.25f, 6), (0.5f, -4), (0.75f, 6), (1, -4) },
            { "whole/bust/flag", ScaleX, (0, 1), (0.25f, 0.85f), (0.5f, 1), (0.75f, 0.85f), (1, 1) },
            { "whole/bust/lookout", Y, (0, 0), (0.5f, 0.05f), (1, 0) },
            { "whole/bust/lookout", Turn, (0, -3), (0.5f, 3), (1, -3) },
        });
        // The weapon's kick and the figure's hop both peak at 0.58, so that they read as one jolt.
        clips[AnimationStates.Strike].Add(new("", 1)
        {
            { "whole/bust/aim/weapon", X, (0, 0), (0.4f, 0.06f), (0.5f, 0.06f), (0.58f, -0.22f), (1, 0) },
            { "whole/bust/lookout", Y, (0, 0), (0.45f, -0.05f), (0.58f, 0.16f), (1, 0) },
            { "whole/bust/lookout", ScaleY, (0, 1), (0.45f, 0.92f), (0.58f, 1.08f), (1, 1) },
            { "whole/bust", ScaleX, (0, 1), (0.55f, 0.98f), (0.65f, 1.02f), (1, 1) },
        });
    }

    public override void Prepare(Abs_IA unit)
    {
        base.Prepare(unit);
        lastX = float.NaN;
        Body.Active = true;
        Owner.Add(plate);
        plate.Prepare(unit);
        // Cancels the mirroring and the size of the fighter, so that the figures stay readable and
        // equally large: facing -1 with a size of 2 gives (-0.5, 0.5).
        plate.Scale = new Vector2(Facing, 1) / unit.SizeFruit;
        plate.Y = BarHeight * Magnification;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (Fighter is null) return;

        plate.Show(Fighter);
        var x = Owner.WorldPosition.X;
        // A step of a whole unit or more counts as a change of place, not as driving, and turns no
        // wheel.
        if (!float.IsNaN(lastX) && Math.Abs(x - lastX) is > 0 and < 1) Roll(Math.Abs(x - lastX));
        lastX = x;
    }

    private void Roll(float distance)
    {
        // Distance over radius is the angle in radians, and the radius grows with the owner's
        // scale. At a scale of 1, a way of 0.26 turns a wheel by one radian, about 57 degrees.
        foreach (var wheel in wheels) wheel.Rotation -= distance / (wheelRadius * Math.Abs(Owner.Scale.Y)) * (180 / MathF.PI);
        // The rocking, up to 0.8 degrees each way, follows the place and not the time, so it stops
        // when the tower does.
        Body.Whole.Rotation = 0.8f * MathF.Sin(Owner.WorldPosition.X * 9);
        rolled += distance;
        if (rolled < 0.35f) return;

        rolled = 0;
        Effects.Dust.Play(Ground, Owner.WorldPosition + new Vector2(-Facing * 0.9f, 0.1f), isMirrored: Facing < 0);
    }

    public void AimAt(Vector2? target)
    {
        if (aim is null) return;

        // Measured from the holder in its parent's space, where its rotation counts. Without a
        // target, the weapon goes back to level.
        var to = target is { } point ? aim.Parent!.ToLocal(point) - aim.Position : Vector2.UnitX;
        var angle = Math.Clamp(Abs_Projectile.GetHeading(Vector2.Zero, to), -50, 50);
        // Closes a share of the gap each frame, a fifth at 60 frames a second. The limit of 1
        // keeps a long frame from overshooting.
        aim.Rotation += (angle - aim.Rotation) * Math.Min(1, Time.Delta * 12);
    }

    public void ShowHealingRay(Abs_IA? target)
    {
        healingRay?.Active = target is not null;
        if (target is null) return;

        // Made for the first target and kept; later calls only switch it on or off. The ends are
        // in the owner's space, so they need a new call as either side moves.
        if (healingRay is null) Owner.Add(healingRay = new());
        healingRay.Stretch(
            Owner.ToLocal(monKing.WorldPosition) + new Vector2(0.55f, 0.45f),
            Owner.ToLocal(target.Owner.WorldPosition + new Vector2(0, 1.3f)));
    }

    public void ThrowStar(int number) => PartieView.LanceLetoile(number, Owner.WorldPosition + new Vector2(0, 1));

    public void killfruit()
    {
        var figure = Eject(monKing.Source, Size);
        // Read now, because the landing comes about 1.7 seconds later and should not depend on the
        // fighter still being there.
        var floor = Fighter.FloorFruit;
        var size = Size;
        figure.RotateTo(-Facing * 32, 0.92f, Ease.InExpo).After(1);
        figure.MoveYTo(0, VisualRandom.Between(0.52f, 0.61f), Ease.InExpo).After(1.15f).Then(() =>
        {
            ControllerCombat.InstancieExplosionAtPos(figure.WorldPosition + new Vector2(0, 0.31f), Palette.Strawberry, floor, 1.2f * size);
            figure.Destroy();
        });
    }

    public void Dethrone(float wait, float fall)
    {
        var queen = Eject($"duel/queen-{color}-sad", 0.45f * Size);
        queen.Y += 0.5f;
        queen.MoveYTo(0.75f, fall, Ease.InExpo).After(wait).Then(() =>
        {
            ControllerCombat.PopunPouf(queen.WorldPosition - new Vector2(0, 0.75f), 1.2f);
            // Starting at -4 makes the swing to 4 and back even on both sides of upright.
            queen.Rotation = -4;
            queen.RotateTo(4, 0.4f, Ease.InOutSine).Loop(backAndForth: true);
        });
    }

    /// <summary>The walls begin to shake, and the figure that stood on them moves on its own from now on.</summary>
    private Sprite Eject(string image, float size)
    {
        var figure = new Sprite(image) { Scale = new(Facing * size, size), Order = DrawOrder.Effects + 1 };
        Ground.Add(figure);
        // Set once the figure is on the ground, since its world position depends on its parent.
        figure.WorldPosition = monKing.WorldPosition;
        monKing.Active = false;
        Body.Shake(new(0.09f, 0.03f), 0.3f, 40, fadeOut: false);
        DoTint(SKColors.White, 0.3f, 0.7f);
        return figure;
    }

    public override void Burst() => Effects.Explosion.Play(Ground, Owner.WorldPosition + new Vector2(0, 1.3f), Size * 1.6f);

    /// <summary>
    /// Hides the body and the plate but keeps the view itself; the ruin is an effect on the ground
    /// and does not hang on them.
    /// </summary>
    public void DisableTour()
    {
        Effects.Shockwave.Play(Ground, Owner.WorldPosition, 1.4f);
        Effects.Ruin.Play(Ground, Owner.WorldPosition, Size, isMirrored: Facing < 0);
        Body.Active = false;
        plate.Active = false;
    }
}
