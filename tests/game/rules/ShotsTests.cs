/*
 * Fires projectiles in a simulated match without towers and judges them by the life their targets
 * have lost. The shots come from cards, from the static pools by way of the Shoot helper, or from
 * objects built by hand and put on the stage. Dummies are placed first, then the shot is launched,
 * then simulated time is advanced, and only then is the life read. The statistics hook is static
 * and shared, so the tests that plug in a Counter set it back to null once they have advanced the
 * match.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Units;
using static Pellomar.Game.Fight.GestionnairePoolingProjectile;

namespace Pellomar.Tests.Game.Rules;

public sealed class ShotsTests : OnField
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_shooter_hits_a_target_that_stands_still_with_nearly_every_shot(bool mine)
    {
        LogIn();
        // Failures are gathered here and asserted once at the end, so that one run names every
        // card that misses too often instead of stopping at the first.
        List<string> rates = [];
        foreach (var kind in Fruits.Kinds)
        {
            var card = ModelsFruits.GetFruitByNumAndLvl(kind.Num, 1);
            // A null card fails this pattern too. Cards with a range below 1 or without positive
            // damage are left out, since this test counts harmful shots from a distance.
            if (card is not { attaque_distance: >= 1, attaque_degat: > 0 } || kind.CreateTargeting is null) continue;

            foreach (var victim in new[] { OnGround, InAir })
            {
                // Pairs that cannot fight are skipped: a flyer against a card without CanAerien,
                // and a ground target against a card whose attack type is CIEL.
                if (victim == InAir ? !card.CanAerien : card.attaque_type == ParamsJeu.AttaqueType.CIEL) continue;

                using var match = StartWithoutTowers();
                var target = SpawnDummy(victim, !mine, x: 7);
                target.ImmuMoiIndividuellement(100);
                // Both sides shoot over the same distance: from 1.5 to 7 and from 12.5 to 7 are
                // 5.5 each, so the two runs of the theory are comparable.
                Spawn(kind.Num, mine, x: mine ? 1.5f : 12.5f).ImmuMoiIndividuellement(100);
                var hits = new Counter(kind.Num);
                MultiplayerEventManager_Local.Statistics = hits;
                // The time allows for five attack intervals plus 6 seconds to get going. An
                // interval of 1.2 gives 12 seconds, in which at least five hits must be counted.
                match.Advance(6 + 5 * card.attaque_fequence);
                MultiplayerEventManager_Local.Statistics = null;
                if (hits.Total < 5) rates.Add($"{card.nom} hit {target.monFruit.nom} {hits.Total} times");
            }
        }

        Assert.True(rates.Count == 0, string.Join('\n', rates));
    }

    [Theory]
    [InlineData(nameof(Pool_Proj_Carotte), 8, OnGround, false)]
    [InlineData(nameof(Pool_Proj_Carotte_Mortier), 70, OnGround, false)]
    [InlineData(nameof(Pool_Proj_Fireball), 0, OnGround, false)]
    [InlineData(nameof(Pool_Proj_Fireball_NoRota), 0, InAir, false)]
    [InlineData(nameof(Pool_Proj_Princesse), 30, InAir, true)]
    public void Only_a_shot_that_follows_its_target_hits_one_who_is_pushed_away(string name, float angle, int victim, bool catchesUp)
    {
        // The run with setback 0 is the control: it proves that the shot hits when nobody is
        // pushed, so a miss at 2.5 can be put down to the push.
        foreach (var setback in new[] { 0, 2.5f })
        {
            using var match = StartWithoutTowers();
            var target = SpawnDummy(victim, mine: false, x: 6);
            Shoot(match, new(FindPool(name)) { Angle = angle }, target, victim == InAir ? FruitNom.Dragonruit : FruitNom.Carotte);
            match.Advance(0.1f);
            // The push comes 0.1 seconds after the launch, when the shot is already under way. It
            // goes back along the target's own path, and the control run makes the same call with
            // the distance unchanged.
            target.SyncXY(target.DistanceParcourueX - setback, 0, idaction: 1);
            match.Advance(2);
            // For Pool_Proj_Carotte this expects 10 and then 0; for Pool_Proj_Princesse, which
            // follows, 10 both times.
            Assert.Equal(setback == 0 || catchesUp ? 10 : 0, LostLife(target));
        }
    }

    [Theory]
    [InlineData(nameof(Pool_Proj_Citron_Ete), 10)]
    [InlineData(nameof(Pool_Proj_Tarte), 0)]
    [InlineData(nameof(Pool_Proj_Princesse), 0)]
    public void When_its_target_dies_a_shot_flies_on_to_the_next_unless_it_followed_the_first(string name, int loss)
    {
        using var match = StartWithoutTowers();
        var target = SpawnDummy(OnGround, mine: false, x: 6);
        // The second enemy stands one unit behind the first as seen from the shooter at 2, so a
        // shot that keeps flying after the first has died must run into it.
        var next = SpawnDummy(OnGround, mine: false, x: 7);
        Shoot(match, new(FindPool(name)), target);
        match.Advance(0.1f);
        target.Die();
        match.Advance(1.5f);
        Assert.Equal(loss, LostLife(next));
    }

    [Fact]
    public void A_heal_passes_the_unhurt_and_names_no_healer()
    {
        using var match = StartWithoutTowers();
        var healthy = SpawnDummy(OnGround, mine: true, x: 4);
        var wounded = SpawnDummy(OnGround, mine: true, x: 6);
        wounded.Hit(100);
        var named = new Counter(FruitNom.Carotte);
        MultiplayerEventManager_Local.Statistics = named;
        // Negative damage heals: the wounded one has lost 100 and gets 30 back, which leaves 70.
        // The shot is aimed at the unhurt one at 4, which stands in the way, and must pass it to
        // reach 6. The counter listens for Carotte because that is the kind Shoot uses by default.
        Shoot(match, new(Pool_Proj_Myrtille), healthy, damage: -30);
        match.Advance(1);
        MultiplayerEventManager_Local.Statistics = null;
        Assert.Equal((70, 0), (LostLife(wounded), named.Total));
    }

    [Fact]
    public void A_song_wins_over_the_copycat_as_itself()
    {
        using var match = StartWithoutTowers();
        SpawnDummy(FruitNom.Polymorphe, mine: false, x: 8);
        SpawnDummy(FruitNom.Framboisesexy, mine: true, x: 2);
        match.Stage.WaitFor(static () => ControllerCombat.UnitsJ1.Count == 2, atMost: 30);
        // The raspberry was alone in this list, so the newcomer at index 1 is the enemy who
        // changed sides. It must still carry its own number and not that of the fighter it faced.
        Assert.Equal(FruitNom.Polymorphe, ControllerCombat.UnitsJ1[1].NumFruit);
    }

    [Fact]
    public void A_number_stays_with_its_first_shot_and_a_spent_shot_rests_before_it_is_used_again()
    {
        using var match = StartWithoutTowers();
        var shooter = SpawnDummy(OnGround, mine: true, x: 2);
        var shot = new Shot(Pool_Proj_Banane);
        var first = shot.Launch(shooter, id: 7);
        // The same number is given twice on purpose. The impact reported for 7 must end the first
        // shot and leave the second one flying.
        var second = shot.Launch(shooter, id: 7);
        ControllerCombat.impactwithid(7);
        Assert.Equal((false, true), (first.IsInFlight, second.IsInFlight));

        match.Advance(5.3f);
        // The spent shot is not handed out 5.3 seconds after its impact, but it is at 5.7, so its
        // rest has to end between the two. Changing that delay means changing both waits.
        Assert.NotSame(first, shot.Launch(shooter, id: 8));
        match.Advance(0.4f);
        Assert.Same(first, shot.Launch(shooter, id: 9));
    }

    [Theory]
    [InlineData(nameof(Projectile_Hypnotizer), 0)]
    [InlineData(nameof(Projectile_Degats_Zone), 10)]
    [InlineData(nameof(Projectile_Degat_Zone_TowerKing), 10)]
    [InlineData(nameof(Projectile_Chasseur), 10)]
    public void A_shot_that_no_card_uses_strikes_its_target_and_the_neighbour_if_it_blows_up(string name, int neighbour)
    {
        using var match = StartWithoutTowers();
        // The neighbour stands 0.8 from the target and the third one 6 away. A blast may reach the
        // second but must spare the third, hence the fixed 0 at the end of the expected row.
        Abs_IA[] targets = [SpawnDummy(OnGround, false, 5), SpawnDummy(OnGround, false, 5.8f), SpawnDummy(OnGround, false, 11)];
        var shooter = SpawnDummy(OnGround, mine: true, x: 1);
        match.Advance(0.1f);
        shooter.monFruit.attaque_degat = 10;
        shooter.monFruit.attaque_zone = 200;
        // The last arm sets puissance and Mouvement on the shot itself, while the others are
        // created bare and used with the shooter's damage and zone set above.
        Abs_Projectile shot = name switch
        {
            nameof(Projectile_Hypnotizer) => new Projectile_Hypnotizer(),
            nameof(Projectile_Degats_Zone) => new Projectile_Degats_Zone(),
            nameof(Projectile_Degat_Zone_TowerKing) => new Projectile_Degat_Zone_TowerKing(),
            _ => new Projectile_Chasseur { puissance = 10, Mouvement = new(1, -2) },
        };
        // The shot is put on the stage together with its collider before it is prepared with
        // shooter and target, and it is launched last.
        match.Stage.Add(new SceneObject(name) { new Collider(0.7f, 0.4f), shot });
        shot.Prepare(shooter, targets[0], number: 1);
        shot.Launch(shooter.Owner.WorldPosition + new Vector2(0, 0.9f), heading: 0, size: 1);
        match.Advance(2);
        Assert.Equal([10, neighbour, 0], targets.Select(LostLife));
        Assert.True(shot.IsDestroyed);
    }

    [Fact]
    public void A_blast_without_end_hurts_each_once_until_it_is_disarmed()
    {
        using var match = StartWithoutTowers();
        var first = SpawnDummy(OnGround, mine: false, x: 5);
        var zone = new ZoneDegatPrincesse { _puissance = 10, Floor = Floor.up };
        match.Stage.Add(
            new SceneObject { Tag = Abs_Projectile.TagJ1, Contents = { new Collider(2, 2), zone } }, first.Owner.WorldPosition);
        // The zone overlaps the first dummy for a whole second, yet 10 is expected, which is one
        // strike and not one per step. The second dummy comes to the same place after the
        // disarming and must lose nothing.
        match.Advance(1);
        zone.Desarme();
        var second = SpawnDummy(OnGround, mine: false, x: 5);
        match.Advance(1);
        Assert.Equal((10, 0), (LostLife(first), LostLife(second)));
    }

    /// <summary>
    /// Attribute arguments must be constants, so the theories pass the pool's field name and it is
    /// looked up here by reflection. The field must be public; an unknown name ends in a
    /// NullReferenceException.
    /// </summary>
    private static Poule FindPool(string name) => (Poule)typeof(GestionnairePoolingProjectile).GetField(name)!.GetValue(null)!;

    /// <summary>One shot from 2 on the lane, by somebody who leaves at once.</summary>
    private static void Shoot(HeadlessMatch match, Shot shot, Abs_IA target, int fruit = FruitNom.Carotte, int damage = 10)
    {
        match.Advance(0.1f);
        var shooter = Spawn(fruit, mine: true, x: 2);
        // Damage and target are set before the launch, so that the shot starts out with them.
        shooter.monFruit.attaque_degat = damage;
        shooter.Cible = target;
        shot.Launch(shooter, id: 1);
        // With the shooter gone at once, no second attack can add to the result, and the tests can
        // expect the damage of exactly one shot.
        shooter.Die();
    }

    /// <summary>Counts the hits that name one kind of fighter.</summary>
    private sealed class Counter(int shooter) : IMatchStatistics
    {
        public int Total { get; private set; }

        public void RecordPlay(int num, bool isMushroom = false) { }

        /// <summary>
        /// Compares the number reported with the hit to the watched kind; victim and remaining life
        /// play no part.
        /// </summary>
        public void RecordHit(Abs_IA victim, int lifeAfter, int num) => Total += num == shooter ? 1 : 0;
    }
}
