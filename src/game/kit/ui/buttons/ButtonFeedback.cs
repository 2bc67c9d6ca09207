using SkiaSharp;

namespace Pellomar.Game.Ui;

/// <summary>
/// How a button feels: it grows under the pointer, shrinks and darkens when pressed, springs back, and beats to be noticed. A scale or a
/// tint that somebody else gives its object meanwhile is left alone.
/// </summary>
public sealed class ButtonFeedback(Component button)
{
    private static readonly SKColor shadow = Palette.LilacGray;

    private Motion? motion;
    private (SKColor Before, SKColor Pressed)? tint;
    private bool isBeating;

    /// <summary>The scale at rest; all others are shares of it.</summary>
    public Vector2 Rest { get; set; } = Vector2.One;

    public float HoverScale { get; set; } = 1.02f;

    public float PressScale { get; set; } = 0.98f;

    public Beat Beat { get; } = new();

    /// <summary>While false it neither reacts to the pointer nor beats.</summary>
    public bool IsActive
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            if (button.Running && (isBeating || motion is { IsDone: false })) Release();
        }
    } = true;

    private SceneObject Target => button.Owner;

    public void Hover()
    {
        if (IsActive) GoTo(HoverScale, 0.1f, Ease.OutCubic).Unscaled();
    }

    public void Press()
    {
        if (!IsActive) return;

        GoTo(PressScale, 0.04f, Ease.OutQuad).Unscaled();
        ClearTint();
        var before = Target.Look.Tint;
        Target.Look.Tint = new(Blend(before.Red, shadow.Red), Blend(before.Green, shadow.Green), Blend(before.Blue, shadow.Blue), before.Alpha);
        tint = (before, Target.Look.Tint);
    }

    public void Release()
    {
        ClearTint();
        if (IsActive && isBeating && button.Running) Pulse();
        else GoTo(1, 0.25f, Ease.OutBackBy(3)).Unscaled();
    }

    /// <summary>Beats from now on, whenever it is there and left alone.</summary>
    public void StartBeat()
    {
        isBeating = true;
        Resume();
    }

    public void StopBeat()
    {
        isBeating = false;
        if (button.Running) ResetScale();
    }

    /// <summary>Goes on with the beat that <see cref="StartBeat"/> has begun: for a button that appears.</summary>
    public void Resume()
    {
        if (isBeating && button.Running) Release();
    }

    /// <summary>Sets the button to its scale at rest, at once.</summary>
    public void ResetScale()
    {
        Interrupt();
        Target.Scale = Rest;
        Resume();
    }

    /// <summary>For a button that disappears: what it has begun is undone.</summary>
    public void Halt()
    {
        ClearTint();
        if (isBeating || motion is { IsDone: false } || Target.Scale == Rest * HoverScale || Target.Scale == Rest * PressScale) Target.Scale = Rest;
        Interrupt();
    }

    private static byte Blend(byte a, byte b) => (byte)(a * b / byte.MaxValue);

    // One motion for all beats, so that a button that waits makes no garbage.
    private void Pulse()
    {
        Interrupt();
        var period = Beat.InDelay + Beat.OutDelay;
        var start = Target.Scale;
        var lastScale = start;
        var isRising = false;
        motion = Tween.Number(0, period, period, Advance, Ease.Linear, button).Loop();

        void Advance(float moment)
        {
            if (isRising != moment > Beat.InDelay)
            {
                isRising = !isRising;
                start = lastScale = Target.Scale;
            }

            var progress = isRising ? (moment - Beat.InDelay) / Beat.InTime : moment / Beat.OutTime;
            var goal = Rest * (isRising ? Beat.Peak : 1);
            if (Target.Scale == lastScale) Target.Scale = lastScale = Vector2.Lerp(start, goal, Ease.OutBack[Math.Min(1, progress)]);
        }
    }

    private void ClearTint()
    {
        if (tint is var (before, pressed) && Target.Look.Tint == pressed) Target.Look.Tint = before;
        tint = null;
    }

    private void Interrupt() => motion?.Kill();

    private Motion GoTo(float size, float duration, Ease ease)
    {
        Interrupt();
        var start = Target.Scale;
        var lastScale = start;
        return motion = Tween.Number(0, 1, duration, Advance, ease, Target);

        void Advance(float progress)
        {
            if (Target.Scale != lastScale) motion!.Kill();
            else Target.Scale = lastScale = Vector2.Lerp(start, Rest * size, progress);
        }
    }
}

/// <summary>The beat of a button, in seconds. Each delay counts from the start of one step to the start of the other.</summary>
public sealed class Beat
{
    /// <summary>Its height, as a share of the scale at rest.</summary>
    public float Peak { get; set; } = 1.02f;

    public float InDelay { get; set; } = 0.2f;

    public float OutDelay { get; set; } = 0.2f;

    public float InTime { get; set; } = 0.2f;

    public float OutTime { get; set; } = 0.2f;
}
