using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Models;

public enum TailleZoneProduction { PETITE, MOYENE, GRANDE }

/// <summary>One of the three farms.</summary>
public sealed class IACZoneProduction(TailleZoneProduction size)
{
    public TailleZoneProduction Taille => size;

    /// <summary>One for each place, hired or not.</summary>
    public List<IACUniteProduction> Travailleurs { get; private set; } = [];

    public IReadOnlyList<IleUniteProduction?> Places => Rules.Production.GetPlaces((int)size);

    /// <summary>Chillies a minute.</summary>
    public double ProductionActuelle
    {
        get
        {
            double total = 0;
            foreach (var unit in Travailleurs) total += unit.ProductionActuelle;
            return total;
        }
    }

    /// <summary>The place that is hired next; -1 when all are taken.</summary>
    public int NextPlace =>
        Travailleurs.Count < Places.Count ? Travailleurs.Count : Travailleurs.FindIndex(unit => unit.NivActu <= 0);

    public void InitFromList(IEnumerable<int> levels) =>
        Travailleurs = [.. levels.Select((level, place) => new IACUniteProduction(this, place, level))];

    /// <summary>Sets the level of a place. The one after the last is added to the list; any further on is ignored.</summary>
    internal void Hire(int place, int level)
    {
        if (place == Travailleurs.Count) Travailleurs.Add(new(this, place, level));
        else Travailleurs.ElementAtOrDefault(place)?.Debloquer(level);
    }
}
