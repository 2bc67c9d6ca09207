/*
 * Lets a member run the clan or leave it: answer join requests, edit the clan, expel, promote and
 * write to all. Apart from the inbox message, a call picks a ClanAction and goes through
 * SendAsMember to SendIfFree, which lets one action run at a time by means of ActionEnCours; the
 * answer comes back through HandleReply, which ends the action with Complete. The inbox message
 * travels through ControllerExternalData instead, with its own completion field and its own time
 * limit. AbandonAction ends an action that can no longer get an answer, as after an expulsion.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Common.ClanRefusal;

namespace Pellomar.Game.Web;

// Running a clan, and leaving it.
public static partial class ActionsClub
{
    /// <summary>
    /// Pairs each refusal code that this action knows with the outcome its caller gets. Read
    /// compares err_code with them in turn; a code that is not listed, such as AlreadyInClan for
    /// refuseRequest, restarts the game with the error number.
    /// </summary>
    private static readonly ClanAction<ResultatServiceAccepterDemande> acceptRequest = new(ClanEvents.Admit, error: 10103,
        (AlreadyInClan, ResultatServiceAccepterDemande.joueur_deja_dans_un_club),
        (RankTooLow, ResultatServiceAccepterDemande.rang_trop_faible),
        (PlayerNotFound, ResultatServiceAccepterDemande.joueur_non_trouve),
        (ChatItemNotFound, ResultatServiceAccepterDemande.item_chat_non_trouve));

    private static readonly ClanAction<ResultatServiceAccepterDemande> refuseRequest = new(ClanEvents.TurnDown, error: 10104,
        (RankTooLow, ResultatServiceAccepterDemande.rang_trop_faible),
        (PlayerNotFound, ResultatServiceAccepterDemande.joueur_non_trouve),
        (ChatItemNotFound, ResultatServiceAccepterDemande.item_chat_non_trouve));

    /// <summary>
    /// ErrorLabel changes only the start of the report on an unknown refusal: "[ActionsClub] ERROR"
    /// instead of "[ActionsClub] ERREUR".
    /// </summary>
    private static readonly ClanAction<ResultatServicesClub> leave = new(ClanEvents.Leave, error: 10105,
        (PlayerNotFound, ResultatServicesClub.joueur_non_trouve))
    { ErrorLabel = "ERROR" };

    private static readonly ClanAction<ResultatServicesClub> edit = new(ClanEvents.Edit, error: 10106,
        (RankTooLow, ResultatServicesClub.rang_trop_faible),
        (PlayerNotFound, ResultatServicesClub.joueur_non_trouve));

    private static readonly ClanAction<ResultatServicesClub> expel = new(ClanEvents.Expel, error: 10107,
        (RankTooLow, ResultatServicesClub.rang_trop_faible),
        (PlayerNotFound, ResultatServicesClub.joueur_non_trouve));

    private static readonly ClanAction<ResultatServicePromote> promote = new(ClanEvents.Promote, error: 10108,
        (RankTooLow, ResultatServicePromote.rang_trop_faible),
        (RankTooHigh, ResultatServicePromote.rang_trop_eleve),
        (PlayerNotFound, ResultatServicePromote.joueur_non_trouve));

    /// <summary>
    /// The message does not set ActionEnCours, so a second one sent before the reply replaces the
    /// completion held here.
    /// </summary>
    private static Action<ResultatEcrireMessageDeClub, int>? OnEcrireMessageDeClubResponse;

    /// <summary>No message to the whole clan before this time; 0 when no limit is known.</summary>
    public static int NextMessageDeClubAutorise { get; private set; }

    public static void AccepterUneDemandeARejoindre(int IdDemande, Action<ResultatServiceAccepterDemande>? onResponse) =>
        AnswerJoinRequest(acceptRequest, IdDemande, onResponse);

    public static void RefuserUneDemandeARejoindre(int IdDemande, Action<ResultatServiceAccepterDemande>? onResponse) =>
        AnswerJoinRequest(refuseRequest, IdDemande, onResponse);

    /// <summary>
    /// On success HandleReply runs ChangeClan(0) before onResponse, so the caller hears of it once
    /// the clan has changed.
    /// </summary>
    public static void QuitterLeClub(Action<ResultatServicesClub>? onResponse) => SendAsMember(leave, onResponse, Request());

    /// <summary>
    /// All settings go out in one map, which is built without Request and so holds neither
    /// no_joueur nor no_club.
    /// </summary>
    public static void MajInfosClub(
        int logo_fond, int logo_icone, string description, int coupes_min, string? iso_pays, TypeDeClub type,
        Action<ResultatServicesClub>? onResponse) => SendAsMember(edit, onResponse, new()
        {
            ["club_logo"] = new JsonList { logo_fond, logo_icone },
            ["club_description"] = description,
            ["club_pays"] = iso_pays,
            ["club_coupes_min"] = coupes_min,
            ["club_ouvert"] = ModelInfoClub.ToTypeClubServer(type),
        });

    public static void ExclureJoueur(int no_exclu, Action<ResultatServicesClub>? onResponse) =>
        SendAsMember(expel, onResponse, Request(("no_exclu", no_exclu)));

    public static void PromouvoirJoueur(int no_promotion, Action<ResultatServicePromote>? onResponse) =>
        SendAsMember(promote, onResponse, Request(("no_promotion", no_promotion)));

    /// <summary>Writes to the inbox of every member.</summary>
    /// <param name="OnComplete">Also takes the seconds until the next message is allowed.</param>
    public static void EcrireMessageDeClub(string titre, string texte, Action<ResultatEcrireMessageDeClub, int>? OnComplete)
    {
        var remaining = ModelPrincipal.GetTempsRestantTo(NextMessageDeClubAutorise);
        // These tests run in order and without the server: no clan gives fail, anyone but a
        // president or vice-president gets rang_trop_faible, and only a leader hears of the delay.
        // The seconds are 0 unless the outcome is delai.
        if (HasNoClan) OnComplete?.Invoke(ResultatEcrireMessageDeClub.fail, 0);
        else if (!IsLeader) OnComplete?.Invoke(ResultatEcrireMessageDeClub.rang_trop_faible, 0);
        else if (remaining > 0) OnComplete?.Invoke(ResultatEcrireMessageDeClub.delai, remaining);
        else
        {
            OnEcrireMessageDeClubResponse = OnComplete;
            ControllerExternalData.SendAction(new PHP_Club_MessageDeClub
            {
                titre = titre,
                texte = texte,
                no_club = ModelJoueur.no_clan,
                callback_data = EcrireMessageDeClubComplete,
            });
        }
    }

    private static void EcrireMessageDeClubComplete(JsonMap reply)
    {
        // Taken before the status is read: an unknown status throws below, and the completion is
        // then not called.
        var completion = Completion.Take(ref OnEcrireMessageDeClubResponse);
        var service = reply.GetDictionary("CLIENT__service_club");
        var (result, delay) = service.GetString("status") switch
        {
            "OK" => (ResultatEcrireMessageDeClub.action_ok, 0),
            "rang_trop_faible" => (ResultatEcrireMessageDeClub.rang_trop_faible, 0),
            "FAIL delai" => (ResultatEcrireMessageDeClub.delai, service.GetInt("delai")),
            var word => throw new MyException($"EcrireMessageDeClubComplete status inconnu: {word}"),
        };
        // The server gives a span, which becomes a point in time: a delai of 120 at timestamp 1000
        // sets 1120, and until then EcrireMessageDeClub answers by itself.
        if (result == ResultatEcrireMessageDeClub.delai) NextMessageDeClubAutorise = ModelPrincipal.GetTimeStamp() + delay;
        completion?.Invoke(result, delay);
    }

    private static void AnswerJoinRequest(
        ClanAction<ResultatServiceAccepterDemande> action, int request, Action<ResultatServiceAccepterDemande>? onResponse)
    {
        // A player without a clan passes this rank test, so SendAsMember answers action_impossible
        // instead of rang_trop_faible. The no_club given here overwrites the one that Request
        // takes from ModelJoueur, since the details are written last.
        if (!HasNoClan && !IsLeader) onResponse?.Invoke(ResultatServiceAccepterDemande.rang_trop_faible);
        else SendAsMember(action, onResponse, Request(("no_club", ModelInfoClub.club_no), ("ID_chat_event", request)));
    }

    /// <summary>
    /// The player was put into a clan or out of it, and the connection starts anew: what waits for it, or for an answer, would never end.
    /// </summary>
    private static void AbandonAction()
    {
        // The timeout and the connection listeners go first; otherwise the old action could
        // restart the game or be sent after the reconnection. SendAsMember wraps onResponse in a
        // lambda, so leave.Completion is set while a leave is under way even if its caller passed
        // null.
        ValideSendAction();
        StopWaiting();
        GameShell.Current?.ShowNetworkError(visible: false);

        // If the player was leaving the clan anyway, this counts as done.
        if (leave.Completion is null) GiveUp?.Invoke();
        else Complete(leave, leave.Succeeded);
    }

    private static void OnExpelled()
    {
        // The clan changes before AbandonAction, because that may run a completion, which may look
        // at the clan or begin another action.
        ChangeClan(0);
        AbandonAction();
        WebScreens.Current?.ShowMessage(Texts.ExpelledFromClan);
        Expelled?.Invoke();
    }
}
