namespace Pellomar.Server;

/// <summary>The pots that wait at a player's home. Times are unix seconds.</summary>
public sealed class PotsState : IPlayerPart
{
    public static string Key => "pots";

    public int FreePotAt { get; set; }
    public int Stars { get; set; }
    public int StarPotAt { get; set; }

    /// <summary>The magic pot. The first one is a gift, and ready.</summary>
    public TypePot Growing { get; set; } = TypePot.FREE_POT;
    public int ReadyAt { get; set; }
    public int SpeedUps { get; set; }

    /// <summary>How many magic pots the player has ordered, which is also the place in the cycle.</summary>
    public int Ordered { get; set; }
}
