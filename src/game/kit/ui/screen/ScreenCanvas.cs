namespace Pellomar.Game.Ui;

public static class ScreenCanvas
{
    /// <summary>A canvas 768 wide that covers the game's picture, and not the bars beside it.</summary>
    public static Canvas Create(string name, int order) =>
        new(name, order) { Match = 0, AspectRatios = (AspectUtility.minAspectRatio, AspectUtility.maxAspectRatio) };

    /// <summary>A canvas 768 wide that covers the game's picture, with the component that fills it.</summary>
    public static Canvas Create(string name, int order, Component component)
    {
        var canvas = Create(name, order);
        canvas.Add(component);
        return canvas;
    }

    /// <summary>Paints the bars, where the screen has any, over what reaches beyond the canvas. To be called when it is filled.</summary>
    public static Canvas WithBars(this Canvas canvas)
    {
        if (AspectUtility.GameRatio == Screen.Aspect) return canvas;

        Vector2[] edges = Screen.Aspect > AspectUtility.GameRatio ? [Align.Left, Align.Right] : [Align.Top, Align.Bottom];
        var size = Screen.Size / canvas.ScreenScale;
        foreach (var edge in edges)
            canvas.Add(new Image(name: "strip") { Tint = Palette.Violet, Anchors = edge, Pivot = Vector2.One - edge, Size = size });
        return canvas;
    }

    /// <summary>How tall the screen of a canvas 768 wide is: 0 for the squattest, 1 for the tallest, for layouts that use the room.</summary>
    public static float GetTallness(this Canvas canvas) => Math.Clamp((canvas.Size.Y - Canvas.Reference.Y) / 640, 0, 1);
}
