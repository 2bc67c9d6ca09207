/*
 * Passes the drag callbacks on as begin, drag and end, with _dragEnded keeping begin and end
 * paired and _forceStopDrag muting a finger that has left the screen.
 */
namespace Pellomar.Game.Ui;

/// <summary>
/// Tells of sideways drags of the first finger on its element. One that leaves the screen ends there, and none begins before the next press.
/// </summary>
public sealed class ScrollRectHome : Component
{
    private const float horsEcran = 20;

    private bool _dragEnded = true;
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
        var doigt = Input.Pointer;
        if (doigt.Id > 0 || _forceStopDrag) return;

        if (doigt.Position.X < -horsEcran || doigt.Position.X > Screen.Width + horsEcran)
        {
            _forceStopDrag = true;
            Finir();
            return;
        }

        if (_dragEnded)
        {
            // Measured from the press, so slow drags add up; a screen 1000 wide asks for 5.
            if (MathF.Abs(doigt.Position.X - doigt.Start.X) < minDragDist) return;

            _dragEnded = false;
            ScrollsnapBeginDrag?.Invoke();
        }

        // The call that begins a drag also reports it.
        ScrollsnapDrag?.Invoke();
    }

    protected override void OnDragEnd()
    {
        if (Input.Pointer.Id == 0) Finir();
    }

    protected override void OnDisable() => Finir();

    private void Finir()
    {
        // Leaving the screen, lifting and disabling may all come here; only the first after a
        // begin tells the end.
        if (_dragEnded) return;

        _dragEnded = true;
        ScrollsnapEndDrag?.Invoke();
    }
}
