namespace Pellomar.Game;

/// <summary>Knows a swipe to one side from a drag: long, level, and inside its element from beginning to end.</summary>
public sealed class SwipeDetector : Component
{
    private const float longueur = 100, ecart = 20;

    private bool dedans;

    public event Action? OnSwipeRight;

    public event Action? OnSwipeLeft;

    protected override void OnPointerDown() => dedans = true;

    protected override void OnPointerExit() => dedans = false;

    protected override void OnPointerUp()
    {
        var chemin = (Input.Pointer.Position - Input.Pointer.Start) * Canvas.Reference.X / Screen.Width;
        if (!dedans || MathF.Abs(chemin.X) <= longueur || MathF.Abs(chemin.Y) > ecart) return;

        (chemin.X > 0 ? OnSwipeRight : OnSwipeLeft)?.Invoke();
    }
}
