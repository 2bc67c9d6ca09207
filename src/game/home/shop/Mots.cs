using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>How the shop names things and amounts.</summary>
public static class Mots
{
    public static string Fois(int nombre) => $"x{Typo.Nombre(nombre)}";

    public static string Gemmes(int nombre) => $"{Typo.Nombre(nombre)} {Icones.DansLeTexte(Icones.Gemme)}";

    public static string Fleurs(int nombre) => $"{Typo.Nombre(nombre)} {Icones.DansLeTexte(Icones.Fleur)}";

    /// <summary>With a point, in every language.</summary>
    public static string Valeur(int dixiemes) => FormattableString.Invariant($"x{dixiemes / 10m:0.#}");

    public static string Pot(TypePot type, int nombre = 1) =>
        Dans(nombre < 2 ? ModelTexte.NOMS_POTS : ModelTexte.NOMS_POTS_Pluriel, (int)type);

    public static string Carte(int numero, bool isChampi = false) =>
        Dans(isChampi ? ModelTexte.NOMS_CHAMPIGNONS : ModelTexte.NOMS_FRUITS, numero);

    public static string Rarete(TypeCarte rarete) => Dans(ModelTexte.FICHE_INFOS_FRUIT_RARETE_CARTE, (int)rarete);

    public static string Titre(ModelOffrePromo promo, bool singulier = false) =>
        ModelTexte.GetTexte(singulier ? promo.info_visuelle.text_singulier : promo.info_visuelle.texte)
            .Avec("ID_de_la_promo", promo.ID_de_promo);

    /// <summary>All that a pack holds, over its price.</summary>
    public static string Prix(ModelOffreGems pack) =>
        (pack.droplets > 0 ? $"{Fleurs(pack.droplets)} + " : "")
        + (pack.gems > 0 ? $"{Gemmes(pack.gems)} " : "")
        + $"+ {Typo.Nombre(pack.pot_quant)} {Pot(pack.pot_type, pack.pot_quant)}<br><size=155%>{pack.prix}";

    /// <summary>The text at that place of a table; empty beyond it, for the place comes from the server.</summary>
    public static string Dans(int[] textes, int place) => textes.ElementAtOrDefault(place) is > 0 and var id ? ModelTexte.GetTexte(id) : "";
}
