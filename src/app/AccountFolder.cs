using Pellomar.Engine;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.App;

/// <summary>
/// The folder that the game plays from: it has one account, with a password in the system's keyring where there is one, and one window.
/// The account on the game's own server lies in the data folder itself, and each of the others in a <see cref="ServerFolder"/> inside it.
/// </summary>
internal sealed class AccountFolder : IDisposable
{
    private const string invitationIsTaken = "The game that is already running has the invitation.";

    /// <summary>How long a start waits for a game that may close to make room for it.</summary>
    private static readonly TimeSpan timeToClose = TimeSpan.FromSeconds(5);

    private readonly ServerFolder? server;

    private AccountFolder(ServerAddress? address, ServerFolder? server, SingleInstance? window)
    {
        this.server = server;
        Address = address;
        Window = window;
    }

    /// <summary>The server to play on; null for the game's own.</summary>
    public ServerAddress? Address { get; }

    /// <summary>Keeps other windows out of this folder. Null for a capture or a tool, which may use it while the game runs.</summary>
    public SingleInstance? Window { get; }

    /// <summary>What is wrong with <see cref="ServerAddress.FilePath"/>. The game then only says so, and plays nowhere.</summary>
    public string? Mistake { get; private init; }

    /// <param name="address">The server that the player has named, if any.</param>
    /// <param name="isSingleInstance">
    /// True to take the folder for this window alone. One that already has it comes forward instead, and gets the invitation; without an
    /// invitation, one that is disconnected makes room.
    /// </param>
    /// <returns>Null when this start must end: another window has the folder, or has taken the invitation.</returns>
    public static AccountFolder? Enter(ServerAddress? address, string? invitation, bool isSingleInstance)
    {
        var servers = DataFolder.File("servers");
        var window = isSingleInstance ? new SingleInstance() : null;

        if (window is not null && address is null)
        {
            // An invitation does not say where it comes from, and other people are found only on a server that they share. If the player
            // names a server, no other game may have the invitation.
            if (invitation is not null && SingleInstance.CallAnyIn(servers, invitation)) return End(invitationIsTaken);

            try
            {
                address = ServerAddress.ReadFile();
            }
            catch (Exception error) when (error is FormatException or IOException or UnauthorizedAccessException)
            {
                return Refuse(window, $"{ServerAddress.FilePath}: {error.Message}");
            }

            // For this start alone: the next one without an invitation plays on the game's own server again, so nobody gets stuck with one
            // that is gone.
            if (address is null && invitation is not null && ServerFolder.LastPlayed(servers) is { } last && window.Take(DataFolder.Path))
                address = last;
        }

        var server = address is null ? null : new ServerFolder(servers, address);
        var account = new AccountFolder(address, server, window);
        var folder = server?.Find() ?? DataFolder.Path;
        if (account.Take(folder)) return account;

        var isHeard = SingleInstance.Call(folder, invitation);
        if (isHeard && invitation is not null) return End(invitationIsTaken);
        if (isHeard && SpinWait.SpinUntil(() => SingleInstance.IsMakingRoom(folder) && account.Take(folder), timeToClose)) return account;

        return End(server is null
            ? "The game is already running, in another window."
            : "This garden is open in another window. If its server has moved, close that one first.");
    }

    /// <summary>The game logs in with this account from now on. Open the log first: it tells which files cannot be read.</summary>
    public void Open(bool isCapture)
    {
        DeviceStore.Keyring = new SystemKeyring(DataFolder.Path, isCapture);
        if (server is null) return;

        ComportementLogin.RequestsAllowed += server.Claim;
        ComportementLogin.ChangeFolder = Leave;
    }

    public void Dispose() => Window?.Dispose();

    /// <summary>Says what is wrong in a window, or only in the console while the player's own garden is open in another one.</summary>
    private static AccountFolder? Refuse(SingleInstance window, string mistake) =>
        window.Take(DataFolder.Path) ? new(null, null, window) { Mistake = mistake } : End(mistake);

    /// <summary>Says why this start goes no further.</summary>
    private static AccountFolder? End(string reason)
    {
        WindowsConsole.Attach();
        Log.Write(reason);
        return null;
    }

    /// <summary>Goes on in another folder when this one may hold another server's account.</summary>
    private bool Leave()
    {
        if (server is null) return false;

        string? other;
        try
        {
            other = server.FindForNewAccount();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The game starts again in this folder, with the same question for the player.
            Log.Warn($"[AccountFolder] no folder for a new account: {error.Message}");
            return true;
        }

        if (other is null) return false;

        if (!Take(other))
        {
            SingleInstance.Call(other, link: null);
            Device.Quit();
            return true;
        }

        DeviceStore.Save();
        DeviceStore.Reopen();
        DeviceStore.Keyring = new SystemKeyring(other, isCapture: false);
        server.Claim();
        return true;
    }

    /// <summary>Makes this the data folder. False, and nothing has changed, when another window has it.</summary>
    private bool Take(string folder)
    {
        if (Window?.Take(folder) == false) return false;

        DataFolder.Path = folder;
        return true;
    }
}
