using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Net;

public sealed class SalleMaster : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.MasterConnection, MasterSocketIO.HardReset)];

    public override Action[] Deconnexion => [MasterSocketIO.HardReset];

    public override Action[] Oubli => [QuillvexClientIO.Oublier, MasterSocketIO.Oublier];

    public override void Brancher()
    {
        ComportementLogin.SessionOuverte += MasterSocketIO.Reconnect;
        ComportementLogin.ServicesPrets += RejoindreLeClan;
        InactivityChecker.Repris += Quillvexs_Client.TryRecoIfNot;
    }

    /// <summary>A sign-in may have held the game up while its link was opening. A sound one stays: a search would end with it.</summary>
    private static void RejoindreLeClan()
    {
        var sansSonClan = ModelJoueur.no_clan > 0 && !MasterSocketIO.IsClubConnected;
        if (MasterSocketIO.IsSocketConnecting || (MasterSocketIO.IsSocketConnected && sansSonClan)) MasterSocketIO.Reconnect();
    }
}
