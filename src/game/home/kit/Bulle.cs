namespace Pellomar.Game.Home;

/// <summary>A cream bubble whose point, below it, is its pivot: it grows out of what it speaks of.</summary>
public sealed class Bulle : Element
{
    private const float pointe = 30;

    public Bulle(float largeur, float hauteur) : base("bulle")
    {
        Cadre = Cadres.Creer("cadres/infobulle", largeur, hauteur).A(Align.Bottom, 0, pointe);
        Size = default;
        this.Avec(Cadre, new Image("cadres/infobulle-pointe") { TakesInput = false }.A(Align.Bottom));
    }

    /// <summary>Where the content goes. Move it sideways to keep it on the screen: the point stays.</summary>
    public Image Cadre { get; }
}
