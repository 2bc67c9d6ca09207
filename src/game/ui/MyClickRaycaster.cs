namespace Pellomar.Game;

public static class MyClickRaycaster
{
    public static bool EnabledHomeCombat { get; set; }
}
