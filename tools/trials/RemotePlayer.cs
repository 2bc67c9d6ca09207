using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using Pellomar.Server;
using static Pellomar.Common.SocketIOPackets;

namespace Pellomar.Trials;

/// <summary>A player without a game at the other end of real sockets, who posts forms and speaks to the master packet by packet.</summary>
public sealed class RemotePlayer(TestClient account) : IDisposable
{
    /// <summary>Far more than a busy machine needs: only a server that hangs takes so long.</summary>
    public static readonly TimeSpan Timeout = TimeSpan.FromSeconds(90);

    private readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false }) { Timeout = Timeout };
    private ClientWebSocket socket = new();

    public TestClient Account => account;

    /// <summary>Scheme, address and port.</summary>
    public Uri Server { get; set; } = TestServer.Origin;

    /// <summary>What identifies this player to the master.</summary>
    public string Identity => Json.Write(new JsonMap { ["no_joueur"] = account.Id, ["mdp"] = account.Password });

    /// <summary>The server has gone, or has hung up.</summary>
    public static bool IsCut(Exception error) =>
        error is HttpRequestException { StatusCode: null } or WebSocketException or IOException or SocketException;

    public async Task<string> Post(Service service, HttpContent form)
    {
        using var reply = await http.PostAsync(new Uri(Server, WebHost.ServicesPath + service.Script), form);
        return await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
    }

    /// <summary>Opens a new connection to the master, and says who the player is.</summary>
    public async Task Connect()
    {
        await ConnectAnonymously();
        await Send(Encoding.UTF8.GetBytes(Event + Payload(MasterEvents.Identity, Identity)));
    }

    /// <summary>Opens a new connection without telling the master whose it is.</summary>
    public async Task ConnectAnonymously()
    {
        socket.Dispose();
        socket = new();
        await socket.ConnectAsync(new($"ws://{Server.Authority}/socket.io/?EIO=4&transport=websocket"), http, CancellationToken.None);
        await Send(Encoding.UTF8.GetBytes(SocketIOPackets.Connect));
    }

    public Task Emit(string name, JsonMap data) => Send(Encoding.UTF8.GetBytes(Event + Payload(name, Json.Write(data))));

    public Task Send(byte[] packet) => socket.SendAsync(packet, WebSocketMessageType.Text, endOfMessage: true, CancellationToken.None);

    /// <summary>The data of the next event of that name.</summary>
    public async Task<JsonMap?> Hear(string name)
    {
        var packet = await Expect($"{Event}[\"{name}\"");
        return Json.Parse(packet[Event.Length..]) is JsonList and [_, string text] ? Json.TryParse(text) as JsonMap : null;
    }

    /// <summary>The next packet that begins like this. Heartbeats are answered meanwhile, and all else is skipped.</summary>
    public async Task<string> Expect(string beginning)
    {
        using var timeout = new CancellationTokenSource(Timeout);
        while (await socket.ReceivePacket(int.MaxValue, timeout.Token) is { } packet)
        {
            if (packet.StartsWith(beginning, StringComparison.Ordinal)) return packet;
            if (packet == Ping) await Send(Encoding.UTF8.GetBytes(Pong));
        }

        throw new IOException("The master has hung up.");
    }

    public void Dispose()
    {
        socket.Dispose();
        http.Dispose();
    }
}
