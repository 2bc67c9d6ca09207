namespace Pellomar.Game.Home.Social;

/// <summary>Two buttons of which one is chosen: that one is gold, the other violet and smaller.</summary>
public sealed class Bascule : Element
{
    private const float largeur = 380, enRetrait = 0.9f;

    /// <param name="auClic">Told whether it was the right one. What is shown changes only by <see cref="Montrer"/>.</param>
    public Bascule(string gauche, string droite, Action<bool> auClic) : base("bascule")
    {
        Size = new(Theme.LargeurContenu, Theme.HauteurBouton);
        Gauche = new(gauche, Teinte.Or, () => auClic(false), largeur);
        Droite = new(droite, Teinte.Or, () => auClic(true), largeur);
        this.Avec(Socle(Gauche, -1), Socle(Droite, 1)).Montrer(droite: false);
    }

    public Bouton Gauche { get; }

    public Bouton Droite { get; }

    public void Montrer(bool droite)
    {
        Habiller(Gauche, choisi: !droite);
        Habiller(Droite, choisi: droite);
    }

    // A button's own scale belongs to its press.
    private static Element Socle(Bouton bouton, int cote) =>
        new Element("socle") { bouton }.CentreSur(Align.Center, cote * (largeur + Theme.GrandEcart) / 2);

    private static void Habiller(Bouton bouton, bool choisi)
    {
        bouton.Teinte = choisi ? Teinte.Or : Teinte.Violet;
        bouton.Parent!.Scale = new(choisi ? 1 : enRetrait);
    }
}
