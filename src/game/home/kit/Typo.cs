using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// The home's letters. A label is as large as its words until it is told its room:
/// <c>Typo.Brun(nom, Theme.TexteNom).SurUneLigne(400).AGauche().Brut()</c>.
/// </summary>
public static class Typo
{
    public static readonly TextStyle SurCouleur = TextStyle.Title with
    {
        OutlineWidth = 0.1f,
        Shadow = TextStyle.Ink,
        ShadowOffset = new(0, -0.04f),
    };
    public static readonly TextStyle SurCreme = TextStyle.Plain with { Color = Palette.Lecture };

    /// <summary>On pictures and colours.</summary>
    public static Label Blanc(string texte = "", float taille = Theme.TexteCorps) => new(texte, taille) { Style = SurCouleur };

    /// <summary>A caption on violet.</summary>
    public static Label Lilas(string texte = "", float taille = Theme.TexteLegende) => Blanc(texte, taille).En(Palette.Legende);

    /// <summary>What stands out on violet.</summary>
    public static Label Or(string texte = "", float taille = Theme.TexteCorps) => Blanc(texte, taille).En(Palette.Accent);

    /// <summary>What is read on cream.</summary>
    public static Label Brun(string texte = "", float taille = Theme.TexteCorps) => new(texte, taille) { Style = SurCreme };

    /// <summary>A caption on cream.</summary>
    public static Label Doux(string texte = "", float taille = Theme.TexteLegende) => Brun(texte, taille).En(Palette.LectureDouce);

    /// <summary>A gain on cream.</summary>
    public static Label Gain(string texte = "", float taille = Theme.TexteCorps) => Brun(texte, taille).En(Palette.Gain);

    /// <summary>Whole numbers as every counter shows them: digits without grouping.</summary>
    public static string Nombre(long valeur) => valeur.ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>A stretch of a text in another colour.</summary>
    public static string Colorer(string texte, uint couleur) => $"<color=#{couleur & 0xffffff:X6}>{texte}</color>";

    /// <summary>Fills the gap that a text leaves for a value: <c>Textes.NiveauNiv.Avec("niv", 3)</c>.</summary>
    public static string Avec(this string texte, string trou, string? valeur) =>
        texte.Replace($"{{{trou}}}", valeur, StringComparison.Ordinal);

    public static string Avec(this string texte, string trou, long valeur) => texte.Avec(trou, Nombre(valeur));

    /// <summary>What a player wrote, made safe to stand inside a text with tags.</summary>
    public static string SansBalises(string? texte) => Names.WithoutTags(texte);

    public static T En<T>(this T label, uint couleur) where T : Label
    {
        label.Style = label.Style with { Color = couleur };
        return label;
    }

    /// <summary>Shrinks to stay on one line of that width.</summary>
    public static T SurUneLigne<T>(this T label, float largeur) where T : Label
    {
        label.Wraps = false;
        label.MinFontSize = Math.Min(label.FontSize, Theme.TexteMin);
        label.Width = largeur;
        return label;
    }

    /// <summary>Breaks into lines of that width, and is as high as they need.</summary>
    public static T Paragraphe<T>(this T label, float largeur = Theme.LargeurContenu) where T : Label
    {
        label.Width = largeur;
        return label;
    }

    /// <summary>Breaks into lines, then shrinks, to stay in a box.</summary>
    public static T Dans<T>(this T label, float largeur, float hauteur) where T : Label
    {
        label.MinFontSize = Math.Min(label.FontSize, Theme.TexteMin);
        label.LineSpacing = 0.9f;
        return label.De(largeur, hauteur);
    }

    /// <summary>For what other players wrote: tags are shown, not obeyed.</summary>
    public static T Brut<T>(this T label) where T : Label
    {
        label.IsPlain = true;
        return label;
    }

    public static T AGauche<T>(this T label) where T : Label
    {
        label.Alignment = Align.Left;
        return label;
    }

    public static T ADroite<T>(this T label) where T : Label
    {
        label.Alignment = Align.Right;
        return label;
    }
}
