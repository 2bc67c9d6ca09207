using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Game.Shell;

/// <summary>
/// Pictures of cards by their number. For one without colours set <see cref="Look.Grey"/>; a missing one shows as a glaring placeholder,
/// and is logged.
/// </summary>
public static class HelperImagesFruits
{
    /// <summary>A number that no card has gives the first card.</summary>
    public static string GetSpriteCarteFruit(int id_fruit)
    {
        if (id_fruit >= 1 && id_fruit <= RessourcesLoader.FruitsEnRessources.Count) return $"fruits/{RessourcesLoader.GetDrawingNumber(id_fruit):00}";

        Log.Error($"[HelperImagesFruits] GetSpriteCarteFruit OUT OF RANGE {id_fruit}");
        return GetSpriteCarteFruit(1);
    }

    public static string GetCardBackground(TypeCarte rarity) => rarity switch
    {
        TypeCarte.RARE => "ui/card-rare",
        TypeCarte.LEGENDARY => "ui/card-legendary",
        TypeCarte.CHAMPIGNON => "ui/card-mushroom",
        _ => "ui/card-common",
    };

    public static SKColor GetCouleurRarete(TypeCarte rarete) => rarete switch
    {
        TypeCarte.RARE => Palette.Rare,
        TypeCarte.LEGENDARY => Palette.Gold,
        TypeCarte.CHAMPIGNON => Palette.Mushroom,
        _ => Palette.Cream,
    };
}

public static class HelperImagesChampis
{
    public static string GetSpriteCarteChampi(int id_champi) => id_champi is >= 1 and <= ChampiNom.Last
        ? $"mushrooms/{id_champi:00}"
        : throw new MyException($"[HelperImagesChampis] GetSpriteCarteChampi OUT OF RANGE {id_champi}");

    /// <summary>The background of a mushroom's card, by its kind.</summary>
    public static string GetSpriteFondCarteChampi(int id_champi) => id_champi switch
    {
        < 1 or > ChampiNom.Last => throw MissingBackground(nameof(GetSpriteFondCarteChampi), id_champi),
        ChampiNom.Zeus or ChampiNom.eclair => "ui/card-mushroom-1",
        ChampiNom.cactusboule or ChampiNom.poseurmine => "ui/card-mushroom-2",
        ChampiNom.Toxique => "ui/card-mushroom-3",
        _ => "ui/card-mushroom",
    };

    /// <summary>The background of a mushroom's card without its colours: the same for all kinds.</summary>
    public static string GetSpriteFondCarteChampiInactif(int id_champi) =>
        id_champi is >= 1 and <= ChampiNom.Last
            ? "ui/card-mushroom-grey"
            : throw MissingBackground(nameof(GetSpriteFondCarteChampiInactif), id_champi);

    private static MyException MissingBackground(string operation, int mushroom) =>
        new($"[HelperImagesChampis] {operation} FOND NON DISPONIBLE POUR LE MOMENT {mushroom} TAS OUBLIE DE METTRE LIMAGE");
}

public static class HelperImagesPots
{
    private const int last = 11;

    public static string GetSpriteImagePot(TypePot type_pot) => (int)type_pot is >= 1 and <= last
        ? $"pots/{(int)type_pot:00}"
        : throw new MyException($"[HelperImagesPots] GetSpriteImagePot OUT OF RANGE {(int)type_pot}");
}
