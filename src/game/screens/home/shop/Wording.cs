using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>How the shop names things and amounts.</summary>
public static class Wording
{
    public static string Gems(int count) => $"{TextPresets.Number(count)} {Icons.InText(Icons.Gem)}";

    public static string Flowers(int count) => $"{TextPresets.Number(count)} {Icons.InText(Icons.Flower)}";

    /// <summary>What a pack is worth, such as "x2.5": with a point in every language.</summary>
    public static string Value(int tenths) => FormattableString.Invariant($"x{tenths / 10m:0.#}");

    public static string Pot(TypePot type, int count = 1) =>
        Pick(count < 2 ? ModelTexte.NOMS_POTS : ModelTexte.NOMS_POTS_Pluriel, (int)type);

    public static string Card(int number, bool isMushroom = false) =>
        Pick(isMushroom ? ModelTexte.NOMS_CHAMPIGNONS : ModelTexte.NOMS_FRUITS, number);

    public static string Rarity(TypeCarte rarity) => Pick(ModelTexte.FICHE_INFOS_FRUIT_RARETE_CARTE, (int)rarity);

    public static string Title(ModelOffrePromo promo, bool singular = false) =>
        ModelTexte.GetTexte(singular ? promo.info_visuelle.text_singulier : promo.info_visuelle.texte)
            .With("ID_de_la_promo", promo.ID_de_promo);

    /// <summary>All that a pack holds, over its price.</summary>
    public static string Price(ModelOffreGems pack) =>
        (pack.droplets > 0 ? $"{Flowers(pack.droplets)} + " : "")
        + (pack.gems > 0 ? $"{Gems(pack.gems)} " : "")
        + $"+ {TextPresets.Number(pack.pot_quant)} {Pot(pack.pot_type, pack.pot_quant)}<br><size=155%>{pack.prix}";

    /// <summary>The text at that place of a table; empty beyond it, for the place comes from the server.</summary>
    public static string Pick(int[] texts, int place) => texts.ElementAtOrDefault(place) is > 0 and var id ? ModelTexte.GetTexte(id) : "";
}
