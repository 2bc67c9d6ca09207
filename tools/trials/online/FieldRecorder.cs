using Pellomar.Game.Fight;
using Pellomar.Game.Session;
using Pellomar.Game.Units;

namespace Pellomar.Trials;

/// <summary>Notes what this device shows of a match, frame by frame, and afterwards compares it with the referee's archive.</summary>
public sealed class FieldRecorder
{
    /// <summary>Seconds that a fighter may stay after its last news: a pause between two states, and a notice of its death.</summary>
    private const float grace = 4;

    /// <summary>Lane units: less than the step of a fighter in a few frames is not a jump.</summary>
    private const float jump = 0.25f;

    private readonly List<(double Time, Dictionary<int, InfoAbsIA> Field)> frames = [];

    /// <summary>How often the referee has told the state of a fighter, and how often this device showed something else just before.</summary>
    /// <param name="Ghosts">Fighters who stayed here long after the referee's had gone.</param>
    public sealed record Differences(int States, int Missing, int TowerLives, int OtherLives, int Jumps, int Ghosts)
    {
        public override string ToString() =>
            $"of {States} states: {Missing} missing, {TowerLives} tower lives, {OtherLives} other lives, {Jumps} jumps; {Ghosts} ghosts";
    }

    /// <summary>Called with each difference.</summary>
    public Action<string>? Log { get; init; }

    /// <summary>A frozen field is left out: it is known to be behind.</summary>
    public void Record()
    {
        if (!MultiplayerEventsManager.PartieStarted || MultiplayerEventsManager.PartieFinie || MultiplayerEventsManager.IsModeLag()) return;

        var field = ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2)
            .Where(fighter => fighter is { IsOnField: true, syncid: > 0 } and not Fruit_Cactus)
            .DistinctBy(fighter => fighter.syncid);
        frames.Add((MultiplayerEventsManager.TempEcoule, field.ToDictionary(fighter => fighter.syncid, fighter => fighter.TakeSnapshot())));
    }

    public Differences Compare(byte[] archive)
    {
        // Early in a frame this device has not yet seen the events of the frames just before.
        const float quiet = 0.06f;

        var differences = new Differences(0, 0, 0, 0, 0, 0);
        var lastTold = new Dictionary<int, double>();
        var times = frames.ConvertAll(frame => frame.Time);
        foreach (var action in ReplayArchive.FromBytes(archive).Records.OfType<GameServer_ActionFruitBase>())
        {
            var before = lastTold.GetValueOrDefault(action.ViewID, double.MaxValue);
            lastTold[action.ViewID] = action.TempsEcoule;
            if (action is GameServer_ActionFruit_Fonction || action.EtatFruit == (byte)Abs_IA.State.Dying) continue;

            // Before its first frame, and in a gap between two, nobody knows what it showed.
            var place = times.FindIndex(time => time >= action.TempsEcoule);
            if (action.TempsEcoule - before < quiet || place < 1 || times[place] - times[place - 1] > quiet) continue;

            differences = differences with { States = differences.States + 1 };
            differences = Count(differences, action, frames[place].Field.GetValueOrDefault(action.ViewID));
        }

        var ghosts = FindGhosts(lastTold);
        foreach (var (id, seen) in ghosts) Log?.Invoke($"ghost {id}: {seen}");
        return differences with { Ghosts = ghosts.Count };
    }

    /// <summary>The referee may have no news of a fighter that comes in the last second: its time counts from its arrival.</summary>
    private List<KeyValuePair<int, InfoAbsIA>> FindGhosts(Dictionary<int, double> lastTold)
    {
        var arrivals = new Dictionary<int, double>();
        foreach (var (time, field) in frames)
            foreach (var id in field.Keys) arrivals.TryAdd(id, time);

        return [.. frames
            .SelectMany(frame => frame.Field.Where(seen =>
                frame.Time > Math.Max(arrivals[seen.Key], lastTold.GetValueOrDefault(seen.Key)) + grace))
            .DistinctBy(seen => seen.Key)];
    }

    private Differences Count(Differences differences, GameServer_ActionFruitBase told, InfoAbsIA? seen)
    {
        var (what, after) = seen switch
        {
            null => ("missing", differences with { Missing = differences.Missing + 1 }),
            { isTower: true } when seen.vie != told.vie => ("tower life", differences with { TowerLives = differences.TowerLives + 1 }),
            _ when seen.vie != told.vie => ("life", differences with { OtherLives = differences.OtherLives + 1 }),
            // Between two floors, or on its way out, a fighter is far behind the lane.
            _ when Math.Min(seen.posx, told.posx) < -Abs_IA.TailleMap => ("", differences),
            _ when Math.Abs(seen.posx - told.posx) > jump => ("jump", differences with { Jumps = differences.Jumps + 1 }),
            _ => ("", differences),
        };
        if (what.Length > 0)
        {
            Log?.Invoke(FormattableString.Invariant($"{told.TempsEcoule,7:0.00} {what}: ")
                + $"kind {told.ID} no. {told.ViewID} {told.OpCode}, life {seen?.vie} for {told.vie}, x {seen?.posx} for {told.posx}");
        }

        return after;
    }
}
