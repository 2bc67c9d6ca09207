using System.Globalization;
using System.Text.RegularExpressions;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Tests.Game;

/// <summary>The files of assets/data and assets/texts, read as the game reads them.</summary>
public sealed partial class DataTests : Modeles
{
    public DataTests() => Connecter();

    [Fact]
    public void Every_card_can_be_played_at_every_level()
    {
        Assert.Equal(Enumerable.Range(1, FruitNom.Dernier), params_fruits.Select(fruit => fruit.no_fruit));
        Assert.Equal(Enumerable.Range(1, 19), liste_champis.Select(champi => champi.num));

        for (var niv = 1; niv <= niv_max_fruit; niv++)
        {
            foreach (var fruit in params_fruits.Select(fruit => GetModelFruitByNum(fruit.no_fruit, niv)))
            {
                Assert.True(fruit is { vie: > 0, attaque_fequence: > 0, cout_nectar: >= 1 and <= 8 }, $"{fruit} niv {niv}");
                if (fruit.pouvoir is PouvoirInvocation { fruit_id: var enfant }) GetModelFruitByNum(enfant, niv);
            }

            Assert.All(liste_champis, champi => Assert.InRange(GetModelPouvoirCarteByNum(champi.num, niv)!.tRecharge, 20, 90));
        }
    }

    [Fact]
    public void Every_arena_brings_new_cards_and_full_pots()
    {
        Assert.Equal(Enumerable.Range(1, 14), params_arenes.Select(arene => arene.num));
        Assert.All(params_arenes, arene =>
        {
            Assert.Contains(params_fruits, fruit => fruit.arene_min == arene.num);
            for (var type = TypePot.FREE_POT; type <= TypePot.RARE_POT; type++)
            {
                if (type == TypePot.CHAMPION_POT) continue;
                var pot = arene.GetDatasPot(type);
                Assert.True(pot.nbCartes >= pot.nbRare + pot.nbLegend + pot.nbChampi && pot.nbCartes > 0, $"{type} {arene.num}");
            }
        });
        Assert.All(ParamsChampionnat.paliers, palier => Assert.True(GetInfoPot(palier.type_pot, TypePot.CHAMPION_POT).nbCartes > 0));
    }

    [Fact]
    public void Every_arena_has_opponents_who_play_its_cards()
    {
        var bots = Donnees.Lire<JsonList>("bots").ConvertAll(bot => ParamsPartieJoueur.FromDictionary_IA((JsonMap)bot!)!);

        Assert.All(params_arenes, arene => Assert.True(bots.Count(bot => bot.arene == arene.num) >= 6, $"arena {arene.num}"));
        Assert.All(bots, bot =>
        {
            Assert.Equal(
                (8, 2),
                (bot.deck!.fruits.DistinctBy(carte => carte!.num).Count(), bot.deck.champignons.DistinctBy(carte => carte!.num).Count()));
            Assert.All(bot.deck.fruits, carte => Assert.InRange(GetModelFruitByNum(carte!.num, carte.niv).arene_min, 1, bot.arene));
            Assert.All(bot.deck.champignons, carte => Assert.InRange(GetModelPouvoirCarteByNum(carte!.num, carte.niv)!.arene, 1, bot.arene));
        });
        Assert.Distinct(bots.Select(static bot => string.Join(' ', bot.deck!.fruits.Select(static carte => carte!.num).Order())));
    }

    [Fact]
    public void Both_languages_say_the_same_things()
    {
        var (fr, en) = (Document("fr"), Document("en"));

        Assert.Equal(fr.Keys, en.Keys);
        Assert.All(fr, texte => Assert.Equal(Places(texte.Value), Places(en[texte.Key])));
    }

    [Fact]
    public void Every_text_that_the_code_names_is_there()
    {
        var parNom = typeof(Textes).GetProperties().Select(texte => (string)texte.GetValue(null)!);
        var parTable = typeof(ModelTexte).GetFields()
            .SelectMany(champ => champ.GetValue(null) switch { int[] table => table, int id => [id], _ => [] })
            .Where(id => id > 0)
            .Select(ModelTexte.GetTexte);

        Assert.DoesNotContain(parNom.Concat(parTable), texte => texte == "" || texte.StartsWith("!!", StringComparison.Ordinal));
    }

    private static Dictionary<int, string> Document(string langue) =>
        Map(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "assets", "texts", $"{langue}.json")))
            .ToDictionary(texte => int.Parse(texte.Key, CultureInfo.InvariantCulture), texte => (string)texte.Value!);

    private static IEnumerable<string> Places(string texte) => Place().Matches(texte).Select(place => place.Value).Order();

    [GeneratedRegex(@"\{[^}]+\}")]
    private static partial Regex Place();
}
