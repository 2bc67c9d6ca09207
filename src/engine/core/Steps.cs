/*
 * Works out by reflection which callbacks a component type overrides and packs them into flags.
 * StepsOf.Type answers from its cache, or walks the method table once for a new type. SceneObject
 * merges such flags from its components, and Scenes uses SceneReady to pick whom to tell.
 */
using System.Reflection;

namespace Pellomar.Engine;

/// <summary>The steps that a type of component takes part in, so that only those are called.</summary>
[Flags]
internal enum Steps
{
    None = 0,
    Update = 1,
    LateUpdate = 2,
    FrameEnd = 4,
    SceneReady = 8,
    Hover = 16,
    Press = 32,
    Click = 64,
    Drag = 128,
    Scroll = 256,
    Trigger = 512,
    /// <summary>
    /// A mask of 496 for testing with &amp;: a nonzero result means at least one kind of pointer
    /// input. Trigger stays outside it.
    /// </summary>
    Pointer = Hover | Press | Click | Drag | Scroll,
}

internal static class StepsOf
{
    private static readonly Dictionary<Type, Steps> known = [];

    /// <summary>
    /// Methods may share a flag, and overriding one is enough: OnPointerUp alone gives Press. A
    /// callback without a row here leaves no trace in the flags.
    /// </summary>
    private static readonly (string Method, Steps Step)[] methods =
    [
        (nameof(Component.OnUpdate), Steps.Update),
        (nameof(Component.OnLateUpdate), Steps.LateUpdate),
        (nameof(Component.OnFrameEnd), Steps.FrameEnd),
        (nameof(Component.OnSceneReady), Steps.SceneReady),
        (nameof(Component.OnTriggerEnter), Steps.Trigger),
        (nameof(Component.OnTriggerExit), Steps.Trigger),
        (nameof(Component.OnPointerEnter), Steps.Hover),
        (nameof(Component.OnPointerOver), Steps.Hover),
        (nameof(Component.OnPointerExit), Steps.Hover),
        (nameof(Component.OnPointerDown), Steps.Press),
        (nameof(Component.OnPointerUp), Steps.Press),
        (nameof(Component.OnClick), Steps.Click),
        (nameof(Component.OnDragStart), Steps.Drag),
        (nameof(Component.OnDrag), Steps.Drag),
        (nameof(Component.OnDragEnd), Steps.Drag),
        (nameof(Component.OnScroll), Steps.Scroll),
    ];

    public static Steps Type(Type type)
    {
        // A failed lookup leaves steps at None, from which the loop builds up.
        if (known.TryGetValue(type, out var steps)) return steps;

        foreach (var (method, step) in methods)
            if (Overrides(type, method)) steps |= step;
        return known[type] = steps;
    }

    private static bool Overrides(Type type, string method)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public;
        // Matching the parameter types of the base method keeps an overload with other parameters
        // from counting as an override.
        var arguments = typeof(Component).GetMethod(method, any)!.GetParameters();
        return type.GetMethod(method, any, [.. arguments.Select(argument => argument.ParameterType)])!.DeclaringType != typeof(Component);
    }
}
