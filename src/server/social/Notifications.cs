/*
 * Builds a player's inbox from three sources: answers from clans, notices of the player's own
 * clan, and a welcome text from the game. One table, kinds, pairs each source's key with its
 * reader. Describe uses it to send all three at login, and Map uses it to give each a route of its
 * own for later requests.
 */
namespace Pellomar.Server;

/// <summary>A text of the game, in one language.</summary>
public sealed record GameText(string Title, string Text, string? Button = null, string? Page = null)
{
    /// <summary>One of assets/data/server/letters.json, in the player's language.</summary>
    public static GameText For(Player player, string name) =>
        player.Work.Rules.Numbers<Dictionary<string, Dictionary<string, GameText>>>("letters")[name][player.Language];
}

/// <summary>
/// A player's inbox: what clans have answered, what the leaders have written, what the game has to say. The newest first.
/// </summary>
public sealed class Notifications : Feature
{
    /// <summary>
    /// The position is also the request number: 0 reads ClanReplies, 1 ClanNotices and 2 GameNews.
    /// Changing the order would change what a request returns.
    /// </summary>
    private static readonly (string Key, Func<Request, IEnumerable<JsonMap>> Read)[] kinds =
        [("invite_club", ClanReplies), ("message_club", ClanNotices), ("message_admin", GameNews)];

    /// <summary>The clans' answers to the player that have not expired.</summary>
    public static IEnumerable<ClanReply> RepliesTo(Player player) =>
        player.Part<PlayerClanState>().Replies.Where(reply => player.Work.Now - reply.At < ClanNumbers.Of(player.Work.Rules).Invitation);

    public override void Describe(Request request, JsonMap block)
    {
        if (request.Service.IsLogin)
            block["notifs_internes"] = new JsonMap(kinds.ToDictionary(kind => kind.Key, kind => (object?)new JsonList(kind.Read(request))));
    }

    protected override void Map(Routes routes)
    {
        foreach (var (number, kind) in kinds.Index())
            routes.Map(Service.Notifications, $"{number}", request => new() { ["notif"] = new JsonList(kind.Read(request)) });
    }

    /// <summary>
    /// Expired replies are only filtered out on reading, not removed from the player's state.
    /// </summary>
    private static IEnumerable<JsonMap> ClanReplies(Request request) => RepliesTo(request.Player).Reverse().Select(reply => new JsonMap
    {
        ["nom_inviteur"] = reply.Author,
        ["nom_club"] = reply.ClanName,
        ["no_club"] = reply.Clan,
        ["logo_club"] = new JsonList { reply.Ground, reply.Emblem },
        ["type_invit"] = reply.Invites ? "invitation" : "refus",
        ["heure"] = reply.At,
    });

    /// <summary>
    /// Enumerable.Reverse yields a new sequence and leaves the clan's own list in its order.
    /// Without a clan the result is empty.
    /// </summary>
    private static IEnumerable<JsonMap> ClanNotices(Request request) => Enumerable
        .Reverse(Clans.Find(request.Work, request.Player.Clan)?.Notices ?? [])
        .Select(notice => new JsonMap
        {
            ["nom_auteur"] = notice.Author,
            ["titre"] = notice.Title,
            ["texte"] = notice.Text,
            ["heure"] = notice.At,
        });

    private static IEnumerable<JsonMap> GameNews(Request request)
    {
        // As an iterator, this runs only when the result is enumerated. The time is that of the
        // account's creation, so the news keeps its date however often it is read.
        var welcome = GameText.For(request.Player, "welcome");
        yield return new()
        {
            ["titre"] = welcome.Title,
            ["texte"] = welcome.Text,
            ["bouton_txt"] = welcome.Button,
            ["bouton_lien"] = new Uri(request.Origin, welcome.Page).AbsoluteUri,
            ["heure"] = request.Player.CreatedAt,
        };
    }
}
