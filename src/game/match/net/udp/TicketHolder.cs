using LiteNetLib;

namespace Pellomar.Game.Match.Net;

/// <summary>A player as his referee's socket knows him: by his ticket, whatever connection he comes by.</summary>
internal sealed class TicketHolder(int messagesPerSecond)
{
    /// <summary>A second's worth at once: a poor line holds back what was said, and then brings all of it.</summary>
    private float allowance = messagesPerSecond;

    private bool hasComplained;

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

    /// <summary>His first bad message is a hint at a fault, the others only fill the log.</summary>
    public void Complain(string message)
    {
        if (!hasComplained) Log.Error(message);
        hasComplained = true;
    }
}
