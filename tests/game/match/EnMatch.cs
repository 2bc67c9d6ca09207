using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

/// <summary>A running match in which nobody plays but the test.</summary>
public abstract class EnMatch : Modeles
{
    /// <param name="champi">The mushroom that both sides bring; 0 for their own.</param>
    /// <param name="pouvoir">The power that the rules give that mushroom; 0 for its own.</param>
    protected static PartieSansFenetre Commencer(int champi = 0, int pouvoir = 0)
    {
        Connecter();
        if (pouvoir > 0) ParamsJeu.liste_champis.Insert(0, new(new() { ["pouvoir"] = pouvoir, ["reactivation"] = 30 }, index: champi));
        var bots = Donnees.Lire<JsonList>("bots").Take(2).Cast<JsonMap>().ToList();
        if (champi > 0)
            foreach (var bot in bots)
                bot.GetDictionary("deck")!["champignons"] = new JsonList { Carte(champi), Carte(champi) };
        var partie = new PartieSansFenetre(bots[0], bots[1]);
        PartieController.isIA = false;
        return partie.Avancer(0.1f);

        static JsonMap Carte(int num) => new() { ["num"] = num, ["niv"] = 1 };
    }

    /// <summary>Brings a fighter onto the upper floor, where the opponent's towers stand; its place counts from its own end.</summary>
    protected static Abs_IA Lacher(int fruit, bool joueur = true, float x = 2)
    {
        MultiplayerEventsManager.SendPopFruit(fruit, delaiSpawn: 0.6f, lev: 1, fromspell: -1, joueur, posx: (int)(x * 100), floor: Floor.up);
        return ControllerCombat.Units(joueur)[^1];
    }
}
