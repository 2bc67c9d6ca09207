namespace Pellomar.Game;

public static class HomeCombatSprite
{
    /// <summary>The road of the arenas starts again.</summary>
    public static event Action? Defile;

    public static void stCallDefile() => Defile?.Invoke();
}
