using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>Steps back after each blow and runs in again.</summary>
public sealed class AI_Raisin : Fruit_Melee
{
    protected override void Punch(Abs_IA target)
    {
        base.Punch(target);
        Run(BackAway(syncid % 5 / 10f + 0.85f));
    }
}
