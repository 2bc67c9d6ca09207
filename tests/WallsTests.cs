/*
 * Guards the layering of the game by reading its source text: a file may mention namespaces of its
 * own storey or of those below. A second test checks that the modules' Reset rows cover the values
 * of ResetStep.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Pellomar.App;
using Pellomar.Game.Util;

namespace Pellomar.Tests;

public partial class WallsTests
{
    /// <summary>The storeys of the README, from the ground up.</summary>
    private static readonly string[][] storeys =
    [
        ["Util", "Audio"],
        ["Params", "Models"],
        ["Web", "Match.Net"],
        ["Match.Session", "Match.Fight", "Match.Units", "Match.Flow"],
        ["Ui", "Shell"],
        ["Match.Looks", "Match.Hud"],
        ["Home", "Island", "Match3", "Ancien"],
    ];

    /// <summary>
    /// A using static line also captures the type's name, which Storey accepts because it compares
    /// beginnings.
    /// </summary>
    [GeneratedRegex(@"^(using|using static|namespace) Pellomar\.Game\.([\w.]+);", RegexOptions.Multiline)]
    private static partial Regex Mention { get; }

    [Fact]
    public void No_room_of_the_game_uses_a_storey_above_its_own()
    {
        var files = Directory.GetFiles(Game(), "*.cs", SearchOption.AllDirectories);
        var upwards = files.SelectMany(file =>
        {
            var rooms = Mention.Matches(File.ReadAllText(file)).Select(found => found.Groups[2].Value).ToList();
            // The namespace comes after the using lines.
            return rooms.Where(room => Storey(room) > Storey(rooms[^1])).Select(room => $"{Path.GetFileName(file)} uses {room}");
        });

        Assert.NotEmpty(files);
        Assert.Empty(upwards);
    }

    [Fact]
    public void Every_step_of_the_reset_is_taken_by_some_room()
    {
        Wiring.Install();

        Assert.Empty(Enum.GetValues<ResetStep>().Except(GameModules.All.SelectMany(room => room.Reset).Select(row => row.Step)));
    }

    /// <summary>
    /// The dots make whole names match: Ui.Menu belongs to Ui, on storey 4, but Uix does not. An
    /// unknown name throws, so a new namespace needs its place in the table first.
    /// </summary>
    private static int Storey(string name) =>
        Array.FindIndex(storeys,
            rooms => rooms.Any(room => $"{name}.".StartsWith($"{room}.", StringComparison.Ordinal))) is >= 0 and var found
            ? found
            : throw new InvalidOperationException($"{name} has no storey: give it one here and in the README.");

    /// <summary>
    /// The compiler fills in this source file's path, so the folder is found relative to it.
    /// </summary>
    private static string Game([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "..", "src", "game");
}
