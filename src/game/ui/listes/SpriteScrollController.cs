namespace Pellomar.Game.Ui;

/// <summary>
/// A list in the world: a drag on its box pulls <see cref="ToScroll"/> along one side. It runs on when let go and springs back from its
/// ends. What lies behind the box gets no clicks while it moves.
/// </summary>
public class SpriteScrollController : ClickableSprite
{
    protected const float ELASTIC_BACK_DURATION = 0.2f;
    protected const float SCROLL_RESISTANCE_COEFFICIENT = 8;
    protected const float SCROLL_FRICTION = 0.88f;
    protected const float VELOCITY_MULTILICATOR = 1.2f;
    private const float arret = 0.01f;
    private const float cran = 0.6f;
    private const int aucun = -1, x = 0, y = 1;

    private readonly (float Min, float Max)[] bornes = new (float, float)[2];
    private List<SpriteScrollController>? LinkedScroller;
    private int axe = aucun;
    private bool appuye;

    public required SceneObject ToScroll { get; set; }

    /// <summary>How far a press must move to become a drag.</summary>
    public float sensibilite { get; set; } = 0.04f;

    public bool ScrollableX { get; set; }

    public bool ScrollableY { get; set; }

    public Action<float>? OnScrollX { get; set; }

    public Action<float>? OnScrollY { get; set; }

    public event Action? StartScroll;

    public event Action? StopScroll;

    public float contentOverflowXMin => bornes[x].Min;
    public float contentOverflowXMax => bornes[x].Max;
    public float contentOverflowYMin => bornes[y].Min;
    public float contentOverflowYMax => bornes[y].Max;

    public bool isScrollingX { get => axe == x; protected set => Engager(x, value); }

    public bool isScrollingY { get => axe == y; protected set => Engager(y, value); }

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

    /// <summary>Where the content is to be in this frame.</summary>
    protected Vector2 scrollPosition { get; set; }

    /// <summary>Where the content was when the drag began, and when.</summary>
    protected Vector2 startPosition { get; set; }

    /// <inheritdoc cref="startPosition"/>
    protected float startScrollTime { get; set; }

    /// <summary>Where the latest press began, in the world.</summary>
    protected Vector2 clicPos { get; private set; }

    /// <summary>Where the pointer was last seen, in the world.</summary>
    protected Vector2 lastPos { get; private set; }

    /// <summary>The next frame counts no movement from <see cref="lastPos"/>.</summary>
    protected bool invalidateLastPos { get; set; } = true;

    /// <summary>Pressed in the step before. Whoever replaces a step keeps it true.</summary>
    protected bool _lastIsDown { get; set; }

    /// <summary>While one of the linked scrollers moves, the others hold still.</summary>
    public void AddLinkedScroller(SpriteScrollController autre)
    {
        LinkedScroller ??= [];
        if (!LinkedScroller.Contains(autre)) LinkedScroller.Add(autre);
    }

    public void RemoveLinkedScroller(SpriteScrollController autre) => LinkedScroller?.Remove(autre);

    /// <param name="preferMin">Which end remains when there is nothing to scroll: when they come in the wrong order.</param>
    public void SetContentOverflowX(float min, float max, bool preferMin) => Borner(x, min, max, preferMin);

    /// <inheritdoc cref="SetContentOverflowX"/>
    public void SetContentOverflowY(float min, float max, bool preferMin) => Borner(y, min, max, preferMin);

    /// <summary>0 at the upper bound, 1 at the lower one: the other way round from <see cref="SetScrollPositionX"/>.</summary>
    public float GetScrollXPosition() => Part(x);

    /// <summary>0 at the upper bound, 1 at the lower one: the other way round from <see cref="SetScrollPositionY"/>.</summary>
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

    public virtual void ScrollEnd()
    {
        var defilait = isScrolling;
        ToScroll.KillTweens();
        Oublier();
        if (defilait) StopScroll?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        if (!IsActive) return;

        // Once the list moves, the finger may leave the box.
        if (isScrolling) isDown = Input.IsDown;
        appuye &= isDown;
        if (LinkedScroller?.Exists(static lie => lie is { IsDestroyed: false, isScrolling: true }) == true) return;

        if (isScrolling || isDown) Suivre();
        else
        {
            invalidateLastPos = true;
            if (isOver && Input.Wheel != default) Molette(Input.Wheel);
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

    /// <inheritdoc cref="SpringToEdgeX"/>
    protected void SpringToEdgeY() => SpringToEdge(y);

    /// <summary>One frame of a drag, or of the run after it.</summary>
    protected virtual void ScrollX(bool down, Vector2 deltaPosition, float deltaT) => Defiler(x, down, deltaPosition.X, deltaT);

    /// <inheritdoc cref="ScrollX"/>
    protected virtual void ScrollY(bool down, Vector2 deltaPosition, float deltaT) => Defiler(y, down, deltaPosition.Y, deltaT);

    /// <summary>The wheel is turned over the list, by this many notches.</summary>
    protected virtual void Molette(Vector2 crans)
    {
        ToScroll.KillTweens();
        if (ScrollableY) Placer(y, Bornee(y, ToScroll.Y - crans.Y * cran));
        else if (ScrollableX) Placer(x, Bornee(x, ToScroll.X + (crans.Y - crans.X) * cran));
    }

    private void Engager(int sens, bool defile)
    {
        if (defile) axe = sens;
        else if (axe == sens) axe = aucun;
    }

    private void Suivre()
    {
        var point = LastRayPosition;
        var delta = invalidateLastPos ? default : point - lastPos;
        lastPos = point;
        invalidateLastPos = false;
        if (isDown && !appuye) clicPos = point;
        appuye = isDown;
        if (!isScrolling)
        {
            axe = SensDuGeste(Vector2.Abs(point - clicPos));
            if (!isScrolling) return;

            StartScroll?.Invoke();
        }

        ToScroll.KillTweens();
        if (isScrollingX) ScrollX(isDown, delta, Time.Delta);
        else if (isScrollingY) ScrollY(isDown, delta, Time.Delta);
    }

    private int SensDuGeste(Vector2 chemin)
    {
        // Without linked scrollers, one that moves only one way takes slanting drags too.
        var seul = LinkedScroller is [];
        if (ScrollableX && chemin.X > sensibilite && (chemin.X > chemin.Y || (seul && !ScrollableY))) return x;
        if (ScrollableY && chemin.Y > sensibilite && (chemin.Y > chemin.X || (seul && !ScrollableX))) return y;
        return aucun;
    }

    private void Defiler(int sens, bool down, float delta, float deltaT)
    {
        scrollPosition = ToScroll.Position;
        var place = scrollPosition[sens];
        var avant = _lastIsDown;
        _lastIsDown = down;
        if (down && avant)
        {
            Placer(sens, place - (place - Bornee(sens, place)) / SCROLL_RESISTANCE_COEFFICIENT + delta);
            scrollVelocity = float.Lerp(delta / (deltaT + 1) * VELOCITY_MULTILICATOR, scrollVelocity, 0.2f);
        }
        else if (down)
        {
            // The movement that began the drag is not made up for: the list would jump.
            scrollVelocity = 0;
            startScrollTime = Time.Now;
            startPosition = scrollPosition;
            Placer(sens, place);
        }
        else
        {
            if (!avant) scrollVelocity *= SCROLL_FRICTION;
            if (MathF.Abs(scrollVelocity) < arret) ScrollEnd();
            else if (!avant) Placer(sens, place + scrollVelocity);
            SpringToEdge(sens);
        }
    }

    private void SpringToEdge(int sens)
    {
        var place = ToScroll.Position[sens];
        if (place == Bornee(sens, place)) return;

        ScrollEnd();
        Glisser(sens, Bornee(sens, place), ELASTIC_BACK_DURATION, Ease.OutCubic);
    }

    private void Oublier()
    {
        scrollVelocity = 0;
        axe = aucun;
        _lastIsDown = false;
        invalidateLastPos = true;
        appuye = false;
    }

    private void Borner(int sens, float min, float max, bool preferMin) =>
        bornes[sens] = min <= max ? (min, max) : preferMin ? (min, min) : (max, max);

    private float Bornee(int sens, float place) => Math.Clamp(place, bornes[sens].Min, bornes[sens].Max);

    private float Part(int sens)
    {
        var (min, max) = bornes[sens];
        return min < max ? (ToScroll.Position[sens] - max) / (min - max) : 0;
    }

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
        scrollPosition = ToScroll.Position;
        (sens == x ? OnScrollX : OnScrollY)?.Invoke(place);
    }
}
