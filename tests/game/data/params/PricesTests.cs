/*
 * Checks gem prices and table lookups against small tables that the tests load themselves, so the
 * expected numbers do not hang on the shipped settings. ParamsJeu and ParamsBoutique keep what
 * FromDictionary read in static state, which is why the table is loaded before the question is
 * asked. The price of a pot with its bonus needs no table, as its inputs are arguments.
 */
using Pellomar.Game.Params;

namespace Pellomar.Tests.Game.Data.Params;

public class PricesTests : FreshModels
{
    /// <summary>
    /// Prices fit a line between two rows, taken at whole minutes and rounded with halves to the
    /// even number: 30 minutes give 1 + 59 × 30 / 60 = 30.5, so 30; 62 minutes give 61.5, so 62.
    /// Past the last row the price stays 150, and zero or less costs nothing.
    /// </summary>
    [Theory]
    [InlineData(-70, 0)]
    [InlineData(0, 0)]
    [InlineData(59, 1)]
    [InlineData(30 * 60, 30)]
    [InlineData(61 * 60, 61)]
    [InlineData(62 * 60 + 59, 62)]
    [InlineData(179 * 60, 149)]
    [InlineData(10 * 3600, 150)]
    public void Opening_a_pot_now_costs_by_the_minute(int seconds, int gems)
    {
        ParamsJeu.FromDictionary(Map("""
            {"general": {"palier_minute": [{"minute": 0, "gem": 1}, {"minute": 60, "gem": 60}, {"minute": 180, "gem": 150}]}}
            """), FromServer: true);

        Assert.Equal(gems, ParamsJeu.GetPrixDeblocagePot(seconds));
    }

    /// <summary>
    /// Between packs the price follows their line, so 550 costs 45; below the first it goes on
    /// along that line, 10 - 50 × 70 / 900 ≈ 6. Above the last, that pack's rate holds: 1500 × 80 /
    /// 1000 = 120.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(50, 6)]
    [InlineData(100, 10)]
    [InlineData(550, 45)]
    [InlineData(1000, 80)]
    [InlineData(1500, 120)]
    public void Missing_droplets_cost_like_the_nearest_packs(int flowers, int gems)
    {
        ParamsBoutique.FromDictionary(Map("""
            {"version": 1, "pack_ACHAT": [], "pack_POT": [], "info_visuelle_promo": {},
             "pack_FLEUR": [{"droplets": 100, "gems": 10}, {"droplets": 1000, "gems": 80}]}
            """));

        Assert.Equal(gems, ParamsBoutique.CombienDeGemsPourDesFleurs(flowers));
    }

    /// <summary>
    /// The reduction comes off the sum, 16 + 5 - 2 = 19, but the dearer of the two is the floor: 1
    /// + 5 - 2 = 4 is raised to 5.
    /// </summary>
    [Theory]
    [InlineData(16, 5, 19)]
    [InlineData(1, 5, 5)]
    [InlineData(6, 1, 6)]
    public void A_pot_and_a_bonus_together_cost_less_than_both_and_no_less_than_one(int pot, int bonus, int gems) =>
        Assert.Equal(gems, Prices.GetPotAndBonusPrice(pot, bonus, reduction: 2));

    [Fact]
    public void Pots_hold_ranges_or_single_numbers_and_nothing_beyond_their_rows()
    {
        // The first argument of GetInfoPot is an index into these lists. A plain 5 serves as both
        // minimum and maximum, absent lists count as 0, and so does an index past the end.
        ParamsJeu.FromDictionary(Map("""{"general": {"flowerpot": [{"droplets": [5, {"min": 6, "max": 8}], "fruit_tous": [3, 4], "mushroom": [0, 1]}]}}"""), FromServer: true);

        Assert.Equal(new(6, 8, 4, 0, 0, 1), ParamsJeu.GetInfoPot(1, TypePot.FREE_POT));
        Assert.Equal((5, 5), (ParamsJeu.GetInfoPot(0, TypePot.FREE_POT).dropletsMin, ParamsJeu.GetInfoPot(0, TypePot.FREE_POT).dropletsMax));
        Assert.Equal(new(0, 0, 0, 0, 0, 0), ParamsJeu.GetInfoPot(9, TypePot.FREE_POT));
    }

    /// <summary>
    /// Two arenas are defined, so 3 and 4 take the first and second tier, and 9 stays at the last.
    /// An arena without coupes_requises needs 0 cups.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 300)]
    [InlineData(3, 500)]
    [InlineData(4, 800)]
    [InlineData(9, 800)]
    public void Tiers_take_up_where_the_arenas_end(int arena, int cups)
    {
        ParamsJeu.FromDictionary(Map("""
            {"arene_et_club": {"arene": [{"num": 1}, {"num": 2, "coupes_requises": 300}],
                "param_championnat": {"paliers": [{"coupes": 500}, {"coupes": 800}]}}}
            """), FromServer: true);

        Assert.Equal(cups, ParamsChampionnat.GetCoupesAreneChampion(arena));
    }
}
