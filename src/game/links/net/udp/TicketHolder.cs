using LiteNetLib;

namespace Pellomar.Game.Net;

/// <summary>A player as the referee's socket knows them: by the ticket, whichever connection it comes by.</summary>
internal sealed class TicketHolder(int messagesPerSecond)
{
    /// <summary>
    /// How many messages may still come now. Up to a second's worth, since a poor line holds some back and then brings all of them.
    /// </summary>
    private float allowance = messagesPerSecond;

    private bool hasReported;

    /// <summary>The oldest first.</summary>
    public List<NetPeer> Connections { get; } = [];

    /// <summary>False for one message too many.</summary>
    public bool Spend()
    {
        if (allowance < 1) return false;

        allowance--;
        return true;
    }

    public void Refill(float seconds) => allowance = Math.Min(messagesPerSecond, allowance + seconds * messagesPerSecond);

    /// <summary>A player's first bad message hints at a bug; more of them would only fill the log.</summary>
    public void ReportError(string message)
    {
        if (!hasReported) Log.Error(message);
        hasReported = true;
    }
}
