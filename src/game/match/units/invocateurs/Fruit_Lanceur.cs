using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Gathers its strength all the time, and casts as soon as it is ready and an enemy is on its floor.</summary>
public abstract class Fruit_Lanceur : Fruit_Prudent
{
    /// <summary>Seconds since the last cast.</summary>
    protected float _load;

    protected Fruit_Lanceur(float TolBloq) => Bloqueurs = new(TolBloq) { ParTous = true, GardeSesDistances = true };

    protected abstract float TimeLoading { get; }

    protected virtual bool isReady => _load > TimeLoading;

    protected virtual bool PeutLancer => !isCrapauted && ControllerCombat.HasEnnemyOnHisFloor(_isLeft, FloorFruit, justeAuSol: false);

    /// <summary>Seconds from the start of its pose until it walks on.</summary>
    protected virtual float DureePose => 1.5f;

    protected override void Initafter()
    {
        base.Initafter();
        _load = 0;
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        _load += Time.Delta;
        if (isReady && !EstParti && PeutLancer) Actual_State = State.Loading_Attack;
    }

    protected override void UpdateLoading_Attack()
    {
        if (isBacking) return;

        isBacking = true;
        _anim!.Restart(Gestes.Frappe);
        Run(GoBackToWalk(DureePose));
    }
}
