using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;

namespace Pellomar.Game.Session;

/// <summary>A person's cards as the referee keeps them: four in the hand, the others waiting behind.</summary>
internal sealed class RefereedHand(bool isHost)
{
    private readonly List<ModelFruit> cards = [.. (isHost ? ModelsFruits.fruits_joueurs_hote : ModelsFruits.fruits_joueurs_invite)[0]];

    public List<int> GetCardOrder() => cards.ConvertAll(card => card.num);

    public ModelFruit? CardAt(int place) => place < MesStacks.HandSize ? cards.ElementAtOrDefault(place) : null;

    /// <summary>The next card takes the place of the one that was played, which goes to the back.</summary>
    public void Cycle(int place)
    {
        cards.Add(cards[place]);
        cards[place] = cards[MesStacks.HandSize];
        cards.RemoveAt(MesStacks.HandSize);
    }

    /// <summary>The player's game would have let that card be dropped there.</summary>
    public bool CanPlace(int num, Floor floor, int posX)
    {
        // The rules of the drop speak for the host: to the guest, the floors are the other way round.
        var floorAsHost = isHost ? floor : floor.Other;
        var last = DropRules.GetArrivalPlace(num, floorAsHost, Abs_IA.TailleMap);
        return DropRules.IsAllowed(num, floorAsHost) && posX >= 0 && posX <= Math.Ceiling(last * 100);
    }
}
