using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Session;

/// <summary>A person's cards as the referee keeps them: four in the hand, the others waiting behind.</summary>
internal sealed class MainArbitree(bool hote)
{
    private readonly List<ModelFruit> cartes = [.. (hote ? ModelsFruits.fruits_joueurs_hote : ModelsFruits.fruits_joueurs_invite)[0]];

    public List<int> Ordre() => cartes.ConvertAll(carte => carte.num);

    public ModelFruit? Carte(int place) => place < MesStacks.TailleMain ? cartes.ElementAtOrDefault(place) : null;

    /// <summary>The next card takes the place of the one that was played, which goes to the back.</summary>
    public void Tourner(int place)
    {
        cartes.Add(cartes[place]);
        cartes[place] = cartes[MesStacks.TailleMain];
        cartes.RemoveAt(MesStacks.TailleMain);
    }

    /// <summary>A finger could have dropped that card there.</summary>
    public bool PeutPoser(int num, Floor voie, int posX)
    {
        // The rules of the drop speak for the host: to the guest, the floors are the other way round.
        var pourLui = hote ? voie : voie.Autre;
        var derniere = ReglesDeDepot.Place(num, pourLui, Abs_IA.TailleMap);
        return ReglesDeDepot.Permis(num, pourLui) && posX >= 0 && posX <= Math.Ceiling(derniere * 100);
    }
}
