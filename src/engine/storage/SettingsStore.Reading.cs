using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Pellomar.Engine;

public partial class SettingsStore
{
    /// <summary>A name with its text, both closed by their quotes, or with a bare number or word that something follows.</summary>
    [GeneratedRegex(
        """(?<name>"(?:[^"\\]|\\.)*")\s*:\s*(?:(?<text>"(?:[^"\\]|\\.)*")|(?<bare>[\w.-]+)\s*[,}])""", RegexOptions.NonBacktracking)]
    private static partial Regex WholeEntry { get; }

    private void Load(string file)
    {
        var (found, trouble) = Read(file);
        values = found ?? [];
        Trouble = StoreTrouble.None;
        isUnsaved = false;
        if (found is not null && trouble == StoreTrouble.None)
        {
            if (!File.Exists(Copy)) Write(Copy);
            return;
        }

        var (copy, copyTrouble) = Read(Copy);
        if (copy is not null && copyTrouble == StoreTrouble.None)
        {
            Log.Warn($"[SettingsStore] {file} cannot be read: its last good copy stands in");
            values = copy;
            if (trouble == StoreTrouble.OutOfReach || !SetAside(file)) Trouble = StoreTrouble.OutOfReach;
            else isUnsaved = !Write(file);
        }
        else if (trouble != StoreTrouble.None || copyTrouble != StoreTrouble.None)
        {
            foreach (var (name, value) in copy ?? []) values.TryAdd(name, value);
            var outOfReach = trouble == StoreTrouble.OutOfReach || copyTrouble == StoreTrouble.OutOfReach;
            Trouble = outOfReach ? StoreTrouble.OutOfReach : StoreTrouble.Damaged;
            Log.Warn($"[SettingsStore] {file} cannot be read ({Trouble}), nor a copy of it: {values.Count} values are known");
        }
    }

    /// <summary>No values and no trouble: there is no such file.</summary>
    private static (Dictionary<string, string>? Values, StoreTrouble Trouble) Read(string file)
    {
        try
        {
            if (!Files.IsThere(file)) return (null, StoreTrouble.None);

            var text = File.ReadAllText(file);
            return Parse<Dictionary<string, string>>(text) is { } whole ? (whole, StoreTrouble.None) : (Salvage(text), StoreTrouble.Damaged);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return (null, StoreTrouble.OutOfReach);
        }
    }

    private static Dictionary<string, string> Salvage(string torn)
    {
        Dictionary<string, string> saved = [];
        foreach (var entry in WholeEntry.Matches(torn).Select(match => match.Groups))
        {
            var value = entry["bare"].Success ? entry["bare"].Value : Parse<string>(entry["text"].Value);
            if (value is not null && Parse<string>(entry["name"].Value) is { } name) saved[name] = value;
        }

        return saved;
    }

    private static T? Parse<T>(string json) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, SettingsJson.Default.Options);
        }
        // Not logged: its text could quote a secret.
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Renames a damaged file. Those set aside before stay too: one may be the last trace of an account.</summary>
    private static bool SetAside(string file)
    {
        var aside = file + ".damaged";
        for (var number = 2; File.Exists(aside); number++) aside = FormattableString.Invariant($"{file}.damaged-{number}");
        try
        {
            if (File.Exists(file)) File.Move(file, aside);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}

/// <summary>Written at build time. To learn the types by reflection would hold up the game's first picture.</summary>
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(string))]
internal sealed partial class SettingsJson : JsonSerializerContext;
