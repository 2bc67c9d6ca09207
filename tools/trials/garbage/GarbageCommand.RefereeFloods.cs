using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Pellomar.Game.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Server;

namespace Pellomar.Trials;

// One of the two players of a match sends far too much; the game is the other, and must not notice.
public sealed partial class GarbageCommand
{
    private const int perFrame = 200;

    /// <summary>A referee takes some 60 by itself.</summary>
    private const int maxRefereeMegabytes = 80, maxRefereeLines = 20;

    private void FloodTheReferee()
    {
        ClientSocketTrelk? speaker = null;
        using var socket = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        (string Name, Action<ProtocolClient, JsonMap> Attack)[] floods =
        [
            ("plays", (seat, _) => Repeat(() => seat.Play(place: 4))),
            ("nonsense", (seat, _) => Repeat(() => seat.Send(CustomOpCodes.ClientAction_ClicStack, [1]))),
            ("lines", (seat, _) => seat.Dispose()),
            ("length", (_, address) => BeginEndlessly(address)),
            ("datagrams", (_, address) => Repeat(() => socket.Send([129, 0, 0, 0, 0, 0], $"{IPAddress.Loopback}", Port(address)))),
        ];
        mustNoticeNothing = true;
        foreach (var (name, attack) in floods)
        {
            latest = $"flood of {name}";
            Log.Write($"[garbage] {latest}");
            var lines = 0;
            var bytes = 0L;
            void Count(string line)
            {
                if (line.StartsWith("[referee ", StringComparison.Ordinal)) Interlocked.Increment(ref lines);
            }

            Log.Written += Count;
            server.StartReferee = Weighing(weight => bytes = weight);
            ProtocolClient? seat = null;
            Meet(address =>
            {
                if (seat is null or { IsDisconnected: true }) seat = new(Port(address), Ticket(address), Attacker.Id);
                if (RandomPlayer.IsPlaying) attack(seat, address);
            });
            seat?.Dispose();
            speaker?.Dispose();
            server.StartReferee = directly;
            Log.Written -= Count;

            report.AtMost($"flood.{name}.referee.mb", bytes >> 20, maxRefereeMegabytes);
            report.AtMost($"flood.{name}.referee.log", lines, maxRefereeLines);
        }

        // A message that takes longer than the match, on each channel.
        void BeginEndlessly(JsonMap address)
        {
            if (speaker is { Status: not ConnectionStatus.Disconnected }) return;

            var line = speaker = new(OssivarTopology.Topology with { MaxFragments = ushort.MaxValue }) { Ticket = Ticket(address) };
            line.Connected += () =>
            {
                foreach (var way in new[] { DeliveryMethod.Reliable, DeliveryMethod.ReliableFragmented, DeliveryMethod.AllCostDelivery })
                    line.Peer!.SendMessage(new Frame(new byte[50_000_000]), way);
            };
            line.Connect($"{IPAddress.Loopback}", Port(address));
        }

        static int Port(JsonMap address) => address.GetInt("game_server_port");

        static string Ticket(JsonMap address) => address.GetString("ticket")!;

        static void Repeat(Action act)
        {
            for (var i = 0; i < perFrame; i++) act();
        }
    }

    /// <summary>Real referees. With the result of each comes the most memory that it has held.</summary>
    private StartReferee Weighing(Action<long> told) => (order, heard) =>
    {
        RefereeProcess? referee = null;
        return referee = (RefereeProcess)directly(order, line =>
        {
            if (line is RefereeResult)
            {
                using var process = Process.GetProcessById(referee!.Id);
                told(process.PeakWorkingSet64);
            }

            heard(line);
        });
    };

    /// <summary>One match between the game and the attacker, which must be played to its end and paid.</summary>
    /// <param name="attacker">The attacker's part of each frame, with the address that the master has sent.</param>
    private void Meet(Action<JsonMap> attacker)
    {
        var played = server.Read(player => player.Part<MatchRecord>().Played);
        WaitForTheReferees();
        foreach (var player in new[] { account.Id, Attacker.Id }) server.Core.Transact(work => MakeEqual(work.Players[player]));
        Attacker.Connect().Act(MasterEvents.Search, ("version", MasterEvents.Version));
        Attacker.Heard.Clear();
        Guard(ViewManager.AfficheJeu);
        randomPlayer.WaitFor(() => Address() is not null, () => FindTheWay(seconds: 0));

        var (haveMet, hasFrozen) = (false, false);
        randomPlayer.WaitFor(() => MultiplayerEventsManager.PartieFinie || RandomPlayer.IsHome, () =>
        {
            attacker(Address()!);
            haveMet |= RandomPlayer.IsPlaying && ParamsPartie.PartieAdversaire.no_joueur == Attacker.Id;
            hasFrozen |= MultiplayerEventsManager.IsModeLag();
            FindTheWay(seconds: 0);
        });
        ComeHome();
        if (!haveMet) disturbances.Add($"for {latest} the two have not met");
        if (hasFrozen) disturbances.Add($"by {latest} the match has frozen");
        if (server.Read(player => player.Part<MatchRecord>().Played) != played + 1) disturbances.Add($"after {latest} a match is not paid");

        // A player who keeps losing is given a bot.
        static void MakeEqual(Player player)
        {
            Enrich(player);
            player.Part<MatchRecord>().DefeatsInARow = 0;
        }

        JsonMap? Address() => Attacker.Heard.Find(told => told.Name == MasterEvents.GameServer).Data;
    }
}
