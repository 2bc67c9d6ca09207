namespace Pellomar.Game.Models;

/// <summary>The screens' way to the texts, and the text ids of what the game knows by number.</summary>
public static class ModelTexte
{
    public const int GARDEN_OFFERS = 676;
    public const int GARDEN_OFFER = 995;
    public const int DAILY_CARDS_TOOLTIP = 978;
    public const int OFFER_TOOLTIP = 979;

    public static readonly int[] NAVIGATION_HOME_TITRES = [.. Series(35, 5)];

    public static readonly int[] RARETE_CARTE = [0, .. Series(75, 5)];
    public static readonly int[] FICHE_INFOS_FRUIT_RARETE_CARTE = [0, .. Series(94, 5)];
    public static readonly int[] DECK_TRIS = [.. Series(84, 5)];

    public static readonly int[] FICHE_INFOS_FRUIT_TYPE_INFO = [0, 0, 101, .. Series(103, 32), 850, 851];
    public static readonly int[] FICHE_INFOS_FRUIT_VITESSES = [.. Series(135, 5)];
    public static readonly int[] FICHE_INFOS_FRUIT_PORTEE = [.. Series(140, 4), 859];
    public static readonly int[] FICHE_INFOS_FRUIT_ZONE_DEGAT = [.. Series(144, 4)];
    public static readonly int[] FICHE_INFOS_FRUIT_ATTAQUE_TYPE = [0, .. Series(148, 5)];

    public static readonly int[] ClubTexte_Etat = [.. Series(185, 3)];
    public static readonly int[] Clube_Etat_rejoindre_bouton = [.. Series(339, 3)];
    public static readonly int[] ClubTexte_Rangs = [.. Series(342, 4)];

    public static readonly int[] Store_GemsOffers = [.. Series(589, 6)];
    public static readonly int[] Store_FlowersOffers = [.. Series(595, 3)];

    public static readonly int[] NOMS_POTS = [0, .. Series(189, 9), 888, 1019];
    public static readonly int[] POTS_TITRES_TYPE = NOMS_POTS;
    public static readonly int[] NOMS_POTS_Pluriel = [0, .. Series(665, 9), 888, 1020];
    public static readonly int[] NOMS_POTS_CHAMPIONS = [0, .. Series(888, 5)];
    public static readonly int[] CHAMPION_NOM_Paliers = [.. Series(882, 5)];

    public static readonly int[] NOMS_ARENE = [0, 533, 534, 536, 535, .. Series(537, 10)];

    public static readonly int[] NOMS_FRUITS = [0, .. Series(223, 68), 1017];
    public static readonly int[] NOMS_FRUITS_INVOQUE = NOMS_FRUITS;
    public static readonly int[] DESCRIPTIONS_FRUITS = [0, .. Series(359, 67), 83, 1018];

    public static readonly int[] NOMS_CHAMPIGNONS = [0, .. Series(426, 19)];
    public static readonly int[] DESCRIPTIONS_CHAMPIGNONS = [0, .. Series(445, 19)];

    public static readonly int[] NOMS_POUVOIR = [0, .. Series(464, 32)];
    public static readonly int[] DESCRIPTIONS_POUVOIR = [0, 496, 497, 854, 499, 500, 855, 502, 856, .. Series(504, 24)];
    public static readonly int[] DESCRIPTIONS_POUVOIR_CHAMPIS = [0, .. Series(496, 11), 857, .. Series(508, 3), 858, .. Series(512, 16)];

    /// <summary>The platform's game service, by name.</summary>
    public static readonly int NOM_GAME_SERVICE = OperatingSystem.IsAndroid() ? 684 : 683;

    public static string GetTexte(int id) => LocaleParser.GetText(id);

    /// <summary>For captions that are texts already.</summary>
    public static string GetTexte(string texte) => texte;

    private static IEnumerable<int> Series(int first, int count) => Enumerable.Range(first, count);
}
