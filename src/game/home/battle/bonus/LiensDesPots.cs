namespace Pellomar.Game.Home.Battle;

/// <summary>What the post-match sheet and the season's sheets ask of the battle page.</summary>
public static class LiensDesPots
{
    /// <summary>Plays the opening whose reply has just come, then calls back.</summary>
    public static Action<Action>? OuvrirLePot { get; set; }

    public static Action? MajPot { get; set; }

    public static Action? MajPotTout { get; set; }

    public static Action<int>? LancerBaguettes { get; set; }

    public static Action? BaguettesPerdues { get; set; }

    /// <summary>Whether the arena road may be scrolled by hand.</summary>
    public static Action<bool>? LibererLaRoute { get; set; }

    /// <summary>Scrolls the road to a tier of the championship, from 1.</summary>
    public static Action<int>? AllerAuPalier { get; set; }
}
