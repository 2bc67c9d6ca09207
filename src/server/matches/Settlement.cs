namespace Pellomar.Server;

/// <summary>How a player's matches for cups have gone.</summary>
public sealed class MatchRecord : IPlayerPart
{
    public static string Key => "matches";

    public int Played { get; set; }
    public int ThreeStarWins { get; set; }
    public int DefeatsInARow { get; set; }
}

/// <summary>All that follows from a referee's result, in one transaction.</summary>
internal static class Settlement
{
    private const int allStars = 3;

    /// <returns>What the players are told: a reward for each side, a bot's included.</returns>
    public static JsonMap Settle(Work work, OnlineMatch match, RefereeResult result)
    {
        Decide(match.Host, result.HostStars, result.Status);
        Decide(match.Guest, result.GuestStars, -result.Status);
        var rewards = new JsonList(new[] { match.Host, match.Guest }.Select(side => Pay(work, match, side).ToJson()));

        match.Number = Archives.Add(work, match, result.Archive);
        work.Core.Get<ClanDuels>().MatchEnded(match, work);
        work.Core.Get<ClanChest>().MatchEnded(match, work);
        return new() { ["recompense"] = rewards };
    }

    private static void Decide(Side side, int stars, int status)
    {
        side.Stars = stars;
        side.Outcome = status switch
        {
            > 0 => Outcome.Won,
            0 => Outcome.Draw,
            _ => side.HasGivenUp ? Outcome.Forfeit : Outcome.Lost,
        };
    }

    private static MatchReward Pay(Work work, OnlineMatch match, Side side)
    {
        if (match.Kind != TypeDePartie.normal || side.Player is not { } id) return new(side.Outcome, Stars: side.Stars);

        // A season that has ended meanwhile is counted first: these cups belong to the new one.
        var player = work.Players[id];
        SeasonsService.CatchUp(player, work);

        var rules = work.Rules;
        var reward = MatchNumbers.Of(rules)
            .Reward(side.Outcome, side.Stars, side.Cups, match.OpponentOf(side).Cups, rules.ArenaAt(side.Cups));
        Count(player.Part<MatchRecord>(), side);
        PotsService.AddStars(player, reward.Stars, work);
        return RewardsService.Grant(player, reward);
    }

    private static void Count(MatchRecord record, Side side)
    {
        record.Played++;
        if (side is { Outcome: Outcome.Won, Stars: allStars }) record.ThreeStarWins++;
        record.DefeatsInARow = side.Outcome is Outcome.Lost or Outcome.Forfeit ? record.DefeatsInARow + 1 : 0;
    }
}
