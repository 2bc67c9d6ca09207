using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Fight;

/// <summary>The match scene: two floors, one above the other, and those who watch over the rules.</summary>
public static class TerrainDeJeu
{
    public const string Scene = "LeJeu";

    /// <summary>The same without anything to see, for matches that nobody watches.</summary>
    public const string SceneNue = "LeJeuNu";

    /// <summary>The heights of the feet in the world.</summary>
    public const float EtageDuBas = -3.88f, EtageDuHaut = 3.53f;

    /// <summary>Makes the scene and everything that can come onto the field known.</summary>
    public static void Enregistrer()
    {
        Fruits.Enregistrer();
        Scenes.Register(SceneNue, Creer);
        Scenes.Register(Coquille.SceneDePassage, static () => new(Coquille.SceneDePassage));
    }

    public static SceneObject Creer()
    {
        var (bas, haut) = (Etage("bas", EtageDuBas), Etage("haut", EtageDuHaut));
        var fruits = new SceneObject("fruits");
        var scene = new SceneObject(Scene)
        {
            bas.Zone,
            haut.Zone,
            fruits,
            new MapController { Bas = bas, Haut = haut, ParentDeTousLesFruits = fruits },
            new ControllerCombat(),
            new SceneObject("regles") { new PartieController() },
            GestionSpells.Creer(),
            new StartApresLesStarts(),
        };
        Vues.Costumier?.Terrain(scene);
        return scene;
    }

    private static MapController.Etage Etage(string nom, float y)
    {
        var gauche = new SceneObject("gauche") { X = -Abs_IA.TailleMap / 2 };
        var droite = new SceneObject("droite") { X = Abs_IA.TailleMap / 2 };
        return new(new(nom) { Y = y, Contents = { gauche, droite } }, gauche, droite);
    }
}

/// <summary>Tells the match that all objects of its scene have had their first frame.</summary>
public sealed class StartApresLesStarts : Component
{
    protected override void OnSceneReady() => MultiplayerEventsManager.Start();
}
