/*
 * Builds the captioned rows that the clan's forms are stacked from, all on one grid: a caption at
 * the left and a value area of ValueWidth at the right. The country row and the stepper fit their
 * parts into that area, and CreateArrow also serves the banner picker.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>The lines of the clan's forms, on cream.</summary>
internal static class FormRows
{
    public const float Width = 936, Height = 88, ValueWidth = 624;

    /// <summary>A caption, and what it is about at the right.</summary>
    public static Element CreateRow(string caption, params ReadOnlySpan<SceneObject> value) => Arrange.Zone(Width, Height).With(
        TextPresets.Soft(caption, Theme.BodyText).Within(Width - ValueWidth - Theme.Gap, Height).AlignedLeft().At(Align.Left),
        new Row(Theme.Gap).With(value).At(Align.Right));

    /// <summary>A country's name and the button to choose another.</summary>
    public static Element CreateCountryRow(string caption, Label name, string button, Action browse)
    {
        // Well, gap and button add up to ValueWidth: (624 - 216 - Gap) + Gap + 216 = 624.
        const float buttonWidth = 216, nameWidth = ValueWidth - buttonWidth - Theme.Gap;
        return CreateRow(
            caption,
            Frames.CreamWell(nameWidth, Height - 8).With(name.Within(nameWidth - 24, Height - 12)),
            new Button(button, ButtonColor.Violet, browse, buttonWidth, Height));
    }

    /// <summary>A number between two arrows.</summary>
    /// <param name="change">Called with -1 or 1.</param>
    public static Element CreateStepper(string name, Label value, Action<int> change, float width = ValueWidth) =>
        Frames.CreamWell(width, Height - 8).With(
            value.OnOneLine(width - 2 * Height),
            CreateArrow(name, -1, change).CenteredOn(Align.Left, Height / 2 - 4),
            CreateArrow(name, 1, change).CenteredOn(Align.Right, 4 - Height / 2));

    /// <summary>
    /// The direction is both what the callback receives and the horizontal scale, where -1 mirrors
    /// the chevron; it must therefore be -1 or 1, as 0 would flatten the picture.
    /// </summary>
    public static Button CreateArrow(string name, int direction, Action<int> change)
    {
        var arrow = new Button("", ButtonColor.Violet, () => change(direction), Height, Height, repeats: true)
        {
            Icon = "clan/chevron",
            Name = $"{name}{(direction < 0 ? '-' : '+')}",
        };
        arrow.Surface.Scale = new(direction, 1);
        return arrow;
    }

    /// <summary>
    /// Gives an empty text, not null, for a code without a country, and leaves the wording to the
    /// caller.
    /// </summary>
    public static string GetCountryName(string? iso2) => ModelPays.GetByIso2(iso2)?.NomPays ?? "";
}
