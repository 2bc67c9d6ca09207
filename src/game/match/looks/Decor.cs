using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Looks;

/// <summary>
/// All that stands on the field before anybody comes: the camera, the arena's landscape, and what tells whose floor is whose.
/// </summary>
public static class Decor
{
    /// <summary>The gates stand a little inside the lanes' ends: the narrowest screen shows them whole.</summary>
    private const float passage = 6.7f;

    /// <summary>Champions play on in the last one.</summary>
    public static int Arene => Math.Min(ParamsPartie.Arene, ImagesDArene.Derniere);

    /// <summary>The same in every arena.</summary>
    public static IEnumerable<string> Images =>
        ((string[])["passage", "tourbillon", "lisiere", "lisiere-rouge", "camp", "camp-rouge"]).Select(static nom => $"terrain/{nom}");

    public static void Habiller(SceneObject scene)
    {
        // The sky covers the whole picture.
        var camera = new Camera { Tag = "MainCamera", Background = null };
        camera.Add(new M3Camera { Milieu = Paysage.Milieu });
        scene.Add(camera);
        scene.Add(new Paysage(Arene));
        scene.Add(Emoji_gestion.Creer(isJ1: true));
        scene.Add(Emoji_gestion.Creer(isJ1: false));

        // The guest sees the floors the other way round: each player's own is below.
        var carte = scene.Get<MapController>()!;
        Pavoiser(scene.Find("bas")!, moi: ParamsPartie.IsHote);
        Pavoiser(scene.Find("haut")!, moi: !ParamsPartie.IsHote);
        carte.Haut.SpawnRight.Add(carte.Objectif = new Sprite("effets/objectif", "objectif")
        {
            Position = new(-2.8f, 4.6f), Scale = new(0.6f), Order = Plans.Mots, Active = false, Contents =
            {
                new Bercement { Periode = 0.8f, Trajet = new(0, 0.2f) },
            },
        });
    }

    /// <summary>A side's colour on its floor: a pad where its towers will stand, and an edge whose chevrons lead to the gate.</summary>
    private static void Pavoiser(SceneObject etage, bool moi)
    {
        var sens = moi ? 1 : -1;
        var couleur = moi ? "" : "-rouge";
        var tour = Abs_IA.TailleMap * (ParamsJeu.GetModelTourByNum(1, 1).pourcif_map / 100f - 0.5f);
        etage.Add(new Sprite($"terrain/lisiere{couleur}") { Order = Plans.Sol + 1 });
        etage.Add(new Sprite($"terrain/camp{couleur}") { X = sens * tour, Order = Plans.Sol + 2 });
        if (ParamsPartie.PartieDoubleFloor) etage.Add(Passage(sens));
    }

    /// <summary>Where fighters go from floor to floor: at the right end of the lower one, and at the left end of the upper one.</summary>
    private static SceneObject Passage(int sens) => new("passage")
    {
        X = sens * passage,
        Scale = new(0.88f),
        Contents =
        {
            new SceneObject("tourbillon")
            {
                Y = 1.22f,
                Scale = new(0.6f, 1.2f),
                Contents = { new Sprite("terrain/tourbillon") { Order = Plans.Sol + 2, Contents = { new TurnEverytime(-50 * sens) } } },
            },
            new Sprite("terrain/passage") { Order = Plans.Sol + 3 },
        },
    };
}
