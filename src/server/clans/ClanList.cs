using System.Globalization;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Pellomar.Server;

/// <summary>What searches and rankings say of a clan.</summary>
/// <param name="Cups">Of all its members together.</param>
public sealed record ListedClan(int Id, string Name, Charter Charter, int Members, bool HasBots, int Cups);

/// <summary>
/// All clans in a narrow table, so that a search opens no record. <see cref="Clans"/> keeps it; a trigger adds the cups, which change with
/// every match of a member.
/// </summary>
public static class ClanList
{
    internal const string Table = """
        CREATE TABLE clan_list (
            id INTEGER PRIMARY KEY, name TEXT NOT NULL, sought TEXT NOT NULL, ground INTEGER NOT NULL, emblem INTEGER NOT NULL,
            description TEXT NOT NULL, country TEXT NOT NULL, min_cups INTEGER NOT NULL, entry TEXT NOT NULL,
            members INTEGER NOT NULL, has_bots INTEGER NOT NULL, cups INTEGER NOT NULL DEFAULT 0);
        CREATE INDEX clan_list_by_cups ON clan_list (cups DESC);
        CREATE TRIGGER clan_list_cups AFTER UPDATE OF cups, clan ON players
        WHEN (old.cups, old.clan) <> (new.cups, new.clan) BEGIN
            UPDATE clan_list SET cups = cups - old.cups WHERE id = old.clan;
            UPDATE clan_list SET cups = cups + new.cups WHERE id = new.clan;
        END
        """;

    /// <summary>The rows of a ranking as JSON, the best first, of one country or of the world.</summary>
    public static string Ranking(Work work, string? country, int length)
    {
        work.Players.Save();
        return work.Db.Scalar<string>($"""
            SELECT json_group_array(json_array(id, name, json_array(ground, emblem), members, cups, has_bots))
            FROM (SELECT id, name, ground, emblem, members, cups, has_bots FROM clan_list
                WHERE country = ifnull({country}, country) ORDER BY cups DESC, id LIMIT {length})
            """)!;
    }

    /// <summary>Clans that the player has enough cups for come first. A field that the form leaves out filters nothing.</summary>
    public static List<ListedClan> Search(Work work, Form form, Player player, int count)
    {
        const string notPrivate = "nonprive";

        // The game's short form always sends the player's country, but whoever types the name of a friend's clan wants it from abroad too.
        var name = Plain(form.OptionalText("nom_specifique")?.Trim() ?? "");
        var country = form.OptionalText("pays_de_recherche");
        if (name != "" && country == player.Country) country = null;

        var entry = form.OptionalText("ouvert");
        var excluded = entry == notPrivate ? Charter.ByInvitation : "";
        if (entry == notPrivate) entry = null;

        var (minMembers, maxMembers) = (form.OptionalInt("membre_min") ?? 0, form.OptionalInt("membre_max") ?? int.MaxValue);
        var (lowestBar, highestBar) = Range(form, "coupe_min");
        var (minCups, maxCups) = Range(form, "coupe");
        work.Players.Save();

        // In two steps, each of which walks along the index and stops when it has enough.
        var found = Find(lowestBar, Math.Min(highestBar, player.Cups), count);
        if (found.Count < count) found.AddRange(Find(Math.Max(lowestBar, player.Cups + 1), highestBar, count - found.Count));
        return found;

        List<ListedClan> Find(int fromBar, int toBar, int max) => work.Db.Query($"""
            SELECT * FROM clan_list
            WHERE instr(sought, {name}) > 0 AND country = ifnull({country}, country)
                AND entry = ifnull({entry}, entry) AND entry <> {excluded}
                AND members BETWEEN {minMembers} AND {maxMembers}
                AND min_cups BETWEEN {fromBar} AND {toBar} AND cups BETWEEN {minCups} AND {maxCups}
            ORDER BY cups DESC, id LIMIT {max}
            """, Read);
    }

    public static Dictionary<int, ListedClan> Find(Work work, IEnumerable<int> ids) => work.Db
        .Query($"SELECT * FROM clan_list WHERE id IN (SELECT value FROM json_each({Json.Write(ids)}))", Read)
        .ToDictionary(clan => clan.Id);

    internal static void Put(Work work, Clan clan)
    {
        var charter = clan.Charter;
        work.Db.Execute($"""
            INSERT INTO clan_list (id, name, sought, ground, emblem, description, country, min_cups, entry, members, has_bots)
            VALUES ({clan.Id}, {clan.Name}, {Plain(clan.Name)}, {charter.Ground}, {charter.Emblem}, {charter.Description}, {charter.Country},
                {charter.MinCups}, {charter.Entry}, {clan.Members.Count}, {clan.HasBots})
            ON CONFLICT (id) DO UPDATE SET (ground, emblem, description, country, min_cups, entry, members)
                = (excluded.ground, excluded.emblem, excluded.description, excluded.country, excluded.min_cups, excluded.entry, excluded.members)
            """);
    }

    internal static void Remove(Work work, int clan) => work.Db.Execute($"DELETE FROM clan_list WHERE id = {clan}");

    /// <summary>
    /// At a start: adds the clans that are older than the list, and renews those of bots, whose cups may have changed with the rules.
    /// </summary>
    internal static void Complete(Work work)
    {
        var bots = work.Core.Get<BotPlayers>();
        foreach (var id in work.Db.Query(
            $"SELECT id FROM clans WHERE id NOT IN (SELECT id FROM clan_list WHERE NOT has_bots)", row => row.GetInt32(0)))
        {
            var clan = Clans.Find(work, id)!;
            Put(work, clan);
            var cups = clan.Members.Sum(member => bots.Find(member.Id)?.Summary.Cups ?? 0);
            work.Db.Execute($"""
                UPDATE clan_list SET cups = {cups} + (SELECT ifnull(sum(cups), 0) FROM players WHERE clan = {id}) WHERE id = {id}
                """);
        }
    }

    private static (int From, int To) Range(Form form, string field) => form.OptionalInt(field) switch
    {
        null => (int.MinValue, int.MaxValue),
        var bound when form.OptionalText($"{field}_sign") == "<=" => (int.MinValue, bound.Value),
        var bound => (bound.Value, int.MaxValue),
    };

    /// <summary>Without case and accents. U+FFFE is not a character, and the library would throw.</summary>
    private static string Plain(string text) => string.Concat(text.Replace('\ufffe', '\ufffd').Normalize(NormalizationForm.FormD)
        .Where(sign => CharUnicodeInfo.GetUnicodeCategory(sign) != UnicodeCategory.NonSpacingMark)).ToLowerInvariant();

    private static ListedClan Read(SqliteDataReader row) => new(
        row.GetInt32(0), row.GetString(1),
        new(row.GetInt32(3), row.GetInt32(4), row.GetString(5), row.GetString(6), row.GetInt32(7), row.GetString(8)),
        row.GetInt32(9), row.GetBoolean(10), row.GetInt32(11));
}
