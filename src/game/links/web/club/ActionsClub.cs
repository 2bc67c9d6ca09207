using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>
/// All that a player does in a clan, or to get into one. One action at a time travels over the master connection; without an answer the
/// game starts again, and the completion is never called.
/// </summary>
public static partial class ActionsClub
{
    private const float replyTimeout = 8;

    private static string Action_EventName = "";
    private static string Action_EventDatas = "";

    /// <summary>Ends the action that is under way with "impossible".</summary>
    private static Action? GiveUp;

    /// <summary>The clan's room is joined, and the model holds members and chat anew: the chat's list is built again.</summary>
    public static event Action? RoomJoined;

    /// <summary>The clan has accepted the player's request, or the player has followed its link; its data are yet to come.</summary>
    public static event Action? Admitted;

    public static event Action? Expelled;

    /// <summary>A card's copies have changed by a donation: its number, and whether it is a mushroom.</summary>
    public static event Action<int, bool>? CardChanged;

    /// <summary>The clan's page has locked its controls for a duel.</summary>
    public static Func<bool>? BloqueControlsForDuel { get; set; }

    /// <summary>An action waits for its answer.</summary>
    public static bool ActionEnCours { get; private set; }

    private static bool HasNoClan => ModelJoueur.no_clan <= 0;

    private static bool IsLeader => ModelInfoClub.GetMoi()?.rang is RangDeClub.President or RangDeClub.VicePresident;

    public static void Reset()
    {
        SetTimeout.Remove(SendClubPing);
        ValideSendAction();
        StopWaiting();
        NextMessageDeClubAutorise = 0;
        ActionEnCours = false;
        GiveUp = null;
        join.Completion = null;
        leave.Completion = null;
        edit.Completion = null;
        expel.Completion = null;
        promote.Completion = null;
        invite.Completion = null;
        followLink.Completion = null;
        acceptInvitation.Completion = null;
        share.Completion = null;
        OnRefuserInviteJoueurResponse = null;
        OnEcrireMessageDeClubResponse = null;
    }

    internal static void Forget()
    {
        Reset();

        // A reset leaves these alone on purpose: an answer that comes only afterwards still reaches whoever asked.
        acceptRequest.Completion = null;
        refuseRequest.Completion = null;
        collect.Completion = null;
        requestCard.Completion = null;
        give.Completion = null;
        offerDuel.Completion = null;
        cancelDuel.Completion = null;
        acceptDuel.Completion = null;
        NoClubAccepteInvite = 0;
        Action_EventName = "";
        Action_EventDatas = "";
        LastReceptionActionClub = 0;
    }

    /// <summary>The player, the clan, and what is particular to an action.</summary>
    private static JsonMap Request(params ReadOnlySpan<(string Key, object? Value)> details)
    {
        var data = new JsonMap { ["no_joueur"] = ModelJoueur.IDJoueur, ["no_club"] = ModelJoueur.no_clan };
        foreach (var (key, value) in details) data[key] = value;
        return data;
    }

    private static void SendAsMember<T>(ClanAction<T> action, Action<T>? onResponse, JsonMap data) where T : struct, Enum
    {
        if (HasNoClan) onResponse?.Invoke(action.Impossible);
        else SendIfFree(action, (result, _) => onResponse?.Invoke(result), data);
    }

    private static void SendIfFree<T>(ClanAction<T> action, Action<T, int>? onResponse, JsonMap data) where T : struct, Enum
    {
        if (ActionEnCours)
        {
            onResponse?.Invoke(action.Busy, ClanAction<T>.NoWait);
            return;
        }

        ActionEnCours = true;
        action.Completion = onResponse;
        GiveUp = () => Complete(action, action.Impossible, ClanAction<T>.NoWait);
        SendAction(action.Event, Json.Write(data), action.NeedsRoom);
    }

    /// <param name="onSuccess">What changes on this device when the server agrees, before the screen hears of it.</param>
    private static void HandleReply<T>(ClanAction<T> action, ClanEvent reply, Action? onSuccess = null) where T : struct, Enum
    {
        ValideSendAction();
        if (action.Read(reply) is not var (result, wait)) return;

        if (result.Equals(action.Succeeded) && wait <= 0) onSuccess?.Invoke();
        Complete(action, result, wait);
    }

    /// <summary>Ends an action. Its completion runs last, since it may begin the next one.</summary>
    private static void Complete<T>(ClanAction<T> action, T result, int wait = 0) where T : struct, Enum
    {
        var completion = action.Completion;
        action.Completion = null;
        ActionEnCours = false;
        GiveUp = null;
        completion?.Invoke(result, wait);
    }

    /// <summary>While the connection is awaited, a newer event takes the place of an older one.</summary>
    private static void SendAction(string eventName, string eventData, bool isClubSpecific)
    {
        Action_EventName = eventName;
        Action_EventDatas = eventData;
        if (isClubSpecific ? MasterSocketIO.IsClubConnected : MasterSocketIO.IsSocketConnected)
        {
            _DoSendAction();
            return;
        }

        GameShell.Current?.ShowNetworkError(visible: true);
        (isClubSpecific ? MasterSocketIO.OnClubConnected : MasterSocketIO.OnSocketConnected).AddListener(_DoSendAction);
        MasterSocketIO.ConnectIfNotConnecting();
    }

    private static void _DoSendAction()
    {
        GameShell.Current?.ShowNetworkError(visible: false);
        StopWaiting();
        SetTimeout.Add(_SendActionFail, replyTimeout);
        MasterSocketIO.SendEvent(Action_EventName, Action_EventDatas);
    }

    private static void StopWaiting()
    {
        MasterSocketIO.OnClubConnected.RemoveListener(_DoSendAction);
        MasterSocketIO.OnSocketConnected.RemoveListener(_DoSendAction);
    }

    private static void ValideSendAction() => SetTimeout.Remove(_SendActionFail);

    private static void _SendActionFail() => ComportementErreurs.ResetGameFromError(ListeErreurs.CLUB_TIMEOUT);
}
