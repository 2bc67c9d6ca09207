using Pellomar.Game.Util;

namespace Pellomar.Game.Match3;

/// <summary>A board of fruit to swap and match. The game does not lead to it; the gallery does.</summary>
public sealed class SalleMatch3 : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.Match3Board, ControllerM3.Reset)];

    public override Action[] Oubli => [ControllerM3.Oublier, () => DebugsTools.textDebug = ""];
}
