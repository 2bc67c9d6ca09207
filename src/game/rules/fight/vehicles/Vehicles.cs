namespace Pellomar.Game.Fight;

/// <summary>The numbers by which a match names the vehicles that powers call.</summary>
public static class Vehicles
{
    public const int Zeus = 1, Helico = 2, Chasseur = 3, OtherChasseur = 4, Bombardier = 5, OtherBombardier = 6, Ovni = 7;
}
