namespace Pellomar.Common;

/// <summary>A booster at work, until a moment of the server's clock. Those that run together multiply.</summary>
public sealed record IACBoostProduction(int Multiplicateur, int Echeance)
{
    public static IACBoostProduction FromDictionary(JsonMap datas) => new(datas.GetInt("multiplicateur"), datas.GetInt("echeance"));

    /// <summary>What they make together at that moment, and until when; 1 and 0 when none runs.</summary>
    public static (int Multiplicateur, int Echeance) Ensemble(List<IACBoostProduction> boosts, int moment)
    {
        var multiplicateur = 1;
        var echeance = 0;
        foreach (var boost in boosts)
        {
            if (boost.Echeance <= moment) continue;

            multiplicateur *= boost.Multiplicateur;
            echeance = echeance == 0 ? boost.Echeance : Math.Min(echeance, boost.Echeance);
        }

        return (multiplicateur, echeance);
    }

    /// <summary>How many minutes of plain work the time between two moments is worth.</summary>
    public static double MinutesDeTravail(List<IACBoostProduction> boosts, int debut, int fin)
    {
        double secondes = 0;
        while (debut < fin)
        {
            var (multiplicateur, echeance) = Ensemble(boosts, debut);
            var jusqua = echeance == 0 ? fin : Math.Min(echeance, fin);
            secondes += (double)multiplicateur * (jusqua - debut);
            debut = jusqua;
        }

        return secondes / 60;
    }

    public JsonMap ToDictionary() => new() { ["multiplicateur"] = Multiplicateur, ["echeance"] = Echeance };
}
