/*
 * Tests how the deck is edited on the cards page, and how the page lays its cards out. The first
 * tests drive the stage by click, hold and wheel, then compare three things: the places the cards
 * show, the deck the server keeps and the number of requests sent. Tenir begins a hold and leaves
 * the release to the test. The layout tests at the end call Rangement and ResizeZoneDeck directly
 * and need no open page.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Home.Deck;

public sealed class DeckTests : AuxCartes
{
    /// <summary>
    /// Counts the deck edits that went out, which tells one save from none or from a doubled one.
    /// </summary>
    private int Envois => Serveur.Line.Count(Service.Cards, CardsRequest.EditDeck);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_card_takes_the_place_that_is_clicked_from_its_panel_or_from_its_sheet(bool parLaFiche)
    {
        Ouvrir();
        // Noted before the swap, because afterwards Place(3) finds the pear.
        var ancienne = Place(3).modelCarte!.id;

        (parLaFiche ? OuvrirLaFiche() : Descendre().Click(Carte(Poire))).Click("Use", 1.5f);
        Assert.Contains("Swap which card?", Stage.ReadTexts());
        Stage.Click(Place(3));

        // The pear stands at 3, the card it pushed out reads -1, which means outside the deck, and
        // one request was enough for both changes.
        Assert.Equal((3, -1, 1), (Carte(Poire).PosInDeck, Carte(ancienne).PosInDeck, Envois));
        Assert.Equal(ModelDecksJoueur.GetCurrentDeck().fruits, Serveur.Read(joueur => joueur.Deck.Fighters));
    }

    [Fact]
    public void A_click_elsewhere_or_another_page_ends_the_question_and_sends_nothing()
    {
        Ouvrir();
        Descendre().Click(Carte(Poire)).Click("Use");
        CliquerACote();
        Assert.False(HomeDeckSprite.IsModeSwitchActive());

        Descendre().Click(Carte(Poire)).Click("Use");
        MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Combat);
        Stage.Advance(1);

        // The count covers both endings, the click beside and the change of page.
        Assert.Equal((false, 0), (HomeDeckSprite.IsModeSwitchActive(), Envois));
    }

    [Fact]
    public void A_held_card_is_dropped_on_a_place_and_dropped_beside_it_still_waits_for_one()
    {
        Ouvrir();
        Tenir(Carte(Poire));
        Stage.MovePointer(Place(5).Centre.X, Place(5).Centre.Y).Advance(0.2f).Release().Advance(0.6f);
        Assert.Equal(5, Carte(Poire).PosInDeck);

        // Rows run downwards as Y falls, so the greatest Y among cards outside the deck is in the
        // top row of the collection.
        var autre = Cartes.Where(carte => carte.PosInDeck < 0).MaxBy(carte => carte.Y)!;
        var numero = autre.modelCarte!.id;
        Tenir(autre);
        // The release at the left edge meets no place. The question stays open, and the later
        // click on place 0 answers it; with the drop on 5 that makes two requests.
        Stage.MovePointer(4, Screen.Height / 2).Release().Advance(1).Click(Place(0));

        Assert.Equal((0, 2), (Carte(numero).PosInDeck, Envois));
    }

    [Fact]
    public void A_held_card_is_not_dropped_when_another_window_takes_the_focus()
    {
        Ouvrir();
        Tenir(Carte(Poire));
        // The focus goes while the card hangs over place 5 and the pointer is still down. The drag
        // must end without counting as a release there, yet the question stays.
        Stage.MovePointer(Place(5).Centre.X, Place(5).Centre.Y).Advance(0.2f).TellFocus(false);
        Stage.Advance(0.6f);

        Assert.Equal((true, false, 0), (HomeDeckSprite.IsModeSwitchActive(), HomeDeckSprite.ModeDragSelection, Envois));
    }

    [Fact]
    public void A_free_place_takes_a_held_card_at_once_but_short_presses_do_not_add_up()
    {
        // A 0 in the deck is an empty place, here number 2.
        Ouvrir(joueur => joueur.Deck.Fighters[2] = 0);
        Descendre();
        // Three presses of 0.3 seconds make 0.9 together, but the time of one must not count
        // towards the next. Moving away before the release keeps them from being clicks on the
        // card.
        for (var i = 0; i < 3; i++)
            Stage.MovePointer(Carte(Poire).Centre.X, Carte(Poire).Centre.Y).Press().Advance(0.3f).MovePointer(4, 400).Release().Advance(0.1f);
        Assert.Equal(0, Envois);

        // Tenir scrolls down by itself, so the page goes back up first.
        Stage.TurnWheel(HomeDeckSprite.Instance!.Zone, -40);
        Tenir(Carte(Poire));
        // Released where it was held, with no place pointed at: the card goes to the free one.
        Stage.Release().Advance(0.5f);

        Assert.Equal((2, 1), (Carte(Poire).PosInDeck, Envois));
        Assert.Null(HomeDeckSprite.carte_select_actu);
    }

    [Fact]
    public void Another_deck_is_chosen_once_and_its_cards_leave_the_collection()
    {
        Ouvrir();
        // Of the three clicks only the one that changes the deck may send; choosing the current
        // deck again costs nothing.
        Stage.Click("deck 1").Click("deck 2", 1).Click("deck 2");

        Assert.Equal((1, 2), (Envois, Serveur.Read(joueur => joueur.ChosenDeck)));
        // Empty places are skipped. Carte uses Single, so a card shown both in the deck and in the
        // collection would fail here.
        Assert.All(Serveur.Read(joueur => joueur.Deck.Fighters).Index().Where(place => place.Item > 0),
            place => Assert.Equal(place.Index, Carte(place.Item).PosInDeck));
    }

    [Fact]
    public void The_order_goes_round_and_is_kept_and_a_stored_one_that_is_none_reads_as_the_first()
    {
        // 9 stands for no order, so the button must start at "By level". Each click names the
        // order being left: level, common first, legendary first, then nectar, which is the one
        // stored.
        Memoire.Reglages.Set("lastTriCartes", 9);
        Ouvrir();
        Descendre().Click("By level").Click("Common first").Click("Legendary first");

        // Read as the eye does, rows from the top and then left to right. The id settles the order
        // of cards with equal nectar cost.
        var montrees = Cartes.Where(carte => carte.PosInDeck < 0 && carte.IsSelectable()).OrderBy(carte => (-carte.Place.Y, carte.Place.X))
            .Select(carte => (carte.modelCarte!.modelFruit!.cout_nectar, carte.modelCarte.id)).ToList();
        Assert.Equal(montrees.Order(), montrees);
        Assert.Equal((int)TypeTri.CoutNectar, Memoire.Reglages.GetInt("lastTriCartes"));
        Assert.Contains("By level", Stage.Click("By nectar").ReadTexts());
    }

    [Fact]
    public void Before_two_wins_the_page_only_says_so()
    {
        Ouvrir(joueur => joueur.Wins = 1);

        Assert.Contains(Textes.PageVerrouillee, Stage.ReadTexts());
        Assert.Empty(Cartes);
    }

    /// <summary>
    /// A row takes four at most. Five would be 4 and 1, so it becomes 3 and 2; nine becomes 4, 3, 2
    /// instead of 4, 4, 1.
    /// </summary>
    [Theory]
    [InlineData(4, new[] { 4 })]
    [InlineData(5, new[] { 3, 2 })]
    [InlineData(6, new[] { 4, 2 })]
    [InlineData(9, new[] { 4, 3, 2 })]
    public void Rows_are_centred_and_leave_no_card_alone(int cartes, int[] attendus)
    {
        var rangs = Rangement.De(cartes, champis: false, [], atteinte: 1).Cartes.GroupBy(place => place.Y).ToList();

        Assert.Equal(attendus, rangs.Select(rang => rang.Count()));
        Assert.All(rangs, rang => Assert.Equal(0, rang.Average(place => place.X), 0.03));
    }

    [Fact]
    public void Only_arenas_beyond_the_players_get_a_separator()
    {
        var proches = Rangement.De(0, champis: false, [1, 2, 4], atteinte: 2);
        var lointaines = Rangement.De(0, champis: false, [3], atteinte: 2);

        // With arena 2 reached, the cards of arenas 1 and 2 share the row at -4 without a
        // separator, and that of arena 4 drops to -7.03 below its own. The last two heights belong
        // to the second layout, where arena 3 comes first and so starts with a separator.
        float[] hauteurs = [proches.Bandeau!.Value, .. proches.Cartes.Select(place => place.Y), lointaines.Separateurs[0].Y, lointaines.Bas];
        Assert.Equal([-2.2f, -4, -4, -7.03f, -3.45f, -5.15f], hauteurs.Select(y => MathF.Round(y, 2)));
        Assert.Equal(4, Assert.Single(proches.Separateurs).Arene);
    }

    /// <summary>
    /// Both conditions are needed: 1000 by 1500 at 6.5 inches passes, while a taller screen of 2000
    /// or a smaller one of 6 inches fails.
    /// </summary>
    [Theory]
    [InlineData(1500, 6.5f, true)]
    [InlineData(2000, 6.5f, false)]
    [InlineData(1500, 6, false)]
    public void Only_a_large_and_wide_device_has_its_mushrooms_beside_the_fighters(int hauteur, float pouces, bool aCote) =>
        Assert.Equal(aCote, ResizeZoneDeck.Pour(new(1000, hauteur), pouces, tuto: false).Champi(0).X > 2);

    /// <summary>
    /// The card's centre is read after the scroll, which moves it. One second is long enough to
    /// count as a hold; the pointer is still down on return.
    /// </summary>
    private void Tenir(CarteDeck carte)
    {
        Descendre();
        Stage.MovePointer(carte.Centre.X, carte.Centre.Y).Press().Advance(1);
    }
}
