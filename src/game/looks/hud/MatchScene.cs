using Pellomar.Game.Fight;
using Pellomar.Game.Looks;
using Pellomar.Game.Params;

namespace Pellomar.Game.Hud;

/// <summary>The match as players see it, in place of the bare field.</summary>
public static class MatchScene
{
    public static void Register() => Scenes.Register(new(Battlefield.Scene, Create) { Prepare = PrepareMatch });

    private static IEnumerable<float> PrepareMatch()
    {
        foreach (var progress in LancementPartieClient.PrepareAlone()) yield return progress / 2;

        // The scene is asked for while the opponent is still being looked for.
        while (ParamsPartie.joueurs_hote.Length == 0) yield return 0.5f;

        // Half a second in which the shutters move: after that, the rest is waited for.
        var preloading = ViewFactory.Preload([.. ParamsPartie.joueurs_hote, .. ParamsPartie.joueurs_invite]);
        for (var frames = 0; frames < 30; frames++) yield return 0.5f + frames / 60f;
        preloading.Wait();
    }

    public static SceneObject Create()
    {
        ViewFactory.IsEnabled = true;
        var battlefield = Battlefield.Create();
        battlefield.Add(QueenAtEdge.Create(isMine: true));
        battlefield.Add(QueenAtEdge.Create(isMine: false));
        battlefield.Add(MatchHud.Create());
        return battlefield;
    }
}
