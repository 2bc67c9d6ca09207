/*
 * Builds its scenes around one battlefield. Match logs in, prepares a match between two bots of
 * the chosen arena and puts a MatchStart on the field, which starts the match once the scene is
 * ready. Where the bots do not play, an extra component runs a script instead. The scripts here
 * are coroutines that wait a moment, then send in units through MultiplayerEventsManager or
 * ControllerCombat in a loop without end.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Looks;
using Pellomar.Game.Session;

namespace Pellomar.Gallery.Scenes;

/// <summary>The battlefield without hand and display.</summary>
public static class Battle
{
    /// <summary>Bot against bot.</summary>
    [ShownAt(30)]
    public static SceneObject Bots() => Match(botsPlay: true);

    /// <summary>Bot against bot in the second arena, in the evening.</summary>
    [ShownAt(36)]
    public static SceneObject Evening() => Match(botsPlay: true, arena: 2);

    /// <summary>Every kind of fighter comes from both sides, wave after wave.</summary>
    [ShownAt(12)]
    public static SceneObject Parade() => Match(botsPlay: false, static () => new Waves());

    /// <summary>One fighter after the other shows all it does, and how it dies.</summary>
    [ShownAt(12)]
    public static SceneObject Inspection() => Match(botsPlay: false, static () => new Review(Review.Fighters));

    /// <summary>Everything that cards and powers send over the field, one after the other: for one side, then for the other.</summary>
    [ShownAt(10)]
    public static SceneObject Powers() => Match(botsPlay: false, static () => new PowerShow());

    /// <summary>Walls in the way of both sides, and the mark over the towers that have to fall.</summary>
    public static SceneObject Walls() => Match(botsPlay: false, static () => new WallBuilder());

    /// <summary>The queen heals her hurt friends.</summary>
    [ShownAt(14)]
    public static SceneObject Rainbow() => Match(botsPlay: false, static () => new Healing());

    /// <summary>
    /// The data must hold at least two bots for the arena, as the first two are taken without a
    /// check. The extra component comes from a function, so it is made only after the login and the
    /// field.
    /// </summary>
    internal static SceneObject Match(bool botsPlay, Func<Component>? extra = null, int arena = 1)
    {
        TestServer.Current.LogIn();
        ViewFactory.IsEnabled = true;
        var bots = GameData.Read<JsonList>("bots").Cast<JsonMap>().Where(bot => bot.GetInt("arene") == arena).ToList();
        HeadlessMatch.Prepare(bots[0], bots[1]);

        ControllerCombat.HasBotsOnBothSides = botsPlay;
        var field = Battlefield.Create();
        field.Add(new MatchStart(botsPlay));
        if (extra is not null) field.Add(extra());
        return field;
    }

    private sealed class MatchStart(bool botsPlay) : Component
    {
        /// <summary>
        /// botsPlay reaches two flags: HasBotsOnBothSides before the field is created, and isIA
        /// here, after StartPartie has run.
        /// </summary>
        protected override void OnSceneReady()
        {
            MultiplayerEventsManager.StartPartie(0);
            PartieController.isIA = botsPlay;
        }
    }

    private sealed class Waves : Component
    {
        protected override void OnStart() => Run(Script());

        private static IEnumerator<Wait> Script()
        {
            yield return Wait.For(1);
            for (var i = 0; ; i++)
            {
                // The remainder leads back to the first kind after the last. A wave is four fruits
                // of one kind, one for each side on each floor, and i % 3 puts successive waves at
                // 200, 350 and 500.
                var entry = Game.Units.Fruits.Kinds[i % Game.Units.Fruits.Kinds.Count];
                foreach (var firstPlayer in new[] { true, false })
                    foreach (var floor in new[] { Floor.up, Floor.bottom })
                        MultiplayerEventsManager.SendPopFruit(
                            entry.Num, delaiSpawn: 1, lev: 3, fromspell: -1, firstPlayer, posx: 200 + i % 3 * 150, floor: floor);
                yield return Wait.For(2.5f);
            }
        }
    }

    private sealed class Healing : Component
    {
        protected override void OnStart() => Run(Script());

        private static IEnumerator<Wait> Script()
        {
            yield return Wait.For(0.5f);
            // Towers of this side fall one at a time until the queen is out; the wait lets the
            // flag change before the next one dies. With no tower left, Find gives null and the
            // loop only waits.
            while (!PartieController.ReineSortieJ1)
            {
                ControllerCombat.UnitsJ1.Find(static unit => unit.IsTower)?.Die();
                yield return Wait.For(1.5f);
            }

            while (true)
            {
                MultiplayerEventsManager.SendPopFruit(
                    FruitNom.Grombsteque, delaiSpawn: 0.1f, lev: 3, fromspell: -1, joueur_local: true, posx: 350);
                yield return Wait.For(1);
                // Takes the last unit in the list for the fruit just sent: its delay of 0.1
                // seconds is over after the wait of 1. The hit gives the queen somebody to heal
                // during the next 8 seconds.
                ControllerCombat.UnitsJ1[^1].Hit(500);
                yield return Wait.For(8);
            }
        }
    }

    private sealed class WallBuilder : Component
    {
        protected override void OnStart() => Run(Script());

        private static IEnumerator<Wait> Script()
        {
            yield return Wait.For(1);
            MapController.CallObjectif();
            while (true)
            {
                foreach (var firstPlayer in new[] { true, false })
                {
                    // Each side has its wall on a floor of its own, and the three fruits come from
                    // the other side on that same floor, so that the wall stands in their way.
                    var floor = firstPlayer ? Floor.bottom : Floor.up;
                    ControllerCombat.InstanciationWall(firstPlayer, 0.5f, fromspell: true, 3, 1500, 0, 0, floor);
                    foreach (var num in new[] { 3, 2, 1 })
                        MultiplayerEventsManager.SendPopFruit(
                            num, delaiSpawn: 0.5f, lev: 3, fromspell: -1, !firstPlayer, posx: 350, floor: floor);
                }

                yield return Wait.For(20);
            }
        }
    }

    private sealed class PowerShow : Component
    {
        protected override void OnStart() => Run(Script());

        private static IEnumerator<Wait> Script()
        {
            yield return Wait.For(1);
            // The side changes after all eleven numbers, so a round takes 11 * 5 = 55 seconds.
            for (var firstPlayer = true; ; firstPlayer = !firstPlayer)
                foreach (var num in new[] { 53, 54, 55, 56, 57, 1, 7, 61, 64, 66, 62 })
                {
                    // A fruit of the other side, so that what follows has an opponent on the
                    // field.
                    MultiplayerEventsManager.SendPopFruit(13, delaiSpawn: 1, lev: 3, fromspell: -1, !firstPlayer, posx: 500);
                    // The number decides the call: 61 goes to CreeMonMineur, 1 and 7 to
                    // CreeMonAbsInvoc, the rest to SendPopFruit. Of these, 53 to 57 land at 900,
                    // and 62, 64 and 66 at 400.
                    if (num == 61) ControllerCombat.CreeMonMineur(firstPlayer, [25, 40, 55, 100], Floor.bottom, 1);
                    else if (num < 10) ControllerCombat.CreeMonAbsInvoc(firstPlayer, 3, 100, -1, num, Floor.bottom);
                    else MultiplayerEventsManager.SendPopFruit(
                        num, delaiSpawn: 0.5f, lev: 3, fromspell: -1, firstPlayer, posx: num > 57 ? 400 : 900);
                    yield return Wait.For(5);
                    // Empties the field, so that the next number is not mixed with what this one
                    // left.
                    ControllerCombat.KillThemAll();
                }
        }
    }
}
