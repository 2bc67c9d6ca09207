/*
 * Checks the two things a player does with cards on the server: placing them in a deck and
 * upgrading them. Each test prepares a player, sends a request through the client, and compares a
 * snapshot of the player's values from before with one from after, so that a refused request is
 * also shown to have changed nothing.
 */
using Pellomar.Server;
using Pellomar.Tests.Game;

namespace Pellomar.Tests.Server;

public sealed class CardsTests : FreshModels
{
    private static readonly CardId pear = CardId.Fighter(FruitNom.Poire);

    /// <summary>
    /// She owns the apricot and the pear, and the pear lies in slot 0. The rows try a card she
    /// lacks, the pear a second time, a slot out of range, and a fruit passed off as another kind.
    /// </summary>
    [Theory]
    [InlineData(2, 1, "fruit", 0)] // A deck beyond her level.
    [InlineData(1, FruitNom.Mignon, "fruit", 0)]
    [InlineData(1, FruitNom.Poire, "fruit", 1)]
    [InlineData(1, FruitNom.Abrico, "fruit", 8)]
    [InlineData(1, FruitNom.Abrico, "champignon", 0)]
    [InlineData(1, FruitNom.Abrico, "legume", 0)]
    public void An_edit_that_no_game_would_send_is_refused_and_changes_nothing(int deck, int card, string kind, int slot)
    {
        var ann = Server.NewClient(player =>
        {
            player.AddCards(CardId.Fighter(FruitNom.Abrico), 1);
            player.AddCards(pear, 1);
            player.Deck.Fighters[0] = FruitNom.Poire;
        });
        var before = ann.Read(Decks);

        Assert.Throws<InvalidOperationException>(() => ann.Ask(
            Service.Cards, CardsRequest.EditDeck,
            ("deck_selection", deck), ("fruit_maj", card), ("type_fruit", kind), ("position_cible", slot)));

        Assert.Equal(before, ann.Read(Decks));

        // The decks are written out as text because the snapshot has to keep its values while the
        // player goes on changing.
        static string Decks(Player player) =>
            $"{player.ChosenDeck}: {string.Join(' ', player.Decks.SelectMany(one => one.Fighters.Concat(one.Mushrooms)))}";
    }

    [Theory]
    [InlineData(0, 0, 0, 0, "OK")]
    [InlineData(1, 0, 0, 0, "pas_assez_de_cartes")]
    [InlineData(0, 30, 0, 0, "pas_assez_de_fleurs")]
    [InlineData(0, 30, 1, 0, "OK")]
    [InlineData(0, 30, 1, 1, "pas_assez_de_gem")]
    public void An_upgrade_takes_its_exact_price_or_nothing(int copiesShort, int flowersShort, int buy, int gemsShort, string status)
    {
        var step = Rules.Default.Upgrades[5];
        // Exactly the gems that the missing flowers cost, less the shortfall. With 30 flowers
        // missing, buying them succeeds at the full price and fails when one gem is lacking.
        var gems = Prices.GetFlowersPrice(Rules.Default.FlowerPacks, flowersShort) - gemsShort;
        var ann = Server.NewClient(player =>
        {
            player.Put(new(pear, Level: 4, step.carte_commune - copiesShort));
            player.Flowers = step.droplets - flowersShort;
            player.Gems = gems;
        });
        var before = ann.Read(State);

        var reply = ann.Ask(
            Service.Cards, CardsRequest.Upgrade, ("fruit_to_upgrade", pear.Number), ("type_fruit", "fruit"), ("achete_fleur", buy));

        Assert.Equal(status, reply.GetString("status"));
        // The player held just the price, so success leaves copies, flowers and gems at 0 and
        // lifts the card from level 4 to 5.
        Assert.Equal(status == "OK" ? (5, 0, 0, 0, before.Xp + step.xp) : before, ann.Read(State));

        static (int Level, int Copies, int Flowers, int Gems, int Xp) State(Player player) =>
            (player.Card(pear)!.Level, player.Card(pear)!.Copies, player.Flowers, player.Gems, player.Xp);
    }

    [Fact]
    public void A_card_at_the_top_grows_no_further()
    {
        // With so many copies, only the level can be the reason for the refusal.
        var ann = Server.NewClient(player => player.Put(new(pear, Rules.Default.Upgrades[^1].niv, Copies: 99999)));

        var reply = ann.Ask(Service.Cards, CardsRequest.Upgrade, ("fruit_to_upgrade", pear.Number), ("type_fruit", "fruit"));

        Assert.Equal("carte_niv_max", reply.GetString("status"));
    }
}
