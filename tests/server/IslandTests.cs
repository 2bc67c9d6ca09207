/*
 * Plays the island of one player against the server's rules: growth of the stock, levels, refusals
 * and the greenhouse. A test sets up the island with Change, which goes past the rules, sends
 * requests with Ask and moves the server's clock with WaitFor. It then compares the reply, or the
 * state that Island reads anew. The constructor sends a Load first, so each test begins with a
 * loaded island.
 */
using Pellomar.Server;
using Pellomar.Tests.Game;
using static Pellomar.Common.IslandRequest;

namespace Pellomar.Tests.Server;

public sealed class IslandTests : FreshModels
{
    private const int hour = 3600;

    private readonly TestClient ann;

    public IslandTests()
    {
        ann = Server.NewClient();
        Ask(Load);
    }

    private IslandState Island => ann.Read(player => player.Part<IslandState>());

    /// <summary>
    /// An hour gives 600, and each booster adds another 600 in all: 3 * 600 + 600 = 2400 with one
    /// and 3000 with two. After 100 hours the stock has grown by 12 * 600 = 7200.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 600)]
    [InlineData(3, 1, 2400)]
    [InlineData(3, 2, 3000)] // The second lasts on where the first ends.
    [InlineData(100, 0, 7200)] // The cellar is full after twelve hours.
    public void The_stock_grows_with_time_and_boosters(int hours, int used, int grown)
    {
        // Two boosters in store are enough for the row that uses the most.
        Change(island => island.Boosters[0] = 2);
        var before = Island.Stock;
        for (var i = 0; i < used; i++) Ask(Boosters, """ "action_booster": 2, "num_booster": 0 """);

        WaitFor(hours * hour);

        Assert.Equal(before + grown, Ask(Load).GetDictionary("ile_au_champis").GetDouble("nb_piment"));
    }

    [Fact]
    public void A_save_gets_only_the_levels_that_the_true_stock_pays_for()
    {
        Change(island => island.Stock = 20);

        // The stock that the client claims is ignored. Of the 150 levels asked for, two are paid,
        // which leaves 20 - 6 - 7 = 7, too little for the next.
        Ask(Save, """ "nb_piments": 1e30, "last_maj": 1, "niv_caserne": 9, "niv_production": [[150, 5], [9], [], [4]] """);

        // Levels 2 and 3 cost 6 and 7, level 4 would cost 9; nobody is hired by a save.
        Assert.Equal((7, 1), (Island.Stock, Island.Barracks));
        Assert.Equal([3], Island.Workers.SelectMany(levels => levels).Where(level => level > 0));

        // Now the stock sets no bound. The barracks stop at 4 of the 9 asked for, and the worker
        // sent as level 1 keeps level 3: a save does not lower a level.
        Change(island => island.Stock = 1e12);
        Ask(Save, """ "niv_caserne": 9, "niv_production": [[1]] """);

        // The fifth level costs wands.
        Assert.Equal((4, 3), (Island.Barracks, Island.Workers[0][0]));
    }

    [Theory]
    [InlineData(Farm, """ "action_ferme": 1, "position": 0 """, "slot_casse")]
    [InlineData(Farm, """ "action_ferme": 3, "position": 1 """, "slot_achetable")]
    [InlineData(Farm, """ "action_ferme": 3, "position": 0 """, "pas_assez_de_piment")]
    [InlineData(Barracks, """ "action_caserne": 1 """, "pas_assez_de_piments")]
    [InlineData(Barracks, """ "action_caserne": 2, "liste_fruits": "1,2,-1,-1" """, "pas_assez_de_nectar")]
    [InlineData(Barracks, """ "action_caserne": 2, "liste_fruits": "4,-1,-1,-1" """, "carte_non_utilisable")]
    [InlineData(Barracks, """ "action_caserne": 2, "liste_fruits": "51,-1,-1,-1" """, "carte_non_utilisable")]
    [InlineData(Barracks, """ "action_caserne": 2, "liste_fruits": "1" """, "out_of_bound")]
    [InlineData(Production, """ "action_production": 1, "num_production": 0, "num_ouvrier": 2 """, "travailleur_max")]
    [InlineData(Production, """ "action_production": 1, "num_production": 1, "num_ouvrier": 0 """, "pas_assez_piment")]
    [InlineData(Training, """ "action_entrainement": 1, "position": 1, "no_fruit": 1 """, "slot_non_commandable")]
    [InlineData(Training, """ "action_entrainement": 1, "position": 0, "no_fruit": 51 """, "carte_non_entrainable")]
    [InlineData(Training, """ "action_entrainement": 1, "position": 0, "no_fruit": 1 """, "pas_assez_de_piments")]
    [InlineData(Training, """ "action_entrainement": 2, "position": 0 """, "pas_pret")]
    [InlineData(Castle, """ "action_chateau": 1 """, "pas_assez_de_piment")]
    [InlineData(Boosters, """ "action_booster": 1, "num_booster": 3 """, "pas_assez_de_gem")]
    [InlineData(Boosters, """ "action_booster": 2, "num_booster": 3 """, "pas_de_booster")]
    public void What_the_rules_forbid_gets_its_word_and_changes_nothing(IslandRequest requestKind, string fields, string word)
    {
        // Compares the whole island as text, with gems and wands beside it, so a refusal that
        // still charged something would show. The clock is not moved in between, so growth cannot
        // make a difference.
        var before = State();

        Assert.Equal(word, Ask(requestKind, fields).GetString("status"));
        Assert.Equal(before, State());

        string State() => Documents.Write(Island) + ann.Read(player => (player.Gems, player.Wands));
    }

    [Fact]
    public void A_place_of_the_greenhouse_gives_each_pot_once_and_breaks_after_the_fifth()
    {
        Change(island => island.Stock = 5000);
        // Action 3 repairs the place, which is broken on a new island. Action 1 orders a pot and
        // action 2 opens it.
        Assert.Equal("OK", Pot(3));
        for (var i = 0; i < 5; i++)
        {
            // The calls run from left to right, and each depends on the one before: ordered,
            // refused as already ordered, refused as not ready. After twelve hours the pot opens
            // once; the second try finds no pot, or after the fifth round (i = 4) a broken place.
            Assert.Equal(["OK", "pot_non_commandable", "pot_non_ouvrable"], [Pot(1), Pot(1), Pot(2)]);
            WaitFor(12 * hour);
            Assert.Equal(["OK", i < 4 ? "pas_de_pot" : "slot_casse"], [Pot(2), Pot(2)]);
        }

        string Pot(int action) => Ask(Farm, $""" "action_ferme": {action}, "position": 0 """).GetString("status")!;
    }

    private void Change(Action<IslandState> change) => ann.Change(player => change(player.Part<IslandState>()));

    /// <summary>
    /// Puts the braces around the fields, so the rows above hold only what goes between them, and
    /// no fields at all are sent as {}.
    /// </summary>
    private JsonMap Ask(IslandRequest requestKind, string fields = "") => ann.Ask(Service.Island, requestKind, ("cr_datass", $"{{{fields}}}"));
}
