/*
 * Names messages on servers, saves, sharing and backups, each looked up when it is read. The first
 * ones rely on the loaded document, the later ones may also draw on the texts that come with the
 * game.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Texts
{
    public static string SilentMatchTitle => GetTexte(1101);
    public static string SilentMatchText => GetTexte(1102);
    public static string UnavailableHere => GetTexte(2000);
    public static string UnknownServerTitle => GetTexte(2001);
    public static string UnknownServerText => GetTexte(2002);
    public static string KeyringTitle => GetTexte(2003);
    public static string KeyringText => GetTexte(2004);
    public static string UnreadableSaveTitle => GetTexte(2005);
    public static string UnreadableSaveText => GetTexte(2006);
    public static string QuitGame => GetTexte(2007);
    public static string GardenNotShareable => GetTexte(2008);
    /// <summary>
    /// From here on GetRecentText is used. With texts loaded but 2009 missing, it reads and parses
    /// the game's own file at that call; with no texts loaded at all, it gives an empty string like
    /// GetTexte.
    /// </summary>
    public static string InvitationFromElsewhere => LocaleParser.GetRecentText(2009);
    public static string ShareWithNewcomers => LocaleParser.GetRecentText(2780);
    public static string DiskFull => LocaleParser.GetRecentText(2010);
    public static string NobodyNewTitle => LocaleParser.GetRecentText(2810);
    public static string NobodyNewText => LocaleParser.GetRecentText(2811);
    public static string BackupTitle => LocaleParser.GetRecentText(2760);
    public static string BackupText => LocaleParser.GetRecentText(2761);
    public static string UnreadableRulesTitle => LocaleParser.GetRecentText(2762);
    public static string UnreadableRulesText => LocaleParser.GetRecentText(2763);
    public static string NoServerAddressTitle => LocaleParser.GetRecentText(2783);
    public static string NoServerAddressText => LocaleParser.GetRecentText(2784);
}
