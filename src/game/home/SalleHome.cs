/*
 * Ties the home to the rest of the game: it registers the scene, lists the pictures, subscribes to
 * the events of other parts and names the actions that clear static state. When the home scene is
 * created, CreerAccueil first enters the login if there is no deck list yet, then builds either
 * the home alone or, without a living GameController, the version that brings its own dialogs and
 * click handling.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

public sealed class SalleHome : Salle
{
    /// <summary>The name of what stands in for the shell in <see cref="CreerSeule"/>.</summary>
    public const string Doublure = "doublure";

    public override (EtapeReset Etape, Action Faire)[] Reset =>
    [
        (EtapeReset.HomeNavigation, HomeNavigation.ResetStatics),
        (EtapeReset.Sheets, Abs_Fiche.CloseAndEraseAllFiches),
        (EtapeReset.ShopNotification, () => MenuViewSprite.CanShowNotifBoutique = true),
    ];

    /// <summary>
    /// Sheets and navigation are static and would otherwise carry over into the next scene. The
    /// shop flag is left alone here, unlike in Reset.
    /// </summary>
    public override Action[] ChangementDeScene => [HomeNavigation.ResetStatics, Abs_Fiche.CloseAndEraseAllFiches];

    /// <summary>
    /// Goes further than Reset: the header is cleared as well, and both flags of MenuViewSprite
    /// fall to false, whereas Reset sets the shop flag to true.
    /// </summary>
    public override Action[] Oubli =>
    [
        HomeNavigation.ResetStatics,
        Abs_Fiche.ReinitStatics,
        Abs_Fiche._ReDo,
        HomeHeader.Oublier,
        () => MenuViewSprite.CanShowNotifBoutique = MenuViewSprite.HistoriqueValide = false,
    ];

    public override IEnumerable<string> Images =>
    [
        .. PagesDeLAccueil.Fonds, .. Pictures.In("cadres"), .. Pictures.In("icones"), .. Pictures.In("ui"),
        "effets/halo", "effets/rayons", "emotes/bleue-dormir", "emotes/bleue-pleure",
    ];

    /// <summary>The home of a program that has no shell around it: with what the shell would have brought, and its gates open.</summary>
    /// <param name="vue">Another home than the current one.</param>
    public static SceneObject CreerSeule(SceneObject? vue = null)
    {
        // Sheets are tracked in static state, so those of an earlier home are cleared before this
        // one is built.
        Abs_Fiche.CloseAndEraseAllFiches();
        MyClickRaycaster.EnabledOverlay = MyClickRaycaster.EnabledOverlayTransparent = MyClickRaycaster.EnabledIFrame = true;
        return new("accueil-seul")
        {
            vue ?? MenuViewSprite.Creer(),
            new SceneObject(Doublure) { AffichageInfos.Creer(1020), DialogManager.Creer(1030), new MyClickRaycaster() },
        };
    }

    public override void Enregistrer() => Scenes.Register(ScenesDuJeu.Accueil, CreerAccueil);

    /// <summary>
    /// Handlers are added with += and never removed here: a second call would make each event act
    /// twice.
    /// </summary>
    public override void Brancher()
    {
        // The result is discarded: nothing here waits for the reading or learns how it ended.
        GameController.Connecte += () => _ = Maison.LireDAvance();
        ViewManager.SettingsDemandes += GestionFicheSettings.AfficherFicheSettings;
        ViewManager.PageDeCombatDemandee += () => MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Combat);
        ActionsClub.CarteChangee += MenuViewSprite.ForceMajCarte;
        ActionsAmis.AvisRetire += AfficheNotifTop.HideNotif;
        // Shown with SansFin as its duration; AvisRetire, wired above, is the event that takes it
        // away.
        ActionsAmis.AvisAffiche += avis => AfficheNotifTop.AfficheNotifAvecBoutons(
            avis.Phrase, avis.Accepter, avis.Refuser, avis.TexteAccepter, avis.TexteRefuser, AfficheNotifTop.SansFin,
            force: AfficheNotifTop.Tenace);
    }

    private static SceneObject CreerAccueil()
    {
        // The home reads the player's decks while it is being built, so this check has to come
        // before either way of creating it.
        if (ModelDecksJoueur.liste_decks is null) ComportementLogin.Entrer();
        return GameController.Instance.IsAlive() ? MenuViewSprite.Creer() : CreerSeule();
    }
}
