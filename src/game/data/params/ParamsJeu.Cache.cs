using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

public static partial class ParamsJeu
{
    private const string separator = "!|!";

    // The sections as the server sent them, for the cache.
    private static readonly JsonMap sections = [];

    private static string CacheFile => Path.Combine(ParamServeur.ParamPath, "params_jeu.af");

    /// <summary>Reads the rules kept from the last run; also undoes the rules that held for one match.</summary>
    public static void FromLocalFile()
    {
        // A damaged cache is no reason to reset the game: the next login downloads everything.
        var before = MyException.PreventResetGame;
        MyException.PreventResetGame = true;
        try
        {
            FromDictionary(Decrypt(File.ReadAllText(CacheFile)), FromLocalDatas: true);
        }
        catch (Exception e)
        {
            if (e is not (FileNotFoundException or DirectoryNotFoundException))
                Log.Warn($"[ParamsJeu] the cache cannot be read: {e.Message}");
            ResetVersion();
        }
        finally
        {
            MyException.PreventResetGame = before;
        }
    }

    private static void ToLocalFile()
    {
        try
        {
            var json = Json.Write(new JsonMap(sections) { ["version_client"] = ParamClient.VERSION_CLIENT });
            var key = Vigenere.GetHashString(json);
            Files.WriteAtomically(CacheFile, Vigenere.CrypteVigenere(json, key, false) + separator + key);
        }
        // Whatever it is, the reply that brought the rules is good without a cache.
        catch (Exception e)
        {
            Log.Warn($"[ParamsJeu] the cache was not written: {e.Message}");
        }
    }

    private static JsonMap Decrypt(string text)
    {
        var end = text.LastIndexOf(separator, StringComparison.Ordinal);
        if (end < 0) throw new FormatException("it is not signed");

        var key = text[(end + separator.Length)..];
        var json = Vigenere.DecrypteVigenere(text[..end], key, false);
        if (Vigenere.GetHashString(json) != key) throw new FormatException("its signature is wrong");
        return Json.Parse(json) as JsonMap ?? throw new FormatException("it is no object");
    }

    /// <summary>
    /// Keeps the sections for the cache. Lists and maps that a section leaves out, or sends as something else, stay as they were, like
    /// their rules.
    /// </summary>
    private static void Remember(JsonMap data)
    {
        foreach (var (name, value) in data)
        {
            if (value is not JsonMap received || (name == "boutique" && !received.ContainsKey("version"))) continue;

            var section = new JsonMap(received);
            var before = sections.GetDictionary(name);
            if (name == "liste_fruit")
            {
                if (received.GetList("fruit") is not { } fruits || !fruits.OfType<JsonMap>().Any()) continue;
                section["fruit"] = Merge(before.GetList("fruit"), fruits);
            }
            else if (name != "boutique" && before is not null)
            {
                foreach (var (key, previous) in before)
                    if (IsKept(key, previous, received)) section[key] = previous;
            }

            sections[name] = section;
        }
    }

    private static bool IsKept(string key, object? previous, JsonMap received) => (key, previous) switch
    {
        ("niveau_de_tournoi", _) => received.GetValueOrDefault(key, "") is "",
        ("nectar", _) => false,
        (_, JsonMap) => received.GetDictionary(key) is null,
        (_, JsonList) => received.GetList(key) is null,
        _ => false,
    };

    private static JsonList Merge(JsonList? known, JsonList received)
    {
        var byNumber = new OrderedDictionary<int, object?>();
        foreach (var fruit in (known ?? []).Concat(received).OfType<JsonMap>()) byNumber[fruit.GetInt("no_fruit")] = fruit;
        return new(byNumber.Values);
    }
}
