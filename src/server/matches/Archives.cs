using System.Globalization;
using System.IO.Compression;

namespace Pellomar.Server;

/// <summary>Each player's last matches, with their replays and the rules that they were played by.</summary>
public sealed class Archives : Feature
{
    /// <summary>The sections of the rules that a replay depends on.</summary>
    internal const string Fighters = "liste_fruit", Combat = "combat";

    /// <summary>The protocol allows several archive servers; we have one.</summary>
    private const int archiveServer = 1;

    public override Tables Tables { get; } = new("matches", """
        CREATE TABLE matches (
            id INTEGER PRIMARY KEY AUTOINCREMENT, kind TEXT NOT NULL, played_at INTEGER NOT NULL, sides TEXT NOT NULL,
            shared_until INTEGER, replay BLOB NOT NULL);
        CREATE INDEX matches_shared ON matches (shared_until) WHERE shared_until IS NOT NULL;
        CREATE TABLE match_players (
            player INTEGER NOT NULL REFERENCES players, match_id INTEGER NOT NULL REFERENCES matches,
            PRIMARY KEY (player, match_id)) WITHOUT ROWID;
        CREATE INDEX match_players_by_match ON match_players (match_id);
        CREATE TABLE match_rules (section TEXT NOT NULL, version INTEGER NOT NULL, rules TEXT NOT NULL, PRIMARY KEY (section, version))
        """);

    /// <summary>Oldest first, each as the client reads a duel.</summary>
    public static JsonList History(Work work, int player) => new(work.Db
        .Query($"SELECT match_id FROM match_players WHERE player = {player} ORDER BY match_id", row => row.GetInt32(0))
        .Select(number => Entry(work, number)));

    /// <summary>A match as the client reads it in a history; null for one that is not kept.</summary>
    public static JsonMap? Entry(Work work, int number) => work.Db.Query($"SELECT kind, played_at, sides FROM matches WHERE id = {number}",
        row => new JsonMap
        {
            ["no_partie"] = number.ToString(CultureInfo.InvariantCulture),
            ["type_de_partie"] = row.GetString(0),
            ["heure"] = row.GetInt32(1),
            ["joueurs"] = Json.Parse(row.GetString(2)),
            ["adresse_archive"] = new JsonMap { ["serveur_de_sauvegarde"] = archiveServer, ["no_sauvegarde"] = number },
        }).FirstOrDefault();

    /// <summary>The replay of a match; empty for one that is not kept.</summary>
    public static byte[] Recording(Work work, int number) =>
        work.Db.Scalar<byte[]>($"SELECT replay FROM matches WHERE id = {number}") is { } packed ? Unpack(packed) : [];

    /// <summary>Lets everybody watch a match of that player's history, and keeps it until then. False when it is not in there.</summary>
    public static bool Share(Work work, int player, int number, int until) => work.Db.Execute($"""
        UPDATE matches SET shared_until = max(ifnull(shared_until, 0), {until})
        WHERE id = (SELECT match_id FROM match_players WHERE player = {player} AND match_id = {number})
        """) > 0;

    /// <returns>Its number.</returns>
    internal static int Add(Work work, OnlineMatch match, byte[] replay)
    {
        var db = work.Db;
        foreach (var section in new[] { Fighters, Combat })
        {
            var rules = Json.Write(work.Rules.Section(section));
            db.Execute($"INSERT OR IGNORE INTO match_rules VALUES ({section}, {work.Rules.Version(section)}, {rules})");
        }

        var number = db.Scalar<int>($"""
            INSERT INTO matches (kind, played_at, sides, replay)
            VALUES ({match.Kind.ToString()}, {match.StartedAt ?? work.Now}, {Json.Write(match.Summaries())}, {Pack(replay)}) RETURNING id
            """);
        foreach (var side in match.People) db.Execute($"INSERT INTO match_players VALUES ({side.Player}, {number})");
        Prune(work, match.People);
        return number;
    }

    protected override void Map(Routes routes)
    {
        routes.Map(Service.Menu, MenuRequest.ListMatches, request =>
            new() { ["data_joueur"] = new JsonMap { ["historique_des_parties"] = History(request.Work, request.Player.Id) } });
        routes.MapBytes(Service.Match, "demande_replay", Replay);
        routes.Map(Service.Match, "demande_params", OldRules);
    }

    /// <summary>Drops what has fallen out of these players' histories, unless it is in another one or still shared.</summary>
    private static void Prune(Work work, IEnumerable<Side> people)
    {
        var db = work.Db;
        var loose = db.Query($"UPDATE matches SET shared_until = NULL WHERE shared_until < {work.Now} RETURNING id", row => row.GetInt32(0));
        foreach (var side in people)
            loose.AddRange(db.Query($"""
                DELETE FROM match_players WHERE player = {side.Player} AND match_id NOT IN (
                    SELECT match_id FROM match_players WHERE player = {side.Player}
                    ORDER BY match_id DESC LIMIT {MatchNumbers.Of(work.Rules).HistoryLength})
                RETURNING match_id
                """, row => row.GetInt32(0)));

        foreach (var number in loose)
            db.Execute($"""
                DELETE FROM matches WHERE id = {number} AND shared_until IS NULL
                AND NOT EXISTS (SELECT 1 FROM match_players WHERE match_id = {number})
                """);
    }

    /// <summary>Empty for one that has gone, or that the player may not see.</summary>
    private static byte[] Replay(Request request)
    {
        var number = request.Form.Int("id_archive");
        var maySee = request.Work.Db.Scalar<int>($"""
            SELECT count(*) FROM matches WHERE id = {number} AND (shared_until >= {request.Now}
                OR EXISTS (SELECT 1 FROM match_players WHERE match_id = {number} AND player = {request.Player.Id}))
            """) > 0;
        return maySee && request.Form.Int("serveur_archive") == archiveServer ? Recording(request.Work, number) : [];
    }

    /// <summary>
    /// The rules of a replay: all that the client asks for, or no "param" at all. Version 0 stands for rules that it has.
    /// </summary>
    private static JsonMap OldRules(Request request)
    {
        var sections = new JsonMap();
        foreach (var (section, field) in new[] { (Fighters, "version_fruit"), (Combat, "version_combat") })
        {
            var version = request.Form.Int(field);
            if (version == 0) continue;

            var rules = request.Work.Db.Scalar<string>($"SELECT rules FROM match_rules WHERE section = {section} AND version = {version}");
            if (rules is null) return [];
            sections[section] = Json.Parse(rules);
        }

        return new() { ["param"] = sections };
    }

    private static byte[] Pack(byte[] replay)
    {
        using var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest)) deflate.Write(replay);
        return packed.ToArray();
    }

    private static byte[] Unpack(byte[] packed)
    {
        using var deflate = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
        using var replay = new MemoryStream();
        deflate.CopyTo(replay);
        return replay.ToArray();
    }
}
