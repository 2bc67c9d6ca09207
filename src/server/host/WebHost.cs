using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Pellomar.Server;

/// <summary>Puts a <see cref="ServerCore"/> on a port: its web service under "/services/", its features' endpoints beside it.</summary>
public sealed class WebHost : IAsyncDisposable
{
    public const string ServicesPath = "/services/";

    private readonly ServerCore core;
    private readonly RequestQueue requests;
    private readonly WebApplication app;
    private readonly CancellationTokenSource stopping = new();

    private WebHost(ServerCore core, Socket socket, X509Certificate2? certificate, X509Certificate2Collection? chain)
    {
        this.core = core;
        requests = new(core);
        var builder = WebApplication.CreateEmptyBuilder(new() { ContentRootPath = AppContext.BaseDirectory });
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        builder.WebHost.UseKestrelCore().UseSockets(sockets => sockets.CreateBoundListenSocket = _ => socket);
        builder.WebHost.UseKestrelHttpsConfiguration().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = Form.MaxBytes;
            kestrel.Listen(socket.LocalEndPoint!, listener =>
            {
                if (certificate is not null) listener.UseHttps(certificate, tls => tls.ServerCertificateChain = chain);
            });
        });
        app = builder.Build();
        app.UseWebSockets();
        app.Run(Serve);
    }

    /// <summary>Scheme, address and port that it listens on.</summary>
    public Uri Address => new(app.Urls.First());

    /// <summary>Takes a port, 0 for a free one, ahead of the server's start.</summary>
    public static Socket Bind(IPEndPoint endpoint) => SocketTransportOptions.CreateDefaultBoundListenSocket(endpoint);

    /// <inheritdoc cref="ServeAsync"/>
    public static Task<WebHost> StartAsync(ServerCore core, IPEndPoint endpoint, X509Certificate2? certificate = null) =>
        ServeAsync(core, Bind(endpoint), certificate);

    /// <param name="certificate">Needed for any address but this machine's own.</param>
    public static async Task<WebHost> ServeAsync(
        ServerCore core, Socket socket, X509Certificate2? certificate = null, X509Certificate2Collection? chain = null)
    {
        if (certificate is null && !IPAddress.IsLoopback(((IPEndPoint)socket.LocalEndPoint!).Address))
            throw new ArgumentException("Passwords leave this machine only under TLS: give a certificate.", nameof(certificate));

        var host = new WebHost(core, socket, certificate, chain);
        await host.app.StartAsync().ConfigureAwait(false);
        return host;
    }

    public async ValueTask DisposeAsync()
    {
        // First: the server would wait half a minute for connections that stay open.
        await stopping.CancelAsync().ConfigureAwait(false);
        await app.StopAsync(stopping.Token).ConfigureAwait(false);
        await app.DisposeAsync().ConfigureAwait(false);
        await requests.DisposeAsync().ConfigureAwait(false);
        stopping.Dispose();
    }

    private async Task Serve(HttpContext context)
    {
        using var abort = stopping.Token.Register(context.Abort);
        var path = context.Request.Path.Value ?? "/";
        if (path.StartsWith(ServicesPath, StringComparison.Ordinal) && HttpMethods.IsPost(context.Request.Method))
            await ServeScript(context, path[ServicesPath.Length..]);
        else if (core.Routes.Endpoints.GetValueOrDefault(path.TrimStart('/').Split('/')[0]) is { } endpoint)
            await endpoint(context);
        else
            context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    private async Task ServeScript(HttpContext context, string script)
    {
        var request = context.Request;
        var body = await ReadBody(request);
        var reply = body is not null && Uri.TryCreate($"{request.Scheme}://{request.Host}", UriKind.Absolute, out var origin)
            ? await requests.Ask(new(script, Form.Parse(body), origin))
            : Refusal.BadRequest("unreadable request").Reply;

        context.Response.ContentType = reply.ContentType;
        context.Response.ContentLength = reply.Body.Length;
        await context.Response.Body.WriteAsync(reply.Body);
    }

    /// <summary>Null for one that is too long, or breaks off.</summary>
    private static async Task<string?> ReadBody(HttpRequest request)
    {
        try
        {
            using var reader = new StreamReader(request.Body);
            return await reader.ReadToEndAsync();
        }
        catch (BadHttpRequestException)
        {
            return null;
        }
    }

    /// <summary>Signals belong to the program around us: the usual lifetime would swallow them.</summary>
    private sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
