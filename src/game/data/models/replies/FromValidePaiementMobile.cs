/*
 * Reads the shop's replies and keeps the outcome of the last purchase in static fields. PaseDatas
 * picks a reader by the request; each reader returns false for an answer it does not understand,
 * and the reply is then refused without applying the common block. For offers, ReadDelivery also
 * records what was brought, in a form that depends on the transaction type. Forget puts the fields
 * back to their starting values.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>
/// ReadPurchase matches the server's words against these names, after turning "OK" into success, so
/// the names must keep their spelling.
/// </summary>
public enum StatusAchatOffre { success, promo_indisponible, achat_refuse, deja_livre, erreur_validation, must_retry }

/// <summary>
/// The first value is the default: status_achat_carte reads success before any card was bought.
/// </summary>
public enum StatusAchatCarte { success, pas_assez_de_fleur, pas_assez_de_gem, offre_deja_achete }

public enum StatusAchatPot { success, pas_assez_de_gem, offre_inconnue }

public enum StatusAchatFleur { success, pas_assez_de_gem }

/// <summary>Replies of the shop. Whoever bought something reads the outcome here.</summary>
public static class FromValidePaiementMobile
{
    /// <summary>
    /// Until the server says otherwise a purchase is still to be validated: the platform's store keeps it, and the player's
    /// money is not lost with a reply.
    /// </summary>
    public static StatusAchatOffre status_achat_offre { get; set; } = StatusAchatOffre.erreur_validation;

    /// <summary>Seconds before the validation is asked for again.</summary>
    public static int delai_must_retry { get; private set; }
    public static StatusAchatCarte status_achat_carte { get; private set; }
    public static StatusAchatPot status_achat_pot { get; private set; }
    public static StatusAchatFleur status_achat_fleur { get; private set; }

    /// <summary>"OK" lets the store sell the promotion.</summary>
    public static string? prevalidation_promo { get; private set; }

    // What the last purchase brought.
    public static string? type_transaction { get; private set; }
    public static int nb_gem_livre { get; private set; }
    public static int nb_droplets_livre { get; private set; }
    public static int carte_decouverte_id { get; private set; }
    public static int carte_decouverte_quant { get; private set; }
    public static float last_payment_benefEUR { get; private set; }

    /// <summary>Pots to open one after the other; whoever opens one takes it from the list.</summary>
    public static JsonList? resultat_transaction_offre { get; private set; }

    public static RetourServeur PaseDatas(JsonMap? jsonobject)
    {
        // Cleared before any check, so the amount of an earlier payment is gone even when this
        // reply is refused.
        last_payment_benefEUR = 0;
        if (jsonobject.GetDictionary("CLIENT__boutique") is not { } shop) return RetourServeur.ACTION_NON_VALIDE;

        var status = shop.GetString("status");
        var request = (ShopRequest)shop.GetInt("service_demande");
        // The readers change state while the switch runs; the refusal below does not undo it.
        var isUnderstood = request switch
        {
            ShopRequest.BuyOffer => ReadOffer(shop, status),
            ShopRequest.BuyFlowers => ReadFlowers(status),
            ShopRequest.BuyPot => ReadPot(shop, status),
            ShopRequest.BuyDailyCard => ReadCard(shop, status),
            ShopRequest.ListOffers => ReadShop(shop),
            ShopRequest.Reserve => ReadPrevalidation(shop),
            ShopRequest.Release => true,
            ShopRequest.CollectVipGems => ReadVipGems(shop.GetInt("livraison_gems_VIP")),
            _ => false,
        };
        if (!isUnderstood) return RetourServeur.ACTION_NON_VALIDE;

        // For a bought pot, From_Pots_Ouverture has applied the common block already.
        if (request != ShopRequest.BuyPot || status_achat_pot != StatusAchatPot.success) FromPHPBase.ParseBase(shop);
        return RetourServeur.SUCCESS;
    }

    public static void Forget()
    {
        status_achat_offre = StatusAchatOffre.erreur_validation;
        delai_must_retry = 0;
        status_achat_carte = StatusAchatCarte.success;
        status_achat_pot = StatusAchatPot.success;
        status_achat_fleur = StatusAchatFleur.success;
        // An empty map and no type lead through the default branch: amounts and card go back to
        // their defaults and no pot list remains.
        ReadDelivery([], null);
        prevalidation_promo = null;
    }

    private static bool ReadOffer(JsonMap shop, string? status)
    {
        // "OK" gives success, "must_retry" gives must_retry, and an unknown word gives null, which
        // is stored as erreur_validation and reported as not understood.
        var reply = ReadPurchase<StatusAchatOffre>(status);
        status_achat_offre = reply ?? StatusAchatOffre.erreur_validation;
        // The delay is written for this status only, so it means something only while the status
        // is must_retry.
        if (reply == StatusAchatOffre.must_retry) delai_must_retry = shop.GetInt("delai");
        // Other outcomes keep the previous delivery, apart from the payment amount that PaseDatas
        // has cleared.
        if (reply == StatusAchatOffre.success) ReadDelivery(shop, shop.GetString("type_transaction"));
        return reply is not null;
    }

    private static void ReadDelivery(JsonMap shop, string? type)
    {
        type_transaction = type;
        nb_gem_livre = shop.GetInt("nb_gems_livre");
        nb_droplets_livre = shop.GetInt("nb_droplets_livre");
        last_payment_benefEUR = shop.GetFloat("benef_EUR");
        // Card and pots are cleared before the switch, as each type fills only its own fields and
        // would otherwise show those of the last purchase.
        carte_decouverte_id = 0;
        carte_decouverte_quant = 0;
        resultat_transaction_offre = null;
        switch (type)
        {
            case "carte_decouverte":
                // The shape of "resultat_transaction" depends on the type: an object with id and
                // quant here, a plain number for offre_vip, a list of pots by default.
                carte_decouverte_id = shop.GetInt(0, "resultat_transaction", "id");
                carte_decouverte_quant = shop.GetInt(0, "resultat_transaction", "quant");
                break;
            case "offre_vip":
                // Replaces the amount read from "nb_gems_livre" above.
                nb_gem_livre = shop.GetInt("resultat_transaction");
                break;
            case "offre_iac_entrainement":
                IACCampEntrainement.FromDictionary(shop.GetDictionary("iac_entrainement"));
                break;
            case "offre_iac_ferme":
                IACFermeAuxChampis.FromDictionary(shop.GetDictionary("iac_ferme"));
                break;
            default:
                // Types without a case of their own, null included, are taken as pots.
                resultat_transaction_offre = shop.GetList("resultat_transaction");
                AddExtraCard(shop.GetInt("carte_en_plus_id"), shop.GetInt("carte_en_plus_quant"));
                break;
        }
    }

    /// <summary>The bonus card comes out of the first pot.</summary>
    private static void AddExtraCard(int card, int quantity)
    {
        // Needs a positive card and quantity and a pot at the head of the list; otherwise the card
        // is not added. Card 12 with quantity 5 becomes one more fruit lot in that pot, and the
        // other pots stay as they are.
        if (card <= 0 || quantity <= 0 || resultat_transaction_offre is not [JsonMap pot, ..]) return;

        var lots = pot.GetList("lots_a_livrer") ?? [];
        lots.Add(new JsonMap { ["type_client"] = "fruit", ["type"] = "fruit", ["num"] = card, ["quant"] = quantity });
        // Needed when the pot had no lots: the list was then created here and is not yet part of
        // the pot.
        pot["lots_a_livrer"] = lots;
    }

    /// <summary>Null for a word that does not answer a purchase.</summary>
    private static T? ReadPurchase<T>(string? status) where T : struct, Enum => TypeFromServer.GetEnum<T>(status switch
    {
        "OK" => nameof(StatusAchatOffre.success),
        "item_non_disponible" => nameof(StatusAchatCarte.offre_deja_achete),
        nameof(StatusAchatOffre.success) or nameof(StatusAchatCarte.offre_deja_achete) => null,
        _ => status,
    });

    private static bool ReadFlowers(string? status)
    {
        // Unlike an offer, a word that is not understood leaves the former status in place.
        if (ReadPurchase<StatusAchatFleur>(status) is not { } purchase) return false;

        status_achat_fleur = purchase;
        return true;
    }

    private static bool ReadPot(JsonMap shop, string? status)
    {
        if (ReadPurchase<StatusAchatPot>(status) is not { } purchase) return false;

        status_achat_pot = purchase;
        // A refused pot is still an understood answer; PaseDatas then applies the common block
        // itself.
        if (purchase != StatusAchatPot.success) return true;

        // Reset comes before the type is set, so that it cannot wipe it, and the type is in place
        // when FromDictionary reads the lots.
        From_Pots_Ouverture.Reset();
        From_Pots_Ouverture.pot_en_cours_d_ouverture = (TypePot)shop.GetInt("pot_type");
        From_Pots_Ouverture.FromDictionary(shop);
        return true;
    }

    private static bool ReadCard(JsonMap shop, string? status)
    {
        if (ReadPurchase<StatusAchatCarte>(status) is not { } purchase) return false;

        status_achat_carte = purchase;
        // "num_offre" is a position in the day's cards, counted from 0. With three cards, 2 marks
        // the last one, while 3 finds none and marks nothing, yet the purchase still counts as
        // read.
        if (purchase == StatusAchatCarte.success && ModelPaiements.CartesDuJour.ElementAtOrDefault(shop.GetInt("num_offre")) is { } card)
            card.achete = true;
        return true;
    }

    private static bool ReadShop(JsonMap shop)
    {
        ModelPaiements.FromDictionary(shop.GetDictionary("data_boutique"));
        return true;
    }

    private static bool ReadPrevalidation(JsonMap shop)
    {
        // Written only by a Reserve reply; the answer stays until the next one or Forget.
        prevalidation_promo = shop.GetString("autorise_transac");
        return true;
    }

    /// <summary>
    /// Presents the collected gems as an offre_vip delivery, so that they are read from the same
    /// fields as a bought one. Dropping the pot list keeps pots of an earlier purchase from being
    /// taken for part of it.
    /// </summary>
    private static bool ReadVipGems(int gems)
    {
        type_transaction = "offre_vip";
        nb_gem_livre = gems;
        resultat_transaction_offre = null;
        return true;
    }
}
