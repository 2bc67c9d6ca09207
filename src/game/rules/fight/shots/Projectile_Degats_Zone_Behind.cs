namespace Pellomar.Game.Fight;

/// <summary>
/// Flies over all heads and dives at a point just behind where its target stood when it left. Whoever has moved on by then is spared.
/// </summary>
public class Projectile_Degats_Zone_Behind : Projectile_Degats_Zone
{
    /// <summary>Just above the heads of flyers.</summary>
    private const float skyLine = 4.6f;

    protected const float diveDepth = 0.65f;

    private bool _doneTargetting;
    protected Vector2 _targetPos;

    /// <summary>Its target flies.</summary>
    public bool _isSky { get; set; }

    /// <summary>The shot has arrived when it is over its aim; when false, as soon as it is at the same height.</summary>
    public bool secuX { get; set; } = true;

    /// <summary>The shot bursts when it rises above the flyers.</summary>
    public bool detectSky { get; init; } = true;

    /// <summary>How near its aim it bursts.</summary>
    protected virtual float Tolerance => 0.19f;

    /// <summary>How far it still has to go, in the direction that counts.</summary>
    protected virtual float Remaining => secuX ? _targetPos.X - Owner.X : _targetPos.Y - Owner.Y;

    protected override void Initialisation()
    {
        base.Initialisation();
        _doneTargetting = false;
    }

    protected override void Deplacement()
    {
        if (!_doneTargetting) TakeAim();
        if (!IsInFlight) return;

        var before = Remaining;
        Advance(actualspeed);
        // A long frame may carry it right past its aim.
        if (Math.Abs(Remaining) < Tolerance || Remaining * before < 0) Boum(_isSky);
        else if (Owner.Y <= 0) Boum(sky: false);
        else if (detectSky && Owner.Y >= skyLine) Boum(sky: true);
    }

    private void TakeAim()
    {
        if (Destination is not { } feet)
        {
            DoDestroyProj();
            return;
        }

        _doneTargetting = true;
        _targetPos = feet + new Vector2(Direction * 0.5f, _isSky ? 0.55f : -diveDepth);
        StartFlight(GetFlightTime(_targetPos, actualspeed));
    }

    /// <param name="flight">Seconds that the straight way would take.</param>
    protected virtual void StartFlight(float flight)
    {
        if (flight / 4 > 1.5f) DoDestroyProj();
        else Run(Targettage(flight / 4));
    }

    /// <summary>Steers it, from that many seconds after its start. An aim on the ground sinks, so the shot dives ever more steeply.</summary>
    protected virtual IEnumerator<Wait> Targettage(float delai)
    {
        yield return Wait.For(delai);
        Dive();
        actualspeed *= 0.87f;
        while (true)
        {
            yield return Wait.For(0.1f);
            Dive();
        }
    }

    private void Dive()
    {
        if (!_isSky) _targetPos.Y -= diveDepth;
        Turn(_targetPos, GetFlightTime(_targetPos, actualspeed));
    }

    private void Boum(bool sky)
    {
        Explode(onGround: !sky);
        Impact();
    }

    protected override bool CanHit(Abs_IA unit) => false;
}
