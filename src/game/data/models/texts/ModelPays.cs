/*
 * Holds the country list with the language and version it was made for. FromList takes a new list
 * and by default stores its JSON in the device settings, from which FromDisk rebuilds it by the
 * same path. GetByIso2 then searches the list in memory.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>A country, named in the player's language. The list is kept on the device for each language and version.</summary>
public sealed record ModelPays(string? ISO2, string? NomPays)
{
    public static List<ModelPays> ListePays { get; private set; } = [];
    public static string current_lang { get; private set; } = "";
    public static int current_version { get; private set; }

    /// <summary>The version that the server has by now.</summary>
    public static int server_version { get; set; }

    public static void FromList(int version, JsonList? datas, bool saveToDisk = true)
    {
        ListePays = [];
        current_lang = ModelJoueur.Langue;
        current_version = version;
        // Thrown once the old list is gone and before anything is stored, so the copy on the
        // device survives.
        if (datas is null) throw new MyException($"[ModelPays] FromList data null {current_lang} {current_version}");

        ListePays = [.. datas.Select(p => p as JsonMap).Select(p => new ModelPays(p.GetString("iso2"), p.GetString("nom")))];
        if (!saveToDisk) return;

        var settings = DeviceStore.Settings;
        settings.Set("versionPays", current_version);
        settings.Set("langPays", current_lang);
        settings.Set("listePays", Json.Write(datas));
        settings.Save();
    }

    public static void FromDisk()
    {
        var settings = DeviceStore.Settings;
        var version = settings.GetInt("versionPays");
        if (version > 0 && Json.TryParse(settings.GetString("listePays")) is JsonList list)
        {
            FromList(version, list, saveToDisk: false);
            // FromList has just set the player's present language; the stored one must replace it,
            // as the names were written in that one.
            current_lang = settings.GetString("langPays");
        }
        else
        {
            ListePays = [];
            current_lang = "";
            current_version = 0;
        }
    }

    public static ModelPays? GetByIso2(string? iso2) => ListePays.Find(p => p.ISO2 == iso2);

    /// <summary>
    /// Clears the memory only; FromDisk can still bring the stored list back.
    /// </summary>
    public static void Forget()
    {
        ListePays = [];
        current_lang = "";
        current_version = 0;
        server_version = 0;
    }
}
