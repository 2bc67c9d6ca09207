/*
 * Holds the languages offered by the server, which FromList replaces as a whole, beside the two
 * that are built in.
 */
namespace Pellomar.Game.Models;

/// <summary>A language that the server offers, by its own name.</summary>
public sealed record ModelLangue(string? iso2, string? nom)
{
    public static readonly string[] ListeLanguesINAPP = ["fr", "en"];

    public static List<ModelLangue> ListeLangues { get; private set; } = [];

    public static void FromList(JsonList? datas)
    {
        // Without data the former list stays.
        if (datas is null) return;
        ListeLangues = [.. datas.OfType<JsonMap>().Select(l => new ModelLangue(l.GetString("code_langue"), l.GetString("nom_local")))];
    }

    public static bool IsLangueDispo(string langue)
    {
        // Only the argument is lowered; the server's codes are compared as they came.
        langue = langue.ToLowerInvariant();
        return ListeLanguesINAPP.Contains(langue) || ListeLangues.Exists(l => l.iso2 == langue);
    }

    /// <summary>
    /// Empty for a code that the server's list lacks, even a built-in one.
    /// </summary>
    public static string GetNameByIso2(string? iso2) => ListeLangues.Find(l => l.iso2 == iso2)?.nom ?? "";

    public static void Forget() => ListeLangues = [];

    public override string ToString() => $"iso2: {iso2}, nom: {nom}";
}
