using Pellomar.Engine;
using Pellomar.Game;

namespace Pellomar.Gallery.Scenes;

/// <summary>The battlefield without hand and display.</summary>
public static class Battle
{
    /// <summary>Bot against bot.</summary>
    public static SceneObject Bots() => Match(isIA: true);

    /// <summary>Every kind of fighter comes from both sides, wave after wave.</summary>
    public static SceneObject Parade() => Match(isIA: false, static () => new Vagues());

    private static SceneObject Match(bool isIA, Func<Component>? plus = null)
    {
        ReponseLocale.Demander(ParamServeur.ActionsServeur.INIT);
        ReponseLocale.Demander(ParamServeur.ActionsServeur.LOGIN);
        Costumier.Ouvrir();
        var bots = ProgresLocal.Donnees<JsonList>("bots");
        PartieSansFenetre.Preparer((JsonMap)bots[0]!, (JsonMap)bots[1]!);

        ControllerCombat.BotDesDeuxCotes = isIA;
        var terrain = TerrainDeJeu.Creer();
        terrain.Add(new Depart(isIA));
        if (plus is not null) terrain.Add(plus());
        return terrain;
    }

    private sealed class Depart(bool isIA) : Component
    {
        protected override void OnSceneReady()
        {
            MultiplayerEventsManager.StartPartie(0);
            PartieController.isIA = isIA;
        }
    }

    private sealed class Vagues : Component
    {
        protected override void OnStart() => Run(Venir());

        private static IEnumerator<Wait> Venir()
        {
            yield return Wait.For(1);
            for (var i = 0; ; i++)
            {
                var fiche = Game.Fruits.Fiches[i % Game.Fruits.Fiches.Count];
                foreach (var joueur in new[] { true, false })
                    foreach (var etage in new[] { Floor.up, Floor.bottom })
                        MultiplayerEventsManager.SendPopFruit(fiche.Num, 1, 3, -1, joueur, 0, 200 + i % 3 * 150, -1, -1, false, etage, null, -1, 0);
                yield return Wait.For(2.5f);
            }
        }
    }
}
