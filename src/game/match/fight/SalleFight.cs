/*
 * Plugs the fight into its room: what to forget, and where a card's power is looked up.
 */
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Fight;

public sealed class SalleFight : Salle
{
    public override Action[] Oubli => [ControllerCombat.Oublier, AI_brain.ReinitEmotes];

    public override void Brancher() => ParamFruit.PowerOf = static num => Fruits.Card(num).Power;
}
