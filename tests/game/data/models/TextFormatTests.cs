/*
 * Checks the helpers that write durations and replace characters. The constructor loads a language
 * document whose first four texts are the units, because the duration helpers take their units
 * from the loaded texts.
 */
using System.Globalization;
using Pellomar.Game.Models;

namespace Pellomar.Tests.Game.Data.Models;

public class TextFormatTests : FreshModels
{
    public TextFormatTests()
    {
        var units = new JsonMap { ["1"] = "j", ["2"] = "h", ["3"] = "min", ["4"] = "s" };
        // Empty texts pad the document, as one with too few entries is refused.
        for (var id = 5; id < 200; id++) units[id.ToString(CultureInfo.InvariantCulture)] = "";
        Assert.True(LocaleParser.FromJSON(Json.Write(units)));
    }

    /// <summary>
    /// 90061 is 1 day, 1 hour, 1 minute and 1 second. Units at zero are skipped, so 86405 gives "1j
    /// 5s". The timer ignores max and still counts 3661 as 61 minutes, but writes 5401 in hours.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "", "", "")]
    [InlineData(59, 2, "59s", "", "59s")]
    [InlineData(60, 2, "1min", "1min", "1min")]
    [InlineData(3661, 2, "1h 1min", "1h 1min", "61min 1s")]
    [InlineData(5401, 2, "1h 30min", "1h 30min", "1h 30min")]
    [InlineData(86405, 2, "1j 5s", "1j", "1j 5s")]
    [InlineData(90061, 4, "1j 1h 1min 1s", "1j 1h 1min", "1j 1h")]
    [InlineData(90061, 0, "", "", "1j 1h")]
    public void A_duration_shows_its_largest_units(int seconds, int max, string complete, string withoutSeconds, string timer) =>
        Assert.Equal(
            (complete, withoutSeconds, timer),
            (Texte.ToCoCTime(seconds, max), Texte.ToCoCTimeNoSec(seconds, max), Texte.ToTimeMinSec(seconds)));

    [Fact]
    public void The_last_replacement_serves_for_the_rest()
    {
        // "c" has no partner in the shorter list and takes its last entry, "y".
        Assert.Equal("xyy", Texte.Replace("abc", ["a", "b", "c"], ["x", "y"]));
        Assert.Equal("\"a\" \"b\" 'c' 'd'", Texte.ReplaceSpecialApple("“a” «b» ‘c’ `d’"));
    }
}
