namespace Pellomar.Game.Models;

/// <summary>Questions about clans and players; the web client answers them with the whole reply.</summary>
public static class ClanQueries
{
    public static Action<int, bool, Action<JsonMap>>? FindClan { get; set; }

    public static Action<int, Action<JsonMap>>? FindPlayer { get; set; }

    /// <summary>For members of clans that the server plays itself.</summary>
    public static Action<int, Action<JsonMap>>? FindBot { get; set; }

    /// <summary>Reads the reply to the founding of a clan: true when it was understood.</summary>
    public static Func<JsonMap, bool>? ReadNewClan { get; set; }
}
