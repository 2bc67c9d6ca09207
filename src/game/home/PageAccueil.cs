using Pellomar.Engine;

namespace Pellomar.Game;

public static class PageAccueil
{
    public static SceneObject Creer() => new Canvas("accueil")
    {
        Match = 0,
        Contents =
        {
            new Image("accueil/fond") { Scale = new(0.6f) },
            new Image("accueil/ile") { Scale = new(0.7f), Position = new(0, 60) },
            Boutons.Creer(ModelTexte.GetTexte(49), LancementPartieClient.AfficheJeuOffline),
            new MenuViewSprite(),
        },
    };
}
