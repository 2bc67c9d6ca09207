/*
 * Plays the deck page of the older home by clicks and compares what the page shows with what the
 * server has stored. Ouvrir puts up the home, with changes to the player if a test needs them, and
 * Page, Collection and Place look up the present elements at each use. Tests that pick a card from
 * the collection first turn the wheel to reach it. The two layout tests ask Quadrillage directly
 * and open no page.
 */
using Pellomar.Gallery.Scenes;
using Pellomar.Game.Ancien;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Server;
using Pellomar.Tests.Game.Home;

namespace Pellomar.Tests.Game.Ancien;

public class AncienDeckTests : AlAccueil
{
    private static PageHomeDeck Page => PageHomeDeck.Instance!;

    /// <summary>
    /// Built anew at each read, from active, clickable cards in the order of pos. After a change
    /// Collection[0] may be another card, so tests keep the id or the card itself beforehand.
    /// </summary>
    private static List<CarteDeckFruit> Collection =>
        [.. Page.Owner.GetBelow<HomeFruits>()!.AllBelow<CarteDeckFruit>().Where(carte => carte is { Active: true, clickable: true })
            .OrderBy(carte => carte.pos)];

    private static CarteDeckFruit Place(int numero) => Page.Owner.GetBelow<HomeDeck>()!.Places(isChampi: false)[numero];

    [Theory]
    [InlineData(5, new[] { 3, 2 })]
    [InlineData(6, new[] { 4, 2 })]
    [InlineData(9, new[] { 4, 3, 2 })]
    public void Rows_are_centred_and_leave_no_card_alone(int cartes, int[] rangs)
    {
        // Cards with the same Y form a row. Nine cards become 4, 3 and 2 instead of 4, 4 and 1,
        // and the mean X of each row is 534, half the width of 1068.
        var lignes = Quadrillage.Pour(1068).Ranger(cartes, [], atteinte: 1).Cartes.GroupBy(place => place.Y).ToList();

        Assert.Equal(rangs, lignes.Select(ligne => ligne.Count()));
        Assert.All(lignes, ligne => Assert.Equal(534, ligne.Average(place => place.X)));
    }

    [Fact]
    public void Only_arenas_beyond_the_players_get_a_separator()
    {
        // With atteinte at 2, arenas 1 and 2 get no separator, while 3 and 5 do, 325 apart.
        var plan = Quadrillage.Pour(950).Ranger(possedees: 1, arenes: [1, 2, 3, 5], atteinte: 2);

        Assert.Equal(-455, plan.Pancarte);
        Assert.Equal([(3, -760f), (5, -1085f)], plan.Separateurs);
        Assert.Equal(1360, plan.Hauteur);
    }

    [Theory]
    [InlineData("place", true)]
    [InlineData("autre carte", true)]
    [InlineData("dehors", false)]
    public void A_waiting_card_takes_the_place_that_is_tapped_unless_it_was_given_up(string dabord, bool posee)
    {
        Ouvrir();
        var id = Collection[0].ID;
        Stage.TurnWheel(Page.Owner, 8).Advance(0.5f).Click(Collection[0]).Click(Textes.CarteUtiliser);
        Assert.True(Place(5).choisisMoi);

        // A tap beside the cards gives the waiting card up; a tap on another card, as in the next
        // case, does not.
        if (dabord == "dehors") CliquerACote();
        if (dabord == "autre carte")
        {
            Stage.Click(Collection[1]);
            Page.Owner.GetBelow<ScrollView>()!.Offset = default;
        }

        Stage.Click(Place(5));

        Assert.Equal(posee, Place(5).ID == id);
        Assert.Equal(posee, Collection.All(carte => carte.ID != id));
        // Refreshed before the model is read, so that the last check rests on the server's deck
        // and not just on what the page shows.
        Serveur.Refresh();
        Assert.Equal(posee, ModelDecksJoueur.GetCurrentDeck().fruits[5] == id);
    }

    [Fact]
    public void A_mushroom_waits_for_a_mushrooms_place()
    {
        Ouvrir();
        var id = ModelFruitsJoueur.liste_champignons!.First(carte => !ModelDecksJoueur.IsInDeck(carte)).id;
        var place = Page.Owner.GetBelow<HomeDeck>()!.Places(isChampi: true)[1];

        Page.ModeChoisisUneCarteChampiAMettreDansLeDeck(id);
        // A fighter's place must not offer itself while a mushroom waits.
        Assert.False(Place(0).choisisMoi);
        Stage.Advance(1).Click(place);

        Serveur.Refresh();
        Assert.Equal(id, ModelDecksJoueur.GetCurrentDeck().champignons[1]);
    }

    [Fact]
    public void The_bar_turns_the_pages_and_a_tab_changes_the_deck_on_the_server()
    {
        // Starts on the clan page, so that the click on the bar really has to turn to the deck.
        Ouvrir(page: AbsPageHomeSprite.Clan);

        Stage.Click(HomeNavigation.instance!.Elements[AbsPageHomeSprite.Deck], 1.5f)
            .Click(Page.Owner.AllBelow<OngletDeckJoueur>().Single(onglet => onglet.ID == 2));

        Assert.Equal(2, Serveur.Read(joueur => joueur.ChosenDeck));
    }

    [Fact]
    public void The_sort_goes_round_and_its_button_names_it()
    {
        Ouvrir().TurnWheel(Page.Owner, 8).Advance(0.5f);

        // The button names the present order and each click moves on to the next. The costs are
        // read after two clicks, when it says "By nectar"; two more bring back "Common first".
        Stage.Click("Common first").Click("Legendary first");
        var couts = Collection.ConvertAll(carte => carte.modelFruit!.modelFruit!.cout_nectar);
        Stage.Click("By nectar").Click("By arena").FindVisible("Common first");

        Assert.Equal(couts.Order(), couts);
    }

    [Fact]
    public void A_free_place_takes_the_card_at_once()
    {
        // A 0 in the deck is a free place, so the card goes to place 3 without waiting for a tap.
        Ouvrir(joueur => joueur.Deck.Fighters[3] = 0);
        var id = Collection[0].ID;

        Stage.TurnWheel(Page.Owner, 8).Advance(0.5f).Click(Collection[0]).Click(Textes.CarteUtiliser);

        Assert.Equal(id, Place(3).ID);
        Assert.Equal(id, Serveur.Read(joueur => joueur.Deck.Fighters[3]));
    }

    [Fact]
    public void A_cards_sheet_puts_it_into_the_deck()
    {
        Ouvrir().TurnWheel(Page.Owner, 8).Advance(0.5f);
        var carte = Collection[0];

        // The first click selects the card, the second presses the button on it, which opens its
        // sheet.
        Stage.Click(carte).Click(carte.GetBelow<Bouton>()!);
        Assert.True(FicheInfosFruit.HasInfos);
        Stage.Click(Textes.FicheUtiliser, 1).Click(Place(2));

        Assert.Equal(carte.ID, Serveur.Read(joueur => joueur.Deck.Fighters[2]));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_cards_sheet_celebrates_an_upgrade_only_if_the_server_grants_it(bool accordee)
    {
        var poire = CardId.Fighter(FruitNom.Poire);
        Ouvrir(joueur => joueur.Put(new(poire, 3, 500)));
        // Taken away on the server once the home is open, so that the refusal comes from there.
        if (!accordee) Serveur.Change(joueur => joueur.Flowers = 0);
        Page.AfficheInfoCarteFruit(FruitNom.Poire);

        Stage.Advance(0.6f).Click("ameliorer", 10);
        // A granted upgrade keeps the sheet up for the celebration until the tap outside; a
        // refusal has already closed it.
        Assert.Equal(accordee, FicheInfosFruit.HasInfos);
        CliquerACote().Advance(6);

        Assert.False(FicheInfosFruit.HasInfos);
        Assert.Equal(accordee ? 4 : 3, Serveur.Read(joueur => joueur.Card(poire)!.Level));
    }

    [Theory]
    [InlineData(500, 100_000, true)]
    [InlineData(0, 100_000, false)]
    [InlineData(500, 0, false)]
    public void An_upgrade_needs_copies_and_flowers(int copies, int fleurs, bool faite)
    {
        var poire = CardId.Fighter(FruitNom.Poire);
        Ouvrir(joueur =>
        {
            joueur.Put(new(poire, 6, copies));
            joueur.Flowers = fleurs;
        });

        // Both are needed: 500 copies with 100,000 flowers lift level 6 to 7, and a 0 in either
        // leaves it at 6.
        Assert.Equal(faite, PageHomeDeck.UpgradeCarteFruit(FruitNom.Poire));
        Stage.Advance(0.5f);
        PageHomeDeck.LanceFXGainXP(Place(0));
        Stage.Advance(6);

        Assert.Equal(faite ? 7 : 6, Serveur.Read(joueur => joueur.Card(poire)!.Level));
        // The player model must show the same flowers as the server, whether or not any were
        // spent.
        Assert.Equal(Serveur.Read(joueur => joueur.Flowers), ModelJoueur.droplets);
    }

    /// <summary>
    /// The change to the player is handed over with the home. Two seconds then pass before the
    /// stage is returned for further clicks.
    /// </summary>
    private Stage Ouvrir(Action<Player>? joueur = null, int page = AbsPageHomeSprite.Deck)
    {
        Stage.Add(OlderScreens.OlderHome(page, player: joueur));
        return Stage.Advance(2);
    }
}
