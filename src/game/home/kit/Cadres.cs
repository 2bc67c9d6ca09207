using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>What things lie on. All stretch to any size.</summary>
public static class Cadres
{
    /// <summary>Anyone's row, this player's, the first place.</summary>
    public const string LigneCreme = "cadres/ligne", LigneMoi = "cadres/ligne-moi", LigneOr = "cadres/ligne-or";

    /// <summary>Any drawing with stretching margins.</summary>
    public static Image Creer(string image, float largeur, float hauteur) => new(image) { Fill = Fill.Sliced, Size = new(largeur, hauteur) };

    /// <summary>A row of a list, or a tile on cream.</summary>
    public static Image Ligne(float largeur = Theme.LargeurContenu, float hauteur = Theme.HauteurLigne, string image = LigneCreme) =>
        Creer(image, largeur, hauteur);

    /// <summary>A dark well on a page.</summary>
    public static Image Creux(float largeur, float hauteur) => Creer("cadres/creux", largeur, hauteur);

    /// <summary>A well in a sheet.</summary>
    public static Image CreuxCreme(float largeur, float hauteur) => Creer("cadres/creux-creme", largeur, hauteur);

    /// <summary>A cream card with a gold edge: an offer, a request.</summary>
    public static Image Carton(float largeur, float hauteur) => Creer("ui/cadre-creme", largeur, hauteur);

    /// <summary>A violet panel with a gold edge.</summary>
    public static Image Panneau(float largeur, float hauteur) => Creer("ui/panneau", largeur, hauteur);

    /// <summary>A wooden shelf.</summary>
    public static Image Planche(float largeur, float hauteur = 56) => Creer("cadres/planche", largeur, hauteur);

    /// <summary>A light that fades to its edge.</summary>
    public static Image Halo(float taille, uint couleur = Palette.Blanc) =>
        new("effets/halo") { Size = new(taille), Tint = couleur, TakesInput = false };

    /// <summary>Rays that turn behind a prize. Large ones are expensive to draw: a page has one at most.</summary>
    public static Image Rayons(float taille, uint couleur = Palette.Blanc) =>
        new("effets/rayons") { Size = new(taille), Tint = couleur, TakesInput = false, Contents = { new TurnEverytime(-20) } };
}
