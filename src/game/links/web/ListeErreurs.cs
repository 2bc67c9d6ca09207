namespace Pellomar.Game.Web;

/// <summary>The numbers that players read to the support.</summary>
public static class ListeErreurs
{
    public const int UNDEFINED = 10001;
    public const int CLUB_TIMEOUT = 10100;
    public const int CLUB_DEPARTURE = 10120;
    public const int CLUB_PROMOTION = 10121;
    public const int CLUB_EXCLUSION = 10122;

    public const int NO_POT = 10201;
    public const int POT_ORDERABLE = 10202;
    public const int UNKNOWN_POT_STATUS = 10203;
    public const int POT_NOT_OPENABLE = 10204;
    public const int POT_NOT_ORDERABLE = 10301;

    public const int PHP__ACTION_NON_VALIDE = 10501;
    public const int PHP__JSON_DATA_ERROR = 10502;
    public const int PHP__WRONG_XML = 10503;
    public const int PHP__NO_XML_ID = 10504;
    public const int PHP__DECO = 10505;
    public const int PHP__CAS_NON_RECONNU = 10506;

    /// <summary>The server has not proved that it is the one asked for.</summary>
    public const int CERTIFICATE_REFUSED = 10601;

    /// <summary>The account's password lies in a keyring that does not answer.</summary>
    public const int NO_KEYRING = 10602;

    /// <summary>The server inside the game cannot use its database.</summary>
    public const int UNREADABLE_SAVE = 10603;

    /// <summary>Nobody answers at the server's address.</summary>
    public const int SERVER_UNREACHABLE = 10604;

    /// <summary>The server inside the game cannot read its rules.</summary>
    public const int UNREADABLE_RULES = 10605;

    /// <summary>The file that names the game's server holds no address.</summary>
    public const int NO_SERVER_ADDRESS = 10606;
}
