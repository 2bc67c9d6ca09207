using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Units;

/// <summary>Whatever ends it, it leaves with a blast; the first enemy it touches is enough.</summary>
public sealed class AI_PommeBombe : Abs_IA
{
    /// <summary>Its death has begun: it swells.</summary>
    private bool allumee;

    protected override bool TientSonGeste => allumee;

    protected override void Initafter()
    {
        allumee = false;
        CantBeMoved = false;
        cantbeInvincible = false;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!isCrapauted && !CantRepositionne && EnnemiTouche(other) is { isCrapauted: false } autre && !ACroise(autre))
            Actual_State = State.Loading_Attack;
    }

    protected override void ChangeToLoading_Attack() => Hit(10000);

    protected override void ChangeStateToFighting() => Hit(10000);

    protected override void Attack() { }

    protected override void Walk()
    {
        if (viesync <= 0 || allumee) ChangeToDying();
        else base.Walk();
    }

    // Neither frost nor a stun may stop its last gesture, or bring back the one before.
    protected override void UpdateDying() => SetSpeedAnim(1);

    protected override void RetourLastState() { }

    protected override void ChangeToDying()
    {
        if (allumee) return;

        allumee = true;
        CantBeMoved = true;
        SetSpeedAnim(1);
        _anim?.Restart(Gestes.Frappe);
    }

    public void LanceAttackSpe()
    {
        // The end of a match may have taken it off the field meanwhile.
        if (!ControllerCombat.Units(_isLeft).Contains(this)) return;

        if (!EstRemplace)
        {
            _distanceParcourue.X = PlaceSurLaVoie;
            _setPosition(force: true);
            cantbeInvincible = true;
            var pouvoir = monFruit.Pouvoir<PouvoirDerniereChance>();
            ZoneDeDegat.Exploser(_isLeft, FloorFruit, Owner.WorldPosition, pouvoir.zone.ToDist() * 100, pouvoir.degats_percants, -1);
            SoundManager.CallSound(_IDSon.ExplosionCactus);
            Secousse.DoShakeCamera(0.25f, 0.045f);
            viesync = 0;
        }

        base.ChangeToDying();
    }

    protected override void ChangeMoiDeBord()
    {
        if (viesync > 0) base.ChangeMoiDeBord();
    }
}
