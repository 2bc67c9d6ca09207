/*
 * Builds picture paths for cards and pots, and a tint for each rarity; turning a path into a
 * picture is left to the caller.
 */
using SkiaSharp;
using static Pellomar.Game.ParamsJeu;

namespace Pellomar.Game;

/// <summary>The pictures of fighter cards.</summary>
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

    /// <summary>
    /// Any rarity without an arm of its own gets the value of Palette.Creme. Legendary repeats
    /// Palette.Or, but rare differs from Palette.Rare, and a change in the palette doesn't reach
    /// this switch.
    /// </summary>
    public static SKColor GetCouleurRarete(TypeCarte rarete) => rarete switch
    {
        TypeCarte.RARE => new(0xff4fb4ff),
        TypeCarte.LEGENDARY => new(0xffffc93c),
        TypeCarte.CHAMPIGNON => new(0xffb18af2),
        _ => new(0xfffff0d2),
    };
}

/// <summary>The pictures of mushroom cards: each shows its power.</summary>
public static class HelperImagesChampis
{
    /// <summary>
    /// An id missing from the list gives the bare "champis/", without an exception.
    /// </summary>
    public static string GetSpriteCarteChampi(int id_champi) => $"champis/{liste_champis.Find(champi => champi.num == id_champi)?.pouvoir:00}";
}

public static class HelperImagesPots
{
    /// <summary>
    /// Padded to two digits: a value of 3 gives "pots/03".
    /// </summary>
    public static string GetSpriteImagePot(TypePot type_pot) => $"pots/{(int)type_pot:00}";
}
