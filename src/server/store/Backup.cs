using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Pellomar.Server;

/// <summary>
/// A copy of the database beside it, which stands in for one that is damaged or gone. It is renewed after a good start, and then once a
/// day.
/// </summary>
public sealed class Backup(string folder, ServerOptions options) : IDisposable
{
    private const string fileName = "pellomar-backup.db";

    /// <summary>The wait before the first backup: a start has better things to do.</summary>
    private static readonly TimeSpan afterStart = TimeSpan.FromSeconds(30);

    private static readonly TimeSpan renewalInterval = TimeSpan.FromDays(1), afterFailure = TimeSpan.FromHours(1);

    // A database is moved with its log, which holds changes that are not in it yet: left behind, they would be written into the next
    // database.
    private static readonly string[] endings = ["", "-wal", "-journal"];

    private readonly string database = Path.Combine(folder, Schema.FileName), file = PathIn(folder), draft = $"{PathIn(folder)}.new";
    private readonly Lock gate = new();
    private TimeSpan firstWait = afterStart;
    private volatile bool ended;
    private ITimer? timer;

    public static string PathIn(string folder) => Path.Combine(folder, fileName);

    /// <summary>
    /// When the database in use was made as a backup, in unix seconds. 0 when it never was one, or once <see cref="Acknowledge"/> was called.
    /// </summary>
    public static int InUse(Work work) => work.Db.Scalar<int>($"PRAGMA user_version");

    /// <summary>Notes that the player has been told of the backup in use: <see cref="InUse"/> is 0 from then on.</summary>
    public static void Acknowledge(Work work) => work.Db.Script("PRAGMA user_version = 0");

    public void Start()
    {
        lock (gate)
        {
            timer = options.Clock.CreateTimer(_ => Renew(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
            timer.Change(firstWait, Timeout.InfiniteTimeSpan);
        }
    }

    /// <summary>Sets the database aside and takes its place. False when there is no good backup, and nothing has changed.</summary>
    /// <param name="inspect">Throws when the server cannot use that database.</param>
    public bool Restore(Action<Database> inspect)
    {
        if (!File.Exists(file)) return false;

        int madeAt;
        try
        {
            using var copy = new Database(file);
            inspect(copy);
            madeAt = copy.Scalar<int>($"PRAGMA user_version");
        }
        catch (Exception error) when (error is SqliteException or InvalidDataException)
        {
            options.Log($"{file} cannot stand in for the database: {error.Message}");
            return false;
        }

        var aside = SetAside();
        // What a crash leaves of the shared memory means nothing without its database.
        File.Delete($"{database}-shm");
        File.Move(file, database);
        firstWait = TimeSpan.Zero;
        var date = DateTimeOffset.FromUnixTimeSeconds(madeAt).ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
        options.Log($"The database was damaged or gone. Its backup of {date} UTC is now in its place{aside}.");
        return true;
    }

    public void Dispose()
    {
        ended = true;
        lock (gate) timer?.Dispose();
    }

    /// <summary>
    /// Moves the database out of the way, and then its logs: if we are killed in between, the next start finds no database, and goes on
    /// from there.
    /// </summary>
    private string SetAside()
    {
        // A disk that fails may look like damage to the engine. This throws then, and the database stays: it may be read again tomorrow.
        if (File.Exists(database)) ReadThrough(database);

        // Nothing is lost with an empty one.
        foreach (var ending in endings.Where(ending => new FileInfo(database + ending) is { Exists: true, Length: 0 }))
            File.Delete(database + ending);

        var number = 1;
        while (endings.Any(ending => File.Exists(Aside(number) + ending))) number++;
        var found = endings.Where(ending => File.Exists(database + ending)).ToList();
        foreach (var ending in found) File.Move(database + ending, Aside(number) + ending);
        return found.Count == 0 ? "" : $", and what was there is {Aside(number)}";
    }

    private string Aside(int number) => Path.Combine(folder, FormattableString.Invariant($"pellomar-damaged-{number}.db"));

    private static void ReadThrough(string path)
    {
        using var stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        stream.CopyTo(Stream.Null);
    }

    private void Renew()
    {
        lock (gate)
        {
            if (ended) return;

            var next = afterFailure;
            try
            {
                if (Copy()) next = renewalInterval;
            }
            catch (Exception error)
            {
                if (!ended) options.Log($"{file} could not be renewed: {error.Message}");
            }

            timer!.Change(next, Timeout.InfiniteTimeSpan);
        }
    }

    /// <summary>Reads by a connection of its own what was stored when it began: requests are answered and stored meanwhile.</summary>
    /// <returns>False without players: an older backup is worth more then.</returns>
    private bool Copy()
    {
        using var source = new Database(database) { IsCancelled = () => ended };
        if (source.Scalar<int>($"SELECT EXISTS (SELECT * FROM players)") == 0) return false;

        // Whatever fills the disk, if only for a moment, makes the players' requests fail.
        if (new DriveInfo(folder).AvailableFreeSpace < 2 * new FileInfo(database).Length) throw new IOException("the disk is almost full.");

        RemoveDraft();
        try
        {
            source.Execute($"VACUUM INTO {draft}");
            using (var copy = new Database(draft) { IsCancelled = () => ended })
            {
                if (!Schema.IsWhole(copy)) throw new InvalidDataException("the database is damaged.");

                // Also takes the whole file to the disk.
                copy.Script(FormattableString.Invariant($"PRAGMA user_version = {options.Clock.GetUtcNow().ToUnixTimeSeconds()}"));
            }

            File.Move(draft, file, overwrite: true);
            return true;
        }
        finally
        {
            RemoveDraft();
        }
    }

    private void RemoveDraft()
    {
        foreach (var ending in endings) File.Delete(draft + ending);
    }
}
