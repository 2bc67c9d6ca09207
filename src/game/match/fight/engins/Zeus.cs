/*
 * Moves a cloud along the lane and drops bolts on enemies while NbIte lasts. Each bolt launched
 * takes one from NbIte; at zero the cloud drifts on without striking. If charges remain at the end
 * of the first floor, a new cloud is requested with just those, and this one stands still until
 * its 9 seconds are over.
 */
namespace Pellomar.Game.Match.Fight;

/// <summary>A cloud that comes from the enemy's end and strikes one after the other. What it has left goes on to the other floor.</summary>
public sealed class Zeus : Abs_Invocations
{
    private bool stop;

    private bool isNotOnOwnerFloor => Floor == ControllerCombat.FloorDesTours(!side);

    protected override void Init()
    {
        Placer(Bout + (EstSuite ? 5.8f : 7.8f), altitude);
        Owner.Destroy(after: 9);
    }

    protected override void Move()
    {
        if (stop) return;

        Avancer(-Speed);
        if (NbIte <= 0) return;

        Balayer(devant: 0, demiLargeur: 0.3f);
        if (Avance >= -15 || !isNotOnOwnerFloor) return;

        stop = true;
        ControllerCombat.CreeMonAbsInvoc(side, NbIte, Puissance, suite, Engins.Zeus, Floor.Autre);
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        if (ia.IsTower || ia.isCrapauted || NbIte <= 0) return false;

        LanceProjectile(ia);
        Vue?.Tirer();
        return true;
    }

    public override void DoLanceProjectile(Abs_IA? cible, int id, Floor floor)
    {
        if (cible is null) return;

        // Counted only once a target is certain, so a call without one costs no charge.
        NbIte--;
        var foudre = GestionnairePoolingProjectile.Pool_Proj_Foudre.Get<Projectile_Chute_Libre_Simple>();
        foudre._player = side ? 0 : 1;
        foudre._puissance = Puissance;
        foudre.floor = floor;
        foudre.fruit_cible = cible;
        foudre.ID_Cible = cible.syncid;
        foudre.id = id;
        // Launch comes last because Lancer reads the side, floor and id set above.
        foudre.Lancer(Owner.WorldPosition + new Vector2(Sens, 0), cap: -90, taille: 1, duree: 2.25f);
    }
}
