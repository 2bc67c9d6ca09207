/*
 * Covers how the deck page changes the deck, by clicks, by dragging and by switching decks, and
 * how the collection is sorted and laid out. The interactive tests open the page with a sample
 * player, act through Stage and then compare the cards' PosInDeck with the edits that reached the
 * server. The last ones call CollectionLayout and ResizeZoneDeck directly and need no page. A
 * PosInDeck below zero means that the card is outside the deck.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home.Deck;

public sealed class DeckTests : OnDeckPage
{
    /// <summary>
    /// Counted anew at each read and over the whole test, so a second edit in the same test makes
    /// it 2.
    /// </summary>
    private int DeckEdits => Server.Network.Count(Service.Cards, CardsRequest.EditDeck);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_card_takes_the_place_that_is_clicked_from_its_panel_or_from_its_sheet(bool fromSheet)
    {
        Open();
        // Remembered before the swap, since afterwards this place holds the pear.
        var older = Place(3).modelCarte!.id;

        (fromSheet ? OpenSheet() : ScrollDown().Click(Card(Pear))).Click("Use", 1.5f);
        Assert.Contains("Swap which card?", Stage.ReadTexts());
        Stage.Click(Place(3));

        Assert.Equal((3, -1, 1), (Card(Pear).PosInDeck, Card(older).PosInDeck, DeckEdits));
        Assert.Equal(ModelDecksJoueur.GetCurrentDeck().fruits, Server.Read(player => player.Deck.Fighters));
    }

    [Fact]
    public void A_click_elsewhere_or_another_page_ends_the_question_and_sends_nothing()
    {
        Open();
        ScrollDown().Click(Card(Pear)).Click("Use");
        ClickBeside();
        Assert.False(HomeDeckSprite.IsModeSwitchActive());

        ScrollDown().Click(Card(Pear)).Click("Use");
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
        Stage.Advance(1);

        Assert.Equal((false, 0), (HomeDeckSprite.IsModeSwitchActive(), DeckEdits));
    }

    [Fact]
    public void A_held_card_is_dropped_on_a_place_and_dropped_beside_it_still_waits_for_one()
    {
        Open();
        Hold(Card(Pear));
        Stage.MovePointer(Place(5).Center.X, Place(5).Center.Y).Advance(0.2f).Release().Advance(0.6f);
        Assert.Equal(5, Card(Pear).PosInDeck);

        var other = Cards.Where(card => card.PosInDeck < 0).MaxBy(card => card.Y)!;
        // The number is kept because the card is looked up again by it after the drop.
        var number = other.modelCarte!.id;
        Hold(other);
        // Released away from the places, the card stays chosen, and the click on place 0 completes
        // the move. With the earlier drop on place 5 that makes two edits.
        Stage.MovePointer(4, Screen.Height / 2).Release().Advance(1).Click(Place(0));

        Assert.Equal((0, 2), (Card(number).PosInDeck, DeckEdits));
    }

    [Fact]
    public void A_held_card_is_not_dropped_when_another_window_takes_the_focus()
    {
        Open();
        Hold(Card(Pear));
        // Losing the focus ends the drag over place 5 without a drop: the question stays open and
        // nothing is sent.
        Stage.MovePointer(Place(5).Center.X, Place(5).Center.Y).Advance(0.2f).TellFocus(false);
        Stage.Advance(0.6f);

        Assert.Equal((true, false, 0), (HomeDeckSprite.IsModeSwitchActive(), HomeDeckSprite.ModeDragSelection, DeckEdits));
    }

    [Fact]
    public void A_free_place_takes_a_held_card_at_once_but_short_presses_do_not_add_up()
    {
        // A zero marks a free place, here number 2, where the pear must land without a question.
        Open(player => player.Deck.Fighters[2] = 0);
        ScrollDown();
        // Three presses of 0.3 seconds make 0.9 together, yet none may count as a hold, so the
        // time has to start afresh with each press.
        for (var i = 0; i < 3; i++)
            Stage.MovePointer(Card(Pear).Center.X, Card(Pear).Center.Y).Press().Advance(0.3f).MovePointer(4, 400).Release().Advance(0.1f);
        Assert.Equal(0, DeckEdits);

        Stage.TurnWheel(HomeDeckSprite.Instance!.Zone, -40);
        Hold(Card(Pear));
        Stage.Release().Advance(0.5f);

        Assert.Equal((2, 1), (Card(Pear).PosInDeck, DeckEdits));
        Assert.Null(HomeDeckSprite.carte_select_actu);
    }

    [Fact]
    public void Another_deck_is_chosen_once_and_its_cards_leave_the_collection()
    {
        Open();
        // The last click falls on the deck already chosen and must send nothing, which is why a
        // single edit is expected.
        Stage.Click("deck 1").Click("deck 2", 1).Click("deck 2");

        Assert.Equal((1, 2), (DeckEdits, Server.Read(player => player.ChosenDeck)));
        Assert.All(Server.Read(player => player.Deck.Fighters).Index().Where(place => place.Item > 0),
            place => Assert.Equal(place.Index, Card(place.Item).PosInDeck));
    }

    [Fact]
    public void The_order_goes_round_and_is_kept_and_a_stored_one_that_is_none_reads_as_the_first()
    {
        // Stored before the page opens. As 9 is no known order, the button must begin at By level;
        // three clicks then lead to By nectar, and a fourth back to the start.
        DeviceStore.Settings.Set("lastTriCartes", 9);
        Open();
        ScrollDown().Click("By level").Click("Common first").Click("Legendary first");

        // Cards are read as the eye does, from the top row down and from left to right, and must
        // then be in order of nectar cost, with the number deciding between equals.
        var shownCards = Cards.Where(card => card.PosInDeck < 0 && card.IsSelectable()).OrderBy(card => (-card.TargetPosition.Y, card.TargetPosition.X))
            .Select(card => (card.modelCarte!.modelFruit!.cout_nectar, card.modelCarte.id)).ToList();
        Assert.Equal(shownCards.Order(), shownCards);
        Assert.Equal((int)TypeTri.CoutNectar, DeviceStore.Settings.GetInt("lastTriCartes"));
        Assert.Contains("By level", Stage.Click("By nectar").ReadTexts());
    }

    [Fact]
    public void Before_two_wins_the_page_only_says_so()
    {
        Open(player => player.Wins = 1);

        Assert.Contains(Texts.LockedPage, Stage.ReadTexts());
        Assert.Empty(Cards);
    }

    /// <summary>
    /// Five cards become 3 and 2 instead of 4 and 1, and nine become 4, 3 and 2, so that no row
    /// holds a single card.
    /// </summary>
    [Theory]
    [InlineData(4, new[] { 4 })]
    [InlineData(5, new[] { 3, 2 })]
    [InlineData(6, new[] { 4, 2 })]
    [InlineData(9, new[] { 4, 3, 2 })]
    public void Rows_are_centred_and_leave_no_card_alone(int cards, int[] expected)
    {
        var rows = CollectionLayout.Of(cards, mushrooms: false, [], reached: 1).Cards.GroupBy(place => place.Y).ToList();

        Assert.Equal(expected, rows.Select(row => row.Count()));
        Assert.All(rows, row => Assert.Equal(0, row.Average(place => place.X), 0.03));
    }

    [Fact]
    public void Only_arenas_beyond_the_players_get_a_separator()
    {
        var near = CollectionLayout.Of(0, mushrooms: false, [1, 2, 4], reached: 2);
        var far = CollectionLayout.Of(0, mushrooms: false, [3], reached: 2);

        // The near layout has a place for each entry of its list: two share the height -4 and one
        // lies at -7.03. Arenas 1 and 2 are within reach, so arena 4 alone gets a separator.
        float[] heights = [near.Banner!.Value, .. near.Cards.Select(place => place.Y), far.Separators[0].Y, far.Bottom];
        Assert.Equal([-2.2f, -4, -4, -7.03f, -3.45f, -5.15f], heights.Select(y => MathF.Round(y, 2)));
        Assert.Equal(4, Assert.Single(near.Separators).Arena);
    }

    /// <summary>
    /// Against the first row, the second changes just the height and the third just the inches;
    /// either is enough to move the mushrooms away from the side.
    /// </summary>
    [Theory]
    [InlineData(1500, 6.5f, true)]
    [InlineData(2000, 6.5f, false)]
    [InlineData(1500, 6, false)]
    public void Only_a_large_and_wide_device_has_its_mushrooms_beside_the_fighters(int height, float inches, bool isBeside) =>
        Assert.Equal(isBeside, ResizeZoneDeck.For(new(1000, height), inches, isLesson: false).Mushroom(0).X > 2);

    /// <summary>
    /// Scrolls first, so that the card's centre is read where it ends up. The pointer is still
    /// pressed on return, and the caller has to release it or take the focus away.
    /// </summary>
    private void Hold(CarteDeck card)
    {
        ScrollDown();
        Stage.MovePointer(card.Center.X, card.Center.Y).Press().Advance(1);
    }
}
