namespace Pellomar.Game.Ui;

/// <summary>A page that scrolls up and down inside a pager, to which it leaves sideways drags.</summary>
public sealed class ScrollRectHomeVertical(Element content) : ScrollView(content, name: "page")
{
    public float _AnimTime { get; set; } = 0.15f;

    public void CenterOnItem(Element target) => CenterOn(target, _AnimTime);

    public void ScrollToY(float position) => GlideTo(position, _AnimTime);
}
