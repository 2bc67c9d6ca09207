namespace Pellomar.Server;

/// <summary>
/// Matches for cups. A player meets a person who searches within the spread of both their arenas; otherwise a bot, at once when nobody is
/// at home who might come.
/// </summary>
public sealed class Matchmaker : Feature
{
    private const int secondsToNextLook = 1;

    /// <summary>The searches that are under way, by player.</summary>
    private readonly Dictionary<int, Search> searches = [];

    private Master Master => Core.Get<Master>();

    private Referees Referees => Core.Get<Referees>();

    /// <summary>The player's search ends without a match.</summary>
    public void Withdraw(int player)
    {
        if (searches.Remove(player, out var search)) search.Timeout.Dispose();
    }

    protected override void Map(Routes routes)
    {
        routes.Map(Service.Match, "verification", Verify);
        routes.Map(Service.Match, "erreur_partie_client", GiveUp);
        Master.On(MasterEvents.Search, Ask);
        // Training is played on the player's own device.
        Master.On(MasterEvents.Training, message => message.Reply(MasterEvents.NoGameServer, []));
        Master.Arrived += (player, _) => Withdraw(player.Id);
        Master.Left += (player, _) => Withdraw(player.Id);
    }

    private static bool NeedsGentleBot(Player player, Rules rules) =>
        player.Part<MatchRecord>().DefeatsInARow >= MatchNumbers.Of(rules).Pairing.DefeatsForGentleBot;

    private static bool AreClose(int cups, int otherCups, Rules rules) =>
        Math.Abs(cups - otherCups) <= Math.Min(rules.ArenaAt(cups).CupSpread, rules.ArenaAt(otherCups).CupSpread);

    private JsonMap Verify(Request request)
    {
        var player = request.Player;
        return Referees.MatchOf(player.Id) switch
        {
            { Port: not null } => new() { ["action"] = "rejoindre_partie" },
            not null => new() { ["action"] = "attente", ["temps_attente"] = 1 },
            _ when Referees.MustWait(request.Work, player.Id) => Postpone(player.Id),
            // A match has ended while the player was away: its reward is shown before the next one takes its place.
            _ when player.Part<PendingReward>() is { Reward: not null, WasShown: false } => new() { ["action"] = "service_menu_affiche" },
            _ => new() { ["action"] = "OK", ["niaise"] = NeedsGentleBot(player, request.Rules) },
        };
    }

    /// <summary>The player waits at home, may give up there, and searches again when a match is free.</summary>
    private JsonMap Postpone(int player)
    {
        Withdraw(player);
        return new() { ["action"] = "attente", ["temps_attente"] = 5 };
    }

    private JsonMap GiveUp(Request request)
    {
        Withdraw(request.Player.Id);
        Referees.GiveUp(request.Work, request.Player.Id);
        return [];
    }

    // Of what the client says, cups and spread are not read: we know them.
    private void Ask(MasterEvent message)
    {
        var player = message.Sender;
        var match = Referees.MatchOf(player.Id);
        message.Reply(MasterEvents.SearchReceived, match is { Port: not null }
            ? new(match.Address(player.Id, Master.HostOf(player.Id))) { ["status"] = MasterEvents.AlreadyPlaying }
            : new() { ["status"] = "OK" });
        if (match is not null) return;

        // Before any search: one who must wait would end somebody else's, for a match that cannot begin.
        var recentOpponents = message.Ints("joueurs_affrontes");
        if (message.Data.GetString("version") != MasterEvents.Version) message.Reply(MasterEvents.NoGameServer, []);
        else if (message.Int("force_ia") == 1 || Referees.MustWait(message.Work, player.Id)) MeetBot(message.Work, player.Id, recentOpponents);
        else if (!searches.ContainsKey(player.Id)) FindOpponent(message.Work, player, recentOpponents);
    }

    private void FindOpponent(Work work, Player player, List<int> recentOpponents)
    {
        var id = player.Id;
        var other = searches.Keys.Select(searching => work.Players[searching])
            .Where(candidate => AreClose(candidate.Cups, player.Cups, work.Rules) && !Referees.MustWait(work, candidate.Id))
            .OrderBy(candidate => recentOpponents.Contains(candidate.Id) || searches[candidate.Id].RecentOpponents.Contains(id))
            .ThenBy(candidate => Math.Abs(candidate.Cups - player.Cups))
            .FirstOrDefault();

        if (other is not null)
        {
            Withdraw(other.Id);
            Referees.Start(work, new(TypeDePartie.normal, Side.Of(other), Side.Of(player)));
        }
        else AwaitPerson(work, id, recentOpponents, work.Now + MatchNumbers.Of(work.Rules).Pairing.SecondsForPerson);
    }

    /// <summary>
    /// Waits while there is somebody who might search, and then takes a bot. It looks again and again: they may leave, or begin another
    /// match.
    /// </summary>
    private void AwaitPerson(Work work, int id, List<int> recentOpponents, int until)
    {
        if (work.Now < until && Master.Online.Any(other => MightCome(work, other, work.Players[id])))
            KeepSearching(id, recentOpponents, later => AwaitPerson(later, id, recentOpponents, until));
        else
            MeetBot(work, id, recentOpponents);
    }

    /// <summary>The other is at home, and would be paired with the player after a click on "Play".</summary>
    private bool MightCome(Work work, int other, Player player) =>
        other != player.Id && !searches.ContainsKey(other) && !Core.Get<Duels>().IsWaiting(other) && Referees.MatchOf(other) is null
        // Most are ruled out here, without reading all that they own.
        && AreClose(work.Db.Scalar<int>($"SELECT cups FROM players WHERE id = {other}"), player.Cups, work.Rules)
        && !NeedsGentleBot(work.Players[other], work.Rules);

    private void KeepSearching(int id, List<int> recentOpponents, Action<Work> then)
    {
        Withdraw(id);
        searches[id] = new(recentOpponents, new(Core, secondsToNextLook, then));
    }

    private void MeetBot(Work work, int id, List<int> recentOpponents)
    {
        Withdraw(id);

        // The last free match may have been taken since the player was let in. The game would take a refusal for a broken server.
        if (Referees.MustWait(work, id))
        {
            KeepSearching(id, recentOpponents, later => MeetBot(later, id, recentOpponents));
            return;
        }

        var player = work.Players[id];
        var gentle = NeedsGentleBot(player, work.Rules);
        Referees.Start(work, new(TypeDePartie.normal, Side.Of(player), Side.OfBot(Bots.For(player, work, gentle))) { IsGentle = gentle });
    }

    private sealed record Search(List<int> RecentOpponents, Alarm Timeout);
}
