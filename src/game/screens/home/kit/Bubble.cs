namespace Pellomar.Game.Home;

/// <summary>A cream bubble whose point, below it, is its pivot: it grows out of what it speaks of.</summary>
public sealed class Bubble : Element
{
    private const float tip = 30;

    public Bubble(float width, float height) : base("bubble")
    {
        Frame = Frames.Create("frames/tooltip", width, height).At(Align.Bottom, 0, tip);
        Size = default;
        this.With(Frame, new Image("frames/tooltip-arrow") { TakesInput = false }.At(Align.Bottom));
    }

    /// <summary>Where the content goes. Move it sideways to keep it on the screen: the point stays.</summary>
    public Image Frame { get; }
}
