/*
 * Names the texts 2240 to 2247 for a match; each read asks LocaleParser again, which gives an
 * empty string as long as no texts are loaded.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Texts
{
    public static string DropOnYourFloor => GetTexte(2240);
    public static string DropOnOpponentFloor => GetTexte(2241);
    public static string PlayTheShownCard => GetTexte(2242);
    public static string YouKnockedDown => GetTexte(2243);
    public static string YouLost => GetTexte(2244);
    public static string WaitingTitle => GetTexte(2245);
    public static string WaitingText => GetTexte(2246);
    public static string DuelWithoutFreeMatch => GetTexte(2247);
}
