/*
 * Fires shots of many kinds at dummies and compares the life lost with what each kind should do:
 * hit, follow, fly on, heal, convert or blow up. Shots start either from a fighter's own attack,
 * from a pool through Tir.Partir, or from a projectile built by hand, aimed with Viser and then
 * sent off with Lancer. Compteur listens through the static Bilan to count the hits credited to
 * one kind of fighter, and it has to be taken off again after use.
 */
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Session;
using Pellomar.Game.Match.Units;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Fight.GestionnairePoolingProjectile;

namespace Pellomar.Tests.Game.Match;

public sealed class TirsTests : SurLeTerrain
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_shooter_hits_a_target_that_stands_still_with_nearly_every_shot(bool joueur)
    {
        Connecter();
        // Failures are gathered and reported together, so one run names each card that misses.
        List<string> rates = [];
        foreach (var fiche in Fruits.Fiches)
        {
            var carte = ModelsFruits.GetFruitByNumAndLvl(fiche.Num, 1);
            // Leaves out cards with a reach below 1, those that do no damage, such as healers with
            // a negative value, and records without eyes.
            if (carte is not { attaque_distance: >= 1, attaque_degat: > 0 } || fiche.Yeux is null) continue;

            foreach (var victime in new[] { AuSol, EnLAir })
            {
                // An air target needs a card with CanAerien; a ground target is skipped only for
                // cards whose attack type is CIEL.
                if (victime == EnLAir ? !carte.CanAerien : carte.attaque_type == ParamsJeu.AttaqueType.CIEL) continue;

                using var partie = SansTours();
                var cible = Mannequin(victime, !joueur, x: 7);
                cible.ImmuMoiIndividuellement(100);
                // Either side starts 5.5 from the target: 7 - 1.5 or 12.5 - 7.
                Poser(fiche.Num, joueur, x: joueur ? 1.5f : 12.5f).ImmuMoiIndividuellement(100);
                var coups = new Compteur(fiche.Num);
                MultiplayerEventManager_Local.Bilan = coups;
                // Allows 6 s to walk up and begin, then five attack intervals: an interval of 1.5
                // s gives 13.5 s in all. Fewer than five credited hits count as a failure.
                partie.Avancer(6 + 5 * carte.attaque_fequence);
                MultiplayerEventManager_Local.Bilan = null;
                if (coups.Total < 5) rates.Add($"{carte.nom} hit {cible.monFruit.nom} {coups.Total} times");
            }
        }

        Assert.True(rates.Count == 0, string.Join('\n', rates));
    }

    [Theory]
    [InlineData(nameof(Pool_Proj_Carotte), 8, AuSol, false)]
    [InlineData(nameof(Pool_Proj_Carotte_Mortier), 70, AuSol, false)]
    [InlineData(nameof(Pool_Proj_Fireball), 0, AuSol, false)]
    [InlineData(nameof(Pool_Proj_Fireball_NoRota), 0, EnLAir, false)]
    [InlineData(nameof(Pool_Proj_Princesse), 30, EnLAir, true)]
    public void Only_a_shot_that_follows_its_target_hits_one_who_is_pushed_away(string nom, float angle, int victime, bool rattrape)
    {
        foreach (var recul in new[] { 0, 2.5f })
        {
            using var partie = SansTours();
            var cible = Mannequin(victime, joueur: false, x: 6);
            // The pool comes as a name because attribute arguments must be constants; PouleNommee
            // finds the static field by reflection and fails if there is none.
            Tirer(partie, new(PouleNommee(nom)) { Angle = angle }, cible, victime == EnLAir ? FruitNom.Dragonruit : FruitNom.Carotte);
            partie.Avancer(0.1f);
            // The distance counts from the target's own end, so taking 2.5 off moves it away from
            // the shooter, from 6 to 8.5 on the lane. The round with 0 proves that the same shot
            // does hit when nothing moves.
            cible.SyncXY(cible.DistanceParcourueX - recul, 0, idaction: 1);
            partie.Avancer(2);
            Assert.Equal(recul == 0 || rattrape ? 10 : 0, Perdu(cible));
        }
    }

    [Theory]
    [InlineData(nameof(Pool_Proj_Citron_Ete), 10)]
    [InlineData(nameof(Pool_Proj_Tarte), 0)]
    [InlineData(nameof(Pool_Proj_Princesse), 0)]
    public void When_its_target_dies_a_shot_flies_on_to_the_next_unless_it_followed_the_first(string nom, int perte)
    {
        using var partie = SansTours();
        var cible = Mannequin(AuSol, joueur: false, x: 6);
        var suivant = Mannequin(AuSol, joueur: false, x: 7);
        Tirer(partie, new(PouleNommee(nom)), cible);
        partie.Avancer(0.1f);
        // The target dies with the shot 0.1 s under way. The next dummy, 1 behind it, then loses
        // 10 if the shot flies on and nothing if it was bound to the first.
        cible.Die();
        partie.Avancer(1.5f);
        Assert.Equal(perte, Perdu(suivant));
    }

    [Fact]
    public void A_heal_passes_the_unhurt_and_names_no_healer()
    {
        using var partie = SansTours();
        var sain = Mannequin(AuSol, joueur: true, x: 4);
        var blesse = Mannequin(AuSol, joueur: true, x: 6);
        blesse.Hit(100);
        var nommes = new Compteur(FruitNom.Carotte);
        MultiplayerEventManager_Local.Bilan = nommes;
        // A negative power heals. The shot is aimed at the unhurt one at 4 but has to reach the
        // one at 6, whose loss falls from 100 to 70. Carotte is the shooter here, so a count of 0
        // means the heal was credited to nobody.
        Tirer(partie, new(Pool_Proj_Myrtille), sain, puissance: -30);
        partie.Avancer(1);
        MultiplayerEventManager_Local.Bilan = null;
        Assert.Equal((70, 0), (Perdu(blesse), nommes.Total));
    }

    [Fact]
    public void A_song_wins_over_the_copycat_as_itself()
    {
        using var partie = SansTours();
        Mannequin(FruitNom.Polymorphe, joueur: false, x: 8);
        Mannequin(FruitNom.Framboisesexy, joueur: true, x: 2);
        Attendre(partie, static () => ControllerCombat.UnitsJ1.Count == 2, auPlus: 30);
        // The singer is the first of UnitsJ1 and the one won over comes second. It must keep its
        // own number and not that of a fighter it could copy.
        Assert.Equal(FruitNom.Polymorphe, ControllerCombat.UnitsJ1[1].NumFruit);
    }

    [Fact]
    public void A_number_stays_with_its_first_shot_and_a_spent_shot_rests_before_it_is_used_again()
    {
        using var partie = SansTours();
        var tireur = Mannequin(AuSol, joueur: true, x: 2);
        var tir = new Tir(Pool_Proj_Banane);
        var premier = tir.Partir(tireur, id: 7);
        var second = tir.Partir(tireur, id: 7);
        // Both shots carry the number 7, yet the impact may end only the one that took it first.
        ControllerCombat.impactwithid(7);
        Assert.Equal((false, true), (premier.EnVol, second.EnVol));

        partie.Avancer(5.3f);
        // The first shot is still resting after 5.3 s, so another one is handed out; at 5.3 + 0.4
        // = 5.7 s it is available again.
        Assert.NotSame(premier, tir.Partir(tireur, id: 8));
        partie.Avancer(0.4f);
        Assert.Same(premier, tir.Partir(tireur, id: 9));
    }

    [Theory]
    [InlineData(nameof(Projectile_Hypnotizer), 0)]
    [InlineData(nameof(Projectile_Degats_Zone), 10)]
    [InlineData(nameof(Projectile_Degat_Zone_TowerKing), 10)]
    [InlineData(nameof(Projectile_Chasseur), 10)]
    public void A_shot_that_no_card_uses_strikes_its_target_and_the_neighbour_if_it_blows_up(string nom, int voisin)
    {
        using var partie = SansTours();
        // The neighbour stands 0.8 from the target, within the blast, and the third 6 away, where
        // nothing may reach it.
        Abs_IA[] cibles = [Mannequin(AuSol, false, 5), Mannequin(AuSol, false, 5.8f), Mannequin(AuSol, false, 11)];
        var tireur = Mannequin(AuSol, joueur: true, x: 1);
        partie.Avancer(0.1f);
        // Mannequin has set the attack to 0, so the shooter needs its damage back before the shot
        // is aimed.
        tireur.monFruit.attaque_degat = 10;
        tireur.monFruit.attaque_zone = 200;
        Abs_Projectile tir = nom switch
        {
            nameof(Projectile_Hypnotizer) => new Projectile_Hypnotizer(),
            nameof(Projectile_Degats_Zone) => new Projectile_Degats_Zone(),
            nameof(Projectile_Degat_Zone_TowerKing) => new Projectile_Degat_Zone_TowerKing(),
            _ => new Projectile_Chasseur { puissance = 10, Mouvement = new(1, -2) },
        };
        partie.Stage.Add(new SceneObject(nom) { new Collider(0.7f, 0.4f), tir });
        tir.Viser(tireur, cibles[0], numero: 1);
        tir.Lancer(tireur.Owner.WorldPosition + new Vector2(0, 0.9f), cap: 0, taille: 1);
        partie.Avancer(2);
        Assert.Equal([10, voisin, 0], cibles.Select(Perdu));
        Assert.True(tir.IsDestroyed);
    }

    [Fact]
    public void A_blast_without_end_hurts_each_once_until_it_is_disarmed()
    {
        using var partie = SansTours();
        var premier = Mannequin(AuSol, joueur: false, x: 5);
        var zone = new ZoneDegatPrincesse { _puissance = 10, Floor = Floor.up };
        // The tag gives the blast a side. It lies on the first dummy for a whole second, and that
        // dummy must still lose 10 only once.
        partie.Stage.Add(
            new SceneObject { Tag = Abs_Projectile.TagJ1, Contents = { new Collider(2, 2), zone } }, premier.Owner.WorldPosition);
        partie.Avancer(1);
        zone.Desarme();
        // Placed on the same spot after Desarme, so the zone's position can't explain why it stays
        // unhurt.
        var second = Mannequin(AuSol, joueur: false, x: 5);
        partie.Avancer(1);
        Assert.Equal((10, 0), (Perdu(premier), Perdu(second)));
    }

    /// <summary>One shot from 2 on the lane, by somebody who leaves at once.</summary>
    private static Poule PouleNommee(string nom) => (Poule)typeof(GestionnairePoolingProjectile).GetField(nom)!.GetValue(null)!;

    /// <summary>
    /// The wait lets the target appear first. The shooter gets its power and target before Partir
    /// and dies right after it, so its own attacks add nothing to the damage measured, and the shot
    /// has to manage without a living shooter.
    /// </summary>
    private static void Tirer(PartieSansFenetre partie, Tir tir, Abs_IA cible, int fruit = FruitNom.Carotte, int puissance = 10)
    {
        partie.Avancer(0.1f);
        var tireur = Poser(fruit, joueur: true, x: 2);
        tireur.monFruit.attaque_degat = puissance;
        tireur.Cible = cible;
        tir.Partir(tireur, id: 1);
        tireur.Die();
    }

    /// <summary>Counts the hits that name one kind of fighter.</summary>
    private sealed class Compteur(int tireur) : IBilanDeMatch
    {
        public int Total { get; private set; }

        public void Jouer(int num, bool champi = false) { }

        /// <summary>
        /// Adds one for each hit credited to the watched number, whoever the victim is and whatever
        /// life is left.
        /// </summary>
        public void Frapper(Abs_IA victime, int vieApres, int num) => Total += num == tireur ? 1 : 0;
    }
}
