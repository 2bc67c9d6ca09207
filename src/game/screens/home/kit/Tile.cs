namespace Pellomar.Game.Home;

/// <summary>An icon, a caption and a value on a cream tile; two stand side by side in a sheet.</summary>
public sealed class Tile : Image
{
    public Tile(string icon, string caption, string value = "", float width = 440) : base(Frames.CreamRow, "tile")
    {
        const float left = 104;
        Fill = Fill.Sliced;
        Size = new(width, Theme.RowHeight);
        Icon = Icons.Create(icon, 68).CenteredOn(Align.Left, 56, 3);
        Caption = TextPresets.Soft(caption).OnOneLine(width - left - 20).AlignedLeft().At(Align.Left, left, 24);
        Value = TextPresets.Brown(value, Theme.NameText).OnOneLine(width - left - 20).AlignedLeft().At(Align.Left, left, -15);
        this.With(Icon, Caption, Value);
    }

    public Image Icon { get; }

    public Label Caption { get; }

    public Label Value { get; }
}
