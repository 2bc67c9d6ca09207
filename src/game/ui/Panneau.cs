namespace Pellomar.Game.Ui;

/// <summary>A framed question, as high as it needs. Two buttons stand side by side, more of them one below the other.</summary>
public sealed class Panneau : Image
{
    public static readonly TextStyle Creme = TextStyle.Plain with { Color = Palette.Creme };

    public Panneau(string? titre, string? texte, params IReadOnlyList<Image> boutons) : base("ui/panneau", "panneau")
    {
        // A short question needs no title over it.
        var haut = string.IsNullOrEmpty(titre) ? 50 : 118;
        var corps = new Label(texte ?? "", 32)
        {
            Width = 500,
            Anchors = Align.Top,
            Pivot = Align.Top,
            Position = new(0, -haut),
            Font = Fonts.Body,
            Style = Creme,
        };
        Layout rangee = boutons.Count > 2 ? new Column(14) : new Row(28);
        rangee.Anchors = Align.Bottom;
        rangee.Pivot = Align.Bottom;
        rangee.Position = new(0, 44);
        foreach (var bouton in boutons) rangee.Add(bouton);

        Fill = Fill.Sliced;
        Size = new(620, haut + corps.TextHeight + rangee.Height + 94);
        Add(new Label(titre ?? "", 46) { Size = new(560, 64), MinFontSize = 20, Anchors = Align.Top, Position = new(0, -66) });
        Add(corps);
        Add(rangee);
    }
}
