using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>
/// The account that this device logs in with. The password lives in the keyring or in the secret store, never among the settings.
/// </summary>
public static class PreferencesJoueur
{
    private const string cleAuTrousseau = "mdp_au_trousseau";

    private static string? mdpDuTrousseau;

    /// <summary>Another account than the stored one forgets that one first, password included.</summary>
    public static int no_joueur
    {
        get => Memoire.Reglages.GetInt("no_joueur");
        set
        {
            if (no_joueur != 0 && no_joueur != value) ResetAll();
            Memoire.Reglages.Set("no_joueur", value);
            Memoire.Reglages.Save();
        }
    }

    public static string mdp
    {
        get => (AuTrousseau ? LireTrousseau() : Memoire.Secrets.GetString("mdp")) ?? "";
        set
        {
            if (value.Length == 0 && AuTrousseau) Memoire.Trousseau?.Effacer();
            var garde = value.Length > 0 && Memoire.Trousseau?.Ecrire(value) == true;
            mdpDuTrousseau = garde ? value : null;
            Memoire.Secrets.Set("mdp", garde ? "" : value);
            Memoire.Secrets.Save();
            Memoire.Reglages.Set(cleAuTrousseau, garde);
            Memoire.Reglages.Save();
        }
    }

    /// <summary>There is a password, but its keyring is away: that must never read as "no account".</summary>
    public static bool MdpHorsDePortee => AuTrousseau && LireTrousseau() is null;

    /// <summary>The keyring answers, and has none for this data folder: the folder was moved, or comes from another computer.</summary>
    public static bool MdpPerdu => AuTrousseau && LireTrousseau() is "";

    /// <summary>The account may be in a file that cannot be opened now. A new one would take the place of its password.</summary>
    public static bool CompteHorsDePortee =>
        Memoire.Reglages.Trouble == StoreTrouble.OutOfReach || Memoire.Secrets.Trouble == StoreTrouble.OutOfReach;

    /// <summary>There may have been an account, and a damaged file has taken its number or its password.</summary>
    public static bool CompteAbime
    {
        get
        {
            var reglagesAbimes = Memoire.Reglages.Trouble == StoreTrouble.Damaged;
            var secretsAbimes = Memoire.Secrets.Trouble == StoreTrouble.Damaged;
            var aExiste = (reglagesAbimes || no_joueur > 0) && (secretsAbimes || Memoire.Secrets.Has("mdp"));
            var entier = no_joueur > 0 && (AuTrousseau || mdp.Length > 0);
            return (reglagesAbimes || secretsAbimes) && aExiste && !entier;
        }
    }

    public static string ignored_game_center
    {
        get => Memoire.Reglages.GetString("ignored_game_center");
        set
        {
            Memoire.Reglages.Set("ignored_game_center", value);
            Memoire.Reglages.Save();
        }
    }

    public static string nom_joueur => Memoire.Reglages.GetString("nom_joueur");

    /// <summary>The next login asks the server to check the push registration again.</summary>
    public static bool force_recheck_notifs_push_ios { get; set; }

    private static bool AuTrousseau => Memoire.Reglages.GetBool(cleAuTrousseau);

    public static void ResetAll()
    {
        Memoire.Reglages.Set("no_joueur", 0);
        mdp = "";
        ignored_game_center = "";
    }

    private static string? LireTrousseau() => mdpDuTrousseau ??= Memoire.Trousseau?.Lire();
}
