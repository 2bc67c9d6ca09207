using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Flow;

// Fighters that join at set times, and the moment when the opponent's mushrooms are revealed.
public sealed partial class PartieController
{
    /// <summary>What the opponent's mushrooms do can be seen.</summary>
    public static bool etatencart { get; private set; }

    private static void CheckRenforts()
    {
        Verifier(ParamsPartie.PartieClient.renforts, true);
        Verifier(ParamsPartie.PartieAdversaire.renforts, false);

        static void Verifier(List<RenfortJoueur>? renforts, bool j1)
        {
            for (var i = 0; i < renforts?.Count; i++)
            {
                if (MultiplayerEventsManager.TempEcoule - 3 <= renforts[i].temps) continue;

                var renfort = renforts[i];
                renforts.RemoveAt(i--);
                CreerFruitsRenforts(j1, renfort);
            }
        }
    }

    private static void CreerFruitsRenforts(bool j1, RenfortJoueur r)
    {
        // A group comes one fighter short of its card, but one that fights alone must come too: its place in the barracks was paid for.
        var combien = Math.Max(1, ModelsFruits.GetFruitByNumAndLvl(r.fruit, 1).quantite_spawn);
        for (var i = 0; i < combien; i++)
            Appeler(r.fruit, r.niv, j1, j1 ? Floor.bottom : Floor.up, posx: 10 + 10 * i, delaiSpawn: 0.01f);
    }

    /// <summary>One fighter comes without a card, at a place in hundredths from the end of its side.</summary>
    internal static void Appeler(int fruit, int niveau, bool j1, Floor voie, int posx, float delaiSpawn = 0.51f) =>
        ControllerCombat.CreerFruitPlayer(fruit, delaiSpawn, niveau, fromspell: true, j1, posx: posx, floor: voie);

    private static void UpdateEncartsCacheChampis()
    {
        var ouverts = MultiplayerEventsManager.TempEcoule > ParamsPartie.DureeCacheChampi;
        if (!ouverts || !ModelJoueur.hideChampi) etatencart = ouverts;
    }

    /// <summary>For the first lessons.</summary>
    public static void ShowChampisNow() => etatencart = true;
}
