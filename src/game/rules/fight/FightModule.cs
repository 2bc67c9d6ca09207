/*
 * Ties the fight rules to the game: what a full reset clears, and where ParamFruit finds powers.
 */
using Pellomar.Game.Params;
using Pellomar.Game.Units;
using Pellomar.Game.Util;

namespace Pellomar.Game.Fight;

public sealed class FightModule : GameModule
{
    public override Action[] FullReset => [ControllerCombat.Forget, AI_brain.ReinitEmotes];

    public override void Wire() => ParamFruit.PowerOf = static num => Fruits.Card(num).Power;
}
