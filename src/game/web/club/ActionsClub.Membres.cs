/*
 * Lets a member run the clan or leave it, and handles being expelled. The clan actions pass
 * through EnMembre, which answers Impossible to a player without a clan and otherwise hands over
 * to SiLibre. A message to the whole clan goes through ControllerExternalData instead, with its
 * own completion field and waiting time, and leaves ActionEnCours alone. AbandonnerLAction ends
 * what is pending when the player is put into a clan or out of it.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Common.ClanRefusal;
using static Pellomar.Game.Web.Completion;

namespace Pellomar.Game.Web;

// Running a clan, and leaving it.
public static partial class ActionsClub
{
    /// <summary>
    /// With no ErreurDeMot, a success is read as Reussi at once, without a status word. A refusal
    /// is looked up in this list; RankTooHigh, for one, is absent and would restart the game with
    /// error 10103.
    /// </summary>
    private static readonly Demarche<ResultatServiceAccepterDemande> accepterDemande = new(ClanEvents.Admit, erreur: 10103,
        (AlreadyInClan, ResultatServiceAccepterDemande.joueur_deja_dans_un_club),
        (RankTooLow, ResultatServiceAccepterDemande.rang_trop_faible),
        (PlayerNotFound, ResultatServiceAccepterDemande.joueur_non_trouve),
        (ChatItemNotFound, ResultatServiceAccepterDemande.item_chat_non_trouve));

    private static readonly Demarche<ResultatServiceAccepterDemande> refuserDemande = new(ClanEvents.TurnDown, erreur: 10104,
        (RankTooLow, ResultatServiceAccepterDemande.rang_trop_faible),
        (PlayerNotFound, ResultatServiceAccepterDemande.joueur_non_trouve),
        (ChatItemNotFound, ResultatServiceAccepterDemande.item_chat_non_trouve));

    /// <summary>
    /// AbandonnerLAction tests the Completion of this one to learn whether the player was leaving.
    /// Alerte only changes how the report of an unlisted refusal begins.
    /// </summary>
    private static readonly Demarche<ResultatServicesClub> quitter = new(ClanEvents.Leave, erreur: 10105,
        (PlayerNotFound, ResultatServicesClub.joueur_non_trouve))
    { Alerte = "ERROR" };

    private static readonly Demarche<ResultatServicesClub> modifier = new(ClanEvents.Edit, erreur: 10106,
        (RankTooLow, ResultatServicesClub.rang_trop_faible),
        (PlayerNotFound, ResultatServicesClub.joueur_non_trouve));

    private static readonly Demarche<ResultatServicesClub> exclure = new(ClanEvents.Expel, erreur: 10107,
        (RankTooLow, ResultatServicesClub.rang_trop_faible),
        (PlayerNotFound, ResultatServicesClub.joueur_non_trouve));

    private static readonly Demarche<ResultatServicePromote> promouvoir = new(ClanEvents.Promote, erreur: 10108,
        (RankTooLow, ResultatServicePromote.rang_trop_faible),
        (RankTooHigh, ResultatServicePromote.rang_trop_eleve),
        (PlayerNotFound, ResultatServicePromote.joueur_non_trouve));

    private static Action<ResultatEcrireMessageDeClub, int>? OnEcrireMessageDeClubResponse;

    /// <summary>No message to the whole clan before this time; 0 when no limit is known.</summary>
    public static int NextMessageDeClubAutorise { get; private set; }

    public static void AccepterUneDemandeARejoindre(int IdDemande, Action<ResultatServiceAccepterDemande>? onResponse) =>
        Trancher(accepterDemande, IdDemande, onResponse);

    public static void RefuserUneDemandeARejoindre(int IdDemande, Action<ResultatServiceAccepterDemande>? onResponse) =>
        Trancher(refuserDemande, IdDemande, onResponse);

    /// <summary>
    /// EnMembre wraps onResponse, so Completion is set even when the caller passes null, and
    /// AbandonnerLAction can still see the departure.
    /// </summary>
    public static void QuitterLeClub(Action<ResultatServicesClub>? onResponse) => EnMembre(quitter, onResponse, Demande());

    /// <summary>
    /// The map is built without Demande, so it holds neither no_joueur nor no_club. In club_logo
    /// the order counts: logo_fond, then logo_icone.
    /// </summary>
    public static void MajInfosClub(
        int logo_fond, int logo_icone, string description, int coupes_min, string? iso_pays, TypeDeClub type,
        Action<ResultatServicesClub>? onResponse) => EnMembre(modifier, onResponse, new()
        {
            ["club_logo"] = new JsonList { logo_fond, logo_icone },
            ["club_description"] = description,
            ["club_pays"] = iso_pays,
            ["club_coupes_min"] = coupes_min,
            ["club_ouvert"] = ModelInfoClub.ToTypeClubServer(type),
        });

    public static void ExclureJoueur(int no_exclu, Action<ResultatServicesClub>? onResponse) =>
        EnMembre(exclure, onResponse, Demande(("no_exclu", no_exclu)));

    public static void PromouvoirJoueur(int no_promotion, Action<ResultatServicePromote>? onResponse) =>
        EnMembre(promouvoir, onResponse, Demande(("no_promotion", no_promotion)));

    /// <summary>Writes to the inbox of every member.</summary>
    /// <param name="OnComplete">Also takes the seconds until the next message is allowed.</param>
    public static void EcrireMessageDeClub(string titre, string texte, Action<ResultatEcrireMessageDeClub, int>? OnComplete)
    {
        // The order decides the answer: without a clan it is fail, whatever the rank or delay.
        // None of the three early answers sends anything or touches the completion field.
        var reste = ModelPrincipal.GetTempsRestantTo(NextMessageDeClubAutorise);
        if (SansClan) OnComplete?.Invoke(ResultatEcrireMessageDeClub.fail, 0);
        else if (!EstChef) OnComplete?.Invoke(ResultatEcrireMessageDeClub.rang_trop_faible, 0);
        else if (reste > 0) OnComplete?.Invoke(ResultatEcrireMessageDeClub.delai, reste);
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

    private static void EcrireMessageDeClubComplete(JsonMap reponse)
    {
        var completion = Prendre(ref OnEcrireMessageDeClubResponse);
        var service = reponse.GetDictionary("CLIENT__service_club");
        // Only "FAIL delai" brings seconds. A status outside these three, or none at all, throws,
        // and the completion is not called.
        var (resultat, delai) = service.GetString("status") switch
        {
            "OK" => (ResultatEcrireMessageDeClub.action_ok, 0),
            "rang_trop_faible" => (ResultatEcrireMessageDeClub.rang_trop_faible, 0),
            "FAIL delai" => (ResultatEcrireMessageDeClub.delai, service.GetInt("delai")),
            var mot => throw new MyException($"EcrireMessageDeClubComplete status inconnu: {mot}"),
        };
        // Kept as a moment, not a duration: at time 1000 a delai of 60 gives 1060, and
        // EcrireMessageDeClub answers by itself until then. A success leaves the value as it was.
        if (resultat == ResultatEcrireMessageDeClub.delai) NextMessageDeClubAutorise = ModelPrincipal.GetTimeStamp() + delai;
        completion?.Invoke(resultat, delai);
    }

    private static void Trancher(
        Demarche<ResultatServiceAccepterDemande> demarche, int demande, Action<ResultatServiceAccepterDemande>? onResponse)
    {
        // Without a clan, rank is not the reason, so EnMembre takes the case and answers
        // Impossible. The no_club given here replaces the one that Demande puts in.
        if (!SansClan && !EstChef) onResponse?.Invoke(ResultatServiceAccepterDemande.rang_trop_faible);
        else EnMembre(demarche, onResponse, Demande(("no_club", ModelInfoClub.club_no), ("ID_chat_event", demande)));
    }

    /// <summary>
    /// The player was put into a clan or out of it, and the connection starts anew: what waits for it, or for an answer, would never end.
    /// </summary>
    private static void AbandonnerLAction()
    {
        // Stops the timer that would restart the game, then drops the listener that would send the
        // old event over the new connection. The network notice is hidden here because
        // _DoSendAction may no longer run to do it.
        ValideSendAction();
        NePlusAttendre();
        Coquille.Actuelle?.MontrerErrReseau(visible: false);

        // If the player was leaving the clan anyway, this counts as done.
        if (quitter.Completion is null) Renoncer?.Invoke();
        else Terminer(quitter, quitter.Reussi);
    }

    private static void EtreExclu()
    {
        // Cleared first, so that a completion run by AbandonnerLAction already finds the player
        // without a clan.
        ChangerDeClan(0);
        AbandonnerLAction();
        EcransDuWeb.Actuels?.AfficheMessage(Textes.ExcluDuClan);
        Exclu?.Invoke();
    }
}
