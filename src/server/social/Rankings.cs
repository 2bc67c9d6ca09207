namespace Pellomar.Server;

/// <summary>The best players and clans, of the world and of the asker's country. Bots stand among them, marked as such.</summary>
public sealed class Rankings : Feature
{
    private const int worldPlayers = 0, localPlayers = 1, localClans = 3;

    protected override void Map(Routes routes) => routes.Map(Service.Rankings, Answer);

    private JsonMap Answer(Request request)
    {
        var work = request.Work;
        var asked = request.Form.Int("classement_demande", worldPlayers, localClans);
        var country = asked is localPlayers or localClans ? request.Player.Country : null;
        var length = ClanNumbers.Of(work.Rules).RankingLength;
        var rows = asked <= localPlayers ? Json.Write(PlayerRows(work, country, length)) : ClanList.Ranking(work, country, length);

        // The client reads only the place of the one that it has asked for.
        var rankings = new JsonList(new object?[localClans + 1]);
        rankings[asked] = new JsonMap { ["json"] = rows, ["iso2"] = country ?? "", ["heure_maj"] = work.Now };
        return new() { ["classement_demande"] = asked, ["classement"] = rankings };
    }

    /// <summary>A player appears once they have chosen a name.</summary>
    private IEnumerable<JsonList> PlayerRows(Work work, string? country, int length)
    {
        var people = work.Db.Query($"""
            SELECT id, name, cups, max(clan, 0), country FROM players
            WHERE name != '' AND country = ifnull({country}, country) AND NOT record ->> 'is_suspended' ORDER BY cups DESC LIMIT {length}
            """, row => new PlayerSummary(row.GetInt32(0), row.GetString(1), row.GetInt32(2), row.GetInt32(3), row.GetString(4)));
        var bots = Core.Get<BotPlayers>().All.Select(bot => bot.Summary).Where(bot => country is null || bot.Country == country);
        var best = people.Concat(bots).OrderByDescending(who => who.Cups).Take(length).ToList();
        var clans = ClanList.Find(work, best.Select(who => who.Clan).Distinct());
        return best.Select(who =>
        {
            var clan = clans.GetValueOrDefault(who.Clan);
            return new JsonList { who.Id, who.Name, who.Cups, who.Clan, clan?.Name ?? "", clan?.Charter.Banner, who.IsBot ? 1 : 0 };
        });
    }
}
