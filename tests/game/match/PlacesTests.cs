/*
 * Checks where a fighter ends up when two movements overlap, such as a leap and a floor change or
 * a step back and a push, or when death or a change of side cuts in. The tests place fighters on
 * the lane, start one movement, let a fraction of a second pass and start the next, so the waits
 * between the calls are part of each case. DistanceParcourueX then gives the place, counted from
 * the fighter's own end of the lane.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;

namespace Pellomar.Tests.Game.Match;

/// <summary>Where a fighter stands when two things move it at once.</summary>
public sealed class PlacesTests : SurLeTerrain
{
    [Theory]
    [InlineData(FruitNom.Raisinstrois)]
    [InlineData(FruitNom.Pechedeltaplane)]
    [InlineData(FruitNom.PruneNinjasol)]
    public void A_fighter_that_leaps_or_steps_back_while_changing_floor_comes_out_at_the_beginning_of_the_other(int fruit)
    {
        using var partie = SansTours();
        var ia = Poser(fruit, joueur: true, x: 11, Floor.bottom);
        var ennemi = Mannequin(AuSol, joueur: false, x: 13, Floor.bottom);
        partie.Avancer(0.3f);
        ia.DoCallFunction(FighterAct.Leap, 0, 0, 0, 0);
        ia.DoCallFunction(FighterAct.ChangeFloor, 0, 0, 0, 0);
        partie.Avancer(0.2f);
        // The strike is ordered 0.2 s after the leap and the floor change, so all three overlap.
        // Whatever ends last must not carry the fighter back towards 11, where it was posed.
        ia.Viser(ennemi);
        ia.HitEnnemy();
        partie.Avancer(0.6f);

        Assert.Equal(Floor.up, ia.FloorFruit);
        Assert.InRange(ia.DistanceParcourueX, 0, 1);
        Assert.False(ia.CantBeMoved);
    }

    [Theory]
    [InlineData(FruitNom.Doublecerisesvolantes, FruitNom.Cerisevolanteseule)]
    [InlineData(FruitNom.FiguedeBarbarievolante, FruitNom.FiguedeBarbariesol)]
    public void Who_comes_of_a_death_between_two_floors_stands_on_the_lane(int fruit, int heritier)
    {
        using var partie = SansTours();
        MourirEntreDeuxEtages(partie, fruit);
        partie.Avancer(1.7f);

        // The dead one was posed at 11 on the lower floor. A place between -0.2 and 3 shows that
        // its heir starts near the head of a lane and does not take over that distance.
        Assert.InRange(Assert.Single(ControllerCombat.UnitsJ1, ia => ia.NumFruit == heritier).DistanceParcourueX, -0.2f, 3);
    }

    [Fact]
    public void A_bomb_that_is_killed_between_two_floors_goes_off_at_the_beginning_of_the_other()
    {
        using var partie = SansTours();
        // Stands near the start of the upper floor, while the bomb is posed at 11 on the lower
        // one, so its loss tells where the blast took place.
        var ennemi = Mannequin(AuSol, joueur: false, x: 0.5f);
        MourirEntreDeuxEtages(partie, FruitNom.Pommerougebombe);
        partie.Avancer(0.7f);

        Assert.True(Perdu(ennemi) > 0);
    }

    [Fact]
    public void A_bomb_that_is_won_over_while_it_is_pushed_does_not_go_off()
    {
        using var partie = SansTours();
        var bombe = Mannequin(FruitNom.Pommerougebombe, joueur: true, x: 8);
        var ennemi = Mannequin(AuSol, joueur: false, x: 6);
        bombe.DoRepulse(10, 1, 0);
        partie.Avancer(0.1f);
        // The push has to be still running here: 10 percent of 8 leaves 0.8 to go at speed 1, and
        // only 0.1 s has passed.
        bombe.HypnoseMoi();
        partie.Avancer(2);

        Assert.Equal(0, Perdu(ennemi));
    }

    /// <summary>
    /// Kills a fighter 0.4 s into its change from the lower floor to the upper, after 0.3 s for it
    /// to appear. Callers count their own waits from that death.
    /// </summary>
    private static void MourirEntreDeuxEtages(PartieSansFenetre partie, int fruit)
    {
        var ia = Poser(fruit, joueur: true, x: 11, Floor.bottom);
        partie.Avancer(0.3f);
        ia.DoCallFunction(FighterAct.ChangeFloor, 0, 0, 0, 0);
        partie.Avancer(0.4f);
        ia.Hit(100_000);
    }

    [Theory]
    [InlineData(0, 4)]
    [InlineData(0.1f, 12)]
    public void Who_steps_back_and_is_pushed_goes_one_way(float entreLesDeux, float vitesse)
    {
        using var partie = SansTours();
        var raisin = Mannequin(FruitNom.Raisinstrois, joueur: true, x: 8);
        raisin.Viser(Mannequin(AuSol, joueur: false, x: 9));
        raisin.HitEnnemy();
        partie.Avancer(entreLesDeux);
        var x = raisin.DistanceParcourueX;
        // The push takes back 30 percent of the distance covered when it begins: from 8 it ends at
        // 5.6. x is read after the wait because the step back may already have shortened it.
        var arrivee = 0.7f * x;
        raisin.DoRepulse(30, vitesse, 0);

        for (var images = 0; images < 36; images++)
        {
            partie.Stage.Step();
            // Each place becomes the upper bound for the next frame, so a single step forwards
            // fails even when the end point is right.
            Assert.InRange(raisin.DistanceParcourueX, 0, x);
            x = raisin.DistanceParcourueX;
        }

        Assert.Equal(arrivee, x, 0.01f);
    }

    [Fact]
    public void Nobody_is_pushed_forwards()
    {
        using var partie = SansTours();
        var poire = Mannequin(AuSol, joueur: true, x: -0.8f);
        // Half of -0.8 would be -0.4, which lies further forwards, so a fighter behind its
        // starting point has to stay where it is.
        poire.DoRepulse(50, 4, 0);
        partie.Avancer(0.3f);

        Assert.Equal(-0.8f, poire.DistanceParcourueX, 0.01f);
    }

    [Theory]
    [InlineData(FruitNom.Mamanraisin, Abs_IA.State.Loading_Attack)]
    [InlineData(FruitNom.Poirecosmonaute, Abs_IA.State.Loading_Attack)]
    [InlineData(FruitNom.PamplemousseShadock, Abs_IA.State.Fighting)]
    [InlineData(FruitNom.Polymorphe, Abs_IA.State.Walking)]
    public void A_fighter_pushed_in_its_pose_is_seen_where_it_stands(int fruit, Abs_IA.State pose)
    {
        using var partie = SansTours();
        var ia = Mannequin(fruit, joueur: true, x: 8);
        ia.HitEvent(ia.viesync, -1, -1, -1, IDFrom: AuSol);
        ia.DoRepulse(50, 8, 0);
        // The pose is forced once the push has begun, so that both run together. The push of 50
        // percent still has to end at 4.
        ia.ChangerEtatFruit((int)pose, null);
        partie.Avancer(0.6f);

        Assert.Equal(4, ia.DistanceParcourueX, 0.01f);
        Assert.Equal(MapController.GetPositionSpawn(isleft: true, ia.FloorFruit).X + ia.DistanceParcourueX, ia.WorldX, 0.01f);
    }

    [Theory]
    [InlineData(FruitNom.Poire, 5.4f, 9)]
    [InlineData(FruitNom.Poire, 3, 8)]
    [InlineData(FruitNom.DragonMangueerien, 5.4f, 9)]
    [InlineData(FruitNom.DragonMangueerien, 4.4f, 8)]
    [InlineData(FruitNom.Carottemortier, 5.4f, 8)]
    [InlineData(FruitNom.PrincesseLeechivolante, 5.4f, 8)]
    [InlineData(FruitNom.PruneNinjasol, 3, 11)]
    [InlineData(FruitNom.Mamanraisin, 3, 5)]
    public void A_fighter_won_over_near_its_old_tower_stands_where_it_can_strike_it(int fruit, float x, int place)
    {
        using var partie = Commencer();
        var tour = TourAdverse(partie);
        // Poser subtracts from TailleMap for the opponent, so the two subtractions cancel out and
        // x is the distance from the fighter's old end, say 5.4. Once won over, it is the last of
        // UnitsJ1 and its distance counts from the left, hence the 9.
        Poser(fruit, joueur: false, Abs_IA.TailleMap - x).HypnoseMoi();
        var conquis = ControllerCombat.UnitsJ1[^1];

        Assert.Equal(place, conquis.DistanceParcourueX);
        Attendre(partie, () => !tour.isFullLife, auPlus: 20);
    }
}
