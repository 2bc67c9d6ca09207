namespace Pellomar.Game.Match3;

/// <summary>A cell's place: its column from the left, its row from the top.</summary>
public readonly record struct Coord(int X, int Y)
{
    public static readonly Coord Gauche = new(-1, 0), Droite = new(1, 0), Haut = new(0, -1), Bas = new(0, 1);

    public static Coord operator +(Coord a, Coord b) => new(a.X + b.X, a.Y + b.Y);

    public static Coord operator *(Coord sens, int pas) => new(sens.X * pas, sens.Y * pas);

    public static implicit operator Vector2(Coord place) => new(place.X, place.Y);

    /// <summary>Steps along rows and columns: 1 for a neighbour.</summary>
    public int Distance(Coord autre) => Math.Abs(X - autre.X) + Math.Abs(Y - autre.Y);
}

/// <summary>The two cells of a swap.</summary>
public readonly record struct Echange(Coord Pos1, Coord Pos2)
{
    /// <summary>After a fall: every match is a cascade.</summary>
    public static readonly Echange Aucun = new(new(-1, -1), new(-1, -1));

    public bool Horizontal => Pos1.X != Pos2.X;

    public bool Touche(Coord place) => place == Pos1 || place == Pos2;
}
