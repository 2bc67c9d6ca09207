using Pellomar.App;
using Pellomar.Game.Shell;

// Before any wiring: a referee has none of the screens.
if (args is [RefereeCommand.Name]) return RefereeCommand.Run();

Wiring.Install();
return new SceneProgram("Pellomar", GameScenes.Start)
{
    Description = "A card battle on two floors, alone against bots or with friends",
    IsSingleInstance = true,
    HasServer = true,
    Tools = [new ServeCommand()],
}.Run(args);
