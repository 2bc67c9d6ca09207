using Pellomar.Game.Fight;
using Pellomar.Game.Session;

namespace Pellomar.Tests.Game.Rules;

/// <summary>A field of dummies: they stand where they are put, hurt nobody and never die.</summary>
public abstract class OnField : InMatch
{
    protected const int OnGround = FruitNom.Poire, InAir = FruitNom.MamieKiwivolante;
    private const int endlessLife = 100_000;

    /// <summary>One fighter, whose place counts from the left end of the lane whatever its side.</summary>
    protected static Abs_IA Spawn(int fruit, bool mine, float x, Floor floor = Floor.up, float y = 0.01f)
    {
        var place = (int)((mine ? x : Abs_IA.TailleMap - x) * 100);
        MultiplayerEventsManager.SendPopFruit(
            fruit, delaiSpawn: 0.01f, lev: 1, fromspell: 1, mine, posx: place, posy: (int)(y * 100), floor: floor);
        return ControllerCombat.Units(mine)[^1];
    }

    protected static Abs_IA SpawnDummy(int fruit, bool mine, float x, Floor floor = Floor.up, float y = 0.01f)
    {
        var unit = Disarm(Spawn(fruit, mine, x, floor, y));
        unit.monFruit.vitesse = 0;
        return unit;
    }

    protected static Abs_IA Disarm(Abs_IA unit)
    {
        unit.monFruit.vie = unit.monFruit.Vie_Initiale_fruit = endlessLife;
        unit.monFruit.attaque_degat = 0;
        return unit;
    }

    /// <summary>Both first towers leave: nobody shoots but those whom the test brings.</summary>
    protected static HeadlessMatch StartWithoutTowers(int mushroom = 0)
    {
        var match = StartMatch(mushroom);
        foreach (var tower in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2).ToArray()) tower.DieResync();
        return match.Advance(0.6f);
    }

    /// <summary>The opponent's first tower, rolled into its place.</summary>
    protected static Abs_IA BringOutOpponentTower(HeadlessMatch match)
    {
        var tower = ControllerCombat.UnitsJ2[0];
        var bait = SpawnDummy(OnGround, mine: true, x: 0.5f);
        match.Advance(5);
        bait.Die();
        return tower;
    }

    protected static int LostLife(Abs_IA unit) => unit.monFruit.Vie_Initiale_fruit - unit.viesync;
}
