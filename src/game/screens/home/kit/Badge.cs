namespace Pellomar.Game.Home;

/// <summary>A round badge with a number or a sign.</summary>
public sealed class Badge : Image
{
    /// <summary>
    /// Red: something new. Green: something can be upgraded. Blue: information. The rosettes bear the level of this player, and of another.
    /// </summary>
    public const string Red = "ui/badge", Green = "frames/badge-green", Blue = "frames/badge-blue";

    /// <inheritdoc cref="Red"/>
    public const string Level = "icons/level-blue", OpponentLevel = "icons/level-red";

    private readonly Label caption;

    public Badge(string image = Red, float size = 60) : base(image, "badge")
    {
        Size = new(size);
        KeepsShape = true;
        TakesInput = false;
        Add(caption = TextPresets.White(size: size * 0.52f).OnOneLine(size * 0.8f).At(Align.Center, 0, 1));
    }

    public string Text { get => caption.Text; set => caption.Text = value; }

    /// <summary>Below 0 the badge is hidden; 0 is a badge without a number.</summary>
    public int Count
    {
        set
        {
            Active = value >= 0;
            Text = value > 99 ? "99+" : value > 0 ? TextPresets.Number(value) : "";
        }
    }

    /// <summary>A hidden one on the upper right corner of something.</summary>
    public static Badge On(Element carrier)
    {
        var badge = new Badge { Count = -1 }.CenteredOn(Align.TopRight, -12, -10);
        carrier.Add(badge);
        return badge;
    }
}
