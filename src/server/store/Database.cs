using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Pellomar.Server;

/// <summary>SQL as interpolated strings. Every hole travels as a parameter, so input never becomes part of a statement.</summary>
public sealed class Database : IDisposable
{
    private const int stepsBetweenQuestions = 10_000;

    private readonly SqliteConnection connection;
    private readonly Dictionary<string, SqliteCommand> prepared = [];
    private bool isTransacting, wasLocked;

    /// <param name="path">Null: in memory.</param>
    public Database(string? path)
    {
        connection = new(new SqliteConnectionStringBuilder { DataSource = path ?? ":memory:", Pooling = false }.ToString());
        connection.Open();
    }

    /// <summary>How long a transaction waits for another program that is writing to the file.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>Asked again and again while a statement runs: once it says so, the statement fails.</summary>
    public Func<bool> IsCancelled
    {
        init => raw.sqlite3_progress_handler(connection.Handle, stepsBetweenQuestions, _ => value() ? 1 : 0, null);
    }

    /// <summary>
    /// True to leave the log beside the database on closing. Otherwise the last connection writes it into the database, and removes it.
    /// </summary>
    public bool LeavesFilesAsTheyAre
    {
        set => raw.sqlite3_db_config(connection.Handle, raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, value ? 1 : 0, out _);
    }

    // After some errors, a full disk for one, the engine has rolled back by itself.
    private bool HasRolledBack => raw.sqlite3_get_autocommit(connection.Handle) != 0;

    /// <summary>Another program is writing to the file. Nothing has begun.</summary>
    public static bool IsLocked(Exception error) => error is SqliteException { SqliteErrorCode: raw.SQLITE_BUSY };

    /// <returns>The number of rows that changed.</returns>
    public int Execute(FormattableString sql) => Prepare(sql).ExecuteNonQuery();

    /// <summary>The first value of the first row; the type's default for no row or NULL.</summary>
    public T? Scalar<T>(FormattableString sql) => Prepare(sql).ExecuteScalar() is { } value and not DBNull
        ? (T)Convert.ChangeType(value, Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T), CultureInfo.InvariantCulture)
        : default;

    public List<T> Query<T>(FormattableString sql, Func<SqliteDataReader, T> read)
    {
        using var row = Prepare(sql).ExecuteReader();
        List<T> rows = [];
        while (row.Read()) rows.Add(read(row));
        return rows;
    }

    /// <summary>Statements that are written in the code, without any value from outside.</summary>
    public void Script(string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    /// <summary>A transaction inside another can fail by itself, and is stored with the outer one.</summary>
    public T Transact<T>(Func<T> body)
    {
        if (isTransacting) return Nested(body);

        Begin();
        isTransacting = true;
        try
        {
            var result = body();
            Execute($"COMMIT");
            return result;
        }
        catch
        {
            if (!HasRolledBack) Execute($"ROLLBACK");
            throw;
        }
        finally
        {
            isTransacting = false;
        }
    }

    public void Dispose()
    {
        foreach (var command in prepared.Values) command.Dispose();
        connection.Dispose();
    }

    /// <summary>As long as the other program goes on, only the first transaction waits for it: the next ones fail at once.</summary>
    private void Begin()
    {
        raw.sqlite3_busy_timeout(connection.Handle, wasLocked ? 0 : (int)Patience.TotalMilliseconds);
        var outcome = raw.sqlite3_exec(connection.Handle, "BEGIN IMMEDIATE");
        wasLocked = outcome == raw.SQLITE_BUSY;
        SqliteException.ThrowExceptionForRC(outcome, connection.Handle);
    }

    private T Nested<T>(Func<T> body)
    {
        if (HasRolledBack) throw new InvalidOperationException("The transaction around this one has failed.");

        Execute($"SAVEPOINT nested");
        try
        {
            return body();
        }
        catch
        {
            if (!HasRolledBack) Execute($"ROLLBACK TO nested");
            throw;
        }
        finally
        {
            if (!HasRolledBack) Execute($"RELEASE nested");
        }
    }

    private SqliteCommand Prepare(FormattableString sql)
    {
        if (!prepared.TryGetValue(sql.Format, out var command))
        {
            var names = Enumerable.Range(0, sql.ArgumentCount).Select(place => FormattableString.Invariant($"@p{place}")).ToArray();
            command = connection.CreateCommand();
            command.CommandText = string.Format(CultureInfo.InvariantCulture, sql.Format, [.. names]);
            foreach (var name in names) command.Parameters.AddWithValue(name, DBNull.Value);
            prepared.Add(sql.Format, command);
        }

        for (var i = 0; i < sql.ArgumentCount; i++) command.Parameters[i].Value = sql.GetArgument(i) ?? DBNull.Value;
        return command;
    }
}
