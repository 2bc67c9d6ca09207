using Pellomar.Game.Home;
using Pellomar.Game.Older;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Gallery;

/// <summary>
/// A home that runs alone has nobody to switch scenes. As soon as it launches a match or a replay, the game's shell takes over from it, and
/// from there on it is the whole game.
/// </summary>
public sealed class GameTakeover : Component
{
    public static SceneObject Create() => new("takeover") { KeepAcrossScenes = true, Contents = { new GameTakeover() } };

    protected override void OnUpdate()
    {
        if (!MatchLauncher.IsLaunching || GameController.Instance.IsAlive() || Stage.Find(HomeModule.StandIn) is not { } standIn) return;

        standIn.DestroyNow();
        if (MenuView.Instance is not null) Engine.Scenes.Register(GameScenes.Home, MenuView.Create);
        Stage.Add(GameScenes.CreateShell(isHomeRunning: true));
    }
}
