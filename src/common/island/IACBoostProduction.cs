namespace Pellomar.Common;

/// <summary>A booster at work, until a moment of the server's clock. Those that run together multiply.</summary>
public sealed record IACBoostProduction(int Multiplicateur, int Echeance)
{
    public static IACBoostProduction FromDictionary(JsonMap data) => new(data.GetInt("multiplicateur"), data.GetInt("echeance"));

    /// <summary>The boosters' combined factor at that moment, and until when it holds; 1 and 0 when none runs.</summary>
    public static (int Multiplicateur, int Echeance) Combine(List<IACBoostProduction> boosts, int moment)
    {
        var multiplier = 1;
        var deadline = 0;
        foreach (var boost in boosts)
        {
            if (boost.Echeance <= moment) continue;

            multiplier *= boost.Multiplicateur;
            deadline = deadline == 0 ? boost.Echeance : Math.Min(deadline, boost.Echeance);
        }

        return (multiplier, deadline);
    }

    /// <summary>How many minutes of plain work the time between two moments is worth.</summary>
    public static double MinutesOfWork(List<IACBoostProduction> boosts, int start, int end)
    {
        double seconds = 0;
        while (start < end)
        {
            var (multiplier, deadline) = Combine(boosts, start);
            var until = deadline == 0 ? end : Math.Min(deadline, end);
            seconds += (double)multiplier * (until - start);
            start = until;
        }

        return seconds / 60;
    }

    public JsonMap ToDictionary() => new() { ["multiplicateur"] = Multiplicateur, ["echeance"] = Echeance };
}
