namespace Pellomar.Common;

/// <summary>The barracks: places along the time of a match, and a budget of nectar to fill them.</summary>
public sealed class IleCaserne(JsonMap datas)
{
    /// <summary>A place without a fighter.</summary>
    public const int Vide = -1;

    private const double secondesCouvertes = 240;

    /// <summary>Seconds between two places, at level 0.</summary>
    public int ecart_initial { get; } = datas.GetInt("ecart_initial");
    public float multiplicateur_de_reduction { get; } = datas.GetFloat("multiplicateur_de_reduction");
    public Paliers paliers_elixirs { get; } = new(datas.GetDictionaryIntInt("paliers_elixirs"));
    public IReadOnlyList<int> fruits_utilisables { get; } = datas.GetListInt("fruits_utilisables") ?? [];

    /// <summary>The price of reaching that level.</summary>
    public static double GetCoutUpgrade(IleDepense depense, int niveau) => depense.Cout(IleDepense.Poste.Caserne, niveau);

    /// <summary>Its value is the budget.</summary>
    public EntrePaliers GetInfoElixir(int niveau) => paliers_elixirs.Autour(niveau);

    public double GetEcartRenforts(int niveau) => Math.Floor(Math.Pow(multiplicateur_de_reduction, niveau) * ecart_initial);

    /// <summary>None without a spacing.</summary>
    public int NbPlaces(int niveau) => GetEcartRenforts(niveau) is > 0 and var ecart ? (int)(secondesCouvertes / ecart) : 0;

    /// <summary>The second of the match at which that place's fighter is due.</summary>
    public int Moment(int niveau, int place) => (int)(place * GetEcartRenforts(niveau));

    /// <summary>The list cut or filled to the places of that level, without the fighters that the budget does not cover.</summary>
    public List<int> Ranger(IReadOnlyList<int> fruits, int niveau, Func<int, int> nectar)
    {
        var reste = GetInfoElixir(niveau).Valeur;
        var places = Enumerable.Repeat(Vide, NbPlaces(niveau)).ToList();
        for (var i = 0; i < Math.Min(places.Count, fruits.Count); i++)
        {
            var cout = fruits[i] > 0 ? nectar(fruits[i]) : 0;
            if (cout > reste) continue;

            places[i] = fruits[i];
            reste -= cout;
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
