using Pellomar.App;
using Pellomar.Engine;
using Pellomar.Game;

StylesTexte.Enregistrer();
Scenes.Register("vide", () => new("vide"));
return new SceneProgram("Pellomar", firstScene: "vide") { OnlyOnce = true, Tools = [RulesCommand.Create(), MatchCommand.Create()] }.Run(args);
