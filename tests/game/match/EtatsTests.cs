using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;

namespace Pellomar.Tests.Game;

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

        bloqueur.RecoitCrapaud(1);
        partie.Avancer(0.3f);
        Assert.Equal(Abs_IA.State.Walking, belier.Actual_State);
    }

    [Fact]
    public void A_second_start_in_one_life_only_lets_a_fighter_go()
    {
        using var partie = SansTours();
        var poire = Lacher(AuSol, x: 4);
        var modele = poire.monFruit;
        Assert.False(poire.Initialized);

        poire.Init(null!, player: 1, 0, posx: 9, 0, -1, canSpawn: true, Floor.bottom, -1, 0, -1);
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
        Assert.Equal(100, Perdu(Assert.Single(ControllerCombat.UnitsJ1)));
    }
}
