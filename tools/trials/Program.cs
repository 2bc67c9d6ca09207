/*
 * Installs the wiring, gathers the trial commands under one root, and runs the one named by the
 * arguments; its result becomes the exit code of the process.
 */
using System.CommandLine;
using Pellomar.App;
using Pellomar.Trials;

Wiring.Install();
var root = new RootCommand("Long runs of Pellomar without a player")
{
    RulesCommand.Create(),
    MatchCommand.Create(),
    BlindCommand.Create(),
    SoundsCommand.Create(),
    OnlineCommand.Create(),
    LoadCommand.Create(),
    TourCommand.Create(),
    MonkeyCommand.Create(),
    TripsCommand.Create(),
    CareerCommand.Create(),
    ScenesCommand.Create(),
    WindowCommand.Create(),
    KillsCommand.Create(),
    VictimCommand.Create(),
    ExitsCommand.Create(),
    PlayerCommand.Create(),
    GarbageCommand.Create(),
    FloodCommand.Create(),
};
return root.Parse(args).Invoke();
