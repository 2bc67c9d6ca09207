namespace Pellomar.Common;

/// <summary>The barracks: places along the time of a match, and a budget of nectar to fill them.</summary>
public sealed class IleCaserne(JsonMap datas)
{
    /// <summary>A place without a fighter.</summary>
    public const int Vide = -1;

    private const double coveredSeconds = 240;

    /// <summary>Seconds between two places, at level 0.</summary>
    public int ecart_initial { get; } = datas.GetInt("ecart_initial");
    public float multiplicateur_de_reduction { get; } = datas.GetFloat("multiplicateur_de_reduction");
    public Milestones paliers_elixirs { get; } = new(datas.GetDictionaryIntInt("paliers_elixirs"));
    public IReadOnlyList<int> fruits_utilisables { get; } = datas.GetListInt("fruits_utilisables") ?? [];

    /// <summary>The price of reaching that level.</summary>
    public static double GetCoutUpgrade(IleDepense costs, int niveau) => costs.PriceOf(IleDepense.Purchase.Barracks, niveau);

    /// <summary>Its value is the budget.</summary>
    public MilestoneRange GetInfoElixir(int niveau) => paliers_elixirs.Around(niveau);

    public double GetEcartRenforts(int niveau) => Math.Floor(Math.Pow(multiplicateur_de_reduction, niveau) * ecart_initial);

    /// <summary>None without a spacing.</summary>
    public int PlaceCount(int level) => GetEcartRenforts(level) is > 0 and var gap ? (int)(coveredSeconds / gap) : 0;

    /// <summary>The second of the match at which that place's fighter is due.</summary>
    public int Moment(int level, int place) => (int)(place * GetEcartRenforts(level));

    /// <summary>The list cut or filled to the places of that level, without the fighters that the budget does not cover.</summary>
    public List<int> LayOut(IReadOnlyList<int> fruits, int level, Func<int, int> nectar)
    {
        var remaining = GetInfoElixir(level).Value;
        var places = Enumerable.Repeat(Vide, PlaceCount(level)).ToList();
        for (var i = 0; i < Math.Min(places.Count, fruits.Count); i++)
        {
            var cost = fruits[i] > 0 ? nectar(fruits[i]) : 0;
            if (cost > remaining) continue;

            places[i] = fruits[i];
            remaining -= cost;
        }

        return places;
    }

    public JsonMap ToDictionary() => new()
    {
        ["ecart_initial"] = ecart_initial,
        ["multiplicateur_de_reduction"] = multiplicateur_de_reduction,
        ["paliers_elixirs"] = paliers_elixirs.ToDictionary(),
        ["fruits_utilisables"] = new JsonList(fruits_utilisables.Cast<object>()),
    };
}
