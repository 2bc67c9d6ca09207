using System.Text;
using Microsoft.Identity.Client.Extensions.Msal;
using Pellomar.Common;
using Pellomar.Engine;
using Pellomar.Game.Util;

namespace Pellomar.App;

/// <summary>The system's keyring, with one entry for each data folder.</summary>
/// <param name="isCapture">The game's time runs as fast as the machine can: each answer is waited for.</param>
internal sealed class SystemKeyring(string folder, bool isCapture) : IKeyring
{
    private readonly Lazy<Storage> storage = new(() =>
    {
        var entry = Vigenere.GetHashString(Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)))[..16];
        return Storage.Create(new StorageCreationPropertiesBuilder("account.keyring", folder)
            .WithMacKeyChain("Pellomar", entry)
            .WithLinuxKeyring("game.pellomar.account", "default", "Pellomar", new("game", "pellomar"), new("folder", entry))
            .Build());
    });

    private Task last = Task.CompletedTask;

    public Task<string?> Read() => Next(keyring =>
    {
        var secret = Read(keyring);
        if (secret.Length > 0) return secret;

        // A keyring that stays locked reads as an empty one. This asks the player again, who may open it now.
        keyring.VerifyPersistence();
        return Read(keyring);
    });

    public Task<bool> Write(string secret) => Next(keyring =>
    {
        keyring.VerifyPersistence();
        keyring.WriteData(Encoding.UTF8.GetBytes(secret));
        return true;
    });

    public Task Erase() => Next(keyring =>
    {
        keyring.Clear();
        return true;
    });

    private static string Read(Storage keyring) => Encoding.UTF8.GetString(keyring.ReadData());

    /// <summary>On another thread: the game goes on while the system asks the player for a password.</summary>
    private Task<T?> Next<T>(Func<Storage, T> use)
    {
        var next = last.ContinueWith(_ => Try(use), TaskScheduler.Default);
        last = next;
        if (isCapture) next.Wait();
        return next;
    }

    private T? Try<T>(Func<Storage, T> use)
    {
        try
        {
            return use(storage.Value);
        }
        // Each system fails in its own way, a missing library among them.
        catch (Exception error)
        {
            Log.Write($"[SystemKeyring] not available: {error.GetBaseException().GetType().Name}");
            return default;
        }
    }
}
