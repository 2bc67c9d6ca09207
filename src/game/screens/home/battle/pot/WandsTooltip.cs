/*
 * Pairs a speech bubble with a large click zone and switches them together. Both are built once in
 * the constructor and start inactive. Opening turns them on and springs the bubble from nothing to
 * full size; a click on the zone runs the closing, which turns the zone off at once while the
 * bubble is still shrinking.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Battle;

/// <summary>Tells where wands come from, what they are for and how they are lost. A click anywhere closes it.</summary>
public sealed class WandsTooltip : Element
{
    private const float width = 800, columnWidth = 364;

    private readonly Element InfobulleCloser = Arrange.Zone(MenuViewSprite.Size.X * 2, MenuViewSprite.Size.Y * 2);
    /// <summary>
    /// Ignoring the pointer lets a click on the bubble reach the zone, so it closes too. Scale zero
    /// is where the opening tween starts.
    /// </summary>
    private readonly Bubble bubble = new(width, 470) { Scale = default, Active = false, IgnoresPointer = true };

    public WandsTooltip() : base("wands-tooltip")
    {
        InfobulleCloser.Active = false;
        InfobulleCloser.Add(new ClickArea(CloseInfobulle));
        bubble.Frame.X = -78;
        bubble.Frame.With(
            TextPresets.Brown(Texts.Wands, Theme.SectionText).OnOneLine(width - 80).At(Align.Top, 0, -24),
            CreateThumbnail("icons/page-battle", Texts.WandsInMatches).At(Align.TopLeft, 28, -100),
            CreateThumbnail("pots/04", Texts.WandsUse).At(Align.TopRight, -28, -100),
            new Row(Theme.Gap)
            {
                Icons.Create("emotes/blue-cry", 84),
                TextPresets.Brown(Texts.IfYouLose, Theme.CaptionText),
                Icons.Create(Icons.Wand, 60),
                TextPresets.Brown(Texts.YouLoseSome, Theme.CaptionText).In(Palette.Red),
            }.At(Align.Bottom, 0, 26));
        this.With(InfobulleCloser, bubble);
    }

    public void OpenInfobulle()
    {
        InfobulleCloser.Active = bubble.Active = true;
        // A shrink from a closing just before may still be running and would work against the
        // growth.
        bubble.KillTweens();
        bubble.ScaleTo(1, 0.225f, Ease.OutBackBy(2));
    }

    public void CloseInfobulle()
    {
        InfobulleCloser.Active = false;
        bubble.KillTweens();
        bubble.ShrinkAway(0.175f);
    }

    private static Image CreateThumbnail(string icon, string text) => Frames.CreamWell(columnWidth, 244).With(
        Icons.Create(icon, 124).At(Align.Top, 0, -14),
        TextPresets.Brown(text, 30).Within(columnWidth - 32, 92).At(Align.Bottom, 0, 12));
}
