/*
 * Joins the values with commas into one logged error; a null leaves an empty place.
 */
namespace Pellomar.Game.Util;

public static class Logger
{
    public static void LogError(params ReadOnlySpan<object?> values) => Log.Error("__Pellomar__ " + string.Join(",", values));
}
