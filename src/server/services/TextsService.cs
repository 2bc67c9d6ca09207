namespace Pellomar.Server;

/// <summary>The game's texts in each language, and the pages that open in the player's browser.</summary>
public sealed class TextsService : Feature
{
    /// <summary>The address of a language's texts. The client fills it in, and asks for ".json" in place of ".txt".</summary>
    public const string Pattern = "texts/{version}/{lang}.txt";

    private Dictionary<string, string> documents = [];

    /// <summary>Follows the texts themselves: nobody has to think of raising it.</summary>
    public string Version { get; private set; } = "";

    protected override void Map(Routes routes)
    {
        documents = Languages.All(Core.Options.Rules).ToDictionary(
            language => $"/{language.Code}.json",
            language => GameData.ReadText($"texts/{language.Code}.json"));
        Version = Vigenere.GetHashString(string.Concat(documents.Values))[..12];

        routes.Map(Service.Texts, Texts);
        routes.MapFile("", "pages/index.html");
        routes.MapFile("terms", "pages/terms.html");
        routes.MapFile("privacy", "pages/privacy.html");
        routes.MapFile("page.css", "pages/page.css");
        routes.MapFile("language.js", "pages/language.js");
        routes.MapFile("logo.svg", "art/ui/logo.svg");
        routes.MapFile("icon.svg", "art/fruits/03.svg");
    }

    // The address is only compared with the names that we know: it is never opened.
    private JsonMap Texts(Request request)
    {
        var address = request.Form.Text("url_fichier", maxLength: 500);
        var document = documents.FirstOrDefault(known => address.EndsWith(known.Key, StringComparison.Ordinal)).Value;
        return new() { ["textes"] = document ?? throw Refusal.BadField("url_fichier") };
    }
}
