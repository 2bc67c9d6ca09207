/*
 * Move drifts the cloud and sweeps the strip around it; AttaqueCible asks the match for a strike,
 * and DoLanceProjectile spends it and launches the bolt. Once NbIte is down to 0, the cloud only
 * drifts on until its 9 seconds are over. If strikes are left when it is well past the floor of
 * the enemy's towers, a new cloud takes them to the other floor.
 */
namespace Pellomar.Game.Fight;

/// <summary>
/// A cloud that comes from the enemy's end and strikes one enemy after another. With strikes left, it goes on to the other floor.
/// </summary>
public sealed class Zeus : Abs_Invocations
{
    private bool stop;

    private bool isNotOnOwnerFloor => Floor == ControllerCombat.FloorOfTowers(!side);

    protected override void Init()
    {
        PutOnFloor(HalfMap + (IsFollowUp ? 5.8f : 7.8f), altitude);
        Owner.Destroy(after: 9);
    }

    protected override void Move()
    {
        if (stop) return;

        Advance(-Speed);
        if (NbIte <= 0) return;

        Sweep(ahead: 0, halfWidth: 0.3f);
        if (Progress >= -15 || !isNotOnOwnerFloor) return;

        // Keeps the next frame from calling yet another cloud; this one stays still until it is
        // destroyed.
        stop = true;
        ControllerCombat.CreeMonAbsInvoc(side, NbIte, Puissance, followUp, Vehicles.Zeus, Floor.Other);
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        if (ia.IsTower || ia.isCrapauted || NbIte <= 0) return false;

        LanceProjectile(ia);
        View?.Shoot();
        return true;
    }

    public override void DoLanceProjectile(Abs_IA? cible, int id, Floor floor)
    {
        if (cible is null) return;

        // A strike is counted when it is carried out, not when it is asked for, so a null target
        // costs none.
        NbIte--;
        var lightning = GestionnairePoolingProjectile.Pool_Proj_Lightning.Get<Projectile_Chute_Libre_Simple>();
        lightning._player = side ? 0 : 1;
        lightning._puissance = Puissance;
        lightning.floor = floor;
        lightning.fruit_cible = cible;
        lightning.ID_Cible = cible.syncid;
        lightning.id = id;
        lightning.Launch(Owner.WorldPosition + new Vector2(Facing, 0), heading: -90, size: 1, duration: 2.25f);
    }
}
