/*
 * Keeps one live object per player and per part for the length of a transaction, next to the JSON
 * text last read or stored. Find and Part fill the two dictionaries on first use, so callers who
 * ask for the same id share one instance and see each other's changes. Save serializes every entry
 * again and writes those whose text differs, so a change made after the last Save is not stored.
 */
namespace Pellomar.Server;

/// <summary>The players that one transaction works with: each is read once, and written at the end if it has changed.</summary>
public sealed class Players(Work work)
{
    // The columns after "record" repeat a little of it, for queries over many players.
    internal static readonly Tables Tables = new("players", """
        CREATE TABLE players (
            id INTEGER PRIMARY KEY AUTOINCREMENT, password_hash BLOB NOT NULL, session_hash BLOB, record TEXT NOT NULL,
            public_id TEXT NOT NULL UNIQUE, name TEXT NOT NULL, country TEXT NOT NULL, cups INTEGER NOT NULL, clan INTEGER NOT NULL);
        CREATE INDEX players_by_cups ON players (cups);
        CREATE INDEX players_by_clan ON players (clan);
        CREATE TABLE player_parts (
            player INTEGER NOT NULL REFERENCES players, name TEXT NOT NULL, record TEXT NOT NULL,
            PRIMARY KEY (player, name)) WITHOUT ROWID
        """);

    private readonly Dictionary<int, (Player Player, string Stored)> players = [];
    private readonly Dictionary<(int Player, string Key), (object Part, string Stored)> parts = [];

    public Player this[int id] => Find(id) ?? throw new KeyNotFoundException($"There is no player {id}.");

    public Player? Find(int id)
    {
        if (players.TryGetValue(id, out var known)) return known.Player;
        // The record column is NOT NULL, so null means no such row. That miss is not remembered,
        // and the next call asks the database again.
        if (work.Db.Scalar<string>($"SELECT record FROM players WHERE id = {id}") is not { } stored) return null;

        var player = Documents.Read<Player>(stored);
        // The id is not part of the JSON, and levels, arenas and parts are worked out through
        // Work, so both must be set before anyone uses the player.
        player.Id = id;
        player.Work = work;
        players.Add(id, (player, stored));
        return player;
    }

    public Player? FindByPublicId(string publicId) => Find(work.Db.Scalar<int>($"SELECT id FROM players WHERE public_id = {publicId}"));

    /// <summary>Writes what has changed. Called by hand only before a query that must see those changes.</summary>
    public void Save()
    {
        foreach (var (id, (player, stored)) in players.ToList())
        {
            var record = Documents.Write(player);
            if (record != stored) Write(player, record);
            // A later Save must compare with what the row holds now. If gems went from 5 to 7,
            // were saved, and went back to 5, the old text would match and the row would stay at
            // 7.
            players[id] = (player, record);
        }

        foreach (var (key, (part, stored)) in parts.ToList())
        {
            var record = Documents.Write(part);
            if (record != stored) work.Db.Execute($"INSERT OR REPLACE INTO player_parts VALUES ({key.Player}, {key.Key}, {record})");
            parts[key] = (part, record);
        }
    }

    /// <summary>
    /// The object passed in is only a template: the indexer reads the new row back, so callers must
    /// go on with the returned player.
    /// </summary>
    internal Player Add(Player player, byte[] passwordHash) => this[work.Db.Scalar<int>($"""
        INSERT INTO players (password_hash, record, public_id, name, country, cups, clan)
        VALUES ({passwordHash}, {Documents.Write(player)}, {player.PublicId}, {player.Name}, {player.Country}, {player.Cups}, {player.Clan})
        RETURNING id
        """)];

    internal T Part<T>(Player player) where T : class, IPlayerPart, new()
    {
        // Two part types with the same Key would meet in one entry, and this cast would throw.
        if (parts.TryGetValue((player.Id, T.Key), out var known)) return (T)known.Part;

        var stored = work.Db.Scalar<string>($"SELECT record FROM player_parts WHERE player = {player.Id} AND name = {T.Key}");
        var part = stored is null ? new() : Documents.Read<T>(stored);
        // A part without a row is remembered as the text of a fresh one, so merely looking at it
        // inserts nothing.
        parts.Add((player.Id, T.Key), (part, stored ?? Documents.Write(part)));
        return part;
    }

    // In two steps: a column that is set has its index written, changed or not.
    private void Write(Player player, string record)
    {
        work.Db.Execute($"UPDATE players SET record = {record} WHERE id = {player.Id}");
        // With only gems changed, the WHERE matches no row and no index is touched.
        work.Db.Execute($"""
            UPDATE players SET (name, country, cups, clan) = ({player.Name}, {player.Country}, {player.Cups}, {player.Clan})
            WHERE id = {player.Id} AND (name, country, cups, clan) <> ({player.Name}, {player.Country}, {player.Cups}, {player.Clan})
            """);
    }
}
