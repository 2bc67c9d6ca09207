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
        // A card's number counts those who come with the first.
        var combien = (ModelsFruits.GetFruitByNumAndLvl(r.fruit, 1)?.quantite_spawn ?? 0) + 1;
        for (var i = 0; i < combien; i++)
            ControllerCombat.CreerFruitPlayer(r.fruit, 0.01f, r.niv, true, j1, -1, false, 10 + 10 * i, j1 ? Floor.bottom : Floor.up, null);
    }

    private static void UpdateEncartsCacheChampis()
    {
        var ouverts = MultiplayerEventsManager.TempEcoule > ParamsPartie.DureeCacheChampi;
        if (!ouverts || !ModelJoueur.hideChampi) etatencart = ouverts;
    }

    /// <summary>For the first lessons.</summary>
    public static void ShowChampisNow() => etatencart = true;
}
