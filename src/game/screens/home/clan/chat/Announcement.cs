using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>A line of the chat that nobody wrote, on a coloured pill.</summary>
public abstract class Announcement : Abs_Chat_item
{
    private const float margin = 32;

    private readonly Label info = TextPresets.Brown(size: Theme.CaptionText).In(Palette.White).OnOneLine(Theme.PageWidth - 2 * margin);

    protected Announcement(ModelChatClub monChat) : base(monChat, "frames/pill")
    {
        FondItem.Add(info.At(Align.Center, 0, 1));
        SetHeight(72);
        OfferProfile(() => Subject);
    }

    /// <summary>The player whom it is about.</summary>
    protected abstract (int Number, string? Name) Subject { get; }

    /// <param name="rest">What follows that player's name.</param>
    protected void Announce(string rest)
    {
        info.Text = $"{TextPresets.Colorize(TextPresets.WithoutTags(Subject.Name), Palette.Accent)} {rest}";
        FondItem.Width = Math.Min(Theme.PageWidth, info.TextWidth + 2 * margin);
    }
}
