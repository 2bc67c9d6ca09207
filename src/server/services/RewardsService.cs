namespace Pellomar.Server;

public enum Outcome { Won, Lost, Draw, Forfeit }

/// <summary>What a match brought one player. All of it is credited already; the bonus is what gems can still add or save.</summary>
public sealed record MatchReward(Outcome Outcome, int Cups = 0, int Stars = 0, int Flowers = 0, int Wands = 0)
{
    public int WandsOverCap { get; init; }
    public int RoadStepBefore { get; init; }
    public int RoadStepAfter { get; init; }
    public int BonusWandsToWin { get; init; }
    public int BonusWandsToSave { get; init; }
    public int BonusGems { get; init; }

    /// <summary>The player will be asked whether they want it.</summary>
    public bool HasBonus => Outcome != Outcome.Draw && BonusGems > 0;

    public JsonMap ToJson(string status = "a_livrer") => new()
    {
        ["status"] = status,
        ["resultat_en_attente"] = Outcome switch
        {
            Outcome.Won => "gagne",
            Outcome.Lost => "perdu",
            Outcome.Forfeit => "abandon",
            _ => "egalite",
        },
        ["coupe"] = Cups,
        ["etoile"] = Stars,
        ["droplets"] = Flowers,
        ["magic_point"] = Wands,
        ["magic_points_graspillage"] = WandsOverCap,
        ["arene_avant"] = RoadStepBefore,
        ["arene_apres"] = RoadStepAfter,
        ["validation__baguettes_a_gagner"] = BonusWandsToWin,
        ["validation__baguettes_a_recuperer"] = BonusWandsToSave,
        ["validation__cout_gem"] = BonusGems,
    };
}

/// <summary>The reward of the last match, until the home has shown it and its bonus is decided.</summary>
public sealed class PendingReward : IPlayerPart
{
    public static string Key => "reward";

    public MatchReward? Reward { get; set; }
    public bool WasShown { get; set; }
}

/// <summary>Pays for matches, tells the home of it once, and settles the bonus that the player takes or leaves.</summary>
public sealed class RewardsService : Feature
{
    private static JsonMap NoReward => new() { ["status"] = "none" };

    protected override void Map(Routes routes)
    {
        routes.Map(Service.Menu, MenuRequest.DecideBonus, DecideBonus);
        routes.Map(Service.Menu, MenuRequest.TakeBonusAndPot, TakeBonusAndPot);
    }

    /// <returns>The reward as it really turned out: no cups below 0, no wands above the cap.</returns>
    public static MatchReward Grant(Player player, MatchReward reward)
    {
        // A bonus that was never answered counts as declined: walking away saves no wand.
        Settle(player, bought: false);
        reward = reward with { BonusWandsToSave = Math.Min(reward.BonusWandsToSave, player.Wands) };

        var before = player.RoadStep;
        var cups = player.AddCups(reward.Cups);
        var overCap = player.AddWands(reward.Wands);
        player.AddFlowers(reward.Flowers);
        if (reward.Outcome == Outcome.Won) player.Wins++;

        var pending = player.Part<PendingReward>();
        pending.WasShown = false;
        return pending.Reward = reward with
        {
            Cups = cups,
            Wands = reward.Wands - overCap,
            WandsOverCap = overCap,
            RoadStepBefore = before,
            RoadStepAfter = player.RoadStep,
        };
    }

    /// <summary>Forgets the step of the road that the last match won or lost: the player no longer stands there.</summary>
    internal static void ForgetRoad(Player player)
    {
        var pending = player.Part<PendingReward>();
        if (pending.Reward is { } reward) pending.Reward = reward with { RoadStepBefore = 0, RoadStepAfter = 0 };
    }

    public override void Describe(Request request, JsonMap block)
    {
        if (!request.WantsEverything) return;

        var pending = request.Player.Part<PendingReward>();
        block["recompense"] = pending switch
        {
            { Reward: null } => NoReward,
            { WasShown: false } => pending.Reward.ToJson(),
            _ => (pending.Reward with { Cups = 0, Stars = 0, Flowers = 0, RoadStepBefore = 0 }).ToJson("a_valider_client"),
        };
        if (pending.Reward is { HasBonus: true }) pending.WasShown = true;
        else pending.Reward = null;
    }

    // Without a bonus the answer is a plain yes: the sheet may be closed twice before the first reply is in.
    private static JsonMap DecideBonus(Request request)
    {
        var player = request.Player;
        var buys = request.Form.Int("cas", 0, 1) == 1;
        var price = buys ? BonusOf(player)?.BonusGems ?? 0 : 0;
        if (!player.TryPay(gems: price)) return new() { ["status"] = "PAS_ASSEZ_DE_GEM" };

        return new(Settle(player, buys)) { ["status"] = "OK", ["gem_used"] = price };
    }

    private static JsonMap TakeBonusAndPot(Request request)
    {
        var player = request.Player;
        var pot = new MagicPot(player, request.Work);
        if (pot.IsEmpty || BonusOf(player) is not { } bonus) return PotsService.Status("pas_de_pot");

        var price = Prices.GetPotAndBonusPrice(pot.GemsToOpen, bonus.BonusGems, pot.DiscountWithBonus);
        if (!player.TryPay(gems: price)) return PotsService.Status("pas_assez_de_gem");

        return new(Settle(player, bought: true).Concat(pot.Open().ToAnswer()).ToDictionary()) { ["gem_used"] = price };
    }

    private static MatchReward? BonusOf(Player player) => player.Part<PendingReward>().Reward is { HasBonus: true } reward ? reward : null;

    /// <summary>
    /// Takes or declines the bonus. The total in the answer is the number of wands that fly to the home's counter, including the match's
    /// own, held back until now, and those that find no room.
    /// </summary>
    private static JsonMap Settle(Player player, bool bought)
    {
        var bonus = BonusOf(player);
        if (bonus is null) return new() { ["recompense"] = NoReward };

        var won = bought ? bonus.BonusWandsToWin : 0;
        var lost = bought ? 0 : Math.Min(bonus.BonusWandsToSave, player.Wands);

        // What is paid for goes over the cap.
        player.Wands += won - lost;
        player.Part<PendingReward>().Reward = null;
        return new()
        {
            ["magic_point_gain"] = won,
            ["magic_point_recup"] = bought ? bonus.BonusWandsToSave : 0,
            ["magic_point_perdu"] = lost,
            ["magic_point_total"] = bonus.Wands + bonus.WandsOverCap + won,
            ["recompense"] = NoReward,
        };
    }
}
