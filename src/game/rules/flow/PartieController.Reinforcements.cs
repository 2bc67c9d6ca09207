using Pellomar.Game.Fight;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Game.Flow;

// Fighters that join at set times, and the moment when the opponent's mushrooms are revealed.
public sealed partial class PartieController
{
    /// <summary>What the opponent's mushrooms do can be seen.</summary>
    public static bool etatencart { get; private set; }

    private static void CheckRenforts()
    {
        Check(ParamsPartie.PartieClient.renforts, true);
        Check(ParamsPartie.PartieAdversaire.renforts, false);

        static void Check(List<RenfortJoueur>? reinforcements, bool j1)
        {
            for (var i = 0; i < reinforcements?.Count; i++)
            {
                if (MultiplayerEventsManager.TempEcoule - 3 <= reinforcements[i].temps) continue;

                var reinforcement = reinforcements[i];
                reinforcements.RemoveAt(i--);
                CreerFruitsRenforts(j1, reinforcement);
            }
        }
    }

    private static void CreerFruitsRenforts(bool j1, RenfortJoueur r)
    {
        // A group comes one fighter short of its card, but one that fights alone must come too: its place in the barracks was paid for.
        var count = Math.Max(1, ModelsFruits.GetFruitByNumAndLvl(r.fruit, 1).quantite_spawn);
        for (var i = 0; i < count; i++)
            Summon(r.fruit, r.niv, j1, j1 ? Floor.bottom : Floor.up, x: 10 + 10 * i, spawnDelay: 0.01f);
    }

    /// <summary>One fighter comes without a card, at a place in hundredths from the end of its side.</summary>
    internal static void Summon(int fruit, int level, bool j1, Floor floor, int x, float spawnDelay = 0.51f) =>
        ControllerCombat.CreerFruitPlayer(fruit, spawnDelay, level, fromspell: true, j1, posx: x, floor: floor);

    private static void UpdateEncartsCacheChampis()
    {
        var areOpen = MultiplayerEventsManager.TempEcoule > ParamsPartie.DureeCacheChampi;
        if (!areOpen || !ModelJoueur.hideChampi) etatencart = areOpen;
    }

    /// <summary>Reveals the opponent's mushrooms before their time, for the first lessons.</summary>
    public static void ShowChampisNow() => etatencart = true;
}
