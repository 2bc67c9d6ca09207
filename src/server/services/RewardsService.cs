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

    /// <summary>The player will be asked whether he wants it.</summary>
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

/// <summary>Pays for matches, and tells the home of it once.</summary>
public sealed class RewardsService : Feature
{
    /// <returns>The reward as it really turned out: no cups below 0, no wands above the cap.</returns>
    public static MatchReward Grant(Player player, MatchReward reward)
    {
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

    public override void Describe(Request request, JsonMap block)
    {
        if (!request.WantsEverything) return;

        var pending = request.Player.Part<PendingReward>();
        block["recompense"] = pending switch
        {
            { Reward: null } => new JsonMap { ["status"] = "none" },
            { WasShown: false } => pending.Reward.ToJson(),
            _ => (pending.Reward with { Cups = 0, Stars = 0, Flowers = 0, RoadStepBefore = 0 }).ToJson("a_valider_client"),
        };
        if (pending.Reward is { HasBonus: true }) pending.WasShown = true;
        else pending.Reward = null;
    }
}
