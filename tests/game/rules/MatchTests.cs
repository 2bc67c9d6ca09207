/*
 * Plays whole matches against an idle opponent and checks stars, time, arrivals and payment. Each
 * test takes a match from StartMatch, acts through the game's static controllers and lets time
 * pass with Advance, then reads the outcome from those same controllers. They are shared state, so
 * each match is held by a using declaration until its test ends.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Rules;

public sealed class MatchTests : InMatch
{
    [Fact]
    public void Whoever_plays_against_nobody_brings_down_three_towers_and_wins()
    {
        using var match = StartMatch();
        // Thirty rounds of 8 seconds cover 240 seconds; the cap ends the loop even if the match
        // never finishes.
        for (var i = 0; !MultiplayerEventsManager.PartieFinie && i < 30; i++)
        {
            Drop(FruitNom.Grombsteque);
            Drop(FruitNom.Bannane);
            match.Advance(8);
        }

        // The last value is the result for the local side: 1 here for a win, 0 for a draw and -1
        // for a defeat in the tests below.
        Assert.Equal((3, 0, 1), (PartieController.StarP1, PartieController.StarP2, MultiplayerEventsManager._lastPartieStatus));
    }

    [Fact]
    public void A_match_that_nobody_plays_has_one_more_minute_and_ends_in_a_draw()
    {
        // 185 seconds is just past the regular 180, and the 60 that follow pass the end of the
        // extra minute at 240.
        using var match = StartMatch().Advance(185);
        Assert.True(PartieController.MortSubiteDone);
        Assert.False(MultiplayerEventsManager.PartieFinie);

        match.Advance(60);
        Assert.True(MultiplayerEventsManager.PartieFinie);
        Assert.Equal(0, MultiplayerEventsManager._lastPartieStatus);
    }

    [Fact]
    public void A_match_on_this_device_sleeps_with_it()
    {
        using var match = StartMatch().Advance(30);
        var remaining = PartieController.TempsRestant;
        Sleep(60);
        match.Advance(5);

        // Only the 5 played seconds may be missing; had the sleep counted, about 65 would be.
        Assert.Equal(remaining - 5, PartieController.TempsRestant, tolerance: 1.01);
    }

    [Fact]
    public void Every_card_can_be_played_by_both_sides()
    {
        using var match = StartMatch();
        for (var card = 1; card <= RessourcesLoader.FruitsEnRessources.Count; card++)
        {
            // Drop returns the last unit of the side's list, so the number also shows that the new
            // fighter was appended there.
            Assert.Equal(card, Drop(card).NumFruit);
            Assert.Equal(card, Drop(card, mine: false).NumFruit);
            match.Advance(0.1f);
        }

        // Whether two equal armies leave enough of one to bring a tower down is luck; that they fight it out is not.
        match.Advance(60);
        Assert.InRange(Math.Min(ControllerCombat.UnitsJ1.Count, ControllerCombat.UnitsJ2.Count), 0, 10);
    }

    [Theory]
    [InlineData(5, 180)]
    [InlineData(200, 200)]
    public void A_lead_wins_when_the_time_is_up_and_at_once_in_the_extra_minute(int star, int end)
    {
        // A star after 5 seconds decides only at 180, while one after 200, in the extra minute,
        // ends the match there. The 240 seconds that follow outlast both cases.
        using var match = StartMatch().Advance(star);
        GestionStars.AddStarTo(false);
        match.Advance(240);

        Assert.Equal((0, 1, -1), (PartieController.StarP1, PartieController.StarP2, MultiplayerEventsManager._lastPartieStatus));
        Assert.InRange(MultiplayerEventsManager.TempEcoule, end - 1, end + 3);
    }

    [Fact]
    public void A_card_brings_its_group_once_and_half_a_second_later_it_may_act()
    {
        using var match = StartMatch();
        // Both calls carry the same IdAction, so the second must add nobody: three units, not six.
        for (var i = 0; i < 2; i++)
            MultiplayerEventsManager.SendPopFruit(
                FruitNom.Raisinstrois, delaiSpawn: 1, lev: 1, fromspell: -1, joueur_local: true, posx: 500, IdAction: 10);

        var group = ControllerCombat.UnitsJ1.Where(unit => !unit.IsTower).ToList();
        Assert.Equal(
            [(-1, 5f, -0.3825f), (0, 3.455f, 0.31f), (1, 2.225f, -0.31f)],
            group.Select(unit => (unit.IDGroupe, unit.DistanceParcourueX, unit.DistanceParcourueY)));
        Assert.All(group, unit => Assert.False(unit.Initialized));

        match.Advance(0.6f);
        Assert.All(group, unit => Assert.True(unit.Initialized));
    }

    [Theory]
    [InlineData(FruitNom.Bannane, 1)]
    [InlineData(FruitNom.Raisinstrois, 2)]
    public void Reinforcements_come_once_at_their_time_and_on_their_own_side(int fruit, int count)
    {
        using var match = StartMatch();
        ParamsPartie.PartieAdversaire.renforts.AddRange([new(fruit, temps: 1, niv: 1), new(fruit, temps: 1, niv: 1)]);

        // With temps 1 nobody is there after 3.5 seconds, but all are after 5.5. Each of the two
        // equal entries counts once, so a count of 2 gives 4 units.
        match.Advance(3.5f);
        Assert.DoesNotContain(ControllerCombat.UnitsJ2, unit => unit.NumFruit == fruit && !unit.IsTower);
        match.Advance(2);

        Assert.Equal(2 * count, ControllerCombat.UnitsJ2.Count(unit => unit.NumFruit == fruit && !unit.IsTower));
        Assert.DoesNotContain(ControllerCombat.UnitsJ1, unit => unit.NumFruit == fruit && !unit.IsTower);
    }

    [Fact]
    public void Nobody_comes_of_a_card_that_could_not_be_paid()
    {
        using var match = StartMatch();
        // One below the price is the closest amount that must be refused. No time passes before
        // the check, so refilling cannot blur it.
        PartieController._quantityElixir = MesStacks.Hand[0]!.Price - 1;
        var (nectar, count) = (PartieController._quantityElixir, ControllerCombat.UnitsJ1.Count);
        GestionnaireStacks.Play(0, Floor.bottom, 5);
        Assert.Equal((nectar, count), (PartieController._quantityElixir, ControllerCombat.UnitsJ1.Count));
    }
}
