/*
 * Holds the table that ties style names to looks, and hands it over in one go. Enregistrer
 * registers the font, then each entry of the table, then the pictures that texts can name. Texts
 * refer to these entries by plain strings, so a renamed key must also be changed where markup is
 * put together, as ScaleAndChangeBub does from a base name and "_soft".
 */
using SkiaSharp;

namespace Pellomar.Game.Ui;

/// <summary>The names by which texts ask for letters, looks and small pictures.</summary>
public static class StylesTexte
{
    public const string Police = "BubCyrilic SDF";

    /// <summary>
    /// This and titre must stay above the table: static fields are filled from top to bottom, and
    /// the table's entries and Degrade read both while it is being built.
    /// </summary>
    private static readonly SKColor encre = TextStyle.Ink;
    private static readonly TextStyle titre = TextStyle.Title;

    private static readonly Dictionary<string, TextStyle> styles = new()
    {
        ["BubCyrilic_Basic"] = titre,
        ["BubCyrilic_NomJoueurItem"] = titre with { OutlineWidth = 0.09f },
        ["BubCyrilicOutlineBlanche_ListeClub"] = titre with { Color = encre, Outline = SKColors.White },
        ["BubCyrilic_Joueur1NameIG"] = titre with { Color = Palette.MoiClair },
        ["BubCyrilic_Joueur2NameIG"] = titre with { Color = Palette.LuiClair },
        ["BubCyrilic_boostj1"] = Degrade(Palette.MoiPale, Palette.MoiVif),
        ["BubCyrilic_boostj2"] = Degrade(Palette.LuiPale, Palette.LuiVif),
        ["BubCyrilic_boostj1_soft"] = Degrade(Palette.MoiPale, Palette.MoiVif) with { OutlineWidth = 0.06f, Shadow = null },
        ["BubCyrilic_boostj2_soft"] = Degrade(Palette.LuiPale, Palette.LuiVif) with { OutlineWidth = 0.06f, Shadow = null },
        ["BubCyrilic_Prolongation"] = Degrade(Palette.OrPale, Palette.Orange),

        // The last ten seconds, two by two: from gold to red.
        ["BubCyrilic_5"] = Degrade(Palette.Ivoire, Palette.Or),
        ["BubCyrilic_4"] = Degrade(Palette.OrPale, Palette.OrangeClair),
        ["BubCyrilic_3"] = Degrade(Palette.Paille, Palette.OrangeVif),
        ["BubCyrilic_2"] = Degrade(Palette.Abricot, Palette.Braise),
        ["BubCyrilic_1"] = Degrade(Palette.Saumon, Palette.Carmin),
    };

    public static IEnumerable<string> Noms => styles.Keys;

    /// <summary>To be called before the first text is shown.</summary>
    public static void Enregistrer()
    {
        Fonts.Register(Police, weight: 800);
        foreach (var (nom, style) in styles) TextStyle.Register(nom, style);

        TextPictures.Register("2", "ui/gemme");
        TextPictures.Register("4", "ui/fleur");
        TextPictures.Register("sprite_iac/4", "icones/piment-jaune");
        TextPictures.Register("sprite_iac/5", "icones/piment-orange");
        TextPictures.Register("sprite_iac/6", "icones/piment-rouge");
        TextPictures.Register("sprite_iac/7", "icones/piment-vert");
    }

    /// <summary>
    /// SKColor takes the highest byte of such a number as opacity, so palette values need it:
    /// 0x00FF0000 would be a red that nobody sees. Entries that want no shadow take it off again
    /// afterwards.
    /// </summary>
    private static TextStyle Degrade(uint haut, uint bas) => titre with { Color = new(haut), Foot = new(bas), Shadow = encre };
}
