/*
 * Bends its path by turning towards its aim again and again while its speed changes. StartFlight
 * speeds it up and makes the first turn, then Targettage slows it and repeats a turn every 0.045
 * seconds. Deplacement sets falling, which that loop reads to choose between braking and gaining
 * speed.
 */
namespace Pellomar.Game.Fight;

/// <summary>A shell: it slows down as it climbs and comes down ever faster. No target is too far for it.</summary>
public sealed class Projectile_Degats_ZoneBehind_Mortier : Projectile_Degats_Zone_Behind
{
    private const float sinkDepth = 0.15f;

    private float LastY;
    private bool falling;

    protected override void Initialisation()
    {
        base.Initialisation();
        // Lowest possible, so the first frame cannot count as falling.
        LastY = float.MinValue;
        falling = false;
    }

    protected override void Deplacement()
    {
        falling |= LastY > Owner.Y;
        LastY = Owner.Y;
        base.Deplacement();
    }

    protected override void StartFlight(float flight)
    {
        var rise = flight * 0.28f;
        if (!_isSky) _targetPos.Y -= sinkDepth;
        actualspeed *= 1.12f;
        Turn(_targetPos, rise * 5);
        Run(Targettage(Math.Max(rise, 0.125f)));
    }

    protected override IEnumerator<Wait> Targettage(float delai)
    {
        yield return Wait.For(delai);
        if (!_isSky) _targetPos.Y -= sinkDepth;
        Turn(_targetPos, GetFlightTime(_targetPos, actualspeed) * 0.75f);
        actualspeed *= 0.81f;
        while (true)
        {
            yield return Wait.For(0.045f);
            Turn(_targetPos, GetFlightTime(_targetPos, actualspeed) * 0.495f);
            // Ten falling steps, 0.45 seconds, about double the speed.
            actualspeed *= falling ? 1.075f : 0.967f;
        }
    }
}
