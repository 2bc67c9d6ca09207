using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;

namespace Pellomar.Game.Match.Units;

/// <summary>
/// A power that is played like a fighter: it stands behind the lane, counts down, and sends its power to where the card was dropped.
/// </summary>
public sealed class Fruit_Cactus : Abs_IA
{
    public bool choix { get; set; }

    /// <summary>Where the card was dropped, in lane units.</summary>
    public float TargetPosition { get; private set; }

    public required Action<Fruit_Cactus> CallPouvoirCactus { get; init; }

    protected override void SpecialPop(ref float posx, ref float posy)
    {
        TargetPosition = posx;
        (posx, posy) = (-0.5f, 0.25f);
    }

    protected override void Paraitre(float spawntime, int coutnectar)
    {
        base.Paraitre(spawntime, coutnectar);
        Run(CallCactousse(spawntime));
    }

    private IEnumerator<Wait> CallCactousse(float attente)
    {
        yield return Wait.For(attente);
        CallPouvoirCactus(this);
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
