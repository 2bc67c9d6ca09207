/*
 * Runs the benchmarks from the command line and writes their figures to the console. There is one
 * subcommand for each part, and without any of them PrintAll runs the whole set. The program is
 * also its own child: the start benchmark launches it again with --start, which is handled before
 * anything else. The Print functions get their numbers from the measuring classes and only format
 * them.
 */
using System.CommandLine;
using System.Globalization;
using Pellomar.App;
using Pellomar.Bench;

// Comes before the wiring because the child is what gets timed: the game installs the wiring
// itself, and the empty window must not pay for it.
if (args is ["--start", .. var what]) return Start.Show(what);

Wiring.Install();
Log.ToConsole = false;

var scenes = new Argument<string[]>("SCENES") { Description = "scenes of the gallery; without any, all of them" };
var sheets = new Command("sheets", "frames dropped when each sheet first opens, and memory allocated once it is at rest") { scenes };
sheets.SetAction(options => PrintSheets(options.GetValue(scenes)!, oneByOne: true));

var root = new RootCommand("How fast Pellomar is, each thing beside something known. Without a command, all of it: that takes minutes.")
{
    Part("start", "the launch of the game, against an empty window", PrintStart),
    Part("list", "scrolling a long list, against a short one", PrintList),
    Part("server", "requests that change a player, against bare commits", PrintServer),
    Part("clans", "searching among many clans, against few", PrintClans),
    sheets,
};
root.SetAction(_ => PrintAll());
return root.Parse(args).Invoke();

static Command Part(string name, string description, Action print)
{
    var command = new Command(name, description);
    command.SetAction(_ => print());
    return command;
}

static void PrintAll()
{
    // These come first: an opening is only a first one in a process that has run nothing yet.
    PrintSheets([], oneByOne: false);

    // The block closes this window before PrintStart launches programs with windows of their own.
    using (var ground = new Ground())
    {
        PrintRatio("sprites.ratio", Sprites.Ratios(ground));
        Print("still.bytes", Still.Bytes(ground));
        var (update, draw, bytes) = Battle.Measure(ground);
        Print("battle.update.ms", update);
        Print("battle.draw.ms", draw);
        Print("battle.bytes", bytes);
        PrintRatio("home.ratio", Home.Ratios(ground));
        PrintRatio("list.ratio", Lists.Ratios(ground));
    }

    PrintStart();
    PrintServer();
    PrintClans();
}

static void Print(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###}"));

// Prints the median and the two quartiles, which are far apart on a busy machine.
static void PrintRatio(string name, List<double> ratios)
{
    // Must come before the quartiles: Median sorts the list in place, and they are read by index.
    // With 31 ratios these are the elements 15, 7 and 23. An empty list would throw.
    var middle = Ground.Median(ratios);
    var (low, high) = (ratios[ratios.Count / 4], ratios[ratios.Count * 3 / 4]);
    Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {middle:0.###} ({low:0.###} to {high:0.###})"));
}

static void PrintStart() => PrintRatio("start.ratio", Start.Ratios());

static void PrintClans() => PrintRatio("clans.ratio", ClanSearches.Ratios());

static void PrintList()
{
    using var alone = new Ground();
    PrintRatio("list.ratio", Lists.Ratios(alone));
}

static void PrintServer()
{
    // Here the bare commits are divided by the requests, so a higher ratio is better, while in the
    // other ratios a higher one means slower.
    PrintRatio("server.ratio", Requests.Ratios(players: 8));
    PrintRatio("server.alone.ratio", Requests.Ratios(players: 1));
}

static void PrintSheets(string[] scenes, bool oneByOne)
{
    var sheets = Sheets.Measure(scenes);
    if (oneByOne) sheets.ForEach(Console.WriteLine);
    // The worst scene counts for each figure, and the two may come from different scenes.
    Print("sheet.bytes", sheets.Max(sheet => sheet.Bytes));
    Print("sheet.dropped", sheets.Max(sheet => sheet.Dropped));
}
