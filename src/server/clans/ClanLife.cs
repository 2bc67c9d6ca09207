namespace Pellomar.Server;

/// <summary>A clan's word to a player outside it.</summary>
/// <param name="Invites">False: it has turned his request down.</param>
public sealed record ClanReply(int Clan, string ClanName, int Ground, int Emblem, string Author, bool Invites, int At);

/// <summary>
/// What a player keeps of clans. It follows him from one to the next: changing clans shortens no wait and loses no chest.
/// </summary>
public sealed class ClanLife : IPlayerPart
{
    public static string Key => "clan";

    public int NextCardRequest { get; set; }

    /// <summary>The levels of those that he has not opened yet.</summary>
    public List<int> Chests { get; init; } = [];

    public CardId LastAsked { get; set; }

    /// <summary>Copies of <see cref="LastAsked"/> that he already owns, and has not been told of.</summary>
    public List<Donation> UnseenGifts { get; init; } = [];

    public int AppliedTo { get; set; }
    public int AppliedUntil { get; set; }
    public List<ClanReply> Replies { get; init; } = [];

    /// <summary>He was admitted or expelled while he was not connected.</summary>
    public bool HasMissedNews { get; set; }
}
