namespace Pellomar.Game.Home;

/// <summary>A list of any length whose rows are all as high: only those in sight exist, and each is filled again for another place.</summary>
/// <param name="create">Makes an empty row.</param>
/// <param name="fill">Shows the item of that number, from 0, on a row.</param>
/// <param name="step">From one row to the next.</param>
public sealed class RecyclingList<TRow>(Func<TRow> create, Action<TRow, int> fill, float step = Theme.RowStep)
    : ScrollArea(new Element("rows") { Height = 0 }) where TRow : Element
{
    private const float margin = 6;
    private const int none = -1;

    private readonly List<(TRow Row, int Number)> rows = [];

    public int Count { get; private set; }

    /// <summary>Shows this many items, filled anew, and stays where it is as far as they allow.</summary>
    /// <param name="ifEmpty">What the sleeping queen says when there is none.</param>
    public void Show(int count, string? ifEmpty = null)
    {
        Count = count;
        View.Content.Height = count * step + margin;
        if (count == 0 && ifEmpty is not null) ShowEmpty(ifEmpty);
        else ShowContent();

        if (ScrollOffset > View.Range) GoToBottom();
        for (var i = 0; i < rows.Count; i++) rows[i] = (rows[i].Row, none);
        UpdateContent();
    }

    /// <summary>Brings an item to the middle.</summary>
    public void GoToItem(int number) => GoTo((number + 0.5f) * step - Height / 2);

    protected override void UpdateContent()
    {
        if (!View.Active) return;

        var inView = Math.Min(Count, (int)MathF.Ceiling(Height / step) + 1);
        while (rows.Count < inView)
        {
            rows.Add((create(), none));
            View.Content.Add(rows[^1].Row);
        }

        // An item always has the same row, so a step of the list fills one row only.
        var first = Math.Clamp((int)(ScrollOffset / step), 0, Math.Max(0, Count - rows.Count));
        for (var number = first; number < first + rows.Count; number++)
        {
            var place = number % rows.Count;
            var (row, shown) = rows[place];
            row.Active = number < Count;
            if (shown == number || !row.Active) continue;

            rows[place] = (row, number);
            fill(row.CenteredOn(Align.Top, 0, -margin / 2 - (number + 0.5f) * step), number);
        }
    }
}
