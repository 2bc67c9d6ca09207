/*
 * Names the texts for opening, copying and closing a web page, looked up at each read.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string PageWebTitre => GetTexte(2100);
    public static string PageWebOuverte => GetTexte(2101);
    /// <summary>
    /// This text and the next use GetRecentText, and their ids lie outside the 2100 to 2105 run.
    /// </summary>
    public static string PageWebAvertie => LocaleParser.GetRecentText(2781);
    public static string PageWebOuvrir => LocaleParser.GetRecentText(2782);
    public static string PageWebSansNavigateur => GetTexte(2102);
    public static string PageWebCopier => GetTexte(2103);
    public static string PageWebFermer => GetTexte(2104);
    public static string CopiePourPartager => GetTexte(2105);
}
