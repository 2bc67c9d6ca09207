using Pellomar.App;
using Pellomar.Game.Shell;

Wiring.Install();
return new SceneProgram("Pellomar", ScenesDuJeu.Depart) { OnlyOnce = true }.Run(args);
