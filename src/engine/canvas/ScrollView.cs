using System.Numerics;

namespace Pellomar.Engine;

/// <summary>
/// Shows a part of something higher, which the pointer or the wheel scrolls. It runs on when let go, and springs back from its ends. A
/// sideways drag goes to the object around it.
/// </summary>
public class ScrollView : Element
{
    private const float keptAfterASecond = 0.135f;
    private const float springBack = 0.1f;
    private const float slowest = 5;

    private float grip;
    private bool held;

    public ScrollView(Element content, string name = "ScrollView") : base(name)
    {
        Content = content;
        content.Anchors = Anchors.AlongTop;
        content.Pivot = Align.Top;
        Add(content);
        Add(new Mask());
        Add(new InputHandler());
        TakesInput = true;
    }

    public Element Content { get; }

    /// <summary>Can be pulled a little beyond its ends; otherwise it stops there.</summary>
    public bool IsElastic { get; set; } = true;

    /// <summary>How far one notch of the wheel moves it.</summary>
    public float WheelStep { get; set; } = 60;

    /// <summary>Neither pointer nor wheel moves it; a drag goes to the object around it.</summary>
    public bool IsLocked { get; set; }

    /// <summary>Units a second, up.</summary>
    public float Velocity { get; set; }

    /// <summary>Called after each move.</summary>
    public Action? Moved { get; set; }

    public bool IsHeld => held;

    /// <summary>How far down it can be scrolled.</summary>
    public float Range => MathF.Max(0, Content.Height - Height);

    /// <summary>How far down it has been scrolled, from 0 to <see cref="Range"/>.</summary>
    public float Offset
    {
        get => Content.Y;
        set
        {
            if (value == Content.Y) return;

            Content.Y = value;
            Moved?.Invoke();
        }
    }

    /// <summary>Moves so far that an element somewhere in the content comes to the middle, as near as the ends allow.</summary>
    public Motion CenterOn(Element item, float duration = 0.15f) =>
        GlideTo(Offset - (ToLocal(item.Center).Y - ToLocal(Center).Y), duration);

    /// <summary>Moves to an <see cref="Offset"/>, as near as the ends allow. A drag or the wheel takes over from it.</summary>
    public Motion GlideTo(float offset, float duration = 0.15f, Ease ease = default)
    {
        Velocity = 0;
        Content.KillTweens();
        return Content.MoveYTo(Math.Clamp(offset, 0, Range), duration, ease).OnStep(() => Moved?.Invoke());
    }

    // A press stops the content while it still runs, whatever is hit inside it.
    private void Stop()
    {
        if (Input.Pointer.Phase == PointerPhase.Began) Velocity = 0;
    }

    private void Take()
    {
        var way = Vector2.Abs(Input.Pointer.Position - Input.Pointer.Start);
        if (IsLocked || way.X > way.Y)
        {
            Input.PassDrag();
            return;
        }

        held = true;
        grip = FromScreen(Input.Pointer.Position).Y - Content.Y;
        Content.KillTweens();
    }

    private void Pull()
    {
        if (IsLocked) return;

        var before = Offset;
        var wanted = FromScreen(Input.Pointer.Position).Y - grip;
        var inside = Math.Clamp(wanted, 0, Range);
        // The farther beyond the end, the harder it pulls.
        var beyond = wanted - inside;
        Offset = IsElastic ? inside + beyond / (1 + MathF.Abs(beyond) / (Height / 2)) / 2 : inside;
        Velocity = float.Lerp(Velocity, (Offset - before) / Time.UnscaledDelta, 0.5f);
    }

    private void RunOn()
    {
        if (held)
        {
            if (Input.Pointer.Delta == default) Velocity *= 0.5f;
            return;
        }

        var (offset, range) = (Offset, Range);
        var inside = Math.Clamp(offset, 0, range);
        if (offset != inside)
        {
            var back = float.Lerp(offset, inside, 1 - MathF.Pow(0.001f, Time.UnscaledDelta / springBack / 3));
            Offset = MathF.Abs(back - inside) < 0.5f ? inside : back;
            Velocity = 0;
        }
        else if (Velocity != 0)
        {
            Velocity = MathF.Abs(Velocity) < slowest ? 0 : Velocity * MathF.Pow(keptAfterASecond, Time.UnscaledDelta);
            offset += Velocity * Time.UnscaledDelta;
            Offset = IsElastic ? offset : Math.Clamp(offset, 0, range);
        }
    }

    private void Turn()
    {
        if (IsLocked) return;

        Velocity = 0;
        Content.KillTweens();
        Offset = Math.Clamp(Offset - Input.Wheel.Y * WheelStep, 0, Range);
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
