namespace Pellomar.Game.Units;

/// <summary>The line in which fighters of one card stop, one behind the other.</summary>
public static class LineFormation
{
    /// <summary>The place in the line, from 0 to 5, for a fighter's number in its group.</summary>
    public static int PlaceOf(int numberInGroup) => (numberInGroup < 3 ? numberInGroup * 2 : numberInGroup) % 6;
}
