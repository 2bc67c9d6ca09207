namespace Pellomar.Server;

/// <summary>Neighbouring ports, both ends included.</summary>
public readonly record struct PortRange(int First, int Last)
{
    public int Count => Last - First + 1;

    /// <summary>The ports right after the server's own, as many as there may be matches.</summary>
    /// <exception cref="InvalidDataException">There is no port after it.</exception>
    public static PortRange After(int port, Rules rules) => port < ushort.MaxValue
        ? new(port + 1, Math.Min(port + MatchNumbers.Of(rules).Pairing.MostMatches, ushort.MaxValue))
        : throw new InvalidDataException("Matches take the ports after the server's: give it a lower one.");
}
