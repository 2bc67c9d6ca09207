using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>
/// A power that is played like a fighter: it stands behind the lane, counts down, and sends its power to where the card was dropped.
/// </summary>
public abstract class Fruit_Cactus : Abs_IA
{
    private bool dontReCanSpawn;

    public bool choix { get; set; }

    /// <summary>Where the card was dropped, in lane units.</summary>
    public float TargetPosition { get; private set; }

    /// <summary>Where it stands, from its side's end of the lane.</summary>
    protected virtual Vector2 Placement => new(-0.5f, 0.25f);

    protected abstract void CallPouvoirCactus();

    protected void Send(CactusPower power, int vehicle) =>
        ControllerCombat.CreeMonAbsInvoc(_isLeft, power.zone, power.degats_percants, (int)(TargetPosition * 100), vehicle, FloorFruit);

    protected override void SpecialPop(ref float posx, ref float posy)
    {
        TargetPosition = posx;
        dontReCanSpawn = false;
        posx = Placement.X;
        posy = Placement.Y;
    }

    protected override void OnAppear(float spawntime, int nectarCost)
    {
        if (dontReCanSpawn) return;

        dontReCanSpawn = true;
        PopUneGoutte(nectarCost);
        View?.CountDown(spawntime);
        Run(CallCactousse(spawntime));
    }

    private IEnumerator<Wait> CallCactousse(float wait)
    {
        yield return Wait.For(wait);
        CallPouvoirCactus();
        DieResync();
    }

    public override void DieResync()
    {
        ControllerCombat.RetraitModelfruit(GetIDTemporaire);
        JustDestroy();
    }

    public override void DieNoSynchro() => DieResync();

    // Nothing reaches it.
    protected override void BehaviourFruit() { }
    public override void Spelled(SpellUtils.Sort _sortrecu, int Degats, int lvl) { }
    public override void HitEvent(int vieApres, int idPouvoir, int lvlPouvoir, int idproj, int IDFrom) { }
}
