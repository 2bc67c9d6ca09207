namespace Pellomar.Game.Home;

/// <summary>The small pictures that many screens share.</summary>
public static class Icones
{
    public const string Gemme = "ui/gemme", Fleur = "ui/fleur", Baguette = "icones/baguette", Coupe = "ui/trophee";
    public const string Etoile = "ui/etoile", Xp = "icones/xp", Nectar = "ui/nectar-goutte", Horloge = "ui/horloge";
    public const string Cadenas = "ui/icone-cadenas", Cartes = "icones/page-cartes";

    /// <summary>Any picture, undistorted in a square. The pointer goes through it.</summary>
    public static Image Creer(string image, float taille) => new(image) { Size = new(taille), KeepsShape = true, TakesInput = false };

    /// <summary>The tag that shows a picture between the letters of a text.</summary>
    public static string DansLeTexte(string image) => $"<sprite=\"{image}\">";
}
