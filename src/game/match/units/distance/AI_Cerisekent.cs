using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Nothing hurts it: the first who tries meets the super cherry.</summary>
public sealed class AI_Cerisekent : Fruit_Distance
{
    private const int Superceriseinvo = 22;
    private bool transforme;

    public AI_Cerisekent() => CantBeMoved = true;

    protected override void Initafter() => transforme = false;

    public override void HitEvent(int vieApres, int idPouvoir, int lvlPouvoir, int idproj, int IDFrom)
    {
        if (idPouvoir == parHeros) HitEventPouvoir(idPouvoir, lvlPouvoir, idproj);
        else if (!transforme && Initialized && (idPouvoir != -1 || vieApres < viesync))
        {
            transforme = true;
            SetSpeedAnim(1);
            Joue(Gestes.Special);
        }

        if (idproj >= 0) ControllerCombat.impactwithid(idproj);
    }

    protected override void BehaviourFruit()
    {
        if (!transforme) base.BehaviourFruit();
    }

    // Its eyes go on looking for targets; to take aim would stop the change.
    protected override void ChangeToLoading_Attack()
    {
        if (!transforme) base.ChangeToLoading_Attack();
    }

    protected override void ChangeStateToFighting()
    {
        if (!transforme) base.ChangeStateToFighting();
    }

    public override void MomentSpecial()
    {
        Vue?.PopUnPoufSurMoi(1.5f);
        Amener(Superceriseinvo, x: (int)((DistanceParcourueX + 0.2f) * 100), y: -5);
        Remplacer();
    }
}
