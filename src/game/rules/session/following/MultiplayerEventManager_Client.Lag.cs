using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using static Pellomar.Game.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Session;

// While the line is bad, the field stands still and the player waits.
public sealed partial class MultiplayerEventManager_Client
{
    /// <summary>In frames: that many bad ones stop the field, and at most that many good ones let it go on.</summary>
    private const int framesToEnter = 60, framesToLeave = 40;

    private const int secondsBeforeGivingUp = 20;

    private bool ModeLag;
    private int nb_mode_lag;
    private int StartLagTime;

    /// <summary>Own plays that the server has ignored for too long.</summary>
    private int UserActionsWaiting;

    public override bool IsModeLag() => ModeLag;

    private void HandleLag()
    {
        if (PartieFinie || PartieController.TempsRestant <= 0)
        {
            FinishWithoutNetwork();
            return;
        }

        var isUrgent = SyncableObjects.ForceModeLag() || UserActionsWaiting > 0;
        if (!isUrgent && !SyncableObjects.IsModeLag())
        {
            if (ModeLag && --nb_mode_lag <= 0) LeaveLag();
            return;
        }

        nb_mode_lag = SyncableObjects.ForceModeLag() ? framesToEnter : nb_mode_lag + 1;
        if (!ModeLag && (isUrgent || nb_mode_lag > framesToEnter))
        {
            StartLagTime = ModelPrincipal.GetTimeStamp();
            Freeze(true);
        }

        if (!ModeLag) return;

        nb_mode_lag = Math.Min(nb_mode_lag, framesToLeave);
        if (GameShell.Current is not { IsDisconnected: true } && ModelPrincipal.GetTempsPasseFrom(StartLagTime) > secondsBeforeGivingUp)
            ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, null, -1);
    }

    private void LeaveLag()
    {
        nb_mode_lag = 0;
        Freeze(false);
        DemandeResync();
    }

    private void Freeze(bool isFrozen)
    {
        ModeLag = isFrozen;
        PartieController.CanMove = !isFrozen;
        PartieController.CanPlay = !isFrozen;

        // A game that has left the line by itself has told the player why.
        GameShell.Current?.ShowNetworkError(isFrozen && !GameShell.Current.IsDisconnected);
    }

    /// <summary>Asks for the whole state of the match. Plays without an answer stay, but not the fighters that were shown for them.</summary>
    private void DemandeResync()
    {
        foreach (var key in ListeFruitsIDAction.Keys) RetractPrediction(key);
        Quillvexs_Client.SendMessage(MessageHelper.Create((short)CustomOpCodes.ClientAction_DemandeResync, ""));
    }

    private void FinishWithoutNetwork()
    {
        if (!ModeLag || PartieDejaFinie) return;

        Settle(result: "");
        GameShell.Current?.ShowNetworkError(false);
    }
}
