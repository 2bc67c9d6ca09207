using System.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;
using Pellomar.Trials;
using static Pellomar.Common.CustomOpCodes;

namespace Pellomar.Tests.Game.Rules.Online;

/// <summary>
/// A game server that lets the game's own client in as the guest, answers its pings, and otherwise says only what a test tells it to.
/// </summary>
public sealed class ScriptedServer : IDisposable
{
    private readonly Stage stage = new();
    private readonly ServerSocketTrelk socket = new(IPAddress.Loopback, port: 0) { Admits = _ => true };
    private readonly List<IIncommingMessage> heard = [];
    private readonly int start;
    private IPeer? player;
    private int envelopeCount;
    private bool breaksBeforeStart;

    /// <param name="alreadyPlayed">Seconds for which the match has run when the player comes.</param>
    /// <param name="breaksBeforeStart">The line breaks just before the player's field appears.</param>
    public ScriptedServer(RefereeOrder order, int alreadyPlayed = 0, int playerId = 2, bool breaksBeforeStart = false)
    {
        this.breaksBeforeStart = breaksBeforeStart;
        ModelPrincipal.Clock = new SceneClock();
        start = (int)Now - alreadyPlayed;
        socket.Connected += (peer, _) =>
        {
            player = peer;
            peer.MessageReceived += message => Hear(message, order);
        };
        HeadlessClient.Join(socket.Port, RefereeOrders.GuestTicket, playerId);
        Advance(1.5f);
    }

    /// <summary>Seconds by which its clock is ahead of the device's.</summary>
    public int ClockLead { get; set; } = 1000;

    /// <summary>Not even pings are answered.</summary>
    public bool IsMute { get; set; }

    public bool IsPlayerConnected => player is { IsConnected: true };

    /// <summary>The time of the match, as the server counts it.</summary>
    public double MatchTime => Now - start;

    private double Now => ModelPrincipal.GetTimeStampSec() + ClockLead;

    public List<IIncommingMessage> Received(CustomOpCodes opCode) => heard.FindAll(message => message.OpCode == (short)opCode);

    /// <summary>Stamped with the server's time, unless it has one.</summary>
    public ScriptedServer Send(ActionHistorique matchEvent)
    {
        if (matchEvent.TempsEcoule == 0) matchEvent.TempsEcoule = MatchTime;
        return Send(matchEvent.OpCode, matchEvent.ToBytes());
    }

    public ScriptedServer Send(CustomOpCodes opCode, byte[] body, int? envelope = null)
    {
        var wrapped = new ServerEnvelope(mustvalidate: envelope is not null, envelope ?? ++envelopeCount, body);
        player!.SendMessage(MessageHelper.Create((short)opCode, wrapped.ToBytes()), DeliveryMethod.AllCostDelivery);
        return this;
    }

    public void HangUp() => player!.Disconnect("cut");

    public void Advance(float seconds)
    {
        for (var remaining = (int)MathF.Round(seconds * 60); remaining > 0; remaining--)
        {
            socket.Receive();
            socket.Flush(Time.FrameDelta);
            stage.Step();
        }
    }

    public void Dispose()
    {
        socket.Dispose();
        stage.Dispose();
    }

    private void Hear(IIncommingMessage message, RefereeOrder order)
    {
        heard.Add(message);
        switch ((CustomOpCodes)message.OpCode)
        {
            case ClientAction_SendIDJ:
                Send(GameServerAction_DataPartie, new GameServer_DataPartie { json_string = order.SetUp, json_version = "{}" }.ToBytes());
                break;
            case ClientAction_ValideDataPartie when breaksBeforeStart:
                breaksBeforeStart = false;
                HangUp();
                break;
            case ClientAction_ValideDataPartie:
                Send(GameServerAction_StartGame, EndianBinaryWriter.Collect(to => to.Write(start + 184)));
                break;
            case CustomOpCodes.ClientAction_Ping when !IsMute:
                var ping = message.Deserialize(new ClientAction_Ping());
                ping.Server_ResponseTime = Now;
                player!.SendMessage(message.OpCode, ping);
                break;
        }
    }
}
