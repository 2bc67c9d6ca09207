/*
 * Names the texts about pots, their cards and their flowers, read by id at each access.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string PotsBonus => GetTexte(2380);
    public static string CartesDuPot => GetTexte(2381);
    public static string FleursDuPot => GetTexte(2382);
}
