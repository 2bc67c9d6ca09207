using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Web;

/// <summary>What the modules below the match launcher may ask of it.</summary>
public interface IMatchLauncher
{
    /// <summary>When the match on its way was launched, in unix seconds of the device; -1 when there is none.</summary>
    int LaunchTime { get; }

    /// <summary>The clock of the match runs.</summary>
    bool IsClockRunning { get; }

    ModelInfoDuel? pendingDuel { get; }
    int id_chat_event_duel_club { get; }

    void LaunchMatch();

    void LaunchTraining();

    void LaunchLesson(int lesson, int duration);

    void LaunchDuel(ModelInfoDuel duel, int id_chat_event);

    /// <summary>The other player will not come. Nothing happens unless a duel still waits for them.</summary>
    void GiveUpDuel();

    /// <summary>The search for a match for cups has found none that is free: the player waits at home for the next.</summary>
    void WaitForMatch();

    void RejoinMatch(bool auto, bool force);

    /// <summary>Drops any launch, reads the archive in <see cref="FromGestionPartie.replay"/> and shows it. A damaged one throws.</summary>
    void OpenReplay(ModelInfoDuel duel, int playerId, Action<bool> OnComplete);
}

public static class MatchLauncher
{
    /// <summary>Seconds that sudden death and the way in may add to a match.</summary>
    private const int extraSeconds = 70;

    /// <summary>Null in a program without screens.</summary>
    public static IMatchLauncher? Current { get; set; }

    /// <summary>A match is on its way or running: its shutters cover the change of scenes.</summary>
    public static bool IsLaunching => Current is { LaunchTime: > 0 };

    public static bool HasPartieEnCours =>
        Current is { IsClockRunning: true }
            && ModelPrincipal.GetTimeStampDevice() - Current.LaunchTime <= ParamsPartie.DureePartie + extraSeconds;
}
