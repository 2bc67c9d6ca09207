using Pellomar.Game.Util;

namespace Pellomar.Game.Net;

public interface IUpdatable
{
    void Update();
}

/// <summary>
/// Updates the sockets in every frame, whatever the scene. Those that are added or removed meanwhile count from the next frame.
/// </summary>
public sealed class ZuUpdateRunner : Component
{
    private readonly List<IUpdatable> _addList = [];
    private readonly List<IUpdatable> _removeList = [];
    private readonly List<IUpdatable> _runnables = [];

    public event Action? ApplicationQuit;

    public static ZuUpdateRunner Instance => Services.Get<ZuUpdateRunner>();

    public void Add(IUpdatable updatable)
    {
        _removeList.Remove(updatable);
        if (!_addList.Contains(updatable) && !_runnables.Contains(updatable)) _addList.Add(updatable);
    }

    public void Remove(IUpdatable updatable) => _removeList.Add(updatable);

    protected override void OnUpdate()
    {
        _runnables.AddRange(_addList);
        _addList.Clear();
        foreach (var gone in _removeList) _runnables.Remove(gone);
        _removeList.Clear();
        foreach (var runnable in _runnables) runnable.Update();
    }

    protected override void OnQuit() => ApplicationQuit?.Invoke();
}
