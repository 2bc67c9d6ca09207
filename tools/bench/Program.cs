using System.Globalization;
using Pellomar.App;
using Pellomar.Bench;

if (args is ["--start", .. var what]) return Start.Show(what);

Wiring.Install();

if (args is ["server"])
{
    PrintServer();
    return 0;
}

if (args is ["clans"])
{
    Print("clans.ratio", ClanSearches.Ratio());
    return 0;
}

if (args is ["start"])
{
    Print("start.ratio", Start.Ratio());
    return 0;
}

if (args is ["list"])
{
    using var alone = new Ground();
    Print("list.ratio", Lists.Ratio(alone));
    return 0;
}

if (args is ["sheets", .. var scenes])
{
    PrintSheets(scenes, oneByOne: true);
    return 0;
}

// First, for nothing is to have run before a first opening.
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

Print("start.ratio", Start.Ratio());
Print("login.ms", Login.Milliseconds());
PrintServer();
Print("clans.ratio", ClanSearches.Ratio());
return 0;

static void Print(string name, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###}"));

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
