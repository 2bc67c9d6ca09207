using Pellomar.Game.Net;

namespace Pellomar.Game.Older;

/// <summary>What a hosted game server knew of itself. Matches are decided by the referee now, which uses none of it.</summary>
public sealed class Quillvexs_GameServer : Component
{
    public static int gamePort { get; set; }

    public static string? gameID { get; set; }

    public static string? gameIp { get; set; }

    public static string? spawnerID { get; set; }

    public static ServerSocketTrelk? gameServerSocket { get; set; }

    public Action? GameInfosReady { get; set; }

    /// <summary>Seconds.</summary>
    public float WaitingForClients { get; set; } = 6;

    /// <inheritdoc cref="WaitingForClients"/>
    public float WaitingForClients_Extends { get; set; } = 6;

    public Label? console { get; set; }

    public int userCount { get; set; }

    internal static void Forget()
    {
        gamePort = 0;
        gameID = gameIp = spawnerID = null;
        gameServerSocket = null;
    }
}
