namespace Pellomar.Game.Ui;

public static class Ecrans
{
    /// <summary>How tall the screen of a canvas 768 wide is: 0 for the squattest, 1 for the tallest, for layouts that use the room.</summary>
    public static float Elancement(this Canvas canvas) => Math.Clamp((canvas.Size.Y - Canvas.Reference.Y) / 640, 0, 1);
}
