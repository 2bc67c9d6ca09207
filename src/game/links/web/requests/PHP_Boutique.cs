/*
 * Builds the requests to the BOUTIQUE service: buying packs, flowers, pots and daily cards,
 * listing offers, reserving or releasing a promotion, and collecting VIP gems. The caller fills in
 * the properties before ToForm runs; ToForm then takes the base's pairs, adds its own and marks
 * the request with a ShopRequest number as service_demande. The pack purchase also keeps a result,
 * num_carte and quant_carte, which its ToForm sets.
 */
using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Models.ParamServeur.ActionsServeur;

namespace Pellomar.Game.Web;

/// <summary>Has a store's receipt validated, or buys a pack with gems.</summary>
public sealed class PHP_Boutique_AchatOffre : PHP_Base
{
    /// <summary>The cards that come on top of a pack, by its number, when the server forces them.</summary>
    private static readonly Dictionary<int, (int CardId, int Quantity)> forcedCards = new()
    {
        [22] = (FruitNom.Carottemortier, 2),
        [23] = (FruitNom.PrincesseLeechieterrestre, 2),
        [24] = (FruitNom.Ananas, 2),
        [26] = (FruitNom.PamplemousseShadock, 4),
        [27] = (FruitNom.Melongolfiere, 4),
        [28] = (FruitNom.PommeverteZeus, 4),
    };

    /// <summary>Until a reply says otherwise, the purchase reads as refused.</summary>
    public PHP_Boutique_AchatOffre() : base(BOUTIQUE) => FromValidePaiementMobile.status_achat_offre = StatusAchatOffre.achat_refuse;

    /// <summary>The product's id in the store.</summary>
    public required string id_offre { get; set; }
    /// <summary>
    /// Sent as plateforme_id. The pair goes out even when the text is empty.
    /// </summary>
    public string transaction_id { get; set; } = "";
    public decimal montant { get; set; }
    public string devise { get; set; } = "";
    public string receipt { get; set; } = "";
    /// <summary>
    /// Adds transaction_en_gems=1 when true; when false the pair is missing rather than 0.
    /// </summary>
    public bool avec_de_gems { get; set; }
    /// <summary>
    /// Set by ToForm alone, and only under FORCE_OFFRES: it reads 0 until then, and 0 again for a
    /// pack that forcedCards does not list.
    /// </summary>
    public int num_carte { get; private set; }
    public int quant_carte { get; private set; }

    public override RequestForm ToForm(int old_xml)
    {
        // The amount is written with the invariant culture, so that 4.99 does not become 4,99 on a
        // device whose language uses a decimal comma.
        var form = base.ToForm(old_xml)
            .For(ShopRequest.BuyOffer)
            .With("id_pack", id_offre)
            .With("plateforme_id", transaction_id)
            .With("montant", montant.ToString(CultureInfo.InvariantCulture))
            .With("devise", devise)
            .With("receipt", receipt);
        // With appends to this same form, so its return value can be dropped.
        if (avec_de_gems) form.With("transaction_en_gems", 1);
        if (!ModelPaiements.FORCE_OFFRES) return form;

        (num_carte, quant_carte) = forcedCards.GetValueOrDefault(ParamsBoutique.GetNumOffre(id_offre));
        // A pack that forcedCards does not list gives (0, 0) and adds no pair. Pack 26 gives a
        // quantity of 4, so quant_carte=4 goes out beside the card's number.
        return num_carte > 0 ? form.With("num_carte", num_carte).With("quant_carte", quant_carte) : form;
    }
}

public sealed class PHP_Boutique_AchatFleur() : PHP_Base(BOUTIQUE)
{
    public int num_offre_choisie { get; set; }

    public override RequestForm ToForm(int old_xml) =>
        base.ToForm(old_xml).With("num_offre_choisie", num_offre_choisie).For(ShopRequest.BuyFlowers);
}

public sealed class PHP_Boutique_AchatPot() : PHP_Base(BOUTIQUE)
{
    public int num_offre_choisie { get; set; }

    public override RequestForm ToForm(int old_xml) =>
        base.ToForm(old_xml).With("num_offre_choisie", num_offre_choisie).For(ShopRequest.BuyPot);
}

/// <summary>Buys a card of the day.</summary>
public sealed class PHP_Boutique_AchatCarte() : PHP_Base(BOUTIQUE)
{
    public int num_offre_choisie { get; set; }

    /// <summary>The flowers that are missing are paid in gems.</summary>
    public bool achete_fleurs { get; set; }

    /// <summary>
    /// The chosen number travels as num_offre_dans_le_tableau here, not as num_offre_choisie. The
    /// pair achete_fleur is sent either way, as 1 or 0.
    /// </summary>
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .With("num_offre_dans_le_tableau", num_offre_choisie)
        .For(ShopRequest.BuyDailyCard)
        .With("achete_fleur", achete_fleurs);
}

public sealed class PHP_Boutique_GetOffres() : PHP_Base(BOUTIQUE)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(ShopRequest.ListOffers);
}

/// <summary>Reserves a promotion or a card while the store is asked.</summary>
public sealed class PHP_Boutique_ValiderPromo() : PHP_Base(BOUTIQUE)
{
    public required string id_offre { get; set; }
    public required string id_promo { get; set; }
    public int num_pack { get; set; }

    /// <summary>
    /// PHP_Boutique_AnnulerPromo sends these same three pairs under Release, so a caller that may
    /// have to release keeps the values it reserved with.
    /// </summary>
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .For(ShopRequest.Reserve)
        .With("id_pack", id_offre)
        .With("ID_de_la_promo", id_promo)
        .With("num_pack_achat_promo", num_pack);
}

/// <summary>Releases a reserved promotion.</summary>
public sealed class PHP_Boutique_AnnulerPromo() : PHP_Base(BOUTIQUE)
{
    public required string id_offre { get; set; }
    public required string id_promo { get; set; }
    public int num_pack { get; set; }

    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml)
        .For(ShopRequest.Release)
        .With("id_pack", id_offre)
        .With("ID_de_la_promo", id_promo)
        .With("num_pack_achat_promo", num_pack);
}

public sealed class PHP_Boutique_LivraisonGemsVIP() : PHP_Base(BOUTIQUE)
{
    public override RequestForm ToForm(int old_xml) => base.ToForm(old_xml).For(ShopRequest.CollectVipGems);
}
