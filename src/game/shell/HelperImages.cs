using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Game.Shell;

/// <summary>
/// Pictures of cards by their number. For one without colours set <see cref="Look.Grey"/>; a missing one is drawn loudly and logged.
/// </summary>
public static class HelperImagesFruits
{
    public static string GetSpriteCarteFruit(int id_fruit) => $"fruits/{RessourcesLoader.Dessin(id_fruit):00}";

    /// <summary>The ground of a card.</summary>
    public static string GetFondCarte(TypeCarte rarete) => rarete switch
    {
        TypeCarte.RARE => "ui/carte-rare",
        TypeCarte.LEGENDARY => "ui/carte-legendaire",
        TypeCarte.CHAMPIGNON => "ui/carte-champi",
        _ => "ui/carte-commune",
    };

    public static SKColor GetCouleurRarete(TypeCarte rarete) => rarete switch
    {
        TypeCarte.RARE => Palette.Rare,
        TypeCarte.LEGENDARY => Palette.Or,
        TypeCarte.CHAMPIGNON => Palette.Champi,
        _ => Palette.Creme,
    };
}

public static class HelperImagesChampis
{
    public static string GetSpriteCarteChampi(int id_champi) => $"champis/{id_champi:00}";
}

public static class HelperImagesPots
{
    public static string GetSpriteImagePot(TypePot type_pot) => $"pots/{(int)type_pot:00}";
}
