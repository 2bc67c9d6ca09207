using System.Net;

namespace Pellomar.Server;

/// <summary>
/// The matches that run: starts a referee for each, tells the players where it is, and settles what it reports. None of this is stored:
/// referees end with their server, and a match without a result has not been played.
/// </summary>
public sealed class Referees : Feature, IDisposable
{
    private const int secondsToListen = 15;

    /// <summary>Beyond any match with its sudden death and the wait for its players.</summary>
    private const int secondsToFinish = 6 * 60;

    /// <summary>Players may stay on the field for a while after their match.</summary>
    private const int secondsToLeave = 60;

    private const int secondsToStoreAgain = 10;

    /// <summary>How many times storing a result is tried: for an hour in all.</summary>
    private const int triesToStore = 360;

    /// <summary>More would let one player start a process after another.</summary>
    private const int maxGivenUp = 2;

    private readonly Dictionary<OnlineMatch, RefereeJob> jobs = [];

    /// <summary>A match has ended without a result, or could not begin.</summary>
    public event Action<OnlineMatch, Work>? Cancelled;

    /// <summary>The matches without a result yet. Read under the server's gate.</summary>
    public IEnumerable<OnlineMatch> Running =>
        jobs.Where(job => job.Value is { IsOver: false, IsCalledOff: false }).Select(job => job.Key);

    /// <summary>The match that the player is expected in.</summary>
    public OnlineMatch? MatchOf(int player) =>
        Running.FirstOrDefault(match => match.People.Any(side => side.Player == player && !side.HasGivenUp));

    /// <summary>
    /// No match can begin for the player now: they have too many, or those behind their address have, or all players together.
    /// </summary>
    public bool MustWait(Work work, int player)
    {
        var numbers = MatchNumbers.Of(work.Rules);
        var free = numbers.Pairing.MostMatches - jobs.Count;
        var address = Core.Get<Master>().AddressOf(player);
        var launches = jobs.Where(job => !job.Value.IsOver).ToList();
        return free <= 0
            || launches.Count(launch => launch.Key.People.Any(side => side.Player == player)) >= maxGivenUp
            || (address is not null
                && launches.Count(launch => launch.Value.Addresses.Contains(address)) >= free * numbers.Referees.AddressPerFree);
    }

    /// <summary>The players hear from the master where the match is, or that it cannot be.</summary>
    public void Start(Work work, OnlineMatch match)
    {
        var rules = work.Rules;
        if (match.People.Any(side => MustWait(work, side.Player!.Value)))
        {
            Cancel(match, work);
            return;
        }

        var order = new RefereeOrder(Json.Write(match.SetUp()), [.. match.People.Select(side => side.Ticket)])
        {
            Kind = match.Kind,
            Rules = Json.Write(rules.Sections),
            VersionFruits = rules.Version(Archives.Fighters),
            VersionCombat = rules.Version(Archives.Combat),
            Seed = work.Random.Next(),
            Address = Core.Options.RefereeAddress,
            Port = Core.Options.RefereePorts?.First ?? 0,
            Ports = Core.Options.RefereePorts?.Count ?? 1,
            MessagesPerSecond = MatchNumbers.Of(rules).Referees.MessagesPerSecond,
        };
        work.AfterCommit(() => Hire(match, order));
    }

    /// <summary>Lets go of a player who cannot reach their match. One that has not begun and has nobody else in it is called off.</summary>
    public void GiveUp(Work work, int player)
    {
        if (MatchOf(player) is not { } match) return;

        match.SideOf(player).HasGivenUp = true;
        if (match.StartedAt is null && match.People.All(side => side.HasGivenUp)) CallOff(match, work);
    }

    public override void Describe(Request request, JsonMap block)
    {
        if (request.Service.IsLogin) AllowRejoin(request.Player.Id);
        if (MatchOf(request.Player.Id) is { Port: not null } match)
            block["partie_en_cours"] = match.Running(request.Player.Id, request.Origin.Host);
    }

    public void Dispose()
    {
        lock (Core.Gate)
        {
            foreach (var job in jobs.Values) job.Dispose();
            jobs.Clear();
        }
    }

    /// <summary>
    /// Lets a player back into a match that they had to give up: their game has started again since, and its connection may be back. Only
    /// once, or it would try for ever; and only if it has been there before, or it would fail again.
    /// </summary>
    private void AllowRejoin(int player)
    {
        var side = Running.SelectMany(match => match.People)
            .FirstOrDefault(side => side.Player == player && side is { HasJoined: true, HadSecondChance: false });
        if (side is null || MatchOf(player) is not null) return;

        side.HasGivenUp = false;
        side.HadSecondChance = true;
    }

    private void Hire(OnlineMatch match, RefereeOrder order)
    {
        try
        {
            var start = Core.Options.StartReferee ?? throw new InvalidOperationException("This server has no way to start a referee.");
            var addresses = match.People.Select(side => Core.Get<Master>().AddressOf(side.Player!.Value));
            jobs[match] = new(start(order, line => Hear(match, line)), [.. addresses]);
            Watch(match, secondsToListen);
        }
        catch (Exception error)
        {
            Core.Options.Log($"no referee: {error.Message}");
            Core.Transact(work => Cancel(match, work));
        }
    }

    private void Hear(OnlineMatch match, RefereeLine? line) => Core.TryTransact("a referee's line", work =>
    {
        if (!jobs.TryGetValue(match, out var job) || job.IsCalledOff) return;

        switch (line)
        {
            case null:
                EndMatch(match, work, match is { Port: not null, StartedAt: null } ? "nobody came" : "its referee has gone");
                break;
            case RefereeReady ready when match.Port is null:
                match.Port = ready.Port;
                Watch(match, secondsToFinish);
                Tell(match, work, MasterEvents.GameServer, player => match.Address(player, Core.Get<Master>().HostOf(player)));
                break;
            case RefereeSeated { Host: var isHost }:
                (isHost ? match.Host : match.Guest).HasJoined = true;
                break;
            case RefereeStarted started:
                match.StartedAt = started.At;
                break;
            case RefereeResult result when !job.IsOver:
                job.IsOver = true;
                Watch(match, secondsToLeave);
                Settle(match, work, result, job.Referee, triesToStore);
                break;
        }
    });

    /// <summary>The disk may be full just now. The players must not lose their match for that: it is tried again.</summary>
    private void Settle(OnlineMatch match, Work work, RefereeResult result, IReferee referee, int tries)
    {
        var again = tries > 1 ? new Alarm(Core, secondsToStoreAgain, later => Settle(match, later, result, referee, tries - 1)) : null;
        var rewards = new RefereeRewards(Json.Write(Settlement.Settle(work, match, result)));
        work.AfterCommit(() => again?.Dispose());
        work.AfterCommit(() => referee.Tell(rewards));
        work.AfterCommit(() => Core.Options.Log($"match {match.Number} is settled, {result.HostStars}:{result.GuestStars}"));
    }

    private void Watch(OnlineMatch match, int seconds)
    {
        jobs[match].Deadline?.Dispose();
        jobs[match].Deadline = new(Core, seconds, work => EndMatch(match, work, $"its referee was silent for {seconds} s"));
    }

    /// <summary>
    /// Ends a match whose players gave up before it began. Its referee goes at once, but the match still counts for a while, or one player
    /// could start a process after another.
    /// </summary>
    private void CallOff(OnlineMatch match, Work work)
    {
        var job = jobs[match];
        job.IsCalledOff = true;
        job.Referee.Dispose();
        job.Deadline?.Dispose();
        job.Deadline = new(Core, MatchNumbers.Of(work.Rules).Referees.SecondsAfterCallingOff, _ => jobs.Remove(match));
        Core.LogRefusal(job.Addresses[0], "a match has been called off: its players have given up");
        Cancel(match, work);
    }

    private void EndMatch(OnlineMatch match, Work work, string reason)
    {
        if (!jobs.Remove(match, out var job)) return;

        job.Dispose();
        if (job.IsOver) return;

        Core.LogRefusal(job.Addresses[0], $"a match has ended without a result: {reason}");
        Cancel(match, work);
    }

    private void Cancel(OnlineMatch match, Work work)
    {
        if (match.Port is null) Tell(match, work, MasterEvents.NoGameServer, _ => []);
        Cancelled?.Invoke(match, work);
    }

    private void Tell(OnlineMatch match, Work work, string name, Func<int, JsonMap> data)
    {
        foreach (var player in match.People.Where(side => !side.HasGivenUp).Select(side => side.Player!.Value))
            Core.Get<Master>().Send(work, player, name, data(player));
    }

    private sealed class RefereeJob(IReferee referee, IPAddress?[] addresses) : IDisposable
    {
        public IReferee Referee => referee;

        /// <summary>Where its players come from.</summary>
        public IPAddress?[] Addresses => addresses;

        public Alarm? Deadline { get; set; }

        /// <summary>The result has come; the referee only stays for players who are still on the field.</summary>
        public bool IsOver { get; set; }

        /// <summary>Its players have given up before it began.</summary>
        public bool IsCalledOff { get; set; }

        public void Dispose()
        {
            Deadline?.Dispose();
            referee.Dispose();
        }
    }
}
