using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The row of a player or a clan: rank, banner, a name over a caption, and cups at its right end.</summary>
public class ListRow : Image
{
    private const float edge = 20;
    private static readonly string[] medals = ["icons/medal-gold", "icons/medal-silver", "icons/medal-bronze"];

    private readonly Badge medal = new(medals[0], 92);
    private readonly Label rank = TextPresets.Brown(size: Theme.NameText).OnOneLine(84);
    private readonly Label name = TextPresets.Brown(size: Theme.NameText).AlignedLeft().Plain();
    private readonly Label detail = TextPresets.Soft().AlignedLeft().Plain();

    /// <param name="reservedWidth">Room kept free before the cups, for what the owner adds.</param>
    public ListRow(float width = Theme.ContentWidth, bool withRank = true, bool withFagnon = true, float reservedWidth = 0)
        : base(Frames.CreamRow, "row")
    {
        Fill = Fill.Sliced;
        Size = new(width, Theme.RowHeight);

        var x = edge;
        if (withRank)
        {
            this.With(medal.CenteredOn(Align.Left, x + 44, 3), rank.CenteredOn(Align.Left, x + 44, 3));
            x += 96;
        }

        Add(Fagnon.At(Align.Left, x, 3));
        Fagnon.Active = withFagnon;
        x += withFagnon ? Fagnon.Width + Theme.Gap : 8;

        var room = width - x - Cups.Width - reservedWidth - 2 * edge;
        this.With(name.OnOneLine(room).At(Align.Left, x), detail.OnOneLine(room).At(Align.Left, x, -20), Cups.At(Align.Right, -edge, 3));
    }

    public Fagnon Fagnon { get; } = new(88);

    public Counter Cups { get; } = new(Icons.Cup, 216);

    /// <summary>From 1; the first three get their medal. 0 leaves the place empty.</summary>
    public int Rank
    {
        set
        {
            medal.Active = value is >= 1 and <= 3;
            rank.Active = value > medals.Length;
            rank.Text = medal.Text = TextPresets.Number(value);
            if (medal.Active) medal.Source = medals[value - 1];
        }
    }

    /// <param name="background">One of the rows of <see cref="Frames"/>.</param>
    public void Show(string? title, string? caption, string background = Frames.CreamRow)
    {
        Source = background;
        name.Text = title ?? "";
        name.Y = string.IsNullOrEmpty(caption) ? 4 : 21;
        detail.In(background == Frames.MyRow ? Palette.BlueText : Palette.SoftText).Text = caption ?? "";
    }
}
