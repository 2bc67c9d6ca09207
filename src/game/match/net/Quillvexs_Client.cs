using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Net;

/// <summary>The connection to the game server of a match.</summary>
public static class Quillvexs_Client
{
    private const int pic = 500;

    /// <summary>Set by whoever launches a match.</summary>
    public static TypeDePartie type_de_partie { get => ParamsPartie.TypeEnCours; set => ParamsPartie.TypeEnCours = value; }

    /// <summary>Milliseconds to the server and back; 0 without a connection.</summary>
    public static int RTT { get; set; }

    /// <summary>The same, following slowly.</summary>
    public static int RTT_Lerp { get; set; }

    /// <summary>In unix seconds.</summary>
    public static double LastMessageReceived { get; set; }

    public static int GetCurrentRTT() => RTT;

    public static bool HasRTTSpike() => RTT - RTT_Lerp > pic;
}
