namespace Pellomar.Game.Ui;

/// <summary>Knows a swipe to one side from a drag: long, level, and inside its element from beginning to end.</summary>
public sealed class SwipeDetector : Component
{
    private const float longueur = 100, ecart = 20;

    private bool IsOver;

    public event Action? onSwipeRight;

    public event Action? onSwipeLeft;

    protected override void OnPointerDown() => IsOver = true;

    protected override void OnPointerExit() => IsOver = false;

    protected override void OnPointerUp()
    {
        var chemin = (Input.Pointer.Position - Input.Pointer.Start) * Canvas.Reference.X / Screen.Width;
        if (!IsOver || MathF.Abs(chemin.X) <= longueur || MathF.Abs(chemin.Y) > ecart) return;

        (chemin.X > 0 ? onSwipeRight : onSwipeLeft)?.Invoke();
    }
}
