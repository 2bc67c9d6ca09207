/*
 * Runs like other fruits while DetectFruits looks every 0.1 s for an enemy just ahead. Finding one
 * switches the state to Fighting, which leads to Attack; this arms it once and starts the gesture.
 * HitExplo then deals the damage around a point Portee ahead and ends its life. AttackDone is the
 * shared switch: it stops the search, the walk, further attacks and damage received.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Units;

/// <summary>Runs until somebody is near enough, and blows itself up.</summary>
public sealed class AI_BabyExplosif : Abs_IA
{
    private bool AttackDone;

    /// <summary>Its blast has already shown its end.</summary>
    private bool nofxmort;

    /// <summary>The middle of its blast, ahead of it.</summary>
    private float Portee => 2 + monFruit.attaque_distance.ToDist();

    private float Zone => monFruit.attaque_zone.ToDist();

    protected override bool IsAnimationLocked => AttackDone && !IsIdlingForEnd;

    protected override void Initafter()
    {
        SetArmed(false);
        nofxmort = false;
        cantbeInvincible = false;
        Run(DetectFruits());
    }

    /// <summary>
    /// The four flags go together: once armed it can be neither moved, paralysed nor sent to
    /// another floor before the blast.
    /// </summary>
    private void SetArmed(bool isArmed)
    {
        AttackDone = isArmed;
        CantSwappeEtage = isArmed;
        CantBeMoved = isArmed;
        CantBeParalyzed = isArmed;
    }

    private IEnumerator<Wait> DetectFruits()
    {
        while (!AttackDone)
        {
            // The pattern takes in both states before the && applies, so a waiting fruit must be
            // free to act as well.
            if (!IsIncapacitated && Actual_State is State.Walking or State.waiting && IsEnemyInFront()) Actual_State = State.Fighting;
            yield return Wait.For(0.1f);
        }
    }

    private bool IsEnemyInFront()
    {
        foreach (var unit in ControllerCombat.Units(!_isLeft))
            if (IsOnMyFloor(unit) && !unit.isCrapauted && unit.NumFruit != FruitNom.Mine && unit.GetDistanceXInverse > DistanceParcourueX
                && unit.GetDistanceXInverse < DistanceParcourueX + Portee)
                return true;

        return false;
    }

    private bool IsOnMyFloor(Abs_IA unit) =>
        unit is not Fruit_Cactus && unit.FloorFruit == FloorFruit && unit.DistanceParcourueX is > -1 and < 15;

    protected override void ChangeStateToFighting() => Attack();

    protected override void ChangeToLoading_Attack() => Attack();

    protected override void Attack()
    {
        // Both the fighting and the loading states lead here; only the first call may arm it.
        if (AttackDone) return;

        SetArmed(true);
        _timer = -monFruit.attaque_fequence;
        _anim?.Restart(AnimationStates.Strike);
    }

    protected override void UpdateFighting() { }

    protected override void UpdateLoading_Attack() { }

    protected override void Walk()
    {
        if (!AttackDone) base.Walk();
    }

    public void HitExplo()
    {
        if (IsGone || IsReplaced) return;

        // The blast reaches both ways from its middle. At 5 with Portee 3 and Zone 1, the middle
        // is 8 and enemies between 5.7 and 10.3 are hit, even those that the search passes over,
        // such as mines.
        foreach (var unit in ControllerCombat.Units(!_isLeft))
            if (IsOnMyFloor(unit) && unit.viesync > 0 && Math.Abs(unit.GetDistanceXInverse - DistanceParcourueX - Portee) < Zone + 1.3f)
                unit.DoHitDelayed(monFruit.attaque_degat, 0.05f, NumFruit);

        View?.Explo(Portee, size: Zone - 0.7f + 2.5f);
        SoundManager.CallSound(_IDSon.ExplosionCactus);
        CameraShake.DoShakeCamera(0.25f, 0.042f);
        viesync = -1;
        // Must come before nofxmort is set, since that flag silences the override; later calls
        // then show nothing.
        _doFXMort();
        nofxmort = true;
    }

    public void CreveLefruit()
    {
        if (IsGone) return;

        cantbeInvincible = true;
        // Goes to the base directly, because its own Hit ignores damage once it is armed.
        base.Hit(10000);
    }

    protected override void _doFXMort()
    {
        if (!nofxmort) base._doFXMort();
    }

    /// <summary>After its explosion has begun, nothing hurts it any more.</summary>
    public override void Hit(int Degats_Recus, int pouvoirID = -1, int Level = -1, int idProj = -1, int IDFrom = -1)
    {
        if (!AttackDone) base.Hit(Degats_Recus, pouvoirID, Level, idProj, IDFrom);
    }
}
