using Pellomar.Game.Util;

namespace Pellomar.Game.Older;

/// <summary>Screens and widgets that the game no longer leads to.</summary>
public sealed class OlderModule : GameModule
{
    public override Action[] FullReset =>
    [
        () => ChangeFond.DecorEnCour = 0,
        () => MultiplayUtilities.A2S = null,
        FormulaireLancementPartieMultiplay.Forget,
        Quillvexs_GameServer.Forget,
    ];
}
