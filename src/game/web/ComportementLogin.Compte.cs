using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Web;

public static partial class ComportementLogin
{
    /// <summary>
    /// Gives a player's account a new password, or null. Only the game's own server offers that: whoever holds its folder holds its
    /// gardens anyway, so a copy of the folder is all that a player has to keep.
    /// </summary>
    public static Func<int, string?>? RefaireMdp { get; set; }

    /// <summary>The garden is on the game's own server, which no other game can reach.</summary>
    internal static bool ChezSoi => RefaireMdp is not null;

    /// <summary>
    /// Called before the device's account is given up, since it may be another server's. True when it has led to another folder, where
    /// nothing needs to be given up.
    /// </summary>
    public static Func<bool>? ChangerDeDossier { get; set; }

    /// <summary>For a password that is missing or refused. True when the device holds one that opens its account again.</summary>
    internal static bool RetrouverLeCompte()
    {
        if (RefaireMdp?.Invoke(PreferencesJoueur.no_joueur) is not { } mdp) return false;

        PreferencesJoueur.mdp = mdp;
        return true;
    }

    /// <summary>
    /// For an account that its server does not know. A backup may bring it back, there or in this folder: only the player gives it up.
    /// </summary>
    internal static void ProposerDeRenoncer() => ProposerUnNouveauJardin(
        Textes.JardinIntrouvableTitre, RefaireMdp is null ? Textes.JardinInconnuDuServeur : AvecDossier(Textes.JardinAbsentDuDossier));

    /// <summary>
    /// False, with a word to the player, when the device's account cannot be read: a login would make a new one in its place. Its files
    /// stay as they are until the player has decided.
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
            ProposerUnNouveauJardin(Textes.CompteAbimeTitre, AvecDossier(Textes.CompteAbimeTexte));
            return false;
        }

        if (PreferencesJoueur.MdpPerdu || PreferencesJoueur.MdpHorsDePortee) RetrouverLeCompte();
        if (!PreferencesJoueur.MdpPerdu) return true;

        ProposerUnNouveauJardin(Textes.ClePerdueTitre, Textes.ClePerdueTexte);
        return false;
    }

    private static void ProposerUnNouveauJardin(string titre, string texte)
    {
        Coquille.Actuelle?.DoDeco();
        EcransDuWeb.Actuels?.Demander(
            titre, texte, oui: (Textes.NouveauJardin, RenoncerAuCompte), non: (Textes.QuitterLeJeu, Device.Quit), force: true);
    }

    private static void RenoncerAuCompte()
    {
        if (ChangerDeDossier?.Invoke() == true)
        {
            PreferencesJoueur.OublierLeTrousseau();
        }
        else
        {
            Memoire.AccepterLesDegats();
            PreferencesJoueur.ResetAll();
        }

        Recommencer();
    }

    private static void Recommencer() => Coquille.Actuelle?.ResetGame();

    private static string AvecDossier(string texte) => texte.Replace("{dossier}", Path.GetFullPath(DataFolder.Path), StringComparison.Ordinal);
}
