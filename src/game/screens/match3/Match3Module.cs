using Pellomar.Game.Util;

namespace Pellomar.Game.Match3;

/// <summary>A board of fruit to swap and match. The game does not lead to it; the gallery does.</summary>
public sealed class Match3Module : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset => [(ResetStep.Match3Board, ControllerM3.Reset)];

    public override Action[] FullReset => [ControllerM3.Forget, () => DebugsTools.textDebug = ""];
}
