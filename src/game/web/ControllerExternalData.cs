namespace Pellomar.Game;

/// <summary>The web client.</summary>
public static class ControllerExternalData
{
    /// <summary>A reply came: the next sign of life to the server can wait.</summary>
    public static event Action? SessionRefreshed;

    public static void PrepareRefreshSession() => SessionRefreshed?.Invoke();
}
