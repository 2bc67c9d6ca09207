/*
 * Draws a hazard by looking up its name in a table of styles, which gives drawing, size, order,
 * motion and weapon. AddTo attaches the view, OnCreate builds it, and OnLateUpdate passes the
 * figure and the elapsed time to the style's motion. Two nested objects keep the movements apart:
 * motions write to the inner figure, while the outer body carries offset, size, tilt, climb and
 * fades. The public methods are cues for shots, beam, climb, spin, shadow and fading.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>What powers send over the field, as one sees it.</summary>
public sealed class HazardView : Component, IHazardView
{
    /// <param name="Move">Moves the parts: the figure, and seconds since it came.</param>
    /// <param name="LoweredBy">How far below its place it is drawn: the floor above hides what flies too high.</param>
    private sealed record Style(
        string Drawing,
        Action<SceneObject, float>? Move,
        float Size = 1,
        int Order = DrawOrder.Shots,
        float LoweredBy = 0,
        Weapon Weapon = Weapon.None);

    /// <summary>
    /// Decides what Shoot does and what OnCreate adds. Beam is the exception: it is switched by
    /// ShowBeam, and Shoot ignores it.
    /// </summary>
    private enum Weapon { None, Darts, Arrows, Lightning, Beam }

    private const float degreesPerUnit = 75;

    private static readonly string[] rings = ["ring-1", "ring-2", "ring-3", "ring-4"];

    /// <summary>
    /// Motions set values computed from the time instead of adding to them, so nothing drifts with
    /// the frame rate. One that uses FindPart or UpperBody needs a drawing with a body part, since
    /// only that becomes a Rig.
    /// </summary>
    private static readonly Dictionary<string, Style> styles = new()
    {
        ["Helico"] = new("vehicles/helicopter", static (m, t) =>
        {
            Hover(m, t);
            // The cosine swings the width between 1 and -1, which makes a flat blade look as if it
            // were turning.
            FindPart(m, "propeller").Scale = new(MathF.Cos(t * 38), 1);
            FindPart(m, "propeller-tail").Rotation = t * 900;
        }, 0.9f, LoweredBy: 0.7f, Weapon: Weapon.Arrows),
        ["Chasseur"] = new("vehicles/plane", Fly, 0.95f, LoweredBy: 0.5f, Weapon: Weapon.Darts),
        ["Bombardier"] = new("vehicles/bomber", Fly, LoweredBy: 0.5f),
        ["Ovni"] = new("vehicles/saucer", static (m, t) =>
        {
            Hover(m, t);
            m.Rotation = 4 * MathF.Sin(t * 2.4f);
            ((Visual)FindPart(m, "lights")).Alpha = MathF.Sin(t * 14) > 0 ? 1 : 0.55f;
        }, LoweredBy: 0.5f, Weapon: Weapon.Beam),
        ["Zeus"] = new("vehicles/storm", static (m, t) =>
        {
            Hover(m, t);
            // The negative X mirrors the drawing. Both axes swell together, by 3 percent at most.
            m.Scale = new(-1 - 0.03f * MathF.Sin(t * 3), 1 + 0.03f * MathF.Sin(t * 3));
            ((Visual)FindPart(m, "bolts")).Alpha = MathF.Sin(t * 9) > 0.2f ? 1 : 0;
        }, LoweredBy: 0.6f, Weapon: Weapon.Lightning),
        ["Buche"] = new("vehicles/log", Move: null, 0.8f, 60),
        ["Tornade"] = new("vehicles/tornado", static (m, t) =>
        {
            // Adding i shifts the rhythm of each ring, so that they do not widen in step.
            for (var i = 1; i <= 4; i++) FindPart(m, rings[i - 1]).Scale = new(1 + 0.08f * MathF.Sin(t * 9 + i), 1);
            FindPart(m, "leaves").Scale = new(MathF.Cos(t * 7), 1);
            UpperBody(m).Rotation = 5 * MathF.Sin(t * 5);
        }, 1.1f, 60),
        ["Mineur"] = new(
            "mushrooms/19",
            static (m, t) => (m.Y, m.Rotation) = (0.35f + 0.12f * MathF.Abs(MathF.Sin(t * 9)), 7 * MathF.Sin(t * 9)),
            0.5f,
            60),
        ["Vortex"] = new("vehicles/vortex", static (m, t) => UpperBody(m).Rotation = -t * 220, 0.9f, -50),
        ["Prout"] = new(
            "effects/poison-cloud", static (m, t) => m.Scale = new(1 + 0.06f * MathF.Sin(t * 5), 1 + 0.06f * MathF.Cos(t * 5)), 0.7f),
        ["Boomerang"] = new("shots/boomerang", static (m, t) => m.Rotation = -t * 900),
    };

    private readonly Style style;
    private readonly SceneObject figure;
    private readonly SceneObject body;
    private Sprite? beam;
    private float time;
    /// <summary>
    /// Set by the first Rise, so that the levelling turn is started only once.
    /// </summary>
    private bool isRising;

    private HazardView(Style style)
    {
        this.style = style;
        // The casts in UpperBody rely on this choice: a drawing with a part named body becomes a
        // Rig, any other a plain sprite.
        figure = Pictures.Parts(style.Drawing).Contains("body") ? new Rig(style.Drawing) : new Sprite(style.Drawing);
        body = new("body") { Y = -style.LoweredBy, Scale = new(style.Size), Contents = { figure } };
    }

    private Hazard Hazard => Get<Hazard>()!;

    /// <summary>
    /// Null for a plain sprite, or a rig without a shadow, so callers must allow for that.
    /// </summary>
    private SceneObject? Shadow => (figure as Rig)?.Shadow;

    public static void AddTo(SceneObject hazard, string name)
    {
        // A name without a style fails here, before anything is added to the hazard.
        if (!styles.TryGetValue(name, out var style))
            throw new InvalidOperationException($"Nothing tells how '{name}' looks: add it to the styles of {nameof(HazardView)}.");

        hazard.Add(new HazardView(style));
    }

    protected override void OnCreate()
    {
        Owner.IsCulled = true;
        Owner.Add(new SortGroup { Order = style.Order });
        Owner.Add(body);
        if (Hazard is Abs_Invocations) AddSideMark();
        // The log starts without its shadow, and ShowShadow brings it back.
        if (Hazard is Buche) Shadow?.Active = false;
        // The helicopter comes in tilted by 12 degrees, which Rise later turns back to 0.
        if (style.Weapon == Weapon.Arrows) body.Rotation = -12;
        if (style.Weapon != Weapon.Beam) return;

        // Made inactive, to be switched by ShowBeam. The other weapons leave beam null, and
        // ShowBeam then does nothing.
        Owner.Add(beam = new("vehicles/beam") { Y = -1, Scale = new(0.9f, 0.82f), Order = -1, Active = false });
        ((Visual)FindPart(figure, "lights")).Tint = Hazard.side ? Palette.Own : Palette.Opponent;
    }

    // Hidden until now, since it was not in its place yet.
    protected override void OnStart() => Owner.IsCulled = false;

    /// <summary>
    /// Darts and arrows send a projectile from the muzzle, given in the body's own units. Lightning
    /// only makes the cloud jolt, and None and Beam do nothing.
    /// </summary>
    public void Shoot()
    {
        switch (style.Weapon)
        {
            case Weapon.Darts: Fire(ProjectileChasseur.Create(), muzzle: new(0.2f, -0.5f)); break;
            case Weapon.Arrows: Fire(ProjectileHelico.Create(Hazard.side), muzzle: new(0.9f, -0.5f)); break;
            case Weapon.Lightning: Rumble(); break;
        }
    }

    public void ShowBeam(bool isOn)
    {
        if (beam is null) return;

        beam.Tint = Hazard.side ? SKColors.White : Palette.LightPink;
        beam.Active = isOn;
    }

    /// <summary>The machine levels out as it climbs.</summary>
    public void Rise(float height)
    {
        // Later calls only add height; starting the turn again each time would keep putting off
        // its end.
        if (!isRising) body.RotateTo(0, 1.5f, Ease.OutQuad);
        isRising = true;
        // Adds a step to the present height, so the style's LoweredBy stays included.
        body.Y += height;
    }

    /// <summary>
    /// Needs a rig. The turn runs against the sign of speed: 2 gives -150 about the Z axis. Every
    /// call adds another RotateEver.
    /// </summary>
    public void Spin(float speed) => UpperBody(figure).Add(new RotateEver { AxeRotation = new(0, 0, -speed * degreesPerUnit) });

    public void ShowShadow() => Shadow?.Active = true;

    /// <summary>
    /// Without from, the fade starts at whatever alpha the body has now. Stopping the tweens also
    /// ends a levelling turn or jolt that is under way on the body.
    /// </summary>
    public void Fade(float alpha, float duration, float? from = null)
    {
        body.KillTweens();
        if (from is { } start) body.Look.Alpha = start;
        body.FadeAllTo(alpha, duration);
    }

    protected override void OnLateUpdate()
    {
        time += Time.Delta;
        // The log has no motion of its own, hence the null check.
        style.Move?.Invoke(figure, time);
    }

    /// <summary>What flies over a floor shows whose it is, as fighters do.</summary>
    private void AddSideMark() => body.Add(new Sprite(FruitView.MarkOf(Hazard.side)) { Position = new(-1, 0.65f), Order = 100 });

    private void Fire(SceneObject shot, Vector2 muzzle)
    {
        // The shot becomes a sibling of the hazard, so it does not follow the hazard's later
        // movement. It is added first, because its world position depends on its parent.
        Owner.Parent!.Add(shot);
        // Going through the body takes in its size, offset and tilt. For the plane, a muzzle at
        // (0.2, -0.5) lies at (0.19, -0.975) from an unscaled owner while the body is level and
        // has not climbed.
        shot.WorldPosition = body.ToWorld(muzzle);
    }

    private void Rumble()
    {
        // An earlier jolt still springing back would pull against the new scale.
        body.KillTweens();
        body.Scale = new Vector2(1.2f, 0.85f) * style.Size;
        body.ScaleTo(style.Size, 0.3f, Ease.OutBack);
    }

    /// <summary>
    /// Overwrites the figure's height, which is why LoweredBy and Rise act on the body instead.
    /// </summary>
    private static void Hover(SceneObject m, float t) => m.Y = 0.08f * MathF.Sin(t * 3);

    private static void Fly(SceneObject m, float t)
    {
        Hover(m, t);
        m.Rotation = 2.5f * MathF.Sin(t * 2);
        FindPart(m, "propeller").Scale = new(1, MathF.Cos(t * 38));
    }

    private static SceneObject UpperBody(SceneObject m) => ((Rig)m).UpperBody;

    /// <summary>
    /// The name must exist in the drawing, since a missing part is not handled here.
    /// </summary>
    private static SceneObject FindPart(SceneObject m, string name) => UpperBody(m).Find(name)!;
}
