using System.Reflection;

namespace Pellomar.Engine;

/// <summary>The steps that a type of component takes part in, so that only those are called.</summary>
[Flags]
internal enum Steps
{
    None = 0,
    Update = 1,
    LateUpdate = 2,
    FixedUpdate = 4,
    FrameEnd = 8,
    SceneReady = 16,
    Pointer = 32,
}

internal static class StepsOf
{
    private static readonly Dictionary<Type, Steps> known = [];

    private static readonly (string Method, Steps Step)[] methods =
    [
        ("OnUpdate", Steps.Update),
        ("OnLateUpdate", Steps.LateUpdate),
        ("OnFixedUpdate", Steps.FixedUpdate),
        ("OnFrameEnd", Steps.FrameEnd),
        ("OnSceneReady", Steps.SceneReady),
        ("OnPointerEnter", Steps.Pointer),
        ("OnPointerOver", Steps.Pointer),
        ("OnPointerExit", Steps.Pointer),
        ("OnPointerDown", Steps.Pointer),
        ("OnPointerUp", Steps.Pointer),
        ("OnClick", Steps.Pointer),
        ("OnDragStart", Steps.Pointer),
        ("OnDrag", Steps.Pointer),
        ("OnDragEnd", Steps.Pointer),
        ("OnScroll", Steps.Pointer),
    ];

    public static Steps Type(Type type)
    {
        if (known.TryGetValue(type, out var steps)) return steps;

        foreach (var (method, step) in methods)
            if (Overrides(type, method)) steps |= step;
        return known[type] = steps;
    }

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!.DeclaringType != typeof(Component);
}
