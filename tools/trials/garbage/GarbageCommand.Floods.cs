using System.Diagnostics;
using Pellomar.Server;

namespace Pellomar.Trials;

// What is harmless once, by the thousand: the game plays a match meanwhile, and a neighbour asks the server again and again.
public sealed partial class GarbageCommand
{
    /// <summary>In milliseconds: after that long the game asks again, and the second time it gives up.</summary>
    private const int longestWait = 5000;

    private const int maxMegabytes = 300, maxLines = 1000, maxAccounts = 90, maxChat = 200;

    /// <summary>Each member keeps within the limits: only together are they a flood.</summary>
    private const int clansInTheCrowd = 4, membersOfEach = 50;

    private int lines;

    private void Flood()
    {
        Record();
        var crowd = Crowd();
        foreach (var flood in FloodCommand.Names)
        {
            latest = $"flood of {flood}";
            Log.Write($"[garbage] {latest}");
            var (memory, accounts, chat, played) = Count();
            var written = lines;
            using var port = new LoopbackPort(server.Core);
            using var time = new CancellationTokenSource(FloodCommand.Longest);
            var neighbour = Task.Run(() => StandInLine(port.Address, time.Token));
            IEnumerable<TestClient> attackers = flood switch { "challenges" => mates, "crowd" or "answers" => crowd, _ => [Attacker] };
            long meanwhile;
            using (FloodCommand.Start(flood, port.Address, account.Id, attackers))
            {
                PlayOnline();
                meanwhile = Count().Memory;
                neighbour.Wait();
            }

            var after = Count();
            report.AtMost($"flood.{flood}.wait.ms", neighbour.Result, longestWait);
            report.AtMost($"flood.{flood}.memory.mb", Math.Max(meanwhile, after.Memory) - memory, maxMegabytes);
            report.AtMost($"flood.{flood}.log", lines - written, maxLines);
            report.AtMost($"flood.{flood}.accounts", after.Accounts - accounts, maxAccounts);
            report.AtMost($"flood.{flood}.chat", after.Chat - chat, maxChat);
            report.Exactly($"flood.{flood}.matches", after.Played - played, 1);
        }

        ReportFaults("flood.");
    }

    /// <summary>Clans whose members all write and never read.</summary>
    private List<TestClient> Crowd() => server.Core.Transact(work =>
    {
        List<TestClient> crowd = [];
        for (var i = 0; i < clansInTheCrowd; i++)
        {
            List<Player> members = [];
            for (var j = 0; j < membersOfEach; j++)
            {
                var (player, password) = Accounts.Create(work);
                members.Add(player);
                crowd.Add(new(server, player.Id, password));
            }

            var clan = server.Core.Get<Clans>().CreateClan(members[0], $"Crowd {i}", new(1, 1, "", "FR", MinCups: 0, Charter.Open));
            server.Core.Get<Clans>().Update(work, clan, room => members.Skip(1).ToList().ForEach(member => room.Enrol(member)));
        }

        return crowd;
    });

    private (long Memory, int Accounts, int Chat, int Played) Count() => server.Core.Transact(work =>
    {
        var player = work.Players[account.Id];
        return (GC.GetTotalMemory(forceFullCollection: true) >> 20, work.Db.Scalar<int>($"SELECT count(*) FROM players"),
            Clans.Find(work, player.Clan)!.LastItem, player.Part<MatchRecord>().Played);
    });

    /// <summary>The longest that an honest neighbour has waited for an answer, in milliseconds.</summary>
    private async Task<double> StandInLine(Uri address, CancellationToken stop)
    {
        using var neighbour = new RemotePlayer(mates[1]) { Server = address };
        mates[1].Ask(Service.Login, requestKind: null);
        var longest = TimeSpan.Zero;
        while (!stop.IsCancellationRequested)
        {
            var watch = Stopwatch.StartNew();
            var reply = await neighbour.Post(Service.Menu, new FormUrlEncodedContent(mates[1].Fields(MenuRequest.KeepAlive)));
            if ((Json.TryParse(reply) as JsonMap).GetString("status") != "OK") disturbances.Add($"during the {latest}: {reply}");
            if (watch.Elapsed > longest) longest = watch.Elapsed;
        }

        return longest.TotalMilliseconds;
    }
}
