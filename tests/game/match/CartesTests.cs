/*
 * Covers the player's cards from hand to field: the order of hand and queue in MesStacks, the
 * floors and limits of ReglesDeDepot, and payment and slots in GestionnaireStacks. Cards are
 * compared by number and place. The first four are the hand and the rest wait, so playing one
 * shifts the whole row.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

public sealed class CartesTests : EnMatch
{
    [Fact]
    public void A_played_card_goes_to_the_back_and_the_next_takes_its_place()
    {
        using var partie = Commencer();
        var (main, file) = (Nums(MesStacks.Main!), Nums(MesStacks.MaListedeStacksAVenir));
        MesStacks.MachineAStack(2);

        // With slot 2 played, the first waiting card moves into that slot, the neighbours stay,
        // and the played card joins the end of the queue.
        Assert.Equal([main[0], main[1], file[0], main[3]], Nums(MesStacks.Main!));
        Assert.Equal([.. file[1..], main[2]], Nums(MesStacks.MaListedeStacksAVenir));
    }

    [Fact]
    public void The_match_orders_the_cards_but_never_takes_the_hand_away()
    {
        using var partie = Commencer();
        var cartes = MesStacks.CreateListStacks();
        // This order is too short and names an unknown card, 999. It must be ignored as a whole
        // and not applied in part.
        MesStacks.Reorganisation([cartes[5], 999, cartes[1]]);
        Assert.Equal(cartes, MesStacks.CreateListStacks());

        // A full order names the same eight cards once each, and is taken over even where it
        // changes the hand.
        int[] ordre = [cartes[5], cartes[0], cartes[7], cartes[3], cartes[1], cartes[2], cartes[4], cartes[6]];
        MesStacks.Reorganisation(ordre);
        Assert.Equal(ordre, MesStacks.CreateListStacks());
    }

    /// <summary>
    /// Null means that the card may not go to that floor. Elsewhere the finger is moved into the
    /// card's limits: card 1 on the lower floor keeps 7, but 14 becomes 12.5.
    /// </summary>
    [Theory]
    [InlineData(1, Floor.bottom, 6.9f, 7.5f)]
    [InlineData(1, Floor.bottom, 7, 7f)]
    [InlineData(1, Floor.bottom, 14, 12.5f)]
    [InlineData(1, Floor.up, 6, null)]
    [InlineData(34, Floor.up, 12, 8.451f)]
    [InlineData(34, Floor.bottom, 14, 12.69f)]
    [InlineData(54, Floor.bottom, 6, null)]
    [InlineData(54, Floor.up, 6, 6f)]
    [InlineData(56, Floor.up, 14, 12.69f)]
    public void Every_card_has_its_floors_and_its_limits(int carte, Floor voie, float doigt, float? place)
    {
        // The seat is static state that another test may have changed, so it is fixed before the
        // places are computed.
        ParamsPartie.IsHote = true;
        Assert.Equal(place, ReglesDeDepot.Permis(carte, voie) ? ReglesDeDepot.Place(carte, voie, doigt) : null);
    }

    [Fact]
    public void Lower_prices_hold_for_as_many_cards_as_were_promised()
    {
        using var partie = Commencer();
        PartieController.nbUseSoldesJ1 = 1;
        var cher = MesStacks.Main[0]!;
        Assert.True(cher.Price < cher._valueStack);

        // The gauge holds exactly the reduced price. Paying the full one would be impossible, so a
        // rest of 0 proves the reduction, and the single promised use is then spent.
        PartieController._quantityElixir = cher.lowcost;
        GestionnaireStacks.Jouer(0, Floor.bottom, 5);
        Assert.Equal((0, false), (PartieController._quantityElixir, PartieController.SoldesJ1));
    }

    [Fact]
    public void Where_another_device_decides_a_played_slot_is_empty_until_its_next_card_comes_or_three_seconds_have_passed()
    {
        using var partie = Commencer();
        var cartes = MesStacks.CreateListStacks();
        // Nobody answers from here on.
        MultiplayerEventsManager.Reset();
        PartieController._quantityElixir = 10;
        PartieController.nbUseSoldesJ1 = 3;

        // Two cards are accepted and the third attempt meets the empty slot 0. The promised
        // reductions fall from 3 to 1, so the refused attempt uses none.
        Assert.Equal(Refus.Aucun, GestionnaireStacks.Jouer(0, Floor.bottom, 5));
        Assert.Equal(Refus.Aucun, GestionnaireStacks.Jouer(1, Floor.bottom, 5));
        Assert.Equal(Refus.PasMaintenant, GestionnaireStacks.Jouer(0, Floor.bottom, 5));
        Assert.Equal(1, PartieController.nbUseSoldesJ1);

        // The new order puts another card into slot 0 and leaves the old one in slot 1. Slot 0 can
        // therefore be shown at once, while slot 1 waits out its three seconds: still empty at 2.9
        // s, back at 3.1 s.
        PartieController.SyncStackRead([cartes[4], .. cartes[1..4], .. cartes[5..], cartes[0]]);
        partie.Stage.Advance(2.9f);
        Assert.Equal((true, false), (GestionnaireStacks.CanAfficher(0), GestionnaireStacks.CanAfficher(1)));
        partie.Stage.Advance(0.2f);
        Assert.True(GestionnaireStacks.CanAfficher(1));
    }

    private static List<int> Nums(IEnumerable<ModelStack> cartes) => [.. cartes.Select(carte => carte.StackFruit.num)];
}
