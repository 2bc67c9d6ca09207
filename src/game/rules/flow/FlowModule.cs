/*
 * Gives the module two static clean-ups that forget match and card state.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Flow;

public sealed class FlowModule : GameModule
{
    public override Action[] FullReset => [PartieController.Forget, MesStacks.Forget];
}
