/*
 * Maps the game's own numbers to text ids and reads the texts through LocaleParser. The tables
 * hold ids, not texts, so they stay valid when the language changes; a screen takes the id at its
 * index and passes it to GetTexte.
 */
namespace Pellomar.Game.Models;

/// <summary>The screens' way to the texts, and the text ids of what the game knows by number.</summary>
public static class ModelTexte
{
    public const int OFFRES_DU_JARDIN = 676;
    public const int OFFRE_DU_JARDIN = 995;
    public const int INFOBULLE_CARTES_DU_JOUR = 978;
    public const int INFOBULLE_OFFRE = 979;

    public static readonly int[] NAVIGATION_HOME_TITRES = [.. Suite(35, 5)];

    /// <summary>
    /// The leading 0, here and in the tables below, fills index 0 so that numbers starting at 1 can
    /// be used directly. It is an id like any other: GetTexte(0) looks it up.
    /// </summary>
    public static readonly int[] RARETE_CARTE = [0, .. Suite(75, 5)];
    public static readonly int[] FICHE_INFOS_FRUIT_RARETE_CARTE = [0, .. Suite(94, 5)];
    public static readonly int[] DECK_TRIS = [.. Suite(84, 5)];

    /// <summary>
    /// From index 3 to 34 the id is the index plus 100; 35 and 36 continue at 850 and 851.
    /// </summary>
    public static readonly int[] FICHE_INFOS_FRUIT_TYPE_INFO = [0, 0, 101, .. Suite(103, 32), 850, 851];
    public static readonly int[] FICHE_INFOS_FRUIT_VITESSES = [.. Suite(135, 5)];
    /// <summary>
    /// The fifth id lies apart because 144 already begins the next table.
    /// </summary>
    public static readonly int[] FICHE_INFOS_FRUIT_PORTEE = [.. Suite(140, 4), 859];
    public static readonly int[] FICHE_INFOS_FRUIT_ZONE_DEGAT = [.. Suite(144, 4)];
    public static readonly int[] FICHE_INFOS_FRUIT_ATTAQUE_TYPE = [0, .. Suite(148, 5)];

    public static readonly int[] ClubTexte_Etat = [.. Suite(185, 3)];
    public static readonly int[] Clube_Etat_rejoindre_bouton = [.. Suite(339, 3)];
    public static readonly int[] ClubTexte_Rangs = [.. Suite(342, 4)];

    public static readonly int[] Store_GemsOffers = [.. Suite(589, 6)];
    public static readonly int[] Store_FlowersOffers = [.. Suite(595, 3)];

    public static readonly int[] NOMS_POTS = [0, .. Suite(189, 9), 888, 1019];
    /// <summary>
    /// The same array under a second name, so a write shows in both. It must stay below NOMS_POTS:
    /// static fields are set in textual order, and above it this would be null.
    /// </summary>
    public static readonly int[] POTS_TITRES_TYPE = NOMS_POTS;
    public static readonly int[] NOMS_POTS_Pluriel = [0, .. Suite(665, 9), 888, 1020];
    public static readonly int[] NOMS_POTS_CHAMPIONS = [0, .. Suite(888, 5)];
    public static readonly int[] CHAMPION_NOM_Paliers = [.. Suite(882, 5)];

    /// <summary>
    /// Ids 536 and 535 are swapped on purpose of the index: arena 3 reads 536 and arena 4 reads
    /// 535.
    /// </summary>
    public static readonly int[] NOMS_ARENE = [0, 533, 534, 536, 535, .. Suite(537, 10)];

    public static readonly int[] NOMS_FRUITS = [0, .. Suite(223, 68), 1017];
    public static readonly int[] NOMS_FRUITS_INVOQUE = NOMS_FRUITS;
    /// <summary>
    /// Runs parallel to NOMS_FRUITS, 70 entries each: 67 reads 425, 68 reads 83 and 69 reads 1018.
    /// An addition to one needs its partner in the other.
    /// </summary>
    public static readonly int[] DESCRIPTIONS_FRUITS = [0, .. Suite(359, 67), 83, 1018];

    public static readonly int[] NOMS_CHAMPIGNONS = [0, .. Suite(426, 19)];
    public static readonly int[] DESCRIPTIONS_CHAMPIGNONS = [0, .. Suite(445, 19)];

    public static readonly int[] NOMS_POUVOIR = [0, .. Suite(464, 32)];
    /// <summary>
    /// Index plus 495, except 3, 6 and 8, which have texts of their own: 854, 855 and 856.
    /// </summary>
    public static readonly int[] DESCRIPTIONS_POUVOIR = [0, 496, 497, 854, 499, 500, 855, 502, 856, .. Suite(504, 24)];
    /// <summary>
    /// The same base as the table above with other exceptions: 12 reads 857 and 16 reads 858.
    /// </summary>
    public static readonly int[] DESCRIPTIONS_POUVOIR_CHAMPIS = [0, .. Suite(496, 11), 857, .. Suite(508, 3), 858, .. Suite(512, 16)];

    /// <summary>The platform's game service, by name.</summary>
    public static readonly int NOM_GAME_SERVICE = OperatingSystem.IsAndroid() ? 684 : 683;

    /// <summary>
    /// Gives an empty text while no texts are loaded, and "!!NOT DEFINED" with the number for an id
    /// that the document lacks.
    /// </summary>
    public static string GetTexte(int id) => LocaleParser.GetText(id);

    /// <summary>For captions that are texts already.</summary>
    public static string GetTexte(string texte) => texte;

    /// <summary>
    /// The second argument is a count, not the last id: Suite(35, 5) is 35 to 39.
    /// </summary>
    private static IEnumerable<int> Suite(int premier, int nombre) => Enumerable.Range(premier, nombre);
}
