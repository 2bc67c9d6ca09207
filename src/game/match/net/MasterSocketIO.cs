namespace Pellomar.Game;

/// <summary>The lasting connection for clubs, duels and finding opponents.</summary>
public static class MasterSocketIO
{
    /// <summary>The player's club room is joined.</summary>
    public static bool IsClubConnected { get; set; }
}
