using System.Text.Json;

namespace Pellomar.Common;

/// <summary>The data files that come with the game: its rules, its bots, and the server's own numbers.</summary>
public static class GameData
{
    private static readonly string[] sections = ["general", "arene_et_club", "combat", "liste_fruit", "boutique", "ile_aux_champis"];

    /// <summary>The folder beside the program.</summary>
    public static string Assets { get; } = Path.Combine(AppContext.BaseDirectory, "assets");

    /// <param name="name">Within <see cref="Assets"/>.</param>
    /// <exception cref="DataFileException">The system does not let us read it.</exception>
    public static string ReadText(string name)
    {
        var file = Path.Combine(Assets, name);
        try
        {
            return File.ReadAllText(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new DataFileException(file, $"cannot be read: {error.Message}", error);
        }
    }

    /// <inheritdoc cref="Read{T}(string, Func{string, T})"/>
    public static T Read<T>(string name) where T : class => Read(name, text => Json.Parse(text) as T);

    /// <summary>Reads a file of assets/data. People change these by hand.</summary>
    /// <param name="read">Gives null, or throws a <see cref="JsonException"/>, when the text makes no sense.</param>
    /// <exception cref="DataFileException">It says which file cannot be read, or where it stops making sense.</exception>
    public static T Read<T>(string name, Func<string, T?> read) where T : class
    {
        var file = Path.Combine(Assets, "data", name + ".json");
        var text = ReadText(file);
        try
        {
            NumberBounds.Check(text, areRules: name.Contains("param/", StringComparison.Ordinal) || name == "bots");
            return read(text) ?? throw new JsonException();
        }
        catch (JsonException error)
        {
            throw new DataFileException(file, $"stops making sense in line {1 + (error.LineNumber ?? 0)}{GetDetail(error)}.", error);
        }
    }

    /// <summary>All sections of the rules, as the "param" of a reply.</summary>
    public static JsonMap ReadRules()
    {
        var rules = new JsonMap();
        foreach (var name in sections)
            rules[name] = Read<JsonMap>($"param/{name}").GetDictionary(name) is { } section ? WithVersion(name, section) : null;
        return rules;
    }

    /// <summary>A client keeps a section for as long as its version stays the same, so the version comes from the content.</summary>
    public static JsonMap WithVersion(string name, JsonMap section)
    {
        var hash = Vigenere.GetHashString(Json.Write(section));
        // Never 0, by which a client says that it has none.
        var version = 1 + Convert.ToInt32(hash[..7], 16);
        return new JsonMap(section) { [name == "ile_aux_champis" ? "num_version" : "version"] = version };
    }

    private static string GetDetail(JsonException error)
    {
        var position = error.Path?.TrimStart('$', '.') is { Length: > 0 } path ? $", at {path}" : "";
        // Only the message has the names of what is missing, and what a number may be.
        if (error.Message.Split(" including: ") is [_, var names]) return $"{position}: it lacks {names.TrimEnd('.')}";
        return error.Message.StartsWith(NumberBounds.MustBe, StringComparison.Ordinal) ? $"{position}: {error.Message}" : position;
    }
}
