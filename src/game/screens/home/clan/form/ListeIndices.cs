namespace Pellomar.Game.Home.Clan;

/// <summary>One of the seven pictures of a carousel.</summary>
/// <param name="indexInitial">Which of the seven it is, wherever it stands.</param>
/// <param name="indexActuel">Its current place, from 0 at the left.</param>
/// <param name="indexImage">The emblem or the background that it shows, by its place in the picker.</param>
public readonly record struct RangIndex(int indexInitial, int indexActuel, int indexImage);

/// <summary>A carousel of seven neighbouring pictures. Only the one that leaves at an end, to come back at the other, changes.</summary>
public sealed class ListeIndices(bool IconeListe)
{
    public const int PlaceCount = 7, Middle = PlaceCount / 2;

    private readonly int imageCount = IconeListe ? GetterFagnon.getNbIcones : GetterFagnon.getNbFonds;

    /// <summary>How far it has turned to the left.</summary>
    private int turns;

    public void GoRight() => turns--;

    public void GoLeft() => turns++;

    public RangIndex GetIndexByInitial(int initial)
    {
        var place = Modulo(initial - turns, PlaceCount);
        return new(initial, place, Modulo(turns + place - Middle, imageCount));
    }

    /// <summary>The number of the emblem or the background in the middle.</summary>
    public int GetIndexMilieu() => IconeListe ? Modulo(turns, imageCount) : GetterFagnon.SwapPlaces(Modulo(turns, imageCount));

    private static int Modulo(int number, int divisor) => (number % divisor + divisor) % divisor;
}
