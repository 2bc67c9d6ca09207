/*
 * Names the texts around opening a web page or copying to share, looked up at each read.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Texts
{
    public static string WebPageTitle => GetTexte(2100);
    public static string WebPageOpened => GetTexte(2101);
    /// <summary>
    /// This text and the next may be missing from the loaded document; the game's own then supplies
    /// them.
    /// </summary>
    public static string WebPageWarning => LocaleParser.GetRecentText(2781);
    public static string WebPageOpen => LocaleParser.GetRecentText(2782);
    public static string WebPageWithoutBrowser => GetTexte(2102);
    public static string WebPageCopy => GetTexte(2103);
    public static string WebPageClose => GetTexte(2104);
    public static string CopiedToShare => GetTexte(2105);
}
