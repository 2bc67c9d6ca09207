using Pellomar.Game.Fight;
using Pellomar.Game.Looks;
using Pellomar.Game.Session;
using Pellomar.Game.Units;

namespace Pellomar.Gallery.Scenes;

/// <summary>
/// In a running match, each fighter meets a tower, a walker and a flyer in turn, and is killed while stunned, frozen and a toad. Until then
/// nobody can lose: all have more life than a bout could take.
/// </summary>
public sealed class Review(IEnumerable<FruitKind> fighters) : Component
{
    public enum Foe
    {
        Tower,
        Walker,
        Flyer,
    }

    /// <param name="Left">Fighters that were still on the field after the clearing.</param>
    public sealed record Bout(FruitKind Fighter, Foe Foe, bool Hurt, int Left);

    private const int endlessLife = 1_000_000;
    private const float towersRollIn = 6, fight = 6, lastMoments = 0.3f, aftermath = 2, clearing = 0.7f;

    private readonly Label title = new("", 60) { Position = new(0, 0.9f), Order = DrawOrder.Words };

    /// <summary>All that have a body.</summary>
    public static IEnumerable<FruitKind> Fighters => Game.Units.Fruits.Kinds.Where(static entry => entry.Body is not null);

    public List<Bout> Bouts { get; } = [];

    public bool IsOver { get; private set; }

    private static IEnumerable<Abs_IA> OnTheField =>
        ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2).Where(static unit => !unit.IsTower);

    protected override void OnStart()
    {
        Owner.Add(title);
        Run(Proceed());
    }

    private IEnumerator<Wait> Proceed()
    {
        yield return Wait.For(towersRollIn);
        MultiplayerEventManager_Local.Pause = true;
        foreach (var entry in fighters)
            foreach (var foe in Enum.GetValues<Foe>())
                yield return Run(Meet(entry, foe));

        IsOver = true;
    }

    private IEnumerator<Wait> Meet(FruitKind entry, Foe foe)
    {
        title.Text = $"{entry.Name} / {foe}";
        var fighter = Bring(entry.Num, mine: true, x: foe == Foe.Tower ? 6.5f : 1.5f);
        var other = foe switch
        {
            Foe.Walker => Bring(FruitNom.Poire, mine: false, x: 7.3f),
            Foe.Flyer => Bring(FruitNom.MamieKiwivolante, mine: false, x: 7.3f),
            _ => Harden(ControllerCombat.UnitsJ2.First(static unit => unit.IsTower)),
        };
        // A fast one would be past the place where the shells come down.
        other.monFruit.vitesse *= foe == Foe.Tower ? 1 : 0.25f;
        yield return Wait.For(fight);

        var hurt = !other.isFullLife;
        if (fighter.Initialized) Disable(fighter, foe);
        yield return Wait.For(lastMoments);
        if (fighter.Initialized) fighter.Die();
        yield return Wait.For(aftermath);

        // Some leave another behind when they die.
        ControllerCombat.KillThemAll();
        yield return Wait.For(clearing);
        Bouts.Add(new(entry, foe, hurt, OnTheField.Count()));
    }

    private static void Disable(Abs_IA fighter, Foe foe)
    {
        if (foe == Foe.Tower) fighter.ParalizeMe(fight, lightning: false);
        else if (foe == Foe.Walker) fighter.FreezeMe(fight);
        else fighter.RecoitCrapaud(lvl: 1);
    }

    private static Abs_IA Bring(int num, bool mine, float x)
    {
        // As if another fighter brought it: alone, whatever its card says.
        const int nobody = 1;
        MultiplayerEventsManager.SendPopFruit(
            num, delaiSpawn: 0.3f, lev: 1, fromspell: nobody, mine, posx: (int)(x * 100), posy: 1, floor: Floor.up);
        return Harden(ControllerCombat.Units(mine)[^1]);
    }

    // The bomb keeps its own life, which it must be able to end.
    private static Abs_IA Harden(Abs_IA unit)
    {
        unit.monFruit.Vie_Initiale_fruit = unit is AI_PommeBombe ? unit.viesync : endlessLife;
        unit.viesync = unit.monFruit.Vie_Initiale_fruit;
        return unit;
    }
}
