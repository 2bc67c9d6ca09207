namespace Pellomar.Common;

/// <summary>The barracks: places along the time of a match, and a budget of nectar to fill them.</summary>
public sealed class IleCaserne(JsonMap data)
{
    /// <summary>A place without a fighter.</summary>
    public const int Empty = -1;

    private const double coveredSeconds = 240;

    /// <summary>Seconds between two places, at level 0.</summary>
    public int ecart_initial { get; } = data.GetInt("ecart_initial");
    public float multiplicateur_de_reduction { get; } = data.GetFloat("multiplicateur_de_reduction");
    public IReadOnlyDictionary<int, int> paliers_elixirs { get; } = data.GetDictionaryIntInt("paliers_elixirs") ?? [];
    public IReadOnlyList<int> fruits_utilisables { get; } = data.GetListInt("fruits_utilisables") ?? [];

    /// <summary>The price of reaching that level.</summary>
    public static double GetCoutUpgrade(IleDepense costs, int level) => costs.GetPrice(IleDepense.Purchase.Barracks, level);

    /// <summary>The budget of nectar at that level is the range's <c>Value</c>.</summary>
    public MilestoneRange GetInfoElixir(int level) => MilestoneRange.Around(paliers_elixirs, level);

    public double GetEcartRenforts(int level) => Math.Floor(Math.Pow(multiplicateur_de_reduction, level) * ecart_initial);

    /// <summary>How many places for fighters a match has at that level; 0 without a spacing.</summary>
    public int GetPlaceCount(int level) => GetEcartRenforts(level) is > 0 and var gap ? (int)(coveredSeconds / gap) : 0;

    /// <summary>The second of the match at which that place's fighter is due.</summary>
    public int GetArrivalTime(int level, int place) => (int)(place * GetEcartRenforts(level));

    /// <summary>The list cut or filled to the places of that level, without the fighters that the budget does not cover.</summary>
    public List<int> FitToLevel(IReadOnlyList<int> fruits, int level, Func<int, int> nectar)
    {
        var remaining = GetInfoElixir(level).Value;
        var places = Enumerable.Repeat(Empty, GetPlaceCount(level)).ToList();
        for (var i = 0; i < Math.Min(places.Count, fruits.Count); i++)
        {
            var cost = fruits[i] > 0 ? nectar(fruits[i]) : 0;
            if (cost > remaining) continue;

            places[i] = fruits[i];
            remaining -= cost;
        }

        return places;
    }
}
