using Pellomar.Engine;
using Pellomar.Game.Util;

namespace Pellomar.App;

/// <summary>
/// The data folder for somebody else's server. Each lists the addresses at which its account was let in, with their fingerprints: a server
/// that has moved is found again, and another one at the old address gets a folder of its own.
/// </summary>
/// <param name="parent">Holds the folders of all servers.</param>
public sealed class ServerFolder(string parent, ServerAddress server)
{
    private const string listName = "addresses.txt";

    // A folder may be closed to us, after a start as another user: it stops no other server's game.
    private static readonly EnumerationOptions readable = new() { IgnoreInaccessible = true };

    /// <summary>The server that was played last. Null when there was none, or its list is damaged.</summary>
    public static ServerAddress? LastPlayed(string parent)
    {
        try
        {
            return Folders(parent).FirstOrDefault() is { } folder ? ServerAddress.Parse(Addresses(folder, mustKnow: true)[0]) : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    /// <summary>Where a start looks for its account.</summary>
    public string Find()
    {
        if (Folders(parent).FirstOrDefault(folder => Addresses(folder).Contains($"{server}")) is { } known) return known;

        // An account without a list is older than the lists, or its list found no room on the disk. Where either it or the server has no
        // fingerprint, the name decides.
        return Named().TakeWhile(HasAccount).FirstOrDefault(folder => server.Fingerprint is null || !Addresses(folder).Any(HasFingerprint))
            ?? FindOther();
    }

    /// <summary>
    /// The folder for a new account, which must not take the place of another server's. Null when the folder in use is this server's own.
    /// </summary>
    public string? FindForNewAccount() =>
        Addresses(DataFolder.Path, mustKnow: true).Any(IsOurs) ? null : FindOther(except: DataFolder.Path);

    /// <summary>The folder in use is this server's from now on.</summary>
    public void Claim()
    {
        try
        {
            // Written at each login: the file's time tells which of several folders was used last.
            var others = ReadList(DataFolder.Path).Where(address => address != $"{server}");
            Files.WriteAtomically(DataFolder.File(listName), string.Join('\n', [$"{server}", .. others]));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"[ServerFolder] this account will not be found when its server has moved: {error.Message}");
        }
    }

    private static bool HasAccount(string folder) =>
        Files.IsThere(folder) && Directory.EnumerateFiles(folder, DeviceStore.SecretsFile + "*", readable).Any();

    /// <param name="mustKnow">Throws when the list cannot be read just now. One that is closed to us is another user's.</param>
    private static string[] Addresses(string folder, bool mustKnow = false)
    {
        try
        {
            return ReadList(folder);
        }
        catch (Exception error) when (error is UnauthorizedAccessException || (error is IOException && !mustKnow))
        {
            return [];
        }
    }

    private static string[] ReadList(string folder)
    {
        var list = Path.Combine(folder, listName);
        return Files.IsThere(list) ? File.ReadAllLines(list) : [];
    }

    private static bool HasFingerprint(string address) => address.Contains('@', StringComparison.Ordinal);

    private bool IsOurs(string address) =>
        server.Fingerprint is null ? address == $"{server}" : address.Contains($"/{server.Fingerprint}@", StringComparison.Ordinal);

    /// <summary>The one that was used last comes first.</summary>
    private static IEnumerable<string> Folders(string parent, bool mustKnow = false) => Files.IsThere(parent)
        ? Directory.GetDirectories(parent).Where(folder => Addresses(folder, mustKnow) is not [])
            .OrderByDescending(folder => File.GetLastWriteTimeUtc(Path.Combine(folder, listName)))
        : [];

    /// <summary>The folder that this server had at another address, otherwise a new one.</summary>
    /// <param name="except">The folder in use, which is never chosen: it may look free when its password is in the keyring, or lost.</param>
    private string FindOther(string? except = null)
    {
        var folders = Folders(parent, mustKnow: true);
        if (folders.FirstOrDefault(folder => Addresses(folder, mustKnow: true).Any(IsOurs)) is { } moved) return moved;

        return Named().First(free => free != except && !HasAccount(free) && Addresses(free) is []);
    }

    /// <summary>The folders named after the server's address: the plain name, then with _2, _3 and so on, without end.</summary>
    private IEnumerable<string> Named()
    {
        var named = Path.Combine(parent, server.FolderName);
        yield return named;
        for (var number = 2; ; number++) yield return FormattableString.Invariant($"{named}_{number}");
    }
}
