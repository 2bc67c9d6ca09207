namespace Pellomar.Server;

/// <summary>
/// The matches that run: starts a referee for each, tells the players where he is, and settles what he reports. None of this is stored:
/// referees end with their server, and a match without a result has not been played.
/// </summary>
public sealed class Referees : Feature, IDisposable
{
    private const int secondsToListen = 15;

    /// <summary>Beyond any match with its sudden death and the wait for its players.</summary>
    private const int secondsToFinish = 6 * 60;

    /// <summary>For the last packets to arrive.</summary>
    private const int secondsToLeave = 15;

    /// <summary>More would let one player start a process after another.</summary>
    private const int mostGivenUp = 2;

    private readonly Dictionary<OnlineMatch, Post> posts = [];

    /// <summary>A match has ended without a result, or could not begin.</summary>
    public event Action<OnlineMatch, Work>? Cancelled;

    /// <summary>Those without a result yet. Read under the server's gate.</summary>
    public IEnumerable<OnlineMatch> Running => posts.Where(post => !post.Value.IsOver).Select(post => post.Key);

    /// <summary>The match that he is expected in.</summary>
    public OnlineMatch? MatchOf(int player) =>
        Running.FirstOrDefault(match => match.People.Any(side => side.Player == player && !side.HasGivenUp));

    public bool MustWait(int player) => Running.Count(match => match.People.Any(side => side.Player == player)) >= mostGivenUp;

    /// <summary>Its people hear from the master where it is, or that it cannot be.</summary>
    public void Start(Work work, OnlineMatch match)
    {
        var rules = work.Rules;
        if (posts.Count >= MatchNumbers.Of(rules).Pairing.MostMatches || match.People.Any(side => MustWait(side.Player!.Value)))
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
        };
        work.AfterCommit(() => Hire(match, order));
    }

    /// <summary>Lets go of a player who cannot reach his match. One that has not begun and has nobody else in it is called off.</summary>
    public void GiveUp(Work work, int player)
    {
        if (MatchOf(player) is not { } match) return;

        match.SideOf(player).HasGivenUp = true;
        if (match.StartedAt is null && match.People.All(side => side.HasGivenUp)) Dismiss(match, work, "its players have given up");
    }

    public override void Describe(Request request, JsonMap block)
    {
        if (request.Service.IsLogin) SeatAgain(request.Player.Id);
        if (MatchOf(request.Player.Id) is { Port: not null } match)
            block["partie_en_cours"] = match.Running(request.Player.Id, request.Origin.Host);
    }

    public void Dispose()
    {
        lock (Core.Gate)
        {
            foreach (var post in posts.Values) post.Dispose();
            posts.Clear();
        }
    }

    /// <summary>
    /// A client that has lost its match starts again, by which time its line may be back. Once: else it would try without end.
    /// </summary>
    private void SeatAgain(int player)
    {
        var side = Running.SelectMany(match => match.People).FirstOrDefault(side => side.Player == player && !side.HadSecondChance);
        if (side is null || MatchOf(player) is not null) return;

        side.HasGivenUp = false;
        side.HadSecondChance = true;
    }

    private void Hire(OnlineMatch match, RefereeOrder order)
    {
        try
        {
            var start = Core.Options.StartReferee ?? throw new InvalidOperationException("This server has no way to start a referee.");
            posts[match] = new(start(order, line => Hear(match, line)));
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
        if (!posts.TryGetValue(match, out var post)) return;

        switch (line)
        {
            case null:
                Dismiss(match, work, match is { Port: not null, StartedAt: null } ? "nobody came" : "its referee has gone");
                break;
            case RefereeReady ready when match.Port is null:
                match.Port = ready.Port;
                Watch(match, secondsToFinish);
                Tell(match, work, MasterEvents.GameServer, player => match.Address(player, Core.Get<Master>().HostOf(player)));
                break;
            case RefereeStarted started:
                match.StartedAt = started.At;
                break;
            case RefereeResult result when !post.IsOver:
                post.IsOver = true;
                Watch(match, secondsToLeave);
                var rewards = new RefereeRewards(Json.Write(Settlement.Settle(work, match, result)));
                work.AfterCommit(() => post.Referee.Tell(rewards));
                work.AfterCommit(() => Core.Options.Log($"match {match.Number} is settled, {result.HostStars}:{result.GuestStars}"));
                break;
        }
    });

    private void Watch(OnlineMatch match, int seconds)
    {
        posts[match].Deadline?.Dispose();
        posts[match].Deadline = new(Core, seconds, work => Dismiss(match, work, $"its referee was silent for {seconds} s"));
    }

    private void Dismiss(OnlineMatch match, Work work, string reason)
    {
        if (!posts.Remove(match, out var post)) return;

        post.Dispose();
        if (post.IsOver) return;

        Core.Options.Log($"a match has ended without a result: {reason}");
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

    private sealed class Post(IReferee referee) : IDisposable
    {
        public IReferee Referee => referee;

        public Alarm? Deadline { get; set; }

        /// <summary>The result has come; the referee only says goodbye.</summary>
        public bool IsOver { get; set; }

        public void Dispose()
        {
            Deadline?.Dispose();
            referee.Dispose();
        }
    }
}
