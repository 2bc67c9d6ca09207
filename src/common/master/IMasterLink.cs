namespace Pellomar.Common;

public enum LinkSignalKind
{
    Connected,
    Event,

    /// <summary>The master has closed the link.</summary>
    Disconnected,

    /// <summary>The link could not be opened, or it broke.</summary>
    Error,
}

/// <param name="Payload">For an event, the whole packet: <c>["name","text"]</c>; for a lost link, the reason.</param>
public readonly record struct LinkSignal(LinkSignalKind Kind, string Payload = "");

/// <summary>
/// A player's end of one connection to the master. There are no callbacks: the owner fetches what has come, on its own thread.
/// </summary>
public interface IMasterLink : IDisposable
{
    void Emit(string name, string text);

    bool TryReceive(out LinkSignal signal);
}
