using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

public static partial class ComportementLogin
{
    /// <summary>
    /// False, with a word to the player, when the device's account cannot be read: a login would make a new one in its place. Its files
    /// stay as they are until he has decided.
    /// </summary>
    private static bool CompteLisible()
    {
        if (!PreferencesJoueur.CompteHorsDePortee && !PreferencesJoueur.CompteAbime) Memoire.AccepterLesDegats();

        if (PreferencesJoueur.CompteHorsDePortee)
        {
            Coquille.Actuelle?.DoDeco();
            EcransDuWeb.Actuels?.AfficherErreur(
                Textes.CompteIllisibleTitre, AvecDossier(Textes.CompteIllisibleTexte), Textes.ReseauBouton, Recommencer);
            return false;
        }

        if (PreferencesJoueur.CompteAbime)
        {
            Coquille.Actuelle?.DoDeco();
            EcransDuWeb.Actuels?.Demander(
                Textes.CompteAbimeTitre,
                AvecDossier(Textes.CompteAbimeTexte),
                oui: (Textes.NouveauJardin, RenoncerAuCompte),
                non: (Textes.QuitterLeJeu, Device.Quit),
                force: true);
            return false;
        }

        return true;
    }

    private static void RenoncerAuCompte()
    {
        Memoire.AccepterLesDegats();
        PreferencesJoueur.ResetAll();
        Recommencer();
    }

    private static void Recommencer() => Coquille.Actuelle?.ResetGame();

    private static string AvecDossier(string texte) => texte.Replace("{dossier}", DataFolder.Path, StringComparison.Ordinal);
}
