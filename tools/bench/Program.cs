using System.CommandLine;
using System.Globalization;
using Pellomar.App;
using Pellomar.Bench;

if (args is ["--start", .. var what]) return Start.Show(what);

Wiring.Install();

var scenes = new Argument<string[]>("SCENES") { Description = "scenes of the gallery; without any, all of them" };
var sheets = new Command("sheets", "the first opening of each sheet, and its rest") { scenes };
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

    using (var ground = new Ground())
    {
        Print("sprites.ratio", Sprites.Ratio(ground));
        var (update, draw) = Busy.Milliseconds(ground);
        Print("busy.update.ms", update);
        Print("busy.draw.ms", draw);
        Print("still.bytes", Still.Bytes(ground));
        (update, draw, var bytes) = Battle.Measure(ground);
        Print("battle.update.ms", update);
        Print("battle.draw.ms", draw);
        Print("battle.bytes", bytes);
        Print("home.ratio", Home.Ratio(ground));
        Print("list.ratio", Lists.Ratio(ground));
    }

    PrintStart();
    Print("login.ms", Login.Milliseconds());
    PrintServer();
    PrintClans();
}

static void Print(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###}"));

static void PrintStart() => Print("start.ratio", Start.Ratio());

static void PrintClans() => Print("clans.ratio", ClanSearches.Ratio());

static void PrintList()
{
    using var alone = new Ground();
    Print("list.ratio", Lists.Ratio(alone));
}

static void PrintServer()
{
    Print("server.ratio", Requests.Ratio(players: 8));
    Print("server.alone.ratio", Requests.Ratio(players: 1));
}

static void PrintSheets(string[] scenes, bool oneByOne)
{
    var sheets = Sheets.Measure(scenes);
    if (oneByOne) sheets.ForEach(Console.WriteLine);
    Print("sheet.bytes", sheets.Max(sheet => sheet.Bytes));
    Print("sheet.dropped", sheets.Max(sheet => sheet.Dropped));
}
