namespace Pellomar.Game.Web;

/// <summary>The numbers that players read to the support.</summary>
public static class ListeErreurs
{
    public const int UNDEFINED = 10001, CLUB_TIMEOUT = 10100;
}
