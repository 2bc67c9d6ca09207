using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// A source of particles. They follow from the time that has passed, worked out when they are drawn: on a stage that is not drawn
/// they cost nothing, and they take no draw from <see cref="GameRandom"/>, so that the game's rules run the same with and without them.
/// </summary>
public sealed class Particles(ParticleStyle style, string name = "") : Visual(name)
{
    private readonly record struct Particle(
        double Born, float Life, Vector2 From, Vector2 Speed, float Scale, float Angle, float Spin, float Pick);

    private const int maxCount = 1000;
    private const float unit = 0.01f;
    private readonly List<Particle> flying = [];
    private SpriteInstance[] instances = [];
    private Random dice = new(0);
    private Vector2 lastPlace;
    private double start;
    private double seen;
    private float owed;
    private bool emitting;
    private bool starting;

    public ParticleStyle Style { get; } = style;

    /// <summary>Starts by itself whenever its object becomes active.</summary>
    public bool PlaysWhenActivated { get; set; } = true;

    /// <summary>Still throwing, or with particles in the air.</summary>
    public bool IsPlaying => Count > 0 || emitting;

    /// <summary>The particles in the air.</summary>
    public int Count
    {
        get
        {
            CatchUp();
            return flying.Count;
        }
    }

    /// <summary>Starts from the beginning; particles in the air stay.</summary>
    public void Play()
    {
        CatchUp();
        start = Time.now;
        seen = Time.now;
        owed = 0;
        emitting = true;
        starting = true;
    }

    /// <summary>Throws no more; what is in the air lives on.</summary>
    public void Stop()
    {
        CatchUp();
        emitting = false;
    }

    /// <summary>Stops, and takes away what is in the air.</summary>
    public void Clear()
    {
        emitting = starting = false;
        flying.Clear();
    }

    protected override void OnActiveChanged()
    {
        if (!ActiveInTree) Clear();
        else if (PlaysWhenActivated) Play();
    }

    protected internal override void Draw(Painter painter)
    {
        CatchUp();
        if (flying.Count == 0) return;

        if (instances.Length < flying.Count) instances = new SpriteInstance[Math.Max(flying.Count, 2 * instances.Length)];
        for (var i = 0; i < flying.Count; i++) instances[i] = Show(flying[i]);
        if (Style.StaysBehind) painter.UseWorldSpace();
        painter.DrawMany(Pictures.Get(Style.Picture), instances.AsSpan(0, flying.Count));
    }

    private Vector2 Source => Style.StaysBehind ? WorldPosition : default;

    /// <summary>
    /// How large one of the source's units is where the particles fly: an effect shown larger throws larger things further.
    /// </summary>
    private float Measure => Style.StaysBehind ? new Vector2(World.M11, World.M12).Length() : 1;

    private void CatchUp()
    {
        var now = Time.now;
        if (starting) Start();
        if (emitting && now > seen) Stream(now);
        seen = now;
        for (var i = flying.Count - 1; i >= 0; i--)
            if (now - flying[i].Born >= flying[i].Life) flying.RemoveAt(i);
    }

    // Not before the first drawing: an object often takes its place after it was added.
    private void Start()
    {
        starting = false;
        lastPlace = Source;

        // The seed comes from the place, but sources that carry their particles along all stand at zero: their rank among siblings tells
        // them apart.
        var rank = Style.StaysBehind ? 0 : SiblingIndex;
        dice = new(Time.Frame * 7919 + (int)(lastPlace.X * 1000) * 31 + (int)(lastPlace.Y * 1000) + rank * 104729);
        for (var i = 0; i < Style.Burst; i++) Emit(start, lastPlace);
    }

    private void Stream(double now)
    {
        var (end, place) = (start + Style.Duration, Source);
        // After a long time unseen, only those that can still be in the air.
        var from = Math.Max(seen, now - Style.Life.To);
        var until = Math.Min(now, end);
        var every = 1 / (double)Style.Rate;
        owed += (float)(Math.Max(0, until - from) * Style.Rate);
        for (; owed >= 1; owed--)
        {
            var born = until - (owed - 1) * every;
            Emit(born, Vector2.Lerp(lastPlace, place, (float)Math.Clamp((born - seen) / (now - seen), 0, 1)));
        }

        lastPlace = place;
        emitting = now < end && Style.Rate > 0;
    }

    private void Emit(double born, Vector2 place)
    {
        if (flying.Count == maxCount) return;

        var spread = Style.Area / 2 * new Vector2(dice.NextSingle() * 2 - 1, dice.NextSingle() * 2 - 1);
        var (sin, cos) = MathF.SinCos(Roll(Style.Direction) * (MathF.PI / 180));
        var speed = new Vector2(cos, sin) * Roll(Style.Speed);
        if (Style.StaysBehind)
        {
            spread = Vector2.TransformNormal(spread, World);
            speed = Vector2.TransformNormal(speed, World);
        }

        flying.Add(new(
            born, Roll(Style.Life), place + spread, speed, Roll(Style.Scale) * Measure, Roll(Style.Rotation), Roll(Style.Spin),
            dice.NextSingle()));
    }

    private float Roll(RandomRange bounds) => bounds.From == bounds.To ? bounds.From : bounds.At(dice.NextSingle());

    private SpriteInstance Show(in Particle one)
    {
        var age = (float)(Time.now - one.Born);
        var share = age / one.Life;
        var way = Style.Drag > 0 ? (1 - MathF.Exp(-Style.Drag * age)) / Style.Drag : age;
        var color = Style.Confetti ? Style.Colors[(int)(one.Pick * Style.Colors.Count)] : Mix(Style.Colors, share);
        if (Style.Confetti) color = color.WithAlpha((byte)(color.Alpha * Math.Min(1, (1 - share) * 4)));
        return new(
            one.From + one.Speed * way + Style.Gravity * (Measure * age * age / 2),
            one.Scale * unit * Mix(Style.Sizes, share),
            one.Angle + one.Spin * age,
            color);
    }

    private static float Mix(IReadOnlyList<float> values, float share)
    {
        var (at, rest) = Between(values.Count, share);
        return rest == 0 ? values[at] : values[at] + (values[at + 1] - values[at]) * rest;
    }

    private static SKColor Mix(IReadOnlyList<SKColor> colors, float share)
    {
        var (at, rest) = Between(colors.Count, share);
        if (rest == 0) return colors[at];

        var (a, b) = (colors[at], colors[at + 1]);
        return new(Part(a.Red, b.Red), Part(a.Green, b.Green), Part(a.Blue, b.Blue), Part(a.Alpha, b.Alpha));

        byte Part(byte from, byte to) => (byte)(from + (to - from) * rest);
    }

    private static (int At, float Past) Between(int count, float share)
    {
        var place = Math.Clamp(share, 0, 1) * (count - 1);
        var at = Math.Min((int)place, Math.Max(0, count - 2));
        return (at, place - at);
    }
}
