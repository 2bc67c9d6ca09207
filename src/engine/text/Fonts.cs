using SkiaSharp;
using Topten.RichTextKit;

namespace Pellomar.Engine;

/// <summary>The fonts that come with the game, by name, and the machine's own for letters that those lack.</summary>
public sealed class Fonts : FontMapper, ICharacterMatcher
{
    public const string Title = "Title";
    public const string Body = "Body";

    private static readonly Dictionary<string, int> weights = new() { [Title] = 800, [Body] = 600 };
    private static readonly Dictionary<string, SKTypeface> loaded = [];
    private static readonly Dictionary<int, SKTypeface?> spares = [];
    private static readonly Lazy<List<SKTypeface>> machine =
        new(() => [.. SKFontManager.Default.FontFamilies.Select(family => SKTypeface.FromFamilyName(family, SKFontStyle.Bold))]);

    private Fonts() => FontFallback.CharacterMatcher = this;

    /// <summary>The first use waits until the drawing library has read every font of the machine.</summary>
    internal static Fonts Mapper => field ??= new();

    /// <summary>Plain letters for drawing on a canvas by hand.</summary>
    public static SKTypeface Plain => Load("SemiBold");

    /// <summary>Begins to read the machine's fonts on another thread. Whatever needs a font earlier waits for them.</summary>
    public static void ReadAhead() => Task.Run(static () => SKFontManager.Default);

    /// <summary>Another name for the game's letters, from 400 (regular) to 800 (heavy).</summary>
    public static void Register(string name, int weight) => weights[name] = weight;

    public static bool Knows(string name) => weights.ContainsKey(name);

    public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants)
    {
        var weight = weights.GetValueOrDefault(style.FontFamily, 600) + (style.FontWeight > 400 ? 200 : 0);
        var name = weight switch { < 500 => "Regular", < 700 => "SemiBold", _ => "ExtraBold" };
        return Load(style.FontItalic ? (name + "Italic").Replace("Regular", "") : name);
    }

    public SKTypeface? MatchCharacter(string familyName, int weight, int width, SKFontStyleSlant slant, string[] bcp47, int character)
    {
        // No font draws the end of a line, and the search through all of them would take longer than a frame.
        if (character < ' ') return null;
        if (spares.TryGetValue(character, out var spare)) return spare;

        return spares[character] = SKFontManager.Default.MatchCharacter(character)
            ?? machine.Value.Find(typeface => Has(typeface, character));
    }

    private static bool Has(SKTypeface typeface, int character)
    {
        using var font = new SKFont(typeface);
        return font.ContainsGlyph(character);
    }

    private static SKTypeface Load(string name)
    {
        if (loaded.TryGetValue(name, out var typeface)) return typeface;

        using var file = typeof(Fonts).Assembly.GetManifestResourceStream($"OpenSans-{name}.ttf")!;
        return loaded[name] = SKTypeface.FromStream(file);
    }
}
