namespace Pellomar.Game.Match3;

/// <summary>A cell's place: its column from the left, its row from the top.</summary>
public readonly record struct Coord(int X, int Y)
{
    public static readonly Coord Left = new(-1, 0), Right = new(1, 0), Up = new(0, -1), Down = new(0, 1);

    public static Coord operator +(Coord a, Coord b) => new(a.X + b.X, a.Y + b.Y);

    public static Coord operator *(Coord direction, int step) => new(direction.X * step, direction.Y * step);

    public static implicit operator Vector2(Coord place) => new(place.X, place.Y);

    /// <summary>Steps along rows and columns: 1 for a neighbour.</summary>
    public int Distance(Coord other) => Math.Abs(X - other.X) + Math.Abs(Y - other.Y);
}

/// <summary>The two cells of a swap.</summary>
public readonly record struct Swap(Coord Pos1, Coord Pos2)
{
    /// <summary>No swap, as after a fall: every match then counts as a cascade.</summary>
    public static readonly Swap None = new(new(-1, -1), new(-1, -1));

    public bool Horizontal => Pos1.X != Pos2.X;

    public bool Touches(Coord place) => place == Pos1 || place == Pos2;
}
