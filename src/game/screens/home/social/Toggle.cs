namespace Pellomar.Game.Home.Social;

/// <summary>Two buttons of which one is chosen: that one is gold, the other violet and smaller.</summary>
public sealed class Toggle : Element
{
    private const float width = 380, recessedScale = 0.9f;

    /// <param name="onClick">Called with true for the button on the right. What is shown changes only by <see cref="Show"/>.</param>
    public Toggle(string left, string right, Action<bool> onClick) : base("toggle")
    {
        Size = new(Theme.ContentWidth, Theme.ButtonHeight);
        Left = new(left, ButtonColor.Gold, () => onClick(false), width);
        Right = new(right, ButtonColor.Gold, () => onClick(true), width);
        this.With(CreateBase(Left, -1), CreateBase(Right, 1)).Show(right: false);
    }

    public Button Left { get; }

    public Button Right { get; }

    public void Show(bool right)
    {
        ApplyLook(Left, chosen: !right);
        ApplyLook(Right, chosen: right);
    }

    // A button's own scale belongs to its press.
    private static Element CreateBase(Button button, int side) =>
        new Element("pedestal") { button }.CenteredOn(Align.Center, side * (width + Theme.BigGap) / 2);

    private static void ApplyLook(Button button, bool chosen)
    {
        button.Color = chosen ? ButtonColor.Gold : ButtonColor.Violet;
        button.Parent!.Scale = new(chosen ? 1 : recessedScale);
    }
}
