/*
 * Keeps the answer of a game server in an immutable record, which the setters replace with a
 * changed copy. BaseA2S owns one such holder and forwards the player counts to it; MultiplayLobby
 * reads them back from there.
 */
namespace Pellomar.Game.Older;

/// <summary>What a game server answers to a query about itself.</summary>
public sealed class A2SServerInfo
{
    /// <summary>
    /// A Reply taken from here earlier keeps its old counts, so read it again to see changes.
    /// </summary>
    public Reply _Data { get; private set; } = new();

    public void SetPlayers(int value) => _Data = _Data with { Players = ToByte(value, "[A2S] Warning! Server players") };

    public void SetMaxPlayers(int value) => _Data = _Data with { MaxPlayers = ToByte(value, "[BaseA2S] Warning! Server max players") };

    private static byte ToByte(int value, string alert)
    {
        if (value > byte.MaxValue) Log.Write($"{alert} is type byte so truncated to '255' from '{value}");
        // The field is one byte wide, so larger counts are capped: 300 is logged and stored as
        // 255, where a bare cast would give 44.
        return (byte)Math.Min(value, byte.MaxValue);
    }

    /// <summary>The fields of the answer, in the order in which they are sent.</summary>
    public sealed record Reply(
        byte Header = 0, byte Protocol = 0, string ServerName = "", string Map = "", string Folder = "", string GameName = "", short ID = 0,
        byte Players = 0, byte MaxPlayers = 0, byte Bots = 0, byte ServerType = 0, byte Environment = 0, byte Visibility = 0, byte VAC = 0,
        string Version = "", byte EDF = 0, short GamePort = 0, long SteamID = 0, short SourceTVPort = 0, string SourceTVName = "",
        string Keywords = "", long GameID = 0);
}

public sealed class BaseA2S
{
    public A2SServerInfo _ServerInfo { get; } = new();

    public void SetPlayers(int value) => _ServerInfo.SetPlayers(value);

    public void SetMaxPlayers(int value) => _ServerInfo.SetMaxPlayers(value);
}
