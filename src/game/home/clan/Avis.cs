using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>What the clan's screens say when an action has not worked.</summary>
internal static class Avis
{
    public static void Dire(string texte) => AffichageInfos.AfficheMessage(texte);

    /// <summary>True, with a word to the player, for one who has hardly played yet.</summary>
    public static bool TropNouveau()
    {
        if (ModelJoueur.partie_gagne >= PlayerLimits.WinsToJoinIn) return false;

        Dire(Textes.GagneEncoreUnePartie);
        return true;
    }

    /// <summary>The server does not know what this game knows: it starts anew.</summary>
    public static void Desaccord(Enum resultat, int erreur) => ComportementErreurs.ResetGameFromError(resultat.ToString(), erreur);

    public static ArgumentOutOfRangeException Inconnu(Enum resultae) => new(nameof(resultae), resultae, "No such answer.");
}
