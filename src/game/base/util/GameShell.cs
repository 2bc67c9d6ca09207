namespace Pellomar.Game.Util;

/// <summary>What the modules below the shell may ask of it.</summary>
public interface IGameShell
{
    /// <summary>Every link to the server has been cut.</summary>
    bool IsDisconnected { get; }

    /// <summary>Starts the game again, from the login.</summary>
    void ResetGame();

    /// <summary>Cuts every link to the server.</summary>
    void Disconnect();

    /// <summary>Lifts the loading screen, even when it was told to stay.</summary>
    void HideLoader();

    /// <summary>Shows or hides the sign of a bad connection.</summary>
    void ShowNetworkError(bool visible);
}

public static class GameShell
{
    /// <summary>The name of the empty scene between two others: the old one is gone before the new one is read.</summary>
    public const string EmptyScene = "__empty";

    /// <summary>Null in a program without screens.</summary>
    public static IGameShell? Current { get; set; }
}
