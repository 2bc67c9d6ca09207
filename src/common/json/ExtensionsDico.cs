using System.Globalization;

namespace Pellomar.Common;

/// <summary>
/// Lenient getters over parsed JSON. A missing key, a null map or the wrong kind of container gives the default; a value that
/// cannot be converted throws. Several keys walk down nested maps.
/// </summary>
public static class ExtensionsDico
{
    public static object? GetValue(this JsonMap? dico, params ReadOnlySpan<string> path) =>
        dico.TryFind(path, out var value) ? value : null;

    public static int GetInt(this JsonMap? dico, string key, int defaut = 0) => dico.GetInt(defaut, key);

    public static int GetInt(this JsonMap? dico, int defaut, params ReadOnlySpan<string> path) =>
        dico.TryFind(path, out var value) ? TypeFromServer.GetInt(value, defaut) : defaut;

    public static float GetFloat(this JsonMap? dico, string key, float defaut = 0) =>
        dico.TryFind([key], out var value) ? TypeFromServer.GetFloat(value, defaut) : defaut;

    public static double GetDouble(this JsonMap? dico, string key, double defaut = 0) =>
        dico.TryFind([key], out var value) ? TypeFromServer.GetDouble(value, defaut) : defaut;

    public static bool GetBool(this JsonMap? dico, string key, bool defaut = false) =>
        dico.TryFind([key], out var value) ? TypeFromServer.GetBool(value) : defaut;

    /// <summary>A number gives its digits, null the empty text.</summary>
    public static string? GetString(this JsonMap? dico, string key, string? defaut = null) => dico.GetStringS(defaut, key);

    public static string? GetStringS(this JsonMap? dico, string? defaut, params ReadOnlySpan<string> path) =>
        dico.TryFind(path, out var value) ? Convert.ToString(value, CultureInfo.InvariantCulture) : defaut;

    public static JsonMap? GetDictionary(this JsonMap? dico, params ReadOnlySpan<string> path) => dico.GetValue(path) as JsonMap;

    public static JsonList? GetList(this JsonMap? dico, params ReadOnlySpan<string> path) => dico.GetValue(path) as JsonList;

    public static List<int>? GetListInt(this JsonMap? dico, params ReadOnlySpan<string> path) => dico.GetList(path).GetListInt();

    public static List<int>? GetListInt(this JsonList? list) => list?.ConvertAll(value => TypeFromServer.GetInt(value));

    public static List<float>? GetListFloat(this JsonMap? dico, string key) =>
        dico.GetList(key)?.ConvertAll(value => TypeFromServer.GetFloat(value));

    public static List<double>? GetListDouble(this JsonMap? dico, string key) =>
        dico.GetList(key)?.ConvertAll(value => TypeFromServer.GetDouble(value));

    public static List<bool>? GetListBool(this JsonMap? dico, string key) => dico.GetList(key)?.ConvertAll(TypeFromServer.GetBool);

    /// <summary>Elements that are not texts become null.</summary>
    public static List<string?>? GetListString(this JsonList? list) => list?.ConvertAll(value => value as string);

    public static Dictionary<int, int>? GetDictionaryIntInt(this JsonMap? dico, string key) =>
        dico.GetDictionary(key)?.ToDictionary(pair => TypeFromServer.GetInt(pair.Key), pair => TypeFromServer.GetInt(pair.Value));

    /// <summary>
    /// A list of maps, each turned into a record; the reader also gets the map's position in the list. Elements that are not maps
    /// are skipped. Null when the key holds no list.
    /// </summary>
    public static List<T>? GetRecords<T>(this JsonMap? dico, string key, Func<JsonMap, int, T> read)
    {
        if (dico.GetList(key) is not { } list) return null;

        var records = new List<T>(list.Count);
        for (var i = 0; i < list.Count; i++)
            if (list[i] is JsonMap map) records.Add(read(map, i));

        return records;
    }

    public static List<T>? GetRecords<T>(this JsonMap? dico, string key, Func<JsonMap, T> read) =>
        dico.GetRecords(key, (map, _) => read(map));

    private static bool TryFind(this JsonMap? dico, ReadOnlySpan<string> path, out object? value)
    {
        value = null;
        for (var i = 0; i < path.Length - 1; i++) dico = dico?.GetValueOrDefault(path[i]) as JsonMap;
        return dico is not null && path.Length > 0 && dico.TryGetValue(path[^1], out value);
    }
}
