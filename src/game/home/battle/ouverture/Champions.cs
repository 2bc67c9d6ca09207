namespace Pellomar.Game.Home.Battle;

public static class Champions
{
    private const int paliers = 5;

    /// <summary>The badge of a tier of the championship, from 1: wood, bronze, silver, gold, royal.</summary>
    public static string Pastille(int palier) => $"champions/{Math.Clamp(palier, 1, paliers)}";
}
