using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Units;

/// <summary>Whatever ends it, it leaves with a blast; the first enemy it touches is enough.</summary>
public sealed class AI_PommeBombe : Abs_IA
{
    /// <summary>Its death has begun: it swells.</summary>
    private bool isLit;

    protected override bool IsAnimationLocked => isLit;

    protected override void Initafter()
    {
        isLit = false;
        CantBeMoved = false;
        cantbeInvincible = false;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!isCrapauted && !CantRepositionne && GetTouchedEnemy(other) is { isCrapauted: false } fighter && !HasPassed(fighter))
            Actual_State = State.Loading_Attack;
    }

    protected override void ChangeToLoading_Attack() => Hit(10000);

    protected override void ChangeStateToFighting() => Hit(10000);

    protected override void Attack() { }

    protected override void Walk()
    {
        if (viesync <= 0 || isLit) ChangeToDying();
        else base.Walk();
    }

    // Neither frost nor a stun may stop its last gesture, or bring back the one before.
    protected override void UpdateDying() => SetSpeedAnim(1);

    protected override void RetourLastState() { }

    protected override void ChangeToDying()
    {
        if (isLit) return;

        isLit = true;
        CantBeMoved = true;
        SetSpeedAnim(1);
        _anim?.Restart(AnimationStates.Strike);
    }

    public void LanceAttackSpe()
    {
        // The end of a match may have taken it off the field meanwhile.
        if (!ControllerCombat.Units(_isLeft).Contains(this)) return;

        if (!IsReplaced)
        {
            _distanceParcourue.X = PlaceOnLane;
            _setPosition(force: true);
            cantbeInvincible = true;
            var power = monFruit.Power<PouvoirDerniereChance>();
            ZoneDeDegat.Explode(_isLeft, FloorFruit, Owner.WorldPosition, power.zone.ToDist() * 100, power.degats_percants, -1);
            SoundManager.CallSound(_IDSon.ExplosionCactus);
            CameraShake.DoShakeCamera(0.25f, 0.045f);
            viesync = 0;
        }

        base.ChangeToDying();
    }

    protected override void ChangeMoiDeBord()
    {
        if (viesync > 0) base.ChangeMoiDeBord();
    }
}
