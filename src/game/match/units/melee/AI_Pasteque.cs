/*
 * Shakes the camera after each blow, and freezes the view from the start of paralysis until the
 * former state returns.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Units;

/// <summary>The ground shakes under its club. Stunned, it stands as if painted.</summary>
public sealed class AI_Pasteque : Fruit_Melee
{
    protected override void Cogner(Abs_IA cible)
    {
        base.Cogner(cible);
        Secousse.DoShakeCamera(0.2f, 0.04f);
    }

    protected override void GestionEffetParalyzed()
    {
        base.GestionEffetParalyzed();
        Vue?.Figer(true);
    }

    /// <summary>
    /// Wraps round, so the result stays below 1: 0.95 becomes 0.05.
    /// </summary>
    protected override float Reprise(float moment) => (moment + 0.1f) % 1;

    protected override void RetourLastState()
    {
        Vue?.Figer(false);
        base.RetourLastState();
    }
}
