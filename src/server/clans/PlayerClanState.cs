namespace Pellomar.Server;

/// <summary>A clan's message to a player outside it: an invitation, or the refusal of a request to join.</summary>
/// <param name="Invites">False: it has turned the player's request down.</param>
public sealed record ClanReply(int Clan, string ClanName, int Ground, int Emblem, string Author, bool Invites, int At);

/// <summary>
/// What stays with a player who changes clans: that way a change shortens no wait and loses no chest.
/// </summary>
public sealed class PlayerClanState : IPlayerPart
{
    public static string Key => "clan";

    public int NextCardRequest { get; set; }

    /// <summary>The levels of the chests that the player has not opened yet.</summary>
    public List<int> Chests { get; init; } = [];

    public CardId LastAsked { get; set; }

    /// <summary>Copies of <see cref="LastAsked"/> that the player already owns, but has not been told of.</summary>
    public List<Donation> UnseenGifts { get; init; } = [];

    public int AppliedTo { get; set; }
    public int AppliedUntil { get; set; }
    public List<ClanReply> Replies { get; init; } = [];

    /// <summary>The player was admitted or expelled while not connected.</summary>
    public bool HasMissedNews { get; set; }
}
