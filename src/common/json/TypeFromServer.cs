using System.Globalization;

namespace Pellomar.Common;

/// <summary>
/// Turns one JSON value into the type wanted, whatever kind the server chose for it. The number format is always the invariant
/// one: on a German device "2.7" would read as 27. An empty text gives the default, null gives 0.
/// </summary>
public static class TypeFromServer
{
    private static readonly CultureInfo serverCulture = CultureInfo.InvariantCulture;

    public static string? GetString(object? obj, string? defaut = null) => obj as string ?? defaut;

    /// <summary>Texts are truncated, numbers are rounded (halves to even).</summary>
    public static int GetInt(object? obj, int defaut = 0) => obj switch
    {
        "" => defaut,
        string text => int.TryParse(text, serverCulture, out var integer) ? integer : checked((int)double.Parse(text, serverCulture)),
        double number => Convert.ToInt32((decimal)number),
        _ => Convert.ToInt32(obj, serverCulture),
    };

    public static float GetFloat(object? obj, float defaut = 0) => (float)GetDouble(obj, defaut);

    public static double GetDouble(object? obj, double defaut = 0) => obj is "" ? defaut : Convert.ToDouble(obj, serverCulture);

    /// <summary>The member that the text names exactly; none for any other text, digits included.</summary>
    public static T? GetEnum<T>(string? text) where T : struct, Enum =>
        Enum.TryParse<T>(text, out var value) && Enum.IsDefined(value) && value.ToString() == text ? value : null;

    /// <summary>Of texts only "True" and "False" are understood, in any case.</summary>
    public static bool GetBool(object? obj) => Convert.ToBoolean(obj, serverCulture);
}
