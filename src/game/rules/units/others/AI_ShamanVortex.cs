/*
 * Walks a shaman to a spot worked out at spawn, then holds a vortex open there while its life
 * drains. Init derives the floor and distance of that spot, BehaviourFruit checks them and sets
 * Loading_Attack, and that change sends OpenVortex, which DoCallFunction answers by opening the
 * vortex. One Vortex object serves the unit throughout: incapacity closes it, and KeepOpen opens
 * it again once the shaman recovers.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>Walks a while, then opens a whirl that swallows all who come. It wastes away as long as it is open.</summary>
public sealed class AI_ShamanVortex : Abs_IA
{
    private const float PosMaxVortex = 11, DiametreVortex = 150, EpaisseurShaman = 1;
    private readonly Vortex monVortex = new();
    private float PosShamanSpawnVortex;
    private Floor VortexFloor;

    public AI_ShamanVortex()
    {
        CantBeHealed = true;
        BlockingRule = new(TolBloq: 1.25f) { CanAllBlock = true };
    }

    protected override SceneObject notouchVortex => monVortex.Owner;

    private PouvoirVortex Power => monFruit.Power<PouvoirVortex>();

    /// <summary>
    /// With SoyunHypnotizado set, floor and distance no longer count and it has arrived at once,
    /// but still only below PosMaxVortex.
    /// </summary>
    private bool HasArrived =>
        DistanceParcourueX < PosMaxVortex && (SoyunHypnotizado || (FloorFruit == VortexFloor && DistanceParcourueX >= PosShamanSpawnVortex));

    // The whirl stays where it opens, whatever happens to the shaman.
    protected override void OnCreate() => ControllerCombat.Spawn("Vortex", monVortex);

    public override void Init(
        ModelFruit monfruit, int player, float spawntime, float posx, float posy, int idg, bool canSpawn, Floor etage, int vieactu,
        int typeFruit, int coutnectar)
    {
        base.Init(monfruit, player, spawntime, posx, posy, idg, canSpawn, etage, vieactu, typeFruit, coutnectar);
        // Has to follow base.Init, since the spot is derived from the unit's card, floor and
        // distance.
        DeterminePositionSpawnVortex();
    }

    private void DeterminePositionSpawnVortex()
    {
        var x = DistanceParcourueX + Power.distance_marche / 100f;
        VortexFloor = x < PosMaxVortex ? FloorFruit : FloorFruit.Other;
        // A walk beyond 11 goes on from zero on the other floor. From 8 with distance_marche 500,
        // x is 13, so the spot lies at 2 there, less 1.5 for a distance_vortex of 150: it stops at
        // 0.5 and the vortex opens ahead of it.
        PosShamanSpawnVortex = (x < PosMaxVortex ? x : x - PosMaxVortex) - Power.distance_vortex / 100f;
    }

    protected override void Initafter()
    {
        KillVortex();
        // The loss is a share, in thousandths, of the life it has now: perte_vie 50 with viesync
        // 2000 gives 100. The condition holds only while the vortex is open and the shaman is
        // casting.
        Run(PerteVie((int)(Power.perte_vie / 1000f * viesync), () => monVortex.CanAspire && Actual_State == State.Loading_Attack));
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        if (IsIncapacitated) KillVortex();
        if (IsIncapacitated || !Initialized || IsGone || IsIdlingForEnd) return;

        // A device that has joined late does not know where the shaman was dropped: only its state says that it has arrived.
        if (Actual_State == State.Loading_Attack) KeepOpen();
        else if (HasArrived) Actual_State = State.Loading_Attack;
    }

    /// <summary>
    /// Keeps the vortex open. Each device has closed its own while the shaman was powerless, and opens it again by itself.
    /// </summary>
    private void KeepOpen()
    {
        if (!monVortex.CanAspire) DoPopleFXVortex();
        else if (monVortex.HasShrunk)
        {
            LanceVortex();
            DoPopleFXVortex();
        }
    }

    protected override void Attack() { }

    protected override void ChangeStateToFighting() { }

    protected override void ChangeToLoading_Attack() => LanceVortex();

    protected override void UpdateLoading_Attack() => PlayAnimation(AnimationStates.Incantation);

    private void LanceVortex() => callFunctionFromServer(FighterAct.OpenVortex, 0, 0, 0, 0);

    public override void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        // A call that arrives after its death must not open the vortex again.
        if (id == FighterAct.OpenVortex && !IsGone) DoPopleFXVortex();
    }

    private void DoPopleFXVortex()
    {
        var place = Owner.WorldPosition + new Vector2(Direction * (EpaisseurShaman + Power.distance_vortex / 100f), 0.35f);
        monVortex.Appear(this, place, Power.diametre_vortex / DiametreVortex);
        // The sound loops, so whatever closes the vortex must also call StopSoundOnMe.
        CallSoundOnMe((_IDSon.Vortex, 0.925f), ToLoop: true);
    }

    private void KillVortex()
    {
        monVortex.Die();
        StopSoundOnMe();
    }

    private void KillVortexForReal()
    {
        monVortex.DieForReal();
        StopSoundOnMe();
    }

    protected override void ChangeToDying()
    {
        base.ChangeToDying();
        KillVortexForReal();
    }

    public override void DieNoSynchro()
    {
        base.DieNoSynchro();
        KillVortexForReal();
    }

    public override void DestroyMeNow()
    {
        KillVortex();
        base.DestroyMeNow();
    }

    public override void GoToFinalIdle()
    {
        // Only the sound ends here; BehaviourFruit returns early on IsIdlingForEnd, so KeepOpen
        // does not start the loop again.
        StopSoundOnMe();
        base.GoToFinalIdle();
    }
}
