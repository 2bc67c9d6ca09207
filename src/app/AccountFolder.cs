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
    private readonly ServerFolder? server;

    private AccountFolder(ServerFolder? server, FirstWindow? window)
    {
        this.server = server;
        Window = window;
    }

    /// <summary>Null for a capture or a tool, which may use the folder beside a game.</summary>
    public FirstWindow? Window { get; }

    /// <param name="address">That of somebody else's server.</param>
    /// <param name="onlyOnce">A window that plays from there already is called forward, and gets the invitation.</param>
    /// <returns>Null when there was such a window.</returns>
    public static AccountFolder? Enter(ServerAddress? address, string? invitation, bool onlyOnce)
    {
        var servers = DataFolder.File("servers");

        // An invitation does not say where it comes from, and other people are found only on a server that they share. If the player names
        // a server, no other game may have the invitation.
        if (onlyOnce && invitation is not null && address is null && FirstWindow.CallAnyIn(servers, invitation)) return null;

        var server = address is null ? null : new ServerFolder(servers, address);
        var account = new AccountFolder(server, onlyOnce ? new() : null);
        if (account.Take(server?.Find() ?? DataFolder.Path, invitation)) return account;

        if (server is not null)
        {
            WindowsConsole.Borrow();
            Log.Write("This garden is open in another window. If its server has moved, close that one first.");
        }

        return null;
    }

    /// <summary>The game logs in with this account from now on. The log comes first: it tells which files cannot be read.</summary>
    public void Open(bool isCapture)
    {
        Memoire.Trousseau = new SystemKeyring(DataFolder.Path, isCapture);
        if (server is null) return;

        ComportementLogin.RouteOuverte += server.Claim;
        ComportementLogin.ChangerDeDossier = Leave;
    }

    public void Dispose() => Window?.Dispose();

    /// <summary>Goes on in another folder when this one may hold another server's account.</summary>
    private bool Leave()
    {
        if (server?.FindForNewAccount() is not { } other) return false;

        if (!Take(other))
        {
            Device.Quit();
            return true;
        }

        Memoire.Enregistrer();
        Memoire.Rouvrir();
        Memoire.Trousseau = new SystemKeyring(other, isCapture: false);
        server.Claim();
        return true;
    }

    /// <summary>False, and nothing has changed, when another window has that folder: it comes forward.</summary>
    private bool Take(string folder, string? invitation = null)
    {
        if (Window?.Take(folder) == false)
        {
            FirstWindow.Call(folder, invitation);
            return false;
        }

        DataFolder.Path = folder;
        return true;
    }
}
