/*
 * Switches ViewFactory off whenever the actions of a full reset are run.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Looks;

public sealed class LooksModule : GameModule
{
    public override Action[] FullReset => [() => ViewFactory.IsEnabled = false];
}
