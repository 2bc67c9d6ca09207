/*
 * Handles the clan's cards and chest: the requests that the player sends, and what the server's
 * events change in the collection. Each request has a ClanAction that ties its event to its
 * results, and goes out through SendAsMember. Replies and gifts come back to the On... methods and
 * CatchUpOnGifts, which all update the collection through MajCarte and then raise CardChanged,
 * except for a gift received during a match. FinCombatClub tells the clan that a match is over, at
 * once or when the link is back.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using static Pellomar.Common.ClanRefusal;

namespace Pellomar.Game.Web;

// Cards asked for, given and received, and the chest.
public static partial class ActionsClub
{
    /// <summary>
    /// Each pair turns a refusal from the server into the result that the screen receives; the
    /// other two tables work the same way.
    /// </summary>
    private static readonly ClanAction<ResultatServiceCollecteCoffre> collect = new(ClanEvents.Collect, error: 10109,
        (PlayerNotFound, ResultatServiceCollecteCoffre.joueur_non_trouve),
        (NoChest, ResultatServiceCollecteCoffre.coffre_non_disponible));

    private static readonly ClanAction<ResultatServicesDemandeCarte> requestCard = new(ClanEvents.AskCards, error: 10110,
        (PlayerNotFound, ResultatServicesDemandeCarte.joueur_non_trouve),
        (AskedTooSoon, ResultatServicesDemandeCarte.demande_non_autorise_temps),
        (CardNotOwned, ResultatServicesDemandeCarte.carte_non_possedee),
        (NotInThisPeriod, ResultatServicesDemandeCarte.carte_indisponible_dans_cette_periode));

    private static readonly ClanAction<ResultatServicesDonCarte> give = new(ClanEvents.Give, error: 10111,
        (PlayerNotFound, ResultatServicesDonCarte.joueur_non_trouve),
        (BadChatItem, ResultatServicesDonCarte.chat_item_invalide),
        (ReceivedEnough, ResultatServicesDonCarte.trop_recu),
        (TooFewCards, ResultatServicesDonCarte.pas_assez_de_cartes),
        (GaveEnough, ResultatServicesDonCarte.trop_donne),
        (ToOneself, ResultatServicesDonCarte.imossible_a_soi_meme));

    /// <summary>After a success <see cref="From_Pots_Ouverture"/> holds what the chest brings.</summary>
    public static void CollecterCoffre(Action<ResultatServiceCollecteCoffre>? onResponse) => SendAsMember(collect, onResponse, Request());

    /// <summary>
    /// The word sent for the kind of card, "champi" or "fruit", follows the same convention that
    /// MajCarte reads in gifts.
    /// </summary>
    public static void DemanderCarte(Action<ResultatServicesDemandeCarte>? onResponse, int id_carte, bool isChampi) => SendAsMember(
        requestCard, onResponse, Request(("no_carte_demandee", id_carte), ("type_carte_demandee", isChampi ? "champi" : "fruit")));

    /// <summary>Gives one copy. When the completion runs, experience and flowers have already risen.</summary>
    public static void DonnerCarte(Action<ResultatServicesDonCarte>? onResponse, int id_chat_event) =>
        SendAsMember(give, onResponse, Request(("ID_chat_event", id_chat_event), ("quantite_donnee", 1)));

    /// <summary>The player is back from a match, whose stars may have gone into the chest.</summary>
    public static void FinCombatClub()
    {
        if (HasNoClan) return;

        // With the link down, the announcement waits for the next connection to the clan.
        if (MasterSocketIO.IsClubConnected) AnnounceMatchEnd();
        else MasterSocketIO.OnClubConnected.AddListener(AnnounceMatchEnd);
    }

    private static void AnnounceMatchEnd()
    {
        // Without this, each later reconnection would announce the end of the match again.
        MasterSocketIO.OnClubConnected.RemoveListener(AnnounceMatchEnd);
        MasterSocketIO.SendEvent(ClanEvents.BackFromMatch, greeting);
    }

    private static void OnCardGiven(ClanEvent reply)
    {
        var giver = reply.Room.GetDictionary("donneur");
        // A success that names no giver is reported as trop_recu. It must not reach HandleReply,
        // whose callback would have no values to apply, so the action is closed here by hand.
        if (reply.Status.sucess && giver is null)
        {
            ValideSendAction();
            Complete(give, ResultatServicesDonCarte.trop_recu);
            return;
        }

        HandleReply(give, reply, () =>
        {
            // Each value falls back on the current one, so a field missing from the reply leaves
            // the player's level, experience or flowers unchanged.
            ModelJoueur.SetNiveau(giver.GetInt("joueur_niv", ModelJoueur.niveau));
            ModelJoueur.xp = giver.GetInt("joueur_xp", ModelJoueur.xp);
            ModelJoueur.droplets = giver.GetInt("joueur_droplets", ModelJoueur.droplets);
            var (card, isMushroom) = MajCarte(giver);
            CardChanged?.Invoke(card, isMushroom);
        });
    }

    private static void OnCardReceived(JsonMap? receiver)
    {
        // The collection is updated even during a match. What follows, that is the CardChanged
        // event, the GiftSeen message and the notice, is left out while PartieEnCours is true.
        var (card, isMushroom) = MajCarte(receiver);
        if (ActionsJeu.PartieEnCours) return;

        CardChanged?.Invoke(card, isMushroom);
        MasterSocketIO.SendEvent(
            ClanEvents.GiftSeen,
            Request(("ID_chat_event", receiver.GetInt("id_chat_event")), ("no_offreur", receiver.GetInt("no_offreur"))));
        NotifDemandeCarte.FromReceptionDon(receiver.GetString("nom_offreur") ?? "", receiver.GetInt("total_cartes"), card, isMushroom);
    }

    /// <summary>Cards that were given while the link was down: the collection has not heard of them.</summary>
    private static void CatchUpOnGifts(JsonMap? gifts)
    {
        // Gifts meant for another player, or without card data, must not touch this collection.
        if (!IsMe(gifts, "no_joueur") || gifts.GetList("data_carte") is null) return;

        var (card, isMushroom) = MajCarte(gifts);
        CardChanged?.Invoke(card, isMushroom);
    }

    /// <summary>
    /// Stores the card data of a gift and returns which card it was, so that callers can raise
    /// CardChanged without reading the gift again. Any type other than "champi", even a missing
    /// one, counts as a fruit.
    /// </summary>
    private static (int CardId, bool IsMushroom) MajCarte(JsonMap? gift)
    {
        var card = gift.GetInt("id_carte");
        var isMushroom = gift.GetString("type_carte") == "champi";
        ModelFruitsJoueur.MajCarte(card, isMushroom, gift.GetListInt("data_carte"));
        return (card, isMushroom);
    }
}
