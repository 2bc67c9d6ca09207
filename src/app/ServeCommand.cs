using System.CommandLine;
using System.Data.Common;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text.Json;
using Pellomar.Engine;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.App;

/// <summary>The server alone, for several players, until it is told to end.</summary>
internal sealed class ServeCommand : Command
{
    private const int usualPort = 5443;

    // Kept free for examples: they stand for all that lies beyond this network.
    private static readonly IPAddress anywhere = IPAddress.Parse("192.0.2.1"), anywhereByIPv6 = IPAddress.Parse("2001:db8::1");

    private readonly Option<ushort> port = new("--port")
    {
        HelpName = "N",
        Description = "the TCP port to listen on; matches use the UDP ports after it; 0 picks a free one",
        DefaultValueFactory = _ => usualPort,
    };
    private readonly Option<string?> host = new("--host")
    {
        HelpName = "NAME",
        Description = "the name or address by which players reach this machine; localhost keeps others out",
    };
    private readonly Option<FileInfo?> certificate =
        new("--certificate") { HelpName = "FILE.pem", Description = "a certificate that browsers trust, in place of the server's own" };
    private readonly Option<FileInfo?> key = new("--key") { HelpName = "FILE.pem", Description = "its key, unless the same file holds it" };
    private readonly Option<bool> freeStore =
        new("--free-store") { Description = "let players have the packs of the play-money store for nothing" };

    public ServeCommand() : base("serve", "run only the server, and print the address that players pass to --server")
    {
        foreach (var option in (Option[])[port, host, certificate, key, freeStore]) Add(option);
        host.Validators.Add(given =>
        {
            if (given.GetValueOrDefault<string>() is { } name && Uri.CheckHostName(name) == UriHostNameType.Unknown)
                given.AddError($"--host: '{name}' is not a name or address such as my.home or 203.0.113.7. The port goes into --port.");
        });
        Validators.Add(given =>
        {
            if (given.GetResult(key) is not null && given.GetResult(certificate) is null) given.AddError("--key needs a --certificate.");
        });
        SetAction(Run);
    }

    /// <summary>This machine's address in its network. Not its name: other machines may not know that, or use it for another one.</summary>
    private static string OwnAddress()
    {
        var address = AddressTowards(anywhere) ?? AddressTowards(anywhereByIPv6) ?? OwnNetwork.Ask(FirstAddress, null);
        return address is null ? "localhost" : $"{address}";
    }

    private static IPAddress? FirstAddress() => NetworkInterface.GetAllNetworkInterfaces()
        .Where(link => link is { OperationalStatus: OperationalStatus.Up, NetworkInterfaceType: not NetworkInterfaceType.Loopback })
        .SelectMany(link => link.GetIPProperties().UnicastAddresses, (_, own) => own.Address)
        .FirstOrDefault(own => own.AddressFamily == AddressFamily.InterNetwork);

    /// <summary>
    /// This machine's address on the way to the target; null without a way there. Only the system is asked: a datagram socket sends nothing
    /// when it connects.
    /// </summary>
    private static IPAddress? AddressTowards(IPAddress target)
    {
        try
        {
            using var socket = new Socket(target.AddressFamily, SocketType.Dgram, ProtocolType.Udp);
            socket.Connect(target, usualPort);
            return ((IPEndPoint)socket.LocalEndPoint!).Address;
        }
        catch (SocketException)
        {
            return null;
        }
    }

    /// <summary>Where to listen: on all of this machine's addresses, unless the given host is for this machine alone.</summary>
    private static IPAddress ListenTo(string? host)
    {
        if (host == "localhost") return IPAddress.Loopback;
        if (IPAddress.TryParse(host, out var address) && IPAddress.IsLoopback(address)) return address;
        return Socket.OSSupportsIPv6 ? IPAddress.IPv6Any : IPAddress.Any;
    }

    /// <summary>Locks the folder for this server. The system releases the lock however the server ends.</summary>
    private static FileStream Claim(string folder)
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, "serve.lock");
        try
        {
            return new(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (Files.IsTaken(error))
        {
            throw new IOException($"another server is using {folder}.", error);
        }
    }

    private static Socket Bind(IPEndPoint endpoint)
    {
        try
        {
            return WebHost.Bind(endpoint);
        }
        catch (SocketException error)
        {
            throw new IOException($"TCP port {endpoint.Port}: {error.Message}. Choose another with --port.", error);
        }
    }

    private static void LogEnd(object error) => Log.Error($"The server has ended unexpectedly: {error}");

    private int Run(ParseResult options)
    {
        using var signals = new EndSignals();
        // For an error on another thread, where nothing could catch it.
        AppDomain.CurrentDomain.UnhandledException += (_, end) => LogEnd(end.ExceptionObject);
        if (options.GetValue<string?>("--data-dir") is { } chosen) DataFolder.Path = chosen;
        DataFolder.Open();
        try
        {
            var folder = DataFolder.File("serve");

            // Before the log: it belongs to the server that has the folder.
            using var claim = Claim(folder);
            Log.OpenFile(options.GetValue<string?>("--log")
                ?? DataFolder.File("logs", "serve.log"), $"Pellomar {ParamClient.VERSION_CLIENT_COMPLETE}", append: true);
            Serve(options, folder, signals.Asked).GetAwaiter().GetResult();
            return 0;
        }
        catch (Exception error)
            when (error is InvalidDataException or JsonException or DbException or IOException or UnauthorizedAccessException
                or SocketException or CryptographicException)
        {
            Log.Error($"The server cannot start: {error.Message}");
            return 1;
        }
        catch (Exception error)
        {
            LogEnd(error);
            return 1;
        }
        finally
        {
            Log.CloseFile();
        }
    }

    private async Task Serve(ParseResult options, string folder, Task ended)
    {
        var where = ListenTo(options.GetValue(host));
        using var socket = Bind(new(where, options.GetValue(port)));
        var ownPort = ((IPEndPoint)socket.LocalEndPoint!).Port;
        var matches = PortRange.After(ownPort, Rules.Default);
        var settings = Wiring.Server(folder) with
        {
            RefereeAddress = $"{where}",
            RefereePorts = matches,
            HasFreeStore = options.GetValue(freeStore),
            HasPlainPages = options.GetValue(certificate) is null,
        };
        using var core = new ServerCore(settings);

        // After the database, and even beside a given certificate: at later starts this file proves that there has been a database.
        Certificates.MakeOwn(folder);
        var given = options.GetValue(certificate)?.FullName;
        using var own = given is null ? Certificates.Own(folder) : null;
        using var files = given is null ? null : new CertificateFiles(given, options.GetValue(key)?.FullName, Log.Write);
        await using var web = await WebHost.ServeAsync(core, socket, own, files);

        // A given certificate is issued for a name, not for an address.
        var name = options.GetValue(host) ?? (given is null ? OwnAddress() : Dns.GetHostName());
        var origin = new UriBuilder(Uri.UriSchemeHttps, name, web.Address.Port).Uri;
        if (!IPAddress.IsLoopback(where))
            Log.Write($"Players must reach this machine by TCP port {ownPort} and by UDP ports {matches.First} to {matches.Last}.");
        Log.Write($"address {new ServerAddress(origin, own is null ? null : Certificates.Fingerprint(own))}");
        if (options.GetValue(host) is null)
            Log.Write($"Players outside your network need your public address or name in place of {name}; --host NAME prints that one.");
        await ended;
        Log.Write("The server was told to end.");
    }
}
