using System.Globalization;

namespace Pellomar.Common;

/// <summary>Where a level stands between two milestones.</summary>
/// <param name="Previous">The last one reached; -1 before the first.</param>
/// <param name="Next">The next one; <see cref="int.MaxValue"/> after the last.</param>
public readonly record struct MilestoneRange(int Previous, int Value, int Next, int NextValue);

/// <summary>Values that belong to certain levels.</summary>
public sealed class Milestones(Dictionary<int, int>? values)
{
    private readonly Dictionary<int, int> values = values ?? [];

    /// <summary>Null for a level that is not a milestone.</summary>
    public int? this[int level] => values.TryGetValue(level, out var value) ? value : null;

    public MilestoneRange Around(int level)
    {
        var previous = values.Keys.Where(tier => tier <= level).DefaultIfEmpty(-1).Max();
        var next = values.Keys.Where(tier => tier > level).DefaultIfEmpty(int.MaxValue).Min();
        return new(previous, this[previous] ?? 0, next, this[next] ?? 0);
    }

    public JsonMap ToDictionary() =>
        new(values.ToDictionary(tier => tier.Key.ToString(CultureInfo.InvariantCulture), tier => (object?)tier.Value));
}
