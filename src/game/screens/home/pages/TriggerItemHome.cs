using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>Keeps a page's content alive only while the page is on the screen, or sliding in.</summary>
public sealed class TriggerItemHome : TriggerItem3D
{
    public required AbsPageHomeSprite page { get; init; }

    protected override void Active()
    {
        var wasAsleep = !ChildItem.Active;
        base.Active();
        if (wasAsleep) page.OnActive();
    }

    protected override void Desactive()
    {
        if (ChildItem.Active) page.OnDesactive();
        base.Desactive();
    }
}
