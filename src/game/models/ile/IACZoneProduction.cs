using static Pellomar.Game.Params.ParamsIleAuxChampis;

namespace Pellomar.Game.Models;

public enum TailleZoneProduction { PETITE, MOYENE, GRANDE }

/// <summary>One of the three farms.</summary>
public sealed class IACZoneProduction(TailleZoneProduction taille)
{
    public TailleZoneProduction Taille => taille;

    /// <summary>One for each place, hired or not.</summary>
    public List<IACUniteProduction> Travailleurs { get; private set; } = [];

    public IReadOnlyList<IleUniteProduction?> Places => Regles.Production.Places((int)taille);

    /// <summary>Chillies a minute.</summary>
    public double ProductionActuelle
    {
        get
        {
            double total = 0;
            foreach (var unite in Travailleurs) total += unite.ProductionActuelle;
            return total;
        }
    }

    /// <summary>The place that is hired next; -1 when all are taken.</summary>
    public int ProchainePlace =>
        Travailleurs.Count < Places.Count ? Travailleurs.Count : Travailleurs.FindIndex(unite => unite.NivActu <= 0);

    public void InitFromList(IEnumerable<int> niveaux) =>
        Travailleurs = [.. niveaux.Select((niveau, place) => new IACUniteProduction(this, place, niveau))];

    /// <summary>The list grows by the place that follows it; any other beyond it is ignored.</summary>
    internal void Embaucher(int place, int niveau)
    {
        if (place == Travailleurs.Count) Travailleurs.Add(new(this, place, niveau));
        else Travailleurs.ElementAtOrDefault(place)?.Debloquer(niveau);
    }
}
