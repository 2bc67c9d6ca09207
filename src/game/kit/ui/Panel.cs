namespace Pellomar.Game.Ui;

/// <summary>The room that a dialogue's text may take, in canvas units.</summary>
public sealed record PanelLimits(int MinWidth, int MaxWidth, int MinHeight = 130, int MaxHeight = 600);

/// <summary>How the buttons of a dialogue stand.</summary>
public enum ButtonLayout
{
    /// <summary>Two side by side, more of them one below the other.</summary>
    ByCount,
    Column,

    /// <summary>All side by side and parted by a line, the first on the right.</summary>
    EqualShares,
}

/// <summary>
/// A framed question under a wooden sign, as large as its text needs within limits. A text too long for them shrinks, and when that is not
/// enough it scrolls: the buttons never leave the screen.
/// </summary>
public sealed class Panel : Element
{
    private const float maxTextSize = 32, minTextSize = 22;
    private const float sideMargin = 52, topMargin = 106, bottomMargin = 48, gapBelowText = 28, gap = 18, buttonHeight = 88;

    // The drawings are made for a screen 1080 wide; the sign and its flowers reach beyond the frame.
    private const float drawingScale = 768 / 1080f, overhang = 60;

    private readonly Image frame = new("frames/sheet") { Fill = Fill.Sliced, Scale = new(drawingScale) };
    private readonly Label title = new(size: 56) { MinFontSize = 28 };
    private readonly Label body = new() { Font = Fonts.Title, Style = TextStyle.Plain with { Color = Palette.Brown } };
    private readonly Image signboard;
    private readonly ScrollView scrollView;
    private readonly Element row = new("buttons") { Anchors = Align.Bottom, Pivot = Align.Bottom, Y = bottomMargin };
    private readonly Image SeparateurVertical = new() { Tint = Palette.VeryThinOverlay, Size = new(3, buttonHeight), TakesInput = false };
    private readonly IReadOnlyList<Image> buttons;

    public Panel(string? title, string? text, params IReadOnlyList<Image> buttons) : base("panel")
    {
        this.buttons = buttons;
        signboard = new Image("frames/signboard")
        {
            Fill = Fill.Sliced,
            Height = 128,
            Anchors = Align.Top,
            Y = -14,
            Scale = new(drawingScale),
            Contents = { CreateSprig(Align.Left), CreateSprig(Align.Right), this.title.FillParent(56, 24, 56, 14) },
        };
        scrollView = new ScrollView(body) { Anchors = Align.Top };
        Add(frame);
        Add(scrollView);
        Add(signboard);
        Add(row);
        row.Add(SeparateurVertical);
        foreach (var button in buttons) row.Add(button);

        Title = title ?? "";
        Text = text ?? "";
        CheckSize();
    }

    public string Title { get => title.Text; set => title.Text = value; }

    public string Text { get => body.Text; set => body.Text = value; }

    public PanelLimits Limits { get; set; } = new(MinWidth: 520, MaxWidth: 590, MaxHeight: 620);

    public ButtonLayout ButtonLayout { get; set; }

    /// <summary>The largest scale, 1 at most, at which all of it is seen on a canvas of that size.</summary>
    public float GetScaleWithin(Vector2 canvas) => MathF.Min(1, MathF.Min(canvas.X / Width, canvas.Y / (Height + 2 * overhang)));

    /// <summary>To be called when the texts, the limits or the buttons that are active have changed.</summary>
    public void CheckSize()
    {
        body.FontSize = maxTextSize;
        body.Wraps = false;
        var width = Math.Clamp(MathF.Ceiling(body.TextWidth), Limits.MinWidth, Limits.MaxWidth);
        body.Wraps = true;
        scrollView.Width = width;
        while (body.TextHeight > Limits.MaxHeight && body.FontSize > minTextSize) body.FontSize--;

        var height = Math.Clamp(body.TextHeight, Limits.MinHeight, Limits.MaxHeight);
        scrollView.Height = MathF.Min(body.TextHeight, height);
        scrollView.IsElastic = body.TextHeight > height;
        scrollView.Offset = 0;
        scrollView.Y = -topMargin - height / 2;

        LayOut(width);
        Size = new(width + 2 * sideMargin, topMargin + height + gapBelowText + row.Height + bottomMargin);
        frame.Size = Size / drawingScale;
        signboard.Active = Title != "";
        signboard.Width = width * 0.92f / drawingScale;
    }

    private static Image CreateSprig(Vector2 edge)
    {
        var side = edge == Align.Left ? 1 : -1;
        return new("frames/sprig") { Anchors = edge, Position = new(-6 * side, 22), Scale = new(side, 1) };
    }

    private void LayOut(float width)
    {
        var visible = buttons.Where(button => button.Active).ToList();
        var isColumn = ButtonLayout == ButtonLayout.Column
            || (ButtonLayout == ButtonLayout.ByCount && visible.Count > 2);
        var (columns, rows) = isColumn ? (1, visible.Count) : (visible.Count, Math.Min(1, visible.Count));
        if (ButtonLayout == ButtonLayout.EqualShares) visible.Reverse();

        var step = new Vector2((width + gap) / Math.Max(1, columns), buttonHeight + gap);
        row.Size = new(width, MathF.Max(0, rows * step.Y - gap));
        foreach (var (i, button) in visible.Index())
        {
            var index = i - (visible.Count - 1) / 2f;
            button.Size = new(columns == 1 ? width * 0.8f : step.X - gap, buttonHeight);
            button.Position = isColumn ? new(0, -index * step.Y) : new(index * step.X, 0);
        }

        SeparateurVertical.Active = ButtonLayout == ButtonLayout.EqualShares && visible.Count > 1;
        SeparateurVertical.X = width / 2 + gap / 2 - step.X;
    }
}
