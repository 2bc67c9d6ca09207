/*
 * Names the clan texts: tabs, search, chat, countries and clan pots. The properties keep no state
 * and are safe to read before texts are loaded, when GetTexte gives an empty string.
 */
using static Pellomar.Game.Models.ModelTexte;

namespace Pellomar.Game.Models;

public static partial class Textes
{
    public static string ActionImpossible => GetTexte(2410);
    public static string OngletClan => GetTexte(2411);
    public static string OngletRecherche => GetTexte(2412);
    public static string EcrisIci => GetTexte(2413);
    public static string AucunClanTrouve => GetTexte(2414);
    public static string AutresClans => GetTexte(2415);
    public static string ChatVide => GetTexte(2416);
    public static string DuelContre => GetTexte(2417);
    public static string ChoisirUnPays => GetTexte(2418);
    public static string AucunPays => GetTexte(2419);
    /// <summary>
    /// Id 2420 is not used here, so an id cannot be worked out from a property's position.
    /// </summary>
    public static string ClanDecrire => GetTexte(2421);
    public static string PotSansParticipant => GetTexte(2422);
    public static string PotParNiveau => GetTexte(2423);
    public static string PotNiveau => GetTexte(2424);
    public static string LesClans => GetTexte(2425);
    public static string RejoindreDesCoupes => GetTexte(2426);
    /// <summary>
    /// This text and the next go through GetRecentText of LocaleParser, not through GetTexte.
    /// </summary>
    public static string QuitterClanDernier => LocaleParser.GetRecentText(2750);
    public static string QuitterClanCartes => LocaleParser.GetRecentText(2751);
}
