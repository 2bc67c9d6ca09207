/*
 * Plays the tutorial matches with a pupil component in the place of the player. Teach prepares the
 * data and the match, creates the scene, and adds the pupil and a MatchStart, which begins the
 * match a little later.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;

namespace Pellomar.Gallery.Scenes;

/// <summary>The two lessons, played by a pupil who follows the hand.</summary>
public static class Lessons
{
    [ShownAt(9)]
    public static SceneObject FirstLesson() => Teach(0, new());

    [ShownAt(20)]
    public static SceneObject SecondLesson() => Teach(1, new());

    /// <summary>The page on teams, which no lesson opens.</summary>
    public static SceneObject StrategyPage() => Teach(0, new() { Reading = float.MaxValue }, TutoPopUp.sCallPopUpStrat);

    public static SceneObject Teach(int wins, Pupil pupil, Action? then = null)
    {
        // The values are ignored; walking through the sequence to its end is what carries out the
        // preparation.
        foreach (var _ in LancementPartieClient.PrepareAlone()) { }
        var bot = (JsonMap)GameData.Read<JsonList>("bots")[0]!;
        // Starts from the bot's entries and replaces the name and the deck, which holds two
        // mushrooms and no fruits.
        var me = new JsonMap(bot)
        {
            ["nom"] = "",
            ["deck"] = new DeckJoueur([], [new(ChampiNom.rage, 1), new(ChampiNom.boostnectar, 1)]).ToDictionary(),
        };
        // Chooses the lesson, 0 wins for the first and 1 for the second, and so is set before the
        // match is prepared.
        ModelJoueur.partie_gagne = wins;
        HeadlessMatch.Prepare(me, bot, TypeDePartie.tutoriel);
        ParamsPartie.FromTuto();

        var scene = MatchScene.Create();
        scene.Add(pupil);
        scene.Add(new MatchStart(then));
        return scene;
    }

    /// <summary>Starts the match, as its launch would have.</summary>
    private sealed class MatchStart(Action? then) : Component
    {
        /// <summary>
        /// Gives the scene 1.5 seconds before the match starts. The extra step comes after
        /// StartPartie, so it finds a running match.
        /// </summary>
        protected override void OnStart() => After(1.5f, () =>
        {
            MultiplayerEventsManager.StartPartie(0);
            then?.Invoke();
        });
    }
}
