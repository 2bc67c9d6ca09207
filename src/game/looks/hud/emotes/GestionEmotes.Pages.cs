/*
 * Builds the emote grid, the page tabs and the two arrows, and moves between pages. Tabs, arrows
 * and swipes go through ChangePage, which sets CurrentPage at once and leaves the pictures to the
 * Turn routine. Populate then loads currentEmotes and the pictures together, so a tap sends the
 * emote that is seen. InitFavori puts everything back on the first page without motion when the
 * menu opens.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

// The pages of the menu, and the ways from one to the other.
public sealed partial class GestionEmotes
{
    private const float gridY = 44, tabsY = -84, tabSpacing = 110;

    private readonly Image[] ImagesEmotes = new Image[Emotes.PerPage];
    private readonly Element grid = new("grid") { Y = gridY };
    private readonly Image ElementFond = new("ui/button-gold", "shown-page") { Fill = Fill.Sliced, Size = new(104, 72), Y = tabsY - 2 };
    private readonly Image[] arrows = new Image[2];
    private int[] currentEmotes = [];
    private Routine? pageTurn;
    private int CurrentPage;

    /// <summary>
    /// Centres three tabs: pages 0, 1 and 2 lie at -110, 0 and 110.
    /// </summary>
    private static float TabX(int page) => (page - 1) * tabSpacing;

    private void CreatePages()
    {
        for (var i = 0; i < ImagesEmotes.Length; i++)
        {
            // A copy for the handler: the loop's own i is shared by the lambdas and would have run
            // past the end by the time of a click.
            var index = i;
            ImagesEmotes[i] = new("", $"emote {i + 1}") { Size = new(130), KeepsShape = true, X = (i - 1.5f) * 134 };
            ImagesEmotes[i].Add(CanvasButtons.Click(() => CallButtonFunction(index)));
            grid.Add(ImagesEmotes[i]);
        }

        panel.Add(grid);
        // Added before the tabs, so that the marker lies behind their signs.
        panel.Add(ElementFond);
        panel.Add(arrows[0] = CreateArrow(direction: -1));
        panel.Add(arrows[1] = CreateArrow(direction: 1));
        for (var page = 0; page < Emotes.Pages; page++) panel.Add(CreateTab(page));
    }

    private Image CreateArrow(int direction)
    {
        // CurrentPage is read at the click, not when the arrow is made.
        var arrow = CanvasButtons.Round("ui/icon-back", () => ChangePage(CurrentPage + direction), 68);
        arrow.Position = new(direction * 312, gridY);
        // The icon points back, so the forward arrow mirrors it.
        arrow.Children[0].Scale = new(-direction, 1);
        return arrow;
    }

    private Element CreateTab(int page) => new($"page {page + 1}")
    {
        Size = new(tabSpacing, 72),
        Position = new(TabX(page), tabsY),
        Contents =
        {
            page == 0 ? new Image("ui/star") { Size = new(42), Y = 2 } : new Label($"{page}", 36) { Y = 2 },
            CanvasButtons.Click(() => ChangePage(page)),
        },
    };

    private void InitFavori()
    {
        // A turn broken off by closing the menu could still move the grid, so routine and tweens
        // end before the resting values are set.
        pageTurn?.Stop();
        CurrentPage = 0;
        foreach (var element in (Element[])[grid, ElementFond, .. arrows]) element.KillTweens();
        grid.X = 0;
        grid.Look.Alpha = 1;
        ElementFond.X = TabX(0);
        arrows[0].Look.Alpha = 0;
        arrows[1].Look.Alpha = 1;
        Populate();
    }

    private void ChangePage(int page)
    {
        // Swipes and arrows may ask for page -1 or one past the last; such calls end here.
        if (page == CurrentPage || page is < 0 or >= Emotes.Pages) return;

        var direction = Math.Sign(page - CurrentPage);
        CurrentPage = page;
        ElementFond.MoveXTo(TabX(page), 0.2f, Ease.OutCubic);
        arrows[0].FadeAllTo(page > 0 ? 1 : 0, 0.2f);
        arrows[1].FadeAllTo(page < Emotes.Pages - 1 ? 1 : 0, 0.2f);
        // A quick second change drops the turn under way. CurrentPage is already new, so the next
        // Populate shows the latest page.
        pageTurn?.Stop();
        pageTurn = Run(Turn(direction));
    }

    private IEnumerator<Wait> Turn(int direction)
    {
        grid.KillTweens();
        grid.FadeAllTo(0, 0.14f).After(0.08f);
        grid.MoveXTo(-direction * 164, 0.22f, Ease.InBack);
        // The fade ends after 0.08 + 0.14 = 0.22 seconds, so the pictures are exchanged just after
        // the grid has vanished.
        yield return Wait.For(0.225f);

        Populate();
        grid.KillTweens();
        // The grid left against the direction of the turn and now comes in from the other side.
        grid.X = direction * 225;
        grid.MoveXTo(0, 0.22f, Ease.OutBack);
        grid.FadeAllTo(1, 0.22f);
    }

    private void Populate()
    {
        currentEmotes = Emotes.GetPage(CurrentPage);
        for (var i = 0; i < ImagesEmotes.Length; i++) ImagesEmotes[i].Source = Emotes.Drawing(currentEmotes[i], isMine: true);
    }
}
