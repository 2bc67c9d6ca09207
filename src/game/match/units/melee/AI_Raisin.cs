using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Steps back after each blow and runs in again.</summary>
public sealed class AI_Raisin : Fruit_Melee
{
    protected override void Cogner(Abs_IA cible)
    {
        base.Cogner(cible);
        Run(Reculer(syncid % 5 / 10f + 0.85f));
    }
}
