using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>What the clan's screens say when an action has not worked.</summary>
internal static class Notices
{
    public static void Show(string text) => AffichageInfos.AfficheMessage(text);

    /// <summary>The player has won too few matches to take part, and is told so.</summary>
    public static bool WarnIfTooNew()
    {
        if (ModelJoueur.partie_gagne >= PlayerLimits.WinsToJoinIn) return false;

        Show(Texts.WinAnotherMatch);
        return true;
    }

    /// <summary>Restarts the game: the server does not know what this game knows.</summary>
    public static void ResetGame(Enum result, int error) => ComportementErreurs.ResetGameFromError(result.ToString(), error);

    public static ArgumentOutOfRangeException UnknownResult(Enum result) => new(nameof(result), result, "No such answer.");
}
