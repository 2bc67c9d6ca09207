/*
 * Checks when a mushroom may be used, whom it reaches and whether it helps its caster. Tests touch
 * a slot with UseSpell, advance past the one-second start and read slots, units and gauges. The
 * first two entries of GestionSpells.Slots are the local side's and the next two the opponent's.
 * CastByBothSides and Profit start a new match for each mushroom, and Profit compares the sides
 * through Lead and Strength.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Looks;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Rules;

public sealed class MushroomsTests : OnField
{
    [Fact]
    public void A_mushroom_works_a_second_after_its_touch_and_grows_again_from_that_touch_on()
    {
        using var match = StartMatch().Advance(3);
        var rage = GestionSpells.Slots[0];
        rage.UseSpell();
        match.Advance(0.5f);
        // This second touch must change nothing. The next check comes 1.1 seconds after the first
        // touch but only 0.6 after this one, so a restarted countdown would fail it.
        rage.UseSpell();
        Assert.Equal((Abs_Pouvoir.State.Dispo, true), (rage.State, rage.monSpell!.IsStarting));
        Assert.False(PartieController.EffectsJ1.Enrage > 0);

        match.Advance(0.6f);
        Assert.Equal(Abs_Pouvoir.State.Using, rage.State);
        Assert.True(PartieController.EffectsJ1.Enrage > 0);

        // 1.1 seconds have gone since the first touch, so this stops 0.2 before the reload ends
        // and the next step 0.2 after it. A reload counted from the start of the effect would
        // still be running then.
        match.Advance(rage.monSpell!.ReloadTime - 1.3f);
        Assert.Equal(Abs_Pouvoir.State.Waiting, rage.State);
        match.Advance(0.4f);
        Assert.Equal(Abs_Pouvoir.State.Dispo, rage.State);
    }

    [Fact]
    public void Every_mushroom_can_be_cast_and_seen_by_both_sides()
    {
        LogIn();
        ViewFactory.IsEnabled = true;
        // Numbers must be above zero because StartMatch reads 0 as leaving both sides their own
        // mushrooms.
        foreach (var num in ParamsJeu.liste_champis.Select(mushroom => mushroom.num).Where(num => num > 0)) CastByBothSides(num);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_mushroom_works_for_the_side_that_casts_it(bool mine)
    {
        LogIn();
        var mushrooms = ParamsJeu.liste_champis.Select(mushroom => mushroom.num).Where(num => num > 0).ToList();
        // Assert.All tries the whole list and reports the failures together, so one bad mushroom
        // does not hide the others.
        Assert.All(mushrooms, mushroom => Assert.True(Profit(mushroom, mine) > 0));
    }

    /// <summary>
    /// The guest's numbers are the host's with the pairs swapped, so that a number means the same
    /// player's slot on both devices: 4 is Slots[0] for the host and Slots[2] for the guest.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { 4, 5, 6, 7, 8, 9, 10, 11 })]
    [InlineData(false, new[] { 6, 7, 4, 5, 10, 11, 8, 9 })]
    public void Slots_are_numbered_by_seat(bool isHost, int[] numbers)
    {
        using var match = StartMatch();
        GestionSpells.AssignNumbers(isHost);

        Assert.Equal(
            [.. GestionSpells.Slots, GestionSpells.slotally1, GestionSpells.slotally2, GestionSpells.slotadv1, GestionSpells.slotadv2],
            numbers.Select(GestionSpells.ById));
    }

    [Fact]
    public void A_use_that_was_missed_shows_as_the_rest_of_its_cooldown()
    {
        using var match = StartMatch().Advance(10);
        var slot = GestionSpells.Slot1!;

        // Used at second 4 and looked at near second 10, the slot has 6 seconds of its reload
        // behind it. The tolerance takes in the 0.1 that StartMatch has already played.
        slot.LastUsed = 4;

        Assert.Equal(Abs_Pouvoir.State.Waiting, slot.State);
        Assert.Equal(slot.monSpell!.ReloadTime - 6, slot.monSpell.Remaining, 0.2f);
    }

    [Fact]
    public void Poison_reaches_the_enemy_only()
    {
        using var match = StartMatch(3);
        // Both sides get the same card at the same distance from their own end, so only the side
        // can make the difference.
        var (mine, theirs) = (Drop(FruitNom.Grombsteque, x: 2), Drop(FruitNom.Grombsteque, mine: false, x: 2));
        match.Advance(3);
        GestionSpells.Slots[0].UseSpell();
        match.Advance(3);
        Assert.Equal((false, true), (mine.Poisonned, theirs.Poisonned));
    }

    [Fact]
    public void The_opponents_frozen_nectar_thaws()
    {
        // StartMatch puts an entry with this power at the front of the mushroom list, so the test
        // does not depend on which mushroom has it by default.
        using var match = StartMatch(mushroom: 1, (int)ParamPouvoir.TypePouvoir.gel_nectar);
        match.Advance(3);
        GestionSpells.Slots[0].UseSpell();
        match.Advance(1.2f);
        Assert.Equal((false, true), (PartieController.GaugeJ1.Frozen, PartieController.GaugeJ2.Frozen));

        match.Stage.WaitFor(() => !PartieController.GaugeJ2.Frozen, atMost: 12);
    }

    [Theory]
    [InlineData(ParamPouvoir.TypePouvoir.hypnose, 1, 0)]
    [InlineData(ParamPouvoir.TypePouvoir.crapaud, 0, 1)]
    public void A_mushroom_with_a_fighters_charm_takes_the_foremost_enemy_only(ParamPouvoir.TypePouvoir power, int wins, int toads)
    {
        using var match = StartMatch(mushroom: 1, (int)power);
        // Drop counts from the opponent's own end, so the fighter at 6 is the foremost and this
        // one at 1 trails behind it.
        var last = Drop(FruitNom.Grombsteque, mine: false, x: 1);
        Drop(FruitNom.Grombsteque, mine: false, x: 6);
        match.Advance(3);
        GestionSpells.Slots[0].UseSpell();
        match.Advance(1.2f);

        // A hypnotised fighter is counted in the local side's list, a toad still in the
        // opponent's.
        Assert.Equal(wins, ControllerCombat.UnitsJ1.Count(unit => unit.SoyunHypnotizado));
        Assert.Equal(toads, ControllerCombat.UnitsJ2.Count(unit => unit.isCrapauted));
        Assert.True(last is { IsOnField: true, isCrapauted: false });
    }

    private static void CastByBothSides(int mushroom)
    {
        using var match = StartMatch(mushroom);
        foreach (var side in new[] { true, false })
        {
            Drop(FruitNom.Poire, side, 5);
            Drop(FruitNom.Cassiscinq, side, 4);
        }

        match.Advance(3);
        foreach (var slot in GestionSpells.Slots) slot.UseSpell();
        match.Advance(12);
        // A slot whose use was refused would still be Dispo, so this shows that all four casts
        // were taken.
        Assert.All(GestionSpells.Slots, slot => Assert.NotEqual(Abs_Pouvoir.State.Dispo, slot.State));
    }

    /// <summary>Two armies have passed each other and stand there: what one wins over the other is the mushroom's work.</summary>
    private static int Profit(int mushroom, bool mine)
    {
        using var match = StartWithoutTowers(mushroom);
        // From the left end the local dummies stand at 9 and the others at 5, already past each
        // other. The hit wounds them, so that healing can show as a gain.
        foreach (var floor in new[] { Floor.up, Floor.bottom })
            foreach (var side in new[] { true, false })
                foreach (var fruit in new[] { OnGround, FruitNom.Bannanevolante }) SpawnDummy(fruit, side, side ? 9 : 5, floor).Hit(1000);
        // Starting from 2 leaves both gauges room to gain and to lose nectar.
        PartieController.GaugeJ1.QuantityElixir = PartieController.GaugeJ2.QuantityElixir = 2;
        match.Advance(2);
        var before = Lead(mine);
        GestionSpells.Slots[mine ? 0 : 2].UseSpell();

        // Some effects last less than a second, and some fighters come after four.
        var profit = 0;
        // Adding up the samples keeps an effect that is over before the end: one enemy seen frozen
        // in two of them brings 200.
        for (var i = 0; i < 20; i++)
        {
            match.Advance(0.4f);
            profit += Lead(mine) - before;
        }

        return profit;
    }

    /// <summary>
    /// Harm to the other side raises the lead just as help to one's own does, so one measure fits
    /// both kinds of mushroom.
    /// </summary>
    private static int Lead(bool mine) => Strength(mine) - Strength(!mine);

    /// <summary>The life, nectar and good and bad states of a side.</summary>
    private static int Strength(bool mine)
    {
        var gauge = PartieController.GetGauge(mine);
        // A nectar, a discount and a state weigh 100 life points each. Life below zero counts as
        // 0, so overkill earns nothing extra.
        return 100 * (gauge.QuantityElixir + gauge.DiscountsLeft) + ControllerCombat.Units(mine).Sum(static unit =>
            Math.Max(0, unit.viesync)
            + 100 * (CountTrue(unit.Raging, unit.SuperHeroed, unit.IsInvincible) - CountTrue(unit.Frozen, unit.Rall, unit.Paralyzed)));
    }

    private static int CountTrue(params IEnumerable<bool> states) => states.Count(static isTrue => isTrue);
}
