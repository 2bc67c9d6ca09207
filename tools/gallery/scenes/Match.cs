using Pellomar.Engine;
using Pellomar.Game;

namespace Pellomar.Gallery.Scenes;

public static class Match
{
    public static SceneObject Hud() => HudDeMatch.Creer();
}
