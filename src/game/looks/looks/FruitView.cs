using Pellomar.Game.Fight;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>
/// A fighter as one sees it: its figure on the ground, and what hovers over its head. A headless match has none, and no rule asks it.
/// </summary>
public partial class FruitView : Component, IFruitView
{
    private const float place = 0.5f, maxStepBack = 0.9f;

    /// <summary>From its middle to where it touches an enemy, in the units of its drawing.</summary>
    private const float ahead = 0.9f;

    private static readonly SKColor blue = Palette.Own, red = Palette.Opponent;

    private readonly SortGroup sortGroup = new();

    /// <summary>Shows it larger than the rules measure it.</summary>
    private readonly SceneObject scalingParent = new("scaling-parent");

    /// <summary>All that is seen of it.</summary>
    private readonly SceneObject figure = new("figure");
    private readonly Appearance appearance;
    private readonly string drawing;
    private readonly float stride;
    private readonly float phaseOffset = VisualRandom.Value;
    private readonly Sprite groundRing = new("effects/pedestal") { Order = -2 };
    private Vector2 shadowPosition;

    /// <summary>Seconds since the last blow taken.</summary>
    private float sinceBlow = 10;

    public FruitView(string drawing, Appearance appearance, LifeBar? lifeBar = null)
    {
        this.drawing = drawing;
        this.appearance = appearance;
        stride = appearance.BodyType.Stride;
        Body = new(drawing);
        shadowPosition = Body.Shadow?.Position ?? default;
        if (appearance.AimSplit is { } aimSplit)
        {
            pivot = aimSplit.Body > 0 ? Body.AddPivot() : null;
            aimingPart = aimSplit.Part is { } part ? Body.FreePart(part) : null;
        }

        bar = lifeBar ?? new(1.15f, 0.24f);
        overhead = new("head") { bar, toadGauge, mark, levelLabel, MesIcones, new SortGroup { Order = DrawOrder.Bars, IsTopLevel = true } };
    }

    protected Abs_IA Fighter { get; private set; } = null!;
    protected Rig Body { get; }
    protected Animator? Anim { get; private set; }
    protected float Facing => Fighter.Direction;
    private SceneObject Ground => MapController.getParent(Fighter.FloorFruit);

    /// <summary>The middle of its body in the world.</summary>
    protected Vector2 Middle => figure.ToWorld(new Vector2(0, Body.Height * 0.5f));
    private Vector2 Top => figure.ToWorld(new Vector2(0, Body.Height));

    /// <summary>How much larger it is drawn: the small ones most, so that each can be told at a glance.</summary>
    protected virtual float Magnification => Math.Clamp(1.78f - 0.32f * Body.Top * Fighter.SizeFruit, 1.1f, 1.55f);

    /// <summary>The scale of its drawing in the world; X is negative for fighters of the other side.</summary>
    private Vector2 Scale => Owner.Scale * scalingParent.Scale;

    private float Altitude => Fighter.isaerien ? Fruit_Volant.Altitude : Owner.Y - (takeOffHeight ?? Owner.Y);

    public int SortingOrderFruit { get => sortGroup.Order; set => sortGroup.Order = value; }

    protected override void OnCreate()
    {
        Owner.Add(sortGroup);
        Owner.Add(scalingParent);
        scalingParent.Add(figure);
        figure.Add(groundRing);
        figure.Add(Body);
        figure.Add(overhead);
    }

    /// <summary>A new life begins.</summary>
    public virtual void Prepare(Abs_IA unit)
    {
        Fighter = unit;
        Anim = Get<Animator>();
        Anim?.PartsRoot = Body.Whole.Parent;
        Anim?.Phase = phaseOffset;
        scalingParent.Scale = new(Magnification);

        // The figure grows backwards: its front stays where it meets its enemies.
        scalingParent.X = appearance.BodyType == BodyType.Rooted ? 0 : (1 - Magnification) * ahead;
        groundRing.Tint = (unit._isLeft ? blue : red).WithAlpha(140);

        // On the ground its mark says enough; a ring shows over which spot a flyer is.
        groundRing.Active = unit.isaerien;
        Body.Look.Alpha = 1;
        Body.Look.Flash = 0;
        groundRing.Alpha = 1;
        sinceBlow = 10;
        Body.Position = default;
        Body.Rotation = 0;
        Body.Scale = Vector2.One;
        figure.KillTweens();
        // A cactus's post is behind the end of the lane, where a narrow screen would cut it in two.
        figure.X = unit is Units.Fruit_Cactus ? 0.8f / unit.SizeFruit : 0;
        figure.Scale = Vector2.One;
        ForgetStatuses();
        ForgetSigns();
        PrepareLife();
    }

    /// <summary>Its shape is there, but it does not act yet.</summary>
    public void EffectCantSpawn()
    {
        Body.Look.Alpha = 0.5f;
        groundRing.Alpha = 0.4f;
    }

    public void EffectCanSpawn()
    {
        isTransparent = appearance.IsTransparentAtSpawn;
        Body.Look.Alpha = isTransparent ? 0.5f : 1;
        groundRing.Alpha = 1;
    }

    protected override void OnFirstPicture()
    {
        if (Fighter is not null) PutOnGround();
    }

    protected override void OnLateUpdate()
    {
        if (Fighter is null) return;

        BecomeOpaque();
        MakeRoom();
        Walk();
        TakeBlow();
        Cheer();
        AdvanceFlash();
        AdvanceLife();
        AdvanceStatuses();
        PutOnGround();
    }

    // Friends who fight on one spot stand in a row, or they would look like one.
    private void MakeRoom()
    {
        if (Fighter.IsTower || Fighter is Units.Fruit_Cactus) return;

        var stepBack = 0f;
        foreach (var friend in ControllerCombat.Units(Fighter._isLeft))
        {
            if (friend == Fighter || friend.IsTower || friend.FloorFruit != Fighter.FloorFruit || friend.isaerien != Fighter.isaerien) continue;

            var lead = friend.DistanceParcourueX - Fighter.DistanceParcourueX;
            if (lead is >= 0 and < place && (lead > 0 || friend.GetIDTemporaire < Fighter.GetIDTemporaire)) stepBack += place - lead;
        }

        figure.X += (-Math.Min(stepBack, maxStepBack) - figure.X) * Math.Min(1, Time.Delta * 6);
    }

    // Feet keep to the ground: the walk goes by the way that is made, not by time.
    private void Walk()
    {
        if (Anim is null || stride <= 0) return;

        var turns = Anim.State == AnimationStates.Walk
            ? Fighter.DistanceParcourueX / (stride * Fighter.SizeFruit * scalingParent.Scale.X) - Anim.Progress
            : 0;
        Anim.Phase = phaseOffset + turns - MathF.Floor(phaseOffset + turns);
    }

    // A blow throws the whole figure back, flattens it and lets it spring.
    private void TakeBlow()
    {
        if (sinceBlow > 0.4f) return;

        sinceBlow += Time.Delta;
        var strength = MathF.Exp(-9 * sinceBlow) * MathF.Cos(sinceBlow * 24);
        if (sinceBlow > 0.4f) strength = 0;
        Body.Position = new(-0.16f * strength, 0);
        Body.Rotation = 9 * strength;
        Body.Scale = new(1 + 0.1f * strength, 1 - 0.13f * strength);
    }

    // Those who are left alone on the field have won.
    private void Cheer()
    {
        if (!Fighter.IsIdlingForEnd || Fighter.IsTower || ControllerCombat.Units(!Fighter._isLeft).Count > 0) return;

        var jump = MathF.Abs(MathF.Sin((Time.Now + phaseOffset) * 7));
        Body.Position = new(0, 0.4f * jump);
        Body.Scale = new(1.08f - 0.12f * jump, 0.9f + 0.16f * jump);
    }

    // Flyers, and those who take off, throw their shadow down on the lane.
    private void PutOnGround()
    {
        if (Owner.Scale.Y <= 0.05f) return;

        var ground = Fighter.isBeingAspired ? 0 : -Altitude / Scale.Y;
        groundRing.Y = ground;
        if (Body.Shadow is { } part) part.Position = shadowPosition with { Y = ground + shadowPosition.Y };
    }
}
