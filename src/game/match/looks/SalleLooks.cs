/*
 * Clears Costumier.EstLa through the single action that Oubli returns.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Looks;

public sealed class SalleLooks : Salle
{
    public override Action[] Oubli => [() => Costumier.EstLa = false];
}
