/*
 * Provides a scene object without any contents, named "blank".
 */
using Pellomar.Engine;

namespace Pellomar.Gallery.Scenes;

public static class Empty
{
    public static SceneObject Blank() => new("blank");
}
