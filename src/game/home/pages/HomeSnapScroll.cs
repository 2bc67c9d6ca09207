using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// Moves the row of pages under the finger, one page at most, and always comes to rest on one. It counts in units of the world.
/// </summary>
public sealed class HomeSnapScroll : SpriteScrollController
{
    private const float grandPas = 3, pichenette = 0.9f, bref = 0.2f, rapide = 5, elanMin = 0.3f;

    private float _pageWidth;
    private int _currentPage;
    private int startScrollPage;

    public IReadOnlyList<AbsPageHomeSprite> PagesTransforms { get; set; } = [];

    /// <summary>Told every page that it sets off for, even one that it only springs back to.</summary>
    public Action<int>? OnPageChange { get; set; }

    public int NbPages => PagesTransforms.Count;

    /// <summary>The page that it rests on, or moves to.</summary>
    public int CurrentPage
    {
        get => _currentPage;
        set
        {
            if (Borner(value) != _currentPage) ForcePage(value);
        }
    }

    public void AffichePage(int page) => CurrentPage = page;

    /// <summary>Moves there and says so, even if it is the current page.</summary>
    public void ForcePage(int page)
    {
        _currentPage = page = Borner(page);
        scrollPosition = ToScroll.Position;
        isScrollingX = false;
        scrollVelocity = 0;
        ToScroll.KillTweens();
        ToScroll.MoveXTo(Place(page), ELASTIC_BACK_DURATION, Ease.OutCubic);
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
            PagesTransforms[i].Owner.X = -Place(i);
            PagesTransforms[i].OnResolutionChanged();
        }

        invalidateLastPos = true;
        ForcePage(_currentPage);
    }

    protected override void ScrollX(bool down, Vector2 deltaPosition, float deltaT)
    {
        var avant = _lastIsDown;
        _lastIsDown = down;
        scrollPosition = ToScroll.Position;
        if (down && avant) Tirer(deltaPosition.X, deltaT);
        else if (down) Saisir();
        else if (avant) Lacher();
        else Filer();

        if (!isScrollingX) return;

        ToScroll.Position = scrollPosition;
        OnScrollX?.Invoke(Math.Clamp(-scrollPosition.X / _pageWidth, 0, NbPages - 1));
    }

    /// <summary>The wheel belongs to the lists.</summary>
    protected override void Molette(Vector2 crans) { }

    // Stopped in the middle of a drag, it would stay between two pages.
    protected override void OnDisable()
    {
        if (isScrollingX && Owner.ActiveInTree) ForcePage(_currentPage);
        base.OnDisable();
    }

    private void Saisir()
    {
        scrollVelocity = 0;
        startScrollTime = Time.Now - Time.Delta;
        startPosition = scrollPosition;
        startScrollPage = _currentPage;
        SetContentOverflowX(Place(Borner(startScrollPage + 1)), Place(Borner(startScrollPage - 1)), preferMin: true);
    }

    private void Tirer(float pas, float deltaT)
    {
        var x = scrollPosition.X;
        x -= (x - Math.Clamp(x, contentOverflowXMin, contentOverflowXMax)) / SCROLL_RESISTANCE_COEFFICIENT;
        scrollPosition = scrollPosition with { X = x + pas };
        scrollVelocity = float.Lerp(pas / (deltaT + 1) * VELOCITY_MULTILICATOR, scrollVelocity, 0.2f);
    }

    private void Lacher()
    {
        var chemin = lastPos.X - clicPos.X;
        var longueur = MathF.Abs(chemin);
        var duree = Time.Now - startScrollTime;
        var vitesse = longueur > 0.1f && duree > 0 ? longueur / duree : 0;
        if (longueur > grandPas || (duree < bref && longueur > pichenette) || vitesse > rapide)
            ForcePage(startScrollPage - Math.Sign(chemin));
        else if (MathF.Abs(scrollVelocity) < elanMin || HorsDesVoisines) SnapToClosestElement();
    }

    private void Filer()
    {
        if (MathF.Abs(scrollVelocity) <= elanMin || HorsDesVoisines)
        {
            SnapToClosestElement();
            return;
        }

        scrollVelocity *= SCROLL_FRICTION;
        if (MathF.Abs(scrollVelocity) < elanMin) scrollVelocity = 0;
        scrollPosition = scrollPosition with { X = scrollPosition.X + scrollVelocity };
    }

    // Beyond a neighbour the closest page is that neighbour: the snap springs back to it, and tells the bar.
    private bool HorsDesVoisines => scrollPosition.X < contentOverflowXMin || scrollPosition.X > contentOverflowXMax;

    private void SnapToClosestElement()
    {
        invalidateLastPos = true;
        var ici = MathF.Abs(scrollPosition.X - Place(startScrollPage));
        var suivante = MathF.Abs(scrollPosition.X - contentOverflowXMin);
        var precedente = MathF.Abs(scrollPosition.X - contentOverflowXMax);
        ForcePage(startScrollPage + (suivante < Math.Min(ici, precedente) ? 1 : precedente < Math.Min(ici, suivante) ? -1 : 0));
    }

    private int Borner(int page) => Math.Clamp(page, 0, Math.Max(0, NbPages - 1));

    private float Place(int page) => -_pageWidth * page;
}
