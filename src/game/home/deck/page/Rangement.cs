using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

public enum TypeTri { Niveau, Rarete, RareteDecroissant, CoutNectar }

/// <summary>Where everything of a collection lies, in units of the world from its top.</summary>
/// <param name="Cartes">The owned ones, then those to discover.</param>
/// <param name="Bandeau">The height of the band over those to discover, if there are any.</param>
/// <param name="Bas">The height of the last row.</param>
public sealed record Rangement(List<Vector2> Cartes, float? Bandeau, List<(int Arene, float Y)> Separateurs, float Bas)
{
    public const int ParRang = 4;
    public const float Gauche = -2.38f, Pas = 1.57f;

    /// <summary>Equal cards go by their numbers.</summary>
    public static IEnumerable<T> Trier<T>(IEnumerable<T> cartes, TypeTri tri, Func<T, ModelFruitJoueur> lire) =>
        cartes.OrderBy(carte => Rang(lire(carte), tri)).ThenBy(carte => lire(carte).id);

    /// <param name="arenes">Those of the cards to discover, rising.</param>
    /// <param name="atteinte">The player's arena: each one beyond it gets a separator.</param>
    public static Rangement De(int possedees, bool champis, IReadOnlyList<int> arenes, int atteinte)
    {
        const float pasADecouvrir = 1.88f;
        List<Vector2> cartes = [];
        List<(int, float)> separateurs = [];
        var y = possedees == 0 ? -0.2f : Placer(cartes, possedees, -2.7f, champis ? 2.31f : 2.28f);
        if (arenes.Count == 0) return new(cartes, null, separateurs, y);

        var bandeau = y - 2;
        y -= 3.8f;
        foreach (var (i, groupe) in arenes.GroupBy(arene => Math.Max(arene, atteinte)).Index())
        {
            if (groupe.Key > atteinte)
            {
                y += 0.55f - (i > 0 ? pasADecouvrir : 0);
                separateurs.Add((groupe.Key, y));
                y -= 1.7f;
            }

            y = Placer(cartes, groupe.Count(), y, pasADecouvrir);
        }

        return new(cartes, bandeau, separateurs, y);
    }

    /// <summary>What centres a short row.</summary>
    public static float CenterForX(int nb, float spacing) => Math.Max(0, ParRang - nb) * spacing / 2;

    private static int Rang(ModelFruitJoueur carte, TypeTri tri) => tri switch
    {
        TypeTri.Niveau => -carte.niv,
        TypeTri.Rarete => (int)carte.typeCarte,
        TypeTri.RareteDecroissant => -(int)carte.typeCarte,
        TypeTri.CoutNectar => carte.modelFruit!.cout_nectar,
        _ => throw new ArgumentOutOfRangeException(nameof(tri)),
    };

    /// <returns>The height of the last row.</returns>
    private static float Placer(List<Vector2> places, int nombre, float y, float pasDesRangs)
    {
        while (true)
        {
            // No card is left alone in the last row.
            var rang = nombre == ParRang + 1 ? ParRang - 1 : Math.Min(nombre, ParRang);
            for (var i = 0; i < rang; i++) places.Add(new(Gauche + CenterForX(rang, Pas) + i * Pas, y));
            if ((nombre -= rang) == 0) return y;

            y -= pasDesRangs;
        }
    }
}
