namespace Pellomar.Game.Looks;

/// <summary>How a fighter is built: it decides how it stands and walks.</summary>
/// <param name="Stride">How far it comes with one round of its walk, in the units of its drawing. 0 where nothing touches the ground.</param>
public sealed record BodyType(Clip Idle, Clip Walk, float Stride)
{
    public static readonly BodyType Biped = new(MotionClips.Breath, MotionClips.Walk, 1.05f);
    public static readonly BodyType Small = new(MotionClips.Breath, MotionClips.Trot, 1);
    public static readonly BodyType Heavy = new(MotionClips.Breath, MotionClips.Waddle, 1.2f) { LeapDuration = 1.15f };
    public static readonly BodyType Winged = new(MotionClips.Flight, MotionClips.Flight, 0) { Flies = true };

    /// <summary>Hangs below something: a balloon, an umbrella, a rotor.</summary>
    public static readonly BodyType Hanging = new(MotionClips.Hanging, MotionClips.Hanging, 0) { Flies = true };

    /// <summary>Grows in its pot, or lies in the ground.</summary>
    public static readonly BodyType Rooted = new(MotionClips.Sway, MotionClips.Sway, 1.05f);

    /// <summary>Its wings don't stop for a blow, and it falls when it dies.</summary>
    public bool Flies { get; init; }

    /// <summary>Seconds that a leap for joy takes.</summary>
    public float LeapDuration { get; init; } = 0.9f;
}
