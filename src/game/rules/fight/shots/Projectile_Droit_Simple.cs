namespace Pellomar.Game.Fight;

/// <summary>Flies a straight line: to where its target stands in its first frame or, without one, the way it was sent.</summary>
public class Projectile_Droit_Simple : Projectile_Degats_Simple
{
    private bool hasAimed;

    protected override float AimHeight => 0;

    protected virtual float Speed => _speed;

    protected override void Initialisation() => hasAimed = false;

    protected override void Deplacement()
    {
        if (!hasAimed && Destination is { } feet)
        {
            hasAimed = true;
            Owner.Rotation = GetHeading(Owner.Position, feet + new Vector2(0, AimHeight));
        }

        Advance(Speed);
        CheckHeight();
    }
}
