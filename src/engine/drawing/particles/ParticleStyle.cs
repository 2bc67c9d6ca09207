using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// What a source of particles throws, and how. Lengths are world units, times seconds, angles degrees counter-clockwise from the right.
/// </summary>
public sealed record ParticleStyle(string Picture)
{
    /// <summary>Thrown at once at the start.</summary>
    public int Burst { get; init; }

    /// <summary>Thrown each second while it runs.</summary>
    public float Rate { get; init; }

    /// <summary>How long it throws; endless streams have no end but <see cref="Particles.Stop"/>.</summary>
    public float Duration { get; init; } = float.PositiveInfinity;

    public RandomRange Life { get; init; } = 1;

    public RandomRange Speed { get; init; }

    public RandomRange Direction { get; init; } = (0, 360);

    public Vector2 Gravity { get; init; }

    /// <summary>How strongly the air slows the particles down: after each second, e^-drag of their speed is left.</summary>
    public float Drag { get; init; }

    /// <summary>They start anywhere inside a box of this size.</summary>
    public Vector2 Area { get; init; }

    /// <summary>Relative to the picture's own size.</summary>
    public RandomRange Scale { get; init; } = 1;

    public RandomRange Rotation { get; init; }

    /// <summary>Degrees a second.</summary>
    public RandomRange Spin { get; init; }

    /// <summary>Factors on the size, spread evenly over the life.</summary>
    public IReadOnlyList<float> Sizes { get; init; } = [1];

    /// <summary>Tints with their opacity, spread evenly over the life.</summary>
    public IReadOnlyList<SKColor> Colors { get; init; } = [SKColors.White];

    /// <summary>
    /// Each particle keeps one tint of <see cref="Colors"/> instead of going through them, and its opacity fades at the end.
    /// </summary>
    public bool Confetti { get; init; }

    /// <summary>What flies does not follow when the source moves on.</summary>
    public bool StaysBehind { get; init; } = true;
}
