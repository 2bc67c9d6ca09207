/*
 * Stages two matches without bots, each driven by a component that runs one routine. Show sends a
 * fruit for each entry of the table, gives every one its effect, then goes through the emotes
 * without end. Siege sends one fruit per side and then fells the towers of each side in turn. The
 * waits between the steps matter: units spawn with a delay, and must be on the field before they
 * are looked up.
 */
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Session;

namespace Pellomar.Gallery.Scenes;

/// <summary>Fighters of both sides under every effect, and the queens' bubbles.</summary>
public static class States
{
    /// <summary>
    /// Come finds the effect by fruit number, so a number should occur once: listed twice, its
    /// units would get both effects. An entry's index also decides side, place and floor.
    /// </summary>
    private static readonly (int Fruit, Action<Abs_IA> Effect)[] all =
    [
        (3, static unit => unit.FreezeMe(90)),
        (2, static unit => unit.PoisonneMoi(90, 1)),
        (13, static unit => unit.RallMe(90, 0.1f, 0.5f)),
        (18, static unit => unit.ParalizeMe(90, lightning: true)),
        (1, static unit => unit.SuperHeroteMe(90)),
        (23, static unit => unit.ImmuMoiIndividuellement(90)),
        (12, static unit => unit.RecoitCrapaud(8)),
        (51, static unit => unit.PoisonneMoi(90, 1, fart: true)),
    ];

    public static SceneObject Effects() => Battle.Match(botsPlay: false, static () => new Show());

    /// <summary>Both sides' towers roll in and fall, one after the other.</summary>
    public static SceneObject Towers() => Battle.Match(botsPlay: false, static () => new Siege());

    private sealed class Siege : Component
    {
        protected override void OnStart() => Run(Fall());

        private static IEnumerator<Wait> Fall()
        {
            yield return Wait.For(0.5f);
            foreach (var near in new[] { true, false })
                MultiplayerEventsManager.SendPopFruit(
                    13, delaiSpawn: 0.4f, lev: 9, fromspell: -1, near, posx: 300, floor: near ? Floor.up : Floor.bottom);

            while (true)
            {
                // One round takes 8 seconds: 7 before the first side falls, 1 more before the
                // second.
                yield return Wait.For(7);
                ControllerCombat.KillTowers(true);
                yield return Wait.For(1);
                ControllerCombat.KillTowers(false);
            }
        }
    }

    private sealed class Show : Component
    {
        protected override void OnStart() => Run(Come());

        private static IEnumerator<Wait> Come()
        {
            yield return Wait.For(1);
            // Static, so it covers both sides; set before the first unit is sent, so that they
            // stay where they are put.
            Abs_IA.canMove = false;
            for (var i = 0; i < all.Length; i++)
            {
                // Even entries go to the near side, odd ones to the far side, mirrored by 1400 -
                // place. Entry 2 stands at 800; entry 3 has place 1050 and stands at 350. Entries
                // 4 to 7 repeat the places on the other floor.
                var (near, place) = (i % 2 == 0, 300 + i % 4 * 250);
                MultiplayerEventsManager.SendPopFruit(
                    all[i].Fruit, delaiSpawn: 0.4f, lev: 3, fromspell: -1, near, posx: near ? place : 1400 - place,
                    floor: i < 4 ? Floor.up : Floor.bottom);
            }

            yield return Wait.For(1.2f);
            // ToArray takes a snapshot, so an effect that adds or removes units cannot upset the
            // loop.
            foreach (var unit in ControllerCombat.UnitsJ1.Concat(ControllerCombat.UnitsJ2).ToArray())
                foreach (var (fruit, effect) in all)
                    if (unit.NumFruit == fruit && !unit.IsTower) effect(unit);

            // The sides run through the same twelve emotes in opposite directions: 0 with 11, 1
            // with 10, and so on until 11 with 0.
            for (var emote = 0; ; emote = (emote + 1) % 12)
            {
                GestionnaireEmotes.CallEmote(true, emote);
                GestionnaireEmotes.CallEmote(false, 11 - emote);
                yield return Wait.For(2.5f);
            }
        }
    }
}
