namespace Pellomar.Game.Home.Battle;

public static class ChampionshipTiers
{
    private const int tiers = 5;

    /// <summary>The badge of a tier of the championship, from 1: wood, bronze, silver, gold, royal.</summary>
    public static string GetBadge(int tier) => $"champions/{Math.Clamp(tier, 1, tiers)}";
}
