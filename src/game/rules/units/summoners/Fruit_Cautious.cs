using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>
/// Strikes nobody and keeps its distance. From time to time it stops and strikes a pose, during which it calls something.
/// </summary>
public abstract class Fruit_Cautious : Abs_IA
{
    /// <summary>The pose is under way.</summary>
    protected bool isBacking;

    protected override void Initafter() => isBacking = false;

    protected override void Attack() { }

    protected override void ChangeToLoading_Attack() { }

    protected override void ChangeStateToFighting() { }

    /// <summary>The pose ends after that many seconds, whether or not its animation got to the call.</summary>
    protected IEnumerator<Wait> GoBackToWalk(float when)
    {
        yield return Wait.For(when);
        isBacking = false;
        Actual_State = nbcoll > 0 ? State.waiting : State.Walking;
    }
}
