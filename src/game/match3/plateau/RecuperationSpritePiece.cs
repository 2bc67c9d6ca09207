using Pellomar.Game.Ui;

namespace Pellomar.Game.Match3;

/// <summary>The pictures of both boards.</summary>
public static class RecuperationSpritePiece
{
    private static readonly (string Nom, uint Jus)[] fruits =
        [("fraise", Palette.Rouge), ("citron", Palette.Jaune), ("poire", Palette.VertPomme), ("myrtille", Palette.Ciel)];

    /// <summary>Empty for anything that is not a piece. All mega pieces look the same.</summary>
    public static string RecuperationSpritePieces(int couleur, TypePiece type) => (type, fruits.ElementAtOrDefault(couleur - 1).Nom) switch
    {
        (TypePiece.Mega, _) => "match3/mega",
        (TypePiece.Normale, { } fruit) => $"match3/{fruit}",
        (TypePiece.Ligne, { } fruit) => $"match3/{fruit}-ligne",
        (TypePiece.Colonne, { } fruit) => $"match3/{fruit}-colonne",
        _ => "",
    };

    /// <summary>The tint of a colour's glow, beam and burst; an empty cell bursts like the first.</summary>
    public static uint Jus(int couleur) => fruits[Math.Max(couleur, 1) - 1].Jus;

    /// <summary>A square that hangs by its upper left corner, as everything on a board does.</summary>
    public static Image Carre(string image, float cote, Vector2 place = default) =>
        new(image) { Pivot = Align.TopLeft, Size = new(cote), Position = place, TakesInput = false };

    /// <summary>A chequered floor, dark in its first corner.</summary>
    public static void Daller(Element parent, int colonnes, int lignes, float cote)
    {
        for (var x = 0; x < colonnes; x++)
            for (var y = 0; y < lignes; y++)
                parent.Add(Carre((x * lignes + y) % 2 == 0 ? "match3/dalle-sombre" : "match3/dalle-claire", cote, new Vector2(x, -y) * cote));
    }
}
