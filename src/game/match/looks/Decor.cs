using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Looks;

/// <summary>The scenery of an arena around both floors: a sky with life in it, hills, and the ground under everybody's feet.</summary>
public static class Decor
{
    /// <summary>The drawings have their middle that far above the world's.</summary>
    private const float milieu = 6.33f;

    /// <summary>How far from the middle the floors' gates stand.</summary>
    private const float passage = 7;

    /// <summary>Those that the match sees drift; higher up they hold the rainbow.</summary>
    private static readonly string[] nuages = [.. Enumerable.Range(1, 9).Select(i => $"nuage-{i}")];

    private static readonly string[] mobiles = [.. nuages, "montgolfiere-1", "ilot", "moulin-ailes", "grande-roue"];

    private static int Arene => Math.Clamp(1 + (ParamsPartie.Arene - 1) % 2, 1, 2);

    /// <summary>All that will be drawn of the arena to come.</summary>
    public static IEnumerable<string> Images => ((string[])["ciel", "collines", "collines-bas", "sol"]).SelectMany(static nom =>
    {
        var dessin = $"terrain/{Arene}-{nom}";
        var (fond, parties) = Decouper(dessin);
        return (string[])[dessin, fond, .. parties.Select(partie => $"{dessin}#{partie}")];
    }).Concat(["terrain/passage", "terrain/tourbillon", "terrain/1-cimes"]);

    public static void Habiller(SceneObject scene)
    {
        var arene = Arene;
        var camera = new Camera { Tag = "MainCamera" };
        camera.Add(new M3Camera { Milieu = milieu });
        scene.Add(camera);
        scene.Add(Ciel(arene));
        scene.Add(Brise(arene));
        scene.Add(Emoji_gestion.Creer(isJ1: true));
        scene.Add(Emoji_gestion.Creer(isJ1: false));

        // The guest sees the floors the other way round.
        var hote = ParamsPartie.IsHote;
        foreach (var (etage, collines, enHaut) in new[]
        {
            (scene.Find("haut")!, "collines", hote),
            (scene.Find("bas")!, "collines-bas", !hote),
        })
        {
            etage.Add(Collines($"terrain/{arene}-{collines}"));
            etage.Add(new Sprite($"terrain/{arene}-sol") { Order = Plans.Sol });
            if (!enHaut && arene == 1) etage.Add(new Sprite("terrain/1-cimes") { Order = Plans.Sol - 1 });
            if (ParamsPartie.PartieDoubleFloor) etage.Add(Passage(aGauche: enHaut));
        }

        var carte = scene.Get<MapController>()!;
        carte.Haut.SpawnRight.Add(carte.Objectif = new Sprite("effets/objectif", "objectif")
        {
            Position = new(-2.8f, 4.5f), Scale = new(0.6f), Order = Plans.Mots, Active = false, Contents =
            {
                new Bercement { Periode = 0.8f, Trajet = new(0, 0.2f) },
            },
        });
    }

    /// <summary>Where fighters go from floor to floor: at the right end of the lower one, and at the left end of the upper one.</summary>
    private static SceneObject Passage(bool aGauche) => new("passage")
    {
        X = aGauche ? -passage : passage,
        Scale = new(0.92f),
        Contents =
        {
            new SceneObject("tourbillon")
            {
                Y = 1.22f,
                Scale = new(0.6f, 1.2f),
                Contents =
                {
                    new Sprite("terrain/tourbillon") { Order = Plans.Sol + 1, Contents = { new TurnEverytime(aGauche ? 50 : -50) } },
                },
            },
            new Sprite("terrain/passage") { Order = Plans.Sol + 2 },
        },
    };

    /// <summary>Petals by day, fireflies in the evening.</summary>
    private static Particles Brise(int arene)
    {
        var brise = new ParticleStyle("effets/petale")
        {
            Rate = 1.8f, Life = (7, 10), Speed = (0.5f, 1.1f), Direction = (-25, 12), Area = new(18, 13), Scale = (0.45f, 0.8f),
            Rotation = (0, 360), Spin = (-70, 70), Sizes = [0, 1, 1, 1, 0],
        };
        if (arene == 2)
            brise = brise with
            {
                Picture = "effets/halo",
                Rate = 3,
                Scale = (0.1f, 0.22f),
                Direction = (0, 360),
                Speed = (0.1f, 0.4f),
                Colors = [Palette.Soleil],
                Sizes = [0, 1, 0.3f, 1, 0.4f, 1, 0],
            };
        return new(brise, "brise") { Order = Plans.Collines + 10 };
    }

    private static SceneObject Ciel(int arene)
    {
        var dessin = $"terrain/{arene}-ciel";
        var (fond, parties) = Decouper(dessin);
        var ciel = new SceneObject("ciel") { Y = milieu };
        ciel.Add(new Sprite(fond) { Order = Plans.Ciel });
        foreach (var nom in parties)
        {
            var image = Partie(dessin, nom, Plans.Ciel + 1);
            image.Add(nuages.Contains(nom) ? new Derive(Whim.Between(0.06f, 0.18f)) : new Bercement
            {
                Trajet = new(0, Whim.Between(0.12f, 0.25f)),
                Periode = 9,
                Depart = Whim.Unit,
            });
            ciel.Add(image);
        }

        return ciel;
    }

    private static SceneObject Collines(string dessin)
    {
        var (fond, roues) = Decouper(dessin);
        var collines = new SceneObject("collines") { new Sprite(fond) { Order = Plans.Collines } };
        foreach (var nom in roues)
        {
            var roue = Partie(dessin, nom, Plans.Collines + 1);
            roue.Add(new TurnEverytime(nom == "moulin-ailes" ? -40 : 6));
            collines.Add(roue);
        }

        return collines;
    }

    /// <summary>What moves in a drawing, and all the rest of it.</summary>
    private static (string Fond, List<string> Parties) Decouper(string dessin)
    {
        var parties = Pictures.Parts(dessin).Where(mobiles.Contains).ToList();
        return (parties.Count == 0 ? dessin : $"{dessin}#-{string.Join(',', parties)}", parties);
    }

    /// <summary>A part of a drawing, at its place in it.</summary>
    private static Sprite Partie(string dessin, string nom, int ordre)
    {
        var sprite = new Sprite($"{dessin}#{nom}", nom) { Order = ordre };
        sprite.Position = Dessin.Place(Pictures.Get(dessin), sprite.Picture);
        return sprite;
    }

    /// <summary>Drifts along, and comes back on the other side.</summary>
    private sealed class Derive(float vitesse) : Component
    {
        private const float bord = 14;

        protected override void OnUpdate()
        {
            Owner.X += vitesse * Time.Delta;
            if (Owner.X > bord) Owner.X -= 2 * bord;
        }
    }
}
