/*
 * Checks how cards move between the hand and the queue behind it, where they may be dropped and
 * what they cost. Apart from the drop limits, the tests start a match first, because MesStacks and
 * PartieController are static and describe the match that is running. Cards are compared by their
 * numbers, which GetNumbers reads out.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Tests.Game.Rules;

public sealed class CardsTests : InMatch
{
    [Fact]
    public void A_played_card_goes_to_the_back_and_the_next_takes_its_place()
    {
        using var match = StartMatch();
        // The numbers are copied into lists before the card is played, since the hand and the
        // queue change with it.
        var (hand, file) = (GetNumbers(MesStacks.Hand!), GetNumbers(MesStacks.MaListedeStacksAVenir));
        MesStacks.MachineAStack(2);

        Assert.Equal([hand[0], hand[1], file[0], hand[3]], GetNumbers(MesStacks.Hand!));
        Assert.Equal([.. file[1..], hand[2]], GetNumbers(MesStacks.MaListedeStacksAVenir));
    }

    [Fact]
    public void The_match_orders_the_cards_but_never_takes_the_hand_away()
    {
        using var match = StartMatch();
        var cards = MesStacks.CreateListStacks();
        // This order names two cards of eight and one unknown number, so it is refused as a whole;
        // the full permutation below is taken over.
        MesStacks.Reorganisation([cards[5], 999, cards[1]]);
        Assert.Equal(cards, MesStacks.CreateListStacks());

        int[] order = [cards[5], cards[0], cards[7], cards[3], cards[1], cards[2], cards[4], cards[6]];
        MesStacks.Reorganisation(order);
        Assert.Equal(order, MesStacks.CreateListStacks());
    }

    /// <summary>
    /// A null place stands for a floor that is closed to the card. Elsewhere the pointer is moved
    /// into the limits: for fraise 14 becomes 12.5, 7 stays, and 6.9 goes to 7.5 rather than to 7.
    /// </summary>
    [Theory]
    [InlineData(FruitNom.fraise, Floor.bottom, 6.9f, 7.5f)]
    [InlineData(FruitNom.fraise, Floor.bottom, 7, 7f)]
    [InlineData(FruitNom.fraise, Floor.bottom, 14, 12.5f)]
    [InlineData(FruitNom.fraise, Floor.up, 6, null)]
    [InlineData(FruitNom.PruneNinjasol, Floor.up, 12, 8.451f)]
    [InlineData(FruitNom.PruneNinjasol, Floor.bottom, 14, 12.69f)]
    [InlineData(FruitNom.Cactusbowling, Floor.bottom, 6, null)]
    [InlineData(FruitNom.Cactusbowling, Floor.up, 6, 6f)]
    [InlineData(FruitNom.Cactushelico, Floor.up, 14, 12.69f)]
    public void Every_card_has_its_floors_and_its_limits(int card, Floor floor, float pointer, float? place)
    {
        ParamsPartie.IsHote = true;
        Assert.Equal(place, DropRules.IsAllowed(card, floor) ? DropRules.GetArrivalPlace(card, floor, pointer) : null);
    }

    [Fact]
    public void Lower_prices_hold_for_as_many_cards_as_were_promised()
    {
        using var match = StartMatch();
        PartieController.nbUseSoldesJ1 = 1;
        var expensive = MesStacks.Hand[0]!;
        Assert.True(expensive.Price < expensive._valueStack);

        // With exactly the lowered price in hand, the play succeeds at that price alone and leaves
        // 0 nectar.
        PartieController._quantityElixir = expensive.lowcost;
        GestionnaireStacks.Play(0, Floor.bottom, 5);
        Assert.Equal((0, false), (PartieController._quantityElixir, PartieController.SoldesJ1));
    }

    [Fact]
    public void Where_another_device_decides_a_played_slot_is_empty_until_its_next_card_comes_or_three_seconds_have_passed()
    {
        using var match = StartMatch();
        var cards = MesStacks.CreateListStacks();
        // Nobody answers from here on.
        MultiplayerEventsManager.Reset();
        PartieController._quantityElixir = 10;
        PartieController.nbUseSoldesJ1 = 3;

        Assert.Equal(PlayRefusal.None, GestionnaireStacks.Play(0, Floor.bottom, 5));
        Assert.Equal(PlayRefusal.None, GestionnaireStacks.Play(1, Floor.bottom, 5));
        // A refused play uses up no sale: three were promised, two cards went out, one is left.
        Assert.Equal(PlayRefusal.NotNow, GestionnaireStacks.Play(0, Floor.bottom, 5));
        Assert.Equal(1, PartieController.nbUseSoldesJ1);

        // The order that arrives has a new card for slot 0 but still the played one in slot 1, so
        // slot 1 has to wait for the three seconds: hidden at 2.9, shown at 3.1.
        PartieController.SyncStackRead([cards[4], .. cards[1..4], .. cards[5..], cards[0]]);
        match.Stage.Advance(2.9f);
        Assert.Equal((true, false), (GestionnaireStacks.CanAfficher(0), GestionnaireStacks.CanAfficher(1)));
        match.Stage.Advance(0.2f);
        Assert.True(GestionnaireStacks.CanAfficher(1));
    }

    private static List<int> GetNumbers(IEnumerable<ModelStack> cards) => [.. cards.Select(card => card.StackFruit.num)];
}
