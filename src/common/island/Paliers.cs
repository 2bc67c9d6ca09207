using System.Globalization;

namespace Pellomar.Common;

/// <summary>Where a level stands between two milestones.</summary>
/// <param name="Precedent">The last one reached; -1 before the first.</param>
/// <param name="Suivant">The largest int after the last.</param>
public readonly record struct EntrePaliers(int Precedent, int Valeur, int Suivant, int ValeurSuivante);

/// <summary>Values that belong to certain levels.</summary>
public sealed class Paliers(Dictionary<int, int>? valeurs)
{
    private readonly Dictionary<int, int> valeurs = valeurs ?? [];

    /// <summary>Null for a level that is not a milestone.</summary>
    public int? this[int niveau] => valeurs.TryGetValue(niveau, out var valeur) ? valeur : null;

    public EntrePaliers Autour(int niveau)
    {
        var precedent = valeurs.Keys.Where(palier => palier <= niveau).DefaultIfEmpty(-1).Max();
        var suivant = valeurs.Keys.Where(palier => palier > niveau).DefaultIfEmpty(int.MaxValue).Min();
        return new(precedent, this[precedent] ?? 0, suivant, this[suivant] ?? 0);
    }

    public JsonMap ToDictionary() =>
        new(valeurs.ToDictionary(palier => palier.Key.ToString(CultureInfo.InvariantCulture), palier => (object?)palier.Value));
}
