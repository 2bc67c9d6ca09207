/*
 * Names the clan screens' texts and looks each up when it is read, so no wording is kept here.
 * Most need their id in the loaded document; the two on leaving a clan can fall back on the game's
 * own texts.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Texts
{
    public static string ActionImpossible => GetTexte(2410);
    public static string ClanTab => GetTexte(2411);
    public static string SearchTab => GetTexte(2412);
    public static string WriteHere => GetTexte(2413);
    public static string NoClanFound => GetTexte(2414);
    public static string OtherClans => GetTexte(2415);
    public static string EmptyChat => GetTexte(2416);
    public static string DuelVersus => GetTexte(2417);
    public static string ChooseCountry => GetTexte(2418);
    public static string NoCountries => GetTexte(2419);
    public static string DescribeClan => GetTexte(2421);
    public static string PotWithoutParticipants => GetTexte(2422);
    public static string PotByLevel => GetTexte(2423);
    public static string PotLevel => GetTexte(2424);
    public static string TheClans => GetTexte(2425);
    public static string JoinFromCups => GetTexte(2426);
    /// <summary>
    /// If the loaded document lacks 2750, the game's own is searched before "!!NOT DEFINED 2750" is
    /// shown.
    /// </summary>
    public static string LeaveClanAsLast => LocaleParser.GetRecentText(2750);
    public static string LeaveClanLosesCards => LocaleParser.GetRecentText(2751);
}
