using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

// While the line is bad, the field stands still and the player waits.
public sealed partial class MultiplayerEventManager_Client
{
    /// <summary>In frames: that many bad ones stop the field, and at most that many good ones let it go on.</summary>
    private const int imagesPourEntrer = 60, imagesPourSortir = 40;

    private const int secondesAvantAbandon = 20;

    private bool ModeLag;
    private int nb_mode_lag;
    private int StartLagTime;

    /// <summary>Own plays that the server has ignored for too long.</summary>
    private int UserActionsWaiting;

    public override bool IsModeLag() => ModeLag;

    private void GestionLag()
    {
        if (PartieFinie || PartieController.TempsRestant <= 0)
        {
            FinirSansReseau();
            return;
        }

        var urgent = SyncableObjects.ForceModeLag() || UserActionsWaiting > 0;
        if (!urgent && !SyncableObjects.IsModeLag())
        {
            if (ModeLag && --nb_mode_lag <= 0) SortirDuLag();
            return;
        }

        nb_mode_lag = SyncableObjects.ForceModeLag() ? imagesPourEntrer : nb_mode_lag + 1;
        if (!ModeLag && (urgent || nb_mode_lag > imagesPourEntrer))
        {
            StartLagTime = ModelPrincipal.GetTimeStamp();
            Figer(true);
        }

        if (!ModeLag) return;

        nb_mode_lag = Math.Min(nb_mode_lag, imagesPourSortir);
        if (Coquille.Actuelle is not { IsDeco: true } && ModelPrincipal.GetTempsPasseFrom(StartLagTime) > secondesAvantAbandon)
            ComportementErreurs.ResetGameFromError(RetourServeur.NO_INTERNET, null, -1);
    }

    private void SortirDuLag()
    {
        nb_mode_lag = 0;
        Figer(false);
        DemandeResync();
    }

    private void Figer(bool fige)
    {
        ModeLag = fige;
        PartieController.CanMove = !fige;
        PartieController.CanPlay = !fige;

        // A game that has left the line by itself has told the player why.
        Coquille.Actuelle?.MontrerErrReseau(fige && !Coquille.Actuelle.IsDeco);
    }

    /// <summary>Asks for the whole state of the match. Plays without an answer stay, but not the fighters that were shown for them.</summary>
    private void DemandeResync()
    {
        foreach (var cle in ListeFruitsIDAction.Keys) Dementir(cle);
        Quillvexs_Client.SendMessage(MessageHelper.Create((short)CustomOpCodes.ClientAction_DemandeResync, ""));
    }

    private void FinirSansReseau()
    {
        if (!ModeLag || PartieDejaFinie) return;

        Regler(resultat: "");
        Coquille.Actuelle?.MontrerErrReseau(false);
    }
}
