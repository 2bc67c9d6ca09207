using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>
/// The account that this device logs in with. The password lives in the keyring or in the secret store, never among the settings.
/// </summary>
public static class PreferencesJoueur
{
    private const string cleAuTrousseau = "mdp_au_trousseau";

    /// <summary>What the keyring says in this login. It may wait for the player, for minutes.</summary>
    private static Task<string?>? reponseDuTrousseau;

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

    /// <summary>The keyring's is known after <see cref="DemanderMdp"/>.</summary>
    public static string mdp
    {
        get => (AuTrousseau ? MdpDuTrousseau : Memoire.Secrets.GetString("mdp")) ?? "";
        set
        {
            if (value.Length == 0)
            {
                if (AuTrousseau) _ = Memoire.Trousseau?.Effacer();
                reponseDuTrousseau = null;
            }

            Memoire.Secrets.Set("mdp", value);
            Memoire.Secrets.Save();
            Memoire.Reglages.Set(cleAuTrousseau, false);
            Memoire.Reglages.Save();
            if (value.Length > 0 && !TrousseauRefuse) _ = ConfierAuTrousseau(value);
        }
    }

    /// <summary>There is a password, but its keyring is away: that must never read as "no account".</summary>
    public static bool MdpHorsDePortee => AuTrousseau && MdpDuTrousseau is null;

    /// <summary>The keyring answers, and has none for this data folder: the folder was moved, or comes from another computer.</summary>
    public static bool MdpPerdu => AuTrousseau && MdpDuTrousseau is "";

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

    private static string? MdpDuTrousseau => reponseDuTrousseau is { IsCompleted: true } ? reponseDuTrousseau.Result : null;

    private static bool TrousseauRefuse => reponseDuTrousseau is { IsCompleted: true } && MdpDuTrousseau is null;

    /// <summary>
    /// For each login, which waits for the answer. A question that is still open stays the only one; a "no" counts until the next login.
    /// </summary>
    public static Task DemanderMdp()
    {
        if (!AuTrousseau || Memoire.Trousseau is not { } trousseau) return Task.CompletedTask;

        if (TrousseauRefuse) reponseDuTrousseau = null;
        return reponseDuTrousseau ??= trousseau.Lire();
    }

    /// <summary>Another data folder has a password of its own there.</summary>
    public static void OublierLeTrousseau() => reponseDuTrousseau = null;

    public static void ResetAll()
    {
        Memoire.Reglages.Set("no_joueur", 0);
        mdp = "";
        ignored_game_center = "";
    }

    /// <summary>Until the keyring has it, the password stays in the secret store: the game may end before.</summary>
    private static async Task ConfierAuTrousseau(string nouveau)
    {
        if (Memoire.Trousseau is not { } trousseau || !await trousseau.Ecrire(nouveau)) return;

        // Another account may have come meanwhile.
        if (Memoire.Secrets.GetString("mdp") != nouveau) return;

        reponseDuTrousseau = Task.FromResult<string?>(nouveau);
        Memoire.Reglages.Set(cleAuTrousseau, true);
        if (!Memoire.Reglages.Save()) return;

        Memoire.Secrets.Set("mdp", "");
        Memoire.Secrets.Save();
    }
}
