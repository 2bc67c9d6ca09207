namespace Pellomar.Game.Home;

/// <summary>A title, a text, and a row of buttons. A text too long for the screen scrolls.</summary>
public abstract class DialogSheet<T> : Sheet<T> where T : DialogSheet<T>, new()
{
    private const float width = Theme.ContentWidth - 48, minHeight = 150, maxHeight = 1100, padding = 12;

    private readonly Label TxtTexte = TextPresets.Brown(size: Theme.NameText).AsParagraph(width);
    private readonly ScrollArea scrollArea;

    protected DialogSheet()
    {
        scrollArea = new(new Element("text") { TxtTexte });
        Body.With(scrollArea, Buttons);
    }

    protected Row Buttons { get; } = new(Theme.BigGap);

    /// <param name="lineBreaks">False keeps the lines as they are written, if that leaves them readable.</param>
    protected void Write(string title, string text, bool lineBreaks = true, bool onLeft = false)
    {
        Title = title;
        TxtTexte.Text = text;
        TxtTexte.Alignment = onLeft ? Align.Left : Align.Center;
        TxtTexte.FontSize = onLeft ? Theme.BodyText : Theme.NameText;
        TxtTexte.MinFontSize = lineBreaks ? 0 : Theme.BodyText;
        TxtTexte.Wraps = lineBreaks;
        if (TxtTexte.IsCut) TxtTexte.Wraps = true;

        var height = Math.Max(minHeight, TxtTexte.TextHeight + 2 * padding);
        scrollArea.View.Content.Height = height;
        scrollArea.OfSize(Theme.ContentWidth, Math.Min(height, maxHeight)).GoTo(0);
        scrollArea.CanScroll = height > maxHeight;
    }
}
