using Pellomar.Game.Ui;

namespace Pellomar.Game.Match3;

/// <summary>The pictures of both boards.</summary>
public static class RecuperationSpritePiece
{
    private static readonly (string Name, uint Tint)[] fruits =
        [("strawberry", Palette.Red), ("lemon", Palette.Yellow), ("pear", Palette.AppleGreen), ("blueberry", Palette.Sky)];

    /// <summary>Empty for anything that is not a piece. All mega pieces look the same.</summary>
    public static string RecuperationSpritePieces(int couleur, PieceType type) => (type, fruits.ElementAtOrDefault(couleur - 1).Name) switch
    {
        (PieceType.Mega, _) => "match3/mega",
        (PieceType.Normal, { } fruit) => $"match3/{fruit}",
        (PieceType.Row, { } fruit) => $"match3/{fruit}-row",
        (PieceType.Column, { } fruit) => $"match3/{fruit}-column",
        _ => "",
    };

    /// <summary>The tint of a colour's glow, beam and burst; an empty cell bursts like the first.</summary>
    public static uint Tint(int couleur) => fruits[Math.Max(couleur, 1) - 1].Tint;

    /// <summary>A square that hangs by its upper left corner, as everything on a board does.</summary>
    public static Image Square(string image, float side, Vector2 place = default) =>
        new(image) { Pivot = Align.TopLeft, Size = new(side), Position = place, TakesInput = false };

    /// <summary>A chequered floor, dark in its first corner.</summary>
    public static void LayTiles(Element parent, int columns, int rows, float side)
    {
        for (var x = 0; x < columns; x++)
            for (var y = 0; y < rows; y++)
                parent.Add(Square((x * rows + y) % 2 == 0 ? "match3/tile-dark" : "match3/tile-light", side, new Vector2(x, -y) * side));
    }
}
