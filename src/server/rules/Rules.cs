using System.Text.Json;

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
    private static readonly Lazy<Rules> shipped = new(() => new(Donnees.Regles()));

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
        ("island", typeof(Visit.IslandNumbers)),
        ("languages", typeof(Language[])),
        ("lessons", typeof(MatchService.Lesson[])),
        ("letters", typeof(Dictionary<string, Dictionary<string, HouseText>>)),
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
    private readonly Dictionary<string, object> numbers = files.ToDictionary(
        known => known.File,
        known => Donnees.Lire($"server/{known.File}", json => Documents.ReadStrictly(json, known.Shape)));

    public Rules(JsonMap sections)
    {
        this.sections = sections;
        var general = Section("general");
        var arenas = Section("arene_et_club");
        var combat = Section("combat");

        Pots = general.GetRecords("flowerpot", pot => new FlowerPot(pot)) ?? throw Lacks("general", "flowerpot");
        MinutePrices = general.GetRecords("palier_minute", PalierMinute.FromDictionary) ?? throw Lacks("general", "palier_minute");
        FlowerPacks = Section("boutique").GetRecords("pack_FLEUR", pack => new PalierDroplets(pack.GetInt("droplets"), pack.GetInt("gems")))
            ?? throw Lacks("boutique", "pack_FLEUR");
        MaxWands = general.GetInt(0, "pots_speciaux", "max_magic_points");
        Arenas = arenas.GetRecords("arene", arena => new ArenaRule(
            arena.GetInt("num"), arena.GetInt("coupes_requises"), arena.GetInt("gain_victoire"), arena.GetInt("delta_coupes")))
            ?? throw Lacks("arene_et_club", "arene");
        Tiers = arenas.GetDictionary("param_championnat")
            .GetRecords("paliers", tier => new TierRule(tier.GetInt("coupes"), tier.GetInt("num_pot")))
            ?? throw Lacks("arene_et_club", "paliers");
        Levels = combat.GetRecords("niveau", level => new LevelRule(level.GetInt("num"), level.GetInt("xp"), level.GetInt("deck")))
            ?? throw Lacks("combat", "niveau");
        Upgrades = combat.GetRecords("carte_to_upgrade", (step, level) => new ParamUpgradeCarte(step, level))
            ?? throw Lacks("combat", "carte_to_upgrade");

        var fighters = Section("liste_fruit").GetRecords("fruit", card =>
            ReadCard(CardId.Fighter(card.GetInt("no_fruit")), (TypeCarte)card.GetInt("type_carte"), card))
            ?? throw Lacks("liste_fruit", "fruit");
        var mushrooms = combat.GetRecords("champi", card => ReadCard(CardId.Mushroom(card.GetInt("num")), TypeCarte.CHAMPIGNON, card))
            ?? throw Lacks("combat", "champi");
        Cards = [.. fighters.Concat(mushrooms).OfType<CardRule>()];
        nectar = Section("liste_fruit").GetRecords("fruit", card => (card.GetInt("no_fruit"), card.GetInt("nectar")))!.ToDictionary();
        Island = ReglesDeLIle.Vides.Avec(Section("ile_aux_champis"));

        // For its mistakes alone: it is used at the first name that somebody chooses.
        _ = Donnees.Lire<JsonMap>("profanity");
    }

    /// <summary>Those of assets/data.</summary>
    public static Rules Shipped => shipped.Value;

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
    public ReglesDeLIle Island { get; }

    /// <summary>The house's opponents, in the shape of "profil_ia".</summary>
    public IReadOnlyList<JsonMap> Bots { get; } = [.. Donnees.Lire<JsonList>("bots").OfType<JsonMap>()];

    /// <summary>All of them, in the shape of a reply's "param". Shared by all: read only.</summary>
    public JsonMap Sections => sections;

    private List<FlowerPot> Pots { get; }

    /// <summary>As the client is sent it. Shared by all: read only.</summary>
    public JsonMap Section(string name) => sections.GetDictionary(name) ?? throw new InvalidDataException($"The rules lack \"{name}\".");

    public int Version(string section) => Section(section).GetInt("version", Section(section).GetInt("num_version"));

    /// <summary>The sections of which the form names another version than ours.</summary>
    public JsonMap NewerThan(Form form) => new(versionFields
        .Where(known => form.OptionalInt(known.Field) is { } version && version != Version(known.Section))
        .ToDictionary(known => known.Section, known => (object?)Section(known.Section)));

    /// <summary>A file of assets/data/server. Shared by all: read only.</summary>
    public T Numbers<T>(string file) where T : class => (T)numbers[file];

    /// <summary>Null for a number that is no card to collect.</summary>
    public CardRule? Card(CardId id) => Cards.FirstOrDefault(card => card.Id == id);

    /// <summary>What that fighter costs in a match.</summary>
    public int Nectar(int fighter) => nectar[fighter];

    public FlowerPot Pot(TypePot type) => Pots[(int)type - 1];

    public ArenaRule ArenaAt(int cups) => Arenas.LastOrDefault(arena => arena.Cups <= cups, Arenas[0]);

    /// <summary>From 1; 0 below the championship.</summary>
    public int TierAt(int cups) => Tiers.Count(tier => tier.Cups <= cups);

    public LevelRule LevelAt(int xp) => Levels.LastOrDefault(level => level.Xp <= xp, Levels[0]);

    private static JsonException Lacks(string section, string list) => new($"param/{section}.json lacks '{list}'.");

    private CardRule? ReadCard(CardId id, TypeCarte rarity, JsonMap card) => rarity is >= TypeCarte.COMMON and <= TypeCarte.CHAMPIGNON
        ? new(id, rarity, card.GetInt("arene_min"), ParamUpgradeCarte.PremierNiveau(Upgrades, rarity))
        : null;
}
