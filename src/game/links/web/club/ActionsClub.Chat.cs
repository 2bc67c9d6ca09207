using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;
using static Pellomar.Common.ClanRefusal;

namespace Pellomar.Game.Web;

// Words, replays and duels in the clan's chat.
public static partial class ActionsClub
{
    private static readonly ClanAction<ResultatPartageReplay> share = new(ClanEvents.ShareReplay, ListeErreurs.UNDEFINED);

    private static readonly ClanAction<ResultatServicesClub> offerDuel = new(ClanEvents.OfferDuel, error: 10116,
        (PlayerNotFound, ResultatServicesClub.joueur_non_trouve))
    { ErrorLabel = "ERROR" };

    private static readonly ClanAction<ResultatServicesClub> cancelDuel = new(ClanEvents.CancelDuel, error: 10117,
        (PlayerNotFound, ResultatServicesClub.joueur_non_trouve))
    { ErrorLabel = "ERROR" };

    private static readonly ClanAction<ResultatServicesAccepterDuel> acceptDuel = new(ClanEvents.AcceptDuel, error: 10118,
        (PlayerNotFound, ResultatServicesAccepterDuel.joueur_non_trouve),
        (ChatItemNotFound, ResultatServicesAccepterDuel.chat_item_non_trouve),
        (DuelFull, ResultatServicesAccepterDuel.duel_plein),
        (RequestWaiting, ResultatServicesAccepterDuel.demande_en_attente))
    { ErrorLabel = "ERROR" };

    /// <summary>
    /// Writes in the clan's chat, whatever else is under way. An empty text is dropped, and so is one over <see cref="TextLimits.Chat"/>.
    /// </summary>
    public static void EnvoyerMessageChat(string message)
    {
        var text = Texte.ReplaceSpecialApple(message);
        if (text.Length is 0 or > TextLimits.Chat) return;

        if (MasterSocketIO.IsClubConnected)
        {
            MasterSocketIO.SendEvent(ClanEvents.Say, text);
            return;
        }

        var clan = ModelJoueur.no_clan;
        GameShell.Current?.ShowNetworkError(visible: true);
        MasterSocketIO.OnClubConnected.AddListener(SendLater);
        MasterSocketIO.ConnectIfNotConnecting();

        void SendLater()
        {
            GameShell.Current?.ShowNetworkError(visible: false);
            MasterSocketIO.OnClubConnected.RemoveListener(SendLater);

            // The player may have been removed meanwhile: the message was for the old clan.
            if (ModelJoueur.no_clan == clan) MasterSocketIO.SendEvent(ClanEvents.Say, text);
        }
    }

    public static void PartagerUnReplay(string? no_partie, string? texte_auteur, Action<ResultatPartageReplay>? OnComplete)
    {
        if (ActionEnCours) OnComplete?.Invoke(share.Busy);
        else SendAsMember(share, OnComplete, Request(("no_partie", no_partie), ("texte_auteur", texte_auteur)));
    }

    public static void DemandeDuel(Action<ResultatServicesClub>? onResponse) => SendAsMember(offerDuel, onResponse, Request());

    public static void AnnulerDuel(int ID_ChatEvent, Action<ResultatServicesClub>? onResponse) =>
        SendAsMember(cancelDuel, onResponse, Request(("ID_chat_event", ID_ChatEvent)));

    /// <summary>
    /// Withdraws the player's challenge to the clan. No answer is awaited: if none came, the game would start again during the match.
    /// </summary>
    public static void WithdrawChallenge()
    {
        var challenge = ModelInfoClub.info_club_chat.Find(
            item => item.type_message == TypeDeMessage.demande_duel && item.no_auteur == ModelJoueur.IDJoueur);
        if (challenge is not null) MasterSocketIO.SendEvent(ClanEvents.CancelDuel, Request(("ID_chat_event", challenge.id_chat_event)));
    }

    /// <summary>
    /// Accepts a duel. While the clan's page is locked for one, nothing is sent and <paramref name="onResponse"/> is never called.
    /// </summary>
    public static void AccepterDuel(int ID_ChatEvent, Action<ResultatServicesAccepterDuel>? onResponse)
    {
        if (BloqueControlsForDuel?.Invoke() != true) SendAsMember(acceptDuel, onResponse, Request(("ID_chat_event", ID_ChatEvent)));
    }

    /// <summary>Nothing is left to do when a duel starts: the server sees it by itself, and tells the clan.</summary>
    public static void CommencerDuel(int ID_ChatEvent) { }

    private static void PartagerUnReplayComplete(ClanEvent reply)
    {
        ValideSendAction();
        var word = reply.Room.GetString("status");
        ResultatPartageReplay? result = word switch
        {
            "OK" => ResultatPartageReplay.action_ok,
            "deja_partage" => ResultatPartageReplay.deja_partage,
            "replay_non_trouve" => ResultatPartageReplay.replay_non_trouvable,
            _ => null,
        };
        if (result is null) share.Completion = null;
        Complete(share, result ?? throw new MyException($"PartagerUnReplayComplete status inconnu: {word}"));
    }

    private static bool IsInDuel(ClanEvent reply) =>
        reply.Room.GetList("chat_ID_unique", "info_duel", "joueurs")?.Exists(player => IsMe(player as JsonMap, "no_joueur")) == true;

    private static void OnDuelAccepted(ClanEvent reply)
    {
        HandleReply(acceptDuel, reply);
        var item = ModelInfoClub.GetItemChatByID(reply.Room.GetInt(0, "chat_ID_unique", "ID_chat_event"));
        if (!IsInDuel(reply) || item?.info_duel is not { } duel) return;

        duel.MajFromClub();
        MatchLauncher.Current?.LaunchDuel(duel, item.id_chat_event);
    }
}
