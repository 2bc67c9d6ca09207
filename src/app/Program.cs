using Pellomar.App;
using Pellomar.Engine;

Scenes.Register("vide", () => new("vide"));
return Launch.Run(args, "Pellomar", firstScene: "vide", RulesCommand.Create());
