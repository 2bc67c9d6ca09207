using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Island;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

public static class IslandScenes
{
    public static SceneObject Ile() => Visiter();

    public static SceneObject IleChateau() => Visiter(Fiche_Champis_Chateau.AfficherFicheChampisChateau);

    public static SceneObject IleFerme() => Visiter(Fiche_Champis_MineFerme.AfficherFicheChampisMinesFermes);

    /// <summary>All five are hired, and the stock no longer pays for the first.</summary>
    public static SceneObject IleFermePleine() => Visiter(Fiche_Champis_MineFerme.AfficherFicheChampisMinesFermes, ile =>
    {
        ile.Stock = 7000;
        ile.Workers[0] = [42, 30, 24, 12, 3];
    });

    public static SceneObject IlePots() => Visiter(Fiche_Champis_Pots.AfficherFicheChampisPots);

    public static SceneObject IlePotsNeuve() => Vitrine.Accueil(AbsPageHomeSprite.Ile, Fiche_Champis_Pots.AfficherFicheChampisPots);

    public static SceneObject IleRenforts() => Visiter(Fiche_Champis_Renforts.AfficherFicheChampisRenforts);

    public static SceneObject IleRenfortsAuSommet() => Visiter(Fiche_Champis_Renforts.AfficherFicheChampisRenforts, ile => ile.Barracks = 19);

    /// <summary>The cards for a place of the barracks, one of them chosen.</summary>
    public static SceneObject IleChoix() => Visiter(() =>
    {
        Fiche_Champis_Renforts.AfficherFicheChampisRenforts();
        SetTimeout.Add(() => Stage.Current.Voir("place 2").Get<BoutonSprite>()!.OnClick!(), 0.6f);
        SetTimeout.Add(() => Fiche_Champis_Renforts.instance!.Owner.AllBelow<CarteDeck>().ElementAt(7).SelectForUpgrade(), 0.8f);
    });

    public static SceneObject IleCamp() => Visiter(Fiche_Champis_Sceptre.AfficherFicheChampisSceptres);

    public static SceneObject IleBoosters() => Visiter(FicheAchatBooster.AfficherFicheBooster);

    public static SceneObject IleMesBoosters() => Visiter(FicheMesBoosters.AfficherFicheMesBoosters);

    private static SceneObject Visiter(Action? ouvrir = null, Action<IslandState>? changer = null) =>
        Vitrine.Accueil(AbsPageHomeSprite.Ile, ouvrir, joueur =>
        {
            Someone.WithATendedIsland(joueur);
            changer?.Invoke(joueur.Part<IslandState>());
        });
}
