/*
 * Names the wording for servers, saving, copies, rules and similar notices, as properties that
 * look their number up on every read. Two sources serve them: ModelTexte.GetTexte, called by its
 * bare name thanks to the static using, and LocaleParser.GetRecentText.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string MatchMuetTitre => GetTexte(1101);
    public static string MatchMuetTexte => GetTexte(1102);
    public static string IndisponibleIci => GetTexte(2000);
    public static string ServeurInconnuTitre => GetTexte(2001);
    public static string ServeurInconnuTexte => GetTexte(2002);
    public static string TrousseauTitre => GetTexte(2003);
    public static string TrousseauTexte => GetTexte(2004);
    public static string SauvegardeTitre => GetTexte(2005);
    public static string SauvegardeTexte => GetTexte(2006);
    public static string QuitterLeJeu => GetTexte(2007);
    public static string JardinPourToiSeul => GetTexte(2008);
    /// <summary>
    /// The source is chosen property by property, not by a range of numbers: 2008 goes through
    /// GetTexte, 2009 and 2010 through GetRecentText. Check the call as well as the number when
    /// adding a text.
    /// </summary>
    public static string InvitationDAilleurs => LocaleParser.GetRecentText(2009);
    public static string PartageAuxNouveaux => LocaleParser.GetRecentText(2780);
    public static string DisquePlein => LocaleParser.GetRecentText(2010);
    public static string SansNouveauxTitre => LocaleParser.GetRecentText(2810);
    public static string SansNouveauxTexte => LocaleParser.GetRecentText(2811);
    public static string CopieTitre => LocaleParser.GetRecentText(2760);
    public static string CopieTexte => LocaleParser.GetRecentText(2761);
    public static string ReglesTitre => LocaleParser.GetRecentText(2762);
    public static string ReglesTexte => LocaleParser.GetRecentText(2763);
}
