namespace Pellomar.Engine;

/// <summary>
/// Components in the order in which they were switched on. The list may change while it is being called: a component that is switched off
/// is skipped and dropped, one that is switched on waits for the next call.
/// </summary>
internal sealed class ComponentList<T>(Stage stage) where T : Component
{
    private readonly List<(T Component, int Presence)> items = [];

    public void Add(T component) => items.Add((component, component.Presence));

    public void Call(Action<T> step)
    {
        var (count, left) = (items.Count, false);
        for (var i = 0; i < count; i++)
        {
            if (IsPresent(items[i])) stage.Guard(items[i].Component, step);
            else left = true;
        }

        if (left) items.RemoveAll(static item => !IsPresent(item));
    }

    private static bool IsPresent((T Component, int Presence) item) => item.Component.Running && item.Component.Presence == item.Presence;
}
