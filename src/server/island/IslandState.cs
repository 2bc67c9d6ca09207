namespace Pellomar.Server;

/// <summary>A player's mushroom island.</summary>
public sealed class IslandState : IPlayerPart
{
    public static string Key => "island";

    /// <summary>Chillies, as of <see cref="CountedAt"/>.</summary>
    public double Stock { get; set; }

    /// <summary>0 before the first visit.</summary>
    public int CountedAt { get; set; }

    /// <summary>Levels by farm and place; 0 for a place where nobody is hired.</summary>
    public List<List<int>> Workers { get; set; } = [];
    public List<IACBoostProduction> Boosts { get; set; } = [];

    /// <summary>How many the player holds of each kind that the shop sells.</summary>
    public List<int> Boosters { get; set; } = [];
    public int Castle { get; set; }
    public int Barracks { get; set; }
    public List<int> Reinforcements { get; set; } = [];
    public int Repairs { get; set; }
    public List<IACSlotPot> Pots { get; set; } = [];
    public int Trainings { get; set; }
    public List<IACSlotEntrainement> Camp { get; set; } = [];

    internal bool TryPay(double chillies)
    {
        if (chillies > Stock) return false;

        Stock -= chillies;
        return true;
    }

    /// <summary>Gives every list the places that the rules have for it. None is ever taken away.</summary>
    internal void AddMissingPlaces(IslandRules rules, int boosters)
    {
        Grow(Workers, IleProduction.ZoneCount, _ => []);
        for (var zone = 0; zone < Workers.Count; zone++) Grow(Workers[zone], rules.Production.GetPlaces(zone).Count, _ => 0);
        Grow(Boosters, boosters, _ => 0);
        Grow(Pots, rules.Farm.max_pots, place => IACSlotPot.FromDictionary(null, place));
        Grow(Camp, rules.Training.max_slots, place => IACSlotEntrainement.FromDictionary(null, place));
    }

    /// <summary>Adds what has grown since the last count, as far as the castle's cellar took it.</summary>
    internal void Harvest(IleProduction rules, int now)
    {
        var perMinute = Workers.SelectMany((levels, zone) =>
            levels.Select((level, place) => rules.GetOutput(rules.GetUnit(zone, place), level).PerMinute)).Sum();
        var until = Math.Min(now, CountedAt + IleChateau.GetReserveSeconds(Castle));
        var grown = perMinute * IACBoostProduction.MinutesOfWork(Boosts, CountedAt, until);
        Stock = Math.Min(Stock + grown, IleAuxChampisExtensions.Ceiling);
        CountedAt = Math.Max(CountedAt, now);
        Boosts.RemoveAll(boost => boost.Echeance <= now);
    }

    internal JsonMap ToJson() => new()
    {
        ["nb_piment"] = Math.Floor(Stock),
        ["production"] = new JsonMap
        {
            ["liste_boosts"] = Boosters,
            ["last_maj"] = CountedAt,
            ["champs"] = Workers.ConvertAll(levels => new JsonMap { ["travailleurs"] = levels }),
            ["boosts"] = BoostsToJson(),
        },
        ["chateau"] = new JsonMap { ["niv_actu"] = Castle },
        ["ferme_aux_champignons"] = PotsToJson(),
        ["caserne"] = new JsonMap { ["niv_actu"] = Barracks, ["liste_fruits"] = Reinforcements },
        ["entrainement"] = CampToJson(),
    };

    internal JsonList BoostsToJson() => new(Boosts.Select(boost => boost.ToDictionary()));

    internal JsonMap PotsToJson() => new() { ["pot_actu"] = Repairs, ["liste_pots"] = Pots.ConvertAll(pot => pot.ToDictionary()) };

    internal JsonMap CampToJson() => new() { ["nb_actu"] = Trainings, ["slots"] = Camp.ConvertAll(slot => slot.ToDictionary()) };

    private static void Grow<T>(List<T> list, int count, Func<int, T> create)
    {
        while (list.Count < count) list.Add(create(list.Count));
    }
}
