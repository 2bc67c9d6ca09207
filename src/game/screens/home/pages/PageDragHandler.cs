namespace Pellomar.Game.Home;

/// <summary>Hands the pages' scroller the sideways drags that nothing on a page has taken. Such a drag clicks nothing.</summary>
internal sealed class PageDragHandler(HomeSnapScroll scrollsnap) : Component
{
    private bool isHolding;
    private bool isStarting;

    protected override void OnDragStart()
    {
        var drag = Vector2.Abs(Input.Pointer.Position - Input.Pointer.Start);
        isHolding = isStarting = scrollsnap.Enabled && Input.Pointer.Id == 0 && drag.X > drag.Y;
        if (!isHolding) Input.PassDrag();
    }

    protected override void OnUpdate()
    {
        if (!isHolding) return;

        // The scroller learns where the press began first: a flick is measured from there.
        var point = isStarting ? Input.Pointer.Start : Input.Position;
        isHolding = Input.IsDown;
        scrollsnap.Raycasted(scrollsnap.Owner.FromScreen(point), isHolding, canceled: false, actionDown: isStarting);
        isStarting = false;
    }
}
