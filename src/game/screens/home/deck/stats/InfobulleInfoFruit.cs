/*
 * Shows the details of one row in a bubble that is built whole in the constructor and then only
 * opened and closed. The ItemInfoFruit that owns it must add it to itself before Show, which needs
 * a parent to place the frame. The tiles inside are ItemInfoFruit too, so closing and changes of
 * mode are passed down to them.
 */
namespace Pellomar.Game.Home.Deck;

/// <summary>The bubble over a row: a title, a text, and more rows, two on a line.</summary>
public sealed class InfobulleInfoFruit : Element
{
    /// <summary>Over the sheet, and over what catches the clicks beside it.</summary>
    public const int BubbleOrder = 10;

    /// <summary>
    /// Two tiles of 424 and a gap of 12 take 860, just what 916 leaves between its margins.
    /// </summary>
    private const float MaxWidth = 916, MinWidth = 640, margin = 28, gap = 12;

    private readonly List<ItemInfoFruit> items;
    private readonly Bubble bubble;

    public InfobulleInfoFruit(InfoFruit[] infosFruit) : base("tooltip")
    {
        // Relies on titre and texte being declared first in TypeInfo: they become the heading
        // below, and GetIconeType would throw for them.
        items = [.. infosFruit.Where(info => info.Type > TypeInfo.texte).Select(info => new ItemInfoFruit { IsNested = true }.Init(info))];
        var width = items.Count > 1 ? MaxWidth : MinWidth;
        var content = new Column(gap);
        if (FindValue(TypeInfo.titre) is { } title) content.Add(TextPresets.Brown(title, Theme.NameText).OnOneLine(width - 2 * margin));
        if (FindValue(TypeInfo.texte) is { } text) content.Add(TextPresets.Soft(text, Theme.BodyText).AsParagraph(width - 2 * margin));
        if (items.Count > 0) content.Add(new Grid(Math.Min(2, items.Count), gap).With([.. items]));

        bubble = new(width, content.Height + 2 * margin);
        bubble.Frame.Add(content);
        this.With(bubble).Add(new SortGroup { Order = BubbleOrder });
        Active = false;
        Scale = default;
        Look.Alpha = 0;

        string? FindValue(TypeInfo type) => Array.Find(infosFruit, info => info.Type == type)?.Valeur;
    }

    public bool IsOpen { get; private set; }

    public void Show()
    {
        // Its point stays on its row; the bubble moves towards the middle of the screen.
        var leeway = bubble.Frame.Width / 2 - 70;
        // With a frame 916 wide the shift stops at 388 either way, 70 short of its edge.
        bubble.Frame.X = Math.Clamp(Parent!.FromScreen(Screen.Size / 2).X, -leeway, leeway);
        Active = IsOpen = true;
        this.KillTweens();
        this.ScaleTo(1, 0.3f, Ease.OutBack);
        this.FadeAllTo(1, 0.2f);
    }

    public void Hide()
    {
        if (!IsOpen) return;

        // Cleared before the animation ends, so a click on a closing bubble opens it again; Active
        // stays on until it has shrunk.
        IsOpen = false;
        foreach (var item in items) item.HideInfo();
        this.KillTweens();
        this.ScaleTo(0, 0.25f, Ease.InBack).Then(() => Active = false);
        this.FadeAllTo(0, 0.15f).After(0.1f);
    }

    public void ModeAmical() => items.ForEach(item => item.ModeAmical());

    public void ModeNormal() => items.ForEach(item => item.ModeNormal());
}
