using System.Globalization;
using System.Text.Json;

namespace Pellomar.Engine;

/// <summary>Why a store may hold less than its file once did.</summary>
public enum StoreTrouble
{
    None,

    /// <summary>The file is there, but cannot be opened now. If it has a good copy, those values are known.</summary>
    OutOfReach,

    /// <summary>The file is torn, and has no good copy: only its whole entries were read.</summary>
    Damaged,
}

/// <summary>
/// Small named values kept between runs. Nothing reaches the disk before <see cref="Save"/>, which holds up its caller meanwhile. A copy
/// beside the file stands in when that is gone or cannot be read. A file that could not be read is never written over: a damaged one is
/// set aside first.
/// </summary>
public partial class SettingsStore
{
    private readonly string? path;
    private readonly bool secret;

    /// <summary>The names of the values that were set or removed since the last save.</summary>
    private readonly HashSet<string> changed = [];

    private Dictionary<string, string> values = [];
    private bool isUnsaved;

    /// <param name="path">Null keeps the values in memory only.</param>
    public SettingsStore(string? path = null) : this(path, secret: false) { }

    protected SettingsStore(string? path, bool secret)
    {
        this.path = path;
        this.secret = secret;
        if (path is not null) Load(path);
    }

    /// <summary>While there is any, a missing value says nothing about what the file held, and nothing is saved.</summary>
    public StoreTrouble Trouble { get; private set; }

    private string Copy => path + ".copy";

    /// <summary>Reads the file again if there was trouble with it. What was changed meanwhile stays changed.</summary>
    public void Retry()
    {
        if (Trouble == StoreTrouble.None) return;

        var known = values;
        Load(path!);
        foreach (var key in changed)
        {
            if (known.TryGetValue(key, out var value)) values[key] = value;
            else values.Remove(key);
        }

        isUnsaved |= changed.Count > 0;
    }

    /// <summary>Goes on with what could be read of a damaged file, which is set aside.</summary>
    public void AcceptDamage()
    {
        if (Trouble != StoreTrouble.Damaged) return;

        Trouble = SetAside(path!) ? StoreTrouble.None : StoreTrouble.OutOfReach;
        isUnsaved = true;
        // Otherwise Save would read the same damage again.
        if (Trouble == StoreTrouble.None) Save();
    }

    public bool Has(string key) => values.ContainsKey(key);

    public string GetString(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);

    public int GetInt(string key, int fallback = 0) =>
        int.TryParse(values.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public bool GetBool(string key, bool fallback = false) =>
        bool.TryParse(values.GetValueOrDefault(key), out var value) ? value : fallback;

    public void Set(string key, string value)
    {
        if (values.TryGetValue(key, out var known) && known == value) return;

        values[key] = value;
        NoteChange(key);
    }

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string key, bool value) => Set(key, value.ToString());

    public void Remove(string key)
    {
        if (values.Remove(key)) NoteChange(key);
    }

    /// <summary>
    /// Writes only after a change. False when the file cannot be written, or still cannot be read; the log tells why, and the values stay
    /// in memory.
    /// </summary>
    public bool Save()
    {
        if (Trouble == StoreTrouble.OutOfReach) Retry();
        if (Trouble != StoreTrouble.None) return false;
        if (path is null || !isUnsaved) return true;
        if (!Write(path)) return false;

        Write(Copy);
        isUnsaved = false;
        changed.Clear();
        return true;
    }

    private void NoteChange(string key)
    {
        changed.Add(key);
        isUnsaved = true;
    }

    private bool Write(string file)
    {
        try
        {
            Files.WriteAtomically(file, JsonSerializer.Serialize(values, SettingsJson.Default.DictionaryStringString), secret);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"[SettingsStore] {file} cannot be written: {e.Message}");
            return false;
        }
    }
}
