using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Strikes nobody: when its time has come it stops and calls something. Between, it keeps its distance.</summary>
public abstract class Fruit_Invocateur : Abs_IA
{
    private float InvocTimer;
    private bool isBacking;

    /// <summary>How near an enemy may come before it stops.</summary>
    public float TolBloq { get; init; } = 2;
    public bool BloqueParTous { get; init; } = true;

    /// <summary>Seconds that a change of floor costs.</summary>
    public float PauseEtage { get; init; }

    /// <summary>Seconds from one call to the next.</summary>
    protected abstract float TimeLoading { get; }

    protected virtual bool PeutLancer => ControllerCombat.HasEnnemyOnHisFloor(_isLeft, FloorFruit, false);

    protected abstract void FAISMOIMONINVOC();

    protected override void Initafter()
    {
        InvocTimer = 0;
        isBacking = false;
    }

    protected override void BehaviourFruit()
    {
        base.BehaviourFruit();
        InvocTimer += Time.Delta;
        if (InvocTimer > TimeLoading && !isBacking && !Impuissant && Actual_State is State.Walking or State.waiting && PeutLancer)
            Actual_State = State.Loading_Attack;
    }

    protected override void ChangeToLoading_Attack()
    {
        isBacking = true;
        _anim!.Restart(Gestes.Frappe);
        Run(GoBackToWalk(_anim.Length));
    }

    protected override void UpdateLoading_Attack() { }

    private IEnumerator<Wait> GoBackToWalk(float when)
    {
        yield return Wait.For(when);
        isBacking = false;
        Actual_State = Bloque ? State.waiting : State.Walking;
    }

    public override void HitEnnemy()
    {
        if (viesync <= 0) return;

        InvocTimer = 0;
        FAISMOIMONINVOC();
    }

    protected override void DoUnSpawnEtage()
    {
        base.DoUnSpawnEtage();
        InvocTimer = Math.Min(InvocTimer, TimeLoading) - PauseEtage;
    }

    private bool Bloque => EstBloque(TolBloq, BloqueParTous) || HasEnnemyInRangeForInvocateurs;

    protected override void _refreshColliders()
    {
        AttendreSi(Bloque);
        base._refreshColliders();
    }
}
