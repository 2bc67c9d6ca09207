using System.Globalization;
using System.Text.Json;

namespace Pellomar.Engine;

/// <summary>Small named values kept between runs. Nothing reaches the disk before <see cref="Save"/>.</summary>
/// <param name="path">None: in memory only.</param>
public class SettingsStore(string? path = null)
{
    private readonly Dictionary<string, string> values = Read(path);

    public bool Has(string key) => values.ContainsKey(key);

    public string GetString(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);

    public int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public bool GetBool(string key, bool fallback = false) =>
        bool.TryParse(values.GetValueOrDefault(key), out var value) ? value : fallback;

    public void Set(string key, string value) => values[key] = value;

    public void Set(string key, int value) => values[key] = value.ToString(CultureInfo.InvariantCulture);

    public void Set(string key, float value) => values[key] = value.ToString(CultureInfo.InvariantCulture);

    public void Set(string key, bool value) => values[key] = value.ToString();

    public void Remove(string key) => values.Remove(key);

    public void Clear() => values.Clear();

    /// <summary>False, with a line in the log, when the file cannot be written; the values stay in memory.</summary>
    public bool Save()
    {
        if (path is null) return true;
        try
        {
            Files.WriteWhole(path, JsonSerializer.Serialize(values), Secret);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"[SettingsStore] {path} cannot be written: {e.Message}");
            return false;
        }
    }

    protected virtual bool Secret => false;

    private T Get<T>(string key, T fallback) where T : ISpanParsable<T> =>
        T.TryParse(values.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    private static Dictionary<string, string> Read(string? path)
    {
        if (path is null || !File.Exists(path)) return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) ?? [];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            // The exception's own text could quote the file.
            Log.Warn($"[SettingsStore] {path} cannot be read ({e.GetType().Name}): starting from defaults");
            return [];
        }
    }
}
