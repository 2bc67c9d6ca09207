using System.Text;
using Microsoft.Identity.Client.Extensions.Msal;
using Pellomar.Common;
using Pellomar.Engine;
using Pellomar.Game.Util;

namespace Pellomar.App;

/// <summary>The system's keyring, with one entry for each data folder.</summary>
internal sealed class SystemKeyring(string folder) : ITrousseau
{
    private readonly Lazy<Storage> storage = new(() =>
    {
        var entry = Vigenere.GetHashString(Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)))[..16];
        return Storage.Create(new StorageCreationPropertiesBuilder("account.keyring", folder)
            .WithMacKeyChain("Pellomar", entry)
            .WithLinuxKeyring("game.pellomar.account", "default", "Pellomar", new("game", "pellomar"), new("folder", entry))
            .Build());
    });

    public string? Lire()
    {
        string? secret = null;
        var worked = Try(keyring =>
        {
            secret = Encoding.UTF8.GetString(keyring.ReadData());

            // A keyring that stays locked reads as an empty one.
            if (secret.Length == 0) keyring.VerifyPersistence();
        });
        return worked ? secret : null;
    }

    public bool Ecrire(string secret) => Try(keyring =>
    {
        keyring.VerifyPersistence();
        keyring.WriteData(Encoding.UTF8.GetBytes(secret));
    });

    public void Effacer() => Try(keyring => keyring.Clear());

    private bool Try(Action<Storage> use)
    {
        try
        {
            use(storage.Value);
            return true;
        }
        // Each system fails in its own way, a missing library among them.
        catch (Exception error)
        {
            Log.Write($"[SystemKeyring] not available: {error.GetBaseException().GetType().Name}");
            return false;
        }
    }
}
