/*
 * Holds one settable flag; HideLoader is empty and leaves it alone.
 */
namespace Pellomar.Game;

public static class ScreenLoader
{
    public static bool PreventHideLoaderOnViewReady { get; set; }
    public static void HideLoader() { }
}
