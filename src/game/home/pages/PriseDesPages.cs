namespace Pellomar.Game.Home;

/// <summary>Hands the pages' scroller the sideways drags that nothing on a page has taken. Such a drag clicks nothing.</summary>
internal sealed class PriseDesPages(HomeSnapScroll scrollsnap) : Component
{
    private bool tient;
    private bool commence;

    protected override void OnDragStart()
    {
        var chemin = Vector2.Abs(Input.Pointer.Position - Input.Pointer.Start);
        tient = commence = scrollsnap.Enabled && Input.Pointer.Id == 0 && chemin.X > chemin.Y;
        if (!tient) Input.PassDrag();
    }

    protected override void OnUpdate()
    {
        if (!tient) return;

        // The scroller learns where the press began first: a flick is measured from there.
        var point = commence ? Input.Pointer.Start : Input.Position;
        tient = Input.IsDown;
        scrollsnap.Raycasted(scrollsnap.Owner.FromScreen(point), tient, canceled: false, actionDown: commence);
        commence = false;
    }
}
