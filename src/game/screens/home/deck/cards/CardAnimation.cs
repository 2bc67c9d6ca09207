namespace Pellomar.Game.Home.Deck;

/// <summary>A loop that follows the clock, so that all cards move in step. It costs nothing until it is played.</summary>
public abstract class CardAnimation : Component
{
    protected CardAnimation() => Enabled = false;

    public bool IsPlaying
    {
        get => Enabled;
        set
        {
            Enabled = value;
            if (!value) ReturnToRest();
        }
    }

    public void Play() => IsPlaying = true;

    public void Stop() => IsPlaying = false;

    protected abstract void ReturnToRest();
}

/// <summary>Rocks a deck's card that offers its place.</summary>
public sealed class AnimeCarteDeckModeSelection(float degrees = 1) : CardAnimation
{
    private const float period = 0.3f;

    protected override void OnUpdate() => Owner.Rotation = degrees * (1 - 4 * MathF.Abs(Time.UnscaledNow % period / period - 0.5f));

    protected override void ReturnToRest() => Owner.Rotation = 0;
}

/// <summary>The arrow of a gauge crouches and jumps.</summary>
public sealed class AnimeFlecheUpgrade : CardAnimation
{
    private const float crouch = 0.217f, jump = 0.124f;
    private static readonly Vector2 squashed = new(1, 0.75f), stretched = new(0.87f, 1.17f);

    protected override void OnUpdate()
    {
        var t = Time.Now % (crouch + 2 * jump);
        Owner.Scale = t < crouch ? Vector2.Lerp(Vector2.One, squashed, t / crouch)
            : t < crouch + jump ? Vector2.Lerp(squashed, stretched, (t - crouch) / jump)
            : Vector2.Lerp(stretched, Vector2.One, (t - crouch - jump) / jump);
    }

    protected override void ReturnToRest() => Owner.Scale = Vector2.One;
}

/// <summary>A light sweeps along a gauge: it grows at the start, and fades at the end.</summary>
public sealed class AnimeJaugeUpgrade : CardAnimation
{
    private const float Speed = 1.5f, Delay = 0.45f, range = 2.5f, opacity = 0.8f;

    // Along a gauge that reaches from -0.65 to 0.65.
    private const float length = 1.3f, growStart = -0.75f, moveStart = -0.5f, moveEnd = 0.49f, fadeEnd = 1.42f;

    private readonly Gauge gauge;
    private readonly Image glow;

    /// <summary>Puts itself on the gauge.</summary>
    public AnimeJaugeUpgrade(Gauge gauge)
    {
        this.gauge = gauge;
        gauge.Add(glow = Frames.Halo(0).OfSize(gauge.Width * 0.4f, gauge.Height));
        gauge.Add(this);
        glow.SiblingIndex = gauge.Icon.SiblingIndex;
        glow.Active = false;
    }

    protected override void OnUpdate()
    {
        var position = Math.Max(0, Time.UnscaledNow % (Speed + Delay) - Delay) / Speed * range + growStart;
        var growth = Math.Min(1, (position - growStart) / (moveStart - growStart));
        glow.Active = true;
        glow.X = Math.Clamp(position, moveStart, moveEnd) / length * gauge.Width;
        glow.Scale = new(growth, 1);
        glow.Alpha = opacity * growth * Math.Clamp((fadeEnd - position) / (fadeEnd - moveEnd), 0, 1);
    }

    protected override void ReturnToRest() => glow.Active = false;
}

/// <summary>The arrow and the light on the gauge of a card that can be upgraded right now.</summary>
public sealed class UpgradeMarks(Gauge gauge)
{
    private readonly AnimeFlecheUpgrade arrow = gauge.Icon.Attach(new AnimeFlecheUpgrade());
    private readonly AnimeJaugeUpgrade glow = new(gauge);

    public bool IsPlaying { get => arrow.IsPlaying; set => arrow.IsPlaying = glow.IsPlaying = value; }
}
