namespace Pellomar.Game.Ui;

/// <summary>
/// A list in the world: a drag on its box pulls <see cref="ToScroll"/> along one side. It runs on when let go and springs back from its
/// ends. What lies behind the box gets no clicks while it moves.
/// </summary>
public class SpriteScrollController : ClickableSprite
{
    private const float ELASTIC_BACK_DURATION = 0.2f;
    private const float SCROLL_RESISTANCE_COEFFICIENT = 8;
    private const float SCROLL_FRICTION = 0.88f;
    private const float VELOCITY_MULTILICATOR = 1.2f;
    private const float sensibilite = 0.04f;
    private const float arret = 0.01f;
    private const float cran = 0.6f;
    private const int aucun = -1, x = 0, y = 1;

    private readonly (float Min, float Max)[] bornes = new (float, float)[2];
    private readonly List<SpriteScrollController> LinkedScroller = [];
    private int axe = aucun;
    private bool lastIsDown;
    private Vector2? clicPos;
    private Vector2? lastPos;

    public required SceneObject ToScroll { get; init; }

    public bool ScrollableX { get; set; }

    public bool ScrollableY { get; set; }

    public Action<float>? OnScrollX { get; set; }

    public Action<float>? OnScrollY { get; set; }

    public event Action? StartScroll;

    public event Action? StopScroll;

    public bool isScrollingX => axe == x;

    public bool isScrollingY => axe == y;

    public bool isScrolling => axe != aucun;

    /// <summary>Setting it stops any movement, without a word.</summary>
    public bool IsActive
    {
        get;
        set
        {
            field = value;
            ToScroll.KillTweens();
            Oublier();
        }
    } = true;

    /// <summary>Units a frame.</summary>
    protected float scrollVelocity { get; set; }

    /// <summary>While one of the linked scrollers moves, the others hold still.</summary>
    public void AddLinkedScroller(SpriteScrollController autre)
    {
        if (!LinkedScroller.Contains(autre)) LinkedScroller.Add(autre);
    }

    public void RemoveLinkedScroller(SpriteScrollController autre) => LinkedScroller.Remove(autre);

    /// <param name="preferMin">Which end remains when there is nothing to scroll: when they come in the wrong order.</param>
    public void SetContentOverflowX(float min, float max, bool preferMin) => Borner(x, min, max, preferMin);

    /// <inheritdoc cref="SetContentOverflowX"/>
    public void SetContentOverflowY(float min, float max, bool preferMin) => Borner(y, min, max, preferMin);

    /// <summary>0 at the upper bound, 1 at the lower one: the other way round than <see cref="SetScrollPositionX"/>.</summary>
    public float GetScrollXPosition() => Part(x);

    /// <summary>0 at the upper bound, 1 at the lower one: the other way round than <see cref="SetScrollPositionY"/>.</summary>
    public float GetScrollYPosition() => Part(y);

    public float GetScrollXPositionUnit() => ToScroll.X;

    public float GetScrollYPositionUnit() => ToScroll.Y;

    /// <summary>0 is the lower bound, 1 the upper one.</summary>
    public void SetScrollPositionX(float value, bool anim = false, float duree = 0.25f, Ease? easing = null) =>
        Aller(x, Place(x, value), anim, duree, easing);

    /// <summary>0 is the lower bound, 1 the upper one.</summary>
    public void SetScrollPositionY(float value, bool anim = false, float duree = 0.25f, Ease? easing = null) =>
        Aller(y, Place(y, value), anim, duree, easing);

    /// <summary>To a place of the content, as near as its bounds allow.</summary>
    public void SetScrollPositionXUnit(float value, bool anim = false, float duree = 0.25f) => Aller(x, value, anim, duree);

    /// <summary>To a place of the content, as near as its bounds allow.</summary>
    public void SetScrollPositionYUnit(float value, bool anim = false, float duree = 0.25f) => Aller(y, value, anim, duree);

    public void ScrollEnd()
    {
        var defilait = isScrolling;
        ToScroll.KillTweens();
        Oublier();
        if (defilait) StopScroll?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        if (!IsActive) return;

        // Once it moves, the finger may leave the box.
        if (isScrolling) isDown = Input.IsDown;
        if (!isDown) clicPos = null;
        foreach (var lie in LinkedScroller)
            if (lie is { IsDestroyed: false, isScrolling: true }) return;

        if (isScrolling || isDown) Suivre();
        else
        {
            lastPos = null;
            if (isOver && Input.Wheel != default) Tourner();
        }

        BlockRaycast = isScrolling;
    }

    protected override void OnDisable()
    {
        Oublier();
        BlockRaycast = false;
    }

    /// <summary>Ends a movement that has left the bounds, and brings the content back.</summary>
    protected void SpringToEdgeX() => SpringToEdge(x);

    protected virtual void ScrollX(bool down, Vector2 delta) => Defiler(x, down, delta.X);

    protected virtual void ScrollY(bool down, Vector2 delta) => Defiler(y, down, delta.Y);

    private void Suivre()
    {
        var point = LastRayPosition;
        var delta = point - (lastPos ?? point);
        lastPos = point;
        if (!isScrolling)
        {
            clicPos ??= point;
            var chemin = Vector2.Abs(point - clicPos.Value);
            if (ScrollableX && chemin.X > MathF.Max(chemin.Y, sensibilite)) axe = x;
            else if (ScrollableY && chemin.Y > MathF.Max(chemin.X, sensibilite)) axe = y;
            else return;

            StartScroll?.Invoke();
        }

        ToScroll.KillTweens();
        if (isScrollingX) ScrollX(isDown, delta);
        else ScrollY(isDown, delta);
        lastIsDown = isDown;
    }

    private void Defiler(int sens, bool down, float delta)
    {
        var place = ToScroll.Position[sens];
        if (down)
        {
            // The movement that began the drag is not made up for: the list would jump.
            if (!lastIsDown)
            {
                scrollVelocity = 0;
                return;
            }

            Placer(sens, place - (place - Bornee(sens, place)) / SCROLL_RESISTANCE_COEFFICIENT + delta);
            scrollVelocity = float.Lerp(delta * VELOCITY_MULTILICATOR, scrollVelocity, 0.2f);
            return;
        }

        if (!lastIsDown) scrollVelocity *= SCROLL_FRICTION;
        if (MathF.Abs(scrollVelocity) < arret) ScrollEnd();
        else if (!lastIsDown) Placer(sens, place + scrollVelocity);

        SpringToEdge(sens);
    }

    private void SpringToEdge(int sens)
    {
        var place = ToScroll.Position[sens];
        if (place == Bornee(sens, place)) return;

        ScrollEnd();
        Glisser(sens, Bornee(sens, place), ELASTIC_BACK_DURATION, Ease.OutCubic);
    }

    private void Tourner()
    {
        if (ScrollableY) Placer(y, Bornee(y, ToScroll.Y - Input.Wheel.Y * cran));
        else Placer(x, Bornee(x, ToScroll.X + (Input.Wheel.Y - Input.Wheel.X) * cran));
    }

    private void Oublier()
    {
        scrollVelocity = 0;
        axe = aucun;
        lastIsDown = false;
        lastPos = null;
        clicPos = null;
    }

    private void Borner(int sens, float min, float max, bool preferMin) =>
        bornes[sens] = min <= max ? (min, max) : preferMin ? (min, min) : (max, max);

    private float Bornee(int sens, float place) => Math.Clamp(place, bornes[sens].Min, bornes[sens].Max);

    private float Part(int sens) => bornes[sens] is var (min, max) && min < max ? (ToScroll.Position[sens] - max) / (min - max) : 0;

    private float Place(int sens, float part) => float.Lerp(bornes[sens].Min, bornes[sens].Max, Math.Clamp(part, 0, 1));

    private void Aller(int sens, float place, bool anim, float duree, Ease? easing = null)
    {
        ScrollEnd();
        place = Bornee(sens, place);
        if (anim) Glisser(sens, place, duree, easing ?? Ease.OutQuart);
        else Placer(sens, place);
    }

    private void Glisser(int sens, float place, float duree, Ease ease) =>
        _ = sens == x ? ToScroll.MoveXTo(place, duree, ease) : ToScroll.MoveYTo(place, duree, ease);

    private void Placer(int sens, float place)
    {
        if (sens == x) ToScroll.X = place;
        else ToScroll.Y = place;
        (sens == x ? OnScrollX : OnScrollY)?.Invoke(place);
    }
}
