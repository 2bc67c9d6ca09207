using System.Reflection;
using Pellomar.Engine;

namespace Pellomar.Gallery;

/// <summary>
/// The scenes of the folder "scenes". Each is a function without arguments that returns a <see cref="SceneObject"/>; it is shown
/// under its own name.
/// </summary>
internal static class GalleryScenes
{
    private const string Folder = "Pellomar.Gallery.Scenes";

    public static void Register()
    {
        var functions = typeof(GalleryScenes).Assembly.GetTypes()
            .Where(type => type.Namespace == Folder)
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
            .Where(function => function.ReturnType.IsAssignableTo(typeof(SceneObject)) && function.GetParameters() is []);

        foreach (var function in functions)
            Engine.Scenes.Register(function.Name, () => (SceneObject)function.Invoke(null, null)!);
    }
}
