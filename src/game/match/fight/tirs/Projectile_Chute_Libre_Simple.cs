namespace Pellomar.Game.Match.Fight;

/// <summary>The cloud's bolt: it strikes its target only, whoever stands in between, and goes into the ground when that has died.</summary>
public sealed class Projectile_Chute_Libre_Simple : Projectile_Degats_Simple
{
    public int ID_Cible { get; set; }

    protected override void Deplacement()
    {
        base.Deplacement();
        if (!EnVol) return;

        if (Destination is { } pieds) Owner.Rotation = pieds.X > horsDuMonde ? -90 : Cap(Owner.Position, pieds + new Vector2(0, auCorps));
        Avancer(_speed);
        if (Owner.Y <= 0) DoDestroyProj();
    }

    protected override bool PeutToucher(Abs_IA ia) => ia.Player != _player && !ia.isCrapauted && ia.syncid == ID_Cible;

    protected override void _doHit(Abs_IA ia)
    {
        // Before the blow, which may kill the target and take it off the field.
        PopMot(KindOfMomoma.ZitJaune, ia.Owner.WorldPosition + new Vector2(0, 0.5f));
        base._doHit(ia);
    }
}
