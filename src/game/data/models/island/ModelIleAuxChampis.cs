namespace Pellomar.Game.Models;

/// <summary>The player's island. Nothing grows here: the stock changes when the server tells it, and when something is paid.</summary>
public static class ModelIleAuxChampis
{
    public static double NBPiments { get; set; }

    /// <summary>When the server last counted the harvest.</summary>
    public static double LastMaj { get; private set; }
    public static List<IACZoneProduction> Champs { get; private set; } = [];
    public static List<IACBoostProduction> Boosts { get; private set; } = [];

    /// <summary>How many of each booster the player holds, by its number in the shop.</summary>
    public static List<int> ListeBoosters { get; internal set; } = [];

    /// <summary>The server has told the whole island since the last start. Until then nothing may be done on it.</summary>
    public static bool IsLoaded { get; set; }

    /// <summary>How many times the server has sent the whole island.</summary>
    public static int LoadCount { get; private set; }

    /// <summary>Something was upgraded since the island was asked for: the reply on its way would undo it.</summary>
    public static bool IsLoadOutdated { get; set; }

    /// <summary>A save is planned.</summary>
    public static bool SaveWaiting { get; set; }

    /// <summary>A save waits for its reply.</summary>
    public static bool SaveEnCours { get; set; }

    /// <summary>Chillies a minute, without boosters.</summary>
    public static double ProductionTotale
    {
        get
        {
            double total = 0;
            foreach (var zone in Champs) total += zone.ProductionActuelle;
            return total;
        }
    }

    public static int BoostActu => IACBoostProduction.Combine(Boosts, ModelPrincipal.GetTimeStamp()).Multiplicateur;

    public static int EcheanceBoost => IACBoostProduction.Combine(Boosts, ModelPrincipal.GetTimeStamp()).Echeance;

    /// <summary>A part that is absent stays as it is.</summary>
    public static void FromDictionary(JsonMap datas)
    {
        NBPiments = datas.GetDouble("nb_piment", NBPiments);
        if (datas.GetDictionary("production") is { } production) ReadProduction(production);
        IACChateau.FromDictionary(datas.GetDictionary("chateau"));
        IACFermeAuxChampis.FromDictionary(datas.GetDictionary("ferme_aux_champignons"));
        IACCaserne.FromDictionary(datas.GetDictionary("caserne"));
        IACCampEntrainement.FromDictionary(datas.GetDictionary("entrainement"));
        IsLoaded = true;
        LoadCount++;
    }

    public static void BoostsFromList(JsonList? list) =>
        Boosts = [.. (list ?? []).OfType<JsonMap>().Select(IACBoostProduction.FromDictionary)];

    public static List<List<int>> GetNivProduction() => Champs.ConvertAll(zone => zone.Travailleurs.ConvertAll(unit => unit.NivActu));

    /// <param name="consume">Pays it too.</param>
    public static bool CanUpgrade(double cost, bool consume = false)
    {
        if (NBPiments < cost) return false;

        if (consume) NBPiments -= cost;
        return true;
    }

    public static void Forget()
    {
        NBPiments = LastMaj = LoadCount = 0;
        IsLoaded = IsLoadOutdated = SaveWaiting = SaveEnCours = false;
        Champs = [];
        Boosts = [];
        ListeBoosters = [];
        IACChateau.NivActu = 0;
        IACFermeAuxChampis.Forget();
        IACCaserne.Forget();
        IACCampEntrainement.Forget();
    }

    private static void ReadProduction(JsonMap production)
    {
        ListeBoosters = production.GetListInt("liste_boosts") ?? [];
        LastMaj = production.GetDouble("last_maj");
        BoostsFromList(production.GetList("boosts"));
        Champs = [.. Enum.GetValues<TailleZoneProduction>().Select(size => new IACZoneProduction(size))];
        foreach (var (zone, farm) in Champs.Zip(production.GetList("champs") ?? []))
            zone.InitFromList((farm as JsonMap).GetListInt("travailleurs") ?? []);
    }
}
