using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

/// <summary>
/// What the home's shell asks of the sheets and services of its modules. Each module sets its own in its <see cref="GameModule.Wire"/>.
/// </summary>
public static class HomeHooks
{
    public static Action? ShowVip { get; set; }

    /// <summary>The sheets behind the battle page's corner buttons: friends, rankings, last matches.</summary>
    public static Action? ShowFriends { get; set; }

    /// <inheritdoc cref="ShowFriends"/>
    public static Action? ShowRanking { get; set; }

    /// <inheritdoc cref="ShowFriends"/>
    public static Action? ShowHistory { get; set; }

    /// <summary>A clan duel keeps the bar locked.</summary>
    public static Func<bool>? IsLockedByDuel { get; set; }

    /// <summary>The sheet of the cards that clan mates gave while the player was away.</summary>
    public static Action? ShowReceivedCards { get; set; }

    /// <summary>The player's own profile, with the notifications.</summary>
    public static Action? ShowMyProfile { get; set; }

    /// <summary>Unread clan notifications and messages of the game's makers.</summary>
    public static Func<int>? CountNotifications { get; set; }

    /// <summary>The rankings as they were left.</summary>
    public static Action? ReopenRanking { get; set; }

    public static Action? ShowNameCreation { get; set; }

    public static Action? ShowNameChange { get; set; }

    public static Func<bool>? IsNameSheetOpen { get; set; }

    /// <summary>The support's mailbox.</summary>
    public static Action? ShowSupport { get; set; }

    /// <summary>Fetches the shop's offers anew, even if they are still fresh.</summary>
    public static Action? RefreshShop { get; set; }

    public static IStore? Store { get; set; }
}
