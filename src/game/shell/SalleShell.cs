/*
 * Ties the shell to the rest of the game: it lists the shell's actions for a reset, a change of
 * scene and a full forgetting, and connects events to the classes that answer them. Brancher makes
 * the instance available as Coquille.Actuelle, through which other code reaches GameController and
 * ScreenLoader by the ICoquille interface.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Shell;

public sealed class SalleShell : Salle, ICoquille
{
    /// <summary>
    /// Pairs a stage with an action; a stage may come more than once, as Dialogues does with three
    /// actions. The watchdog stands before the login, so that a login that stalls is already being
    /// timed.
    /// </summary>
    public override (EtapeReset Etape, Action Faire)[] Reset =>
    [
        (EtapeReset.ScreenSleep, () => Device.StayAwake = false),
        (EtapeReset.ViewsAndPopups, GameController.OublierVue),
        (EtapeReset.ShellTimers, GameController.AnnulerMinuteries),
        (EtapeReset.SceneHeldBack, GameController.CancelAutoSceneActivation),
        (EtapeReset.SceneSwitch, GameController.AbandonnerTout),
        (EtapeReset.CurrentScene, GameController.OublierScene),
        (EtapeReset.WebView, MyWebView.ResetAll),
        (EtapeReset.Dialogues, NativeDialogs.CloseDialogs),
        (EtapeReset.Dialogues, () => PopupsManager.CloseAllPopUp()),
        (EtapeReset.Dialogues, ReferencePopups.FermerTout),
        (EtapeReset.LoadingScreen, ScreenLoader.PrepareInit),
        (EtapeReset.LoaderStays, () => ScreenLoader.PreventHideLoaderOnViewReady = true),
        (EtapeReset.Watchdog, () => GameController.StartAutoReset()),
        (EtapeReset.Login, () => ComportementLogin.Start(GameController.LoginComplete)),
    ];

    public override Action[] ChangementDeScene => [ReferencePopups.FermerTout, FermerLaPageWeb, ScreenLoader.LeverLesVoiles];

    public override Action[] Oubli =>
        [NativeDialogs.Oublier, ScreenLoader.Oublier, GameController.OublierDeconnexion, SoundManager.DoStopMusic];

    public override void Enregistrer() => ScenesDuJeu.Enregistrer();

    /// <summary>
    /// To be called once: the handlers are added with += and not removed here, so a second call
    /// would make them run twice for one event.
    /// </summary>
    public override void Brancher()
    {
        Coquille.Actuelle = this;
        InactivityChecker.Repris += GameController.RecoSocketIfNeeded;
        SoundManager.Langue = () => ModelJoueur.Langue;
        ComportementsPlateforme.PageDemandee += MyWebView.AfficheWebView;
        ComportementsPlateforme.PageFermee += MyWebView.CloseWebView;
        ComportementShare.Copie += () => AffichageInfos.AfficheMessage(Textes.CopiePourPartager);
        ActionsAmis.RetourDemande += () => ViewManager.AfficheMenu(appelServeurAvant: false, cancelPartie: true);
        ViewManager.RetourDePartie += ActionsClub.FinCombatClub;
        EcransDuWeb.Actuels = new EcransDeLaCoquille();
    }

    private static void FermerLaPageWeb()
    {
        // With no page open, a change of scene sends the platform no request to close one.
        if (MyWebView.IsOpen) ComportementsPlateforme.CloseIFrame();
    }

    bool ICoquille.IsDeco => GameController.IsDeco;

    void ICoquille.MontrerErrReseau(bool visible)
    {
        if (visible) ScreenLoader.AfficheErrReseau();
        else ScreenLoader.MasqueErrReseau();
    }

    void ICoquille.ResetGame() => GameController.ResetGame();

    void ICoquille.DoDeco() => GameController.DoDeco();

    void ICoquille.HideLoader()
    {
        // The reset sets this flag to keep the loader up. Clearing it here lifts that hold for
        // later views too, not just for this one call.
        ScreenLoader.PreventHideLoaderOnViewReady = false;
        ScreenLoader.HideLoader();
    }
}
