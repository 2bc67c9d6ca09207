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
    private const float minVelocity = 0.01f;
    private const float wheelStep = 0.6f;
    private const int none = -1, x = 0, y = 1;

    private readonly (float Min, float Max)[] bounds = new (float, float)[2];
    private List<SpriteScrollController>? LinkedScroller;
    private int axis = none;
    private bool isPressed;

    public required SceneObject ToScroll { get; set; }

    /// <summary>How far a press must move to become a drag.</summary>
    public float sensibilite { get; set; } = 0.04f;

    public bool ScrollableX { get; set; }

    public bool ScrollableY { get; set; }

    public Action<float>? OnScrollX { get; set; }

    public Action<float>? OnScrollY { get; set; }

    public event Action? StartScroll;

    public event Action? StopScroll;

    public float contentOverflowXMin => bounds[x].Min;
    public float contentOverflowXMax => bounds[x].Max;
    public float contentOverflowYMin => bounds[y].Min;
    public float contentOverflowYMax => bounds[y].Max;

    public bool isScrollingX { get => axis == x; protected set => SetScrolling(x, value); }

    public bool isScrollingY { get => axis == y; protected set => SetScrolling(y, value); }

    public bool isScrolling => axis != none;

    /// <summary>Setting it stops any movement, without raising <see cref="StopScroll"/>.</summary>
    public bool IsActive
    {
        get;
        set
        {
            field = value;
            ToScroll.KillTweens();
            Forget();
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

    /// <summary>
    /// Whether the list was pressed in the frame before. An override of <see cref="ScrollX"/> or <see cref="ScrollY"/> must set it.
    /// </summary>
    protected bool _lastIsDown { get; set; }

    /// <summary>While one of the linked scrollers moves, the others hold still.</summary>
    public void AddLinkedScroller(SpriteScrollController other)
    {
        LinkedScroller ??= [];
        if (!LinkedScroller.Contains(other)) LinkedScroller.Add(other);
    }

    public void RemoveLinkedScroller(SpriteScrollController other) => LinkedScroller?.Remove(other);

    /// <param name="preferMin">Which of the two holds when there is nothing to scroll, that is when the minimum is above the
    /// maximum.</param>
    public void SetContentOverflowX(float min, float max, bool preferMin) => SetBounds(x, min, max, preferMin);

    /// <inheritdoc cref="SetContentOverflowX"/>
    public void SetContentOverflowY(float min, float max, bool preferMin) => SetBounds(y, min, max, preferMin);

    /// <summary>0 at the upper bound, 1 at the lower one: the other way round from <see cref="SetScrollPositionX"/>.</summary>
    public float GetScrollXPosition() => GetFraction(x);

    /// <summary>0 at the upper bound, 1 at the lower one: the other way round from <see cref="SetScrollPositionY"/>.</summary>
    public float GetScrollYPosition() => GetFraction(y);

    public float GetScrollXPositionUnit() => ToScroll.X;

    public float GetScrollYPositionUnit() => ToScroll.Y;

    /// <summary>0 is the lower bound, 1 the upper one.</summary>
    public void SetScrollPositionX(float value, bool anim = false, float duree = 0.25f, Ease? easing = null) =>
        GoTo(x, GetPosition(x, value), anim, duree, easing);

    /// <summary>0 is the lower bound, 1 the upper one.</summary>
    public void SetScrollPositionY(float value, bool anim = false, float duree = 0.25f, Ease? easing = null) =>
        GoTo(y, GetPosition(y, value), anim, duree, easing);

    /// <summary>Scrolls to a place of the content, as near as its bounds allow.</summary>
    public void SetScrollPositionXUnit(float value, bool anim = false, float duree = 0.25f) => GoTo(x, value, anim, duree);

    /// <summary>Scrolls to a place of the content, as near as its bounds allow.</summary>
    public void SetScrollPositionYUnit(float value, bool anim = false, float duree = 0.25f) => GoTo(y, value, anim, duree);

    public virtual void ScrollEnd()
    {
        var wasScrolling = isScrolling;
        ToScroll.KillTweens();
        Forget();
        if (wasScrolling) StopScroll?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        if (!IsActive) return;

        // Once the list moves, the finger may leave the box.
        if (isScrolling) isDown = Input.IsDown;
        isPressed &= isDown;
        if (LinkedScroller?.Exists(static linked => linked is { IsDestroyed: false, isScrolling: true }) == true) return;

        if (isScrolling || isDown) Follow();
        else
        {
            invalidateLastPos = true;
            if (isOver && Input.Wheel != default) OnWheel(Input.Wheel);
        }

        BlockRaycast = isScrolling;
    }

    protected override void OnDisable()
    {
        Forget();
        BlockRaycast = false;
    }

    /// <summary>Ends a movement that has left the bounds, and brings the content back.</summary>
    protected void SpringToEdgeX() => SpringToEdge(x);

    /// <inheritdoc cref="SpringToEdgeX"/>
    protected void SpringToEdgeY() => SpringToEdge(y);

    /// <summary>One frame of a drag, or of the run after it.</summary>
    protected virtual void ScrollX(bool down, Vector2 deltaPosition, float deltaT) => Scroll(x, down, deltaPosition.X, deltaT);

    /// <inheritdoc cref="ScrollX"/>
    protected virtual void ScrollY(bool down, Vector2 deltaPosition, float deltaT) => Scroll(y, down, deltaPosition.Y, deltaT);

    /// <summary>The wheel is turned over the list, by this many notches.</summary>
    protected virtual void OnWheel(Vector2 steps)
    {
        ToScroll.KillTweens();
        if (ScrollableY) JumpTo(y, ClampToBounds(y, ToScroll.Y - steps.Y * wheelStep));
        else if (ScrollableX) JumpTo(x, ClampToBounds(x, ToScroll.X + (steps.Y - steps.X) * wheelStep));
    }

    private void SetScrolling(int dimension, bool scrolls)
    {
        if (scrolls) axis = dimension;
        else if (axis == dimension) axis = none;
    }

    private void Follow()
    {
        var point = LastRayPosition;
        var delta = invalidateLastPos ? default : point - lastPos;
        lastPos = point;
        invalidateLastPos = false;
        if (isDown && !isPressed) clicPos = point;
        isPressed = isDown;
        if (!isScrolling)
        {
            axis = GetDragAxis(Vector2.Abs(point - clicPos));
            if (!isScrolling) return;

            StartScroll?.Invoke();
        }

        ToScroll.KillTweens();
        if (isScrollingX) ScrollX(isDown, delta, Time.Delta);
        else if (isScrollingY) ScrollY(isDown, delta, Time.Delta);
    }

    private int GetDragAxis(Vector2 drag)
    {
        // Without linked scrollers, one that moves only one way takes slanting drags too.
        var alone = LinkedScroller is [];
        if (ScrollableX && drag.X > sensibilite && (drag.X > drag.Y || (alone && !ScrollableY))) return x;
        if (ScrollableY && drag.Y > sensibilite && (drag.Y > drag.X || (alone && !ScrollableX))) return y;
        return none;
    }

    private void Scroll(int dimension, bool down, float delta, float deltaT)
    {
        scrollPosition = ToScroll.Position;
        var place = scrollPosition[dimension];
        var before = _lastIsDown;
        _lastIsDown = down;
        if (down && before)
        {
            JumpTo(dimension, place - (place - ClampToBounds(dimension, place)) / SCROLL_RESISTANCE_COEFFICIENT + delta);
            scrollVelocity = float.Lerp(delta / (deltaT + 1) * VELOCITY_MULTILICATOR, scrollVelocity, 0.2f);
        }
        else if (down)
        {
            // The movement that began the drag is not made up for: the list would jump.
            scrollVelocity = 0;
            startScrollTime = Time.Now;
            startPosition = scrollPosition;
            JumpTo(dimension, place);
        }
        else
        {
            if (!before) scrollVelocity *= SCROLL_FRICTION;
            if (MathF.Abs(scrollVelocity) < minVelocity) ScrollEnd();
            else if (!before) JumpTo(dimension, place + scrollVelocity);
            SpringToEdge(dimension);
        }
    }

    private void SpringToEdge(int dimension)
    {
        var place = ToScroll.Position[dimension];
        if (place == ClampToBounds(dimension, place)) return;

        ScrollEnd();
        Slide(dimension, ClampToBounds(dimension, place), ELASTIC_BACK_DURATION, Ease.OutCubic);
    }

    private void Forget()
    {
        scrollVelocity = 0;
        axis = none;
        _lastIsDown = false;
        invalidateLastPos = true;
        isPressed = false;
    }

    private void SetBounds(int dimension, float min, float max, bool preferMin) =>
        bounds[dimension] = min <= max ? (min, max) : preferMin ? (min, min) : (max, max);

    private float ClampToBounds(int dimension, float place) => Math.Clamp(place, bounds[dimension].Min, bounds[dimension].Max);

    private float GetFraction(int dimension)
    {
        var (min, max) = bounds[dimension];
        return min < max ? (ToScroll.Position[dimension] - max) / (min - max) : 0;
    }

    private float GetPosition(int dimension, float fraction) =>
        float.Lerp(bounds[dimension].Min, bounds[dimension].Max, Math.Clamp(fraction, 0, 1));

    private void GoTo(int dimension, float place, bool anim, float duration, Ease? easing = null)
    {
        ScrollEnd();
        place = ClampToBounds(dimension, place);
        if (anim) Slide(dimension, place, duration, easing ?? Ease.OutQuart);
        else JumpTo(dimension, place);
    }

    private void Slide(int dimension, float place, float duration, Ease ease) =>
        _ = dimension == x ? ToScroll.MoveXTo(place, duration, ease) : ToScroll.MoveYTo(place, duration, ease);

    private void JumpTo(int dimension, float place)
    {
        if (dimension == x) ToScroll.X = place;
        else ToScroll.Y = place;
        scrollPosition = ToScroll.Position;
        (dimension == x ? OnScrollX : OnScrollY)?.Invoke(place);
    }
}
