/*
 * Drives the deck page of the older home: laying out cards, giving a chosen one its place, sorting
 * and upgrading. Open prepares the player, shows the page and lets it settle; a test then clicks
 * as a player would and compares the screen with the player held by the server. Collection and
 * Place look the cards up anew at each call, so an ID needed after a move is taken beforehand. The
 * layout tests call CardGrid without opening the page.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Older;
using Pellomar.Server;
using Pellomar.Tests.Game.Screens.Home;

namespace Pellomar.Tests.Game.Screens.Older;

public class OlderDeckTests : AtHome
{
    private static PageHomeDeck Page => PageHomeDeck.Instance!;

    /// <summary>
    /// Inactive and unclickable cards are left out, so index 0 is the first card by pos that can be
    /// chosen.
    /// </summary>
    private static List<CarteDeckFruit> Collection =>
        [.. Page.Owner.GetBelow<HomeFruits>()!.AllBelow<CarteDeckFruit>().Where(card => card is { Active: true, clickable: true })
            .OrderBy(card => card.pos)];

    private static CarteDeckFruit Place(int number) => Page.Owner.GetBelow<HomeDeck>()!.Places(isMushroom: false)[number];

    [Theory]
    [InlineData(5, new[] { 3, 2 })]
    [InlineData(6, new[] { 4, 2 })]
    [InlineData(9, new[] { 4, 3, 2 })]
    public void Rows_are_centred_and_leave_no_card_alone(int cards, int[] rows)
    {
        // Five cards would fill a row of four and leave one over, so they are laid out as 3 and 2;
        // nine become 4, 3, 2 and not 4, 4, 1. A width of 1068 puts the middle of each row at 534.
        var groups = CardGrid.For(1068).LayOut(cards, [], reached: 1).Cards.GroupBy(place => place.Y).ToList();

        Assert.Equal(rows, groups.Select(row => row.Count()));
        Assert.All(groups, row => Assert.Equal(534, row.Average(place => place.X)));
    }

    [Fact]
    public void Only_arenas_beyond_the_players_get_a_separator()
    {
        // Arenas 1 and 2 lie within the reached 2, so only 3 and 5 are due a separator. Offsets
        // run downwards from zero as negative numbers.
        var plan = CardGrid.For(950).LayOut(owned: 1, arenas: [1, 2, 3, 5], reached: 2);

        Assert.Equal(-455, plan.Sign);
        Assert.Equal([(3, -760f), (5, -1085f)], plan.Separators);
        Assert.Equal(1360, plan.Height);
    }

    [Theory]
    [InlineData("place", true)]
    [InlineData("autre carte", true)]
    [InlineData("dehors", false)]
    public void A_waiting_card_takes_the_place_that_is_tapped_unless_it_was_given_up(string first, bool isPlaced)
    {
        Open();
        var id = Collection[0].ID;
        Stage.TurnWheel(Page.Owner, 8).Advance(0.5f).Click(Collection[0]).Click(Texts.CardUseButton);
        Assert.True(Place(5).choisisMoi);

        // With "place" nothing comes in between. A tap on another card must not end the wait; the
        // page is scrolled back to its top before the place is tapped.
        if (first == "dehors") ClickBeside();
        if (first == "autre carte")
        {
            Stage.Click(Collection[1]);
            Page.Owner.GetBelow<ScrollView>()!.Offset = 0;
        }

        Stage.Click(Place(5));

        Assert.Equal(isPlaced, Place(5).ID == id);
        Assert.Equal(isPlaced, Collection.All(card => card.ID != id));
        // The screen could show a change that the server never took, so the deck is compared again
        // after a refresh.
        Server.Refresh();
        Assert.Equal(isPlaced, ModelDecksJoueur.GetCurrentDeck().fruits[5] == id);
    }

    [Fact]
    public void A_mushroom_waits_for_a_mushrooms_place()
    {
        Open();
        var id = ModelFruitsJoueur.liste_champignons!.First(card => !ModelDecksJoueur.IsInDeck(card)).id;
        var place = Page.Owner.GetBelow<HomeDeck>()!.Places(isMushroom: true)[1];

        // The page is told directly which mushroom waits. A fighter's place must not offer itself,
        // since only a mushroom's place can take it.
        Page.ModeChoisisUneCarteChampiAMettreDansLeDeck(id);
        Assert.False(Place(0).choisisMoi);
        Stage.Advance(1).Click(place);

        Server.Refresh();
        Assert.Equal(id, ModelDecksJoueur.GetCurrentDeck().champignons[1]);
    }

    [Fact]
    public void The_bar_turns_the_pages_and_a_tab_changes_the_deck_on_the_server()
    {
        Open(page: AbsPageHomeSprite.Clan);

        Stage.Click(HomeNavigation.instance!.Elements[AbsPageHomeSprite.Deck], 1.5f)
            .Click(Page.Owner.AllBelow<OngletDeckJoueur>().Single(tab => tab.ID == 2));

        Assert.Equal(2, Server.Read(player => player.ChosenDeck));
    }

    [Fact]
    public void The_sort_goes_round_and_its_button_names_it()
    {
        Open().TurnWheel(Page.Owner, 8).Advance(0.5f);

        // The caption names the order in force: after two clicks it reads "By nectar", and that is
        // when the costs are taken. Two more clicks bring the first caption back.
        Stage.Click("Common first").Click("Legendary first");
        var costs = Collection.ConvertAll(card => card.modelFruit!.modelFruit!.cout_nectar);
        Stage.Click("By nectar").Click("By arena").FindVisible("Common first");

        Assert.Equal(costs.Order(), costs);
    }

    [Fact]
    public void A_free_place_takes_the_card_at_once()
    {
        // A zero in the deck is an empty place, so the card goes there without a place being
        // tapped.
        Open(player => player.Deck.Fighters[3] = 0);
        var id = Collection[0].ID;

        Stage.TurnWheel(Page.Owner, 8).Advance(0.5f).Click(Collection[0]).Click(Texts.CardUseButton);

        Assert.Equal(id, Place(3).ID);
        Assert.Equal(id, Server.Read(player => player.Deck.Fighters[3]));
    }

    [Fact]
    public void A_cards_sheet_puts_it_into_the_deck()
    {
        Open().TurnWheel(Page.Owner, 8).Advance(0.5f);
        var card = Collection[0];

        Stage.Click(card).Click(card.GetBelow<Button>()!);
        Assert.True(FicheInfosFruit.HasInfos);
        Stage.Click(Texts.SheetUseButton, 1).Click(Place(2));

        Assert.Equal(card.ID, Server.Read(player => player.Deck.Fighters[2]));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_cards_sheet_celebrates_an_upgrade_only_if_the_server_grants_it(bool isGranted)
    {
        var pear = CardId.Fighter(FruitNom.Poire);
        Open(player => player.Put(new(pear, 3, 500)));
        // The flowers are taken away after the page has opened, so the refusal has to come from
        // the server. A granted upgrade keeps the sheet up until a click beside it; a refused one
        // has closed it by then.
        if (!isGranted) Server.Change(player => player.Flowers = 0);
        Page.AfficheInfoCarteFruit(FruitNom.Poire);

        Stage.Advance(0.6f).Click("upgrade", 10);
        Assert.Equal(isGranted, FicheInfosFruit.HasInfos);
        ClickBeside().Advance(6);

        Assert.False(FicheInfosFruit.HasInfos);
        Assert.Equal(isGranted ? 4 : 3, Server.Read(player => player.Card(pear)!.Level));
    }

    [Theory]
    [InlineData(500, 100_000, true)]
    [InlineData(0, 100_000, false)]
    [InlineData(500, 0, false)]
    public void An_upgrade_needs_copies_and_flowers(int copies, int flowers, bool isDone)
    {
        var pear = CardId.Fighter(FruitNom.Poire);
        Open(player =>
        {
            player.Put(new(pear, 6, copies));
            player.Flowers = flowers;
        });

        Assert.Equal(isDone, PageHomeDeck.UpgradeCarteFruit(FruitNom.Poire));
        Stage.Advance(0.5f);
        // The effect is launched after a refusal too, and the flowers in the player's model must
        // match the server's either way.
        PageHomeDeck.LanceFXGainXP(Place(0));
        Stage.Advance(6);

        Assert.Equal(isDone ? 7 : 6, Server.Read(player => player.Card(pear)!.Level));
        Assert.Equal(Server.Read(player => player.Flowers), ModelJoueur.droplets);
    }

    private Stage Open(Action<Player>? player = null, int page = AbsPageHomeSprite.Deck)
    {
        Stage.Add(OlderScreens.OlderHome(page, player: player));
        return Stage.Advance(2);
    }
}
