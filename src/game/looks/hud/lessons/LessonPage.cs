/*
 * Mirrors the flow's OpenPage on the screen. Each update compares it with the page last shown; on
 * a change, Compose builds the new content and the inherited window methods fade it in or put it
 * away. The button is only handed Close, and nothing here hides the window on a click: the window
 * goes when an update finds OpenPage changed.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using static Pellomar.Game.Flow.TutoPopUp;

namespace Pellomar.Game.Hud;

/// <summary>The open page of a lesson: a title, a moving picture, a sentence and a button.</summary>
public sealed class LessonPage() : LessonWindow(Palette.Overlay)
{
    /// <summary>
    /// Begins as the default of Page, so the first update does nothing if OpenPage has that same
    /// value.
    /// </summary>
    private Page shownPage;

    public static Element Create() => new LessonPage().Assemble("pages");

    protected override void OnUpdate()
    {
        // Without this guard the window would be built anew, and its fade begun again, on each
        // update.
        if (shownPage == OpenPage) return;

        shownPage = OpenPage;
        // One page may follow another with no None between them, as ShowWindow puts the old window
        // away first.
        if (shownPage == Page.None) HideWindow();
        else ShowWindow(Compose(shownPage));
    }

    private static Image Compose(Page page)
    {
        // None is handled in OnUpdate and does not get here. A page without an arm of its own
        // shows the team lesson.
        var (title, text, button, image) = page switch
        {
            Page.PlayYourCards => (Texts.LessonCardsTitle, Texts.LessonCardsText, Texts.LessonCharge, LessonAnimations.Play()),
            Page.TP => (Texts.LessonFloorTitle, Texts.LessonFloorText, Texts.GotIt, LessonAnimations.FloorChange()),
            Page.Defense => (Texts.LessonAttackTitle, Texts.LessonAttackText, Texts.LessonCharge, LessonAnimations.Defense()),
            Page.Nectar => (Texts.LessonNectarTitle, Texts.LessonNectarText, Texts.GotIt, LessonAnimations.Nectar()),
            Page.Mushrooms => (Texts.LessonMushroomsTitle, Texts.LessonMushroomsText, Texts.GotIt, LessonAnimations.Mushrooms()),
            _ => (Texts.LessonTeamTitle, Texts.LessonTeamText, Texts.GotIt, LessonAnimations.Team()),
        };
        // Y grows upward, so 84 puts the picture between the title at 302 and the text at -158.
        image.Y = 84;
        return new("ui/panel", "page")
        {
            Fill = Fill.Sliced,
            Size = new(680, 740),
            Y = 20,
            Contents =
            {
                new Label(title, 50, "title")
                {
                    Size = new(600, 70),
                    MinFontSize = 24,
                    Y = 302,
                    Style = TextStyle.Title with { Color = Palette.LightGold },
                },
                image,
                new Label(text, 31, "text")
                {
                    Size = new(590, 130),
                    MinFontSize = 20,
                    Y = -158,
                    Font = Fonts.Body,
                    Style = TextStyle.Plain with { Color = Palette.Cream },
                },
                CreateButton(button, Close, y: -284),
            },
        };
    }
}
