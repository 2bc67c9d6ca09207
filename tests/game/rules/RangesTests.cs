/*
 * Checks whom a shooter picks, whether its shots land, how far it sees and how fighters without a
 * card of their own behave. Most tests clear the towers, place one fighter on the left and
 * harmless targets to its right, then wait for a state or for LostLife within a time limit.
 * PutWith lends a card's resource to an unreleased kind of fighter for a single spawn.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Looks;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Units;
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Rules;

/// <summary>How far fighters reach, and what they do to dummies.</summary>
public sealed class RangesTests : OnField
{
    [Theory]
    [InlineData(FruitNom.Bannane, InAir, 2.2f)]
    [InlineData(FruitNom.PrincesseLeechieterrestre, InAir, 2.2f)]
    [InlineData(FruitNom.PrincesseLeechivolante, OnGround, 2.2f)]
    [InlineData(FruitNom.Pechecerfvolant, InAir, 3.2f)]
    public void One_who_is_too_near_to_be_shot_does_not_keep_a_shooter_from_the_others(int fruit, int obstacle, float gap)
    {
        using var match = StartWithoutTowers();
        SpawnDummy(obstacle, mine: false, x: 2 + gap);
        var other = SpawnDummy(obstacle == OnGround ? InAir : OnGround, mine: false, x: 2.5f + gap);
        // Both targets are in place before the shooter appears, so its first choice is already
        // between the two. With gap 2.2 they stand at 4.2 and 4.7.
        match.Advance(0.1f);
        var shooter = Spawn(fruit, mine: true, x: 2);
        // Without speed the shooter cannot walk its way out of the problem.
        shooter.monFruit.vitesse = 0;

        match.Stage.WaitFor(() => shooter.Cible == other && shooter.Actual_State == Abs_IA.State.Fighting, atMost: 3);
    }

    /// <summary>A shell comes down behind the place where its target stood: the card's blast must be wide enough to make up for it.</summary>
    [Theory]
    [InlineData(FruitNom.Carotte, OnGround)]
    [InlineData(FruitNom.Carotte, FruitNom.fraise)]
    [InlineData(FruitNom.Carottemortier, OnGround)]
    [InlineData(FruitNom.Manguesol, InAir)]
    [InlineData(FruitNom.DragonMangueerien, FruitNom.fraise)]
    public void The_first_shell_hurts_one_who_walks_towards_the_shooter(int fruit, int walker)
    {
        using var match = StartWithoutTowers();
        var anim = Spawn(fruit, mine: true, x: 0.5f).Get<Animator>()!;
        // Disarm alone leaves the target its speed; SpawnDummy would make it stand still.
        var target = Disarm(Spawn(walker, mine: false, x: 8.5f));

        match.Stage.WaitFor(() => anim.State == AnimationStates.Strike, atMost: 12);
        // The limit runs from the strike and is short, so that a later shell cannot make up for a
        // first one that missed.
        match.Stage.WaitFor(() => LostLife(target) > 0, atMost: 1.6f);
    }

    [Fact]
    public void A_lemon_sees_as_far_as_its_place_in_the_group_says_whatever_it_was_in_its_last_life()
    {
        using var match = StartWithoutTowers();
        var lemon = Spawn(FruitNom.Citron, mine: true, x: 2);
        var eyes = lemon.Owner.GetBelow<Targetting_Distance>()!.Get<Collider>()!;
        // Collider size times fighter size gives the reach, so the two lives can be compared even
        // if the scale differs.
        var alone = eyes.Size.X * lemon.SizeFruit;
        lemon.DieResync();
        lemon.DestroyMeNow();

        // The same object is woken and initialised again, as a pool would do, so anything left
        // from its first life would spoil the sum.
        lemon.Owner.Active = true;
        lemon.Init(
            ModelsFruits.GetFruitByNumAndLvl(FruitNom.Citron, 1), player: 0, spawntime: 0, posx: 1, posy: 0, idg: 2, canSpawn: true,
            Floor.up);
        // Place 2 in the group is worth three steps of 0.4, so the lemon sees 1.2 further than it
        // did alone.
        Assert.Equal(alone + 3 * 0.4f, eyes.Size.X * lemon.SizeFruit, 0.01f);
    }

    [Fact]
    public void A_shaman_opens_its_vortex_on_a_device_that_did_not_see_where_it_was_dropped()
    {
        using var match = StartWithoutTowers();
        var shaman = Spawn(FruitNom.ShamanVortex, mine: true, x: 4);
        // The device stops being the game server only after the drop. The state change then
        // arrives with null for its data, and the vortex must open all the same.
        MultiplayerEventsManager.Install(null!, isGameServer: false);
        shaman.ChangerEtatFruit((int)Abs_IA.State.Loading_Attack, null);
        match.Advance(0.1f);

        Assert.True(match.Stage.Root.GetBelow<Vortex>()!.CanAspire);
    }

    [Theory]
    [InlineData("AI_MamyMouchoir", FruitNom.Poire, true)]
    [InlineData("AI_BabyCoco", FruitNom.Poire, true)]
    [InlineData("AI_Carotrooper", FruitNom.Bannane, false)]
    [InlineData("AI_CarotrooperAerien", FruitNom.Bannanevolante, false)]
    [InlineData("AI_MamanCoco", FruitNom.Mamanraisin, true)]
    public void A_fighter_without_a_card_fights_with_a_borrowed_one(string name, int card, bool isWounded)
    {
        using var match = StartWithoutTowers();
        var enemy = SpawnDummy(OnGround, mine: false, x: 8);
        var unit = PutWith(Fruits.Unreleased.Single(kind => kind.Name == name), card);

        match.Stage.WaitFor(() => unit.Get<Animator>()!.State == AnimationStates.Strike, atMost: 20);
        // The strike comes first and the harm may follow later, so six seconds are left for it.
        // Where isWounded is false, the fighter must strike and still leave the enemy unhurt.
        match.Advance(6);
        Assert.Equal(isWounded, LostLife(enemy) > 0);
    }

    [Theory]
    [InlineData(nameof(AI_Buche))]
    [InlineData(nameof(AI_Eclair))]
    public void A_plain_fighter_walks_past_everybody_and_strikes_only_when_a_part_of_it_says_so(string name)
    {
        using var match = StartWithoutTowers();
        var enemy = SpawnDummy(OnGround, mine: false, x: 3);
        var unit = PutWith(Fruits.Unreleased.Single(kind => kind.Name == name), FruitNom.Poire);
        // The enemy stands at 3, so beyond 4 the fighter has passed it.
        match.Stage.WaitFor(() => unit.DistanceParcourueX > 4, atMost: 12);
        Assert.Equal(0, LostLife(enemy));

        var arm = new CallDaddyHit();
        unit.Owner.Add(new SceneObject("arm") { arm });
        // The target is set by hand, and the child's call must then deal exactly one blow of the
        // unit's strength.
        unit.Cible = enemy;
        arm.CallHitEnnemyDaddy();
        Assert.Equal(unit.Puissance, LostLife(enemy));
    }

    [Theory]
    [InlineData(FruitNom.Polymorphe, 0.73f)]
    [InlineData(FruitNom.Supercerise, 0.88f)]
    public void A_transformation_is_seen_even_when_the_match_tells_of_its_end_a_frame_early(int fruit, float beforeEnd)
    {
        // Switched on before the match starts, so that the units get the views whose effects are
        // looked for.
        ViewFactory.IsEnabled = true;
        using var match = StartWithoutTowers();
        var unit = SpawnDummy(fruit, mine: true, x: 4);
        match.Advance(3);
        unit.Hit(1, IDFrom: FruitNom.Poire);
        match.Advance(beforeEnd - 0.02f);
        unit.Die();
        // Taken after the death, so only things that appear in the next 0.1 seconds count as the
        // transformation being seen.
        var before = Effects();
        match.Advance(0.1f);

        Assert.NotEmpty(Effects().Except(before));

        // The spread copies the active things into a new list, so the earlier one stays as it was
        // while the match moves on.
        static List<SceneObject> Effects() =>
        [
            .. MapController.getParent(Floor.up).Children.Concat(MapController.stParentTousLesFruits.Children).Where(thing => thing.Active),
        ];
    }

    private static Abs_IA PutWith(FruitKind kind, int card)
    {
        var url = $"Jeu/Fruit_{card}";
        var pool = RessourcesLoader.GetResourceReference(url);
        // Units already made for this card are destroyed first; otherwise the spawn could reuse
        // one instead of calling the borrowed maker.
        pool.DestroyAll();
        ResourceReference.Register(url, kind.Create);
        var unit = Spawn(card, mine: true, x: 1);
        // The cards are registered again before the name is checked, so a failed check does not
        // leave the loan in place.
        Fruits.Register();
        Assert.Equal(kind.Name, unit.Owner.Name);
        return unit;
    }
}
