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
    Hover = 32,
    Press = 64,
    Click = 128,
    Drag = 256,
    Scroll = 512,
    Trigger = 1024,
    Pointer = Hover | Press | Click | Drag | Scroll,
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
        ("OnTriggerEnter", Steps.Trigger),
        ("OnTriggerExit", Steps.Trigger),
        ("OnPointerEnter", Steps.Hover),
        ("OnPointerOver", Steps.Hover),
        ("OnPointerExit", Steps.Hover),
        ("OnPointerDown", Steps.Press),
        ("OnPointerUp", Steps.Press),
        ("OnClick", Steps.Click),
        ("OnDragStart", Steps.Drag),
        ("OnDrag", Steps.Drag),
        ("OnDragEnd", Steps.Drag),
        ("OnScroll", Steps.Scroll),
    ];

    public static Steps Type(Type type)
    {
        if (known.TryGetValue(type, out var steps)) return steps;

        foreach (var (method, step) in methods)
            if (Overrides(type, method)) steps |= step;
        return known[type] = steps;
    }

    private static bool Overrides(Type type, string method)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;
        var arguments = typeof(Component).GetMethod(method, any)!.GetParameters();
        return type.GetMethod(method, any, [.. arguments.Select(argument => argument.ParameterType)])!.DeclaringType != typeof(Component);
    }
}
