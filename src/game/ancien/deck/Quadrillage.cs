namespace Pellomar.Game.Ancien;

/// <summary>The four columns of the older deck page, in units of the canvas from the left of a page and its margins.</summary>
public readonly record struct Quadrillage(float X0, float Cellule, float Echelle)
{
    public const int ParRang = 4;

    private const float MARGIN_MIN = 20, MARGIN_MAX = 25, LARGEUR_CARTE_BASE = 150;
    private const float premierRang = -215, pasDesRangs = 225, pasADecouvrir = 245;

    /// <summary>Too narrow, the cards shrink; too wide, they stay together in the middle.</summary>
    public static Quadrillage Pour(float largeur)
    {
        const float etroite = LARGEUR_CARTE_BASE + MARGIN_MIN, large = LARGEUR_CARTE_BASE + MARGIN_MAX;
        var place = (largeur - MenuView.MARGINS_TOTAL - MARGIN_MIN) / ParRang;
        var cellule = Math.Min(place, large);
        return new((largeur - (ParRang - 1) * cellule) / 2, cellule, Math.Min(1, place / etroite));
    }

    public Vector2 PlaceDuDeck(int i) => new(X0 + Cellule * (i % ParRang), -130 - 210 * (i / ParRang));

    /// <param name="arenes">Those of the cards to discover, rising.</param>
    /// <param name="atteinte">Each arena beyond it gets a separator.</param>
    public PlanDeCollection Ranger(int possedees, IReadOnlyList<int> arenes, int atteinte)
    {
        List<Vector2> cartes = [];
        List<(int, float)> separateurs = [];
        var y = Placer(cartes, possedees, premierRang, pasDesRangs);
        float? pancarte = null;
        if (arenes.Count > 0)
        {
            if (possedees > 0) y -= 275;
            pancarte = y + 35;
            y -= 100;
        }

        foreach (var (i, bloc) in arenes.GroupBy(arene => Math.Max(arene, atteinte)).Index())
        {
            if (bloc.Key > atteinte)
            {
                if (i > 0) y -= pasADecouvrir;
                separateurs.Add((bloc.Key, y + 75));
                y -= 80;
            }

            y = Placer(cartes, bloc.Count(), y, pasADecouvrir);
        }

        return new(cartes, pancarte, separateurs, Hauteur: 120 - y);
    }

    /// <returns>The height of the last row.</returns>
    private float Placer(List<Vector2> places, int nombre, float y, float pas)
    {
        while (nombre > 0)
        {
            // Five make three and two: no card is left alone.
            var rang = nombre == ParRang + 1 ? ParRang - 1 : Math.Min(nombre, ParRang);
            for (var i = 0; i < rang; i++) places.Add(new(X0 + Cellule * (i + (ParRang - rang) / 2f), y));
            nombre -= rang;
            if (nombre > 0) y -= pas;
        }

        return y;
    }
}

/// <param name="Cartes">The owned ones, then those to discover.</param>
/// <param name="Pancarte">The height of the sign over those to discover, if there are any.</param>
public sealed record PlanDeCollection(List<Vector2> Cartes, float? Pancarte, List<(int Arene, float Y)> Separateurs, float Hauteur);
