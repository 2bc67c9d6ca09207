/*
 * Joins a sliced frame, a label with the name and a private component that turns OnClick into a
 * call of the given action; callers choose the width, the height stays 64.
 */
namespace Pellomar.Gallery;

/// <summary>A name to click in a list.</summary>
internal sealed class Card : Image
{
    public Card(string name, Action chosen, float width = 366) : base("ui/frame-cream", name)
    {
        Fill = Fill.Sliced;
        Size = new(width, 64);
        Add(new Label(name, 26) { Style = TextStyle.Plain with { Color = new(0xff5a2d0c) }, MinFontSize = 12 }.FillParent(20, 4, 20, 4));
        Add(new Click(chosen));
    }

    private sealed class Click(Action chosen) : Component
    {
        protected override void OnClick() => chosen();
    }
}
