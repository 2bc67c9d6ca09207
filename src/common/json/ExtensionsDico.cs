using System.Globalization;

namespace Pellomar.Common;

/// <summary>
/// Lenient getters over parsed JSON. A missing key, a null map or the wrong kind of container gives the default; a value that
/// cannot be converted throws. Several keys walk down nested maps.
/// </summary>
public static class ExtensionsDico
{
    public static object? GetValue(this JsonMap? dico, params ReadOnlySpan<string> chemin) =>
        dico.Trouve(chemin, out var valeur) ? valeur : null;

    public static int GetInt(this JsonMap? dico, string cle, int defaut = 0) => dico.GetInt(defaut, cle);

    public static int GetInt(this JsonMap? dico, int defaut, params ReadOnlySpan<string> chemin) =>
        dico.Trouve(chemin, out var valeur) ? TypeFromServer.GetInt(valeur, defaut) : defaut;

    public static float GetFloat(this JsonMap? dico, string cle, float defaut = 0) =>
        dico.Trouve([cle], out var valeur) ? TypeFromServer.GetFloat(valeur, defaut) : defaut;

    public static double GetDouble(this JsonMap? dico, string cle, double defaut = 0) =>
        dico.Trouve([cle], out var valeur) ? TypeFromServer.GetDouble(valeur, defaut) : defaut;

    public static bool GetBool(this JsonMap? dico, string cle, bool defaut = false) =>
        dico.Trouve([cle], out var valeur) ? TypeFromServer.GetBool(valeur) : defaut;

    /// <summary>A number gives its digits, null the empty text.</summary>
    public static string? GetString(this JsonMap? dico, string cle, string? defaut = null) => dico.GetStringS(defaut, cle);

    public static string? GetStringS(this JsonMap? dico, string? defaut, params ReadOnlySpan<string> chemin) =>
        dico.Trouve(chemin, out var valeur) ? Convert.ToString(valeur, CultureInfo.InvariantCulture) : defaut;

    public static JsonMap? GetDictionary(this JsonMap? dico, params ReadOnlySpan<string> chemin) => dico.GetValue(chemin) as JsonMap;

    public static JsonList? GetList(this JsonMap? dico, params ReadOnlySpan<string> chemin) => dico.GetValue(chemin) as JsonList;

    public static List<int>? GetListInt(this JsonMap? dico, params ReadOnlySpan<string> chemin) => dico.GetList(chemin).GetListInt();

    public static List<int>? GetListInt(this JsonList? liste) => liste?.ConvertAll(valeur => TypeFromServer.GetInt(valeur));

    public static List<float>? GetListFloat(this JsonMap? dico, string cle) =>
        dico.GetList(cle)?.ConvertAll(valeur => TypeFromServer.GetFloat(valeur));

    public static List<double>? GetListDouble(this JsonMap? dico, string cle) =>
        dico.GetList(cle)?.ConvertAll(valeur => TypeFromServer.GetDouble(valeur));

    public static List<bool>? GetListBool(this JsonMap? dico, string cle) => dico.GetList(cle)?.ConvertAll(TypeFromServer.GetBool);

    /// <summary>Elements that are not texts become null.</summary>
    public static List<string?>? GetListString(this JsonList? liste) => liste?.ConvertAll(valeur => valeur as string);

    public static Dictionary<int, int>? GetDictionaryIntInt(this JsonMap? dico, string cle) =>
        dico.GetDictionary(cle)?.ToDictionary(paire => TypeFromServer.GetInt(paire.Key), paire => TypeFromServer.GetInt(paire.Value));

    /// <summary>
    /// A list of maps, each turned into a record; the reader also gets the map's position in the list. Elements that are not maps
    /// are skipped. Null when the key holds no list.
    /// </summary>
    public static List<T>? GetRecords<T>(this JsonMap? dico, string cle, Func<JsonMap, int, T> lire)
    {
        if (dico.GetList(cle) is not { } liste) return null;

        var records = new List<T>(liste.Count);
        for (var i = 0; i < liste.Count; i++)
            if (liste[i] is JsonMap map) records.Add(lire(map, i));

        return records;
    }

    public static List<T>? GetRecords<T>(this JsonMap? dico, string cle, Func<JsonMap, T> lire) =>
        dico.GetRecords(cle, (map, _) => lire(map));

    private static bool Trouve(this JsonMap? dico, ReadOnlySpan<string> chemin, out object? valeur)
    {
        valeur = null;
        for (var i = 0; i < chemin.Length - 1; i++) dico = dico?.GetValueOrDefault(chemin[i]) as JsonMap;
        return dico is not null && chemin.Length > 0 && dico.TryGetValue(chemin[^1], out valeur);
    }
}
