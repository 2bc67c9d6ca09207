/*
 * Checks which enemy an archer picks under different settings of its Targetting_Distance. Enemies
 * are set up first, then SpawnArcher builds an archer that cannot walk and gives it half a second
 * to look around, after which its Cible is compared with the expected enemy. The table holds a
 * factory for the eyes rather than a finished object, so that each archer gets its own.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Units;

namespace Pellomar.Tests.Game.Rules;

public sealed class EyesTests : OnField
{
    /// <summary>
    /// Equals what IndexOf returns for a target that is not in the list, so an archer without a
    /// target needs no case of its own.
    /// </summary>
    private const int nobody = -1;

    /// <summary>
    /// How an archer at 2 on the lane chooses its target, the kind and the places of the enemies in front of it, and which of them it
    /// takes.
    /// </summary>
    private static readonly Dictionary<string, (Func<Targetting_Distance> Eyes, int Enemy, float[] Places, int Chosen)> cases = new()
    {
        ["the nearest"] = (static () => new(), OnGround, [6, 4], 1),
        ["the farthest"] = (static () => new() { LastIsFirst = true }, OnGround, [4, 6], 1),
        ["the nearest beyond his margin"] = (static () => new() { _marge = 3 }, OnGround, [4, 6], 1),
        ["nobody out of range"] = (static () => new(), OnGround, [10], nobody),
        ["no flyer overhead"] = (static () => new(), InAir, [3, 6], 1),
        ["a flyer nearly overhead"] = (static () => new() { noNear = true }, InAir, [3, 6], 0),
        ["no flyer with low eyes"] = (static () => new() { IsAtypique = true }, InAir, [6], nobody),
        ["nobody beyond a box that keeps its size"] = (static () => new() { NoResizing = true }, OnGround, [6], nobody),
        ["no enemy as a healer"] = (static () => new() { Heal = true }, OnGround, [4], nobody),
    };

    public static TheoryData<string> Cases => [.. cases.Keys];

    [Theory]
    [MemberData(nameof(Cases))]
    public void An_archer_takes(string who)
    {
        using var match = StartWithoutTowers();
        var (eyes, enemy, places, chosen) = cases[who];
        var enemies = places.Select(x => SpawnDummy(enemy, mine: false, x)).ToList();
        // The enemies stand before the archer arrives, so that it chooses among them at once
        // instead of taking the first to appear.
        match.Advance(0.1f);

        var archer = SpawnArcher(match, eyes, x: 2);
        Assert.Equal(chosen, enemies.IndexOf(archer.Cible!));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_archer_leaves_a_tower_for_a_nearer_fighter_unless_told_to_stay(bool isFaithful)
    {
        using var match = StartMatch();
        var tower = BringOutOpponentTower(match);
        // The tower stands 5 ahead and thus within the reach of 6; the fighter that comes later
        // stands at 2.5, between the two.
        var archer = SpawnArcher(match, () => new() { CantRetargetAfterTower = isFaithful }, x: tower.GetDistanceXInverse - 5);
        Assert.Same(tower, archer.Cible);

        var enemy = SpawnDummy(OnGround, mine: false, x: archer.DistanceParcourueX + 2.5f);
        match.Advance(0.5f);
        Assert.Same(isFaithful ? tower : enemy, archer.Cible);
    }

    private static Abs_IA SpawnArcher(HeadlessMatch match, Func<Targetting_Distance> eyes, float x)
    {
        var card = ModelsFruits.GetFruitByNumAndLvl(FruitNom.Bannane, 1);
        // Fixed reach and no speed make the places in the table reliable: from 2, an enemy at 6 is
        // within reach and one at 10 is not.
        card.attaque_distance = 6;
        card.vitesse = 0;
        var kind = new FruitKind(Fruits.Card(card.num), "archer", static () => new Fruit_Distance_Degats()) { CreateTargeting = eyes, Size = 1 };
        var thing = kind.Create();
        var archer = match.Stage.Add(thing).Get<Abs_IA>()!;
        // The size is known once the component exists, so the scale is set after Create and before
        // Init.
        thing.Scale = new(archer.SizeFruit);
        archer.Reinvoc = true;
        archer.Init(card, player: 0, spawntime: 0, posx: x, posy: 0, idg: -1, canSpawn: true, Floor.up);
        // The archer is put into the walking state by hand, so the test does not depend on how its
        // entrance goes.
        archer.ChangerEtatFruit((int)Abs_IA.State.Walking, null);
        match.Advance(0.5f);
        return archer;
    }
}
