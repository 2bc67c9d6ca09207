/*
 * Turns raw drag calls into begin, drag and end, in that order. OnDrag begins one once the finger
 * has moved far enough; release, leaving the screen and disabling all end it through Finish.
 */
namespace Pellomar.Game.Ui;

/// <summary>
/// Tells of sideways drags of the first finger on its element. One that leaves the screen ends there, and none begins before the next press.
/// </summary>
public sealed class ScrollRectHome : Component
{
    private const float offScreen = 20;

    private bool _dragEnded = true;
    /// <summary>
    /// Holds back a finger that left the screen, even if it comes back, until OnDragStart clears
    /// it.
    /// </summary>
    private bool _forceStopDrag;

    public Action? ScrollsnapBeginDrag { get; set; }

    public Action? ScrollsnapDrag { get; set; }

    public Action? ScrollsnapEndDrag { get; set; }

    private static float minDragDist => Screen.Width / 200;

    protected override void OnDragStart()
    {
        if (Input.Pointer.Id == 0) _forceStopDrag = false;
    }

    protected override void OnDrag()
    {
        var pointer = Input.Pointer;
        if (pointer.Id > 0 || _forceStopDrag) return;

        if (pointer.Position.X < -offScreen || pointer.Position.X > Screen.Width + offScreen)
        {
            _forceStopDrag = true;
            Finish();
            return;
        }

        if (_dragEnded)
        {
            // On a screen 1000 wide, moves under 5 begin nothing.
            if (MathF.Abs(pointer.Position.X - pointer.Start.X) < minDragDist) return;

            _dragEnded = false;
            ScrollsnapBeginDrag?.Invoke();
        }

        ScrollsnapDrag?.Invoke();
    }

    protected override void OnDragEnd()
    {
        if (Input.Pointer.Id == 0) Finish();
    }

    protected override void OnDisable() => Finish();

    private void Finish()
    {
        // No end without a begin: a mere tap stops here.
        if (_dragEnded) return;

        _dragEnded = true;
        ScrollsnapEndDrag?.Invoke();
    }
}
