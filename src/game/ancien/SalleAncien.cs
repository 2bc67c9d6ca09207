using Pellomar.Game.Util;

namespace Pellomar.Game.Ancien;

/// <summary>Screens and widgets that the game no longer leads to.</summary>
public sealed class SalleAncien : Salle
{
    public override Action[] Oubli =>
    [
        () => ChangeFond.DecorEnCour = 0,
        () => MultiplayUtilities.A2S = null,
        FormulaireLancementPartieMultiplay.Oublier,
        Quillvexs_GameServer.Oublier,
    ];
}
