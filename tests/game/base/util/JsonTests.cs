/*
 * Checks the lenient getters of the JSON reader, the reading of a link's query string and a text
 * scrambler that must undo itself. Map wraps a piece of raw JSON under the key "a", and the tests
 * then ask a getter for that key. xUnit builds a new instance for every case, so the constructor
 * sets a German culture first and Dispose puts the earlier one back afterwards.
 */
using System.Globalization;
using Pellomar.Game.Util;

namespace Pellomar.Tests.Game.Base.Util;

public sealed class JsonTests : IDisposable
{
    private readonly CultureInfo before = CultureInfo.CurrentCulture;

    // Where "2.7" would be 27.
    public JsonTests() => CultureInfo.CurrentCulture = new("de-DE");

    public void Dispose() => CultureInfo.CurrentCulture = before;

    private static JsonMap Map(string value) => (JsonMap)Json.Parse($$"""{"a": {{value}}}""")!;

    /// <summary>
    /// An empty text gives the default, -1, but a JSON null gives 0. Bare numbers round, with
    /// halves going to the even neighbour (12.5 to 12, 13.5 to 14), while a number inside a text is
    /// cut off: "2.7" gives 2.
    /// </summary>
    [Theory]
    [InlineData("12", 12)]
    [InlineData("\" 7 \"", 7)]
    [InlineData("\"\"", -1)]
    [InlineData("null", 0)]
    [InlineData("12.5", 12)]
    [InlineData("13.5", 14)]
    [InlineData("2.7", 3)]
    [InlineData("\"2.7\"", 2)]
    [InlineData("1e3", 1000)]
    [InlineData("true", 1)]
    public void Whole_numbers_are_read_from_whatever_comes(string value, int expected) => Assert.Equal(expected, Map(value).GetInt("a", -1));

    [Theory]
    [InlineData("\"abc\"", typeof(FormatException))]
    [InlineData("[1]", typeof(InvalidCastException))]
    [InlineData("3000000000", typeof(OverflowException))]
    [InlineData("\"3000000000\"", typeof(OverflowException))]
    public void What_is_no_whole_number_is_refused(string value, Type error) =>
        Assert.IsType(error, Record.Exception(() => Map(value).GetInt("a")));

    [Fact]
    public void Half_an_emoji_is_read_as_a_replacement_character()
    {
        var texts = Json.TryParse("""["a\ud83d", "\ude00\ud83d\ude00", "\\ud83d", """ + "\"raw\ud83d\"]");

        Assert.Equal(["a\ufffd", "\ufffd😀", @"\ud83d", "raw\ufffd"], (JsonList)texts!);
    }

    [Fact]
    public void Texts_and_truths_follow_their_own_rules()
    {
        // 9007199254740993 is 2^53 + 1, which a double cannot hold, so the digits must not pass
        // through one.
        Assert.Equal(("2.5", "9007199254740993"), (Map("2.5").GetString("a"), Map("9007199254740993").GetString("a")));
        // A null that is present gives an empty text; the default is for a missing key or, below,
        // a value that is no text.
        Assert.Equal("", Map("null").GetString("a", "x"));
        Assert.Equal("x", Map("1").GetString("b", "x"));
        Assert.Equal("x", TypeFromServer.GetString(12L, "x"));
        Assert.Equal(2.7f, Map("\"2.7\"").GetFloat("a"));
        Assert.True(Map("\"true\"").GetBool("a") && Map("0.5").GetBool("a") && !Map("null").GetBool("a", true));
        Assert.Throws<FormatException>(() => Map("\"1\"").GetBool("a"));
        Assert.Equal([null, "a"], Map("""[1, "a"]""").GetList("a").GetListString()!);
    }

    [Fact]
    public void A_path_that_leads_nowhere_gives_the_default()
    {
        var map = Map("""{"b": {"c": "5"}, "l": [1], "n": null}""");

        Assert.Equal(5, map.GetInt(-1, "a", "b", "c"));
        Assert.All(new[] { "l", "n", "x" }, key => Assert.Equal(-1, map.GetInt(-1, "a", key, "c")));
        Assert.Equal(-1, ((JsonMap?)null).GetInt(-1, "a"));
    }

    [Fact]
    public void A_map_of_numbers_refuses_the_same_number_twice()
    {
        Assert.Equal(new() { [1] = 5, [2] = 8 }, Map("""{"1": "5", "2": 7.5}""").GetDictionaryIntInt("a"));
        // "1" and "01" are different JSON keys but the same integer, so the second one throws
        // instead of overwriting the first.
        Assert.Throws<ArgumentException>(() => Map("""{"1": 1, "01": 2}""").GetDictionaryIntInt("a"));
    }

    [Fact]
    public void A_deep_link_tells_its_parameters() =>
        Assert.Equal(
            new() { ["club"] = "12", ["from"] = "ab.c" },
            new Uri("pellomar://jeu/rejoindre?club=12&vide=&from=ab.c").ParseQueryString());

    [Fact]
    public void The_scrambler_gives_back_any_text()
    {
        const string text = "{\"nom\": \"Zoé\", \"prix\": \"3 €\"}\n日本!|!";
        var key = Vigenere.GetHashString(text);

        var scrambled = Vigenere.CrypteVigenere(text, key, false);

        Assert.Matches("^[0-9A-F]{64}$", key);
        Assert.DoesNotContain("nom", scrambled);
        Assert.Equal(text, Vigenere.DecrypteVigenere(scrambled, key, false));
        Assert.Equal("bc{", Vigenere.CrypteVigenere("ab{", "€", true));
    }
}
