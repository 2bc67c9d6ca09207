using System.Collections.Concurrent;
using System.CommandLine;
using System.Diagnostics;
using System.Globalization;
using Pellomar.Game.Net;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>
/// Many matches at once on one server, on loopback and in real time: do its referees keep their pace, and how much memory do they take?
/// </summary>
public static class LoadCommand
{
    private const double toleratedLatePercent = 1, longestSeconds = 330;

    /// <summary>Players come one after the other, ten a second.</summary>
    private const int framesBetweenArrivals = 6;

    public static Command Create()
    {
        var count = new Argument<int>("COUNT")
        {
            Description = "how many matches",
            DefaultValueFactory = _ => 50,
        };
        var command = new Command("load", "run matches at once on one server, and print how many frames of the referees came late") { count };
        command.SetAction(options => Run(options.GetValue(count)));
        return command;
    }

    private static int Run(int count)
    {
        Log.ToConsole = false;
        ConcurrentBag<(RefereeResult Result, long Bytes)> ended = [];

        // One address gets about two thirds of the matches.
        var numbers = MatchNumbers.Of(Rules.Default);
        var enough = numbers with { Pairing = numbers.Pairing with { MostMatches = 2 * count } };
        using var core = new ServerCore(new()
        {
            Rules = Rules.Default.With("matches", enough),
            Log = Console.Error.WriteLine,
            StartReferee = Weighing(ended),
        });
        using (var port = new LoopbackPort(core)) Play(core, new($"ws://{port.Address.Authority}/socket.io/"), count);

        var paid = core.Transact(work => Enumerable.Range(1, count).Count(id => work.Players.Find(id)?.Part<MatchRecord>().Played == 1));
        var late = 100.0 * ended.Sum(match => match.Result.LateFrames) / Math.Max(1, ended.Sum(match => match.Result.Frames));
        var megabytes = ended.Select(match => match.Bytes).DefaultIfEmpty().Average() / (1 << 20);
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture, $"matches.settled {paid}\nlate.percent {late:0.00}\nreferee.mb {megabytes:0}"));
        return paid == count && late <= toleratedLatePercent ? 0 : 1;
    }

    /// <summary>Real referees; of each the result is noted, and the memory that it holds by then, which is nearly the most.</summary>
    private static StartReferee Weighing(ConcurrentBag<(RefereeResult, long)> ended) => (order, heard) =>
    {
        RefereeProcess? referee = null;
        return referee = (RefereeProcess)RefereeProcess.Starter(TimeProvider.System, Console.Error.WriteLine)(order, line =>
        {
            if (line is RefereeResult result) ended.Add((result, Memory(referee!.Id)));
            heard(line);
        });
    };

    /// <summary>Most of a referee's memory is the same as the others'. Where the system tells, it is shared out between them.</summary>
    private static long Memory(int id)
    {
        if (OperatingSystem.IsLinux())
        {
            var share = File.ReadLines($"/proc/{id}/smaps_rollup").First(line => line.StartsWith("Pss:", StringComparison.Ordinal));
            return long.Parse(share.Split(' ', StringSplitOptions.RemoveEmptyEntries)[1], CultureInfo.InvariantCulture) << 10;
        }

        using var process = Process.GetProcessById(id);
        return process.PeakWorkingSet64;
    }

    private static void Play(ServerCore core, Uri master, int count)
    {
        using var stage = new Stage();
        using var pause = new ManualResetEventSlim();
        List<Visitor> visitors = [];
        var watch = Stopwatch.StartNew();
        for (var frame = 0; watch.Elapsed.TotalSeconds < longestSeconds; frame++)
        {
            if (visitors.Count < count && frame % framesBetweenArrivals == 0) visitors.Add(new(core, master));
            if (visitors.Count == count && visitors.TrueForAll(visitor => visitor.IsAnswered) && AllOver()) break;

            foreach (var visitor in visitors) visitor.Step();
            stage.Step();

            // Late frames are not made up for: in a burst of them the players' time-outs would run out before an answer could come.
            pause.Wait(TimeSpan.FromSeconds(Time.FrameDelta));
        }

        foreach (var visitor in visitors) visitor.Dispose();

        bool AllOver()
        {
            lock (core.Gate) return !core.Get<Referees>().Running.Any();
        }
    }

    /// <summary>
    /// A player without a window, who asks the master for a bot and tries a card every other second.
    /// Like the game, they connect again when their line breaks.
    /// </summary>
    private sealed class Visitor : IDisposable
    {
        private const int framesBetweenCards = 120, cardsInHand = 4, maxAttempts = 5;

        private readonly SocketIOClient link;
        private readonly int id;
        private JsonMap? address;
        private ProtocolClient? seat;
        private int attempts;
        private bool turnedAway;
        private int frames;

        public Visitor(ServerCore core, Uri master)
        {
            (id, var password) = core.Transact(work =>
            {
                var account = Accounts.Create(work);
                SamplePlayer.InArena(1 + account.Player.Id % 10)(account.Player);
                return (account.Player.Id, account.Password);
            });
            link = new(master, MasterSocketIO.GetOptions(failures: 0), new SocketsHttpHandler { UseProxy = false });
            link.Emit(MasterEvents.Identity, Json.Write(new JsonMap { ["no_joueur"] = id, ["mdp"] = password }));
            link.Emit(MasterEvents.Search, Json.Write(new JsonMap { ["version"] = MasterEvents.Version, ["force_ia"] = 1 }));
        }

        public bool IsAnswered => seat is not null || turnedAway;

        public void Step()
        {
            while (link.TryReceive(out var signal)) Hear(signal);
            if (seat is { IsDisconnected: true, IsOver: false } && attempts < maxAttempts)
            {
                Console.Error.WriteLine($"player {id} connects again, after {seat.Received.Count} events");
                Sit();
            }

            if (seat is { Received.Count: > 0, IsOver: false } && ++frames % framesBetweenCards == 0)
                seat.Play(frames / framesBetweenCards % cardsInHand);
        }

        public void Dispose()
        {
            seat?.Dispose();
            link.Dispose();
        }

        private void Hear(LinkSignal signal)
        {
            if (signal.Kind is LinkSignalKind.Disconnected or LinkSignalKind.Error) turnedAway = true;
            if (Json.TryParse(signal.Payload) is not (JsonList and [string name, string text])) return;

            turnedAway |= name == MasterEvents.NoGameServer;
            if (name != MasterEvents.GameServer) return;

            address = Json.TryParse(text) as JsonMap;
            Sit();
        }

        private void Sit()
        {
            attempts++;
            seat?.Dispose();
            seat = new(address.GetInt("game_server_port"), address.GetString("ticket")!, id);
        }
    }
}
