using Pellomar.App;
using Pellomar.Game.Shell;

// Before any wiring: a referee has none of the screens.
if (args is [RefereeCommand.Name]) return RefereeCommand.Run();

Wiring.Install();
return new SceneProgram("Pellomar", GameScenes.Start) { OnlyOnce = true, HasServer = true, Tools = [new ServeCommand()] }.Run(args);
