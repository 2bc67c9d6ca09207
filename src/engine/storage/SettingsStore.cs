using System.Globalization;
using System.Text.Json;

namespace Pellomar.Engine;

/// <summary>
/// Small named values kept between runs. Nothing reaches the disk before <see cref="Save"/>. A copy beside the file stands in when that
/// cannot be read: a damaged file is set aside, and one that is only out of reach is never written over.
/// </summary>
public class SettingsStore
{
    private readonly string? path;
    private readonly bool secret;
    private readonly Dictionary<string, string> values = [];
    private readonly bool outOfReach;

    /// <param name="path">None: in memory only.</param>
    public SettingsStore(string? path = null) : this(path, secret: false) { }

    protected SettingsStore(string? path, bool secret)
    {
        this.path = path;
        this.secret = secret;
        if (path is null || !File.Exists(path)) return;

        if (Read(path, out var error) is { } read)
        {
            values = read;
            if (!File.Exists(Copy)) Write(Copy);
            return;
        }

        var copy = Read(Copy, out _);
        values = copy ?? [];
        // The exception's own text could quote the file.
        var source = copy is null ? "defaults" : "its last good copy";
        Log.Warn($"[SettingsStore] {path} cannot be read ({error?.GetType().Name}): starting from {source}");
        outOfReach = error is not JsonException || !SetAside(path);
        IsUnknown = outOfReach && copy is null;
        if (copy is not null) Save();
    }

    /// <summary>The file is there, but neither it nor a copy could be read: a missing value says nothing about what it holds.</summary>
    public bool IsUnknown { get; }

    private string Copy => path + ".copy";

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

    /// <summary>False when the file cannot be written, or could not be read; the log tells why, and the values stay in memory.</summary>
    public bool Save()
    {
        if (path is null) return true;
        if (outOfReach || !Write(path)) return false;

        Write(Copy);
        return true;
    }

    private T Get<T>(string key, T fallback) where T : ISpanParsable<T> =>
        T.TryParse(values.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    private bool Write(string file)
    {
        try
        {
            Files.WriteWhole(file, JsonSerializer.Serialize(values), secret);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"[SettingsStore] {file} cannot be written: {e.Message}");
            return false;
        }
    }

    private static Dictionary<string, string>? Read(string file, out Exception? error)
    {
        error = null;
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file)) ?? throw new JsonException();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            error = e;
            return null;
        }
    }

    private static bool SetAside(string file)
    {
        try
        {
            File.Move(file, file + ".damaged", overwrite: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
