using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using HttpProtocols = Microsoft.AspNetCore.Server.Kestrel.Core.HttpProtocols;

namespace Pellomar.Server;

/// <summary>Puts a <see cref="ServerCore"/> on a port: its web service under "/services/", the master and the pages beside it.</summary>
public sealed class WebHost : IAsyncDisposable
{
    public const string ServicesPath = "/services/";

    private readonly ServerCore core;
    private readonly string? password;
    private readonly RequestQueue requests;
    private readonly SocketIOEndpoint master;
    private readonly WebApplication app;
    private readonly CancellationTokenSource stopping = new();

    private WebHost(ServerCore core, Socket socket, X509Certificate2? certificate, CertificateFiles? files, string? password)
    {
        this.core = core;
        this.password = password;
        requests = new(core);
        master = new(core.Get<Master>(), core.Limits, core.Options.Clock);
        var builder = WebApplication.CreateEmptyBuilder(new() { ContentRootPath = AppContext.BaseDirectory });
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        builder.WebHost.UseKestrelCore().UseSockets(sockets =>
        {
            sockets.CreateBoundListenSocket = _ => socket;

            // What each connection may send ahead of its answers is held in memory.
            sockets.MaxReadBufferSize = Form.MaxBytes;
        });
        builder.WebHost.UseKestrelHttpsConfiguration().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = Form.MaxBytes;
            kestrel.Listen(socket.LocalEndPoint!, listener =>
            {
                // With one request at a time on each, the bound on connections holds for requests too.
                listener.Protocols = HttpProtocols.Http1;
                listener.Use(next => connection => Admit(connection, next));
                ConnectionDelegate? decrypted = null;
                if (core.Options.HasPlainPages)
                    listener.Use(next => connection => TlsDetector.Route(connection, encrypted: next, plain: decrypted!));
                if (certificate is not null) listener.UseHttps(certificate);
                if (files is not null) listener.UseHttps(new TlsHandshakeCallbackOptions { OnConnection = _ => new(Tls(files)) });

                // Within the encryption, where one piece that arrives may hold many requests.
                listener.Use(next => decrypted = new(connection =>
                {
                    connection.Transport = new FairTransport(connection.Transport);
                    return next(connection);
                }));
            });
        });
        app = builder.Build();
        app.UseWebSockets();
        app.Use(LogFaults);
        app.Run(Serve);
    }

    /// <summary>Scheme, address and port that it listens on.</summary>
    public Uri Address => new(app.Urls.First());

    /// <summary>Takes a port, 0 for a free one, ahead of the server's start.</summary>
    public static Socket Bind(IPEndPoint endpoint)
    {
        var socket = SocketTransportOptions.CreateDefaultBoundListenSocket(endpoint);

        // Its connections inherit both. Otherwise the system would buffer megabytes for each: answers that the client does not read, and
        // what it sends meanwhile.
        socket.SendBufferSize = 64 << 10;
        socket.ReceiveBufferSize = 64 << 10;
        return socket;
    }

    /// <inheritdoc cref="ServeAsync"/>
    public static Task<WebHost> StartAsync(ServerCore core, IPEndPoint endpoint, X509Certificate2? certificate = null) =>
        ServeAsync(core, Bind(endpoint), certificate);

    /// <param name="certificate">This or its files are needed for any address but this machine's own.</param>
    /// <param name="password">The game must send it as its bearer token: a request without it gets only the pages. Null lets every request
    /// in.</param>
    public static async Task<WebHost> ServeAsync(
        ServerCore core, Socket socket, X509Certificate2? certificate = null, CertificateFiles? files = null, string? password = null)
    {
        if (certificate is null && files is null && !IPAddress.IsLoopback(((IPEndPoint)socket.LocalEndPoint!).Address))
            throw new ArgumentException("Passwords leave this machine only under TLS: give a certificate.", nameof(certificate));

        var host = new WebHost(core, socket, certificate, files, password);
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

    private static SslServerAuthenticationOptions Tls(CertificateFiles files) => new() { ServerCertificateContext = files.Current };

    /// <summary>
    /// A page of another site, open in the player's browser, must not act for the player. Nor must our own without encryption: it may have
    /// been altered on its way.
    /// </summary>
    private static bool IsForeign(HttpRequest request) =>
        request.Headers.Origin is [{ } origin, ..] && origin != $"{request.Scheme}://{request.Host}";

    private async Task Admit(ConnectionContext connection, ConnectionDelegate next)
    {
        using var place = core.Limits.Connect(PeerAddress.Of(((IPEndPoint)connection.RemoteEndPoint!).Address));
        if (place.IsAcquired) await next(connection);
        else connection.Abort();
    }

    private bool IsFromTheGame(HttpRequest request) => password is null || CryptographicOperations.FixedTimeEquals(
        Encoding.UTF8.GetBytes($"{request.Headers.Authorization}"), Encoding.UTF8.GetBytes($"Bearer {password}"));

    /// <summary>Kestrel answers that something is wrong, and tells nobody what. A client that has gone is none of our faults.</summary>
    private async Task LogFaults(HttpContext context, RequestDelegate next)
    {
        try
        {
            await next(context);
        }
        catch (Exception error) when (error is not BadHttpRequestException && !context.RequestAborted.IsCancellationRequested)
        {
            core.LogRefusal(PeerAddress.Of(context.Connection), $"a connection failed: {error}");
            throw;
        }
    }

    private async Task Serve(HttpContext context)
    {
        using var abort = stopping.Token.Register(context.Abort);

        // A browser needs a page or two. On plain connections that stay open, others could ask for thousands at next to no cost.
        var isPlain = core.Options.HasPlainPages && !context.Request.IsHttps;
        if (isPlain) context.Response.Headers.Connection = "close";

        var path = context.Request.Path.Value ?? "/";
        var segment = path.TrimStart('/').Split('/')[0];
        if (IsForeign(context.Request))
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
        else if (core.Routes.Files.GetValueOrDefault(segment) is { } file)
            await Routes.SendFile(context, file);
        else if (isPlain)
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
        else if (segment == "support")
            await core.Get<Mailbox>().ServeForm(context);
        else if (!IsFromTheGame(context.Request))
            context.Response.StatusCode = StatusCodes.Status401Unauthorized;
        else if (path.StartsWith(ServicesPath, StringComparison.Ordinal) && HttpMethods.IsPost(context.Request.Method))
            await ServeScript(context, path[ServicesPath.Length..]);
        else if (segment == SocketIOEndpoint.Segment)
            await master.Handle(context);
        else
            context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    private async Task ServeScript(HttpContext context, string script)
    {
        var request = context.Request;
        var body = await ReadBody(request);
        var reply = body is not null && Uri.TryCreate($"{request.Scheme}://{request.Host}", UriKind.Absolute, out var origin)
            ? await requests.Ask(new(script, Form.Parse(body), origin, PeerAddress.Of(context.Connection)))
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
