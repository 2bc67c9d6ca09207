/*
 * Passes the web client's requests for screens on to the shell's static classes: dialogs, popups,
 * short messages and the loading screen. It keeps no state of its own, so what is shown depends on
 * those classes alone. SalleShell.Brancher puts an instance into EcransDuWeb.Actuels.
 */
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

/// <summary>The shell's screens, for the web client below it.</summary>
internal sealed class EcransDeLaCoquille : IEcransDuWeb
{
    private const float secondesDeLecture = 5;

    public void AfficherErreur(string titre, string texte, string bouton, Action apres, bool preventReset) =>
        NativeDialogs.AfficheDialog(titre, texte, bouton, apres, forceAffichage: true, preventReset);

    public void Demander(
        string titre, string texte, (string Nom, Action Action) oui, (string Nom, Action Action) non, bool force, Action? sansReponse) =>
        NativeDialogs.Demander(new(titre, texte, oui.Nom, oui.Action, non.Nom, non.Action, sansReponse), force);

    public void CloseDialogs() => NativeDialogs.CloseDialogs();

    public void DemanderAccord(Action accepte)
    {
        // The watchdog rests while the player reads, or its 35 seconds would reset the game under
        // the popup. Accepting starts a full new delay before accepte runs.
        GameController.StopAutoReset();
        PopUpCGU.CallPopUpCGU(() =>
        {
            GameController.StartAutoReset();
            accepte();
        });
    }

    public void DemanderAvis(Action oui) => PopUpRating.CallPopUpRating(oui);

    public void AfficheMessage(string texte) => AffichageInfos.AfficheMessage(texte);

    public void AfficheConseil(string texte) => AffichageInfos.AfficheMessage(texte, DelayFade: secondesDeLecture);

    public void UpdateView() => GameController.UpdateView();

    public void TextesPrets() => ScreenLoader.UpdateTextes();

    public void PreparerLogin()
    {
        MyWebView.ResetAll();
        NativeDialogs.CloseDialogs();
        ScreenLoader.PrepareInit();
    }

    /// <summary>
    /// The setter also zeroes the part done within the step: at 1.7 of four steps the gauge moves
    /// to 2 of four, not 2.7.
    /// </summary>
    public void EtapeFranchie() => ScreenLoader.StepActuLoading++;

    public void LoginTermine() => ScreenLoader.FakeLoading = false;

    public void ShowOverlay() => ScreenLoader.ShowOverlay();

    public void HideOverlay() => ScreenLoader.HideOverlay();
}
