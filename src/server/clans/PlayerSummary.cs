namespace Pellomar.Server;

/// <summary>What anybody may know of a player, person or bot.</summary>
/// <param name="Clan">0 without one.</param>
public sealed record PlayerSummary(int Id, string Name, int Cups, int Clan, string Country)
{
    public bool IsBot => Id >= Side.BotIds;

    public static PlayerSummary Of(Player player) => new(player.Id, player.DisplayName, player.Cups, Math.Max(player.Clan, 0), player.Country);

    public static PlayerSummary? Find(Work work, int id) =>
        work.Core.Get<BotPlayers>().Find(id)?.Summary ?? (work.Players.Find(id) is { } player ? Of(player) : null);

    /// <summary>As the player would enter a match, deck included.</summary>
    public Side ToSide(Work work) => IsBot ? Side.OfBot(work.Core.Get<BotPlayers>().Find(Id)!.Profile) : Side.Of(work.Players[Id]);
}
