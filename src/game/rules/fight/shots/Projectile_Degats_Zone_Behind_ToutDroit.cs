namespace Pellomar.Game.Fight;

/// <summary>Flies straight on, through everybody, and bursts where its target stood when it left. The blast keeps its height.</summary>
public sealed class Projectile_Degats_Zone_Behind_ToutDroit : Projectile_Degats_Zone
{
    private Vector2 _targetPos;
    private bool toleft;

    protected override void Initialisation()
    {
        _targetPos = Destination ?? Owner.Position;
        toleft = Owner.X > _targetPos.X;
    }

    protected override void Deplacement()
    {
        Advance(_speed);
        if (toleft ? Owner.X >= _targetPos.X : Owner.X <= _targetPos.X) return;

        Explode(onGround: false);
        Impact();
    }

    protected override bool CanHit(Abs_IA unit) => false;
}
