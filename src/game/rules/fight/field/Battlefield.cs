using Pellomar.Game.Flow;
using Pellomar.Game.Session;
using Pellomar.Game.Units;
using Pellomar.Game.Util;

namespace Pellomar.Game.Fight;

/// <summary>The match scene: two floors, one above the other, and the components that apply the rules.</summary>
public static class Battlefield
{
    public const string Scene = "LeJeu";

    /// <summary>The match scene without visuals, for matches that nobody watches.</summary>
    public const string HeadlessScene = "LeJeuNu";

    /// <summary>The height in the world at which the fighters of each floor stand.</summary>
    public const float BottomFloorY = -3.88f, TopFloorY = 3.53f;

    /// <summary>Makes the scene and everything that can come onto the field known.</summary>
    public static void Register()
    {
        Fruits.Register();
        Scenes.Register(HeadlessScene, Create);
        Scenes.Register(GameShell.EmptyScene, static () => new(GameShell.EmptyScene));
    }

    public static SceneObject Create()
    {
        var (bottom, top) = (CreateFloor("bottom", BottomFloorY), CreateFloor("top", TopFloorY));
        var fruits = new SceneObject("fruits");
        var scene = new SceneObject(Scene)
        {
            bottom.Zone,
            top.Zone,
            fruits,
            new MapController { Bottom = bottom, Top = top, ParentDeTousLesFruits = fruits },
            new ControllerCombat(),
            new SceneObject("rules") { new PartieController() },
            GestionSpells.Create(),
            new StartApresLesStarts(),
        };
        Views.Factory?.AddBattlefieldView(scene);
        return scene;
    }

    private static MapController.FloorObjects CreateFloor(string name, float y)
    {
        var left = new SceneObject("left") { X = -Abs_IA.TailleMap / 2 };
        var right = new SceneObject("right") { X = Abs_IA.TailleMap / 2 };
        return new(new(name) { Y = y, Contents = { left, right } }, left, right);
    }
}

/// <summary>Tells the match that all objects of its scene have had their first frame.</summary>
public sealed class StartApresLesStarts : Component
{
    protected override void OnSceneReady() => MultiplayerEventsManager.Start();
}
