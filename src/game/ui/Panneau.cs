using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>A framed question, as high as its text needs, with its buttons in a row.</summary>
public sealed class Panneau : Image
{
    public static readonly TextStyle Creme = TextStyle.Plain with { Color = new(0xfffff0d2) };

    /// <param name="boutons">From left to right.</param>
    public Panneau(string? titre, string? texte, params IEnumerable<Image> boutons) : base("ui/panneau", "panneau")
    {
        // A short question needs no title over it.
        var haut = string.IsNullOrEmpty(titre) ? 50 : 118;
        var corps = new Label(texte ?? "", 32) { Width = 500, Anchors = Align.Top, Pivot = Align.Top, Position = new(0, -haut), Font = Fonts.Body, Style = Creme };
        var rangee = new Row(28) { Anchors = Align.Bottom, Pivot = Align.Bottom, Position = new(0, 44) };
        foreach (var bouton in boutons) rangee.Add(bouton);

        (Fill, Size) = (Fill.Sliced, new(620, haut + corps.TextHeight + 190));
        Add(new Label(titre ?? "", 46) { Width = 520, MinFontSize = 20, Anchors = Align.Top, Position = new(0, -66) });
        Add(corps);
        Add(rangee);
    }
}
