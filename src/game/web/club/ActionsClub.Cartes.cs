/*
 * Handles the clan's cards and chest: asking, giving, receiving and collecting. Each request goes
 * out through EnMembre with its Demarche, which holds the event and what each refusal means to the
 * caller. CarteDonnee takes the answer to the player's own gift, while CarteRecue and
 * RattraperDons take gifts from others. All three enter the card through MajCarte and announce it
 * with CarteChangee, though CarteRecue keeps quiet during a match.
 */
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using static Pellomar.Common.ClanRefusal;

namespace Pellomar.Game.Web;

// Cards asked for, given and received, and the chest.
public static partial class ActionsClub
{
    /// <summary>
    /// Each pair translates a ClanRefusal into the result that the caller's callback receives.
    /// </summary>
    private static readonly Demarche<ResultatServiceCollecteCoffre> collecter = new(ClanEvents.Collect, erreur: 10109,
        (PlayerNotFound, ResultatServiceCollecteCoffre.joueur_non_trouve),
        (NoChest, ResultatServiceCollecteCoffre.coffre_non_disponible));

    private static readonly Demarche<ResultatServicesDemandeCarte> demanderCarte = new(ClanEvents.AskCards, erreur: 10110,
        (PlayerNotFound, ResultatServicesDemandeCarte.joueur_non_trouve),
        (AskedTooSoon, ResultatServicesDemandeCarte.demande_non_autorise_temps),
        (CardNotOwned, ResultatServicesDemandeCarte.carte_non_possedee),
        (NotInThisPeriod, ResultatServicesDemandeCarte.carte_indisponible_dans_cette_periode));

    private static readonly Demarche<ResultatServicesDonCarte> donner = new(ClanEvents.Give, erreur: 10111,
        (PlayerNotFound, ResultatServicesDonCarte.joueur_non_trouve),
        (BadChatItem, ResultatServicesDonCarte.chat_item_invalide),
        (ReceivedEnough, ResultatServicesDonCarte.trop_recu),
        (TooFewCards, ResultatServicesDonCarte.pas_assez_de_cartes),
        (GaveEnough, ResultatServicesDonCarte.trop_donne),
        (ToOneself, ResultatServicesDonCarte.imossible_a_soi_meme));

    /// <summary>After a success <see cref="From_Pots_Ouverture"/> holds what the chest brings.</summary>
    public static void CollecterCoffre(Action<ResultatServiceCollecteCoffre>? onResponse) => EnMembre(collecter, onResponse, Demande());

    /// <summary>
    /// The kind of card travels as a word; "champi" is also what MajCarte looks for in the replies.
    /// </summary>
    public static void DemanderCarte(Action<ResultatServicesDemandeCarte>? onResponse, int id_carte, bool isChampi) => EnMembre(
        demanderCarte, onResponse, Demande(("no_carte_demandee", id_carte), ("type_carte_demandee", isChampi ? "champi" : "fruit")));

    /// <summary>Gives one copy. When the completion runs, experience and flowers have already risen.</summary>
    public static void DonnerCarte(Action<ResultatServicesDonCarte>? onResponse, int id_chat_event) =>
        EnMembre(donner, onResponse, Demande(("ID_chat_event", id_chat_event), ("quantite_donnee", 1)));

    /// <summary>The player is back from a match, whose stars may have gone into the chest.</summary>
    public static void FinCombatClub()
    {
        if (SansClan) return;

        // Without a link the announcement waits for the next connection instead of being lost.
        if (MasterSocketIO.IsClubConnected) AnnoncerFinDeCombat();
        else MasterSocketIO.OnClubConnected.AddListener(AnnoncerFinDeCombat);
    }

    private static void AnnoncerFinDeCombat()
    {
        // Removed on the first run, or each later reconnection would announce the same match
        // again.
        MasterSocketIO.OnClubConnected.RemoveListener(AnnoncerFinDeCombat);
        MasterSocketIO.SendEvent(ClanEvents.BackFromMatch, bonjour);
    }

    private static void CarteDonnee(ReponseDeClub reponse)
    {
        // The giver's new figures and card. A success that lacks them is reported to the caller as
        // trop_recu, and no figure is changed.
        var donneur = reponse.Salon.GetDictionary("donneur");
        if (reponse.Statut.sucess && donneur is null)
        {
            // This branch does not pass through Conclure, so the action is closed and the callback
            // answered by hand.
            ValideSendAction();
            Terminer(donner, ResultatServicesDonCarte.trop_recu);
            return;
        }

        Conclure(donner, reponse, () =>
        {
            // A figure missing from the reply keeps its present value, since that is given as the
            // default.
            ModelJoueur.SetNiveau(donneur.GetInt("joueur_niv", ModelJoueur.niveau));
            ModelJoueur.xp = donneur.GetInt("joueur_xp", ModelJoueur.xp);
            ModelJoueur.droplets = donneur.GetInt("joueur_droplets", ModelJoueur.droplets);
            var (carte, isChampi) = MajCarte(donneur);
            CarteChangee?.Invoke(carte, isChampi);
        });
    }

    private static void CarteRecue(JsonMap? receveur)
    {
        // The collection is updated even during a match. Only what follows is left out then: the
        // announcement, the GiftSeen event and the notice.
        var (carte, isChampi) = MajCarte(receveur);
        if (ActionsJeu.PartieEnCours) return;

        CarteChangee?.Invoke(carte, isChampi);
        MasterSocketIO.SendEvent(
            ClanEvents.GiftSeen,
            Demande(("ID_chat_event", receveur.GetInt("id_chat_event")), ("no_offreur", receveur.GetInt("no_offreur"))));
        NotifDemandeCarte.FromReceptionDon(receveur.GetString("nom_offreur") ?? "", receveur.GetInt("total_cartes"), carte, isChampi);
    }

    /// <summary>Cards that were given while the link was down: the collection has not heard of them.</summary>
    private static void RattraperDons(JsonMap? dons)
    {
        // Goes on only if the gifts are for this player and card data came along; otherwise there
        // is nothing to enter.
        if (!MeNomme(dons, "no_joueur") || dons.GetList("data_carte") is null) return;

        var (carte, isChampi) = MajCarte(dons);
        CarteChangee?.Invoke(carte, isChampi);
    }

    /// <summary>
    /// Any type other than "champi", a missing one included, is entered as a fruit. The pair
    /// returned is what CarteChangee needs.
    /// </summary>
    private static (int IdCarte, bool IsChampi) MajCarte(JsonMap? don)
    {
        var carte = don.GetInt("id_carte");
        var isChampi = don.GetString("type_carte") == "champi";
        ModelFruitsJoueur.MajCarte(carte, isChampi, don.GetListInt("data_carte"));
        return (carte, isChampi);
    }
}
