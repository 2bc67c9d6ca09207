namespace Pellomar.Game.Util;

/// <summary>What this device remembers between runs. A test puts stores without a file here.</summary>
public static class Memoire
{
    public static SettingsStore Reglages { get; set; } = new(DataFolder.File("reglages.json"));

    public static SecretStore Secrets { get; set; } = new(DataFolder.File("secrets.json"));

    /// <summary>Forgets without touching the disk.</summary>
    public static void Reinitialiser()
    {
        Reglages = new();
        Secrets = new();
    }
}
