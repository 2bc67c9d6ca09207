using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Net;

public sealed class MasterModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset => [(ResetStep.MasterConnection, MasterSocketIO.HardReset)];

    public override Action[] Disconnection => [MasterSocketIO.HardReset];

    public override Action[] FullReset => [QuillvexClientIO.Forget, MasterSocketIO.Forget];

    public override void Wire()
    {
        ComportementLogin.SessionOpened += MasterSocketIO.Reconnect;
        ComportementLogin.ServicesReady += JoinClanRoom;
        InactivityChecker.Resumed += Quillvexs_Client.TryRecoIfNot;
    }

    /// <summary>
    /// Opens the master connection anew if it has not joined the clan's room, or is still opening: a sign-in may have held the game up
    /// meanwhile. A sound one stays: a search would end with it.
    /// </summary>
    private static void JoinClanRoom()
    {
        var isOutsideClanRoom = ModelJoueur.no_clan > 0 && !MasterSocketIO.IsClubConnected;
        if (MasterSocketIO.IsSocketConnecting || (MasterSocketIO.IsSocketConnected && isOutsideClanRoom)) MasterSocketIO.Reconnect();
    }
}
