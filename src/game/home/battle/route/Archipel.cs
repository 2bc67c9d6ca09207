using Pellomar.Game.Ui;
using SkiaSharp;

namespace Pellomar.Game.Home.Battle;

/// <summary>Islets and clouds in the sky between two stops of the road.</summary>
public sealed class Archipel : Element
{
    private const string ilot = "ile/ilot", petitNuage = "chargement/nuages#nuage-2", grandNuage = "chargement/nuages#nuage-3";

    private readonly int cote;
    private readonly SKColor teinte;

    /// <param name="cote">1, or -1 for the same with its sides changed.</param>
    /// <param name="teinte">That of the island below.</param>
    public Archipel(int cote, SKColor teinte) : base("archipel")
    {
        this.cote = cote;
        this.teinte = teinte;
        Add(new Apparition());
    }

    public static IEnumerable<string> Images => [ilot, petitNuage, grandNuage];

    private void Apparaitre()
    {
        Poser(petitNuage, -262, 30, new(310, 130), Palette.NuageDeLaRoute, new() { Periode = 16, Trajet = new(24, 0), Depart = 0.2f });
        Poser(grandNuage, 246, -48, new(340, 143), Palette.NuageDeLaRoute, new() { Periode = 16, Trajet = new(24, 0), Depart = 0.7f });
        Poser(ilot, -82, 16, new(140, 80), teinte, new() { Trajet = new(0, 6), Depart = 0.1f });
        Poser(ilot, 66, 56, new(112, 64), teinte, new() { Trajet = new(0, 6), Depart = 0.45f });
        Poser(ilot, 54, -44, new(160, 91), teinte, new() { Trajet = new(0, 6), Depart = 0.8f });
    }

    private void Poser(string dessin, float x, float y, Vector2 taille, SKColor couleur, Bercement bercement)
    {
        var image = new Image(dessin) { KeepsShape = true, TakesInput = false, Size = taille, Position = new(x * cote, y), Tint = couleur };
        image.Add(bercement);
        Add(image);
    }

    // A frame after the rest of the road, whose first one has enough to do.
    private sealed class Apparition : Component<Archipel>
    {
        protected override void OnUpdate()
        {
            Owner.Apparaitre();
            Enabled = false;
        }
    }
}
