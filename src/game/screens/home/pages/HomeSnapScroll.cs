using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// Moves the row of pages under the finger, one page at most, and always comes to rest on one. It counts in units of the world.
/// </summary>
public sealed class HomeSnapScroll : SpriteScrollController
{
    private const float bigStep = 3, flick = 0.9f, shortTime = 0.2f, fast = 5, minVelocity = 0.3f;

    private float _pageWidth;
    private int _currentPage;
    private int startScrollPage;

    public IReadOnlyList<AbsPageHomeSprite> PagesTransforms { get; set; } = [];

    /// <summary>Called with every page that it sets off for, even one that it only springs back to.</summary>
    public Action<int>? OnPageChange { get; set; }

    public int NbPages => PagesTransforms.Count;

    /// <summary>The page that it rests on, or moves to.</summary>
    public int CurrentPage
    {
        get => _currentPage;
        set
        {
            if (Clamp(value) != _currentPage) ForcePage(value);
        }
    }

    public void AffichePage(int page) => CurrentPage = page;

    /// <summary>Moves to a page and calls <see cref="OnPageChange"/>, even if it is the current one.</summary>
    public void ForcePage(int page)
    {
        _currentPage = page = Clamp(page);
        scrollPosition = ToScroll.Position;
        isScrollingX = false;
        scrollVelocity = 0;
        ToScroll.KillTweens();
        ToScroll.MoveXTo(GetPosition(page), ELASTIC_BACK_DURATION, Ease.OutCubic);
        OnPageChange?.Invoke(page);
        OnScrollX?.Invoke(page);
    }

    public void Initialize(IReadOnlyList<AbsPageHomeSprite> pages)
    {
        if (NbPages == 0) PagesTransforms = pages;
        UpdateLayout();
    }

    public void UpdateLayout()
    {
        _pageWidth = (MenuViewSprite.CanvasSize.X + MenuViewSprite.MARGINS_TOTAL) / 100;
        if (NbPages == 0) return;

        for (var i = 0; i < NbPages; i++)
        {
            PagesTransforms[i].Owner.X = -GetPosition(i);
            PagesTransforms[i].OnResolutionChanged();
        }

        invalidateLastPos = true;
        ForcePage(_currentPage);
    }

    protected override void ScrollX(bool down, Vector2 deltaPosition, float deltaT)
    {
        var before = _lastIsDown;
        _lastIsDown = down;
        scrollPosition = ToScroll.Position;
        if (down && before) Pull(deltaPosition.X, deltaT);
        else if (down) Grab();
        else if (before) Release();
        else Glide();

        if (!isScrollingX) return;

        ToScroll.Position = scrollPosition;
        OnScrollX?.Invoke(Math.Clamp(-scrollPosition.X / _pageWidth, 0, NbPages - 1));
    }

    /// <summary>The wheel belongs to the lists.</summary>
    protected override void OnWheel(Vector2 steps) { }

    // Stopped in the middle of a drag, it would stay between two pages.
    protected override void OnDisable()
    {
        if (isScrollingX && Owner.ActiveInTree) ForcePage(_currentPage);
        base.OnDisable();
    }

    private void Grab()
    {
        scrollVelocity = 0;
        startScrollTime = Time.Now - Time.Delta;
        startPosition = scrollPosition;
        startScrollPage = _currentPage;
        SetContentOverflowX(GetPosition(Clamp(startScrollPage + 1)), GetPosition(Clamp(startScrollPage - 1)), preferMin: true);
    }

    private void Pull(float step, float deltaT)
    {
        var x = scrollPosition.X;
        x -= (x - Math.Clamp(x, contentOverflowXMin, contentOverflowXMax)) / SCROLL_RESISTANCE_COEFFICIENT;
        scrollPosition = scrollPosition with { X = x + step };
        scrollVelocity = float.Lerp(step / (deltaT + 1) * VELOCITY_MULTILICATOR, scrollVelocity, 0.2f);
    }

    private void Release()
    {
        var drag = lastPos.X - clicPos.X;
        var length = MathF.Abs(drag);
        var duration = Time.Now - startScrollTime;
        var speed = length > 0.1f && duration > 0 ? length / duration : 0;
        if (length > bigStep || (duration < shortTime && length > flick) || speed > fast)
            ForcePage(startScrollPage - Math.Sign(drag));
        else if (MathF.Abs(scrollVelocity) < minVelocity || IsBeyondNeighbours) SnapToClosestElement();
    }

    private void Glide()
    {
        if (MathF.Abs(scrollVelocity) <= minVelocity || IsBeyondNeighbours)
        {
            SnapToClosestElement();
            return;
        }

        scrollVelocity *= SCROLL_FRICTION;
        if (MathF.Abs(scrollVelocity) < minVelocity) scrollVelocity = 0;
        scrollPosition = scrollPosition with { X = scrollPosition.X + scrollVelocity };
    }

    // Beyond a neighbour the closest page is that neighbour: the snap springs back to it, and tells the bar.
    private bool IsBeyondNeighbours => scrollPosition.X < contentOverflowXMin || scrollPosition.X > contentOverflowXMax;

    private void SnapToClosestElement()
    {
        invalidateLastPos = true;
        var here = MathF.Abs(scrollPosition.X - GetPosition(startScrollPage));
        var next = MathF.Abs(scrollPosition.X - contentOverflowXMin);
        var previous = MathF.Abs(scrollPosition.X - contentOverflowXMax);
        ForcePage(startScrollPage + (next < Math.Min(here, previous) ? 1 : previous < Math.Min(here, next) ? -1 : 0));
    }

    private int Clamp(int page) => Math.Clamp(page, 0, Math.Max(0, NbPages - 1));

    private float GetPosition(int page) => -_pageWidth * page;
}
