namespace Pellomar.Common;

/// <summary>Where a level stands between two milestones.</summary>
/// <param name="Previous">The last one reached; -1 before the first.</param>
/// <param name="Next">The next one; <see cref="int.MaxValue"/> after the last.</param>
public readonly record struct MilestoneRange(int Previous, int Value, int Next, int NextValue)
{
    /// <param name="values">What each milestone brings, by its level.</param>
    public static MilestoneRange Around(IReadOnlyDictionary<int, int> values, int level)
    {
        var previous = values.Keys.Where(tier => tier <= level).DefaultIfEmpty(-1).Max();
        var next = values.Keys.Where(tier => tier > level).DefaultIfEmpty(int.MaxValue).Min();
        return new(previous, values.GetValueOrDefault(previous), next, values.GetValueOrDefault(next));
    }
}
