namespace Pellomar.Game.Fight;

/// <summary>The cloud's bolt: it strikes its target only, whoever stands in between, and goes into the ground when that has died.</summary>
public sealed class Projectile_Chute_Libre_Simple : Projectile_Degats_Simple
{
    public int ID_Cible { get; set; }

    protected override void Deplacement()
    {
        base.Deplacement();
        if (!IsInFlight) return;

        if (Destination is { } feet) Owner.Rotation = feet.X > outsideWorld ? -90 : GetHeading(Owner.Position, feet + new Vector2(0, bodyHeight));
        Advance(_speed);
        if (Owner.Y <= 0) DoDestroyProj();
    }

    protected override bool CanHit(Abs_IA unit) => unit.Player != _player && !unit.isCrapauted && unit.syncid == ID_Cible;

    protected override void _doHit(Abs_IA ia)
    {
        // Before the blow, which may kill the target and take it off the field.
        ShowWord(KindOfMomoma.ZitJaune, ia.Owner.WorldPosition + new Vector2(0, 0.5f));
        base._doHit(ia);
    }
}
