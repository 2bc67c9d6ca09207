/*
 * Checks that the game's data fit together: cards at each level, arenas and their pots, the bots'
 * decks, and the texts in both languages. Most tests read through the game's own models after the
 * login in the constructor. The comparison of languages reads the JSON files directly through
 * Document, and Places picks the placeholders out of a text.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Tests.Game;

/// <summary>The files of assets/data and assets/texts, read as the game reads them.</summary>
public sealed partial class DataTests : FreshModels
{
    public DataTests() => LogIn();

    [Fact]
    public void Every_card_can_be_played_at_every_level()
    {
        // Compares whole sequences, so the numbers must run from 1 to Last in order, with no gap
        // or repeat.
        Assert.Equal(Enumerable.Range(1, FruitNom.Last), params_fruits.Select(fruit => fruit.no_fruit));
        Assert.Equal(Enumerable.Range(1, ChampiNom.Last), liste_champis.Select(mushroom => mushroom.num));

        for (var level = 1; level <= niv_max_fruit; level++)
        {
            foreach (var fruit in params_fruits.Select(fruit => GetModelFruitByNum(fruit.no_fruit, level)))
            {
                Assert.True(fruit is { vie: > 0, attaque_fequence: > 0, cout_nectar: >= 1 and <= 8 }, $"{fruit} niv {level}");
                // The result is dropped: a summoned fruit that cannot be had at this level fails
                // the test only by an exception.
                if (fruit.pouvoir is PouvoirInvocation { fruit_id: var child }) GetModelFruitByNum(child, level);
            }

            Assert.All(liste_champis, mushroom => Assert.InRange(GetModelPouvoirCarteByNum(mushroom.num, level)!.tRecharge, 20, 90));
        }
    }

    [Fact]
    public void Every_arena_brings_new_cards_and_full_pots()
    {
        Assert.Equal(Enumerable.Range(1, 14), params_arenes.Select(arena => arena.num));
        Assert.All(params_arenes, arena =>
        {
            Assert.Contains(params_fruits, fruit => fruit.arene_min == arena.num);
            for (var type = TypePot.FREE_POT; type <= TypePot.RARE_POT; type++)
            {
                // Champion pots are left out here because their contents depend on the tier, which
                // the last check of this test goes through.
                if (type == TypePot.CHAMPION_POT) continue;
                var pot = arena.GetDatasPot(type);
                // The promised cards must fit into the pot: one of 4 cards may promise 2, 1 and 1,
                // but not 2, 2 and 1.
                Assert.True(pot.nbCartes >= pot.nbRare + pot.nbLegend + pot.nbChampi && pot.nbCartes > 0, $"{type} {arena.num}");
            }
        });
        Assert.All(ParamsChampionnat.paliers, tier => Assert.True(GetInfoPot(tier.type_pot, TypePot.CHAMPION_POT).nbCartes > 0));
    }

    [Fact]
    public void Every_arena_has_opponents_who_play_its_cards()
    {
        var bots = GameData.Read<JsonList>("bots").ConvertAll(bot => ParamsPartieJoueur.FromDictionary_IA((JsonMap)bot!)!);

        Assert.All(params_arenes, arena => Assert.True(bots.Count(bot => bot.arene == arena.num) >= 6, $"arena {arena.num}"));
        Assert.All(bots, bot =>
        {
            // Counts distinct numbers, so a card that is in the deck twice brings the count below
            // 8 or 2.
            Assert.Equal(
                (8, 2),
                (bot.deck!.fruits.DistinctBy(card => card!.num).Count(), bot.deck.champignons.DistinctBy(card => card!.num).Count()));
            Assert.All(bot.deck.fruits, card => Assert.InRange(GetModelFruitByNum(card!.num, card.niv).arene_min, 1, bot.arene));
            Assert.All(bot.deck.champignons, card => Assert.InRange(GetModelPouvoirCarteByNum(card!.num, card.niv)!.arene, 1, bot.arene));
        });
        // The numbers are sorted before they are joined, so two bots with the same fruits in
        // another order still clash. Mushrooms and levels do not count.
        Assert.Distinct(bots.Select(static bot => string.Join(' ', bot.deck!.fruits.Select(static card => card!.num).Order())));
    }

    [Fact]
    public void Both_languages_say_the_same_things()
    {
        var (fr, en) = (Document("fr"), Document("en"));

        Assert.Equal(fr.Keys, en.Keys);
        // Places are sorted, so a language may turn the words round: "{0} of {1}" and "{1}: {0}"
        // agree, but a placeholder missing on one side fails.
        Assert.All(fr, text => Assert.Equal(Places(text.Value), Places(en[text.Key])));
    }

    [Fact]
    public void Every_text_that_the_code_names_is_there()
    {
        var byName = typeof(Texts).GetProperties().Select(text => (string)text.GetValue(null)!);
        // A field may hold one id or a table of them; fields of other types give nothing, and ids
        // of 0 or less are left out.
        var byTable = typeof(ModelTexte).GetFields()
            .SelectMany(textField => textField.GetValue(null) switch { int[] table => table, int id => [id], _ => [] })
            .Where(id => id > 0)
            .Select(ModelTexte.GetTexte);

        Assert.DoesNotContain(byName.Concat(byTable), text => text == "" || text.StartsWith("!!", StringComparison.Ordinal));
    }

    private static Dictionary<int, string> Document(string language) =>
        Map(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets", "texts", $"{language}.json")))
            .ToDictionary(text => int.Parse(text.Key, CultureInfo.InvariantCulture), text => (string)text.Value!);

    private static IEnumerable<string> Places(string text) => Place().Matches(text).Select(place => place.Value).Order();

    [GeneratedRegex(@"\{[^}]+\}")]
    private static partial Regex Place();
}
