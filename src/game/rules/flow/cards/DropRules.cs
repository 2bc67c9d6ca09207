using Pellomar.Game.Fight;
using Pellomar.Game.Units;
using Pellomar.Game.Params;

namespace Pellomar.Game.Flow;

/// <summary>
/// Where on the lanes a card may be played, and where exactly its fighters come. Places are counted from the own side's end.
/// </summary>
public static class DropRules
{
    private const float FirstPlace = 0.27f, LastPlace = 12.69f;

    /// <summary>Most cards keep this far from the enemy's towers.</summary>
    private const float LastOrdinaryPlace = 12.5f;

    /// <summary>Ninjas land on the enemy's floor only in front of their own half.</summary>
    public const float LastNinjaPlace = 8.451f;

    /// <summary>From these places on, a whirl or a carrot comes down on the other floor.</summary>
    private const float MaxPosVortex = 11, PosMaxCawotte = 13;

    /// <summary>The step that a fighter takes before it stops to send one.</summary>
    private const float runUp = 0.5f;

    public enum Area
    {
        OwnLane,
        Both,
        BothButNotFarEnd,
        OpponentLane,
    }

    /// <summary>The floor on which this player's towers stand.</summary>
    public static Floor OwnLane => ParamsPartie.IsHote ? Floor.bottom : Floor.up;

    public static Floor OpponentLane => OwnLane.Other;

    public static Area WhichArea(int num) => Fruits.Card(num).Area;

    public static bool IsAllowed(int num, Floor lane) => WhichArea(num) switch
    {
        Area.OwnLane => lane == OwnLane,
        Area.OpponentLane => lane == OpponentLane,
        _ => true,
    };

    /// <summary>
    /// Where a card strikes that sends a whirl or a carrot ahead; none for all others. Past the end of a lane it goes on along the other.
    /// </summary>
    public static (Floor Lane, float X)? GetStrikePoint(ModelFruit fruit, Floor lane, float x)
    {
        switch (fruit.pouvoir)
        {
            case PouvoirVortex vortex:
                var stop = x + vortex.distance_marche / 100f;
                var whirl = stop + vortex.distance_vortex / 100f;
                return stop + runUp > MaxPosVortex ? (lane.Other, whirl - MaxPosVortex) : (lane, whirl);
            case PouvoirMonstre monster:
                var carrot = x + monster.distance_carotte / 100f + runUp;
                return carrot >= PosMaxCawotte ? (lane.Other, carrot - PosMaxCawotte) : (lane, carrot);
            default:
                return null;
        }
    }

    /// <summary>From the place under the finger to the one where the fighters come.</summary>
    public static float GetArrivalPlace(int num, Floor lane, float underPointer)
    {
        var area = WhichArea(num);
        var farthest = area == Area.BothButNotFarEnd && lane == OpponentLane ? LastNinjaPlace : LastPlace;
        var x = Math.Clamp(underPointer, FirstPlace, farthest);
        // On the host's own floor, the way out of the towers is a little longer.
        if (lane == Floor.bottom && x < Abs_IA.TailleMap / 2) x += 0.6f;
        return area == Area.OwnLane ? Math.Min(x, LastOrdinaryPlace) : x;
    }
}
