using Pellomar.Game.Models;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.App;

/// <summary>Tells the game where its server is.</summary>
internal static class ServerLink
{
    /// <param name="isCapture">The game's time runs as fast as the machine can: every reply would come too late unless it is waited
    /// for.</param>
    public static void Connect(Uri origin, Func<HttpMessageHandler> handler, bool isCapture)
    {
        ParamServeur.SetURLBase(new Uri(origin, WebHost.ServicesPath).AbsoluteUri);
        ControllerExternalData.CreateHandler = isCapture ? () => new Waiting(handler()) : handler;
    }

    private sealed class Waiting(HttpMessageHandler inner) : DelegatingHandler(inner)
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            if (!request.RequestUri!.AbsolutePath.StartsWith(WebHost.ServicesPath, StringComparison.Ordinal))
                return base.SendAsync(request, cancellationToken);

            return Task.FromResult(Task.Run(async () =>
            {
                var response = await base.SendAsync(request, cancellationToken);
                await response.Content.LoadIntoBufferAsync(ControllerExternalData.LongestReply, cancellationToken);
                return response;
            }, cancellationToken).GetAwaiter().GetResult());
        }
    }
}
