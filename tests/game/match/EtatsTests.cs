/*
 * Checks what stuns, frosts, toads, hypnosis, death and reuse do to the state of fighters in a
 * match. Each test opens a match with SansTours, which the using disposes, places fighters with
 * Mannequin, Lacher or Poser, and applies an effect. Effects act only as simulated time passes, so
 * a test calls partie.Avancer or Attendre before it reads the fighter or ControllerCombat.UnitsJ1.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;

namespace Pellomar.Tests.Game.Match;

public sealed class EtatsTests : SurLeTerrain
{
    [Theory]
    [InlineData(AuSol, 0.9f, true)]
    [InlineData(AuSol, 1.9f, false)]
    [InlineData(FruitNom.Myrtille, 0.9f, false)]
    public void Only_an_enemy_who_touches_it_and_would_fight_it_holds_a_ram_up(int ennemi, float ecart, bool attend)
    {
        using var partie = SansTours();
        var belier = Mannequin(FruitNom.NoixdeCoco, joueur: true, x: 5);
        belier.Bloqueurs = new(TolBloq: 2);
        var bloqueur = Mannequin(ennemi, joueur: false, x: 5 + ecart);
        partie.Avancer(1);
        Assert.Equal(attend, belier.Actual_State == Abs_IA.State.waiting);

        // This half runs for every row: a ram that was held up must walk again within 0.3 s once
        // its blocker is a toad, and one that was never held must still be walking.
        bloqueur.RecoitCrapaud(1);
        partie.Avancer(0.3f);
        Assert.Equal(Abs_IA.State.Walking, belier.Actual_State);
    }

    [Fact]
    public void One_who_is_reminded_of_a_toad_or_a_frost_stands_still_as_long_as_the_one_who_was_hit()
    {
        using var partie = SansTours();
        Action<Abs_IA>[] sorts = [fruit => fruit.RecoitCrapaud(1), fruit => fruit.FreezeMe(3)];
        foreach (var sort in sorts)
        {
            var (vrai, copie) = (Lacher(AuSol), Lacher(AuSol));
            partie.Avancer(1.5f);
            sort(vrai);
            partie.Avancer(1);

            // The copy never receives the effect itself, only the snapshot and the replayed
            // reminders. It went on walking during the last second, so equal distances at the end
            // need both the position and the remaining time to come across.
            copie.SyncFromPop(vrai.Instantane());
            foreach (var rappel in vrai.Rappels())
                copie.DoCallFunction((FighterAct)rappel.IdFunction, rappel.int0, rappel.int1, rappel.int2, rappel.int3);
            Attendre(partie, () => !vrai.isCrapauted && !vrai.Frozen, auPlus: 20);
            partie.Avancer(1);
            Assert.Equal(vrai.DistanceParcourueX, copie.DistanceParcourueX, tolerance: 0.05);
        }
    }

    [Fact]
    public void A_second_start_in_one_life_only_lets_a_fighter_go()
    {
        using var partie = SansTours();
        var poire = Lacher(AuSol, x: 4);
        var modele = poire.monFruit;
        Assert.False(poire.Initialized);

        // Position 9, the bottom floor and the null model must be ignored here: the fighter stays
        // at 4 on the upper floor with the same monFruit, and only Initialized changes.
        poire.Init(null!, player: 1, spawntime: 0, posx: 9, posy: 0, idg: -1, canSpawn: true, Floor.bottom);
        Assert.True(poire is { Initialized: true, _isLeft: true, DistanceParcourueX: 4, FloorFruit: Floor.up });
        Assert.Same(modele, poire.monFruit);
    }

    [Fact]
    public void A_snapshot_that_tells_time_left_stuns_and_slows_until_a_purge()
    {
        using var partie = SansTours();
        var ia = Mannequin(AuSol, joueur: false, x: 5);
        partie.Avancer(0.2f);
        ia.SyncFromEvent(new(3, 1, false, false, 400, 9, 0, timerPara: 5, 0, timerRallenti: 5, 0, 0, 0, (byte)Abs_IA.State.Walking,
            Floor.up), 1);
        partie.Avancer(0.1f);
        Assert.True(ia is { Paralyzed: true, Rall: true });

        ia.PurifyMeLord();
        partie.Avancer(0.1f);
        Assert.True(ia is { Paralyzed: false, Rall: false });
    }

    [Fact]
    public void Hypnosis_leaves_alone_whoever_is_proof_against_it()
    {
        using var partie = SansTours();
        var ia = Mannequin(AuSol, joueur: false, x: 5);
        partie.Avancer(0.2f);
        ia.Hit(100);
        ia.CantBeTargettedByHypnose = true;
        ia.Spelled(SpellUtils.Sort.Hypnose, 0, 1);
        Assert.Empty(ControllerCombat.UnitsJ1);

        ia.CantBeTargettedByHypnose = false;
        ia.Spelled(SpellUtils.Sort.Hypnose, 0, 1);
        // The 100 lost before the spell must still be missing on the new side.
        Assert.Equal(100, Perdu(Assert.Single(ControllerCombat.UnitsJ1)));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.4f)]
    public void Who_dies_unhurt_between_two_floors_does_not_come_out_on_the_other(float apres)
    {
        using var partie = SansTours();
        var ia = Mannequin(AuSol, joueur: true, x: 13.6f, Floor.bottom);
        Attendre(partie, () => ia.CantRepositionne);
        partie.Avancer(apres);
        ia.Spelled(SpellUtils.Sort.MangeurDeFruits, 0, 1);
        partie.Avancer(0.6f);
        Assert.True(ia.WorldX > 1000, $"He stands at {ia.WorldX}.");
    }

    [Fact]
    public void Who_is_summoned_belongs_to_no_group_of_an_earlier_life()
    {
        using var partie = SansTours();
        var ancien = Poser(AuSol, joueur: true, x: 3);
        ancien.InGroupe = true;
        ancien.Die();
        partie.Avancer(2.5f);
        var appele = Poser(AuSol, joueur: true, x: 3);
        // Without proof that the same object came back, after 2.5 s for the dead one to be
        // returned, a false InGroupe would say nothing.
        Assert.Same(ancien, appele);
        Assert.False(ancien.InGroupe);
    }
}
