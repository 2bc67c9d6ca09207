using Pellomar.Game.Models;

namespace Pellomar.Game.Params;

public static partial class ParamsJeu
{
    /// <summary>The fighters that the player can still find, in the order of the rules.</summary>
    public static List<ModelFruitJoueur> GetFruitsADecouvrir() => [.. GetPlayerFruits().Where(CanBeFound)];

    /// <summary>The fighters that an arena brings, found or not.</summary>
    public static List<ModelFruitJoueur> GetFruitsArene(int arene) => [.. GetPlayerFruits().Where(card => card.arene == arene)];

    /// <inheritdoc cref="GetFruitsADecouvrir"/>
    public static List<ModelFruitJoueur> GetChampisADecouvrir() => [.. GetPlayerMushrooms().Where(CanBeFound)];

    /// <inheritdoc cref="GetFruitsArene"/>
    public static List<ModelFruitJoueur> GetChampisArene(int arene) => [.. GetPlayerMushrooms().Where(card => card.arene == arene)];

    private static IEnumerable<ModelFruitJoueur> GetPlayerFruits() => params_fruits
        .Select(fruit => ModelFruitsJoueur.GetFruitJoueur(fruit.no_fruit))
        .OfType<ModelFruitJoueur>()
        .Where(card => card.typeCarte is not (TypeCarte.CHAMPIGNON or TypeCarte.NON_INVOQUEE));

    private static IEnumerable<ModelFruitJoueur> GetPlayerMushrooms() =>
        liste_champis.Select(mushroom => ModelFruitsJoueur.GetChampiJoueur(mushroom.num)).OfType<ModelFruitJoueur>();

    private static bool CanBeFound(ModelFruitJoueur card) => card.a_decouvrir && card.arene >= 1 && card.arene <= NbArenes;
}
