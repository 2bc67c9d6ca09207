/*
 * Receives the clan's socket events and hands them on. ReceptionEventSocket gets a handler from
 * GetHandler by the event's name, notes the time, plans the next ping, passes on gifts and only
 * then runs the handler. Answers to the player's own actions mostly go to HandleReply, which
 * completes them, while news about the player, such as an expulsion, has handlers of its own.
 * SendClubPing plans its own next run until Reset removes it.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Game.Web;

// What arrives, and the ping that keeps a quiet room open.
public static partial class ActionsClub
{
    private const int serverError = 10119;
    /// <summary>
    /// In seconds. A check comes 150 to 210 after it is planned, plus 5, so between 155 and 215:
    /// with the margin, a room that has been silent since then is past the 150 that SendClubPing
    /// asks for.
    /// </summary>
    private const int silenceBeforePing = 150, pingSpread = 60, pingMargin = 5;
    private const string greeting = "coucou";

    /// <summary>
    /// Timestamp of the last event that had a handler; Reset keeps it, Forget sets it to 0.
    /// </summary>
    private static int LastReceptionActionClub;

    /// <summary>The clan's model has already taken what the event brings.</summary>
    public static void ReceptionEventSocket(string EventName, JsonMap? Datas, string RawDatas)
    {
        // An event without a handler stops here and does not count as a sign of life. In
        // GetHandler the arms with a when clause stand before the list for DoNothing, so an Expel
        // that names this player reaches OnExpelled, and one that names another member does
        // nothing.
        if (GetHandler(EventName, new(Datas, RawDatas)) is not { } handler) return;

        LastReceptionActionClub = ModelPrincipal.GetTimeStamp();
        PreparePing();
        // Comes before the handler, which may run a completion that begins the next action.
        CatchUpOnGifts(Datas.GetDictionary(Room, "notif_immediate"));
        handler();
    }

    public static void PreparePing() =>
        SetTimeout.Add(SendClubPing, GameRandom.Between(silenceBeforePing, silenceBeforePing + pingSpread) + pingMargin);

    public static void SendClubPing()
    {
        // Another event may have come since this check was planned: after 75 seconds of silence
        // nothing is sent, after 155 a ping goes out. The next check is planned in both cases.
        if (ModelPrincipal.GetTempsPasseFrom(LastReceptionActionClub) >= silenceBeforePing) SendPing();
        PreparePing();
    }

    /// <summary>Null for an event that is not the clan's.</summary>
    private static Action? GetHandler(string eventName, ClanEvent reply) => eventName switch
    {
        Join + Answer => () => HandleReply(join, reply, () => Enter(reply.Room.GetInt(0, "info_club", "club_no"))),
        FollowLink + Answer => () => OnLinkFollowed(reply),
        AcceptInvitation + Answer => () => OnInvitationAccepted(reply),
        Invite + Answer => () => HandleReply(invite, reply),
        Admit + Answer => () => HandleReply(acceptRequest, reply),
        TurnDown + Answer => () => HandleReply(refuseRequest, reply),
        Leave + Answer => () => HandleReply(leave, reply, () => ChangeClan(0)),
        Edit + Answer => () => HandleReply(edit, reply),
        Expel + Answer => () => HandleReply(expel, reply),
        Promote + Answer => () => HandleReply(promote, reply),
        Collect + Answer =>
            () => HandleReply(collect, reply, () => From_Pots_Ouverture.FromDictionary(reply.Room.GetDictionary("data_pour_client"))),
        AskCards + Answer => () => HandleReply(requestCard, reply),
        Give + Answer => () => OnCardGiven(reply),
        ShareReplay + Answer => () => PartagerUnReplayComplete(reply),
        OfferDuel + Answer => () => HandleReply(offerDuel, reply),
        CancelDuel + Answer => () => HandleReply(cancelDuel, reply),
        AcceptDuel + Answer => () => OnDuelAccepted(reply),
        DuelBegan + Answer => () => ActionEnCours = false,

        Show + Answer => EnterRoom,
        Expel when IsMe(reply.Room, "joueur_exclu") => OnExpelled,
        Admit when IsMe(reply.Room, "joueur_accepte") => () => OnAdmitted(reply.Room.GetDictionary("info_club")),
        TurnedDown when IsMe(reply.Data, "joueur_refus") => () => OnRefused(reply.Data.GetString("club_nom")),
        Give when IsMe(reply.Room.GetDictionary("receveur"), "no_joueur") => () => OnCardReceived(reply.Room.GetDictionary("receveur")),
        AcceptDuel when IsInDuel(reply) => () => OnDuelAccepted(reply),
        WentOffline when IsMe(reply.Room, "joueur_deco") => SendPing,
        Error => () => ComportementErreurs.ResetGameFromError(reply.Raw, serverError),

        Show or Ping or WentOffline or Join or Admit or TurnDown or TurnedDown or Leave or Edit or Expel or Promote or Say or Say + Answer
            or AskCards or Give or Collect or OfferDuel or CancelDuel or AcceptDuel or DuelBegan => DoNothing,
        _ => null,
    };

    /// <summary>Handles an event whose news the clan's model has taken already.</summary>
    private static void DoNothing()
    {
    }

    /// <summary>
    /// A missing number reads as -1, so an event without the key does not match a player whose
    /// number is 0 or more.
    /// </summary>
    private static bool IsMe(JsonMap? data, string key) => data.GetInt(key, -1) == ModelJoueur.IDJoueur;

    private static void EnterRoom()
    {
        // A repeated Show answer must not announce the room again.
        if (MasterSocketIO.IsClubConnected) return;

        ModelInfoClub.SaveState();
        // Set before the listeners run: one of them may be _DoSendAction with the action that
        // waited for the room, and SendPing tests this flag.
        MasterSocketIO.IsClubConnected = true;
        MasterSocketIO.OnClubConnected.Invoke();
        RoomJoined?.Invoke();
    }

    /// <summary>
    /// Also answers a WentOffline that names this player, at once and without a look at the
    /// silence.
    /// </summary>
    private static void SendPing()
    {
        if (MasterSocketIO.IsClubConnected) MasterSocketIO.SendEvent(Ping, greeting);
    }
}
