using Pellomar.App;
using Pellomar.Engine;
using Pellomar.Game;

StylesTexte.Enregistrer();
Scenes.Register("vide", () => new("vide"));
return Launch.Run(args, "Pellomar", firstScene: "vide", RulesCommand.Create());
