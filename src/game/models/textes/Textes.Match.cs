/*
 * Names the texts shown around a match, from card hints to the waiting notice. Their ids run
 * without a gap from 2240 to 2247, each looked up when read.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string DeposeChezToi => GetTexte(2240);
    public static string DeposeChezLAdversaire => GetTexte(2241);
    public static string JoueLaCarteMontree => GetTexte(2242);
    public static string TuAsAbattu => GetTexte(2243);
    public static string TuAsPerdu => GetTexte(2244);
    public static string AttenteTitre => GetTexte(2245);
    public static string AttenteTexte => GetTexte(2246);
    public static string DuelSansPartieLibre => GetTexte(2247);
}
