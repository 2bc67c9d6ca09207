using System.Net;
using System.Net.Sockets;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.App;

/// <summary>The server inside the game. Its port is known at once; all else starts behind the logo.</summary>
internal sealed class BuiltInServer : IDisposable
{
    private readonly Socket socket = WebHost.Bind(new(IPAddress.Loopback, 0));

    /// <summary>Other users of this machine, and the pages in a browser, reach that port too.</summary>
    private readonly string password = Accounts.NewSecret();

    private readonly Task<(ServerCore Core, WebHost Host)> starting;

    /// <param name="options">Asked for beside the main thread: the rules take their time to be read.</param>
    public BuiltInServer(Func<ServerOptions> options)
    {
        Origin = new($"http://{socket.LocalEndPoint}/");

        // Away from the main thread, whose awaited work goes on only between frames.
        starting = Task.Run(async () =>
        {
            var core = new ServerCore(options());
            return (core, await WebHost.ServeAsync(core, socket, password: password));
        });
    }

    public Uri Origin { get; }

    public HttpMessageHandler NewHandler() => new AfterStart(starting, password);

    /// <summary>Waits for the server's start. Null when that fails, or the player is not known.</summary>
    public string? RenewPassword(int player)
    {
        Task.WaitAny(starting);
        return starting.IsCompletedSuccessfully ? starting.Result.Core.Transact(work => Accounts.RenewPassword(work, player)) : null;
    }

    public void Dispose()
    {
        Task.Run(async () =>
        {
            await ((Task)starting).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (!starting.IsCompletedSuccessfully) return;

            await starting.Result.Host.DisposeAsync();
            starting.Result.Core.Dispose();
        }).Wait();
        socket.Dispose();
    }

    private sealed class AfterStart(Task starting, string password) : DelegatingHandler(new SocketsHttpHandler { UseProxy = false })
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            try
            {
                await starting.WaitAsync(cancellationToken).ConfigureAwait(false);
            }
            catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
            {
                throw new EchecServeur(RetourServeur.ERREUR, error.Message, ListeErreurs.SAUVEGARDE_ILLISIBLE);
            }

            request.Headers.Authorization = new("Bearer", password);
            return await base.SendAsync(request, cancellationToken).ConfigureAwait(false);
        }
    }
}
