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

    /// <summary>An island that has been tended for some days.</summary>
    public static void Prospere(Player joueur)
    {
        var maintenant = (int)TestServer.Current.Clock.GetUtcNow().ToUnixTimeSeconds();
        var ile = joueur.Part<IslandState>();
        ile.CountedAt = maintenant;
        ile.Stock = 124_800;
        ile.Workers = [[27, 14, 6], [3]];
        ile.Boosts = [new(2, maintenant + 2700)];
        ile.Boosters = [2, 0, 0, 1];
        ile.Castle = 2;
        ile.Barracks = 7;
        ile.Reinforcements = [FruitNom.fraise, IleCaserne.Vide, FruitNom.Bannane];
        ile.Repairs = 1;
        ile.Pots = [new(0, 2, maintenant - 60), new(1, 1, maintenant + 9660), new(2, 0)];
        ile.Trainings = 4;
        ile.Camp = [new(0, FruitNom.Poire, maintenant - 60), new(1, IACSlotEntrainement.Libre)];
    }

    private static SceneObject Visiter(Action? ouvrir = null, Action<IslandState>? changer = null) =>
        Vitrine.Accueil(AbsPageHomeSprite.Ile, ouvrir, joueur =>
        {
            Prospere(joueur);
            changer?.Invoke(joueur.Part<IslandState>());
        });
}
