/*
 * Measures the active children to find one cell size and the number of columns and rows, then
 * centres each child in its cell. Content and PlaceChildren both start from Measure, so the size
 * claimed and the places given agree.
 */
using System.Numerics;

namespace Pellomar.Engine;

/// <summary>Children in equal cells, as large as the largest child, row by row from the upper left.</summary>
public sealed class Grid(int columns = 0, float spacing = 0, string name = "Grid") : Layout(name)
{
    /// <summary>0 for as many as fit.</summary>
    public int Columns { get; set; } = columns;

    public Vector2 Spacing { get; set; } = new(spacing);

    protected override Vector2 Content
    {
        get
        {
            var (cell, columns, rows) = Measure();
            return new Vector2(columns, rows) * (cell + Spacing) - (rows > 0 ? Spacing : default);
        }
    }

    protected override void PlaceChildren()
    {
        var (cell, columns, _) = Measure();
        var start = Start;
        var i = 0;
        foreach (var child in children)
        {
            if (AnchorChild(child) is not { } element) continue;

            Place(element, start + new Vector2(i % columns, i / columns) * (cell + Spacing) + (cell - element.Size) / 2);
            // Counts only placed children, so inactive ones leave no gap. With 3 columns, i = 4 is
            // column 1, row 1.
            i++;
        }
    }

    private (Vector2 Cell, int Columns, int Rows) Measure()
    {
        var (cell, count) = (Vector2.Zero, 0);
        foreach (var child in children)
            if (AnchorChild(child) is { } element) (cell, count) = (Vector2.Max(cell, element.Size), count + 1);

        // The last column needs no gap after it, so one is added: width 320, cells of 100 and gaps
        // of 10 give 330 / 110 = 3 columns. Without a given width, all children share one row.
        var room = (GivenWidth ?? float.MaxValue) - Padding.Left - Padding.Right + Spacing.X;
        var columns = Columns > 0 ? Columns : (int)Math.Clamp(room / Math.Max(1, cell.X + Spacing.X), 1, Math.Max(1, count));
        return (cell, columns, (count + columns - 1) / columns);
    }
}
