using Pellomar.App;
using Pellomar.Game;

StylesTexte.Enregistrer();
ScenesDuJeu.Enregistrer();
return new SceneProgram("Pellomar", ScenesDuJeu.Depart)
{
    OnlyOnce = true,
    Tools = [RulesCommand.Create(), MatchCommand.Create(), TripsCommand.Create()],
}.Run(args);
