namespace Pellomar.Common;

/// <summary>The castle, whose cellar takes the harvest while the player is away.</summary>
public sealed class IleChateau(JsonMap data)
{
    private const int initialHours = 8, hoursPerLevel = 4;

    /// <summary>By the level that is reached, from 1.</summary>
    public IReadOnlyList<double> cout_upgrade { get; } = data.GetListDouble("cout_upgrade") ?? [];

    public int niv_max => cout_upgrade.Count;

    /// <summary>Seconds for which the workers go on after a visit.</summary>
    public static int GetReserveSeconds(int level) => (initialHours + hoursPerLevel * level) * 3600;

    /// <summary>A level beyond the table costs its last entry; one before it, nothing.</summary>
    public double GetCoutUpgrade(int level) => cout_upgrade.ElementAtOrDefault(Math.Clamp(level, 0, niv_max) - 1);
}
