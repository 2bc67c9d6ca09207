/*
 * Plugs the home screen into the game: it registers the scene, ties sheets and pages to events
 * raised elsewhere, and lists the images to load and the static state to clear at each kind of
 * reset. CreateHome picks between the plain home scene and CreateStandalone, which adds its own
 * info display, dialogs and click handling.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

public sealed class HomeModule : GameModule
{
    /// <summary>The name of what stands in for the shell in <see cref="CreateStandalone"/>.</summary>
    public const string StandIn = "doublure";

    public override (ResetStep Step, Action Act)[] Reset =>
    [
        (ResetStep.HomeNavigation, HomeNavigation.ResetStatics),
        (ResetStep.Sheets, Abs_Fiche.CloseAndEraseAllFiches),
        (ResetStep.ShopNotification, () => MenuViewSprite.CanShowNotifBoutique = true),
    ];

    public override Action[] SceneChange => [HomeNavigation.ResetStatics, Abs_Fiche.CloseAndEraseAllFiches];

    public override Action[] FullReset =>
    [
        HomeNavigation.ResetStatics,
        Abs_Fiche.ReinitStatics,
        Abs_Fiche._ReDo,
        HomeHeader.Forget,
        () => MenuViewSprite.CanShowNotifBoutique = MenuViewSprite.HistoriqueValide = false,
    ];

    public override IEnumerable<string> Images =>
    [
        .. HomePages.Backgrounds, .. Pictures.In("frames"), .. Pictures.In("icons"), .. Pictures.In("ui"),
        "effects/glow", "effects/rays", "emotes/blue-sleep", "emotes/blue-cry",
    ];

    /// <summary>
    /// Creates the home for a program without a shell: with stand-ins for what the shell brings, and with clicks allowed.
    /// </summary>
    /// <param name="view">Another home than the current one.</param>
    public static SceneObject CreateStandalone(SceneObject? view = null)
    {
        // The sheets are tracked statically, so those left from an earlier home are closed before
        // a new one is built.
        Abs_Fiche.CloseAndEraseAllFiches();
        MyClickRaycaster.EnabledOverlay = MyClickRaycaster.EnabledOverlayTransparent = MyClickRaycaster.EnabledIFrame = true;
        return new("home-only")
        {
            view ?? MenuViewSprite.CreateScene(),
            new SceneObject(StandIn) { AffichageInfos.Create(1020), DialogManager.Create(1030), new MyClickRaycaster() },
        };
    }

    public override void Register() => Scenes.Register(GameScenes.Home, CreateHome);

    /// <summary>
    /// Meant to run once: the handlers are added and not removed here, so a second call would make
    /// each event act twice.
    /// </summary>
    public override void Wire()
    {
        // The result is discarded, so whoever raises Connected does not wait for the reading to
        // finish.
        GameController.Connected += () => _ = GameModules.ReadAhead();
        ViewManager.SettingsRequested += GestionFicheSettings.AfficherFicheSettings;
        ViewManager.BattlePageRequested += () => MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
        ActionsClub.CardChanged += MenuViewSprite.ForceMajCarte;
        ActionsAmis.NoticeRemoved += AfficheNotifTop.HideNotif;
        ActionsAmis.NoticeShown += notice => AfficheNotifTop.AfficheNotifAvecBoutons(
            notice.Text, notice.Accept, notice.Refuse, notice.AcceptText, notice.RefuseText, AfficheNotifTop.Endless,
            force: AfficheNotifTop.Persistent);
    }

    private static SceneObject CreateHome()
    {
        // Only a null list leads to LogIn, an empty one does not. The call comes before the scene
        // is created, whichever kind is chosen below.
        if (ModelDecksJoueur.liste_decks is null) ComportementLogin.LogIn();
        return GameController.Instance.IsAlive() ? MenuViewSprite.CreateScene() : CreateStandalone();
    }
}
