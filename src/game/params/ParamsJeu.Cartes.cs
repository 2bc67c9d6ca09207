using Pellomar.Game.Models;

namespace Pellomar.Game.Params;

public static partial class ParamsJeu
{
    /// <summary>The fighters that the player can still find, in the order of the rules.</summary>
    public static List<ModelFruitJoueur> GetFruitsADecouvrir() => [.. FruitsJoueur().Where(ADecouvrir)];

    /// <summary>The fighters that an arena brings, found or not.</summary>
    public static List<ModelFruitJoueur> GetFruitsArene(int arene) => [.. FruitsJoueur().Where(carte => carte.arene == arene)];

    /// <inheritdoc cref="GetFruitsADecouvrir"/>
    public static List<ModelFruitJoueur> GetChampisADecouvrir() => [.. ChampisJoueur().Where(ADecouvrir)];

    /// <inheritdoc cref="GetFruitsArene"/>
    public static List<ModelFruitJoueur> GetChampisArene(int arene) => [.. ChampisJoueur().Where(carte => carte.arene == arene)];

    private static IEnumerable<ModelFruitJoueur> FruitsJoueur() => params_fruits
        .Select(fruit => ModelFruitsJoueur.GetFruitJoueur(fruit.no_fruit))
        .OfType<ModelFruitJoueur>()
        .Where(carte => carte.typeCarte is not (TypeCarte.CHAMPIGNON or TypeCarte.NON_INVOQUEE));

    private static IEnumerable<ModelFruitJoueur> ChampisJoueur() =>
        liste_champis.Select(champi => ModelFruitsJoueur.GetChampiJoueur(champi.num)).OfType<ModelFruitJoueur>();

    private static bool ADecouvrir(ModelFruitJoueur carte) => carte.a_decouvrir && carte.arene >= 1 && carte.arene <= NbArenes;
}
