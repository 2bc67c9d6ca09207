using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Island;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

public static class IslandScenes
{
    public static SceneObject Island() => Visit();

    public static SceneObject IslandCastle() => Visit(Fiche_Champis_Chateau.AfficherFicheChampisChateau);

    public static SceneObject IslandFarm() => Visit(Fiche_Champis_MineFerme.AfficherFicheChampisMinesFermes);

    /// <summary>All five workers are hired, and the stock no longer pays for the next level of the first.</summary>
    public static SceneObject IslandFullFarm() => Visit(Fiche_Champis_MineFerme.AfficherFicheChampisMinesFermes, island =>
    {
        island.Stock = 7000;
        island.Workers[0] = [42, 30, 24, 12, 3];
    });

    public static SceneObject IslandPots() => Visit(Fiche_Champis_Pots.AfficherFicheChampisPots);

    public static SceneObject IslandNewPots() => SampleHome.Page(AbsPageHomeSprite.Island, Fiche_Champis_Pots.AfficherFicheChampisPots);

    public static SceneObject IslandReinforcements() => Visit(Fiche_Champis_Renforts.AfficherFicheChampisRenforts);

    public static SceneObject IslandTopReinforcements() =>
        Visit(Fiche_Champis_Renforts.AfficherFicheChampisRenforts, island => island.Barracks = 19);

    /// <summary>The cards for a place of the barracks, one of them chosen.</summary>
    public static SceneObject IslandChoice() => Visit(() =>
    {
        Fiche_Champis_Renforts.AfficherFicheChampisRenforts();
        SetTimeout.Add(() => Stage.Current.FindVisible("place 2").Get<BoutonSprite>()!.OnClick!(), 0.6f);
        SetTimeout.Add(() => Fiche_Champis_Renforts.instance!.Owner.AllBelow<CarteDeck>().ElementAt(7).SelectForUpgrade(), 0.8f);
    });

    public static SceneObject IslandCamp() => Visit(Fiche_Champis_Sceptre.AfficherFicheChampisSceptres);

    public static SceneObject IslandBoosters() => Visit(FicheAchatBooster.AfficherFicheBooster);

    public static SceneObject IslandMyBoosters() => Visit(FicheMesBoosters.AfficherFicheMesBoosters);

    private static SceneObject Visit(Action? open = null, Action<IslandState>? change = null) =>
        SampleHome.Page(AbsPageHomeSprite.Island, open, player =>
        {
            Someone.WithATendedIsland(player);
            change?.Invoke(player.Part<IslandState>());
        });
}
