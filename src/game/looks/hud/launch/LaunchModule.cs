/*
 * Connects the static launcher to the rest of the game. Wire registers this module as the current
 * launcher and routes time-outs, results and departures from matches to it; the properties and the
 * Launch methods then pass requests straight through. The launcher keeps the state, so this module
 * has none to reset itself.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Hud;

/// <summary>Plugs the launcher into the sessions, and answers for it to the modules below.</summary>
public sealed class LaunchModule : GameModule, IMatchLauncher
{
    public override (ResetStep Step, Action Act)[] Reset =>
    [
        (ResetStep.ShopMailboxAndMatchActions, ActionsJeu.Reset),
        (ResetStep.MatchLauncher, LancementPartieClient.Reset),
    ];

    /// <summary>
    /// Forget goes further than the launcher's Reset, which it calls: it also clears the last
    /// replay, the last result and the progress in the lessons.
    /// </summary>
    public override Action[] FullReset => [ActionsJeu.Reset, LancementPartieClient.Forget];

    public int LaunchTime => LancementPartieClient.PartieEnCours;

    public bool IsClockRunning => LancementPartieClient.IsPartieOK;

    public ModelInfoDuel? pendingDuel => LancementPartieClient.partie_en_attente_ami;

    public int id_chat_event_duel_club => LancementPartieClient.id_chat_event_duel_club;

    /// <summary>
    /// To be called once: the handlers are added with +=, so a second call would make a single
    /// event end the match twice.
    /// </summary>
    public override void Wire()
    {
        MatchLauncher.Current = this;
        GameController.HeldSceneAbandoned += LancementPartieClient.GiveUp;

        // Matches that run without a launch, such as those of bots among themselves, are none of the launcher's.
        Quillvexs_Client.StartTimeout = seconds =>
        {
            if (MatchLauncher.IsLaunching) LancementPartieClient.StartTimeout(seconds);
        };
        MatchEvents.Settled += (status, rewards) =>
        {
            if (MatchLauncher.IsLaunching) LancementPartieClient.PartieTerminee(status, rewards);
        };
        MatchEvents.ConnectionLost += LancementPartieClient.PartieTermineeNoInternet;
        MatchEvents.Abandoned += LancementPartieClient.FinPartieEntrainement;
        // Leaving a replay has a handler of its own because the rules of the local file must be
        // loaded again after the usual ending.
        MatchEvents.ReplayLeft += LancementPartieClient.FinPartieReplay;
    }

    public void LaunchMatch() => LancementPartieClient.AfficheJeuOnline();

    public void LaunchTraining() => LancementPartieClient.AfficheJeuOffline();

    public void LaunchLesson(int lesson, int duration) => LancementPartieClient.AfficheJeuTuto(lesson, duration);

    public void LaunchDuel(ModelInfoDuel duel, int id_chat_event) => LancementPartieClient.LanceDuel(duel, id_chat_event);

    public void GiveUpDuel() => LancementPartieClient.GiveUpDuel();

    public void WaitForMatch() => LancementPartieClient.WaitForMatch();

    public void RejoinMatch(bool auto, bool force) => LancementPartieClient.RejoindrePartieEnCours(auto, force);

    /// <summary>
    /// An archive that cannot be shown throws through here, after the launcher has given up, so the
    /// caller has to handle it.
    /// </summary>
    public void OpenReplay(ModelInfoDuel duel, int playerId, Action<bool> OnComplete) =>
        LancementPartieClient.OpenReplay(duel, playerId, OnComplete);
}
