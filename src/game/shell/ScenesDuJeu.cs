using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>The scenes of the game by name.</summary>
public static class ScenesDuJeu
{
    public const string Depart = "Boot";

    /// <summary>What outlasts all other scenes.</summary>
    public const string Coquille = "Loading";

    public static void Enregistrer()
    {
        TerrainDeJeu.Enregistrer();
        Scenes.Register(Depart, AssetsBundleLoader.Creer);
        Scenes.Register(Coquille, CreerCoquille);
        Scenes.Register(GameController.SceneDePassage, () => new(GameController.SceneDePassage));
        Scenes.Register("HomeSprite", Accueil);
        Scenes.Register(new(TerrainDeJeu.Scene, Match) { Prepare = LancementPartieClient.PreparerSeule });
    }

    private static SceneObject Accueil()
    {
        if (ModelDecksJoueur.liste_decks is null) ReponseLocale.Entrer();
        return PageAccueil.Creer();
    }

    public static SceneObject Match()
    {
        Costumier.Ouvrir();
        Costumier.Prevoir([.. ParamsPartie.joueurs_hote, .. ParamsPartie.joueurs_invite]);
        var terrain = TerrainDeJeu.Creer();
        terrain.Add(HudDeMatch.Creer());
        return terrain;
    }

    // From back to front, and all of it over the scenes.
    private static SceneObject CreerCoquille() => new("coquille")
    {
        KeepAcrossScenes = true,
        Contents =
        {
            ScreenLoader.Creer(1000),
            AffichageInfos.Creer(1020),
            EcranDialogue.Creer(1030),
            PopupsManager.Creer(),
            new SceneObject("pointeur") { new MyClickRaycaster(), new ResolutionUtils() },
            SoundManager.Creer(),
            new GameController(),
        },
    };
}
