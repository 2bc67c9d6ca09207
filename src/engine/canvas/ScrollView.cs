using System.Numerics;

namespace Pellomar.Engine;

/// <summary>
/// Shows a part of something larger, which the pointer or the wheel scrolls. It runs on when let go, and springs back from its ends. A drag
/// in a direction that it doesn't scroll goes to the object around it.
/// </summary>
public class ScrollView : Element
{
    private const float keptAfterASecond = 0.135f;
    private const float springBack = 0.1f;
    private const float slowest = 5;

    private Vector2 grip;
    private bool held;

    public ScrollView(Element content, bool horizontal = false, bool vertical = true, string name = "ScrollView") : base(name)
    {
        Horizontal = horizontal;
        Vertical = vertical;
        Content = content;
        Anchors anchors = (horizontal, vertical) switch
        {
            (false, true) => Anchors.AlongTop,
            (true, false) => Anchors.AlongLeft,
            _ => Align.TopLeft,
        };
        content.Anchors = anchors;
        content.Pivot = new(horizontal ? 0 : 0.5f, vertical ? 1 : 0.5f);
        Add(content);
        Add(new Mask());
        Add(new InputHandler());
        TakesInput = true;
    }

    public Element Content { get; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; }

    /// <summary>Can be pulled a little beyond its ends; otherwise it stops there.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>How far one notch of the wheel moves it.</summary>
    public float WheelStep { get; set; } = 60;

    /// <summary>Neither pointer nor wheel moves it; a drag goes to the object around it.</summary>
    public bool IsLocked { get; set; }

    /// <summary>Units a second, the way the content moves.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Called after each move.</summary>
    public Action? Moved { get; set; }

    public bool IsHeld => held;

    /// <summary>How far it can be scrolled, to the right and down.</summary>
    public Vector2 Range => Vector2.Max(default, Content.Size - Size) * Sides;

    /// <summary>How far it has been scrolled, from 0 to <see cref="Range"/>.</summary>
    public Vector2 Offset
    {
        get => Content.Position * new Vector2(-1, 1);
        set
        {
            var place = value * new Vector2(-1, 1);
            if (place == Content.Position) return;

            Content.Position = place;
            Moved?.Invoke();
        }
    }

    /// <summary>How far it has been scrolled, from (0, 0), left and bottom, to (1, 1), right and top.</summary>
    public Vector2 Share
    {
        get
        {
            var (offset, range) = (Offset, Range);
            return new(range.X > 0 ? offset.X / range.X : 0, range.Y > 0 ? 1 - offset.Y / range.Y : 1);
        }
        set => Offset = new Vector2(value.X, 1 - value.Y) * Range;
    }

    /// <summary>Moves so far that an element somewhere in the content comes to the middle, as near as the ends allow.</summary>
    public Motion CenterOn(Element item, float duration = 0.15f)
    {
        var away = ToLocal(item.Center) - ToLocal(Center);
        return GlideTo(Offset + away * new Vector2(1, -1) * Sides, duration);
    }

    /// <summary>Moves to an <see cref="Offset"/>, as near as the ends allow. A drag or the wheel takes over from it.</summary>
    public Motion GlideTo(Vector2 offset, float duration = 0.15f, Ease ease = default)
    {
        Velocity = default;
        Content.KillTweens();
        return Content.MoveTo(Vector2.Clamp(offset, default, Range) * new Vector2(-1, 1), duration, ease).OnStep(() => Moved?.Invoke());
    }

    private Vector2 Sides => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    // A press stops the content while it still runs, whatever is hit inside it.
    private void Stop()
    {
        if (Input.Pointer.Phase == PointerPhase.Began) Velocity = default;
    }

    private void Take()
    {
        var way = Vector2.Abs(Input.Pointer.Position - Input.Pointer.Start);
        if (IsLocked || (!Horizontal && way.X > way.Y) || (!Vertical && way.Y > way.X))
        {
            Input.PassDrag();
            return;
        }

        held = true;
        grip = FromScreen(Input.Pointer.Position) - Content.Position;
        Content.KillTweens();
    }

    private void Pull()
    {
        if (IsLocked) return;

        var before = Offset;
        var wanted = (FromScreen(Input.Pointer.Position) - grip) * new Vector2(-1, 1) * Sides + before * (Vector2.One - Sides);
        var inside = Vector2.Clamp(wanted, default, Range);
        // The farther beyond the end, the harder it pulls.
        var beyond = wanted - inside;
        Offset = IsElastic ? inside + beyond / (Vector2.One + Vector2.Abs(beyond) / (Size / 2)) / 2 : inside;
        Velocity = Vector2.Lerp(Velocity, (Offset - before) * new Vector2(-1, 1) / Time.UnscaledDelta, 0.5f);
    }

    private void RunOn()
    {
        if (held)
        {
            if (Input.Pointer.Delta == default) Velocity *= 0.5f;
            return;
        }

        var (offset, range) = (Offset, Range);
        var inside = Vector2.Clamp(offset, default, range);
        if (offset != inside)
        {
            var back = Vector2.Lerp(offset, inside, 1 - MathF.Pow(0.001f, Time.UnscaledDelta / springBack / 3));
            Offset = Vector2.Distance(back, inside) < 0.5f ? inside : back;
            Velocity = default;
        }
        else if (Velocity != default)
        {
            Velocity = Velocity.Length() < slowest ? default : Velocity * MathF.Pow(keptAfterASecond, Time.UnscaledDelta);
            offset += Velocity * new Vector2(-1, 1) * Time.UnscaledDelta * Sides;
            Offset = IsElastic ? offset : Vector2.Clamp(offset, default, range);
        }
    }

    private void Turn()
    {
        if (IsLocked) return;

        var notches = Vertical ? Input.Wheel * new Vector2(1, -1) : new(Input.Wheel.X - Input.Wheel.Y, 0);
        Velocity = default;
        Content.KillTweens();
        Offset = Vector2.Clamp(Offset + notches * WheelStep * Sides, default, Range);
    }

    private sealed class InputHandler : Component<ScrollView>
    {
        protected internal override void OnLateUpdate() => Owner.RunOn();
        protected internal override void OnPointerOver() => Owner.Stop();
        protected internal override void OnDragStart() => Owner.Take();
        protected internal override void OnDrag() => Owner.Pull();
        protected internal override void OnDragEnd() => Owner.held = false;
        protected internal override void OnScroll() => Owner.Turn();
        protected override void OnDisable() => Owner.held = false;
    }
}
