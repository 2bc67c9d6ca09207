/*
 * Steers a shell by turning it towards its aim point in short steps while scaling its speed.
 * Partir begins the climb, Targettage takes over after a delay, and Deplacement tells it through
 * falling when the descent has begun.
 */
namespace Pellomar.Game.Match.Fight;

/// <summary>A shell: it slows down as it climbs and comes down ever faster. No target is too far for it.</summary>
public sealed class Projectile_Degats_ZoneBehind_Mortier : Projectile_Degats_Zone_Behind
{
    private const float affaissement = 0.15f;

    private float LastY;
    private bool falling;

    protected override void Initialisation()
    {
        base.Initialisation();
        // No height lies below this, so the first frame cannot count as a fall.
        LastY = float.MinValue;
        falling = false;
    }

    protected override void Deplacement()
    {
        // Once set, it stays set until the next Initialisation.
        falling |= LastY > Owner.Y;
        LastY = Owner.Y;
        base.Deplacement();
    }

    protected override void Partir(float vol)
    {
        var montee = vol * 0.28f;
        if (!_isSky) _targetPos.Y -= affaissement;
        actualspeed *= 1.12f;
        Tourner(_targetPos, montee * 5);
        Run(Targettage(Math.Max(montee, 0.125f)));
    }

    protected override IEnumerator<Wait> Targettage(float delai)
    {
        yield return Wait.For(delai);
        if (!_isSky) _targetPos.Y -= affaissement;
        Tourner(_targetPos, TempsDeVol(_targetPos, actualspeed) * 0.75f);
        actualspeed *= 0.81f;
        while (true)
        {
            yield return Wait.For(0.045f);
            Tourner(_targetPos, TempsDeVol(_targetPos, actualspeed) * 0.495f);
            // The factors compound: ten steps, about 0.45 seconds, leave some 71% of the speed in
            // the climb and roughly double it in the fall.
            actualspeed *= falling ? 1.075f : 0.967f;
        }
    }
}
