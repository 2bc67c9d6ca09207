using Pellomar.Game.Home;

namespace Pellomar.Game.Island;

/// <summary>A building of the island with its name at its foot: the button of a sheet.</summary>
internal sealed class Batiment : Element
{
    private readonly Pastille pastille;
    private int annonce = -1;

    public Batiment(string dessin, string nom, Action ouvrir, float largeur = 280) : base(dessin)
    {
        var image = Icones.Creer($"ile/{dessin}", largeur).A(Align.Bottom, 0, -largeur / 12);
        var plaque = Etiquette.Creme(nom, Theme.TexteBouton, largeurMax: 380).CentreSur(Align.Bottom, 0, -30);
        plaque.Scale = new(0.74f);
        plaque.TakesInput = true;
        Size = new(largeur * 0.86f, largeur * 0.8f);
        this.Avec(image, plaque).Cliquable(ouvrir);
        pastille = new Pastille { Nombre = -1 }.CentreSur(Align.TopRight, -24, -40).Battre();
        Add(pastille);
    }

    /// <summary>Shows how many things wait inside.</summary>
    public void Annoncer(int nombre)
    {
        if (nombre == annonce) return;

        annonce = nombre;
        pastille.Nombre = nombre > 0 ? nombre : -1;
    }
}
