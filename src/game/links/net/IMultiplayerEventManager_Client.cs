namespace Pellomar.Game.Net;

/// <summary>A match session that follows a game server, as the connection to that server sees it.</summary>
public interface IMultiplayerEventManager_Client
{
    /// <summary>Its clock has been started.</summary>
    bool IsRunning { get; }

    /// <summary>Its fight is over.</summary>
    bool IsFinished { get; }

    /// <summary>The stars with which the match has ended.</summary>
    void SetFinalStars(int host, int guest);

    /// <param name="status">1 when the host has won, -1 when the guest has, else 0.</param>
    void FinPartieClient(int status);
    void RecompenseReady(IIncommingMessage recompense);

    /// <param name="idAction">The number of its envelope.</param>
    void OnEventReceived_Client(IIncommingMessage message, int idAction);
    void HandleDeadIAs(IIncommingMessage message);
    bool IsModeLag();

    /// <summary>A new connection is up: what was sent over the one before may never have arrived.</summary>
    void OnConnectionRestored();

    /// <summary>Own card plays whose fighters the server has not confirmed yet.</summary>
    int GetPopFruitWaiting();
}
