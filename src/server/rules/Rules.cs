namespace Pellomar.Server;

/// <param name="Arena">The first where it is found.</param>
/// <param name="FirstLevel">That of a card just found.</param>
public sealed record CardRule(CardId Id, TypeCarte Rarity, int Arena, int FirstLevel);

/// <param name="CupSpread">How far an opponent's cups may be from the player's.</param>
public sealed record ArenaRule(int Number, int Cups, int VictoryFlowers, int CupSpread);

/// <summary>A step of the championship, which follows the last arena.</summary>
public sealed record TierRule(int Cups, int Pot);

/// <param name="Decks">How many decks may be used.</param>
public sealed record LevelRule(int Number, int Xp, int Decks);

/// <summary>The rules that the client is sent, as the server reads them, and the numbers that only the server knows. Never changes.</summary>
public sealed class Rules
{
    private static readonly Lazy<Rules> defaultRules = new(() => new(GameData.ReadRules()));

    // The field in which the client tells its version of each section.
    private static readonly (string Section, string Field)[] versionFields =
    [
        ("general", "version_param_pot"),
        ("arene_et_club", "version_arene_et_club"),
        ("combat", "version_combat_client"),
        ("liste_fruit", "version_fruit_general"),
        ("boutique", "version_boutique"),
        ("ile_aux_champis", "version_ile_aux_champis"),
    ];

    // All of assets/data/server.
    private static readonly (string File, Type Shape)[] files =
    [
        ("bot_clans", typeof(List<BotPlayers.BotClan>)),
        ("clans", typeof(ClanNumbers)),
        ("countries", typeof(Countries)),
        ("friends", typeof(Friends.Numbers)),
        ("island", typeof(IslandVisit.IslandNumbers)),
        ("languages", typeof(Language[])),
        ("lessons", typeof(MatchService.Lesson[])),
        ("letters", typeof(Dictionary<string, Dictionary<string, GameText>>)),
        ("limits", typeof(LimitNumbers)),
        ("matches", typeof(MatchNumbers)),
        ("new_player", typeof(NewPlayer)),
        ("pot_draw", typeof(PotDraw.Numbers)),
        ("pots", typeof(PotNumbers)),
        ("seasons", typeof(SeasonsService.Calendar)),
        ("shop", typeof(ShopNumbers)),
    ];

    private readonly JsonMap sections;
    private readonly Dictionary<int, int> nectar;

    // Read at once: a typing mistake must stop the server's start, and not the first player who needs the file.
    private Dictionary<string, object> numbers = files.ToDictionary(
        known => known.File,
        known => GameData.Read($"server/{known.File}", json => Documents.ReadStrictly(json, known.Shape)));

    public Rules(JsonMap sections)
    {
        this.sections = sections;
        var general = Section("general");
        var arenas = Section("arene_et_club");
        var combat = Section("combat");

        Pots = Records("general", general, "flowerpot", (pot, _) => new FlowerPot(pot));
        MinutePrices = Records("general", general, "palier_minute", (price, _) => PalierMinute.FromDictionary(price));
        FlowerPacks = Records(
            "boutique", Section("boutique"), "pack_FLEUR", (pack, _) => new PalierDroplets(pack.GetInt("droplets"), pack.GetInt("gems")));
        MaxWands = general.GetInt(0, "pots_speciaux", "max_magic_points");
        Arenas = Records("arene_et_club", arenas, "arene", numbered: "num", read: (arena, _) => new ArenaRule(
            arena.GetInt("num"), arena.GetInt("coupes_requises"), arena.GetInt("gain_victoire"), arena.GetInt("delta_coupes")));
        Tiers = Records("arene_et_club", arenas.GetDictionary("param_championnat"), "paliers", (tier, _) =>
            new TierRule(tier.GetInt("coupes"), tier.GetInt("num_pot")));
        Levels = Records("combat", combat, "niveau", numbered: "num", read: (level, _) =>
            new LevelRule(level.GetInt("num"), level.GetInt("xp"), level.GetInt("deck")));
        Upgrades = Records("combat", combat, "carte_to_upgrade", (step, level) => new ParamUpgradeCarte(step, level));

        var fruits = Section("liste_fruit");
        var fighters = Records("liste_fruit", fruits, "fruit", numbered: "no_fruit", read: (card, _) =>
            ReadCard(CardId.Fighter(card.GetInt("no_fruit")), (TypeCarte)card.GetInt("type_carte"), card));
        var mushrooms = Records("combat", combat, "champi", numbered: "num", read: (card, _) =>
            ReadCard(CardId.Mushroom(card.GetInt("num")), TypeCarte.CHAMPIGNON, card));
        Cards = [.. fighters.Concat(mushrooms).OfType<CardRule>()];
        nectar = Records("liste_fruit", fruits, "fruit", (card, _) => (card.GetInt("no_fruit"), card.GetInt("nectar"))).ToDictionary();
        Island = IslandRules.Empty.With(Section("ile_aux_champis"));

        // Read here only to find its mistakes: it is first used when somebody chooses a name.
        _ = GameData.Read<JsonMap>("profanity");
        CheckTogether();
    }

    /// <summary>The rules in assets/data.</summary>
    public static Rules Default => defaultRules.Value;

    /// <summary>All that can be collected.</summary>
    public IReadOnlyList<CardRule> Cards { get; }
    public IReadOnlyList<ArenaRule> Arenas { get; }
    public IReadOnlyList<TierRule> Tiers { get; }
    public IReadOnlyList<LevelRule> Levels { get; }

    /// <summary>By the level that is reached; place 0 is unused.</summary>
    public IReadOnlyList<ParamUpgradeCarte> Upgrades { get; }
    public List<PalierMinute> MinutePrices { get; }
    /// <summary>The shop's, from the smallest.</summary>
    public List<PalierDroplets> FlowerPacks { get; }
    public int MaxWands { get; }
    public IslandRules Island { get; }

    /// <summary>The game's own opponents, in the shape of "profil_ia".</summary>
    public IReadOnlyList<JsonMap> Bots { get; } = [.. GameData.Read<JsonList>("bots").OfType<JsonMap>()];

    /// <summary>All of them, in the shape of a reply's "param". Shared by all: read only.</summary>
    public JsonMap Sections => sections;

    private List<FlowerPot> Pots { get; }

    /// <summary>As the client is sent it. Shared by all: read only.</summary>
    public JsonMap Section(string name) =>
        sections.GetDictionary(name) ?? throw new DataFileException($"param/{name}.json", $"lacks '{name}'.");

    public int Version(string section) => Section(section).GetInt("version", Section(section).GetInt("num_version"));

    /// <summary>The sections of which the form names another version than ours.</summary>
    public JsonMap NewerThan(Form form) => new(versionFields
        .Where(known => form.OptionalInt(known.Field) is { } version && version != Version(known.Section))
        .ToDictionary(known => known.Section, known => (object?)Section(known.Section)));

    /// <summary>A file of assets/data/server. Shared by all: read only.</summary>
    public T Numbers<T>(string file) where T : class => (T)numbers[file];

    /// <summary>For trials and tests: the same rules, with these numbers in place of a file's.</summary>
    public Rules With(string file, object others)
    {
        var changed = (Rules)MemberwiseClone();
        changed.numbers = new(numbers) { [file] = others };
        changed.CheckTogether();
        return changed;
    }

    /// <summary>Null for a number that is no card to collect.</summary>
    public CardRule? Card(CardId id) => Cards.FirstOrDefault(card => card.Id == id);

    /// <summary>What that fighter costs in a match.</summary>
    public int Nectar(int fighter) => nectar[fighter];

    public FlowerPot Pot(TypePot type) => Pots[(int)type - 1];

    public ArenaRule ArenaAt(int cups) => Arenas.LastOrDefault(arena => arena.Cups <= cups, Arenas[0]);

    /// <summary>From 1; 0 below the championship.</summary>
    public int TierAt(int cups) => Tiers.Count(tier => tier.Cups <= cups);

    public LevelRule LevelAt(int xp) => Levels.LastOrDefault(level => level.Xp <= xp, Levels[0]);

    /// <exception cref="DataFileException">It names the file of that section, which people change by hand.</exception>
    /// <param name="numbered">The name of each record's number. It must be its place, too: the game looks records up by either.</param>
    private static List<T> Records<T>(string section, JsonMap? from, string list, Func<JsonMap, int, T> read, string? numbered = null)
    {
        try
        {
            var records = from.GetRecords(list, read) ?? throw new DataFileException($"param/{section}.json", $"lacks '{list}'.");
            if (numbered is not null && from.GetRecords(list, (record, place) => record.GetInt(numbered) == place + 1)!.Contains(false))
                throw new FormatException($"its '{numbered}' must count from 1.");
            return records;
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            throw new DataFileException($"param/{section}.json", $"stops making sense in '{list}': {error.Message}", error);
        }
    }

    private static void Refuse(bool isWrong, string file, string why)
    {
        if (isWrong) throw new DataFileException($"{file}.json", $"stops making sense: {why}.");
    }

    /// <summary>Refuses numbers that are right by themselves, but do not fit together.</summary>
    private void CheckTogether()
    {
        var deck = Numbers<NewPlayer>("new_player").Deck;
        CardId[] first = [.. deck.Fighters.Select(CardId.Fighter), .. deck.Mushrooms.Select(CardId.Mushroom)];
        Refuse(first.Any(IsUnknown) || first.Distinct().Count() < first.Length, "server/new_player",
            "each number in 'deck' must be another card that players can collect");
        Refuse(Numbers<PotNumbers>("pots").Gift.Content.Lots.Any(lot => IsUnknown(lot.Card)), "server/pots",
            "'gift' has a card that players cannot collect");
        Refuse(Bots.SelectMany(DeckOf).Any(IsUnknown), "bots", "a 'deck' has a card that players cannot collect");
        Refuse(Bots.DistinctBy(bot => bot.GetInt("no_joueur")).Count() < Bots.Count, "bots", "two bots have the same 'no_joueur'");
        var clans = Numbers<List<BotPlayers.BotClan>>("bot_clans");
        Refuse(clans.DistinctBy(clan => clan.Id).Count() < clans.Count, "server/bot_clans", "two clans have the same 'id'");

        // The home leads every newcomer there.
        Refuse(Numbers<MatchService.Lesson[]>("lessons").Sum(lesson => (long)lesson.Cups) < Arenas[1].Cups, "server/lessons",
            $"all 'cups' together must reach the second arena, which takes {Arenas[1].Cups}");

        Refuse(FlowerPacks.Exists(pack => pack.droplets < 1), "param/boutique", "a pack in 'pack_FLEUR' has no 'droplets'");
        var pots = Pack.All(this, "pack_POT").Concat(Pack.All(this, "pack_ACHAT").Where(pack => pack.Pots > 0));
        Refuse(pots.Any(pack => pack.Pot == TypePot.NONE), "param/boutique", "'pot_type' is 0 where a pot is sold");

        bool IsUnknown(CardId card) => Card(card) is null;
        static IEnumerable<CardId> DeckOf(JsonMap bot) =>
        [
            .. bot.GetDictionary("deck").GetRecords("fruits", card => CardId.Fighter(card.GetInt("num"))) ?? [],
            .. bot.GetDictionary("deck").GetRecords("champignons", card => CardId.Mushroom(card.GetInt("num"))) ?? [],
        ];
    }

    private CardRule? ReadCard(CardId id, TypeCarte rarity, JsonMap card) => rarity is >= TypeCarte.COMMON and <= TypeCarte.CHAMPIGNON
        ? new(id, rarity, card.GetInt("arene_min"), ParamUpgradeCarte.FirstLevel(Upgrades, rarity))
        : null;
}
