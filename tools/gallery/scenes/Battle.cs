using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Match.Session;

namespace Pellomar.Gallery.Scenes;

/// <summary>The battlefield without hand and display.</summary>
public static class Battle
{
    /// <summary>Bot against bot.</summary>
    [ShownAt(30)]
    public static SceneObject Bots() => Match(isIA: true);

    /// <summary>The arena of the next players up, in the evening.</summary>
    [ShownAt(36)]
    public static SceneObject Evening() => Match(isIA: true, arene: 2);

    /// <summary>Every kind of fighter comes from both sides, wave after wave.</summary>
    [ShownAt(12)]
    public static SceneObject Parade() => Match(isIA: false, static () => new Vagues());

    /// <summary>One fighter after the other shows all it does, and how it dies.</summary>
    [ShownAt(12)]
    public static SceneObject Inspection() => Match(isIA: false, static () => new Review(Review.Fighters));

    /// <summary>Everything that cards and powers send over the field, one after the other: for one side, then for the other.</summary>
    [ShownAt(10)]
    public static SceneObject Powers() => Match(isIA: false, static () => new Pouvoirs());

    /// <summary>Walls in the way of both sides, and the mark over the towers that have to fall.</summary>
    public static SceneObject Walls() => Match(isIA: false, static () => new Murs());

    /// <summary>The queen heals her hurt friends.</summary>
    [ShownAt(14)]
    public static SceneObject Rainbow() => Match(isIA: false, static () => new Soins());

    internal static SceneObject Match(bool isIA, Func<Component>? plus = null, int arene = 1)
    {
        TestServer.Current.LogIn();
        Costumier.EstLa = true;
        var bots = Donnees.Lire<JsonList>("bots").Cast<JsonMap>().Where(bot => bot.GetInt("arene") == arene).ToList();
        PartieSansFenetre.Preparer(bots[0], bots[1]);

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
                var fiche = Game.Match.Units.Fruits.Fiches[i % Game.Match.Units.Fruits.Fiches.Count];
                foreach (var joueur in new[] { true, false })
                    foreach (var etage in new[] { Floor.up, Floor.bottom })
                        MultiplayerEventsManager.SendPopFruit(
                            fiche.Num, delaiSpawn: 1, lev: 3, fromspell: -1, joueur, posx: 200 + i % 3 * 150, floor: etage);
                yield return Wait.For(2.5f);
            }
        }
    }

    private sealed class Soins : Component
    {
        protected override void OnStart() => Run(Venir());

        private static IEnumerator<Wait> Venir()
        {
            yield return Wait.For(0.5f);
            while (!PartieController.ReineSortieJ1)
            {
                ControllerCombat.UnitsJ1.Find(static ia => ia.IsTower)?.Die();
                yield return Wait.For(1.5f);
            }

            while (true)
            {
                MultiplayerEventsManager.SendPopFruit(
                    FruitNom.Grombsteque, delaiSpawn: 0.1f, lev: 3, fromspell: -1, joueur_local: true, posx: 350);
                yield return Wait.For(1);
                ControllerCombat.UnitsJ1[^1].Hit(500);
                yield return Wait.For(8);
            }
        }
    }

    private sealed class Murs : Component
    {
        protected override void OnStart() => Run(Venir());

        private static IEnumerator<Wait> Venir()
        {
            yield return Wait.For(1);
            MapController.CallObjectif();
            while (true)
            {
                foreach (var joueur in new[] { true, false })
                {
                    ControllerCombat.InstanciationWall(joueur, 0.5f, fromspell: true, 3, 1500, 0, 0, joueur ? Floor.bottom : Floor.up);
                    foreach (var num in new[] { 3, 2, 1 })
                        MultiplayerEventsManager.SendPopFruit(
                            num, delaiSpawn: 0.5f, lev: 3, fromspell: -1, !joueur, posx: 350, floor: joueur ? Floor.bottom : Floor.up);
                }

                yield return Wait.For(20);
            }
        }
    }

    private sealed class Pouvoirs : Component
    {
        protected override void OnStart() => Run(Venir());

        private static IEnumerator<Wait> Venir()
        {
            yield return Wait.For(1);
            for (var joueur = true; ; joueur = !joueur)
                foreach (var num in new[] { 53, 54, 55, 56, 57, 1, 7, 61, 64, 66, 62 })
                {
                    MultiplayerEventsManager.SendPopFruit(13, delaiSpawn: 1, lev: 3, fromspell: -1, !joueur, posx: 500);
                    if (num == 61) ControllerCombat.CreeMonMineur(joueur, [25, 40, 55, 100], Floor.bottom, 1);
                    else if (num < 10) ControllerCombat.CreeMonAbsInvoc(joueur, 3, 100, -1, num, Floor.bottom);
                    else MultiplayerEventsManager.SendPopFruit(
                        num, delaiSpawn: 0.5f, lev: 3, fromspell: -1, joueur, posx: num > 57 ? 400 : 900);
                    yield return Wait.For(5);
                    ControllerCombat.KillThemAll();
                }
        }
    }
}
