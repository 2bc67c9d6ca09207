/*
 * Maps the game's own numbers to text ids, and text ids to words through LocaleParser. In the
 * tables the index is the game's number and the value the text id: RARETE_CARTE[1] is 75. A
 * leading 0 fills the place of number 0 where counting starts from 1. Since ids are held and not
 * words, the tables stay valid when the language changes.
 */
namespace Pellomar.Game.Models;

/// <summary>The screens' way to the texts, and the text ids of what the game knows by number.</summary>
public static class ModelTexte
{
    public const int GARDEN_OFFERS = 676;
    public const int GARDEN_OFFER = 995;
    public const int DAILY_CARDS_TOOLTIP = 978;
    public const int OFFER_TOOLTIP = 979;

    public static readonly int[] NAVIGATION_HOME_TITRES = [.. Range(35, 5)];

    public static readonly int[] RARETE_CARTE = [0, .. Range(75, 5)];
    public static readonly int[] FICHE_INFOS_FRUIT_RARETE_CARTE = [0, .. Range(94, 5)];
    public static readonly int[] DECK_TRIS = [.. Range(84, 5)];

    /// <summary>
    /// Index 2 gives 101, 3 to 34 give 103 to 134, then 35 and 36 give 850 and 851.
    /// </summary>
    public static readonly int[] FICHE_INFOS_FRUIT_TYPE_INFO = [0, 0, 101, .. Range(103, 32), 850, 851];
    public static readonly int[] FICHE_INFOS_FRUIT_VITESSES = [.. Range(135, 5)];
    public static readonly int[] FICHE_INFOS_FRUIT_PORTEE = [.. Range(140, 4), 859];
    public static readonly int[] FICHE_INFOS_FRUIT_ZONE_DEGAT = [.. Range(144, 4)];
    public static readonly int[] FICHE_INFOS_FRUIT_ATTAQUE_TYPE = [0, .. Range(148, 5)];

    public static readonly int[] ClubTexte_Etat = [.. Range(185, 3)];
    public static readonly int[] Clube_Etat_rejoindre_bouton = [.. Range(339, 3)];
    public static readonly int[] ClubTexte_Rangs = [.. Range(342, 4)];

    public static readonly int[] Store_GemsOffers = [.. Range(589, 6)];
    public static readonly int[] Store_FlowersOffers = [.. Range(595, 3)];

    public static readonly int[] NOMS_POTS = [0, .. Range(189, 9), 888, 1019];
    /// <summary>
    /// The same array under a second name; it must stay below NOMS_POTS, as static fields are set
    /// in the order they are written.
    /// </summary>
    public static readonly int[] POTS_TITRES_TYPE = NOMS_POTS;
    public static readonly int[] NOMS_POTS_Pluriel = [0, .. Range(665, 9), 888, 1020];
    public static readonly int[] NOMS_POTS_CHAMPIONS = [0, .. Range(888, 5)];
    public static readonly int[] CHAMPION_NOM_Paliers = [.. Range(882, 5)];

    /// <summary>
    /// Numbers 3 and 4 are crossed on purpose of the ids: 3 gives 536 and 4 gives 535.
    /// </summary>
    public static readonly int[] NOMS_ARENE = [0, 533, 534, 536, 535, .. Range(537, 10)];

    public static readonly int[] NOMS_FRUITS = [0, .. Range(223, 68), 1017];
    public static readonly int[] NOMS_FRUITS_INVOQUE = NOMS_FRUITS;
    /// <summary>
    /// As long as NOMS_FRUITS, so one number serves both: 68 gives 290 there and 83 here, 69 gives
    /// 1017 and 1018.
    /// </summary>
    public static readonly int[] DESCRIPTIONS_FRUITS = [0, .. Range(359, 67), 83, 1018];

    public static readonly int[] NOMS_CHAMPIGNONS = [0, .. Range(426, 19)];
    public static readonly int[] DESCRIPTIONS_CHAMPIGNONS = [0, .. Range(445, 19)];

    public static readonly int[] NOMS_POUVOIR = [0, .. Range(464, 32)];
    public static readonly int[] DESCRIPTIONS_POUVOIR = [0, 496, 497, 854, 499, 500, 855, 502, 856, .. Range(504, 24)];
    /// <summary>
    /// Differs from DESCRIPTIONS_POUVOIR at six numbers: 3, 6, 8, 12, 16 and no others would be
    /// five, so compare entry by entry when changing either.
    /// </summary>
    public static readonly int[] DESCRIPTIONS_POUVOIR_CHAMPIS = [0, .. Range(496, 11), 857, .. Range(508, 3), 858, .. Range(512, 16)];

    /// <summary>The platform's game service, by name.</summary>
    public static readonly int NOM_GAME_SERVICE = OperatingSystem.IsAndroid() ? 684 : 683;

    public static string GetTexte(int id) => LocaleParser.GetText(id);

    /// <summary>For captions that are texts already.</summary>
    public static string GetTexte(string texte) => texte;

    private static IEnumerable<int> Range(int first, int count) => Enumerable.Range(first, count);
}
