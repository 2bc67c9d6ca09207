namespace Pellomar.Game.Ui;

/// <summary>
/// Children in equal cells, spread evenly over the room there is; a hidden one keeps its cell. They are placed when the grid appears,
/// changes its size or gains or loses a child, and when asked: in between they may swell and move as they like.
/// </summary>
public sealed class GridLayoutGroupSpacingAuto : Element
{
    private bool _mustRecalculateLayout;
    private (Vector2 Size, int ChildCount) arranged;

    public GridLayoutGroupSpacingAuto(string name = "Grid") : base(name) => Add(new Watcher());

    /// <summary>Fills columns downwards instead of rows to the right.</summary>
    public bool Vertical { get; set; }

    /// <summary>Where the children gather when limited gaps leave room, and in a last row that is not full.</summary>
    public Vector2 Alignment { get; set; } = Align.Center;

    /// <summary>Negative for no limit.</summary>
    public float MaxHorizontalSpacing { get; set; } = -1;

    /// <summary>Negative for no limit.</summary>
    public float MaxVerticalSpacing { get; set; } = -1;

    /// <summary>Below 1 for as many as fit.</summary>
    public int ForceNBItemByLine { get; set; }

    /// <summary>The children glide to their places.</summary>
    public bool Animate { get; set; }

    public Ease AnimationEasing { get; set; }

    public float AnimationDuration { get; set; } = 0.1f;

    /// <param name="alignment">One of <see cref="Align"/>.</param>
    public void SetAlign(Vector2 alignment)
    {
        Alignment = alignment;
        ForceRecalculateLayout();
    }

    /// <summary>Lays the grid out again before the next frame.</summary>
    public void ForceRecalculateLayout() => _mustRecalculateLayout = true;

    /// <summary>Lays the grid out at once.</summary>
    public void Arrange()
    {
        _mustRecalculateLayout = false;
        arranged = (Size, Children.Count);
        var children = Children.OfType<Element>().ToList();
        if (children.Count == 0) return;

        var cell = children.Select(GetScaledSize).Aggregate(Vector2.Max);
        var (along, across) = Vertical ? (1, 0) : (0, 1);
        var perRow = ForceNBItemByLine > 0 ? ForceNBItemByLine : Math.Max(1, (int)(Size[along] / Math.Max(1, cell[along])));
        var lines = (children.Count + perRow - 1) / perRow;
        var (rowStart, rowGap) = GetSpacing(across, cell[across], lines, lines);
        foreach (var (i, child) in children.Index())
        {
            var (line, index) = Math.DivRem(i, perRow);
            var (start, gap) = GetSpacing(along, cell[along], Math.Min(perRow, children.Count - line * perRow), perRow);
            var corner = default(Vector2);
            corner[along] = start + index * (cell[along] + gap);
            corner[across] = rowStart + line * (cell[across] + rowGap);
            Put(child, corner + (cell - GetScaledSize(child)) / 2);
        }
    }

    private static Vector2 GetScaledSize(Element child) => child.Size * Vector2.Abs(child.Scale);

    private void Put(Element child, Vector2 corner)
    {
        var size = GetScaledSize(child);
        var place = new Vector2(corner.X + child.Pivot.X * size.X, -corner.Y - (1 - child.Pivot.Y) * size.Y);
        child.ChangeAnchors(Align.TopLeft);
        if (Animate) child.MoveTo(place, AnimationDuration, AnimationEasing);
        else child.Position = place;
    }

    // A last row that is not full keeps the gaps of the others, unless it is centred.
    private (float Start, float Gap) GetSpacing(int side, float size, int count, int complete)
    {
        var alignment = side == 0 ? Alignment.X : 1 - Alignment.Y;
        var counted = alignment == 0.5f ? count : complete;
        var gap = (Size[side] - counted * size) / (counted + 1);
        var limit = side == 0 ? MaxHorizontalSpacing : MaxVerticalSpacing;
        if (limit >= 0) gap = MathF.Min(gap, limit);
        var remaining = Size[side] - count * size - (count - 1) * gap;
        return (alignment == 0.5f ? remaining / 2 : alignment == 0 ? gap : remaining - gap, gap);
    }

    private sealed class Watcher : Component<GridLayoutGroupSpacingAuto>
    {
        protected override void OnEnable() => Owner.ForceRecalculateLayout();

        protected override void OnLateUpdate()
        {
            if (Owner._mustRecalculateLayout || Owner.arranged != (Owner.Size, Owner.Children.Count)) Owner.Arrange();
        }
    }
}
