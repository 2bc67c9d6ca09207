namespace Pellomar.Server;

/// <summary>The numbers of online matches.</summary>
public sealed record MatchNumbers(
    PairingNumbers Pairing, RefereeNumbers Referees, CupNumbers Cups, Prize Victory, Prize Draw, Prize Defeat, int HistoryLength)
{
    public static MatchNumbers Of(Rules rules) => rules.Numbers<MatchNumbers>("matches");

    /// <summary>What a match for cups brings one player. A forfeit is a defeat that brings nothing, and costs as much.</summary>
    public MatchReward Reward(Outcome outcome, int stars, int cups, int opponentCups, ArenaRule arena)
    {
        var prize = outcome switch { Outcome.Won => Victory, Outcome.Draw => Draw, _ => Defeat };
        var change = outcome switch
        {
            Outcome.Won => Cups.Stake(cups, opponentCups),
            Outcome.Draw => 0,
            _ => -Cups.Stake(opponentCups, cups) * Cups.LossPercent(arena.Number) / 100,
        };
        var reward = outcome == Outcome.Forfeit
            ? new MatchReward(outcome, change)
            : new(outcome, change, stars, arena.VictoryFlowers * prize.FlowerPercent / 100, prize.Wands);
        return reward with
        {
            BonusWandsToWin = prize.BonusWandsToWin,
            BonusWandsToSave = prize.BonusWandsToSave,
            BonusGems = prize.BonusGems,
        };
    }
}

/// <param name="SecondsForPerson">How long a person is waited for, while there is one who might search.</param>
/// <param name="DefeatsForGentleBot">In a row.</param>
/// <param name="MostMatches">At once: each takes a process.</param>
public sealed record PairingNumbers(int SecondsForPerson, int SecondsForDuel, int DefeatsForGentleBot, int MostMatches);

/// <param name="MessagesPerSecond">What one player may send. The fastest sends ten.</param>
/// <param name="AddressPerFree">
/// How many matches the players behind one address may have for each that is still free: they leave some even on a small server.
/// </param>
/// <param name="SecondsAfterCallingOff">How long a match that was called off before it began still counts.</param>
public sealed record RefereeNumbers(int MessagesPerSecond, int AddressPerFree, int SecondsAfterCallingOff);

/// <param name="Even">For a victory over an equal.</param>
/// <param name="GapPerCup">The difference in cups that makes the stake one larger, or one smaller.</param>
/// <param name="LossPercentByArena">The share of the stake that a defeat costs; the last one holds from there on.</param>
public sealed record CupNumbers(int Even, int Least, int Most, int GapPerCup, int[] LossPercentByArena)
{
    public int Stake(int winner, int loser) => Math.Clamp(Even + (loser - winner) / GapPerCup, Least, Most);

    public int LossPercent(int arena) => LossPercentByArena[Math.Min(arena, LossPercentByArena.Length) - 1];
}

/// <param name="FlowerPercent">Of what the arena promises for a victory.</param>
public sealed record Prize(int FlowerPercent, int Wands, int BonusWandsToWin = 0, int BonusWandsToSave = 0, int BonusGems = 0);
