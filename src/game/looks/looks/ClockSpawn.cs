/*
 * Runs a small clock over a fighter or a mushroom. CallClock picks colour and direction and hands
 * over to Start, which clears what an earlier round left and animates the sector from 0 to 1. Each
 * step goes through Turn, so that sector and hand move together. At the end Ring makes it spring,
 * then Disappear shrinks it and sets Active to false until the next Start.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>A little clock over a fighter that is about to act. Colour and direction tell its side.</summary>
public sealed class ClockSpawn() : Clock("ClockSpawn")
{
    private static readonly SKColor ownColor = Palette.Own, opponentColor = Palette.Opponent;

    public void CallClock(float duree, bool player)
    {
        Color = player ? ownColor : opponentColor;
        Start(duree, player ? 1 : -1);
    }

    /// <summary>
    /// Also true where no Abs_IA is above it: only one that isn't initialized holds the ring back.
    /// </summary>
    protected override bool CanRing => GetAbove<Abs_IA>() is not { Initialized: false };
}

/// <summary>A little clock on a mushroom that is about to work.</summary>
public sealed class ClockSpell() : Clock("ClockSpell")
{
    public void CallClock(float duree)
    {
        Color = Palette.Nectar;
        Start(duree, 1);
    }

    /// <summary>
    /// Holds the shrinking back until the fade begins, so that the two are seen together.
    /// </summary>
    protected override float ShrinkDelay => 0.25f;
}

/// <summary>Fills up while its hand goes round once, then springs and vanishes. It is full a moment before the time is up.</summary>
public abstract class Clock : SceneObject
{
    /// <summary>
    /// The spring in Ring takes 0.32 seconds, so one that starts this early ends about when the
    /// time is up.
    /// </summary>
    private const float lead = 0.3f;

    private readonly Sector sector = new();
    private readonly Sprite hand = new("effects/clock-needle") { Y = 0.22f };
    private readonly SceneObject pivot;
    private readonly Sprite glow = new("effects/glow") { Alpha = 0 };

    protected Clock(string name) : base(name)
    {
        pivot = new("axle") { hand };
        Add(new Sprite("effects/clock-background"));
        Add(sector);
        Add(pivot);
        Add(glow);
    }

    public float RestSize { get; init; } = 0.5f;

    protected SKColor Color { set => sector.Tint = value; }

    protected virtual bool CanRing => true;

    /// <summary>Seconds for which it stays after it has sprung.</summary>
    protected virtual float ShrinkDelay => 0;

    /// <param name="direction">1 clockwise, -1 the other way.</param>
    protected void Start(float duration, int direction)
    {
        // A new round can begin while the last one is still closing, and that one's final step
        // would switch this one off.
        this.KillTweens();
        sector.KillTweens();
        glow.KillTweens();
        Active = true;
        Scale = new(RestSize);
        Look.Alpha = 0;
        glow.Alpha = 0;
        Turn(0, direction);
        if (duration <= 0) return;

        this.FadeAllTo(1, 0.1f);
        // With 2 seconds the hand takes 1.7 to go round; with 0.3 or less it rings at once.
        sector.Animate(static it => it.Fraction, (_, progress) => Turn(progress, direction), 1, Math.Max(0, duration - lead)).Then(Ring);
    }

    private void Turn(float progress, int direction)
    {
        sector.Fraction = progress;
        sector.Direction = direction;
        // A quarter round clockwise is -90 here but +90 in the sector, as Skia sweeps clockwise
        // for positive angles.
        pivot.Rotation = -360 * progress * direction;
    }

    private void Ring()
    {
        // The clock then stays full, because Disappear is only reached through the spring.
        if (!CanRing) return;

        glow.Alpha = 0.5f;
        new Sequence(glow).Add(glow.FadeTo(0.95f, 0.075f)).Pause(0.1f).Add(glow.FadeTo(0, 0.1f)).Start();
        new Sequence(this)
            .Add(this.ScaleTo(RestSize * 1.75f, 0.085f)).Add(this.ScaleTo(RestSize * 0.6f, 0.075f)).Add(this.ScaleTo(RestSize * 1.22f, 0.085f))
            .Add(this.ScaleTo(RestSize, 0.075f)).Call(Disappear).Start();
    }

    private void Disappear()
    {
        this.FadeAllTo(0, 0.15f).After(0.25f);
        this.ScaleTo(0, 0.175f).After(ShrinkDelay).Then(() => Active = false);
    }

    private sealed class Sector() : Visual("sector")
    {
        private static readonly SKRect disk = new(-0.46f, -0.46f, 0.46f, 0.46f);

        public float Fraction { get; set; }
        public int Direction { get; set; }

        protected override void Draw(Painter painter)
        {
            if (Fraction > 0) painter.Canvas.DrawArc(disk, -90, 360 * Fraction * Direction, true, painter.Paint(SKColors.White));
        }
    }
}
