using System.Globalization;

namespace Pellomar.Common;

/// <summary>
/// Turns one JSON value into the type wanted, whatever kind the server chose for it. The number format is always the invariant
/// one: on a German device "2.7" would read as 27. An empty text gives the default, null gives 0.
/// </summary>
public static class TypeFromServer
{
    private static readonly CultureInfo serveur = CultureInfo.InvariantCulture;

    public static string? GetString(object? obj, string? defaut = null) => obj as string ?? defaut;

    /// <summary>Texts are truncated, numbers are rounded (halves to even).</summary>
    public static int GetInt(object? obj, int defaut = 0) => obj switch
    {
        "" => defaut,
        string texte => int.TryParse(texte, serveur, out var entier) ? entier : checked((int)double.Parse(texte, serveur)),
        double nombre => Convert.ToInt32((decimal)nombre),
        _ => Convert.ToInt32(obj, serveur),
    };

    public static float GetFloat(object? obj, float defaut = 0) => (float)GetDouble(obj, defaut);

    public static double GetDouble(object? obj, double defaut = 0) => obj is "" ? defaut : Convert.ToDouble(obj, serveur);

    /// <summary>The member that the text names exactly; none for any other text, digits included.</summary>
    public static T? GetEnum<T>(string? texte) where T : struct, Enum =>
        Enum.TryParse<T>(texte, out var valeur) && Enum.IsDefined(valeur) && valeur.ToString() == texte ? valeur : null;

    /// <summary>Of texts only "True" and "False" are understood, in any case.</summary>
    public static bool GetBool(object? obj) => Convert.ToBoolean(obj, serveur);
}
