/*
 * Holds the nectar rates as shared static state: reading the combat rules sets the normal pair,
 * Boost sets the power pair, and Forget zeroes both.
 */
namespace Pellomar.Game.Params;

/// <summary>Nectar per second.</summary>
public static class ParamNectar
{
    public static float normal { get; set; }
    public static float last_minute { get; set; }

    /// <summary>While a nectar power works.</summary>
    public static float normal_fromPouvoir { get; set; }

    /// <inheritdoc cref="normal_fromPouvoir"/>
    public static float last_minute_fromPouvoir { get; set; }

    /// <summary>
    /// The power counts in hundredths, so 150 becomes 1.5 per second; a later call overwrites these
    /// rates, it does not add to them.
    /// </summary>
    public static void Boost(PouvoirNectar power)
    {
        normal_fromPouvoir = power.normal_vitesse / 100f;
        last_minute_fromPouvoir = power.last_minute_vitesse / 100f;
    }

    public static void Forget() => normal = last_minute = normal_fromPouvoir = last_minute_fromPouvoir = 0;
}
