/*
 * Checks the island's prices, yields and limits against a small set of rules, which With lays over
 * the empty ones from JSON. The rules are shared by the tests; With returns changed rules and
 * leaves these as they are. The last test covers how large amounts are shortened for display.
 */
using System.Globalization;

namespace Pellomar.Tests.Common;

public sealed class IslandRulesTests
{
    private static readonly IslandRules rules = IslandRules.Empty.With(Map("""
        {"production": {"multiplicateur_de_gain": 1.1, "multiplicateur_de_cout": 1.5, "multiplicateur_paliers": {"3": 2},
                        "params_unites": [[{"production_initiale": 10, "cout_upgrade_initial": 100}, 7], "no list"]},
         "depense": {"multiplicateur_de_cout": 1.15, "prix_initiaux": [500, 1000, 200]},
         "caserne": {"ecart_initial": 20, "multiplicateur_de_reduction": 0.9, "paliers_elixirs": {"0": 10, "3": 14}},
         "chateau": {"cout_upgrade": [5, 50, 500]}}
        """));

    /// <summary>
    /// The cost is 100 × 1.5^level, so level 3 gives 337.5, rounded to 338. The yield starts at
    /// level 1 with 10 and grows by 1.1 a level; at level 3 the milestone doubles 12.1 to 24.2,
    /// shown as 24. After the last milestone, the next is int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 0, 0, 3)]
    [InlineData(1, 150, 10, 0, 3)]
    [InlineData(2, 225, 11, 0, 3)]
    [InlineData(3, 338, 24, 1, int.MaxValue)]
    [InlineData(5000, 9.9e67, 9.9e67, 1, int.MaxValue)]
    public void A_worker_grows_by_level_and_milestone_up_to_the_cap(int level, double cost, double yield, int milestones, int next)
    {
        var worker = rules.Production.GetUnit(0, 0);

        Assert.Equal(cost, rules.Production.CoutUpgrade(worker, level));
        Assert.Equal((yield, milestones), rules.Production.GetOutput(worker, level));
        Assert.Equal(next, rules.Production.GetInfoMulitplicateurs(level).Next);
    }

    [Fact]
    public void Buildings_round_down_from_single_precision_and_stay_within_their_tables()
    {
        // 1000 × 1.15² is 1322.5, rounded down. Below, 0.9 in single precision is slightly too
        // small, so 20 × 0.9 stays under 18 and gives 17. Past the end of the castle's table its
        // last price, 500, holds.
        Assert.Equal(1322, IleCaserne.GetCoutUpgrade(rules.Costs, 2));
        Assert.Equal([(20, 12), (17, 14), (16, 15)], Enumerable.Range(0, 3).Select(level =>
            ((int)rules.Barracks.GetEcartRenforts(level), rules.Barracks.GetPlaceCount(level))));
        Assert.Equal([0, 5, 50, 500, 500], Enumerable.Range(0, 5).Select(rules.Castle.GetCoutUpgrade));
        Assert.Equal((0, 0), (IslandRules.Empty.Barracks.GetPlaceCount(1), IslandRules.Empty.Castle.GetCoutUpgrade(1)));
    }

    /// <summary>
    /// Each number is a fighter and also its price, and level 0 allows 10. A third 4 would make 12,
    /// so its place becomes -1. A 12 is too dear by itself, yet the 3 behind it still fits.
    /// </summary>
    [Theory]
    [InlineData(new[] { 4, 4, 4 }, new[] { 4, 4, -1 })]
    [InlineData(new[] { 12, 3 }, new[] { -1, 3, -1 })]
    public void The_barracks_keep_in_order_those_whom_the_budget_covers(int[] placed, int[] kept) =>
        Assert.Equal([.. kept, .. Enumerable.Repeat(-1, 9)], rules.Barracks.FitToLevel(placed, level: 0, nectar: fighter => fighter));

    [Fact]
    public void A_part_of_the_rules_is_replaced_whole_and_the_others_stay()
    {
        var changed = rules.With(Map("""{"caserne": {"ecart_initial": 30}}"""));

        // The new "caserne" names no elixirs, so level 5 gives 0 and not the old 14.
        Assert.Equal((30, 0), (changed.Barracks.ecart_initial, changed.Barracks.GetInfoElixir(5).Value));
        Assert.Equal(1322, IleCaserne.GetCoutUpgrade(changed.Costs, 2));
        Assert.Equal((24, 1), changed.Production.GetOutput(changed.Production.GetUnit(0, 0), 3));
        // The 7 in the JSON is no unit, so its place stays, but empty.
        Assert.Equal([null], changed.Production.GetPlaces(0).Skip(1));
    }

    /// <summary>
    /// A scale stands for a factor of 1e15: 2.5e18 is 2500 at scale 1, hence 2.5K. Scale 3 is the
    /// last, so 1e61 becomes 10000T there. Rounding does not move up a letter: 999,999 is 1000K.
    /// </summary>
    [Theory]
    [InlineData(999, -1, false, "999", 0)]
    [InlineData(1500, -1, false, "1.5K", 0)]
    [InlineData(1500, -1, true, "1.500K", 0)]
    [InlineData(12_345_678, -1, false, "12.35M", 0)]
    [InlineData(999_999, -1, false, "1000K", 0)]
    [InlineData(1e15, -1, false, "1", 1)]
    [InlineData(2.5e18, -1, false, "2.5K", 1)]
    [InlineData(1e61, -1, false, "10000T", 3)]
    [InlineData(5e14, 1, false, "0.5", 1)]
    public void An_amount_keeps_four_digits(double amount, int forced, bool zeros, string text, int scale)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Assert.Equal((text, scale), IleAuxChampisExtensions.AffichageStock(amount, forced, zeros));
    }

    private static JsonMap Map(string json) => (JsonMap)Json.Parse(json)!;
}
