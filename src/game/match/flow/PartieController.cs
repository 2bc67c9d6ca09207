namespace Pellomar.Game;

/// <summary>The running match.</summary>
public static class PartieController
{
    /// <summary>The nectar of the player at this device.</summary>
    public static int quantityElixir { get; set; }

    /// <summary>The discount power has uses left.</summary>
    public static bool SoldesJ1 { get; set; }

    /// <summary>The lower price for each normal price; empty outside a match.</summary>
    public static List<int> Discounts { get; } = [];
}
