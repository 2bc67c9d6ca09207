using SkiaSharp;

namespace Pellomar.Game;

/// <summary>The names by which texts ask for letters, looks and small pictures.</summary>
public static class StylesTexte
{
    public const string Police = "BubCyrilic SDF";

    private static readonly SKColor encre = TextStyle.Ink;
    private static readonly TextStyle titre = TextStyle.Title;

    private static readonly Dictionary<string, TextStyle> styles = new()
    {
        ["BubCyrilic_Basic"] = titre,
        ["BubCyrilic_NomJoueurItem"] = titre with { OutlineWidth = 0.09f },
        ["BubCyrilicOutlineBlanche_ListeClub"] = titre with { Color = encre, Outline = SKColors.White },
        ["BubCyrilic_Joueur1NameIG"] = titre with { Color = new(0xff9be8ff) },
        ["BubCyrilic_Joueur2NameIG"] = titre with { Color = new(0xffffa9a0) },
        ["BubCyrilic_boostj1"] = Degrade(0xffb8f4ff, 0xff2f9bff),
        ["BubCyrilic_boostj2"] = Degrade(0xffffc3b0, 0xfff0433a),
        ["BubCyrilic_boostj1_soft"] = Degrade(0xffb8f4ff, 0xff2f9bff) with { OutlineWidth = 0.06f, Shadow = null },
        ["BubCyrilic_boostj2_soft"] = Degrade(0xffffc3b0, 0xfff0433a) with { OutlineWidth = 0.06f, Shadow = null },
        ["BubCyrilic_Prolongation"] = Degrade(0xfffff3a0, 0xffff9d1f),

        // The last ten seconds, two by two: from gold to red.
        ["BubCyrilic_5"] = Degrade(0xfffff7c2, 0xffffc93c),
        ["BubCyrilic_4"] = Degrade(0xfffff0a6, 0xffffab2e),
        ["BubCyrilic_3"] = Degrade(0xffffdf8a, 0xffff8a24),
        ["BubCyrilic_2"] = Degrade(0xffffc27a, 0xfff9602a),
        ["BubCyrilic_1"] = Degrade(0xffffa28a, 0xffe8283a),
    };

    public static IEnumerable<string> Noms => styles.Keys;

    /// <summary>To be called before the first text is shown.</summary>
    public static void Enregistrer()
    {
        Fonts.Register(Police, weight: 800);
        foreach (var (nom, style) in styles) TextStyle.Register(nom, style);

        TextPictures.Register("2", "ui/gemme");
        TextPictures.Register("4", "ui/fleur");
    }

    private static TextStyle Degrade(uint haut, uint bas) => titre with { Color = new(haut), Foot = new(bas), Shadow = encre };
}
