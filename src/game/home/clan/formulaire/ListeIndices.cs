using Pellomar.Game.Shell;

namespace Pellomar.Game.Home.Clan;

/// <summary>The pictures of banners in the order of the picker, where two grounds have changed places.</summary>
public static class GetterFagnon
{
    public static int getNbFonds => HelperImageFagnons.NbFonds;

    /// <summary>Without the last one, which is blank and would leave a hole in the carousel.</summary>
    public static int getNbIcones => HelperImageFagnons.NbIcones - 1;

    /// <summary>From a ground's number to its place in the picker, and back.</summary>
    public static int Echanger(int fond) => fond switch { 19 => 29, 29 => 19, _ => fond };

    public static string? GetFondByIndex(int index) => HelperImageFagnons.GetFagnonFond(Echanger(index));

    public static string? GetIconeByIndex(int index) => HelperImageFagnons.GetFagnonIcone(index);
}

/// <summary>One of the seven pictures of a carousel.</summary>
/// <param name="indexInitial">Which one it is.</param>
/// <param name="indexActuel">Where it stands.</param>
/// <param name="indexImage">What it shows.</param>
public readonly record struct RangIndex(int indexInitial, int indexActuel, int indexImage);

/// <summary>A carousel of seven neighbouring pictures. Only the one that leaves at an end, to come back at the other, changes.</summary>
public sealed class ListeIndices(bool IconeListe)
{
    public const int Places = 7, Milieu = Places / 2;

    private readonly int images = IconeListe ? GetterFagnon.getNbIcones : GetterFagnon.getNbFonds;

    /// <summary>How far it has turned to the left.</summary>
    private int tours;

    public void GoRight() => tours--;

    public void GoLeft() => tours++;

    public RangIndex GetIndexByInitial(int ini)
    {
        var place = Modulo(ini - tours, Places);
        return new(ini, place, Modulo(tours + place - Milieu, images));
    }

    /// <summary>The number of the emblem or the ground in the middle.</summary>
    public int GetIndexMilieu() => IconeListe ? Modulo(tours, images) : GetterFagnon.Echanger(Modulo(tours, images));

    private static int Modulo(int nombre, int par) => (nombre % par + par) % par;
}
