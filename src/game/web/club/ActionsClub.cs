using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

/// <summary>
/// All that a player does in a clan, or to get into one. One action at a time travels over the master connection; without an answer the
/// game starts again, and the completion is never called.
/// </summary>
public static partial class ActionsClub
{
    private const float delaiDeReponse = 8;

    private static string Action_EventName = "";
    private static string Action_EventDatas = "";

    /// <summary>Ends the action that is under way with "impossible".</summary>
    private static Action? Renoncer;

    /// <summary>The clan's room is joined, and the model holds members and chat anew: the chat's list is built again.</summary>
    public static event Action? SalonRejoint;

    /// <summary>The clan has accepted the player's request, or the player has followed its link; its data are yet to come.</summary>
    public static event Action? Admis;

    public static event Action? Exclu;

    /// <summary>A card's copies have changed by a donation: its number, and whether it is a mushroom.</summary>
    public static event Action<int, bool>? CarteChangee;

    /// <summary>The clan's page has locked its controls for a duel.</summary>
    public static Func<bool>? BloqueControlsForDuel { get; set; }

    /// <summary>An action waits for its answer.</summary>
    public static bool ActionEnCours { get; private set; }

    private static bool SansClan => ModelJoueur.no_clan <= 0;

    private static bool EstChef => ModelInfoClub.GetMoi()?.rang is RangDeClub.President or RangDeClub.VicePresident;

    public static void Reset()
    {
        SetTimeout.Remove(SendClubPing);
        ValideSendAction();
        NePlusAttendre();
        NextMessageDeClubAutorise = 0;
        ActionEnCours = false;
        Renoncer = null;
        rejoindre.Completion = null;
        quitter.Completion = null;
        modifier.Completion = null;
        exclure.Completion = null;
        promouvoir.Completion = null;
        inviter.Completion = null;
        suivreLien.Completion = null;
        accepterInvite.Completion = null;
        partager.Completion = null;
        OnRefuserInviteJoueurResponse = null;
        OnEcrireMessageDeClubResponse = null;
    }

    internal static void Oublier()
    {
        Reset();
        accepterDemande.Completion = null;
        refuserDemande.Completion = null;
        collecter.Completion = null;
        demanderCarte.Completion = null;
        donner.Completion = null;
        defier.Completion = null;
        annulerDuel.Completion = null;
        accepterDuel.Completion = null;
        NoClubAccepteInvite = 0;
        Action_EventName = "";
        Action_EventDatas = "";
        LastReceptionActionClub = 0;
    }

    /// <summary>The player, the clan, and what is particular to an action.</summary>
    private static JsonMap Demande(params ReadOnlySpan<(string Cle, object? Valeur)> details)
    {
        var datas = new JsonMap { ["no_joueur"] = ModelJoueur.IDJoueur, ["no_club"] = ModelJoueur.no_clan };
        foreach (var (cle, valeur) in details) datas[cle] = valeur;
        return datas;
    }

    private static void EnMembre<T>(Demarche<T> demarche, Action<T>? onResponse, JsonMap datas) where T : struct, Enum
    {
        if (SansClan) onResponse?.Invoke(demarche.Impossible);
        else SiLibre(demarche, (resultat, _) => onResponse?.Invoke(resultat), datas);
    }

    private static void SiLibre<T>(Demarche<T> demarche, Action<T, int>? onResponse, JsonMap datas) where T : struct, Enum
    {
        if (ActionEnCours)
        {
            onResponse?.Invoke(demarche.Occupe, Demarche<T>.SansAttente);
            return;
        }

        ActionEnCours = true;
        demarche.Completion = onResponse;
        Renoncer = () => Terminer(demarche, demarche.Impossible, Demarche<T>.SansAttente);
        SendAction(demarche.Evenement, Json.Write(datas), demarche.AuSalon);
    }

    /// <param name="reussite">What changes on this device when the server agrees, before the screen hears of it.</param>
    private static void Conclure<T>(Demarche<T> demarche, ReponseDeClub reponse, Action? reussite = null) where T : struct, Enum
    {
        ValideSendAction();
        if (demarche.Lire(reponse) is not var (resultat, attente)) return;

        if (resultat.Equals(demarche.Reussi) && attente <= 0) reussite?.Invoke();
        Terminer(demarche, resultat, attente);
    }

    /// <summary>Free before the completion runs, which may begin the next action.</summary>
    private static void Terminer<T>(Demarche<T> demarche, T resultat, int attente = 0) where T : struct, Enum
    {
        var completion = demarche.Completion;
        demarche.Completion = null;
        ActionEnCours = false;
        Renoncer = null;
        completion?.Invoke(resultat, attente);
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

        Coquille.Actuelle?.MontrerErrReseau(visible: true);
        (isClubSpecific ? MasterSocketIO.OnClubConnected : MasterSocketIO.OnSocketConnected).AddListener(_DoSendAction);
        MasterSocketIO.ConnectIfNotConnecting();
    }

    private static void _DoSendAction()
    {
        Coquille.Actuelle?.MontrerErrReseau(visible: false);
        NePlusAttendre();
        SetTimeout.Add(_SendActionFail, delaiDeReponse);
        MasterSocketIO.SendEvent(Action_EventName, Action_EventDatas);
    }

    private static void NePlusAttendre()
    {
        MasterSocketIO.OnClubConnected.RemoveListener(_DoSendAction);
        MasterSocketIO.OnSocketConnected.RemoveListener(_DoSendAction);
    }

    private static void ValideSendAction() => SetTimeout.Remove(_SendActionFail);

    private static void _SendActionFail() => ComportementErreurs.ResetGameFromError(ListeErreurs.CLUB_TIMEOUT);
}
