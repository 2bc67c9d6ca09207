namespace Pellomar.Game.Ui;

public static class Ecrans
{
    /// <summary>A canvas 768 wide that covers the game's picture, and not the bars beside it.</summary>
    public static Canvas Creer(string nom, int plan) =>
        new(nom, plan) { Match = 0, Shapes = (AspectUtility.minAspectRatio, AspectUtility.maxAspectRatio) };

    /// <summary>The same, with the component that fills it.</summary>
    public static Canvas Creer(string nom, int plan, Component maitre)
    {
        var canvas = Creer(nom, plan);
        canvas.Add(maitre);
        return canvas;
    }

    /// <summary>Paints the bars, where the screen has any, over what reaches beyond the canvas. To be called when it is filled.</summary>
    public static Canvas AvecBandes(this Canvas canvas)
    {
        if (AspectUtility.GameRatio == Screen.Aspect) return canvas;

        Vector2[] bords = Screen.Aspect > AspectUtility.GameRatio ? [Align.Left, Align.Right] : [Align.Top, Align.Bottom];
        var taille = Screen.Size / canvas.ScreenScale;
        foreach (var bord in bords)
            canvas.Add(new Image(name: "bande") { Tint = Palette.Violet, Anchors = bord, Pivot = Vector2.One - bord, Size = taille });
        return canvas;
    }

    /// <summary>How tall the screen of a canvas 768 wide is: 0 for the squattest, 1 for the tallest, for layouts that use the room.</summary>
    public static float Elancement(this Canvas canvas) => Math.Clamp((canvas.Size.Y - Canvas.Reference.Y) / 640, 0, 1);
}
