/*
 * Joins the values with commas, null as nothing, into one error.
 */
namespace Pellomar.Game.Util;

public static class Logger
{
    public static void LogError(params ReadOnlySpan<object?> valeurs) => Log.Error("__Pellomar__ " + string.Join(",", valeurs));
}
