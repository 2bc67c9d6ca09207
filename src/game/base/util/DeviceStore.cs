namespace Pellomar.Game.Util;

/// <summary>
/// Where the system keeps one secret for us. Calls are served one after the other, and may wait while it asks the player for a password.
/// </summary>
public interface IKeyring
{
    /// <summary>Empty when it holds none; null when it does not answer.</summary>
    Task<string?> Read();

    /// <summary>False when it cannot keep it.</summary>
    Task<bool> Write(string secret);

    Task Erase();
}

/// <summary>What this device remembers between runs. A test puts stores without a file here.</summary>
public static class DeviceStore
{
    public const string SecretsFile = "secrets.json";

    private const string settingsFile = "reglages.json";

    public static SettingsStore Settings { get; set; } = new(DataFolder.File(settingsFile));

    public static SecretStore Secrets { get; set; } = new(DataFolder.File(SecretsFile));

    /// <summary>The system's keyring, which keeps the account's password in place of <see cref="Secrets"/>; null without one.</summary>
    public static IKeyring? Keyring { get; set; }

    /// <summary>Opens both stores anew: for a data folder that was chosen after their first use.</summary>
    public static void Reopen()
    {
        Settings = new(DataFolder.File(settingsFile));
        Secrets = new(DataFolder.File(SecretsFile));
    }

    /// <summary>Reads again any store that could not be read.</summary>
    public static void Retry()
    {
        Settings.Retry();
        Secrets.Retry();
    }

    /// <summary>Writes what has not reached the disk yet, because it could wait or found no room.</summary>
    public static void Save()
    {
        // Twice: this may be the game's last save, and no later one would make up for a fault of a moment.
        if (!Settings.Save()) Settings.Save();
        if (!Secrets.Save()) Secrets.Save();
    }

    /// <summary>Goes on with what is left of damaged files, which are set aside.</summary>
    public static void AcceptDamage()
    {
        Settings.AcceptDamage();
        Secrets.AcceptDamage();
    }

    /// <summary>Replaces both stores by empty ones without a file: whatever is set from then on stays in memory.</summary>
    public static void Forget()
    {
        Settings = new();
        Secrets = new();
        Keyring = null;
    }
}
