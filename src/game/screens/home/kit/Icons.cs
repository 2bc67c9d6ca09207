namespace Pellomar.Game.Home;

/// <summary>The small pictures that many screens share.</summary>
public static class Icons
{
    public const string Gem = "ui/gem", Flower = "ui/flower", Wand = "icons/wand", Cup = "ui/trophy";
    public const string Star = "ui/star", Xp = "icons/xp", Nectar = "ui/nectar-drop", Clock = "ui/clock";
    public const string Padlock = "ui/icon-padlock", Cards = "icons/page-cards";

    /// <summary>Any picture, undistorted in a square. The pointer goes through it.</summary>
    public static Image Create(string image, float size) => new(image) { Size = new(size), KeepsShape = true, TakesInput = false };

    /// <summary>The tag that shows a picture between the letters of a text.</summary>
    public static string InText(string image) => $"<sprite=\"{image}\">";
}
