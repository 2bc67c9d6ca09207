namespace Pellomar.Game.Ui;

/// <summary>Knows a swipe to one side from a drag: long, level, and inside its element from beginning to end.</summary>
public sealed class SwipeDetector : Component
{
    private const float minLength = 100, maxDrift = 20;

    private bool IsOver;

    public event Action? onSwipeRight;

    public event Action? onSwipeLeft;

    protected override void OnPointerDown() => IsOver = true;

    protected override void OnPointerExit() => IsOver = false;

    protected override void OnPointerUp()
    {
        var drag = (Input.Pointer.Position - Input.Pointer.Start) * Canvas.Reference.X / Screen.Width;
        if (!IsOver || MathF.Abs(drag.X) <= minLength || MathF.Abs(drag.Y) > maxDrift) return;

        (drag.X > 0 ? onSwipeRight : onSwipeLeft)?.Invoke();
    }
}
