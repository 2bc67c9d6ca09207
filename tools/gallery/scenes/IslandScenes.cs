/*
 * Shows the island page and the sheets that open from it. OnIsland gives the player a tended
 * island, lets the scene change its state, and passes on the call that opens a sheet. Only
 * IslandNewPots goes around it.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Island;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

public static class IslandScenes
{
    public static SceneObject Island() => OnIsland();

    public static SceneObject IslandCastle() => OnIsland(Fiche_Champis_Chateau.AfficherFicheChampisChateau);

    public static SceneObject IslandFarm() => OnIsland(Fiche_Champis_MineFerme.AfficherFicheChampisMinesFermes);

    /// <summary>All five workers are hired, and the stock no longer pays for the next level of the first.</summary>
    public static SceneObject IslandFullFarm() => OnIsland(Fiche_Champis_MineFerme.AfficherFicheChampisMinesFermes, island =>
    {
        island.Stock = 7000;
        // Replaces the whole list of the first entry, so its five values fill all five places at
        // once.
        island.Workers[0] = [42, 30, 24, 12, 3];
    });

    public static SceneObject IslandPots() => OnIsland(Fiche_Champis_Pots.AfficherFicheChampisPots);

    /// <summary>
    /// Calls SampleHome.Page directly, so the player does not get the tended island and the pots
    /// appear as they are without it.
    /// </summary>
    public static SceneObject IslandNewPots() => SampleHome.Page(AbsPageHomeSprite.Island, Fiche_Champis_Pots.AfficherFicheChampisPots);

    public static SceneObject IslandReinforcements() => OnIsland(Fiche_Champis_Renforts.AfficherFicheChampisRenforts);

    public static SceneObject IslandTopReinforcements() =>
        OnIsland(Fiche_Champis_Renforts.AfficherFicheChampisRenforts, island => island.Barracks = 19);

    /// <summary>The cards for a place of the barracks, one of them chosen.</summary>
    public static SceneObject IslandChoice() => OnIsland(() =>
    {
        Fiche_Champis_Renforts.AfficherFicheChampisRenforts();
        // Both timers start now, so the choice at 0.8 comes 0.2 seconds after this press. The
        // order matters: the cards searched there are those that the press brings up.
        SetTimeout.Add(() => Stage.Current.FindVisible("place 2").Get<BoutonSprite>()!.OnClick!(), 0.6f);
        // Takes the eighth card below the sheet and throws if there are fewer.
        SetTimeout.Add(() => Fiche_Champis_Renforts.instance!.Owner.AllBelow<CarteDeck>().ElementAt(7).SelectForUpgrade(), 0.8f);
    });

    public static SceneObject IslandCamp() => OnIsland(Fiche_Champis_Sceptre.AfficherFicheChampisSceptres);

    public static SceneObject IslandBoosters() => OnIsland(FicheAchatBooster.AfficherFicheBooster);

    public static SceneObject IslandMyBoosters() => OnIsland(FicheMesBoosters.AfficherFicheMesBoosters);

    private static SceneObject OnIsland(Action? open = null, Action<IslandState>? change = null) =>
        SampleHome.Page(AbsPageHomeSprite.Island, open, player =>
        {
            SamplePlayer.WithATendedIsland(player);
            // Runs after WithATendedIsland, so that the scene's own values, such as a stock of
            // 7000, are not overwritten.
            change?.Invoke(player.Part<IslandState>());
        });
}
