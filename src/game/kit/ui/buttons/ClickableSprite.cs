using Pellomar.Game.Util;

namespace Pellomar.Game.Ui;

/// <summary>
/// Something in the world that the pointer can touch; its object needs a <see cref="Collider"/>. <see cref="MyClickRaycaster"/> reports
/// to it in every frame in which the pointer is on it, and it makes steps of that: enter, exit, down, up and click.
/// </summary>
public class ClickableSprite : Component
{
    private const float maxClickDistance = 0.2f;

    // Always the same delegate: the timer recognises a call by it, and would not find one made anew.
    private readonly Action leave;
    private Vector2 press;

    public ClickableSprite() => leave = () => DoGestionRaycast(over: false, down: false, actionDown: false);

    /// <summary>Hides what lies behind it from the pointer.</summary>
    public bool BlockRaycast { get; set; }

    /// <summary>Every step goes to the log.</summary>
    public bool log { get; set; }

    public bool isOver { get; private set; }

    public bool isDown { get; protected set; }

    /// <summary>Where the pointer last was on it, in the world.</summary>
    public Vector2 LastRayPosition { get; private set; }

    /// <summary>On an element without a collider the canvas tells the steps itself, in the order of drawing.</summary>
    protected override bool HearsPointer => Owner is Element && Get<Collider>() is null;

    protected sealed override void OnClick() => OnPointerClick();

    /// <summary>Pressed and let go at nearly the same point.</summary>
    protected virtual void OnPointerClick() { }

    protected override void OnDestroy() => SetTimeout.Remove(leave);

    public bool Raycasted(Vector2 point, bool down, bool canceled, bool actionDown)
    {
        LastRayPosition = point;
        DoGestionRaycast(!canceled, down, actionDown);
        // Each report starts this delay anew. It runs out once the pointer has left, or clicks are blocked.
        if (!IsDestroyed) SetTimeout.Add(leave, 0, minFrames: 2);
        return BlockRaycast;
    }

    private void DoGestionRaycast(bool over, bool down, bool actionDown)
    {
        var (wasOver, wasDown) = (isOver, isDown);
        isOver = over;
        isDown = over && down;
        if (log) Logger.LogError(Owner, $"DoGestionRaycast :: wasOver:{wasOver} isOver:{isOver} wasDown:{wasDown} isDown:{isDown}");
        if (over && !wasOver) OnPointerEnter();
        else if (wasOver && !over) OnPointerExit();
        if (!isOver || IsDestroyed) return;

        if (isDown && !wasDown && actionDown)
        {
            press = LastRayPosition;
            OnPointerDown();
        }
        else if (wasDown && !isDown)
        {
            OnPointerUp();
            if (Vector2.Distance(press, LastRayPosition) < maxClickDistance) OnPointerClick();
            // A press that begins elsewhere and ends here is not a click.
            press = new(float.NaN);
        }
    }
}
