using System.CommandLine;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Pellomar.App;
using Pellomar.Server;

namespace Pellomar.Trials;

/// <summary>
/// The process that <see cref="KillsCommand"/> kills: the real server on a real folder. Only its clock is set by hand, since cards are
/// asked for once in hours, and its referees are puppets, since a match takes minutes.
/// </summary>
public static class VictimCommand
{
    private const string name = "victim", listening = "address ";

    public static Command Create()
    {
        var folder = new Argument<string>("FOLDER");
        var now = new Argument<long>("UNIX-TIME");
        var command = new Command(name) { folder, now };
        command.Hidden = true;
        command.SetAction((options, _) => Serve(options.GetValue(folder)!, DateTimeOffset.FromUnixTimeSeconds(options.GetValue(now))));
        return command;
    }

    /// <summary>Starts one, and waits until it listens.</summary>
    /// <param name="log">Takes all that it writes.</param>
    public static async Task<(Process Process, Uri Address)> Start(string folder, DateTimeOffset now, Action<string> log)
    {
        var order = OwnProgram.Again(name, folder, FormattableString.Invariant($"{now.ToUnixTimeSeconds()}"));
        order.RedirectStandardInput = true;
        order.RedirectStandardOutput = true;
        order.RedirectStandardError = true;
        var process = Process.Start(order)!;
        var address = new TaskCompletionSource<Uri>(TaskCreationOptions.RunContinuationsAsynchronously);
        process.ErrorDataReceived += (_, line) => log(line.Data ?? "");
        process.OutputDataReceived += (_, line) =>
        {
            if (line.Data is null) address.TrySetException(new InvalidDataException("The server does not start again."));
            else if (line.Data.After(listening) is { } where) address.SetResult(new(where));
            else log(line.Data);
        };
        process.BeginErrorReadLine();
        process.BeginOutputReadLine();
        return (process, await address.Task.WaitAsync(RemotePlayer.Timeout));
    }

    private static async Task Serve(string folder, DateTimeOffset now)
    {
        using var core = new ServerCore(Wiring.Server(folder) with
        {
            Clock = new ShiftedClock(now - DateTimeOffset.UtcNow),
            HasFreeStore = true,
            StartReferee = (order, heard) => new Puppet(order, heard),
        });
        await using var host = await WebHost.StartAsync(core, new(IPAddress.Loopback, 0));
        Console.WriteLine(listening + host.Address);

        // The process does not outlive whoever has started it.
        await Console.In.ReadToEndAsync();
    }

    private sealed class ShiftedClock(TimeSpan shift) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + shift;
    }

    /// <summary>A referee that says what its player wants: it passes the lines between the server and a socket.</summary>
    private sealed class Puppet : IReferee
    {
        private readonly TcpListener door = new(IPAddress.Loopback, 0);
        private readonly TaskCompletionSource<RefereeLine> rewards = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public Puppet(RefereeOrder order, Action<RefereeLine?> heard) => _ = Task.Run(async () =>
        {
            door.Start();
            heard(new RefereeReady(((IPEndPoint)door.LocalEndpoint).Port));
            using var player = await door.AcceptTcpClientAsync();
            using var words = new StreamReader(player.GetStream());
            await using var news = new StreamWriter(player.GetStream()) { AutoFlush = true };
            await news.WriteLineAsync(order.SetUp);
            heard(RefereeLine.Parse(await words.ReadLineAsync()));
            await news.WriteLineAsync((await rewards.Task).ToLine());
            heard(null);
        });

        public void Tell(RefereeLine line) => rewards.SetResult(line);

        public void Dispose() => door.Dispose();
    }
}
