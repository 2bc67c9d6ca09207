using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Units;

namespace Pellomar.Game.Flow;

/// <summary>
/// Where on the lanes a card may be played, and where exactly its fighters come. Places are counted from the own side's end.
/// </summary>
public static class DropRules
{
    private const float MinPlace = 0.27f, MaxPlace = 12.69f;

    /// <summary>The furthest place for cards that may only be played on the player's own floor.</summary>
    private const float MaxOrdinaryPlace = 12.5f;

    /// <summary>The furthest place at which ninjas land on the opponent's floor.</summary>
    public const float MaxNinjaPlace = 8.451f;

    /// <summary>From these places on, a whirl or a carrot comes down on the other floor.</summary>
    private const float MaxPosVortex = 11, PosMaxCawotte = 13;

    /// <summary>The step that a fighter still takes before it stops to send its whirl or its carrot ahead.</summary>
    private const float runUp = 0.5f;

    public enum Area
    {
        OwnFloor,
        Both,
        BothButNotFarEnd,
        OpponentFloor,
    }

    /// <summary>The floor on which this player's towers stand.</summary>
    public static Floor OwnFloor => ParamsPartie.IsHote ? Floor.bottom : Floor.up;

    public static Floor OpponentFloor => OwnFloor.Other;

    public static Area WhichArea(int num) => Fruits.Card(num).Area;

    public static bool IsAllowed(int num, Floor floor) => WhichArea(num) switch
    {
        Area.OwnFloor => floor == OwnFloor,
        Area.OpponentFloor => floor == OpponentFloor,
        _ => true,
    };

    /// <summary>
    /// Where a card strikes that sends a whirl or a carrot ahead; none for all others. Past the end of a lane it goes on along the other.
    /// </summary>
    public static (Floor Floor, float X)? GetStrikePoint(ModelFruit fruit, Floor floor, float x)
    {
        switch (fruit.pouvoir)
        {
            case PouvoirVortex vortex:
                var stop = x + vortex.distance_marche / 100f;
                var whirl = stop + vortex.distance_vortex / 100f;
                return stop + runUp > MaxPosVortex ? (floor.Other, whirl - MaxPosVortex) : (floor, whirl);
            case PouvoirMonstre monster:
                var carrot = x + monster.distance_carotte / 100f + runUp;
                return carrot >= PosMaxCawotte ? (floor.Other, carrot - PosMaxCawotte) : (floor, carrot);
            default:
                return null;
        }
    }

    /// <summary>From the place under the finger to the one where the fighters come.</summary>
    public static float GetArrivalPlace(int num, Floor floor, float underPointer)
    {
        var area = WhichArea(num);
        var farthest = area == Area.BothButNotFarEnd && floor == OpponentFloor ? MaxNinjaPlace : MaxPlace;
        var x = Math.Clamp(underPointer, MinPlace, farthest);
        // On the host's own floor, the way out of the towers is a little longer.
        if (floor == Floor.bottom && x < Abs_IA.TailleMap / 2) x += 0.6f;
        return area == Area.OwnFloor ? Math.Min(x, MaxOrdinaryPlace) : x;
    }
}
