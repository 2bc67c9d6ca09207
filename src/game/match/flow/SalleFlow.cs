/*
 * Lists what this room resets: the match state first, then the cards.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Flow;

public sealed class SalleFlow : Salle
{
    public override Action[] Oubli => [PartieController.Oublier, MesStacks.Oublier];
}
