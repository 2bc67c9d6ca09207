namespace Pellomar.Game.Match.Flow;

/// <summary>What the first matches explain.</summary>
public static class TutoPopUp
{
    /// <summary>The player has read what nectar is for.</summary>
    public static bool TutoNectarDone { get; set; }
}
