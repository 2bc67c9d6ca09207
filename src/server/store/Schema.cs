using Microsoft.Data.Sqlite;

namespace Pellomar.Server;

/// <summary>Tables that belong together, as the SQL steps that build them. The number of steps is their version.</summary>
public sealed record Tables(string Name, params string[] Steps);

/// <summary>Opens the database and brings its tables up to date.</summary>
public static class Schema
{
    public const string FileName = "pellomar.db";

    internal static Database Open(string? folder, IEnumerable<Feature> features)
    {
        if (folder is not null) OpenFolder(folder);
        var path = folder is null ? null : Path.Combine(folder, FileName);

        // Made after the first database: where it lies, there have been players.
        var hasServed = folder is not null && File.Exists(Path.Combine(folder, Certificates.FileName));
        Tables[] all = [Players.Tables, Replies.Tables, .. features.Select(feature => feature.Tables).OfType<Tables>()];
        Database? database = null;
        try
        {
            if (hasServed && !File.Exists(path)) throw Lost();
            database = new(path);
            var versions = Inspect(database, all);
            if (hasServed && versions.Count == 0) throw Lost();
            database.Script("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA foreign_keys = ON");
            database.Transact(() => Upgrade(database, all, versions));
            return database;
        }
        catch (Exception error) when (error is SqliteException or InvalidDataException)
        {
            database?.Dispose();
            throw new InvalidDataException($"The server's database {path} cannot be used, and is left as it is: {error.Message}", error);
        }
    }

    private static InvalidDataException Lost() => new("there is nothing in it, though this server has had players. To bring them back, put "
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
        if (database.Scalar<string>($"PRAGMA quick_check(1)") != "ok") throw new InvalidDataException("it is damaged.");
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
