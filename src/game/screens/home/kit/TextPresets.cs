using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// The home's text styles. A label is as large as its words until it is told its room:
/// <c>TextPresets.Brown(name, Theme.NameText).OnOneLine(400).AlignedLeft().Plain()</c>.
/// </summary>
public static class TextPresets
{
    public static readonly TextStyle OnColor = TextStyle.Title with
    {
        OutlineWidth = 0.1f,
        Shadow = TextStyle.Ink,
        ShadowOffset = new(0, -0.04f),
    };
    public static readonly TextStyle OnCream = TextStyle.Plain with { Color = Palette.BodyText };

    /// <summary>On pictures and colours.</summary>
    public static Label White(string text = "", float size = Theme.BodyText) => new(text, size) { Style = OnColor };

    /// <summary>A caption on violet.</summary>
    public static Label Lilac(string text = "", float size = Theme.CaptionText) => White(text, size).In(Palette.Caption);

    /// <summary>What stands out on violet.</summary>
    public static Label Gold(string text = "", float size = Theme.BodyText) => White(text, size).In(Palette.Accent);

    /// <summary>What is read on cream.</summary>
    public static Label Brown(string text = "", float size = Theme.BodyText) => new(text, size) { Style = OnCream };

    /// <summary>A caption on cream.</summary>
    public static Label Soft(string text = "", float size = Theme.CaptionText) => Brown(text, size).In(Palette.SoftText);

    /// <summary>A gain on cream.</summary>
    public static Label Gain(string text = "", float size = Theme.BodyText) => Brown(text, size).In(Palette.Gain);

    /// <summary>Whole numbers as every counter shows them: digits without grouping.</summary>
    public static string Number(long value) => value.ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>How many there are: "x10".</summary>
    public static string Times(long count) => $"x{Number(count)}";

    /// <summary>How many there are at least and at most: "x10-20", or "x10" if that is the same.</summary>
    public static string Times(long least, long most) => least < most ? $"{Times(least)}-{Number(most)}" : Times(least);

    /// <summary>A stretch of a text in another colour.</summary>
    public static string Colorize(string text, uint color) => $"<color=#{color & 0xffffff:X6}>{text}</color>";

    /// <summary>Fills the gap that a text leaves for a value: <c>Texts.LevelX.With("niv", 3)</c>.</summary>
    public static string With(this string text, string placeholder, string? value) =>
        text.Replace($"{{{placeholder}}}", value, StringComparison.Ordinal);

    public static string With(this string text, string placeholder, long value) => text.With(placeholder, Number(value));

    /// <summary>What a player wrote, made safe to stand inside a text with tags.</summary>
    public static string WithoutTags(string? text) => Names.WithoutTags(text);

    public static T In<T>(this T label, uint color) where T : Label
    {
        label.Style = label.Style with { Color = color };
        return label;
    }

    /// <summary>Shrinks to stay on one line of that width.</summary>
    public static T OnOneLine<T>(this T label, float width) where T : Label
    {
        label.Wraps = false;
        label.MinFontSize = Math.Min(label.FontSize, Theme.MinText);
        label.Width = width;
        return label;
    }

    /// <summary>Breaks into lines of that width, and is as high as they need.</summary>
    public static T AsParagraph<T>(this T label, float width = Theme.ContentWidth) where T : Label
    {
        label.Width = width;
        return label;
    }

    /// <summary>Breaks into lines, then shrinks, to stay in a box.</summary>
    public static T Within<T>(this T label, float width, float height) where T : Label
    {
        label.MinFontSize = Math.Min(label.FontSize, Theme.MinText);
        label.LineSpacing = 0.9f;
        return label.OfSize(width, height);
    }

    /// <summary>For what other players wrote: tags are shown, not obeyed.</summary>
    public static T Plain<T>(this T label) where T : Label
    {
        label.IsPlain = true;
        return label;
    }

    public static T AlignedLeft<T>(this T label) where T : Label
    {
        label.Alignment = Align.Left;
        return label;
    }

    public static T AlignedRight<T>(this T label) where T : Label
    {
        label.Alignment = Align.Right;
        return label;
    }
}
