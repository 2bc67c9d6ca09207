using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

/// <summary>Carries off the first enemy it meets. If it catches none over its own floor, it tries the other one.</summary>
public sealed class Ovni : Abs_Invocations
{
    private bool _shot;

    protected override void Init()
    {
        PutOnFloor(-HalfMap - (IsFollowUp ? 4.8f : 6.8f), 5.08f);
        SoundManager.CallSoundOn(Owner, (_IDSon.OvniMove, 0.275f), loop: true);
        Run(Float());
        CallDeathPop();
    }

    private IEnumerator<Wait> Float()
    {
        for (var step = 0.125f; ; step = -step)
        {
            Owner.MoveYTo(Owner.Y + step, 0.45f, Ease.OutQuad);
            yield return Wait.For(0.48f);
        }
    }

    protected override void Move()
    {
        base.Move();
        // The saucer stops when its beam is well over its victim.
        if (!_shot) Sweep(ahead: -0.6f, halfWidth: 0.1f);
        if (Progress <= 14 || !isOnOwnerFloor || _shot) return;

        ControllerCombat.CreeMonAbsInvoc(side, Quantite: -1, Degats: -1, followUp, Vehicles.Ovni, Floor.Other);
        Owner.Destroy();
    }

    protected override bool AttaqueCible(Abs_IA ia)
    {
        if (ia.IsTower || _shot) return false;

        _shot = true;
        SoundManager.CallSound(_IDSon.OvniSwap, 0.65f);
        LanceProjectile(ia);
        Run(SuckUp());
        return true;
    }

    private IEnumerator<Wait> SuckUp()
    {
        canMovement = false;
        View?.ShowBeam(true);
        yield return Wait.For(1.35f);
        canMovement = true;
        View?.ShowBeam(false);
    }

    public override void DoLanceProjectile(Abs_IA? cible, int id, Floor floor) => cible?.Run(cible.DoSwappedOvni());
}
