/*
 * Walks and fights like any melee fruit until it reaches a place worked out in Init, then changes
 * form. BehaviourFruit watches for that place and asks for the change with a Transform call, which
 * DoCallFunction receives. From then on HasMuted holds back walking and blows while the gesture
 * plays. PopEnPasMignon ends the change by summoning the successor and removing this fighter.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;

namespace Pellomar.Game.Units;

/// <summary>Cute, until it has come far enough: then it turns into <see cref="AI_PasMignon"/>.</summary>
public sealed class AI_Mignon : Fruit_Melee
{
    /// <summary>What lies beyond this place of the lane lies on the other floor.</summary>
    private const float laneEnd = 13;

    private bool HasMuted;
    private float PosCawotteForTrnsfo;
    private Floor CawotteFloor;

    protected override bool IsAnimationLocked => HasMuted;

    public override void Init(
        ModelFruit monfruit, int player, float spawntime, float posx, float posy, int idg, bool canSpawn, Floor etage, int vieactu,
        int typeFruit, int coutnectar)
    {
        base.Init(monfruit, player, spawntime, posx, posy, idg, canSpawn, etage, vieactu, typeFruit: -1, coutnectar);
        // With distance_carotte at 600, a start at 2 gives 8 on the same floor; at 1500 it gives
        // 17, which becomes 4 on the other floor.
        var x = DistanceParcourueX + monFruit.Power<PouvoirMonstre>().distance_carotte / 100f;
        PosCawotteForTrnsfo = x < laneEnd ? x : x - laneEnd;
        CawotteFloor = x < laneEnd ? FloorFruit : FloorFruit.Other;
    }

    protected override void Initafter() => HasMuted = false;

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        if (HasMuted || !Initialized || IsGone || IsIncapacitated || DistanceParcourueX >= laneEnd) return;
        // A hypnotised one changes at once, wherever it stands short of laneEnd.
        if (SoyunHypnotizado || (FloorFruit == CawotteFloor && DistanceParcourueX >= PosCawotteForTrnsfo)) CallToPasMignon();
    }

    public void CallToPasMignon() => callFunctionFromServer(FighterAct.Transform);

    public override void DoCallFunction(FighterAct id, int a, int b, int c, int d)
    {
        base.DoCallFunction(id, a, b, c, d);
        // The request may be made again before the first one has taken effect, so a repeated
        // Transform is ignored.
        if (id == FighterAct.Transform && !HasMuted) DoToPasMignon();
    }

    private void DoToPasMignon()
    {
        HasMuted = true;
        _setPosition();
        CantRepositionne = true;
        _anim?.Restart(AnimationStates.Transformation);
        SoundManager.CallSound(_IDSon.MouvementPetitMignon, 0.95f);
    }

    protected override void Attack()
    {
        if (HasMuted) _timer = -monFruit.attaque_fequence;
        else base.Attack();
    }

    protected override void Walk()
    {
        if (HasMuted) _setPosition();
        else base.Walk();
    }

    public void PopEnPasMignon()
    {
        if (viesync <= 0 || IsGone || IsReplaced) return;

        // The successor is due after 0.1 s and this one leaves after 0.15 s, so the two overlap
        // briefly.
        SummonLater(0.1f, FruitNom.PasMignon, DistanceParcourueX + 0.185f, DistanceParcourueY + 0.1f);
        ControllerCombat.PopunPouf(Owner.WorldPosition, 1.6f);
        After(0.15f, GiveWay);
    }

    private void GiveWay()
    {
        CantRepositionne = false;
        Replace();
    }
}
