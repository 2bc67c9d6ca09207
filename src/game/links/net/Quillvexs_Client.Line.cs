using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Net;

// How good the line is, what time it is at its other end, and how far behind that time the match is shown.
public sealed partial class Quillvexs_Client
{
    private const float minOffset = 0.5f, offsetStep = 0.002f, pingInterval = 2;
    private const int spike = 500, rttStep = 12;

    /// <summary>Milliseconds by which an answer may be late for no reason but the frames at both ends.</summary>
    private const int jitter = 80;

    private static ClientAction_Ping action_ping = new();

    /// <summary>The server's time in unix seconds, and the seconds that this news took to come.</summary>
    public static event Action<double, double>? ServerTimeReceived;

    /// <summary>Milliseconds to the server and back; 0 without a connection.</summary>
    public static int RTT { get; set; }
    public static int RTT_Max { get; private set; }

    /// <summary>An average that rises quickly and falls slowly.</summary>
    public static int RTT_Moy { get; private set; }

    /// <summary>The round trip, following slowly.</summary>
    public static int RTT_Lerp { get; set; }

    /// <summary>Seconds by which the match is shown behind the server, so that its events are there in time.</summary>
    public static float DecalageGS { get; private set; } = minOffset;

    public static float TargetDecalageGS => OffsetFor(RTT_Moy);

    /// <summary>In unix seconds.</summary>
    public static double LastMessageReceived { get; set; }

    public static int GetCurrentRTT() => RTT;

    public static bool HasRTTSpike() => RTT - RTT_Lerp > spike;

    public static float GetDecalageGameServer() => DecalageGS;

    public static int Average(int average, int rtt) => average == 0 ? rtt : average + (rtt - average) / (rtt > average ? 5 : 100);

    public static float OffsetFor(int averageRtt) => averageRtt switch
    {
        < 400 => minOffset,
        < 900 => 1,
        < 1200 => 1.3f,
        _ => 1.5f,
    };

    private static void ResetLatency()
    {
        RTT = RTT_Max = RTT_Moy = RTT_Lerp = 0;
        DecalageGS = minOffset;
        action_ping = new();
    }

    private static void Measure(int rtt)
    {
        // A connection's first measurement is not a spike, however slow its line.
        if (RTT == 0) RTT_Lerp = rtt;
        RTT = rtt;
        RTT_Max = Math.Max(RTT_Max, rtt);

        // A new connection does not know its round trip yet.
        if (rtt > 0) RTT_Moy = Average(RTT_Moy, rtt);
    }

    private static void UpdateLatency()
    {
        DecalageGS = Math.Clamp(TargetDecalageGS, DecalageGS - offsetStep, DecalageGS + offsetStep);
        RTT_Lerp = Math.Clamp(RTT, RTT_Lerp - rttStep, RTT_Lerp + rttStep);
    }

    private static void SendPing()
    {
        action_ping.Client_StartTime = ModelPrincipal.GetTimeStampSec();
        action_ping.Server_ResponseTime = 0;
        gameServerSocket?.SendMessage((short)CustomOpCodes.ClientAction_Ping, action_ping);
    }

    /// <summary>One ping is on its way at a time: the answer calls for the next.</summary>
    private static void OnPingReply(IIncommingMessage message)
    {
        message.Deserialize(action_ping);
        if (TravelTime() is { } milliseconds) ServerTimeReceived?.Invoke(action_ping.Server_ResponseTime, milliseconds / 1000);
        SetTimeout.Add(SendPing, pingInterval);
    }

    /// <summary>
    /// Milliseconds that the answer to the ping took to come. Nobody knows for one that was lost and sent again on the way: setting the
    /// clock by it would throw the whole field back, and forth at the next.
    /// </summary>
    private static double? TravelTime()
    {
        if (action_ping.Server_ResponseTimeStamp != 0) return gameServerSocket?.GetRemoteDelay(action_ping.Server_ResponseTimeStamp) ?? 0;

        var roundTrip = (ModelPrincipal.GetTimeStampSec() - action_ping.Client_StartTime) * 1000;
        if (RTT == 0) return roundTrip / 2;

        return roundTrip < RTT + jitter ? RTT / 2.0 : null;
    }
}
