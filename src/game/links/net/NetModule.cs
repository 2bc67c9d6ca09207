using Pellomar.Game.Util;

namespace Pellomar.Game.Net;

public sealed class NetModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset =>
        [(ResetStep.GameServerClient, () => Quillvexs_Client.Stop(resetTypePartie: true))];

    /// <summary>A game that the player's second device has replaced must not take the match's seat back from it.</summary>
    public override Action[] Disconnection => [() => Quillvexs_Client.Stop(resetTypePartie: false)];

    public override Action[] FullReset => [Quillvexs_Client.Forget];
}
