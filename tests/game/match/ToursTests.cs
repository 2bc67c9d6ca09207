/*
 * Follows the opponent's towers from the first to the queen, through their shots, falls and
 * announcements. TourAdverse brings the first one into place, and Reine goes on from there by
 * felling towers until the queen heads UnitsJ2. Most checks depend on time, so the waits in these
 * helpers matter to the tests that call them.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Match;

public sealed class ToursTests : SurLeTerrain
{
    [Theory]
    [InlineData(AuSol, 9.6f)]
    [InlineData(AuSol, 6.6f)]
    [InlineData(EnLAir, 9.2f)]
    [InlineData(EnLAir, 6.6f)]
    public void A_tower_hits_with_every_shot_near_and_far(int victime, float x)
    {
        using var partie = Commencer();
        var tour = TourAdverse(partie);
        var cible = Mannequin(victime, joueur: true, x);
        Attendre(partie, () => Perdu(cible) > 0, auPlus: 1.5f);
        // The first hit has already landed; 4.5 intervals add four more, which makes five. The
        // spare half keeps the count away from the moment of a shot.
        partie.Avancer(4.5f * tour.monFruit.attaque_fequence);
        Assert.Equal(5 * tour.Puissance, Perdu(cible));
    }

    [Fact]
    public void The_guide_announces_the_first_tower_and_its_fall_and_leaves_for_the_last()
    {
        using var partie = Commencer();
        List<string> dits = [];
        void Annonce(bool top, int tour) => dits.Add($"{top} {tour}");
        void Partie(bool gauche) => dits.Add($"{!gauche} leaves");
        // The events are static, so both handlers are taken off again below. The handler for
        // Partie inverts its flag, so that both kinds of entry name the side in the same way.
        MyrtilleBordure.Annonce += Annonce;
        MyrtilleBordure.Partie += Partie;
        Reine(partie);
        MyrtilleBordure.Annonce -= Annonce;
        MyrtilleBordure.Partie -= Partie;
        Assert.Equal(["True 1", "True 2", "True leaves"], dits);
    }

    [Fact]
    public void The_queen_heals_a_second_late_at_first_and_leaves_her_friend_for_an_enemy()
    {
        using var partie = Commencer();
        var reine = Reine(partie);
        var regle = ParamsJeu.GetModelTourByNum(3, reine.GetLvl);
        var ami = Mannequin(AuSol, joueur: false, x: 8);
        // Ten portions of damage leave the friend in need of healing for the whole test, so the
        // queen can't stop merely because it is well.
        ami.Hit(10 * regle.QuantiteSoin);
        Attendre(partie, () => reine.Actual_State == Abs_IA.State.Fighting);
        // The first portion takes one second more than the interval, the second just the interval.
        Assert.Equal(regle.frequenceSoin + 1, Attendre(partie, () => Perdu(ami) == 9 * regle.QuantiteSoin), 0.1f);
        Assert.Equal(regle.frequenceSoin, Attendre(partie, () => Perdu(ami) == 8 * regle.QuantiteSoin), 0.1f);

        var ennemi = Mannequin(AuSol, joueur: true, x: 6.8f);
        partie.Avancer(4);
        // Still eight portions short after 4 s, so she has turned from healing to the enemy.
        Assert.Equal(8 * regle.QuantiteSoin, Perdu(ami));
        Assert.True(Perdu(ennemi) > 0);
    }

    [Fact]
    public void The_queen_cries_when_she_has_landed()
    {
        using var partie = Commencer();
        Reine(partie).Die();
        Assert.InRange(Attendre(partie, static () => PartieController.ReineDeadJ2), 2.25f, 2.4f);
    }

    [Fact]
    public void A_tower_falls_once_however_often_it_is_told_to()
    {
        using var partie = Commencer();
        var tour = (Tower)TourAdverse(partie);
        tour.GestionMortTour();
        tour.Die();
        partie.Avancer(4);
        // One star and a single remaining tower, number 2, show that the second call neither
        // scored nor felled anything more.
        Assert.Equal((1, 2), (PartieController.StarP1, Assert.Single(ControllerCombat.UnitsJ2).NumTour));
    }

    [Fact]
    public void A_tower_that_falls_in_the_last_moment_counts()
    {
        using var partie = Commencer();
        // Stops less than 0.2 s before the end, so the fall begins inside the match and is counted
        // after it. The star must decide the match without extra time.
        Attendre(partie, () => MultiplayerEventsManager.FinDePartie - ModelPrincipal.GetTimeStampSec() < 0.2, auPlus: 190);
        ControllerCombat.UnitsJ2[0].Die();
        partie.Avancer(1);
        Assert.Equal((1, 1, false), (PartieController.StarP1, MultiplayerEventsManager._lastPartieStatus, PartieController.MortSubiteDone));
    }

    [Fact]
    public void The_ray_s_curve_runs_from_its_first_point_to_its_last() =>
        Assert.Equal(
            [new(0, 0), new(1, 1), new(2, 0)],
            RayonRainbow.MakeSmoothCurve([new(0, 0), new(1, 2), new(2, 0)], smoothness: 0));

    /// <summary>
    /// Fells the first tower, waits 4 s for the next, removes that with KillTowers and gives the
    /// queen 5 s to arrive.
    /// </summary>
    private static Abs_IA Reine(PartieSansFenetre partie)
    {
        TourAdverse(partie).Die();
        partie.Avancer(4);
        ControllerCombat.KillTowers(false);
        partie.Avancer(5);
        return ControllerCombat.UnitsJ2[0];
    }
}
