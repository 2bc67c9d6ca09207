namespace Pellomar.Game;

/// <summary>The scenes of the game by name.</summary>
public static class ScenesDuJeu
{
    public const string Depart = "Boot";

    /// <summary>What outlasts all other scenes.</summary>
    public const string Coquille = "Loading";
    public const string Accueil = "HomeSprite";

    public static void Enregistrer()
    {
        TerrainDeJeu.Enregistrer();
        Scenes.Register(Depart, AssetsBundleLoader.Creer);
        Scenes.Register(Coquille, CreerCoquille);
        Scenes.Register(Accueil, CreerAccueil);

        // The match as players see it, in place of the bare field.
        Scenes.Register(new(TerrainDeJeu.Scene, Match) { Prepare = PreparerMatch });
    }

    private static SceneObject CreerAccueil()
    {
        if (ModelDecksJoueur.liste_decks is null) ReponseLocale.Entrer();
        return PageAccueil.Creer();
    }

    private static IEnumerable<float> PreparerMatch()
    {
        foreach (var part in LancementPartieClient.PreparerSeule()) yield return part / 2;

        // Half a second in which the shutters move: after that, the rest is waited for.
        var lecture = Costumier.Prevoir([.. ParamsPartie.joueurs_hote, .. ParamsPartie.joueurs_invite]);
        for (var images = 0; images < 30; images++) yield return 0.5f + images / 60f;
        lecture.Wait();
    }

    public static SceneObject Match()
    {
        Costumier.EstLa = true;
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
