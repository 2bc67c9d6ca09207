using Pellomar.Game.Util;

namespace Pellomar.Game.Fight;

/// <summary>The battlefield's register: who is on it, and how fighters and towers come onto it.</summary>
public sealed partial class ControllerCombat : Component
{
    /// <summary>The tower that a side has reached; one stands at a time.</summary>
    public enum ActualKing
    {
        none,
        normal,
        medium,
        king,
        dead,
    }

    public const float ToleranceCac = 1;

    private static ResourceReference[] VendelsFruits = [];

    public static ControllerCombat? instance { get; private set; }

    /// <summary>
    /// The fighters of the player at this device, in the order they came. Anything may leave while a hit or a death is dealt with.
    /// </summary>
    public static List<Abs_IA> UnitsJ1 { get; private set; } = [];
    public static List<Abs_IA> UnitsJ2 { get; private set; } = [];

    public static ActualKing TowerJ1 { get; set; }
    public static ActualKing TowerJ2 { get; set; }

    /// <summary>Where each side's towers stand.</summary>
    public static Floor floorJ1 { get; set; }
    public static Floor floorJ2 { get; set; }
    public static Floor FloorOfTowers(bool isleft) => isleft ? floorJ1 : floorJ2;

    /// <summary>How much of a power's damage towers take.</summary>
    public static float PourcentTour_Chasseur { get; set; } = 1;
    public static float PourcentTour_Bombardier { get; set; } = 1;
    public static float PourcentTour_Helico { get; set; } = 1;
    public static float PourcentTour_Tornade { get; set; } = 1;
    public static float PourcentTour_Buche { get; set; } = 1;

    /// <summary>The fighters of a side: true for the player at this device.</summary>
    public static List<Abs_IA> Units(bool isleft) => isleft ? UnitsJ1 : UnitsJ2;

    internal static void Forget()
    {
        TowerJ1 = TowerJ2 = ActualKing.none;
        floorJ1 = floorJ2 = default;
        PourcentTour_Chasseur = PourcentTour_Bombardier = PourcentTour_Helico = PourcentTour_Tornade = PourcentTour_Buche = 1;
        CantPopAI = false;
        HasBotsOnBothSides = false;
    }

    protected override void OnCreate()
    {
        instance = this;
        VendelsFruits = [.. RessourcesLoader.FruitsEnRessources.Select(RessourcesLoader.GetResourceReference)];
        UnitsJ1 = new(32);
        UnitsJ2 = new(32);
        TowerJ1 = TowerJ2 = ActualKing.none;
        CantPopAI = false;
        mesproj.Clear();
    }

    protected override void OnDestroy()
    {
        RessourcesLoader.Reset();
        VendelsFruits = [];
        instance = null;
        UnitsJ1.Clear();
        UnitsJ2.Clear();
        mesproj.Clear();
    }
}
