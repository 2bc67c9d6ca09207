namespace Pellomar.Common;

/// <summary>How far a clan's stars have filled its chest.</summary>
/// <param name="Level">The place of the last full step. The first step holds no stars, so a chest starts at 0.</param>
/// <param name="Stars">Those inside the step that is being filled.</param>
/// <param name="Target">What that step holds.</param>
public readonly record struct ChestProgress(int Level, int Stars, int Target)
{
    public static ChestProgress Of(IReadOnlyList<int> steps, int stars)
    {
        for (var step = 0; step < steps.Count; step++)
        {
            if (stars < steps[step]) return new(step - 1, stars, steps[step]);

            stars -= steps[step];
        }

        var last = steps.Count > 0 ? steps[^1] : 0;
        return new(steps.Count - 1, last, last);
    }
}
