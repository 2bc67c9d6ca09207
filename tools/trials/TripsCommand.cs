using System.CommandLine;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>
/// Goes from home into an online match and back, again and again, and prints what stays behind. The server is in this process, on its
/// port and its folder, and each match has its referee's process; all of them go by the frames of the game.
/// </summary>
public sealed class TripsCommand(Stage stage, Renderer renderer, TestServer server, int seed)
{
    private const int arena = 2;

    /// <summary>Until then the pools and caches of the whole process still fill.</summary>
    private const int tripsToSettle = 20;

    private static readonly TimeSpan slowFrame = TimeSpan.FromMilliseconds(40), exitTimeout = TimeSpan.FromSeconds(10);

    private readonly RandomPlayer randomPlayer = new(stage, new(seed));
    private readonly List<Process> running = [];
    private int referees;

    public static Command Create() => Trial.Command(
        "trips", "go from the home to an online match and back, as fast as the machine can, and print what grows", usualCount: 50,
        (report, folder, count, seed) =>
        {
            using var server = new TestServer(folder, seed: seed, rules: RandomPlayer.ShortMatches());
            using var port = new LoopbackPort(server.Core);
            using var stage = new Stage(seed);
            using var renderer = new Renderer();
            ParamServeur.SetURLBase(new Uri(port.Address, WebHost.ServicesPath).AbsoluteUri);
            ControllerExternalData.CreateHandler = NewHandler;
            MasterSocketIO.OpenLink = (address, options) => new SocketIOClient(address, options, NewHandler());
            new TripsCommand(stage, renderer, server, seed).Run(report, count);
        });

    private static SocketsHttpHandler NewHandler() => new() { UseProxy = false };

    /// <summary>While an answer is on its way over a socket, the game's time must not run away from it.</summary>
    private static void Pace()
    {
        if (ControllerExternalData.IsBusy || MasterSocketIO.IsSocketConnecting || QuillvexClientIO.HasSearchTimeout)
            Task.Delay(slowFrame).Wait();
    }

    /// <summary>Libraries are loaded late, and stay open: where the system tells which files they are, they are left out.</summary>
    private static int OpenFiles(Process self) => OperatingSystem.IsLinux()
        ? new DirectoryInfo("/proc/self/fd").EnumerateFileSystemInfos()
            .Count(file => Path.GetExtension(file.LinkTarget) is not (".dll" or ".pdb"))
        : self.HandleCount;

    /// <summary>
    /// Gives freed memory back to the system: the C library keeps it, in a heap for each thread that has ever read a drawing.
    /// </summary>
    [DllImport("libc")]
    private static extern int malloc_trim(nuint keep);

    private void Run(Report report, int count)
    {
        var start = server.StartReferee;
        server.StartReferee = (order, heard) =>
        {
            var referee = start(order, heard);
            running.Add(Process.GetProcessById(((RefereeProcess)referee).Id));
            referees++;
            return referee;
        };
        server.SignUp(SamplePlayer.InArena(arena));
        randomPlayer.AfterFrame = Pace;
        stage.Scenes.Load(GameScenes.Start);
        randomPlayer.WaitFor(() => RandomPlayer.IsHome);

        // The player must stay in one arena: the new cards and pictures of another would look like a leak.
        var cups = server.Read(player => player.Cups);
        List<Weight> weights = [];
        for (var trip = 0; trip < count; trip++)
        {
            server.Change(player => player.Cups = cups);
            randomPlayer.Launch();
            renderer.Capture(stage, 0.25f).Dispose();
            randomPlayer.WaitFor(() => RandomPlayer.IsHome, randomPlayer.Play);
            weights.Add(Weigh());
            Log.Write($"[trips] {weights[^1]}");
        }

        report.Exactly("matches", server.Read(player => player.Part<MatchRecord>().Played), count);
        report.Exactly("referees", referees, count);
        Growth("objects", weight => weight.Objects, tolerated: 0);
        Growth("heap.kb", weight => weight.Heap >> 10, tolerated: 1024);
        if (count >= tripsToSettle) Growth("memory.mb", weight => weight.Memory >> 20, tolerated: 40);
        Growth("processes", weight => weight.Processes, tolerated: 0);
        Growth("files", weight => weight.Files, tolerated: 0);
        report.None("errors", report.Errors);

        // The first half fills pools and caches. What comes and goes, a sheet or a socket, is not growth: the least of the last trips is
        // held against the most of those in the middle.
        void Growth(string name, Func<Weight, long> of, long tolerated)
        {
            var few = 1 + count / 12;
            var last = weights.TakeLast(few).Min(of);
            report.Show(name, last);
            report.AtMost($"{name}.growth", Math.Max(0, last - weights.Take((count + 1) / 2).TakeLast(few).Max(of)), tolerated);
        }
    }

    private Weight Weigh()
    {
        randomPlayer.Wait(seconds: 12);
        renderer.Capture(stage, 0.25f).Dispose();
        foreach (var gone in running.FindAll(referee => referee.WaitForExit(exitTimeout)))
        {
            running.Remove(gone);
            gone.Dispose();
        }

        GC.GetTotalMemory(forceFullCollection: true);
        if (OperatingSystem.IsLinux()) _ = malloc_trim(0);

        using var self = Process.GetCurrentProcess();
        return new(
            stage.Root.AllBelow<SceneObject>().Count() + stage.Root.AllBelow<Component>().Count(),
            GC.GetGCMemoryInfo().GenerationInfo[..(GC.MaxGeneration + 1)].ToArray()
                .Sum(part => part.SizeAfterBytes - part.FragmentationAfterBytes),
            self.WorkingSet64,
            running.Count,
            OpenFiles(self));
    }

    /// <param name="Heap">Bytes of small objects. Large ones are mostly pooled buffers, which the runtime lets go when it likes.</param>
    /// <param name="Memory">Bytes of the whole process, pictures and database included.</param>
    /// <param name="Files">Sockets and pipes too.</param>
    private sealed record Weight(int Objects, long Heap, long Memory, int Processes, int Files);
}
