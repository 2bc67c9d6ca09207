namespace Pellomar.Common;

/// <summary>The limits that the client tells a player in advance, and that the server enforces.</summary>
public static class PlayerLimits
{
    /// <summary>How often players may choose a name, the first time included.</summary>
    public const int NameChanges = 2;

    /// <summary>How many matches a player must win before they may give cards, or take part in the clan's duels.</summary>
    public const int WinsToJoinIn = 3;
}
