/*
 * Checks that a mistake in the game's numbers is refused with a message that leads to it. Each
 * case of the theory writes a spoilt copy of matches.json into the test's data folder and reads it
 * strictly. The second test spoils the shared rules in memory and expects the constructor of Rules
 * to name the file and section.
 */
using Pellomar.Server;
using Pellomar.Tests.Game;

namespace Pellomar.Tests.Server;

public sealed class RulesTests : FreshModels
{
    [Theory]
    [InlineData("most_matches", "most_match", "line 2, at pairing.most_match.")]
    [InlineData(", \"most_matches\": 20", "", "line 2, at pairing: it lacks 'most_matches'.")]
    [InlineData("\"most_matches\": 20", "\"most_matches\": \"20\"", "line 2, at pairing.most_matches.")]
    [InlineData("\"most_matches\"", "\"most_matches\": 9, \"most_matches\"", "line 2, at pairing.most_matches.")]
    [InlineData("\"most_matches\": 20", "\"most_matches\": 0", "line 2, at pairing.most_matches: it must be from 1 to 65535.")]
    [InlineData("[20, 30,", "[20, -1,", "line 4, at cups.loss_percent_by_arena: it must be from 0 to 1000.")]
    [InlineData("\"most\": 40", "\"most\": 19", "line 4, at cups.most: it must be from 20 to 1000.")]
    [InlineData("\"bonus_gems\": 5", "\"bonus_gem\": 5", "line 5, at victory.bonus_gem.")]
    [InlineData("matches\": 20 },", "matches\": 20 }", "line 3.")]
    [InlineData(null, "", "line 1.")]
    public void A_typing_mistake_in_a_file_of_numbers_is_refused_by_its_place(string? text, string mistake, string place)
    {
        var matches = File.ReadAllText(Path.Combine(GameData.Assets, "data", "server", "matches.json"));
        var file = DataFolder.File("matches.json");
        // The text must stand in matches.json exactly as quoted, spaces included, or Replace
        // changes nothing and no error is thrown. A null text makes mistake the whole file, here
        // an empty one.
        File.WriteAllText(file, text is null ? mistake : matches.Replace(text, mistake, StringComparison.Ordinal));

        var error = Assert.Throws<DataFileException>(() =>
            GameData.Read(Path.ChangeExtension(file, null), json => Documents.ReadStrictly(json, typeof(MatchNumbers))));

        Assert.Equal($"{file} stops making sense in {place}", error.Message);
    }

    [Fact]
    public void A_mistake_in_the_rules_that_the_game_shares_names_their_file()
    {
        var sections = GameData.ReadRules();
        var arena = sections.GetDictionary("arene_et_club").GetRecords("arene", known => known)![3];
        // The middle character is a capital letter O, so the value is not a number.
        arena["coupes_requises"] = "4O0";

        var error = Assert.Throws<DataFileException>(() => new Rules(sections));

        Assert.StartsWith("param/arene_et_club.json stops making sense in 'arene'", error.Message);
    }
}
