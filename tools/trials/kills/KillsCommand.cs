using System.CommandLine;
using System.Diagnostics;

namespace Pellomar.Trials;

/// <summary>Kills a server again and again while its players act, and holds what they own afterwards against a ledger.</summary>
public sealed class KillsCommand(Report report, string folder, int seed)
{
    private const int players = 6, maxActsBeforeKill = 60;

    /// <summary>With this many kills every kind of act must have been cut.</summary>
    private const int enoughKills = 20;

    /// <summary>About as long as an act takes.</summary>
    private static readonly TimeSpan longestFuse = TimeSpan.FromMilliseconds(6);

    /// <summary>Longer than the wait between two requests for cards.</summary>
    private static readonly TimeSpan betweenLives = TimeSpan.FromHours(9);

    private static readonly Act[] acts = Enum.GetValues<Act>();

    private readonly Random random = new(seed);
    private readonly Ledger ledger = new();
    private readonly int[] made = new int[acts.Length], cut = new int[acts.Length];
    private int storedUnanswered;

    public static Command Create() => Trial.Command(
        "kills", "kill the server while players are busy, and print what is lost or doubled", usualCount: 100,
        (report, folder, count, seed) => new KillsCommand(report, folder, seed).Run(count).GetAwaiter().GetResult());

    private async Task Run(int count)
    {
        var (remotes, now) = CreateClan();
        var clan = remotes.ConvertAll(remote => new Customer(remote, ledger, new(random.Next())));
        for (var life = 0; life <= count; life++)
        {
            now += betweenLives;
            var (process, address) = await VictimCommand.Start(folder, now, report.Read);
            using var server = process;
            await Audit(clan, address, now);
            if (life < count) await ActAndKill(clan, server, aim: acts[life % acts.Length]);
            else server.Kill();
            await server.WaitForExitAsync();
        }

        remotes.ForEach(remote => remote.Dispose());
        report.Show("kills", count);
        foreach (var act in acts)
        {
            var name = $"{act}s".ToLowerInvariant();
            report.AtLeast(name, made[(int)act], 1);
            report.AtLeast($"{name}.cut", cut[(int)act], count < enoughKills ? 0 : 1);
        }

        report.Show("cut.after.commit", storedUnanswered);
        report.None("lost", ledger.Lost);
        report.None("doubled", ledger.Doubled);
        report.None("errors", report.Errors);
    }

    private (List<RemotePlayer> Members, DateTimeOffset Now) CreateClan()
    {
        using var server = new TestServer(folder);
        var members = Enumerable.Range(0, players).Select(_ => server.NewClient(Customer.Endow)).ToList();
        var clan = members[0].CreateClan("Les Increvables");
        foreach (var member in members.Skip(1)) member.Act(ClanEvents.Join, ("no_club", clan));
        return (members.ConvertAll(member => new RemotePlayer(member)), server.Clock.GetUtcNow());
    }

    private async Task Audit(List<Customer> clan, Uri address, DateTimeOffset started)
    {
        var answeredAt = await Task.WhenAll(clan.Select(customer => customer.ComeBack(address)));
        var holdings = await Task.WhenAll(clan.Select(customer => customer.Holdings()));
        storedUnanswered += answeredAt.Count(time => time < started.ToUnixTimeSeconds()) + ledger.Audit(holdings.SelectMany(own => own));
    }

    /// <summary>The countdown begins with an act and not by the clock: on a slow machine too the server is killed while it works.</summary>
    /// <param name="aim">The kind of act that starts it.</param>
    private async Task ActAndKill(List<Customer> clan, Process server, Act aim)
    {
        await Task.WhenAll(clan.Select(customer => customer.AskForCards()));
        var actsLeft = random.Next(maxActsBeforeKill);
        var fuse = longestFuse * random.NextDouble();
        var lit = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var isAlive = true;
        foreach (var customer in clan)
        {
            customer.Sending = act =>
            {
                if (Volatile.Read(ref isAlive)) Interlocked.Increment(ref made[(int)act]);
                if (Interlocked.Decrement(ref actsLeft) < 0 && act == aim) lit.TrySetResult();
            };
        }

        var lives = Task.WhenAll(clan.Select(customer => Task.Run(() => customer.Live(clan))));
        if (await Task.WhenAny(lit.Task, lives) == lives) report.Read("error: the players have lost the server before it was killed");

        // A timer is too coarse.
        for (var since = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(since) < fuse;) Thread.Yield();
        Volatile.Write(ref isAlive, false);
        var inFlight = clan.ConvertAll(customer => customer.InFlight);
        server.Kill();
        await lives;
        foreach (var (customer, act) in clan.Zip(inFlight))
            if (act is not null && customer.InFlight == act) cut[(int)act]++;
    }
}
