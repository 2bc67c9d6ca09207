namespace Pellomar.Common;

/// <summary>The events by which a player meets the master and finds a match. Each has one argument, a text that mostly holds JSON.</summary>
public static class MasterEvents
{
    /// <summary>Only games of the same version can meet.</summary>
    public const string Version = "1187646";

    public const string Identity = "joueur_infos", Kicked = "force_deco", OtherDevice = "autre_device";
    public const string Search = "demande_partie_normal", SearchReceived = "demande_partie_normal_ok", AlreadyPlaying = "en_cours";
    public const string Duel = "demande_partie_duel", Training = "demande_partie_entrainement";
    public const string GameServer = "game_server_infos", NoGameServer = "game_server_error";
}
