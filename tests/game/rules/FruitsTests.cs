/*
 * Checks the habits that set single kinds apart: summoning, singing, jumping, turning a turret,
 * splitting after death, morphing and producing nectar. A typical test drops one fighter of the
 * kind and an enemy, often pinned by HoldStill so that distances stay fixed, and then measures
 * with WaitFor how many seconds pass until a condition holds. Several expected times come from the
 * fighter's own card, whose power values count in tenths of a second, so they follow the card when
 * it changes. Places given to Drop count from the end of the fighter's own side.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Looks;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Units;

namespace Pellomar.Tests.Game.Rules;

/// <summary>The habits of single fighters.</summary>
public sealed class FruitsTests : InMatch
{
    /// <summary>
    /// The attack type on the card is overwritten to show which kinds obey it. A MamieKiwi takes a
    /// flyer although the card says TERRE, whereas a Melongolfiere with the same entry takes the
    /// pear and leaves the flyer alone.
    /// </summary>
    [Theory]
    [InlineData(FruitNom.MamieKiwi, ParamsJeu.AttaqueType.TERRE, FruitNom.Melongolfiere, true)]
    [InlineData(FruitNom.Superceriseinvo, ParamsJeu.AttaqueType.CIEL, FruitNom.Poire, true)]
    [InlineData(FruitNom.Superceriseinvo, ParamsJeu.AttaqueType.TOUR, FruitNom.Poire, false)]
    [InlineData(FruitNom.PapayeCiel, ParamsJeu.AttaqueType.TERRE, FruitNom.Melongolfiere, true)]
    [InlineData(FruitNom.MamieKiwivolante, ParamsJeu.AttaqueType.TERRE, FruitNom.Melongolfiere, true)]
    [InlineData(FruitNom.Poire, ParamsJeu.AttaqueType.TOUR, FruitNom.Poire, true)]
    [InlineData(FruitNom.NoixdeCoco, ParamsJeu.AttaqueType.TERRE, FruitNom.Poire, true)]
    [InlineData(FruitNom.NoixdeCoco, ParamsJeu.AttaqueType.TOUR, FruitNom.Poire, false)]
    [InlineData(FruitNom.Polymorphe, ParamsJeu.AttaqueType.NON, FruitNom.NoixdeCoco, true)]
    [InlineData(FruitNom.Melongolfiere, ParamsJeu.AttaqueType.TERRE, FruitNom.Poire, true)]
    [InlineData(FruitNom.Melongolfiere, ParamsJeu.AttaqueType.TERRE, FruitNom.Melongolfiere, false)]
    public void Whom_a_fighter_takes_on_contact_is_a_matter_of_its_kind(int fruit, ParamsJeu.AttaqueType card, int enemy, bool isTaken)
    {
        using var match = StartMatch();
        var (unit, other) = (Drop(fruit), Drop(enemy, mine: false, x: 8));
        unit.monFruit.attaque_type = card;

        var takes = false;
        // Up to four seconds are stepped frame by frame, so that a target held for a single frame
        // is noticed too.
        for (var frames = 4 * 60; frames > 0 && !takes; frames--)
        {
            match.Stage.Step();
            takes = unit.Cible == other;
        }

        Assert.Equal(isTaken, takes);
    }

    [Fact]
    public void A_grandmother_enrages_her_side_until_a_while_after_her_body_is_gone()
    {
        using var match = StartMatch();
        var (granny, pear) = (Drop(FruitNom.MamieKiwi), Drop(FruitNom.Poire, x: 0));
        // The card gives tenths of a second.
        var after = granny.monFruit.Power<PouvoirRage>().duree_apres_mort / 10f;
        // The pear must not walk away from the place where the grandmother dies.
        pear.monFruit.vitesse = 0;
        match.Advance(1);
        // She does not enrage anybody while she lives; the rage starts with her death.
        Assert.False(pear.Raging);

        granny.Hit(100_000);
        match.Advance(0.1f);
        // The body lies for 2 seconds and the rage outlasts it by the time on the card; 0.1
        // seconds of this have already passed. Had the pear not been enraged at all, the wait
        // would end at once and the test would fail.
        Assert.Equal(2 + after - 0.1f, match.Stage.WaitFor(() => !pear.Raging), 0.1f);
    }

    [Fact]
    public void A_summoner_calls_after_its_period_and_again_after_its_pose_its_attack_period_and_its_period()
    {
        using var match = StartMatch();
        var mother = Drop(FruitNom.Mamanraisin, x: 0);
        var period = mother.monFruit.Power<PouvoirInvocation>().frequence / 10f;
        // Standing still at her own end, the mother meets no enemy whose attack could disturb the
        // rhythm.
        mother.monFruit.vitesse = 0;
        bool IsPlacing() => mother.Actual_State == Abs_IA.State.Loading_Attack;

        Assert.Equal(period, match.Stage.WaitFor(IsPlacing), 0.05f);
        match.Stage.WaitFor(() => !IsPlacing());
        Assert.Equal(4, Assert.Single(ControllerCombat.UnitsJ1, unit => unit.NumFruit == FruitNom.Raisinstrois).DistanceParcourueX, 0.8f);
        // This wait starts when the first pose is over, so it covers the attack period and a new
        // full period, but not the pose itself.
        Assert.Equal(period + mother.monFruit.attaque_fequence, match.Stage.WaitFor(IsPlacing), 0.05f);
    }

    [Fact]
    public void The_singer_is_her_own_target_for_the_whole_song_and_her_note_wins_an_enemy_over()
    {
        using var match = StartMatch();
        var raspberry = HoldStill(Drop(FruitNom.Framboisesexy, x: 1));
        HoldStill(Drop(FruitNom.Poire, mine: false, x: 8));
        match.Stage.WaitFor(() => raspberry.Actual_State == Abs_IA.State.Loading_Attack);

        // She is in the middle of her song from here on. If she were not her own target, the wait
        // would end at 0 instead of 1.5.
        Assert.Equal(1.5f, match.Stage.WaitFor(() => raspberry.Cible != raspberry), 0.05f);
        match.Advance(1);
        Assert.Contains(ControllerCombat.UnitsJ1, unit => unit.NumFruit == FruitNom.Poire);
    }

    [Fact]
    public void A_stunned_shaman_closes_its_vortex_and_opens_it_again_without_a_word_from_the_match()
    {
        using var match = StartMatch();
        var shaman = Drop(FruitNom.ShamanVortex, x: 0);
        var vortex = match.Stage.Root.GetBelow<Vortex>()!;
        Assert.InRange(match.Stage.WaitFor(() => vortex.CanAspire), 1, 20);
        shaman.ParalizeMe(1, lightning: false);
        match.Advance(0.1f);
        Assert.False(vortex.CanAspire);

        // From here on nothing that the shaman asks for is answered.
        MultiplayerEventsManager.Install(null!, isGameServer: false);
        // The stun lasts 1 second and 0.1 of it is over, which leaves 0.9 until the vortex opens
        // by itself.
        Assert.Equal(0.9f, match.Stage.WaitFor(() => vortex.CanAspire), 0.1f);
    }

    /// <summary>
    /// A pear at 13 from its own end stands behind a ninja at 4, one at 4 stands in front. The
    /// ground ninja therefore jumps back or forward, while the flying one does not care about a
    /// pear on the ground and jumps forward.
    /// </summary>
    [Theory]
    [InlineData(FruitNom.PruneNinjasol, FruitNom.Poire, 13, AnimationStates.JumpBack)]
    [InlineData(FruitNom.PruneNinjasol, FruitNom.Poire, 4, AnimationStates.JumpForward)]
    [InlineData(FruitNom.PruneNinjaAir, FruitNom.Poire, 13, AnimationStates.JumpForward)]
    public void A_ninja_turns_a_whole_somersault_towards_the_nearest_of_its_height(int fruit, int enemy, float at, string jump)
    {
        using var match = StartMatch();
        var anim = HoldStill(Drop(fruit, x: 4)).Get<Animator>()!;
        HoldStill(Drop(enemy, mine: false, at));

        Assert.InRange(match.Stage.WaitFor(() => anim.State == jump), 0.9f, 1.2f);
        // The wait starts with the jump and ends with it, so it measures the length of the
        // somersault.
        Assert.Equal(0.65f, match.Stage.WaitFor(() => anim.State != jump), 0.05f);
    }

    [Theory]
    [InlineData(FruitNom.Citron, FruitNom.MamieKiwivolante, 40, 70)]
    [InlineData(FruitNom.Citron, FruitNom.Poire, 0, 0)]
    [InlineData(FruitNom.Bannanevolante, FruitNom.Poire, -70, -40)]
    [InlineData(FruitNom.Cerisevolanteseule, FruitNom.MamieKiwivolante, -15, 15)]
    public void A_turret_follows_its_target_on_both_sides(int fruit, int enemy, float min, float max)
    {
        foreach (var mine in new[] { true, false })
        {
            using var match = StartMatch();
            // Places 2 and 9.3 count from opposite ends, so swapping them along with the sides
            // keeps the gap the same. The angle must then fall into the same range on both sides:
            // positive for a target above, negative for one below.
            var shooter = (Fruit_Distance)HoldStill(Drop(fruit, mine, x: mine ? 2 : 9.3f));
            var target = HoldStill(Drop(enemy, !mine, x: mine ? 9.3f : 2));
            match.Stage.WaitFor(() => !target.isFullLife);

            Assert.False(target.isFullLife);
            Assert.InRange(shooter.Angle, min, max);
        }
    }

    [Fact]
    public void The_cherries_of_a_pair_shoot_in_turn()
    {
        using var match = StartMatch();
        var anim = Drop(FruitNom.Doublecerisesvolantes).Get<Animator>()!;
        HoldStill(Drop(FruitNom.Grombsteque, mine: false, x: 8.5f));

        foreach (var gesture in new[] { AnimationStates.SecondStrike, AnimationStates.Strike, AnimationStates.SecondStrike })
        {
            match.Stage.WaitFor(() => anim.State is AnimationStates.Strike or AnimationStates.SecondStrike);
            Assert.Equal(gesture, anim.State);
            // The gesture has to end before the next round, or the same shot would be counted
            // twice.
            match.Stage.WaitFor(() => anim.State != gesture);
        }
    }

    [Fact]
    public void A_pair_of_cherries_whose_target_goes_before_the_shot_strikes_the_next_one()
    {
        using var match = StartMatch();
        var cherries = HoldStill(Drop(FruitNom.Doublecerisesvolantes));
        Abs_IA[] pears = [HoldStill(Drop(FruitNom.Poire, mine: false, x: 9.5f)), HoldStill(Drop(FruitNom.Poire, mine: false, x: 9.5f))];
        match.Stage.WaitFor(() => cherries.Get<Animator>()!.State == AnimationStates.SecondStrike);
        // The target is taken away as the strike begins and replaced by the other pear, which
        // stands at the same place, so reach cannot be the reason if no shot follows.
        cherries.PerteDeLaCible();
        cherries.AimAt(pears.First(pear => pear != cherries.Cible));

        Assert.InRange(match.Stage.WaitFor(() => pears.Any(pear => !pear.isFullLife)), 0, 5);
    }

    [Theory]
    [InlineData(FruitNom.Doublecerisesvolantes, FruitNom.Cerisevolanteseule)]
    [InlineData(FruitNom.FiguedeBarbarievolante, FruitNom.FiguedeBarbariesol)]
    public void Only_a_true_death_leaves_an_heir(int fruit, int heir)
    {
        using var match = StartMatch();
        var (killed, converted) = (HoldStill(Drop(fruit, x: 3)), Drop(fruit, x: 1));
        match.Advance(1);
        killed.Hit(100_000);
        converted.Spelled(SpellUtils.Sort.Hypnose, 0, 1);
        match.Advance(1.7f);

        // One fighter is killed at 3 and one changes sides at 1. There must be a single heir, and
        // its place from 2.5 on shows that it comes from the killed one.
        Assert.InRange(Assert.Single(ControllerCombat.UnitsJ1, unit => unit.NumFruit == heir).DistanceParcourueX, 2.5f, 6);
    }

    /// <summary>
    /// The zone on the card is set to 0 and the pears stand 0.1 apart. The oranges still hit both,
    /// the Grombsteque just one, and of the two oranges the Orangegivr alone leaves them frozen.
    /// </summary>
    [Theory]
    [InlineData(FruitNom.Orangegivr, 2, true)]
    [InlineData(FruitNom.Orangete, 2, false)]
    [InlineData(FruitNom.Grombsteque, 1, false)]
    public void Without_a_zone_only_the_oranges_still_splash(int fruit, int hits, bool isFrozen)
    {
        using var match = StartMatch();
        Drop(fruit).monFruit.attaque_zone = 0;
        Abs_IA[] pears = [HoldStill(Drop(FruitNom.Poire, mine: false, x: 9)), HoldStill(Drop(FruitNom.Poire, mine: false, x: 8.9f))];
        match.Stage.WaitFor(() => pears.Any(pear => !pear.isFullLife));

        Assert.Equal(hits, pears.Count(pear => !pear.isFullLife));
        Assert.All(pears, pear => Assert.Equal(isFrozen, pear.Frozen));
    }

    [Fact]
    public void A_baby_whose_blast_has_begun_goes_off_even_when_a_lesson_makes_everybody_rest()
    {
        using var match = StartMatch();
        var baby = Drop(FruitNom.bebeExplo, x: 4);
        var pear = HoldStill(Drop(FruitNom.Poire, mine: false, x: 7));
        match.Stage.WaitFor(() => baby.Actual_State == Abs_IA.State.Fighting);
        // The order to rest comes after the blast has begun and must not call it off.
        PartieController.IDLEIAS = true;
        match.Advance(0.5f);

        Assert.Equal(Abs_IA.State.Dying, baby.Actual_State);
        Assert.False(pear.isFullLife);
    }

    [Theory]
    [InlineData(FruitNom.Poire, 1)]
    [InlineData(FruitNom.Melongolfiere, 1.55f)]
    public void A_polymorph_turns_into_the_first_who_strikes_it(int first, float duration)
    {
        using var match = StartMatch();
        var polymorph = Drop(FruitNom.Polymorphe);
        match.Advance(1);
        polymorph.Hit(50, IDFrom: first);
        // The second blow comes from another kind and must not change the choice made by the
        // first. Both blows cost no life.
        polymorph.Hit(50, IDFrom: FruitNom.fraise);
        Assert.True(polymorph.isFullLife);

        Assert.Equal(duration, match.Stage.WaitFor(() => ControllerCombat.UnitsJ1.Any(unit => unit.isMorphed)), 0.1f);
        // A single unit besides the towers means that the polymorph itself is gone once its new
        // shape is there.
        Assert.Equal(first, Assert.Single(ControllerCombat.UnitsJ1, unit => !unit.IsTower).NumFruit);
    }

    [Fact]
    public void A_frozen_producer_keeps_the_drop_it_has_begun()
    {
        using var match = StartMatch();
        var grapefruit = Drop(FruitNom.PamplemousseShadock, x: 0);
        var period = grapefruit.monFruit.Power<PouvoirNectar>().frequence_production / 10f;
        var drops = 0;
        // The event tells for which side the nectar is, and only drops for the left count.
        void Count(bool isleft) => drops += isleft ? 1 : 0;
        MatchEvents.NectarProduced += Count;
        try
        {
            match.Stage.WaitFor(() => grapefruit.Actual_State == Abs_IA.State.Fighting);
            match.Advance(period / 2);
            grapefruit.FreezeMe(1);

            // Half a period is left when the frost of 1 second sets in, so the drop is due after
            // both, with 0.1 on top. A production that started afresh would need a whole period
            // instead of the half.
            Assert.Equal(period / 2 + 1.1f, match.Stage.WaitFor(() => drops == 1), 0.1f);
        }
        finally
        {
            // The event is static, so a handler left behind would go on counting in later matches.
            MatchEvents.NectarProduced -= Count;
        }
    }

    [Fact]
    public void A_boomerang_thrown_at_the_very_end_of_a_frost_flies()
    {
        using var match = StartMatch();
        var banana = (AI_BananeSlip)HoldStill(Drop(FruitNom.BananeSlip, x: 4));
        match.Advance(2);
        banana.FreezeMe(1);
        var pear = HoldStill(Drop(FruitNom.Poire, mine: false, x: 8));
        match.Stage.WaitFor(() => !banana.Frozen);
        // The throw is called by hand in the first moment in which the frost is over, to hit the
        // change between the two states.
        banana.CallLanceBoomerang();

        Assert.InRange(match.Stage.WaitFor(() => !pear.isFullLife), 0, 3);
    }

    [Fact]
    public void A_papaya_stops_to_poison_an_enemy_behind_it()
    {
        using var match = StartMatch();
        var papaya = Drop(FruitNom.PapayeSol, x: 5);
        // At 11.5 from the other end the pear is already behind the papaya, which must stay at 5
        // to poison it instead of walking on.
        var pear = HoldStill(Drop(FruitNom.Poire, mine: false, x: 11.5f));
        match.Stage.WaitFor(() => pear.ByFart);

        Assert.True(pear.ByFart);
        Assert.Equal(5, papaya.DistanceParcourueX, 0.1f);
    }

    /// <summary>
    /// Compares by reference: a kind whose look is the very object that belongs to Nada has none of
    /// its own.
    /// </summary>
    [Fact]
    public void Every_fighter_has_looks_of_its_own() =>
        Assert.DoesNotContain(Fruits.Kinds, static kind => ReferenceEquals(Appearance.Of(kind.Num), Appearance.Of(FruitNom.Nada)));

    [Fact]
    public void Fighters_without_a_card_can_be_built_and_every_name_is_given_once()
    {
        using var match = StartMatch();
        Assert.All(Fruits.Unreleased, kind => Assert.NotNull(kind.Create().Get<Abs_IA>()));
        // Kinds without a body are left out here, so their names may repeat.
        Assert.Distinct(Fruits.Kinds.Concat(Fruits.Unreleased).Where(kind => kind.Body is not null).Select(kind => kind.Name));
    }

    [Theory]
    [InlineData(false, Status.Poison)]
    [InlineData(true, null)]
    public void The_icon_is_that_of_the_first_effect_whose_time_on_show_is_not_over(bool byFart, Status? icon)
    {
        // The icon belongs to the view, so views are switched on before the match starts and the
        // pear is dropped.
        ViewFactory.IsEnabled = true;
        using var match = StartMatch();
        var pear = HoldStill(Drop(FruitNom.Poire));
        var icons = (GestionIconesEtats)pear.Owner.Find("scaling-parent/figure/head/icon")!;
        match.Advance(1);
        pear.ImmuMoiIndividuellement(10);
        pear.PoisonneMoi(10, 1, byFart);
        var seen = new List<Status?>();
        foreach (var seconds in new[] { 1.5f, 1, 1 })
        {
            match.Advance(seconds);
            seen.Add(icons.Shown);
        }

        // Both effects last 10 seconds, so it is their time on show that runs out, not they
        // themselves. Looks are taken at 1.5, 2.5 and 3.5 seconds: first invincibility, then the
        // poison, then nothing. Poison that comes from a fart shows no icon.
        Assert.Equal([Status.Invincible, icon, null], seen);
    }

    /// <summary>
    /// Takes away the speed alone; the unit still aims, strikes and suffers effects as usual.
    /// </summary>
    private static Abs_IA HoldStill(Abs_IA unit)
    {
        unit.monFruit.vitesse = 0;
        return unit;
    }
}
