namespace Pellomar.Server;

/// <summary>
/// The championship, which follows the last arena. Seasons end for everybody at once. A player's is closed on their next way home, where
/// they are told of it: the tier earns a champion's pot, and the cups go back to where the championship begins.
/// </summary>
public sealed class SeasonsService : Feature
{
    private const int secondsPerDay = 24 * 3600;

    /// <summary>
    /// Notes the cups with which a season has ended, before each request of the player and before they are paid for a match. Few replies
    /// show it, so what the player owns must not change here.
    /// </summary>
    public static void CatchUp(Player player, Work work)
    {
        var season = player.Part<Season>();
        if (season.EndsAt == 0) season.EndsAt = NextEnd(work);
        if (season.EndsAt <= work.Now) season.FinalCups ??= player.Cups;
    }

    /// <summary>The player's whole state is about to be sent, at a login or on the way home: an ended season is closed.</summary>
    public static void PlayerCameHome(Player player, Work work)
    {
        var season = player.Part<Season>();
        if (season.FinalCups is not { } cups) return;

        Close(player, season, cups, work);
        season.FinalCups = null;
        season.EndsAt = NextEnd(work);
    }

    public override void Describe(Request request, JsonMap block)
    {
        var season = request.Player.Part<Season>();
        block.GetDictionary("data_joueur")!["fin_chamionnat"] = season.EndsAt;
        block["parties_pour_prochain_jardin"] = WinsToNextArena(request.Player, request.Rules);

        // Told once. The client keeps it until the player has looked at it, so only a login says that there is none.
        if (request.WantsEverything && season.Untold is { } result)
        {
            block["recompense_championnat"] = new JsonMap
            {
                ["recompense"] = true,
                ["coupes_avant"] = result.Cups,
                ["resultat_transaction"] = result.Pot?.ToJson(),
            };
            season.Untold = null;
        }
        else if (request.Service.IsLogin) block["recompense_championnat"] = new JsonMap { ["recompense"] = false };
    }

    private static int NextEnd(Work work) => work.Rules.Numbers<Calendar>("seasons").EndAfter(work.Now);

    /// <param name="cups">Those of the season's end. What the player has won or lost since is kept.</param>
    private static void Close(Player player, Season season, int cups, Work work)
    {
        var rules = work.Rules;
        var start = rules.Section("arene_et_club").GetInt(0, "param_championnat", "reinit_championnat");
        if (cups <= start) return;

        var tier = rules.TierAt(cups);
        var pot = tier > 0 ? PotDraw.Draw(rules, TypePot.CHAMPION_POT, player.Arena, work.Random, rules.Tiers[tier - 1].Pot) : null;
        if (pot is not null) player.Receive(pot);
        season.Untold = new(cups, pot);
        player.AddCups(start - cups);
        RewardsService.ForgetRoad(player);
    }

    private static int WinsToNextArena(Player player, Rules rules)
    {
        var missing = rules.Arenas.FirstOrDefault(arena => arena.Cups > player.Cups)?.Cups - player.Cups ?? 0;
        return (int)Math.Ceiling((double)missing / MatchNumbers.Of(rules).Cups.Even);
    }

    /// <param name="FirstEnd">Unix seconds; the others follow from it.</param>
    internal sealed record Calendar(int FirstEnd, int Days)
    {
        public int EndAfter(int now)
        {
            var length = Days * secondsPerDay;
            return now < FirstEnd ? FirstEnd : FirstEnd + ((now - FirstEnd) / length + 1) * length;
        }
    }

    /// <param name="Pot">The player has its content already.</param>
    private sealed record Result(int Cups, PotContent? Pot);

    private sealed class Season : IPlayerPart
    {
        public static string Key => "season";

        public int EndsAt { get; set; }

        /// <summary>The cups that it ended with, until the player comes home.</summary>
        public int? FinalCups { get; set; }
        public Result? Untold { get; set; }
    }
}
