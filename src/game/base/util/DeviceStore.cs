namespace Pellomar.Game.Util;

/// <summary>
/// Where the system keeps one secret for us. It may first ask the player for a password of its own, and takes one call after the other.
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

    /// <summary>Better than <see cref="Secrets"/>, where there is one.</summary>
    public static IKeyring? Keyring { get; set; }

    /// <summary>For a data folder that was chosen after the first use.</summary>
    public static void Reopen()
    {
        Settings = new(DataFolder.File(settingsFile));
        Secrets = new(DataFolder.File(SecretsFile));
    }

    /// <summary>Tries again what could not be read.</summary>
    public static void Reread()
    {
        Settings.Retry();
        Secrets.Retry();
    }

    /// <summary>What has not reached the disk yet, because it had time or found no room.</summary>
    public static void Save()
    {
        Settings.Save();
        Secrets.Save();
    }

    /// <summary>Goes on with what is left of damaged files, which are set aside.</summary>
    public static void AcceptDamage()
    {
        Settings.AcceptDamage();
        Secrets.AcceptDamage();
    }

    /// <summary>Forgets without touching the disk.</summary>
    public static void Forget()
    {
        Settings = new();
        Secrets = new();
        Keyring = null;
    }
}
