namespace Pellomar.Game.Util;

/// <summary>
/// Where the system keeps one secret for us. It may first ask the player for a password of its own, and takes one call after the other.
/// </summary>
public interface ITrousseau
{
    /// <summary>Empty when it holds none; null when it does not answer.</summary>
    Task<string?> Lire();

    /// <summary>False when it cannot keep it.</summary>
    Task<bool> Ecrire(string secret);

    Task Effacer();
}

/// <summary>What this device remembers between runs. A test puts stores without a file here.</summary>
public static class Memoire
{
    public const string FichierSecrets = "secrets.json";

    private const string fichierReglages = "reglages.json";

    public static SettingsStore Reglages { get; set; } = new(DataFolder.File(fichierReglages));

    public static SecretStore Secrets { get; set; } = new(DataFolder.File(FichierSecrets));

    /// <summary>Better than <see cref="Secrets"/>, where there is one.</summary>
    public static ITrousseau? Trousseau { get; set; }

    /// <summary>For a data folder that was chosen after the first use.</summary>
    public static void Rouvrir()
    {
        Reglages = new(DataFolder.File(fichierReglages));
        Secrets = new(DataFolder.File(FichierSecrets));
    }

    /// <summary>Tries again what could not be read.</summary>
    public static void Relire()
    {
        Reglages.Retry();
        Secrets.Retry();
    }

    /// <summary>What has not reached the disk yet, because it had time or found no room.</summary>
    public static void Enregistrer()
    {
        Reglages.Save();
        Secrets.Save();
    }

    /// <summary>Goes on with what is left of damaged files, which are set aside.</summary>
    public static void AccepterLesDegats()
    {
        Reglages.AcceptDamage();
        Secrets.AcceptDamage();
    }

    /// <summary>Forgets without touching the disk.</summary>
    public static void Reinitialiser()
    {
        Reglages = new();
        Secrets = new();
        Trousseau = null;
    }
}
