using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Pellomar.Server;

/// <summary>Tables that belong together, as the SQL steps that build them. The number of steps is their version.</summary>
public sealed record Tables(string Name, params string[] Steps);

/// <summary>Opens the database and brings its tables up to date.</summary>
public static class Schema
{
    public const string FileName = "pellomar.db";

    /// <param name="backup">Null when none may stand in.</param>
    internal static Database Open(ServerOptions options, IEnumerable<Feature> features, Backup? backup)
    {
        var folder = options.Folder;
        if (folder is not null) OpenFolder(folder);
        var path = folder is null ? null : Path.Combine(folder, FileName);
        Tables[] all = [Players.Tables, Replies.Tables, .. features.Select(feature => feature.Tables).OfType<Tables>()];
        try
        {
            try
            {
                return Twice(() => Open(folder, path, all));
            }
            catch (Exception error) when (IsDamage(error) && backup is not null)
            {
                if (!backup.Restore(database => Twice(() => Inspect(database, all)))) throw;
                return Open(folder, path, all);
            }
        }
        catch (Exception error) when (error is SqliteException or InvalidDataException)
        {
            throw new InvalidDataException($"The server's database {path} cannot be used, and is left as it is: {error.Message}", error);
        }

        // A disk may fail for a moment, which often looks like damage: only what is found twice counts.
        T Twice<T>(Func<T> look)
        {
            try
            {
                return look();
            }
            catch (SqliteException error) when (!Database.IsLocked(error))
            {
                options.Log("The database could not be read, and is tried once more.");
                return look();
            }
        }
    }

    /// <summary>Whether every page of it can be read.</summary>
    internal static bool IsWhole(Database database) => database.Scalar<string>($"PRAGMA quick_check(1)") == "ok";

    private static Database Open(string? folder, string? path, Tables[] all)
    {
        // Both are made after the first database: where they lie, there have been players.
        var hasServed = folder is not null
            && (File.Exists(Path.Combine(folder, Certificates.FileName)) || File.Exists(Backup.PathIn(folder)));
        if (hasServed && new FileInfo(path!) is not { Exists: true, Length: > 0 }) throw Lost();

        var database = new Database(path) { LeavesFilesAsTheyAre = true };
        try
        {
            var versions = Inspect(database, all);
            if (hasServed && versions.Count == 0) throw Lost();

            database.Script("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON");
            database.Transact(() => Upgrade(database, all, versions));
            database.LeavesFilesAsTheyAre = false;
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    /// <summary>Not so for a newer database, nor for one that cannot be read just now: locked, forbidden, or on a disk that fails.</summary>
    private static bool IsDamage(Exception error) =>
        error is SqliteException { SqliteErrorCode: raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB };

    private static SqliteException Damage(string message) => new(message, raw.SQLITE_CORRUPT);

    private static SqliteException Lost() => Damage("there is nothing in it, though this server has had players. To bring them back, put "
        + "a backup of the whole folder in its place. To begin anew without them, move the folder away.");

    /// <summary>The folder holds what no other user of this machine may read. Windows keeps it in the user's profile.</summary>
    private static void OpenFolder(string folder)
    {
        Directory.CreateDirectory(folder);
        if (OperatingSystem.IsWindows()) return;

        try
        {
            File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        }
        catch (UnauthorizedAccessException)
        {
            // The folder belongs to somebody else, who has let us in.
        }
    }

    // Only reads: what is refused here stays untouched.
    private static Dictionary<string, int> Inspect(Database database, Tables[] known)
    {
        if (!IsWhole(database)) throw Damage("it is damaged.");
        if (database.Scalar<long>($"SELECT count(*) FROM sqlite_schema") == 0) return [];

        var versions = database.Query($"SELECT name, version FROM versions", row => (row.GetString(0), row.GetInt32(1))).ToDictionary();
        foreach (var (name, version) in versions)
        {
            if (version > (Array.Find(known, tables => tables.Name == name)?.Steps.Length ?? 0))
                throw new InvalidDataException("a newer version of the game has written it.");
        }

        return versions;
    }

    private static bool Upgrade(Database database, Tables[] all, Dictionary<string, int> versions)
    {
        database.Script("CREATE TABLE IF NOT EXISTS versions (name TEXT PRIMARY KEY, version INTEGER NOT NULL)");
        foreach (var (name, steps) in all)
        {
            foreach (var step in steps.Skip(versions.GetValueOrDefault(name))) database.Script(step);
            database.Execute($"INSERT OR REPLACE INTO versions VALUES ({name}, {steps.Length})");
        }

        return true;
    }
}
