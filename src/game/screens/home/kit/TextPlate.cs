namespace Pellomar.Game.Home;

/// <summary>A few words on a plate that is as wide as they are.</summary>
public sealed class TextPlate : Image
{
    private readonly Label caption;
    private readonly float margin, minWidth, maxWidth;

    private TextPlate(string image, Label caption, float height, float margin, float minWidth, float maxWidth) : base(image)
    {
        this.caption = caption;
        this.margin = margin;
        this.minWidth = minWidth;
        this.maxWidth = maxWidth;
        Fill = Fill.Sliced;
        TakesInput = false;
        Height = height;
        Add(caption.OnOneLine(maxWidth - 2 * margin));
        Text = caption.Text;
    }

    public Label Caption => caption;

    public string Text
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            Width = Math.Clamp(caption.TextWidth + 2 * margin, minWidth, maxWidth);
        }
    }

    /// <summary>Small and red: "New", "Limited offer".</summary>
    public static TextPlate Red(string text, float maxWidth = 420) =>
        new("frames/tag", TextPresets.White(text, Theme.CaptionText).At(Align.Center, 0, 1), 52, 18, 64, maxWidth);

    /// <summary>A dark pill: an arena's number, a threshold, a line of the chat that nobody wrote.</summary>
    public static TextPlate Dark(string text, float maxWidth = Theme.ContentWidth) =>
        new("frames/counter", TextPresets.White(text, Theme.CaptionText).At(Align.Center, 0, 1), 64, 28, 96, maxWidth);

    /// <summary>A cream plate: the name of a building, a time.</summary>
    public static TextPlate Cream(string text, float size = Theme.BodyText, float maxWidth = 520) =>
        new("frames/tooltip", TextPresets.Brown(text, size).At(Align.Center, 0, 1), Math.Max(80, size * 2), 30, 120, maxWidth);

    /// <summary>A bare wooden sign.</summary>
    public static TextPlate Wood(string text, float maxWidth = 640) =>
        new("frames/signboard", TextPresets.White(text, Theme.NameText).At(Align.Center, 0, 6), 92, 44, 260, maxWidth);

    /// <summary>The wooden sign between two sprigs: the title of a sheet, or of a section of a page.</summary>
    public static TextPlate Signboard(string text, float size = Theme.SectionText, float maxWidth = 720)
    {
        var signboard = new TextPlate("frames/signboard", TextPresets.White(text, size).At(Align.Center, 0, 7), size * 2.15f, 76, 480, maxWidth);
        var left = Icons.Create("frames/sprig", 130).CenteredOn(Align.Left, -16, 26);
        var right = Icons.Create("frames/sprig", 130).CenteredOn(Align.Right, 16, 26);
        right.Scale = new(-1, 1);
        return signboard.With(left, right);
    }

    /// <summary>The gold ribbon of an offer or a prize.</summary>
    public static TextPlate Ribbon(string text, float maxWidth = 900) =>
        new("frames/ribbon", TextPresets.White(text, Theme.SectionText).At(Align.Center, 0, 12), 130, 100, 560, maxWidth);
}
