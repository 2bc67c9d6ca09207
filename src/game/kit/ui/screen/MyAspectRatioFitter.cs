namespace Pellomar.Game.Ui;

/// <summary>Keeps its element as wide as its parent is high, and in a given shape.</summary>
public sealed class MyAspectRatioFitter : Component<Element>
{
    /// <summary>The width for a height of 1.</summary>
    public float AspectRatio { get; set; } = 1;

    /// <summary>Fits the element at once, not only late in each frame.</summary>
    public void SetDirty()
    {
        var width = (Owner.Parent as Element)?.Height ?? 0;
        Owner.Size = new(width, width / AspectRatio);
    }

    protected override void OnLateUpdate() => SetDirty();
}
