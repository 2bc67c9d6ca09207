using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Pellomar.Common;

/// <summary>
/// What the numbers in the data files may be. People change them by hand, and a wrong one would show only in the middle of a match, or lock
/// the players out. A number that is not named here may be 0, but not negative.
/// </summary>
internal static class NumberBounds
{
    /// <summary>How the message of each refusal begins.</summary>
    public const string MustBe = "it must be ";

    // A sum of money, a count, or three years in seconds: beyond it, times and prices outgrow an integer.
    private const int maxAmount = 100_000_000;

    // The deepest nesting that a JSON reader accepts by default.
    private const int deepest = 64;

    private static readonly (double Min, double Max) usual = (0, maxAmount);

    private static readonly Dictionary<string, (double Min, double Max)> bounds = new()
    {
        // Limits: with less than this, the game itself is refused.
        ["connections"] = (10, int.MaxValue),
        ["links"] = (1, int.MaxValue),
        ["turns"] = (1, int.MaxValue),
        ["requests"] = (1, int.MaxValue),
        ["unread"] = (100_000, int.MaxValue),
        ["at_once"] = (1, int.MaxValue),
        ["per_minute"] = (1, maxAmount),
        ["messages_per_second"] = (10, maxAmount),
        ["most_matches"] = (1, ushort.MaxValue),
        ["address_per_free"] = (1, 1000),

        // What is waited for. The game itself gives up a search after 40 seconds, and a duel after 12.
        ["seconds_for_person"] = (0, 30),
        ["seconds_for_duel"] = (1, 11),
        ["application"] = (1, maxAmount),
        ["invitation"] = (1, maxAmount),
        ["inactivity"] = (1, maxAmount),
        ["duel_offer"] = (1, maxAmount),
        ["duel_start"] = (1, maxAmount),
        ["duel_match"] = (1, maxAmount),
        ["shared_replay"] = (1, maxAmount),
        ["first_end"] = (0, int.MaxValue),
        ["days"] = (1, 366),
        ["promotion_days"] = (1, 366),
        ["every_days"] = (1, 366),

        // What is divided or multiplied by.
        ["even"] = (1, 1000),
        ["least"] = (0, 1000),
        ["most"] = (0, 1000),
        ["gap_per_cup"] = (1, maxAmount),
        ["loss_percent_by_arena"] = (0, 1000),
        ["flower_percent"] = (0, 1000),
        ["gain_victoire"] = (0, 100_000),
        ["percent_kept"] = (0, 100),
        ["star_pot_factor_for_vip"] = (1, 100),
        ["legendary_chance_per_card"] = (0, 1),
        ["daily_gems"] = (0, 100_000),
        ["multiplicateur"] = (1, 100),
        ["multiplicateur_de_gain"] = (1, 10),
        ["multiplicateur_de_cout"] = (1, 10),
        ["multiplicateur_de_reduction"] = (0, 1),
        ["multiplicateur_nb_cartes"] = (0, 10),
        ["ouverture_stary"] = (1, maxAmount),
        ["max_magic_points"] = (1, maxAmount),

        // How many there are of something.
        ["id"] = (1, 1000),
        ["type_carte"] = ((int)TypeCarte.COMMON, (int)TypeCarte.NON_INVOQUEE),
        ["most_friends"] = (1, maxAmount),
        ["receipts_kept"] = (1, maxAmount),
        ["taille_max_club"] = (1, maxAmount),
        ["min"] = (0, 1_000_000),
        ["max"] = (0, 1_000_000),
        ["fruit_tous"] = (0, 10_000),
        ["fruit_rare"] = (0, 10_000),
        ["fruit_legendaire"] = (0, 10_000),
        ["mushroom"] = (0, 10_000),
        ["pot_quant"] = (0, 100),
        ["quantite_spawn"] = (0, 100),
        ["quant_unite"] = (0, 100),
        ["utilisations"] = (0, 100),
        ["pot_type"] = (0, (int)TypePot.RARE_POT),
        ["deck"] = (1, 10),
        ["max_upgrade"] = (1, 1000),
        ["max_use_slot"] = (1, maxAmount),
        ["max_pots"] = (0, 100),
        ["max_slots"] = (0, 100),

        // Chillies outgrow every integer.
        ["production_initiale"] = (0, int.MaxValue),
        ["cout_upgrade_initial"] = (0, int.MaxValue),
        ["cout_deblocage"] = (0, 1e30),
        ["cout_upgrade"] = (0, 1e30),

        // -1 stands for none; damage below 0 heals.
        ["num_offre_iac_slots_train"] = (-1, maxAmount),
        ["num_offre_iac_slot_train"] = (-1, maxAmount),
        ["num_offre_iac_slots_ferme"] = (-1, maxAmount),
        ["num_offre_iac_slot_ferme"] = (-1, maxAmount),
        ["pv"] = (-maxAmount, maxAmount),
    };

    /// <summary>Pairs in which the second comes right after the first, and may not be below it.</summary>
    private static readonly HashSet<(string, string)> spans =
        [("min", "max"), ("least", "most"), ("min_cups", "best_cups"), ("temps_min", "temps_max")];

    /// <summary>The only texts in the rules: everything else is a number.</summary>
    private static readonly HashSet<string> texts = ["nom", "etage", "image", "id_offre_android", "id_offre_ios"];

    /// <param name="areRules">A text in place of a number is refused, too.</param>
    /// <exception cref="JsonException">It says where the first wrong number is, and what it may be.</exception>
    public static void Check(string json, bool areRules)
    {
        var utf8 = Encoding.UTF8.GetBytes(json);
        var reader = new Utf8JsonReader(utf8);
        var names = new string?[deepest + 2];
        var (name, last) = ("", (Name: "", Number: 0.0));
        while (reader.Read())
        {
            if (reader.TokenType == JsonTokenType.PropertyName) names[reader.CurrentDepth] = name = reader.GetString()!;
            if (reader.TokenType is JsonTokenType.StartObject or JsonTokenType.StartArray) names[reader.CurrentDepth + 1] = null;
            if (reader.TokenType == JsonTokenType.String && areRules && !texts.Contains(name)) throw Wrong("a number", reader);
            if (reader.TokenType != JsonTokenType.Number) continue;

            var number = reader.GetDouble();
            var (min, max) = bounds.GetValueOrDefault(name, usual);
            if (spans.Contains((last.Name, name))) min = Math.Max(min, last.Number);
            if (number < min || number > max) throw Wrong(string.Create(CultureInfo.InvariantCulture, $"from {min} to {max}"), reader);
            last = (name, number);
        }

        JsonException Wrong(string instead, Utf8JsonReader at)
        {
            var place = string.Join('.', names.Take(at.CurrentDepth + 1).OfType<string>());
            return new(MustBe + instead, place, utf8.AsSpan(0, (int)at.TokenStartIndex).Count((byte)'\n'), null);
        }
    }
}
