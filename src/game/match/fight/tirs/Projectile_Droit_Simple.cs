namespace Pellomar.Game.Match.Fight;

/// <summary>Flies a straight line: to where its target stands in its first frame or, without one, the way it was sent.</summary>
public class Projectile_Droit_Simple : Projectile_Degats_Simple
{
    private bool vise;

    protected override float HauteurVisee => 0;

    protected virtual float Vitesse => _speed;

    protected override void Initialisation() => vise = false;

    protected override void Deplacement()
    {
        if (!vise && Destination is { } pieds)
        {
            vise = true;
            Owner.Rotation = Cap(Owner.Position, pieds + new Vector2(0, HauteurVisee));
        }

        Avancer(Vitesse);
        Borner();
    }
}
