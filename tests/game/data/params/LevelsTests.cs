/*
 * Checks the arithmetic that turns raw rule numbers into the values of a card, tower or power at a
 * given level. Rates are in ten-thousandths per level, so 11000 means 1.1 times, and level 1 is
 * the unchanged base. SetRules loads a small set of rules into the static ParamsJeu, whereas Power
 * builds one power without touching it.
 */
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Tests.Game.Data.Params;

/// <summary>What a level makes of the numbers in the rules.</summary>
public class LevelsTests : FreshModels
{
    private static ParamPouvoir Power(string json, int level) => ParamPouvoir.FromDictionary(Map(json), 0).ToNiv(level);

    /// <summary>
    /// The level numbers skip 3, and the upgrade list starts with a bare 7 that is no level, so its
    /// usable levels are 1 to 3. The tests on limits depend on both.
    /// </summary>
    private static void SetRules(string fruit = "{}") => FromDictionary(Map($$"""
        {"combat": {"champi": [], "niveau": [{"num": 1}, {"num": 2}, {"num": 4, "xp": 400}], "cheval": [], "upgrade_fruit": 11000,
            "pouvoir": [{"num": 32, "bonus_IA": 10}], "carte_to_upgrade": [7, {}, {"carte_commune": 2}, {"carte_commune": 4, "carte_rare": 1}]},
         "liste_fruit": {"fruit": [{{fruit}}]} }
        """), FromServer: true);

    [Fact]
    public void A_fighter_grows_in_life_and_damage_only()
    {
        SetRules("""
            {"no_fruit": 34, "type_carte": 0, "etage": "terre", "pv": 1000, "vitesse": 100, "temps_spawn": 15, "quantite_spawn": 3,
             "degat_portee": 999, "degat_etage": "ciel", "degat": {"portee": 400, "pv": 55, "frequence": 12, "zone": 50}}
            """);
        var fruit = GetModelFruitByNum(34, 3);

        // Level 3 is two steps of 1.1: 1000 becomes 1210, and 55 gives 66.55, cut to 66. vielvl1
        // keeps the base.
        Assert.Equal((1210, 1000, 66), (fruit.vie, fruit.vielvl1, fruit.attaque_degat));
        // Speed and distances are only converted, not raised by level. The distance comes from
        // portee inside "degat", 400 × 0.010769231, and not from the 999 beside it.
        Assert.Equal((1.0769231f, 4.3076924f, 53.846156f), (fruit.vitesse, fruit.attaque_distance, fruit.attaque_zone));
        Assert.Equal(
            new { attaque_fequence = 1.2f, temps_spawn = 1.5f, quantite_spawn = 2, bonusIA = 12f },
            new { fruit.attaque_fequence, fruit.temps_spawn, fruit.quantite_spawn, fruit.bonusIA });
        Assert.Equal((TypeCarte.NON_INVOQUEE, AttaqueType.CIEL), (fruit.type, fruit.attaque_type));
        Assert.Equal(ParamPouvoir.TypePouvoir.ninja, fruit.pouvoir!.type);
        // A clone shares its power object with the fighter it was made from.
        Assert.Same(fruit.pouvoir, fruit._clone().pouvoir);
    }

    /// <summary>
    /// The rows hold an unknown card type, a capital letter in "Ciel", as the words are
    /// case-sensitive, and a missing degat_etage. The error comes when the rules are read, not when
    /// the fighter is first used.
    /// </summary>
    [Theory]
    [InlineData("""{"no_fruit": 1, "type_carte": 6, "etage": "ciel", "degat_etage": "non"}""")]
    [InlineData("""{"no_fruit": 1, "type_carte": 1, "etage": "Ciel", "degat_etage": "non"}""")]
    [InlineData("""{"no_fruit": 1, "type_carte": 1, "etage": "ciel"}""")]
    public void A_fighter_with_unknown_words_cannot_be_built(string fruit) => Assert.Throws<MyException>(() => SetRules(fruit));

    [Fact]
    public void A_tower_is_cut_to_whole_numbers_before_it_is_converted()
    {
        var tower = new ParamTour(
            Map("""{"pv": 2000, "portee": 101, "guerison_frequence": 20, "guerison_pv": 50, "upgrade": {"pv": 10800, "portee": 10800}}"""), 1).ToModelTour(4);

        // Three steps of 1.08 make 1.259712, applied before a single cut: 2519.42 gives 2519,
        // where cutting at each level would give 2518. The range, 127.23, is cut to 127 and then
        // converted. Healing 50 every 2 seconds is 25 per second.
        Assert.Equal((2519, 127 * 0.010769231f, 25), (tower.pv, tower.portee, tower.soinseconde));
    }

    [Fact]
    public void Powers_grow_by_their_own_rates()
    {
        var frost = """{"num": 9, "duree": 100, "upgrade": {"duree": 11000}}""";
        Assert.Equal([100, 110, 121], Enumerable.Range(1, 3).Select(level => ((PouvoirGelNectar)Power(frost, level)).duree));

        // A rate below 10000 shrinks the value: 35 × 0.9 is 31.5 tenths, or 3.15 seconds. The
        // result is in recharge_sec, and recharge itself stays 0.
        var hypnosis = (PouvoirHypnose)Power("""{"num": 7, "recharge": 35, "upgrade": {"recharge": 9000}}""", 2);
        Assert.Equal((0, 3.15f), (hypnosis.recharge, MathF.Round(hypnosis.recharge_sec, 4)));

        // With no upgrade rates the numbers are the same at level 5, only converted from tenths to
        // seconds.
        var tornado = (PouvoirTornade)Power("""{"num": 10, "duree_etourdissement": 12, "degats": 10}""", 5);
        Assert.Equal((0, 1.2f, 10), (tornado.duree_etourdissement, tornado.duree_etourdissement_sec, tornado.degats));

        // Here niv is added and not multiplied: 2 plus three steps of 1 is 5. The fruit_id is an
        // identity, so its rate of 20000 is ignored.
        var invocation = """{"num": 17, "fruit_id": 8, "niv": 2, "upgrade": {"niv": 1, "fruit_id": 20000}}""";
        Assert.Equal([(2, 8), (5, 8)], new[] { 1, 4 }.Select(level => (PouvoirInvocation)Power(invocation, level))
            .Select(p => (p.niv, p.fruit_id)));

        Assert.Equal(4, ((PouvoirPoison)Power("""{"num": 3, "pv_pourcif_sec": 4}""", 3)).pv_pourcif);
        Assert.Throws<MyException>(() => Power("""{"num": 999}""", 1));
    }

    [Fact]
    public void Levels_outside_the_tables_take_the_nearest()
    {
        SetRules("""{"no_fruit": 1, "etage": "ciel", "degat_etage": "non"}""");

        Assert.Equal((1, 4, 400), (GetNiveauByNum(-3).num, GetNiveauByNum(50).num, GetNiveauByNum(50).xp));
        // Level 3 lies inside the table but is missing from it. Only numbers beyond the ends are
        // moved to the nearest level.
        Assert.Throws<MyException>(() => GetNiveauByNum(3));
        Assert.Equal((1, 3, 3), (GetInfoUpgradeCarte(0).niv, GetInfoUpgradeCarte(50).niv, niv_max_fruit));
        // The lowest level is the first whose entry names the rarity: common cards at 2, rare ones
        // at 3. Legendary ones appear nowhere and give 0.
        Assert.Equal(
            (2, 3, 0), (GetNivMinParRarete(TypeCarte.COMMON), GetNivMinParRarete(TypeCarte.RARE), GetNivMinParRarete(TypeCarte.LEGENDARY)));
    }

    /// <summary>
    /// Neither SetRules nor LogIn is called, so each getter meets empty tables and must answer with
    /// a default instead of throwing.
    /// </summary>
    [Fact]
    public void Without_rules_there_are_defaults()
    {
        Assert.Equal((0, 0, 0), (GetPrixDeblocagePot(500), ParamsBoutique.CombienDeGemsPourDesFleurs(500), GetQuantSpawn(1)));
        Assert.Equal((1, 0, 0), (GetNiveauByNum(7).num, GetInfoUpgradeCarte(7).droplets, ParamsChampionnat.GetCoupesAreneChampion(3)));
        Assert.Equal((0, 0), (GetInfoPot(3, TypePot.GOLDEN_POT).nbCartes, GetTempsOuverturePot(4)));
    }
}
