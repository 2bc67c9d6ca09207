namespace Pellomar.Common;

/// <summary>What the client tells a player before he asks, and the server holds him to.</summary>
public static class PlayerLimits
{
    /// <summary>The first name counts.</summary>
    public const int NameChanges = 2;

    /// <summary>How many matches he must win before he may give cards, or take part in the clan's duels.</summary>
    public const int WinsToJoinIn = 3;
}
