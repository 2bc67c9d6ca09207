/*
 * Searches the source code for picture names and checks that each can be loaded, and that a named
 * part of a picture keeps its own area and pivot.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Pellomar.Tests.Engine;

public partial class PicturesTests
{
    /// <summary>
    /// Interpolated strings are passed over, by the lookbehind and the ban on braces, since their
    /// names are known only at run time.
    /// </summary>
    [GeneratedRegex("""(?<!\$)"(?<name>[a-z]+/[^"\\{}]*[a-z0-9])["]""")]
    private static partial Regex Quoted { get; }

    [Fact]
    public void Every_picture_that_the_code_names_exists()
    {
        var folders = Directory.GetDirectories(Pictures.Folder).Select(Path.GetFileName).ToHashSet();
        var missing = Directory.EnumerateFiles(Source(), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Quoted.Matches(File.ReadAllText(file))
            .Select(match => (File: Path.GetFileName(file), Name: match.Groups["name"].Value)))
            .Where(named => folders.Contains(named.Name[..named.Name.IndexOf('/')]) && Pictures.Get(named.Name).IsMissing);

        Assert.Empty(missing);
    }

    [Fact]
    public void A_part_has_its_own_box_and_pivot_in_the_drawing()
    {
        var (whole, part) = (Pictures.Get("fruits/03"), Pictures.Get("fruits/03#face"));

        Assert.True(whole.Area.Contains(part.Area) && part.Area.Width < whole.Area.Width / 2);
        Assert.True(part.Area.Contains(part.Pivot));
    }

    /// <summary>
    /// The compiler fills in this path, so the sources must still lie where the tests were built.
    /// </summary>
    private static string Source([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "..", "..", "src");
}
