namespace Pellomar.Game.Match.Fight;

/// <summary>A cloud that comes from the enemy's end and strikes one after the other.</summary>
public sealed class Zeus : Abs_Invocations
{
    protected override void Init() => Placer(Sens * (Abs_IA.TailleMap / 2 + (EstSuite ? 2 : 4)), 5.58f);

    protected override void Move()
    {
        if (canMovement) Owner.X -= Sens * Speed * Time.Delta;
        if (NbIte > 0) Rencontrer(Owner.WorldPosition, new(0.6f, 6));
        if (Avance >= -10) return;

        if (NbIte > 0 && !isOnOwnerFloor) ControllerCombat.CreeMonAbsInvoc(side, NbIte, Puissance, suite, Engins.Zeus, Floor.Autre);
        Owner.Destroy();
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        if (ia.IsTower || ia.isCrapauted || NbIte <= 0) return false;

        LanceProjectile(ia);
        return true;
    }

    public override void DoLanceProjectile(Abs_IA? cible, int id, Floor floor)
    {
        if (cible is null) return;

        NbIte--;
        var foudre = GestionnairePoolingProjectile.Get("Foudre");
        foudre._player = side ? 0 : 1;
        foudre._puissance = Puissance;
        foudre.floor = floor;
        foudre.fruit_cible = cible;
        foudre.id = id;
        foudre.IDFrom = -1;
        foudre.PouvoirID = -1;
        foudre.LevelPouvoir = -1;
        foudre.Lancer(Owner.WorldPosition, -90, 1);
        Vue?.Tirer(true);
    }
}
