/*
 * Covers the clan's chat: messages, shared replays and duels offered to the whole clan. Messages
 * and the silent withdrawal of a duel go straight to the socket, while the other requests use
 * EnMembre and a Demarche, so that an answer reaches the caller. PartagerUnReplayComplete and
 * DuelAccepte take two of those answers, and DuelAccepte starts the match when the player is one
 * of the two sides.
 */
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Common.ClanRefusal;

namespace Pellomar.Game.Web;

// Words, replays and duels in the clan's chat.
public static partial class ActionsClub
{
    /// <summary>
    /// Has no pairs of refusals: PartagerUnReplayComplete reads the words of the reply itself.
    /// </summary>
    private static readonly Demarche<ResultatPartageReplay> partager = new(ClanEvents.ShareReplay, ListeErreurs.UNDEFINED);

    private static readonly Demarche<ResultatServicesClub> defier = new(ClanEvents.OfferDuel, erreur: 10116,
        (PlayerNotFound, ResultatServicesClub.joueur_non_trouve))
    { Alerte = "ERROR" };

    private static readonly Demarche<ResultatServicesClub> annulerDuel = new(ClanEvents.CancelDuel, erreur: 10117,
        (PlayerNotFound, ResultatServicesClub.joueur_non_trouve))
    { Alerte = "ERROR" };

    /// <summary>
    /// A refusal is turned into one of these results, so a duel that is already full can be told
    /// from one that has gone.
    /// </summary>
    private static readonly Demarche<ResultatServicesAccepterDuel> accepterDuel = new(ClanEvents.AcceptDuel, erreur: 10118,
        (PlayerNotFound, ResultatServicesAccepterDuel.joueur_non_trouve),
        (ChatItemNotFound, ResultatServicesAccepterDuel.chat_item_non_trouve),
        (DuelFull, ResultatServicesAccepterDuel.duel_plein),
        (RequestWaiting, ResultatServicesAccepterDuel.demande_en_attente))
    { Alerte = "ERROR" };

    /// <summary>Leaves whatever else is under way. An empty text is dropped, and so is one over <see cref="TextLimits.Chat"/>.</summary>
    public static void EnvoyerMessageChat(string message)
    {
        // The replacement comes before the length check, so the limit applies to the text that is
        // really sent.
        var texte = LanguageHelper.ReplaceSpecialApple(message);
        if (texte.Length is 0 or > TextLimits.Chat) return;

        if (MasterSocketIO.IsClubConnected)
        {
            MasterSocketIO.SendEvent(ClanEvents.Say, texte);
            return;
        }

        // Kept for the comparison once the link is back.
        var clan = ModelJoueur.no_clan;
        Coquille.Actuelle?.MontrerErrReseau(visible: true);
        // Added before the connection is asked for, so that it cannot be missed.
        MasterSocketIO.OnClubConnected.AddListener(EnvoyerPlusTard);
        MasterSocketIO.ConnectIfNotConnecting();

        // Each waiting message has its own copy of this function, with its own text and clan.
        // Several can wait side by side, and each removes only itself.
        void EnvoyerPlusTard()
        {
            Coquille.Actuelle?.MontrerErrReseau(visible: false);
            MasterSocketIO.OnClubConnected.RemoveListener(EnvoyerPlusTard);

            // The player may have been removed meanwhile: the message was for the old clan.
            if (ModelJoueur.no_clan == clan) MasterSocketIO.SendEvent(ClanEvents.Say, texte);
        }
    }

    public static void PartagerUnReplay(string? no_partie, string? texte_auteur, Action<ResultatPartageReplay>? OnComplete)
    {
        // While another action runs, the caller hears at once that the player is busy, and nothing
        // is sent.
        if (ActionEnCours) OnComplete?.Invoke(partager.Occupe);
        else EnMembre(partager, OnComplete, Demande(("no_partie", no_partie), ("texte_auteur", texte_auteur)));
    }

    public static void DemandeDuel(Action<ResultatServicesClub>? onResponse) => EnMembre(defier, onResponse, Demande());

    /// <summary>
    /// The callback may be null: a duel that timed out or met another version is cancelled this way
    /// from ActionsAmis.
    /// </summary>
    public static void AnnulerDuel(int ID_ChatEvent, Action<ResultatServicesClub>? onResponse) =>
        EnMembre(annulerDuel, onResponse, Demande(("ID_chat_event", ID_ChatEvent)));

    /// <summary>
    /// The player turns to something else. No answer is awaited: without one, the game would start again during the match.
    /// </summary>
    public static void RetirerMonDefi()
    {
        // Looks for the player's own offer among the chat entries; without one nothing is sent.
        // The event bypasses EnMembre, which is why no answer is awaited.
        var defi = ModelInfoClub.info_club_chat.Find(
            item => item.type_message == TypeDeMessage.demande_duel && item.no_auteur == ModelJoueur.IDJoueur);
        if (defi is not null) MasterSocketIO.SendEvent(ClanEvents.CancelDuel, Demande(("ID_chat_event", defi.id_chat_event)));
    }

    /// <summary>Without any answer while the clan's page is locked for a duel.</summary>
    public static void AccepterDuel(int ID_ChatEvent, Action<ResultatServicesAccepterDuel>? onResponse)
    {
        // With no handler attached the call gives null, which is not true, so the duel is accepted
        // as usual.
        if (BloqueControlsForDuel?.Invoke() != true) EnMembre(accepterDuel, onResponse, Demande(("ID_chat_event", ID_ChatEvent)));
    }

    /// <summary>Nothing is left to do when a duel starts: the server sees it by itself, and tells the clan.</summary>
    public static void CommencerDuel(int ID_ChatEvent) { }

    private static void PartagerUnReplayComplete(ReponseDeClub reponse)
    {
        ValideSendAction();
        var mot = reponse.Salon.GetString("status");
        // Stays null for an unknown word, so that case can be handled apart below.
        ResultatPartageReplay? resultat = mot switch
        {
            "OK" => ResultatPartageReplay.action_ok,
            "deja_partage" => ResultatPartageReplay.deja_partage,
            "replay_non_trouve" => ResultatPartageReplay.replay_non_trouvable,
            _ => null,
        };
        // The callback is removed before the throw in the next line, so it does not linger after
        // the failure. The throw happens while the argument is worked out, so Terminer does not
        // run for an unknown word.
        if (resultat is null) partager.Completion = null;
        Terminer(partager, resultat ?? throw new MyException($"PartagerUnReplayComplete status inconnu: {mot}"));
    }

    /// <summary>
    /// If any step of the path is missing there is no list, and the answer is false.
    /// </summary>
    private static bool JoueCeDuel(ReponseDeClub reponse) =>
        reponse.Salon.GetList("chat_ID_unique", "info_duel", "joueurs")?.Exists(joueur => MeNomme(joueur as JsonMap, "no_joueur")) == true;

    private static void DuelAccepte(ReponseDeClub reponse)
    {
        // The request is concluded first, so the caller has its answer before a match begins.
        Conclure(accepterDuel, reponse);
        var item = ModelInfoClub.GetItemChatByID(reponse.Salon.GetInt(0, "chat_ID_unique", "ID_chat_event"));
        // The match starts only if the reply names this player and the chat entry is known with
        // its duel. A duel between two other members ends here.
        if (!JoueCeDuel(reponse) || item?.info_duel is not { } duel) return;

        // The duel comes from the model's chat entry, not from the reply, and is prepared before
        // the launcher gets it with its chat number.
        duel.MajFromClub();
        Lanceur.Actuel?.LanceDuel(duel, item.id_chat_event);
    }
}
