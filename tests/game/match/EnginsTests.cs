/*
 * Checks the things that mushrooms and special fighters send over the field: aircraft, cloud,
 * saucer, tornado, log, miner, vortex and boomerang. The tests run without towers, set up
 * Mannequin targets, launch the thing and let time pass, then read each target's loss through
 * Perdu. Mannequin's x runs the same way for both sides, so distances between friend and enemy can
 * be read straight from the numbers. Several tests also search the stage to see that the thing has
 * gone.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;

namespace Pellomar.Tests.Game.Match;

public sealed class EnginsTests : SurLeTerrain
{
    public static TheoryData<int, bool> Avions =>
        new MatrixTheoryData<int, bool>([Engins.Chasseur, Engins.Helico, Engins.Bombardier], [true, false]);

    [Theory]
    [MemberData(nameof(Avions))]
    public void An_aircraft_strikes_the_enemies_where_it_was_called_once_and_nobody_else(int engin, bool joueur)
    {
        using var partie = SansTours();
        // The place 900 counts from the caller's own end, so the same call lands at x 9 for the
        // player and at x 5 for the opponent.
        var x = joueur ? 9 : 5;
        var vise = Mannequin(AuSol, !joueur, x);
        // These must be spared: two enemies 3 to either side, one on the other floor, and a flyer
        // of the caller's own side right at the target.
        Abs_IA[] autres =
        [
            Mannequin(AuSol, !joueur, x - 3),
            Mannequin(AuSol, !joueur, x + 3),
            Mannequin(AuSol, !joueur, x, Floor.bottom),
            Mannequin(EnLAir, joueur, x),
        ];
        ControllerCombat.CreeMonAbsInvoc(joueur, 260, 100, 900, engin, Floor.up);
        partie.Avancer(7.5f);
        Assert.Equal(100, Perdu(vise));
        Assert.All(autres, ia => Assert.Equal(0, Perdu(ia)));
        // The aircraft must have left the stage as well, not just have stopped striking.
        Assert.Empty(partie.Stage.Root.AllBelow<Abs_Invocations>());
    }

    [Theory]
    [InlineData(-0.35f)]
    [InlineData(0.3f)]
    public void A_bomb_that_meets_a_flyer_bursts_there_wherever_it_is_across_the_lane(float y)
    {
        using var partie = SansTours();
        // The flyer is off the middle of the lane, by -0.35 or 0.3, and the walker stands at the
        // same x. The bomb must burst on the flyer and so leave the walker unhurt.
        var haut = Mannequin(EnLAir, joueur: false, x: 7, y: y);
        var bas = Mannequin(AuSol, joueur: false, x: 7);
        ControllerCombat.CreeMonAbsInvoc(true, 230, 100, 700, Engins.Bombardier, Floor.up);
        partie.Avancer(5);
        Assert.Equal((100, 0), (Perdu(haut), Perdu(bas)));
    }

    [Fact]
    public void A_cloud_strikes_each_once_and_takes_what_it_has_left_to_the_other_floor()
    {
        using var partie = SansTours();
        Abs_IA[] cibles =
        [
            Mannequin(AuSol, joueur: false, x: 9),
            Mannequin(EnLAir, joueur: false, x: 4),
            Mannequin(AuSol, joueur: false, x: 9, Floor.bottom),
            Mannequin(AuSol, joueur: false, x: 4, Floor.bottom),
        ];
        ControllerCombat.CreeMonAbsInvoc(true, 3, 100, -1, Engins.Zeus, Floor.up);
        // Attendre returns the time that passed, so the first strike has to fall between 3 and 3.5
        // seconds after the call.
        Assert.InRange(Attendre(partie, () => Perdu(cibles[0]) > 0), 3, 3.5f);
        partie.Avancer(15);
        // There are three strikes for four targets: two are spent on the cloud's own floor and the
        // last on the other, where the target at 9 is hit and the one at 4 gets nothing.
        Assert.Equal([100, 100, 100, 0], cibles.Select(Perdu));
    }

    [Fact]
    public void A_saucer_without_a_catch_at_home_takes_one_from_the_other_floor()
    {
        using var partie = SansTours();
        Mannequin(AuSol, joueur: false, x: 4);
        var reste = Mannequin(AuSol, joueur: false, x: 8);
        // Called to the lower floor, where no enemy stands, the saucer has to go up; it takes the
        // one at 4 and leaves the one at 8.
        ControllerCombat.CreeMonAbsInvoc(true, -1, -1, -1, Engins.Ovni, Floor.bottom);
        partie.Avancer(15);
        Assert.Same(reste, Assert.Single(ControllerCombat.UnitsJ2));
    }

    [Fact]
    public void A_tornado_crosses_both_floors_and_a_log_spares_flyers()
    {
        using var partie = SansTours();
        Abs_IA[] cibles = [Mannequin(EnLAir, false, 9, Floor.bottom), Mannequin(AuSol, false, 9), Mannequin(EnLAir, false, 9)];
        ControllerCombat.CreeMaTornado(true, 0, 0, 0, Floor.bottom, 100);
        // The log deals 1 and the tornado 100, so the sum tells who was hit by what: 101 for the
        // walker, and 100 for the flyers, whom the log passes by.
        ControllerCombat.CreeMaBuche(true, 1, 0, Floor.up);
        partie.Avancer(13);
        Assert.Equal([100, 101, 100], cibles.Select(Perdu));
        Assert.Empty(partie.Stage.Root.AllBelow<Passage>());
    }

    [Fact]
    public void A_miner_lays_no_mine_at_its_last_point()
    {
        using var partie = SansTours();
        ControllerCombat.CreeMonMineur(true, [20, 50, 80], Floor.up, 1);
        partie.Avancer(6);
        // The points are percentages of a lane of 14: 20 gives 2.8 and 50 gives 7. The 80 would
        // give 11.2, but the miner leaves no mine there.
        Assert.Equal([2.8f, 7], ControllerCombat.UnitsJ1.Select(mine => mine.DistanceParcourueX));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void A_vortex_is_unseen_until_it_opens_and_catches_as_far_as_it_is_wide(float taille, bool avale)
    {
        using var partie = SansTours();
        var shaman = Mannequin(FruitNom.ShamanVortex, joueur: true, x: 1);
        var vortex = partie.Stage.Root.AllBelow<Vortex>().Single();
        // The vortex exists as soon as the shaman does, so it is hidden by a scale of zero and not
        // by being absent.
        Assert.Equal(Vector2.Zero, vortex.Owner.Scale);

        var proie = Mannequin(AuSol, joueur: false, x: 9);
        partie.Avancer(0.1f);
        // It opens 1.6 short of the prey, which is too far for a size of 1 and within reach for 3.
        vortex.Appear(shaman, proie.Owner.WorldPosition - new Vector2(1.6f, 0), taille);
        partie.Avancer(1.5f);
        Assert.Equal(avale, ControllerCombat.UnitsJ2.Count == 0);
    }

    [Fact]
    public void A_boomerang_hits_all_around_its_thrower_and_follows_it()
    {
        using var partie = SansTours();
        var lanceur = Poser(FruitNom.BananeSlip, joueur: true, x: 6);
        // Around the thrower at 6, two targets stand ahead by 2.5 and 1.5, one of them in the air,
        // and one stands 1.4 behind.
        Abs_IA[] cibles = [Mannequin(AuSol, false, 8.5f), Mannequin(EnLAir, false, 7.5f), Mannequin(AuSol, false, 4.6f)];
        var boomerang = partie.Stage.Root.AllBelow<Boomerang>().Single().Owner;
        Attendre(partie, () => boomerang.Active);
        // Waiting for active and then inactive covers one whole flight. A target hit both on the
        // way out and on the way back would have lost twice the power.
        Attendre(partie, () => !boomerang.Active);
        Assert.All(cibles, ia => Assert.Equal(lanceur.Puissance, Perdu(ia)));

        Attendre(partie, () => boomerang.Active);
        // The thrower dies while the second flight is under way, and the boomerang must vanish
        // with it.
        lanceur.Die();
        partie.Avancer(0.1f);
        Assert.False(boomerang.Active);
    }

    [Fact]
    public void A_cactus_that_is_started_twice_sends_one_aircraft()
    {
        using var partie = SansTours();
        var cactus = Lacher(FruitNom.Cactushelico, joueur: false);
        partie.Avancer(0.3f);
        // This second start comes at 0.3 seconds, within the spawn delay of 0.6 that Lacher asked
        // for, so two countdowns could each send an aircraft.
        cactus.Init(cactus.monFruit, 1, spawntime: 0.1f, posx: 0, posy: 0, idg: -1, canSpawn: true, Floor.up);
        partie.Avancer(0.2f);
        Assert.Empty(partie.Stage.Root.AllBelow<Helico>());

        partie.Avancer(1);
        Assert.Single(partie.Stage.Root.AllBelow<Helico>());
        // The cactus itself must be off the list by the time its helicopter flies.
        Assert.Empty(ControllerCombat.UnitsJ2);
    }

    [Fact]
    public void A_helicopter_hangs_still_while_a_lesson_is_read()
    {
        using var partie = SansTours();
        var cible = Mannequin(AuSol, joueur: false, x: 3);
        ControllerCombat.CreeMonAbsInvoc(true, 260, 100, 300, Engins.Helico, Floor.up);
        // The helicopter is called before the halt and stays halted for 3 seconds. Once the flag
        // is cleared it must still strike, within 2 seconds and only once.
        PartieController.StopAIS = true;
        partie.Avancer(3);
        Assert.Equal(0, Perdu(cible));

        PartieController.StopAIS = false;
        partie.Avancer(2);
        Assert.Equal(100, Perdu(cible));
    }

    [Theory]
    [InlineData(FruitNom.Cactushelico, true, -7.5f, 0.25f)]
    [InlineData(FruitNom.Cactusbowling, false, 7.5f, 0.25f)]
    [InlineData(FruitNom.CactusTornade, true, -7, -0.45f)]
    public void A_cactus_counts_down_at_its_own_end_wherever_it_was_dropped(int cactus, bool joueur, float x, float y)
    {
        using var partie = SansTours();
        // Measured from the floor's own parent, so the result does not depend on where that floor
        // lies in the world. The 9 passed to Lacher must have no influence.
        var place = Lacher(cactus, joueur, x: 9).Owner.WorldPosition - MapController.getParent(Floor.up).WorldPosition;
        Assert.True(Vector2.Distance(new(x, y), place) < 0.01f, $"It stands at {place}.");
    }
}
