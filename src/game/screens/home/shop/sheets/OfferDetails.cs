using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Shop;

/// <summary>The list of what the running offers give.</summary>
public static class OfferDetails
{
    /// <param name="choice">A promotion's id and the place of one of its packs; a negative place for everything.</param>
    public static string Format((string Promo, int Pack) choice)
    {
        var promos = ModelPaiements.OffresPromo.Where(IsInProgress).Select(promo => Promotion(promo, choice));
        var cards = ModelPaiements.OffreNouvelleCarte.Concat(ModelPaiements.OffreDecouverteDeCarte).Where(IsInProgress).ToList();
        return string.Concat(promos) + (choice.Pack < 0 && cards.Count > 0 ? Discoveries(cards) : "");
    }

    private static bool IsInProgress(LimitedOffer offer) => ModelPrincipal.GetTempsRestantTo(offer.echeance) > 0;

    private static string Promotion(ModelOffrePromo promo, (string Promo, int Pack) choice)
    {
        if (choice.Pack >= 0 && promo.ID_de_promo != choice.Promo) return "";

        var title = TextPresets.Colorize($"<uppercase>{Wording.Title(promo)} </uppercase>:", Palette.Gain);
        return title + (choice.Pack, promo.Offres) switch
        {
            ( >= 0, var packs) => choice.Pack < packs.Count ? $"<br>{Rows(packs[choice.Pack], "   ")}<br>" : "",
            (_, [var single]) => $"<br>{Rows(single, "   ")}<br>",
            (_, { Count: 3 } packs) => string.Concat(packs.Select((pack, i) => pack.actif ? Numbered(pack, i + 1) : "")) + "<br>",
            _ => "",
        };
    }

    private static string Numbered(ModelOffreGems pack, int number) =>
        $"<br>   {Textes.OfferNumber.With("nb", number)} :<br>{Rows(pack, "     ")}";

    private static string Rows(ModelOffreGems pack, string indent)
    {
        (int Count, string Name)[] items =
        [
            (pack.droplets, Textes.ShopFlowers),
            (pack.gems, Textes.ShopGems),
            (pack.pot_quant, $"x {Wording.Pot(pack.pot_type, pack.pot_quant)}"),
        ];
        return string.Concat(items.Where(item => item.Count > 0).Select(item => $"{indent}• {TextPresets.Number(item.Count)} {item.Name}<br>"));
    }

    private static string Discoveries(List<ModelOffreDecouverteCarte> cards) =>
        $"{TextPresets.Colorize(Textes.ADecouvrir, Palette.Gain)}<br>   {Textes.OneOfTheseCards}<br>"
        + string.Concat(cards.Select(card => $"     • {Wording.Card(card.carte_id)} ({Wording.Times(card.carte_quant)})<br>"));
}
