/*
 * Draws the passing signs of single fighters: aiming bend, frozen picture, beams, blasts, a nectar
 * dial and a microphone glow. One-shot effects are placed in the world under Ground, while the
 * dial, microphone and still image are built on first use and kept on the figure or body. Since
 * one view serves several lives, Prepare calls ForgetSigns to undo what the last life left.
 * BecomeOpaque runs from OnLateUpdate; the public methods answer calls from outside the view.
 */
using Pellomar.Game.Fight;
using static Pellomar.Engine.Channel;

namespace Pellomar.Game.Looks;

// The signs by which the player reads a fighter's own trick.
public partial class FruitView
{
    /// <summary>A drawing bent further than that, in degrees, comes apart.</summary>
    private const float maxBend = 65;

    private static readonly Effect distressRay = CreateSignal("distress-ray", duration: 3.5f, beats: 7);
    private static readonly Effect lightningCall = CreateSignal("lightning-call", duration: 2.5f, beats: 12);

    /// <summary>
    /// Set in the constructor, and only when the appearance has an AimSplit; pivot also stays null
    /// when the body's share is 0.
    /// </summary>
    private readonly SceneObject? pivot;
    private readonly SceneObject? aimingPart;
    private Sprite? BaseImage;
    private NectarDial? dial;
    private MicrophoneGlow? microphone;

    /// <summary>The height of the ground that it has left.</summary>
    private float? takeOffHeight;

    /// <summary>Half transparent, until it has finished spawning.</summary>
    private bool isTransparent;

    /// <summary>
    /// Polled on every late update, because the end of spawning is read from the fighter's state.
    /// The flag set by EffectCanSpawn keeps this from overwriting the alpha once the change is
    /// made.
    /// </summary>
    private void BecomeOpaque()
    {
        if (!isTransparent || Fighter.Actual_State == Abs_IA.State.Spawning) return;

        isTransparent = false;
        Body.Look.Alpha = 1;
    }

    /// <summary>
    /// Shares the bend between body and aiming part so that the two add up to the whole angle. With
    /// a body share of 0.4, an angle of 80 is cut to 65, and the body turns 26 and the part 39.
    /// </summary>
    public void SetAimAngle(float angle)
    {
        if (appearance.AimSplit is not { } aimSplit) return;

        angle = Math.Clamp(angle, -maxBend, maxBend);
        pivot?.Rotation = angle * aimSplit.Body;
        aimingPart?.Rotation = angle * (1 - aimSplit.Body);
    }

    /// <summary>
    /// Swaps the moving drawing for a single still sprite, which is made the first time it is
    /// needed. The rig's own shadow is hidden along with the rig.
    /// </summary>
    public void ShowStill(bool isStill)
    {
        if (isStill && BaseImage is null) Body.Add(BaseImage = new Sprite(drawing, "frozen"));
        BaseImage?.Active = isStill;
        Body.Whole.Active = !isStill;
        Body.Shadow?.Active = !isStill;
    }

    /// <summary>
    /// From here on Altitude is the height gained above this point, so PutOnGround can leave the
    /// shadow below. Until it is called, a fighter that is not a flyer has altitude 0.
    /// </summary>
    public void TakeOff() => takeOffHeight = Owner.Y;

    public void ShowBoomerang(bool inHand) => Body.Boomerang?.Active = inHand;

    public void ShowResistance() => Effects.Shield.Play(Ground, Middle);

    /// <summary>
    /// The beam lies at the midpoint, turned towards the target, and is stretched by a third of the
    /// distance: 6 units give a scale of 2. The floor of 0.1 keeps it from vanishing when both
    /// points meet.
    /// </summary>
    public void ShootLightning(Abs_IA target)
    {
        var (from, to) = (Middle, target.Owner.WorldPosition + new Vector2(0, 0.7f));
        var beam = Effects.Beam.Play(Ground, (from + to) / 2);
        beam.Rotation = Abs_Projectile.GetHeading(from, to);
        beam.Scale = new(Math.Max(0.1f, Vector2.Distance(from, to) / 3), 0.9f);
        Effects.Impact.Play(Ground, to, 1.1f, null, "effects/impact-blue");
    }

    public void Explo(float ahead, float size)
    {
        var place = Owner.WorldPosition + new Vector2(Facing * ahead, 0);
        Effects.Explosion.Play(Ground, place + new Vector2(0, 0.7f), size * 0.45f, isMirrored: Fighter._isRight);
        Effects.Shockwave.Play(Ground, place, size * 0.4f);
    }

    /// <summary>
    /// A null progress never creates a dial; it only reaches one that already exists.
    /// </summary>
    public void MonElixir(float? progress)
    {
        if (dial is null && progress is not null) figure.Add(dial = new() { Position = new(-1.15f, Body.Height * 0.6f) });
        dial?.Show(progress, Fighter._isLeft ? blue : red, Facing);
    }

    public void NectarPlusUn()
    {
        var plusOne = new SceneObject("nectar +1")
        {
            new SceneObject("drop") { Scale = new(0.65f), Contents = { new Sprite("ui/nectar-drop"), new Label("+1", 52) } },
            new SortGroup { Order = DrawOrder.Words, IsTopLevel = true },
        };
        // It must have its parent before its world position is set. It grows from nothing for 0.55
        // s, rises meanwhile, shrinks from 1.2 s to 1.35 s, and is removed at 1.5 s.
        Ground.Add(plusOne);
        plusOne.WorldPosition = Owner.WorldPosition + new Vector2(-Facing, 1.1f);
        plusOne.Scale = default;
        plusOne.ScaleTo(0.85f, 0.55f, Ease.OutBack);
        plusOne.MoveYTo(plusOne.Y + 1.75f, 1.25f, Ease.OutQuad);
        plusOne.ScaleTo(0, 0.15f, Ease.InBack).After(1.2f);
        plusOne.Destroy(after: 1.5f);
    }

    public void Micro(float charge)
    {
        // The drawing must have a part named arm-front, as the lookup has no fallback.
        if (microphone is null) Body.UpperBody.Find("arm-front")!.Add(microphone = new() { Position = new(0.41f, 0.34f) });
        microphone.Show(charge);
    }

    public void RayonDetresse() => distressRay.Play(Ground, figure.ToWorld(new Vector2(0.95f, 1.4f)), 0.8f, isMirrored: Fighter._isRight);

    public void FoudreZeusFX() => lightningCall.Play(Ground, figure.ToWorld(new Vector2(1.1f, 1.9f)), 0.75f, isMirrored: Fighter._isRight);

    /// <summary>
    /// A balloon from the last death may still be rising, since its flight takes 12 seconds, so it
    /// is removed here.
    /// </summary>
    private void ForgetSigns()
    {
        isTransparent = false;
        takeOffHeight = null;
        maBall?.Destroy();
        maBall = null;
        clock?.Active = false;
        SetAimAngle(0);
        MonElixir(null);
        // Without a still image nothing was swapped, so there is nothing to swap back.
        if (BaseImage is not null) ShowStill(false);
    }

    /// <summary>A signal to the sky: it shoots up, flickers, and fades.</summary>
    private static Effect CreateSignal(string image, float duration, int beats) => new(duration)
    {
        Images = ["effects/" + image],
        Clip = new("", duration)
        {
            { image, ScaleY, (0, 0), (0.06f, 1.15f), (0.1f, 1) },
            { image, ScaleX, MotionClips.Beat(beats, 1, 0.86f) },
            { image, Alpha, (0.55f, 1), (0.85f, 0) },
        },
    };
}
