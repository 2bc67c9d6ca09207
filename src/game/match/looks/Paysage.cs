using Pellomar.Game.Match.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Looks;

/// <summary>
/// An arena around both floors: a sky with life in it, hills, the ground under everybody's feet, and what the wind carries.
/// </summary>
public sealed class Paysage : SceneObject
{
    /// <summary>The skies have their middle that far above the world's.</summary>
    public const float Milieu = 6.33f;

    /// <param name="arene">0 for training.</param>
    public Paysage(int arene) : base("paysage")
    {
        var images = ImagesDArene.LoadImageLevel(arene);
        Add(Ciel(images.Ciel));
        Add(Etage(TerrainDeJeu.EtageDuBas, images.CollinesDuBas, images.Sol));
        if (ParamsPartie.PartieDoubleFloor) Add(Etage(TerrainDeJeu.EtageDuHaut, images.Collines, images.Sol));
        Add(new Particles(Brises.De(images.Arene), "brise") { Order = Plans.Collines + 10 });
    }

    private static SceneObject Ciel(string dessin)
    {
        var (fond, parties) = ImagesDArene.Decouper(dessin);
        var ciel = new SceneObject("ciel") { Y = Milieu };
        ciel.Add(new Sprite(fond) { Order = Plans.Ciel });
        foreach (var nom in parties)
        {
            var image = Partie(dessin, nom, Plans.Ciel + 1);
            image.Add(nom.StartsWith("nuage", StringComparison.Ordinal) ? new Derive(VisualRandom.Between(0.06f, 0.18f)) : new Bercement
            {
                Trajet = new(0, VisualRandom.Between(0.12f, 0.25f)),
                Periode = 9,
                Depart = VisualRandom.Unit,
            });
            ciel.Add(image);
        }

        return ciel;
    }

    private static SceneObject Etage(float y, string collines, string sol)
    {
        var (fond, roues) = ImagesDArene.Decouper(collines);
        var etage = new SceneObject("etage") { new Sprite(fond) { Order = Plans.Collines }, new Sprite(sol) { Order = Plans.Sol } };
        etage.Y = y;
        foreach (var nom in roues)
        {
            var roue = Partie(collines, nom, Plans.Collines + 1);
            roue.Add(new TurnEverytime(nom == "moulin-ailes" ? -40 : 6));
            etage.Add(roue);
        }

        return etage;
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
