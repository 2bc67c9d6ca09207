using System.Data.Common;
using System.Net;
using System.Net.Sockets;
using Pellomar.Common;
using Pellomar.Engine;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.App;

/// <summary>
/// The server inside the game. Its port is known at once; the rest starts after the first frame, or with the first request if that comes
/// earlier.
/// </summary>
internal sealed class BuiltInServer : IDisposable
{
    private readonly Socket socket = WebHost.Bind(new(IPAddress.Loopback, 0));

    /// <summary>The game's requests carry it: other users of this machine, and the pages in a browser, can reach the port too.</summary>
    private readonly string password = Accounts.NewSecret();

    private readonly Lazy<Task<(ServerCore Core, WebHost Host)>> start;

    /// <param name="options">Called on another thread: the rules take a while to read.</param>
    public BuiltInServer(Func<ServerOptions> options)
    {
        Origin = new($"http://{socket.LocalEndPoint}/");

        // On another thread: what the main one awaits goes on only between frames.
        start = new(() => Task.Run(async () =>
        {
            var settings = options();

            // The limit on new accounts is only for "serve": one can always play alone.
            var limits = settings.Rules.Numbers<LimitNumbers>("limits") with { Accounts = LimitNumbers.None.Accounts };
            var core = new ServerCore(settings with { Limits = limits });
            return (core, await WebHost.ServeAsync(core, socket, password: password));
        }));
    }

    public Uri Origin { get; }

    private Task<(ServerCore Core, WebHost Host)> Starting => start.Value;

    public void Start() => _ = Starting;

    public HttpMessageHandler NewHandler() => new AfterStart(this);

    /// <summary>Gives a player a new password. Waits for the server's start; null when that fails, or the player is not known.</summary>
    public string? RenewPassword(int player)
    {
        Task.WaitAny(Starting);
        return Starting.IsCompletedSuccessfully ? Starting.Result.Core.Transact(work => Accounts.RenewPassword(work, player)) : null;
    }

    /// <summary>Tells the player that their garden is a backup, at each login until they have answered.</summary>
    public void TellOfBackup()
    {
        var core = Starting.Result.Core;
        var (madeAt, now) = core.Transact(work => (Backup.InUse(work), work.Now));
        if (madeAt == 0) return;

        const int minute = 60;
        var age = Texte.ToCoCTimeNoSec(Math.Max(now - madeAt, minute));
        WebScreens.Current?.ShowError(
            Texts.BackupTitle,
            Texts.BackupText.Replace("{temps}", age, StringComparison.Ordinal),
            Texts.Ok,
            () => Task.Run(() => core.TryTransact("forgetting about the backup", Backup.Acknowledge)));
    }

    public void Dispose()
    {
        if (start.IsValueCreated) Task.Run(End).Wait();
        socket.Dispose();
    }

    private async Task End()
    {
        await ((Task)Starting).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (!Starting.IsCompletedSuccessfully) return;

        await Starting.Result.Host.DisposeAsync();
        Starting.Result.Core.Dispose();
    }

    private sealed class AfterStart(BuiltInServer server) : DelegatingHandler(new SocketsHttpHandler { UseProxy = false })
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            try
            {
                await server.Starting.WaitAsync(cancellationToken).ConfigureAwait(false);
            }
            catch (DataFileException error)
            {
                Log.Error(error.Message);
                throw new ServerFailure(RetourServeur.ERREUR, error.File, ListeErreurs.UNREADABLE_RULES);
            }
            catch (Exception error) when (error is InvalidDataException or DbException or IOException or UnauthorizedAccessException)
            {
                throw new ServerFailure(RetourServeur.ERREUR, error.Message, ListeErreurs.UNREADABLE_SAVE);
            }

            request.Headers.Authorization = new("Bearer", server.password);
            return await base.SendAsync(request, cancellationToken).ConfigureAwait(false);
        }
    }
}
