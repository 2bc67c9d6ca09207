/*
 * Plays short matches with no window and checks how fighters, towers and walls hurt, heal, aim and
 * change state. A test opens a match with Commencer, drops units with Lacher, lets simulated time
 * pass through Avancer or single Stage.Step calls, then reads life, state or target from the
 * units. They stand in static lists, UnitsJ1 for the player and UnitsJ2 for the opponent, where a
 * newcomer is found at the end. Clips and match flags are static too, so a test that swaps shared
 * data has to put it back.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

public sealed class CombatTests : EnMatch
{
    [Fact]
    public void Harm_is_done_at_the_moment_of_the_strike_and_never_without_it()
    {
        // The loop below writes into the dictionaries that the cards and the tower themselves
        // hold, which is why the cast is needed. The old strike clips are kept in the same order,
        // so that index i restores the right one.
        var gestes = Fruits.Fiches.Select(fiche => fiche.Clips).Append(Tower.Clips).Cast<Dictionary<string, Clip>>().ToList();
        var frappes = gestes.ConvertAll(clips => clips[Gestes.Frappe]);
        try
        {
            // The substitute gets only a name, 0.4 and the clip to follow, and so nothing that
            // marks a moment of striking. Fighters can still enter the Fighting state with it, but
            // must do no harm.
            foreach (var clips in gestes) clips[Gestes.Frappe] = new(Gestes.Frappe, 0.4f) { Then = Gestes.Repos };
            using var partie = Commencer();
            foreach (var fruit in new[] { 1, 2, 3, 5, 8, 11, 12, 13, 18, 23, 24, 29, 30, 44, 51, 58, 59, 68 })
            {
                Lacher(fruit);
                Lacher(fruit, joueur: false);
            }

            partie.Avancer(30);
            var tous = ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2).ToList();
            // Without this check the next one would also pass if the two sides had simply never
            // met.
            Assert.Contains(tous, ia => ia.Actual_State == Abs_IA.State.Fighting);
            Assert.All(tous, ia => Assert.Equal(ia.monFruit.Vie_Initiale_fruit, ia.viesync));
        }
        finally
        {
            // This runs even when an assert fails, since the clips outlive the test and other
            // matches play them.
            for (var i = 0; i < gestes.Count; i++) gestes[i][Gestes.Frappe] = frappes[i];
        }
    }

    [Fact]
    public void A_strike_fits_into_half_the_time_between_two_of_them()
    {
        Connecter();
        // Cards that deal no damage have no strike to time. For the others the limit is strict:
        // with 2 between two strikes, Frappe must be below 1.
        var frappeurs = Fruits.Fiches.Where(fiche => ModelsFruits.GetFruitByNumAndLvl(fiche.Num, 1).attaque_degat != 0);
        Assert.All(
            frappeurs,
            fiche => Assert.True(fiche.Frappe < ModelsFruits.GetFruitByNumAndLvl(fiche.Num, 1).attaque_fequence / 2, $"{fiche.Num}"));
    }

    [Fact]
    public void A_fighter_taken_from_the_pool_remembers_nothing_of_its_last_life()
    {
        using var partie = Commencer();
        var poire = Lacher(3);
        partie.Avancer(1);
        // The effects are given a length of 100, far beyond the 5 seconds that the test still
        // plays. If they are gone in the second life, it is because they were reset and not
        // because they ran out.
        poire.PoisonneMoi(100, 1);
        poire.FreezeMe(100);
        poire.ParalizeMe(100, foudre: false);
        poire.SuperHeroteMe(100);
        poire.RecoitCrapaud(1);
        poire.Hit(100);
        poire.Die();
        partie.Avancer(3);

        var encore = Lacher(3);
        partie.Avancer(2);
        // The second drop must hand back the same object, or the checks below would only describe
        // a brand-new fighter.
        Assert.Same(poire, encore);
        Assert.True(encore is
        {
            isFullLife: true, Poisonned: false, Frozen: false, Paralyzed: false, SuperHeroed: false, isCrapauted: false, Cible: null
        });
        // The scale sits on the owner object and not among the fighter's flags, so it is compared
        // on its own, to three decimals.
        Assert.Equal(encore.SizeFruit, encore.Owner.Scale.Y, 3);
        Assert.Equal(Abs_IA.State.Walking, encore.Actual_State);
    }

    [Fact]
    public void An_arrow_that_meets_two_enemies_at_once_strikes_one()
    {
        using var partie = Commencer();
        var banane = Lacher(2, x: 4);
        Abs_IA[] poires = [Lacher(3, joueur: false, x: 7), Lacher(3, joueur: false, x: 7)];
        // Adds up the loss of both pears, so the test need not know which one the arrow picks.
        int Perdu() => poires.Sum(poire => poire.monFruit.Vie_Initiale_fruit - poire.viesync);

        // Stops at the first wound, or after 300 steps. The 0.3 seconds that follow leave time for
        // a second wound to show, which would double the sum.
        for (var i = 0; i < 300 && Perdu() == 0; i++) partie.Stage.Step();
        partie.Avancer(0.3f);
        Assert.Equal(banane.Puissance, Perdu());
    }

    [Theory]
    [InlineData(5, 3)]
    [InlineData(12, 3)]
    [InlineData(31, 3)]
    [InlineData(47, 50)]
    public void An_explosion_hurts_all_around_its_target_alike(int tireur, int victime)
    {
        using var partie = Commencer();
        var force = Lacher(tireur, x: 4).Puissance;
        // Places count from the opponent's end, so 5.5 is the pear nearest the shooter and the
        // other two stand 0.3 and 0.6 behind it.
        Abs_IA[] poires = [.. new[] { 5.5f, 5.2f, 4.9f }.Select(x => Lacher(victime, joueur: false, x))];

        // Ends as soon as one victim is wounded. A moment later all three must have lost exactly
        // the shooter's power, with no weakening by distance and no second strike.
        for (var i = 0; i < 600 && poires.All(poire => poire.isFullLife); i++) partie.Stage.Step();
        partie.Avancer(0.1f);
        Assert.All(poires, poire => Assert.Equal(force, poire.monFruit.Vie_Initiale_fruit - poire.viesync));
    }

    [Fact]
    public void A_tower_cannot_be_hurt_while_it_rolls_in()
    {
        using var partie = Commencer();
        // Taken before any drop, the first unit of the list is one that the start of the match put
        // there.
        var tour = ControllerCombat.UnitsJ2[0];
        tour.Hit(100);
        Assert.True(tour.isFullLife);

        Lacher(32);
        partie.Avancer(6);
        tour.Hit(100);
        Assert.Equal(100, tour.monFruit.Vie_Initiale_fruit - tour.viesync);
    }

    [Fact]
    public void Poison_and_heroism_keep_the_longer_time_other_effects_take_the_new_one()
    {
        using var partie = Commencer();
        var poire = Lacher(3);
        partie.Avancer(1);
        // The long time comes first and the short one second. One second later an effect that
        // keeps the longer time has 4 seconds left, while one that takes the newest ended half a
        // second ago.
        foreach (var duree in new[] { 5, 0.5f })
        {
            poire.PoisonneMoi(duree, 1);
            poire.SuperHeroteMe(duree);
            poire.RallMe(duree, 0.5f, 0.5f);
            poire.FreezeMe(duree);
            poire.ParalizeMe(duree, foudre: false);
        }

        partie.Avancer(1);
        Assert.True(poire is { Poisonned: true, SuperHeroed: true, Rall: false, Frozen: false, Paralyzed: false });

        // The earlier paralysis is already over, so a false flag after this call means that the
        // new one was refused because of ReineMorte.
        PartieController.ReineMorte = true;
        poire.ParalizeMe(5, foudre: false);
        Assert.False(poire.Paralyzed);
    }

    [Fact]
    public void An_archer_leaves_a_tower_for_a_fighter_but_no_fighter_for_a_nearer_one()
    {
        using var partie = Commencer();
        var archer = Tenace(Lacher(2, x: 7));
        for (var i = 0; i < 1200 && archer.Cible is not { IsTower: true }; i++) partie.Stage.Step();

        // GetDistanceXInverse gives the archer's place as counted from the opponent's end, the
        // same count that Lacher uses for that side. Taking 3 off puts the newcomer 3 ahead of the
        // archer, and taking 1 off, further down, puts the second one nearer.
        var premier = Tenace(Lacher(13, joueur: false, x: archer.GetDistanceXInverse - 3));
        // Lasts longer than the 0.6 seconds of spawn delay that Lacher asks for, so the newcomer
        // is there to be aimed at.
        partie.Avancer(1.2f);
        Assert.Same(premier, archer.Cible);

        Lacher(13, joueur: false, x: archer.GetDistanceXInverse - 1);
        partie.Avancer(1.2f);
        Assert.Same(premier, archer.Cible);

        static Abs_IA Tenace(Abs_IA ia)
        {
            // Nobody may die during the test, because a death would change the target for another
            // reason.
            ia.monFruit.vie = ia.monFruit.Vie_Initiale_fruit = 100_000;
            return ia;
        }
    }

    [Fact]
    public void What_heals_a_toad_only_makes_it_a_fighter_sooner()
    {
        using var partie = Commencer();
        var poire = Lacher(3);
        partie.Avancer(1);
        poire.Hit(200);
        poire.RecoitCrapaud(1);
        var (vie, crapaud) = (poire.viesync, poire.getPourcentCrapaud);

        // A negative blow is a heal. On a toad it must leave life alone and lower the toad
        // percentage instead.
        poire.Hit(-50);
        Assert.Equal(vie, poire.viesync);
        Assert.True(poire.getPourcentCrapaud < crapaud);
    }

    [Fact]
    public void A_cherry_struck_while_it_takes_aim_still_turns_into_the_super_cherry()
    {
        using var partie = Commencer();
        var (cerise, autre) = (Lacher(60), Lacher(3, joueur: false, x: 8));
        partie.Avancer(2);
        cerise.Hit(10, IDFrom: 3);
        partie.Avancer(0.2f);
        // Losing the target and aiming anew, just after the blow, interrupts the cherry in the
        // middle of its aim.
        cerise.PerteDeLaCible();
        cerise.Viser(autre);
        partie.Avancer(2);

        // Looked up by number among the player's units and not through the old reference, which
        // need not be the object that bears the new form.
        Assert.Contains(ControllerCombat.UnitsJ1, ia => ia.NumFruit == 22);
    }

    [Fact]
    public void A_wall_is_in_the_way_until_it_is_broken_down()
    {
        using var partie = Commencer();
        ControllerCombat.InstanciationWall(false, 0.1f, fromspell: true, 1, 300, 0, 0, Floor.up);
        var mur = ControllerCombat.UnitsJ2[^1];
        var poire = Lacher(3, x: 5);
        partie.Avancer(3);
        Assert.Same(mur, poire.Cible);

        partie.Avancer(15);
        Assert.DoesNotContain(mur, ControllerCombat.UnitsJ2);
        // Dropped at 5, the pear has to be past 7, which shows that it walked on once the wall had
        // fallen.
        Assert.True(poire.DistanceParcourueX > 7);
    }

    [Fact]
    public void A_wall_that_changes_sides_stays_where_it_is()
    {
        using var partie = Commencer();
        ControllerCombat.InstanciationWall(true, 0.1f, fromspell: false, 1, 500, 4, 0, Floor.up);
        var mur = ControllerCombat.UnitsJ1[^1];
        partie.Avancer(1);
        var place = mur.Owner.WorldPosition;
        mur.Hit(200);
        // This first spell must have no effect, as the wall still refuses hypnosis. Only when the
        // flag is cleared below does the same spell move it to the other side.
        mur.Spelled(SpellUtils.Sort.Hypnose, 0, 1);
        Assert.Contains(mur, ControllerCombat.UnitsJ1);

        mur.CantBeTargettedByHypnose = false;
        mur.Spelled(SpellUtils.Sort.Hypnose, 0, 1);

        Assert.DoesNotContain(mur, ControllerCombat.UnitsJ1);
        var autre = Assert.IsType<AI_Wall>(ControllerCombat.UnitsJ2[^1]);
        // The wall began with 500 life and lost 200, so the one found on the other side must carry
        // on with 300 and not start afresh.
        Assert.Equal((place, 300), (autre.Owner.WorldPosition, autre.viesync));
    }
}
