namespace Pellomar.Game.Ui;

/// <summary>
/// Pages side by side on a canvas, each as large as this element. The finger pulls them, and they always come to rest on one.
/// </summary>
public sealed class HorizontalScrollSnap : Element
{
    private const float slideDuration = 0.2f;

    // A drag that takes less time and goes further than this turns the page, even if it ends before half way.
    private const float swipeDuration = 0.25f, swipeLength = 60;

    private readonly Element row = new Element("pages").FillParent();
    private readonly IReadOnlyList<Element> pages;
    private (float FingerX, float Row, float Time) start;

    public HorizontalScrollSnap(params IReadOnlyList<Element> pages) : base("pager")
    {
        this.pages = pages;
        foreach (var page in pages) row.Add(page.FillParent());
        Add(row);
        Drag = Attach(new ScrollRectHome { ScrollsnapBeginDrag = Grab, ScrollsnapDrag = Pull, ScrollsnapEndDrag = Release });
        Add(new LayoutOnEnable());
    }

    /// <summary>Switch it off to hold the pages still.</summary>
    public ScrollRectHome Drag { get; }

    /// <summary>Room between two pages.</summary>
    public float Gap { get; init; }

    public int CurrentPage { get; private set; }

    public Action<int>? OnPageChange { get; set; }

    /// <summary>Told the page under the screen, with its fraction.</summary>
    public Action<float>? OnScroll { get; set; }

    private float Step => MathF.Max(1, Width + Gap);

    private float FingerX => FromScreen(Input.Position).X;

    /// <summary>A page that is not there is ignored.</summary>
    public void AffichePage(int page)
    {
        if (page < 0 || page >= pages.Count) return;

        row.KillTweens();
        row.MoveXTo(-page * Step, slideDuration, Ease.OutCubic).OnStep(Announce);
        if (page == CurrentPage) return;

        CurrentPage = page;
        OnPageChange?.Invoke(page);
    }

    /// <summary>Places the pages again after a change of size; the current one stays.</summary>
    public void UpdateLayout()
    {
        foreach (var (i, page) in pages.Index()) page.X = i * Step;
        row.KillTweens();
        row.X = -CurrentPage * Step;
    }

    private void Grab()
    {
        row.KillTweens();
        start = (FingerX, row.X, Time.UnscaledNow);
    }

    private void Pull()
    {
        row.X = Math.Clamp(start.Row + FingerX - start.FingerX, -(pages.Count - 1) * Step, 0);
        Announce();
    }

    private void Release()
    {
        var drag = row.X - start.Row;
        var isSwipe = Time.UnscaledNow - start.Time < swipeDuration && MathF.Abs(drag) > swipeLength;
        var page = isSwipe ? CurrentPage - MathF.Sign(drag) : (int)MathF.Round(-row.X / Step);
        AffichePage(Math.Clamp(page, 0, pages.Count - 1));
    }

    private void Announce() => OnScroll?.Invoke(-row.X / Step);

    private sealed class LayoutOnEnable : Component<HorizontalScrollSnap>
    {
        protected override void OnEnable() => Owner.UpdateLayout();
    }
}
