/*
 * Checks the home's building blocks, such as lists, cards, buttons and countdowns, on a real page.
 * The constructor enters the home for each test, and Put hangs an element on the battle page and
 * steps one frame so that it can be found and clicked.
 */
using Pellomar.Game.Home;

namespace Pellomar.Tests.Game.Screens.Home;

public sealed class KitTests : AtHome
{
    public KitTests() => EnterHome();

    [Fact]
    public void A_long_list_keeps_a_handful_of_rows_and_each_click_knows_its_item()
    {
        var (made, chosen) = (0, -1);
        // Rows are reused, so the click action is replaced and not added to; otherwise a row would
        // still choose the items it showed before.
        var list = new RecyclingList<Button>(Row, (row, number) =>
        {
            row.Text = $"item {number}";
            row.Click.OnClick = () => chosen = number;
        });
        Put(list.OfSize(800, 600)).Show(5000);

        Stage.TurnWheel(list, 100).Click("item 102");
        // Six rows serve all 5000 items.
        Assert.Equal((102, 6), (chosen, made));

        // Pulled by one of its rows, it clicks none.
        Stage.Drag(list.Center, list.Center + new Vector2(0, 40), 30).Advance(1);
        Assert.Equal((102, AbsPageHomeSprite.Battle), (chosen, MenuViewSprite.PageActu));

        // The list was scrolled far beyond two items and must come back to its start.
        list.Show(2);
        Assert.Equal(["item 0", "item 1"], Stage.Advance(0.1f).ReadTexts().Where(text => text.StartsWith("item", StringComparison.Ordinal)));
        list.Show(0, "Nobody");
        Assert.Contains("Nobody", Stage.Advance(0.1f).ReadTexts());

        Button Row()
        {
            made++;
            return new("", ButtonColor.Blue);
        }
    }

    [Theory]
    [InlineData(ChampiNom.rage, "ui/card-mushroom")]
    [InlineData(ChampiNom.Zeus, "ui/card-mushroom-1")]
    [InlineData(ChampiNom.Toxique, "ui/card-mushroom-3")]
    public void A_mushroom_lies_on_the_ground_of_its_kind(int mushroom, string background) =>
        Assert.Contains(Put(new CardFace().Show(mushroom, isMushroom: true)).AllBelow<Image>(), image => image.Source == background);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_button_that_can_be_used_shows_the_hand_and_acts(bool isAvailable)
    {
        var clicks = 0;
        Stage.Click(Put(new Button("Go", ButtonColor.Green, () => clicks++) { IsAvailable = isAvailable }));

        Assert.Equal((isAvailable, isAvailable ? 1 : 0), (Input.IsOverClickable, clicks));
    }

    [Fact]
    public void A_countdown_started_again_ends_once()
    {
        var ends = 0;
        var time = Put(TextPresets.White());
        // The second countdown replaces the first: after 45 seconds, 45 of 90 are left and the end
        // at 30 has not fired.
        time.CountDown(Now + 30, onEnd: () => ends++).CountDown(Now + 90, onEnd: () => ends++);
        WaitFor(45);
        Assert.Contains("45s", Stage.Advance(0.1f).ReadTexts());

        WaitFor(100);
        Assert.Contains("0s", Stage.Advance(1).ReadTexts());
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_resting_sheet_allocates_nothing()
    {
        // The two seconds let the opening and its one-time work finish before the measuring.
        Open(GestionFicheSettings.AfficherFicheSettings).MovePointer(500, 900).Advance(2);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Stage.Advance(1);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private T Put<T>(T element) where T : Element
    {
        MenuViewSprite.Instance!.PageCombat.Content.Add(element);
        Stage.Step();
        return element;
    }
}
