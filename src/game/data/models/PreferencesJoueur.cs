using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>
/// The account that this device logs in with. The password lives in the keyring or in the secret store, never among the settings.
/// </summary>
public static class PreferencesJoueur
{
    private const string inKeyringKey = "mdp_au_trousseau";

    /// <summary>What the keyring says in this login. It may wait for the player, for minutes.</summary>
    private static Task<string?>? keyringReply;

    /// <summary>The account's number. Before another one is stored, the old account is forgotten, password included.</summary>
    public static int no_joueur
    {
        get => DeviceStore.Settings.GetInt("no_joueur");
        set
        {
            if (no_joueur != 0 && no_joueur != value) ResetAll();
            DeviceStore.Settings.Set("no_joueur", value);
            DeviceStore.Settings.Save();
        }
    }

    /// <summary>The account's password. One in the keyring is known only after <see cref="RequestPassword"/>.</summary>
    public static string mdp
    {
        get => (IsInKeyring ? KeyringPassword : DeviceStore.Secrets.GetString("mdp")) ?? "";
        set
        {
            if (value.Length == 0)
            {
                if (IsInKeyring) _ = DeviceStore.Keyring?.Erase();
                keyringReply = null;
            }

            DeviceStore.Secrets.Set("mdp", value);
            DeviceStore.Secrets.Save();
            DeviceStore.Settings.Set(inKeyringKey, false);
            DeviceStore.Settings.Save();
            if (value.Length > 0 && !HasKeyringRefused) _ = StoreInKeyring(value);
        }
    }

    /// <summary>There is a password, but its keyring is away: that must never read as "no account".</summary>
    public static bool IsPasswordOutOfReach => IsInKeyring && KeyringPassword is null;

    /// <summary>The keyring answers, and has none for this data folder: the folder was moved, or comes from another computer.</summary>
    public static bool IsPasswordLost => IsInKeyring && KeyringPassword is "";

    /// <summary>
    /// The account may be in a file that cannot be opened now. A new one would take the place of its password, or could not be kept.
    /// </summary>
    public static bool IsAccountOutOfReach =>
        (DeviceStore.Settings.Trouble == StoreTrouble.OutOfReach || DeviceStore.Secrets.Trouble == StoreTrouble.OutOfReach) && !IsComplete;

    /// <summary>There may have been an account, and a damaged file has taken its number or its password.</summary>
    public static bool IsAccountDamaged
    {
        get
        {
            var areSettingsDamaged = DeviceStore.Settings.Trouble == StoreTrouble.Damaged;
            var areSecretsDamaged = DeviceStore.Secrets.Trouble == StoreTrouble.Damaged;
            var hasExisted = (areSettingsDamaged || no_joueur > 0) && (areSecretsDamaged || DeviceStore.Secrets.Has("mdp"));
            return (areSettingsDamaged || areSecretsDamaged) && hasExisted && !IsComplete;
        }
    }

    public static string ignored_game_center
    {
        get => DeviceStore.Settings.GetString("ignored_game_center");
        set
        {
            DeviceStore.Settings.Set("ignored_game_center", value);
            DeviceStore.Settings.Save();
        }
    }

    public static string nom_joueur => DeviceStore.Settings.GetString("nom_joueur");

    /// <summary>The next login asks the server to check the push registration again.</summary>
    public static bool force_recheck_notifs_push_ios { get; set; }

    /// <summary>The account's number is known, and so is its password or the keyring that has it.</summary>
    private static bool IsComplete => no_joueur > 0 && (IsInKeyring || mdp.Length > 0);

    private static bool IsInKeyring => DeviceStore.Settings.GetBool(inKeyringKey);

    private static string? KeyringPassword => keyringReply is { IsCompleted: true } ? keyringReply.Result : null;

    private static bool HasKeyringRefused => keyringReply is { IsCompleted: true } && KeyringPassword is null;

    /// <summary>
    /// Asks the keyring for the password; each login waits for the answer. An open question is not asked twice, and a refusal counts until
    /// the next login.
    /// </summary>
    public static Task RequestPassword()
    {
        if (!IsInKeyring || DeviceStore.Keyring is not { } keyring) return Task.CompletedTask;

        if (HasKeyringRefused) keyringReply = null;
        return keyringReply ??= keyring.Read();
    }

    /// <summary>Forgets the keyring's answer: another data folder has a password of its own there.</summary>
    public static void ForgetKeyring() => keyringReply = null;

    public static void ResetAll()
    {
        DeviceStore.Settings.Set("no_joueur", 0);
        mdp = "";
        ignored_game_center = "";
    }

    /// <summary>Until the keyring has it, the password stays in the secret store: the game may end before.</summary>
    private static async Task StoreInKeyring(string newPassword)
    {
        if (DeviceStore.Keyring is not { } keyring || !await keyring.Write(newPassword)) return;

        // Another account may have come meanwhile.
        if (DeviceStore.Secrets.GetString("mdp") != newPassword) return;

        keyringReply = Task.FromResult<string?>(newPassword);
        DeviceStore.Settings.Set(inKeyringKey, true);
        if (!DeviceStore.Settings.Save()) return;

        DeviceStore.Secrets.Set("mdp", "");
        DeviceStore.Secrets.Save();
    }
}
