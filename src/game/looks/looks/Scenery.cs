using Pellomar.Game.Fight;
using Pellomar.Game.Hud;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Looks;

/// <summary>
/// All that stands on the field before anybody comes: the camera, the arena's landscape, and what tells whose floor is whose.
/// </summary>
public static class Scenery
{
    /// <summary>The gates stand a little inside the lanes' ends: the narrowest screen shows them whole.</summary>
    private const float gateX = 6.7f;

    /// <summary>The number of the arena to draw. Champions play on in the last one.</summary>
    public static int Arena => Math.Min(ParamsPartie.Arene, ArenaPictures.Last);

    /// <summary>The drawings that all arenas share.</summary>
    public static IEnumerable<string> Images =>
        ((string[])["gate", "whirl", "edge", "edge-red", "camp", "camp-red"]).Select(static name => $"terrain/{name}");

    public static void AddTo(SceneObject scene)
    {
        // The sky covers the whole picture.
        var camera = new Camera { Tag = "MainCamera", Background = null };
        camera.Add(new M3Camera { Middle = Landscape.Middle });
        scene.Add(camera);
        scene.Add(new Landscape(Arena));
        scene.Add(Emoji_gestion.Create(isJ1: true));
        scene.Add(Emoji_gestion.Create(isJ1: false));

        // The guest sees the floors the other way round: each player's own is below.
        var map = scene.Get<MapController>()!;
        AddSideColors(scene.Find("bottom")!, isMine: ParamsPartie.IsHote);
        AddSideColors(scene.Find("top")!, isMine: !ParamsPartie.IsHote);
        map.Top.SpawnRight.Add(map.Objectif = new Sprite("effects/objective", "objective")
        {
            Position = new(-2.8f, 4.6f), Scale = new(0.6f), Order = DrawOrder.Words, Active = false, Contents =
            {
                new Sway { Period = 0.8f, Travel = new(0, 0.2f) },
            },
        });
    }

    /// <summary>A side's colour on its floor: a pad where its towers will stand, and an edge whose chevrons lead to the gate.</summary>
    private static void AddSideColors(SceneObject floor, bool isMine)
    {
        var sign = isMine ? 1 : -1;
        var color = isMine ? "" : "-red";
        var tower = Abs_IA.TailleMap * (ParamsJeu.GetModelTourByNum(1, 1).pourcif_map / 100f - 0.5f);
        floor.Add(new Sprite($"terrain/edge{color}") { Order = DrawOrder.Ground + 1 });
        floor.Add(new Sprite($"terrain/camp{color}") { X = sign * tower, Order = DrawOrder.Ground + 2 });
        if (ParamsPartie.PartieDoubleFloor) floor.Add(CreateGate(sign));
    }

    /// <summary>Where fighters go from floor to floor: at the right end of the lower one, and at the left end of the upper one.</summary>
    private static SceneObject CreateGate(int sign) => new("gate")
    {
        X = sign * gateX,
        Scale = new(0.88f),
        Contents =
        {
            new SceneObject("whirl")
            {
                Y = 1.22f,
                Scale = new(0.6f, 1.2f),
                Contents = { new Sprite("terrain/whirl") { Order = DrawOrder.Ground + 2, Contents = { new TurnEverytime(-50 * sign) } } },
            },
            new Sprite("terrain/gate") { Order = DrawOrder.Ground + 3 },
        },
    };
}
