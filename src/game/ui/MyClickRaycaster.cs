namespace Pellomar.Game;

/// <summary>Sprites hear of the pointer only while all five gates are open. All start closed.</summary>
public static class MyClickRaycaster
{
    public static bool Enabled { get; set; }
    public static bool EnabledOverlay { get; set; }
    public static bool EnabledOverlayTransparent { get; set; }
    public static bool EnabledHomeCombat { get; set; }
    public static bool EnabledIFrame { get; set; }
}
