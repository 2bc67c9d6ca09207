using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Tests.Game.Rules;

/// <summary>A running match in which nobody plays but the test.</summary>
public abstract class InMatch : FreshModels
{
    /// <param name="mushroom">The mushroom that both sides bring; 0 for their own.</param>
    /// <param name="power">The power that the rules give that mushroom; 0 for its own.</param>
    protected static HeadlessMatch StartMatch(int mushroom = 0, int power = 0)
    {
        LogIn();
        if (power > 0) ParamsJeu.liste_champis.Insert(0, new(new() { ["pouvoir"] = power, ["reactivation"] = 30 }, index: mushroom));
        var bots = GameData.Read<JsonList>("bots").Take(2).Cast<JsonMap>().ToList();
        if (mushroom > 0)
            foreach (var bot in bots)
                bot.GetDictionary("deck")!["champignons"] = new JsonList { Card(mushroom), Card(mushroom) };
        var match = new HeadlessMatch(bots[0], bots[1]);
        PartieController.isIA = false;
        return match.Advance(0.1f);

        static JsonMap Card(int num) => new() { ["num"] = num, ["niv"] = 1 };
    }

    /// <summary>Brings a fighter onto the upper floor, where the opponent's towers stand; its place counts from its own end.</summary>
    protected static Abs_IA Drop(int fruit, bool mine = true, float x = 2)
    {
        MultiplayerEventsManager.SendPopFruit(fruit, delaiSpawn: 0.6f, lev: 1, fromspell: -1, mine, posx: (int)(x * 100), floor: Floor.up);
        return ControllerCombat.Units(mine)[^1];
    }
}
