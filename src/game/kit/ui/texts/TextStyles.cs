/*
 * Keeps a table of named looks, built from the title style, and hands it to the text system along
 * with the font and the pictures that texts can show inline. Texts refer to all of these by
 * string, so a changed key must be changed wherever it is asked for.
 */
using SkiaSharp;

namespace Pellomar.Game.Ui;

/// <summary>The names by which texts ask for letters, looks and small pictures.</summary>
public static class TextStyles
{
    public const string FontName = "BubCyrilic SDF";

    /// <summary>
    /// This and the title must stay above the table: static fields are initialised in the order of
    /// the text, and the table's entries read both.
    /// </summary>
    private static readonly SKColor ink = TextStyle.Ink;
    private static readonly TextStyle title = TextStyle.Title;

    /// <summary>
    /// A key written twice would not throw, as the later look would silently replace the earlier.
    /// </summary>
    private static readonly Dictionary<string, TextStyle> styles = new()
    {
        ["BubCyrilic_Basic"] = title,
        ["BubCyrilic_NomJoueurItem"] = title with { OutlineWidth = 0.09f },
        ["BubCyrilicOutlineBlanche_ListeClub"] = title with { Color = ink, Outline = SKColors.White },
        ["BubCyrilic_Joueur1NameIG"] = title with { Color = Palette.OwnLight },
        ["BubCyrilic_Joueur2NameIG"] = title with { Color = Palette.OpponentLight },
        ["BubCyrilic_boostj1"] = Gradient(Palette.OwnPale, Palette.OwnBright),
        ["BubCyrilic_boostj2"] = Gradient(Palette.OpponentPale, Palette.OpponentBright),
        ["BubCyrilic_boostj1_soft"] = Gradient(Palette.OwnPale, Palette.OwnBright) with { OutlineWidth = 0.06f, Shadow = null },
        ["BubCyrilic_boostj2_soft"] = Gradient(Palette.OpponentPale, Palette.OpponentBright) with { OutlineWidth = 0.06f, Shadow = null },
        ["BubCyrilic_Prolongation"] = Gradient(Palette.PaleGold, Palette.Orange),

        // The last ten seconds, two by two: from gold to red.
        ["BubCyrilic_5"] = Gradient(Palette.Ivory, Palette.Gold),
        ["BubCyrilic_4"] = Gradient(Palette.PaleGold, Palette.LightOrange),
        ["BubCyrilic_3"] = Gradient(Palette.Straw, Palette.BrightOrange),
        ["BubCyrilic_2"] = Gradient(Palette.Apricot, Palette.Ember),
        ["BubCyrilic_1"] = Gradient(Palette.Salmon, Palette.Carmine),
    };

    /// <summary>
    /// A live view of the table's keys, not a copy.
    /// </summary>
    public static IEnumerable<string> Names => styles.Keys;

    /// <summary>To be called before the first text is shown.</summary>
    public static void Register()
    {
        Fonts.Register(FontName, weight: 800);
        foreach (var (name, style) in styles) TextStyle.Register(name, style);

        // The prefix belongs to the key: "4" and "sprite_iac/4" are two different pictures.
        TextPictures.Register("2", "ui/gem");
        TextPictures.Register("4", "ui/flower");
        TextPictures.Register("sprite_iac/4", "icons/chilli-yellow");
        TextPictures.Register("sprite_iac/5", "icons/chilli-orange");
        TextPictures.Register("sprite_iac/6", "icons/chilli-red");
        TextPictures.Register("sprite_iac/7", "icons/chilli-green");
    }

    /// <summary>
    /// Both colours are packed numbers, alpha first. What is not set here, such as the outline's
    /// width, comes from the title; the soft looks then override it and drop the shadow.
    /// </summary>
    private static TextStyle Gradient(uint top, uint bottom) => title with { Color = new(top), BottomColor = new(bottom), Shadow = ink };
}
