using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Hud;

/// <summary>The match as players see it, in place of the bare field.</summary>
public static class SceneDeMatch
{
    public static void Enregistrer() => Scenes.Register(new(TerrainDeJeu.Scene, Creer) { Prepare = PreparerMatch });

    private static IEnumerable<float> PreparerMatch()
    {
        foreach (var part in LancementPartieClient.PreparerSeule()) yield return part / 2;

        // The scene is asked for while the opponent is still being looked for.
        while (ParamsPartie.joueurs_hote.Length == 0) yield return 0.5f;

        // Half a second in which the shutters move: after that, the rest is waited for.
        var lecture = Costumier.Prevoir([.. ParamsPartie.joueurs_hote, .. ParamsPartie.joueurs_invite]);
        for (var images = 0; images < 30; images++) yield return 0.5f + images / 60f;
        lecture.Wait();
    }

    public static SceneObject Creer()
    {
        Costumier.EstLa = true;
        var terrain = TerrainDeJeu.Creer();
        terrain.Add(ReineAuBord.Creer(moi: true));
        terrain.Add(ReineAuBord.Creer(moi: false));
        terrain.Add(HudDeMatch.Creer());
        return terrain;
    }
}
