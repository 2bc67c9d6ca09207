namespace Pellomar.Server;

/// <summary>A bot that has a place in the rankings, and perhaps in a clan.</summary>
/// <param name="Profile">The bot, as in the "profil_ia" of a match.</param>
public sealed record BotPlayer(PlayerSummary Summary, JsonMap Profile);

/// <summary>The bots that keep a player company: opponents in matches, and the members of a few clans that are open to join.</summary>
public sealed class BotPlayers : Feature
{
    /// <summary>A member's number is that of the clan times this, plus the place in it.</summary>
    private const int numbersPerClan = 100;

    private const int elders = 3;

    private readonly Dictionary<int, BotPlayer> all = [];

    /// <summary>The clans' descriptions, by clan and then by language.</summary>
    private readonly Dictionary<int, Dictionary<string, string>> descriptions = [];

    public IEnumerable<BotPlayer> All => all.Values;

    public BotPlayer? Find(int id) => all.GetValueOrDefault(id);

    /// <summary>
    /// What a clan says of itself. Bots say it in the reader's language, and nothing where there is no single reader: the game then
    /// keeps what it has.
    /// </summary>
    public string Description(int clan, Charter charter, Player? reader) => descriptions.TryGetValue(clan, out var translations)
        ? translations.GetValueOrDefault(reader?.Language ?? "", "")
        : charter.Description;

    protected override void Map(Routes routes) => Core.Transact(work =>
    {
        var languages = Languages.All(work.Rules);
        foreach (var (place, profile) in work.Rules.Bots.Index()) Add(profile, languages[place % languages.Length].Country);
        foreach (var botClan in work.Rules.Numbers<List<BotClan>>("bot_clans")) AddClan(work, botClan);
        ClanList.Complete(work);
    });

    private static Rank RankAt(int place) => place switch
    {
        0 => Rank.President,
        1 => Rank.VicePresident,
        <= 1 + elders => Rank.Elder,
        _ => Rank.Member,
    };

    private void AddClan(Work work, BotClan botClan)
    {
        var charter = new Charter(botClan.Ground, botClan.Emblem, Description: "", botClan.Country, botClan.MinCups, Charter.Open);
        var clan = new Clan { Name = botClan.Name, Charter = charter };
        descriptions[botClan.Id] = botClan.Description;
        foreach (var (place, name) in botClan.Members.Index())
        {
            // Each plays like the opponent whose cups are nearest.
            var cups = botClan.BestCups - (botClan.BestCups - botClan.MinCups) * place / botClan.Members.Length + name.Length;
            var profile = new JsonMap(work.Rules.Bots.MinBy(bot => Math.Abs(bot.GetInt("coupes") - cups))!)
            {
                ["no_joueur"] = botClan.Id * numbersPerClan + place,
                ["nom"] = name,
                ["coupes"] = cups,
                ["arene"] = work.Rules.ArenaAt(cups).Number,
                ["no_club"] = botClan.Id,
                ["nom_club"] = botClan.Name,
                ["club_logo"] = charter.Banner,
            };
            clan.Members.Add(new() { Id = Add(profile, botClan.Country), Rank = RankAt(place), CardsGiven = cups / name.Length });
        }

        work.Db.Execute($"INSERT OR IGNORE INTO clans (id, record) VALUES ({botClan.Id}, {Documents.Write(clan)})");
    }

    private int Add(JsonMap profile, string country)
    {
        var id = Side.BotIds + profile.GetInt("no_joueur");
        all.Add(id, new(new(id, profile.GetString("nom")!, profile.GetInt("coupes"), profile.GetInt("no_club"), country), profile));
        return id;
    }

    /// <param name="Members">The president first. A stored clan knows its members by their places: only ever append.</param>
    internal sealed record BotClan(
        int Id, string Name, Dictionary<string, string> Description, int Ground, int Emblem, string Country, int MinCups, int BestCups,
        string[] Members);
}
