/*
 * Builds the marked-up text that lists what the running offers contain. Format keeps the offers
 * with time left, then writes either one chosen pack or, for a negative place, all running
 * promotions followed by the discovery cards. Each promotion goes through FormatPromotion, which
 * picks a layout by its number of packs and leaves the rows to FormatRows.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>The list of what the running offers give.</summary>
public static class OfferDetails
{
    /// <param name="choice">A promotion's id and the place of one of its packs; a negative place for everything.</param>
    public static string Format((string Promo, int Pack) choice)
    {
        var promos = ModelPaiements.OffresPromo.Where(IsInProgress).Select(promo => FormatPromotion(promo, choice));
        var cards = ModelPaiements.OffreNouvelleCarte.Concat(ModelPaiements.OffreDecouverteDeCarte).Where(IsInProgress).ToList();
        return string.Concat(promos) + (choice.Pack < 0 && cards.Count > 0 ? FormatDiscoveries(cards) : "");
    }

    /// <summary>
    /// An offer whose remaining time is exactly 0 is already over.
    /// </summary>
    private static bool IsInProgress(LimitedOffer offer) => ModelPrincipal.GetTempsRestantTo(offer.echeance) > 0;

    private static string FormatPromotion(ModelOffrePromo promo, (string Promo, int Pack) choice)
    {
        // The id only matters when a pack is chosen; with a negative place each promotion passes.
        if (choice.Pack >= 0 && promo.ID_de_promo != choice.Promo) return "";

        var title = TextPresets.Colorize($"<uppercase>{Wording.Title(promo)} </uppercase>:", Palette.Gain);
        // The switch binds tighter than the plus, so the title stays even when an arm gives an
        // empty string, as for a place past the last pack. Among three packs an inactive one is
        // skipped without renumbering: if the second is inactive, 1 and 3 are shown.
        return title + (choice.Pack, promo.Offres) switch
        {
            ( >= 0, var packs) => choice.Pack < packs.Count ? $"<br>{FormatRows(packs[choice.Pack], "   ")}<br>" : "",
            (_, [var single]) => $"<br>{FormatRows(single, "   ")}<br>",
            (_, { Count: 3 } packs) => string.Concat(packs.Select((pack, i) => pack.actif ? FormatNumbered(pack, i + 1) : "")) + "<br>",
            _ => "",
        };
    }

    private static string FormatNumbered(ModelOffreGems pack, int number) =>
        $"<br>   {Texts.OfferNumber.With("nb", number)} :<br>{FormatRows(pack, "     ")}";

    private static string FormatRows(ModelOffreGems pack, string indent)
    {
        (int Count, string Name)[] items =
        [
            (pack.droplets, Texts.ShopFlowers),
            (pack.gems, Texts.ShopGems),
            (pack.pot_quant, $"x {Wording.Pot(pack.pot_type, pack.pot_quant)}"),
        ];
        // Contents with a count of 0 get no row.
        return string.Concat(items.Where(item => item.Count > 0).Select(item => $"{indent}• {TextPresets.Number(item.Count)} {item.Name}<br>"));
    }

    private static string FormatDiscoveries(List<ModelOffreDecouverteCarte> cards) =>
        $"{TextPresets.Colorize(Texts.ToDiscover, Palette.Gain)}<br>   {Texts.OneOfTheseCards}<br>"
        + string.Concat(cards.Select(card => $"     • {Wording.Card(card.carte_id)} ({TextPresets.Times(card.carte_quant)})<br>"));
}
