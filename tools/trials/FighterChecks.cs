using Pellomar.Game.Fight;
using Pellomar.Game.Session;
using Pellomar.Game.Units;

namespace Pellomar.Trials;

/// <summary>What must never be in a match. After each frame every fighter is checked by each row of the table.</summary>
public sealed class FighterChecks
{
    /// <param name="Name">What its figure is called.</param>
    /// <param name="Fault">What the fighter does, told to whoever has to mend it.</param>
    /// <param name="After">Seconds for which it is tolerated: a shorter moment is harmless.</param>
    private sealed record Check(string Name, string Fault, float After, Func<Tracked, bool> Happens)
    {
        /// <summary>How many of the fighter's own pauses between two strikes are tolerated on top of <see cref="After"/>.</summary>
        public float ExtraPauses { get; init; }
    }

    private static readonly Check[] table =
    [
        new("springs", "jumps along the lane within a frame", 0,
            static seen => seen.Floor == seen.Fighter.FloorFruit && seen.Step is > 0.25f and < 50),
        new("off.the.lane", "is before or behind the lane", 0.6f,
            static seen => seen.Fighter.DistanceParcourueX is < -5 or > 15),
        new("seen.elsewhere", "is seen elsewhere than it stands", 0.2f,
            static seen => !seen.Fighter.CantRepositionne && seen.DrawnOffset > 0.3f),
        new("behind.a.tower", "stands beside or behind the enemy's tower", 1,
            static seen => seen.Fighter is not AI_Ninja && seen.Fighter.NotMyFloor && seen.Fighter.DistanceParcourueX > 10.9f),
        new("harmless.aims", "aims at a flyer, whom it cannot hurt", 0.5f,
            static seen => seen.Fighter is { canAerien: false, Cible.isaerien: true }),
        new("idle.strikers", "has a target and does not strike", 1,
            static seen => seen.Fighter.Cible is not null && seen.CanStrike && !seen.IsActing) { ExtraPauses = 1.5f },
    ];

    private readonly Dictionary<Abs_IA, Tracked> tracked = [];
    private readonly List<string>[] faults = [.. table.Select(static _ => new List<string>())];

    /// <summary>One life of a fighter: what it does now, and what was seen of it a frame ago.</summary>
    private sealed class Tracked(Abs_IA fighter)
    {
        private float x = fighter.DistanceParcourueX;

        public Abs_IA Fighter => fighter;
        public int Life { get; } = fighter.GetIDTemporaire;
        public Floor Floor { get; private set; } = fighter.FloorFruit;

        /// <summary>For how long it has broken each row of the table.</summary>
        public float[] BrokenFor { get; } = new float[table.Length];

        public float Step => Math.Abs(fighter.DistanceParcourueX - x);

        public float DrawnOffset
        {
            get
            {
                var start = MapController.GetPositionSpawn(fighter._isLeft, fighter.FloorFruit).X;
                return Math.Abs((fighter.WorldX - start) * fighter.Direction - fighter.DistanceParcourueX);
            }
        }

        public bool CanStrike => fighter is { PasMechant: false, IsIncapacitated: false, Rall: false } && fighter.Puissance != 0;

        public bool IsActing => fighter.Get<Animator>() is not { State: AnimationStates.Idle or AnimationStates.Walk };

        public void Remember()
        {
            x = fighter.DistanceParcourueX;
            Floor = fighter.FloorFruit;
        }
    }

    /// <summary>Begins a match, and returns what is to be called after each of its frames.</summary>
    public Action Watch(int match)
    {
        tracked.Clear();
        return () => CheckFrame(match);
    }

    private void CheckFrame(int match)
    {
        foreach (var fighter in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2))
        {
            if (!IsInPlay(fighter)) continue;

            if (!tracked.TryGetValue(fighter, out var seen) || seen.Life != fighter.GetIDTemporaire) tracked[fighter] = seen = new(fighter);
            for (var i = 0; i < table.Length; i++) Judge(i, seen, match);
            seen.Remember();
        }
    }

    /// <summary>Prints how often each row was broken; the report fails when one was.</summary>
    public void ReportTo(Report report)
    {
        for (var i = 0; i < table.Length; i++) report.None(table[i].Name, faults[i]);
    }

    private static bool IsInPlay(Abs_IA fighter) =>
        fighter is not Fruit_Cactus and { IsTower: false, Initialized: true, IsOnField: true, isBeingAspired: false };

    private void Judge(int i, Tracked seen, int match)
    {
        if (!table[i].Happens(seen))
        {
            seen.BrokenFor[i] = 0;
            return;
        }

        var limit = table[i].After + table[i].ExtraPauses * seen.Fighter.monFruit.attaque_fequence;
        var before = seen.BrokenFor[i];
        seen.BrokenFor[i] += Time.Delta;
        if (before <= limit && seen.BrokenFor[i] > limit)
            faults[i].Add(FormattableString.Invariant(
                $"--seed {match}, after {MultiplayerEventsManager.TempEcoule:0.0} s: it {table[i].Fault}: {seen.Fighter}"));
    }
}
