using System.Reflection;
using Pellomar.Engine;

namespace Pellomar.Gallery;

/// <summary>
/// The scenes of the folder "scenes". Each is a function without arguments that returns a <see cref="SceneObject"/>; it is shown
/// under its own name.
/// </summary>
internal static class GalleryScenes
{
    public const string List = "Gallery";
    private const string Folder = "Pellomar.Gallery.Scenes";

    public static void Register()
    {
        Engine.Scenes.Register(List, ListOfScenes);
        var functions = typeof(GalleryScenes).Assembly.GetTypes()
            .Where(type => type.Namespace == Folder)
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
            .Where(function => function.ReturnType.IsAssignableTo(typeof(SceneObject)) && function.GetParameters() is []);

        foreach (var function in functions)
            Engine.Scenes.Register(function.Name, () => (SceneObject)function.Invoke(null, null)!);
    }

    private static Canvas ListOfScenes()
    {
        var list = new Grid(columns: 2, spacing: 12);
        foreach (var name in Engine.Scenes.Known.Select(scene => scene.Name).Where(name => name != List).Order()) list.Add(Card(name));

        return new Canvas(List)
        {
            Match = 0,
            Contents =
            {
                new Image { Tint = new(0xff5a3f8f) }.FillParent(),
                new Label("Pellomar", 60) { Anchors = Align.Top, Position = new(0, -90) },
                new ScrollView(list).FillParent(12, 90, 12, 150),
                new Label(Workbench.Help, 17) { Anchors = Align.Bottom, Position = new(0, 45), Width = 740 },
            },
        };
    }

    private static Image Card(string name) => new("ui/cadre-creme")
    {
        Fill = Fill.Sliced,
        Size = new(366, 64),
        Contents =
        {
            new Label(name, 26) { Style = TextStyle.Plain with { Color = new(0xff5a2d0c) }, MinFontSize = 12 }.FillParent(12, 4, 12, 4),
            new Opens(name),
        },
    };

    private sealed class Opens(string scene) : Component
    {
        protected override void OnClick() => Stage.Scenes.Load(scene);
    }
}
