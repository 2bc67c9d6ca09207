using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>Gathers its strength all the time, and casts as soon as it is ready and an enemy is on its floor.</summary>
public abstract class Fruit_Caster : Fruit_Cautious
{
    /// <summary>Seconds since the last cast.</summary>
    protected float _load;

    protected Fruit_Caster(float TolBloq) => BlockingRule = new(TolBloq) { CanAllBlock = true, ShouldKeepDistance = true };

    protected abstract float TimeLoading { get; }

    protected virtual bool isReady => _load > TimeLoading;

    protected virtual bool CanCast => !isCrapauted && ControllerCombat.HasEnnemyOnHisFloor(_isLeft, FloorFruit, justeAuSol: false);

    /// <summary>Seconds from the start of its pose until it walks on.</summary>
    protected virtual float PoseDuration => 1.5f;

    protected override void Initafter()
    {
        base.Initafter();
        _load = 0;
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        _load += Time.Delta;
        if (isReady && !IsGone && CanCast) Actual_State = State.Loading_Attack;
    }

    protected override void UpdateLoading_Attack()
    {
        if (isBacking) return;

        isBacking = true;
        _anim!.Restart(AnimationStates.Strike);
        Run(GoBackToWalk(PoseDuration));
    }
}
