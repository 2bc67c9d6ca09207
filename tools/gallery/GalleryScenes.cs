using System.Reflection;

namespace Pellomar.Gallery;

/// <summary>
/// The scenes of the folder "scenes". Each is a function without arguments that returns a <see cref="SceneObject"/>; it is shown
/// under its own name.
/// </summary>
public static class GalleryScenes
{
    public const string List = "Gallery";
    private const string folder = "Pellomar.Gallery.Scenes";

    public static void Register()
    {
        Engine.Scenes.Register(List, ListOfScenes);
        foreach (var function in Functions) Engine.Scenes.Register(function.Name, () => (SceneObject)function.Invoke(null, null)!);
    }

    /// <inheritdoc cref="ShownAtAttribute"/>
    public static float ShownAt(string name) =>
        Functions.FirstOrDefault(function => function.Name == name)?.GetCustomAttribute<ShownAtAttribute>()?.Seconds
        ?? ShownAtAttribute.Usual;

    public static IEnumerable<string> Names => Functions.Select(function => function.Name);

    private static IEnumerable<MethodInfo> Functions => typeof(GalleryScenes).Assembly.GetTypes()
        .Where(type => type.Namespace == folder)
        .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
        .Where(function => function.ReturnType.IsAssignableTo(typeof(SceneObject)) && function.GetParameters() is []);

    private static Canvas ListOfScenes()
    {
        var list = new Grid(columns: 2, spacing: 12);
        foreach (var name in Engine.Scenes.Known.Select(scene => scene.Name).Where(name => name != List).Order())
            list.Add(new Card(name, () => Stage.Current.Scenes.Load(name)));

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
}

/// <summary>How many seconds a scene runs until it has shown what it is for: the moment for its picture.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ShownAtAttribute(float seconds) : Attribute
{
    /// <summary>By then a sheet has slid in.</summary>
    public const float Usual = 3;

    public float Seconds => seconds;
}
