namespace Pellomar.Server;

/// <summary>A bot that has a place in the rankings, and perhaps in a clan.</summary>
/// <param name="Profile">In the shape of "profil_ia".</param>
public sealed record Villager(Portrait Portrait, JsonMap Profile);

/// <summary>The bots that keep a player company: opponents in matches, and the members of a few clans that are open to join.</summary>
public sealed class Villagers : Feature
{
    /// <summary>A member's number is that of the clan times this, plus the place in it.</summary>
    private const int numbersPerClan = 100;

    private const int elders = 3;

    private readonly Dictionary<int, Villager> all = [];

    /// <summary>By clan, then by language.</summary>
    private readonly Dictionary<int, Dictionary<string, string>> descriptions = [];

    public IEnumerable<Villager> All => all.Values;

    public Villager? Find(int id) => all.GetValueOrDefault(id);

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
        foreach (var village in work.Rules.Numbers<List<Village>>("bot_clans")) Settle(work, village);
        ClanList.Complete(work);
    });

    private static Rank RankAt(int place) => place switch
    {
        0 => Rank.President,
        1 => Rank.VicePresident,
        <= 1 + elders => Rank.Elder,
        _ => Rank.Member,
    };

    private void Settle(Work work, Village village)
    {
        var charter = new Charter(village.Ground, village.Emblem, Description: "", village.Country, village.MinCups, Charter.Open);
        var clan = new Clan { Name = village.Name, Charter = charter };
        descriptions[village.Id] = village.Description;
        foreach (var (place, name) in village.Members.Index())
        {
            // Each plays like the opponent whose cups are nearest.
            var cups = village.BestCups - (village.BestCups - village.MinCups) * place / village.Members.Length + name.Length;
            var profile = new JsonMap(work.Rules.Bots.MinBy(bot => Math.Abs(bot.GetInt("coupes") - cups))!)
            {
                ["no_joueur"] = village.Id * numbersPerClan + place,
                ["nom"] = name,
                ["coupes"] = cups,
                ["arene"] = work.Rules.ArenaAt(cups).Number,
                ["no_club"] = village.Id,
                ["nom_club"] = village.Name,
                ["club_logo"] = charter.Banner,
            };
            clan.Members.Add(new() { Id = Add(profile, village.Country), Rank = RankAt(place), CardsGiven = cups / name.Length });
        }

        work.Db.Execute($"INSERT OR IGNORE INTO clans (id, record) VALUES ({village.Id}, {Documents.Write(clan)})");
    }

    private int Add(JsonMap profile, string country)
    {
        var id = Side.BotIds + profile.GetInt("no_joueur");
        all.Add(id, new(new(id, profile.GetString("nom")!, profile.GetInt("coupes"), profile.GetInt("no_club"), country), profile));
        return id;
    }

    /// <param name="Members">The president first. A stored clan knows its members by their places: only ever append.</param>
    internal sealed record Village(
        int Id, string Name, Dictionary<string, string> Description, int Ground, int Emblem, string Country, int MinCups, int BestCups,
        string[] Members);
}
