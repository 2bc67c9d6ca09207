using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Hud;

// Before a match for cups, and before training, the server is asked whether it may begin. Until it may, the player waits.
public static partial class LancementPartieClient
{
    /// <summary>Seconds that a player waits for a free match before being told so.</summary>
    private const int noticeDelay = 5;

    /// <summary>Tells the player about the wait, and offers a way out.</summary>
    private static Dialog? waitNotice;

    /// <inheritdoc cref="IMatchLauncher.WaitForMatch"/>
    public static void WaitForMatch()
    {
        // The held scene is given up first: the way home may wait for the shop's offers, and would then end the new wait as well.
        GameController.CancelAutoSceneActivation();
        ReturnWithoutMatch();
        AfficheJeuOnline();
    }

    /// <summary>Asks whether a match may begin.</summary>
    private static void AskToBegin()
    {
        var launch = PartieEnCours;
        enCoursJeu = true;
        ScreenLoader.ShowOverlay();
        ControllerExternalData.SendAction(new PHP_Client_Partie_VerifierPartie
        {
            callback_empty = () =>
            {
                // The player may have gone home meanwhile.
                if (launch == PartieEnCours) RetourVerifierDebutPartiePossible();
            },
        });
    }

    private static void RetourVerifierDebutPartiePossible()
    {
        if (FromGestionPartie.action_verification != "attente")
        {
            StopWaiting();

            // However long the wait was, the match begins only now.
            PartieEnCours = Now;
        }

        switch (FromGestionPartie.action_verification)
        {
            case "OK" when partie_en_attente_online:
                AfficheJeu(TypeDePartie.normal);
                break;
            case "OK":
                DoAfficheJeuOffline();
                break;
            case "rejoindre_partie":
                enCoursJeu = false;
                RejoindrePartieEnCours(auto: false, force: false);
                break;
            case "service_menu_affiche":
                End();
                MultiplayerEventsManager.Reset();
                ViewManager.AfficheMenu(appelServeurAvant: true);
                break;
            case "attente":
                KeepWaiting();
                break;
            case var action:
                throw new MyException($"[LancementPartieClient] RetourVerifierDebutPartiePossible action invalide: {action}");
        }
    }

    private static void KeepWaiting()
    {
        // The player waits as told, which does not count as inactivity.
        InactivityChecker.ResetInactiveTime();
        enCoursJeu = false;
        // On the way home from a search, the change of scenes takes the overlay away.
        ScreenLoader.ShowOverlay();
        SetTimeout.Add(AskToBegin, Math.Max(1, FromGestionPartie.temps_attente));
        if (waitNotice is null && Now - PartieEnCours >= noticeDelay) AnnounceWait();
    }

    private static void AnnounceWait()
    {
        // A notice that goes without an answer, as when the machine sleeps, comes back while the player still waits.
        waitNotice = new(
            Texts.WaitingTitle, Texts.WaitingText, Texts.Cancel, ReturnWithoutMatch, OnNoAnswer: () => waitNotice = null);
        NativeDialogs.Ask(waitNotice);
    }

    /// <summary>
    /// However the wait has ended, neither its overlay nor its notice stays. Without a launch, the overlay belongs to something else.
    /// </summary>
    private static void StopWaiting()
    {
        SetTimeout.Remove(AskToBegin);
        if (PartieEnCours > 0) ScreenLoader.HideOverlay();
        if (waitNotice is { } notice) NativeDialogs.Remove(notice);
        waitNotice = null;
    }
}
