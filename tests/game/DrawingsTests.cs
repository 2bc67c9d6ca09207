/*
 * Checks the SVG drawings against what animation and rendering ask of them: the parts of each
 * fighter must exist and turn around a point within their own area, and each url(#...) must lead
 * to an id in the same file.
 */
using System.Text.RegularExpressions;

namespace Pellomar.Tests.Game;

/// <summary>The files of assets/art, as the shared motions need them.</summary>
public sealed partial class DrawingsTests
{
    [Fact]
    public void Every_fighter_has_limbs_that_turn_around_a_point_of_their_own()
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Pictures.Folder, "fruits"), "*.svg"))
        {
            var name = "fruits/" + Path.GetFileNameWithoutExtension(file);
            // Walls and mines stand and lie where they are.
            string[] parts = name is "fruits/00" or "fruits/61"
                ? ["body", "face"]
                : ["leg-back", "leg-front", "arm-back", "body", "face", "arm-front"];
            // Asks for one part at a time, by a name such as "fruits/00#body".
            foreach (var part in parts.Select(part => Pictures.Get($"{name}#{part}")))
                Assert.True(!part.IsMissing && part.Area.Contains(part.Pivot), $"{part.Name}: {part.Pivot} in {part.Area}");
        }
    }

    [Fact]
    public void Every_colour_that_a_drawing_leans_on_is_in_it()
    {
        foreach (var file in Directory.EnumerateFiles(Pictures.Folder, "*.svg", SearchOption.AllDirectories))
        {
            var text = File.ReadAllText(file);
            // A plain text search: url(#a) needs id="a" in double quotes with a space before it,
            // so an attribute that merely ends in id does not count.
            Assert.All(Reference().Matches(text), reference => Assert.Contains($" id=\"{reference.Groups[1].Value}\"", text));
        }
    }

    [GeneratedRegex(@"url\(#([^)]+)\)")]
    private static partial Regex Reference();
}
