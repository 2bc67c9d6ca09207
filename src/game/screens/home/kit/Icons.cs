namespace Pellomar.Game.Home;

/// <summary>The small pictures that many screens share.</summary>
public static class Icons
{
    public const string Gem = "ui/gemme", Flower = "ui/fleur", Wand = "icones/baguette", Cup = "ui/trophee";
    public const string Star = "ui/etoile", Xp = "icones/xp", Nectar = "ui/nectar-goutte", Clock = "ui/horloge";
    public const string Padlock = "ui/icone-cadenas", Cards = "icones/page-cartes";

    /// <summary>Any picture, undistorted in a square. The pointer goes through it.</summary>
    public static Image Create(string image, float size) => new(image) { Size = new(size), KeepsShape = true, TakesInput = false };

    /// <summary>The tag that shows a picture between the letters of a text.</summary>
    public static string InText(string image) => $"<sprite=\"{image}\">";
}
