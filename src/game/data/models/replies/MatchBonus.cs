namespace Pellomar.Game.Models;

/// <summary>What the player's decision on a match's bonus has brought.</summary>
/// <param name="Status">The server's word; empty until it has answered.</param>
public sealed record MatchBonus(
    string? Status = "", int GemsUsed = 0, int WandsGained = 0, int WandsRecovered = 0, int WandsLost = 0, int TotalWands = 0)
{
    public static MatchBonus Last { get; set; } = new();
}
