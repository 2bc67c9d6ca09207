/*
 * Stores friendships as two rows, one for each direction, so that a player's friends are found
 * from either side. Following a link looks up the host, checks the room in both lists, drops the
 * last friend where a list is full, and then adds the pair. The bonuses depend on the current
 * number of friends and on how many bonuses the player has already collected. Of supplies the
 * ordered list that the limits, the bonuses and the answers all rest on.
 */
namespace Pellomar.Server;

public sealed class FriendBonuses : IPlayerPart
{
    public static string Key => "friends";

    /// <summary>
    /// Also the index of the next bonus in Numbers.Bonuses, so reordering that list changes what
    /// players are still due.
    /// </summary>
    public int Collected { get; set; }
}

/// <summary>Friendships, made by following somebody's link, and the gems for having them.</summary>
public sealed class Friends : Feature
{
    public override Tables Tables { get; } = new("friends", """
        CREATE TABLE friends (
            player INTEGER NOT NULL REFERENCES players, friend INTEGER NOT NULL REFERENCES players,
            PRIMARY KEY (player, friend)) WITHOUT ROWID
        """);

    /// <summary>Those with the most cups first.</summary>
    public static List<int> Of(Work work, int player) => work.Db.Query(
        $"SELECT friend FROM friends JOIN players ON id = friend WHERE player = {player} ORDER BY cups DESC, id", row => row.GetInt32(0));

    /// <summary>
    /// Writes both directions in one statement and ignores rows that exist. It checks no limit:
    /// FollowLink does that first.
    /// </summary>
    public static void Make(Work work, int one, int other) =>
        work.Db.Execute($"INSERT OR IGNORE INTO friends VALUES ({one}, {other}), ({other}, {one})");

    public override void Describe(Request request, JsonMap block)
    {
        // The block must already hold "data_joueur" here, or this fails.
        if (request.WantsEverything) block.GetDictionary("data_joueur")!["bonus_ami"] = request.Player.Part<FriendBonuses>().Collected;
    }

    // The ids of a social network are the client's bare word, which we cannot check: they make nobody a friend.
    protected override void Map(Routes routes)
    {
        routes.Map(Service.Friends, FriendsRequest.FollowLink, FollowLink);
        routes.Map(Service.Friends, FriendsRequest.List, List);
        routes.Map(Service.Friends, FriendsRequest.LinkSocialNetwork, _ => []);
        routes.Map(Service.Friends, FriendsRequest.CollectBonus, CollectBonus);
    }

    private static JsonMap FollowLink(Request request)
    {
        var work = request.Work;
        var guest = request.Player;
        var host = work.Players.FindByPublicId(request.Form.Text("no_joueur_public", Form.MaxBytes));
        if (host is null) return new() { ["inviteur_inconnu"] = true };
        if (host.Id == guest.Id) return [];

        // Existing friends skip the room check: otherwise a full list could lose somebody for a
        // friend who is already in it.
        if (!Of(work, guest.Id).Contains(host.Id))
        {
            // Both sides are checked before either list is changed, so a refusal leaves both as
            // they were. In a full list whose last friend has 900 cups, a newcomer needs 901.
            if (!HasRoomFor(host, guest) || !HasRoomFor(guest, host)) return [];

            MakeRoom(host);
            MakeRoom(guest);
            Make(work, guest.Id, host.Id);
        }

        return new() { ["nom_ami"] = host.DisplayName };
    }

    /// <summary>
    /// Nobody can end a friendship, and accounts cost nothing: whoever has more cups takes the place of the last in a full list.
    /// </summary>
    private static bool HasRoomFor(Player player, Player newcomer) =>
        FriendToReplace(player) is not { } last || player.Work.Players[last].Cups < newcomer.Cups;

    /// <summary>
    /// Deletes both directions, so the friend who is dropped loses this player too and has one
    /// place more.
    /// </summary>
    private static void MakeRoom(Player player)
    {
        if (FriendToReplace(player) is { } last)
            player.Work.Db.Execute($"""
                DELETE FROM friends WHERE (player, friend) IN (VALUES ({player.Id}, {last}), ({last}, {player.Id}))
                """);
    }

    /// <summary>Null while there is room for one more.</summary>
    private static int? FriendToReplace(Player player)
    {
        // The list is sorted by cups, so its last entry has the fewest, and among equals the
        // highest id. MostFriends must be at least 1, as an empty list has no last entry.
        var friends = Of(player.Work, player.Id);
        return friends.Count < Numbers.Of(player.Work.Rules).MostFriends ? null : friends[^1];
    }

    private static JsonMap List(Request request)
    {
        var work = request.Work;
        var numbers = Numbers.Of(work.Rules);
        var friends = Of(work, request.Player.Id);
        // Skips what is collected. If the bonuses need 1, 3 and 5 friends, one is collected and
        // the player has 4 friends, the bonus for 3 can be collected and the one for 5 comes next.
        // Either is null when nothing fits.
        var ahead = numbers.Bonuses.Skip(request.Player.Part<FriendBonuses>().Collected).ToList();
        return new()
        {
            ["classement"] = new JsonList(friends.Select(friend => Row(work.Players[friend]))),
            ["max_amis_invite"] = numbers.MostFriends,
            ["min_ami_destruction"] = 0,
            ["bonus_ami_recoltable"] = ahead.Find(bonus => bonus.Friends <= friends.Count)?.ToJson(),
            ["next_bonus_ami_recoltable"] = ahead.Find(bonus => bonus.Friends > friends.Count)?.ToJson(),
        };
    }

    private static JsonMap Row(Player friend)
    {
        var clan = Clans.Find(friend.Work, friend.Clan);
        return new()
        {
            ["no_joueur"] = friend.Id,
            ["nom"] = friend.DisplayName,
            ["coupe"] = friend.Cups,
            ["club_no"] = clan?.Id ?? 0,
            ["club_nom"] = clan?.Name ?? "",
            ["club_logo"] = clan?.Charter.Banner,
        };
    }

    /// <summary>
    /// Pays one bonus a call, strictly in list order, so the bonuses should stand by rising number
    /// of friends. Collected does not fall when a friend is lost, which keeps a bonus from being
    /// paid twice. The answer carries the count after the increase.
    /// </summary>
    private static JsonMap CollectBonus(Request request)
    {
        var bonuses = request.Player.Part<FriendBonuses>();
        var next = Numbers.Of(request.Rules).Bonuses.ElementAtOrDefault(bonuses.Collected);
        if (next is null || next.Friends > Of(request.Work, request.Player.Id).Count)
            return new() { ["status"] = next is null ? "out_of_range" : "aucun_bonus_a_recup", ["bonus_ami"] = bonuses.Collected };

        request.Player.AddGems(next.Gems);
        return new() { ["status"] = "OK", ["gain"] = next.Gems, ["bonus_ami"] = ++bonuses.Collected };
    }

    internal sealed record Bonus(int Friends, int Gems)
    {
        public JsonMap ToJson() => new() { ["amis_requis"] = Friends, ["gems"] = Gems };
    }

    internal sealed record Numbers(int MostFriends, List<Bonus> Bonuses)
    {
        public static Numbers Of(Rules rules) => rules.Numbers<Numbers>("friends");
    }
}
