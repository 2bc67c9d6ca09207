namespace Pellomar.Game.Shell;

/// <summary>What the shell asks of the match launcher.</summary>
public interface ILanceurDeParties
{
    /// <summary>A match is on its way or running: its shutters cover the change of scenes.</summary>
    bool EnLancement { get; }

    void AfficheJeuOffline();
}
