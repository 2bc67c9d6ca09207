using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

// What a member can do from the page: ask for cards or a duel, look at the clan, collect its pot.
public sealed partial class HomeClanSprite
{
    private const int duelError = 10123;

    private const float waitingOpacity = 0.4f;

    private Row? leaderButtons;

    /// <summary>The player's own duel waits for an opponent: the page cannot be left.</summary>
    public static bool BloqueControlsForDuel
    {
        get;
        private set
        {
            field = value;
            instance?.btnDemandeDuel.Look.Alpha = value ? waitingOpacity : 1;
        }
    }

    public static void ReinitDemandeFruits() => instance?.btnDemandeFruits.Follow(ModelInfoClub.GetMoi());

    public static void DoBloqueClanForDuel()
    {
        BloqueControlsForDuel = true;
        LockPage();
    }

    public static void DoDebloqueForClanForDuel()
    {
        BloqueControlsForDuel = false;
        UnlockPage();
    }

    /// <summary>The buttons of a clan's leaders, for its sheet to carry: write to the clan, and edit it.</summary>
    public static Row CreateLeaderButtons()
    {
        var buttons = new Row(Theme.Gap, "tools")
        {
            Button.Square("icons/message", ButtonColor.Violet, GestionFicheClub.CloseForMessage),
            Button.Square("icons/pencil", ButtonColor.Violet, static () => instance?.OpenClubEditor()),
        };
        buttons.Active = false;
        instance?.leaderButtons = buttons;
        return buttons;
    }

    /// <summary>
    /// Shows or hides the leaders' buttons: only a leader sees <see cref="CreateLeaderButtons">them</see>, and only while the page shows
    /// the clan.
    /// </summary>
    public static void DoShowEditClub(bool to) => instance?.leaderButtons?.Active =
        to && InClan && instance.IsClanShown && ModelInfoClub.GetMoi()?.rang is RangDeClub.President or RangDeClub.VicePresident;

    private static void LockPage()
    {
        MenuViewSprite.StopScroll();
        HomeNavigation.CantCLickonItem = true;
    }

    private static void UnlockPage()
    {
        if (BloqueControlsForDuel) return;

        MenuViewSprite.StartScroll();
        HomeNavigation.CantCLickonItem = Abs_Fiche.NbPopUps > 0;
    }

    /// <summary>The player's own duel locks the page, and they are told so.</summary>
    private static bool WarnIfDuelWaiting()
    {
        if (BloqueControlsForDuel) Notices.Show(Texts.DuelWaitsForYou);
        return BloqueControlsForDuel;
    }

    private static void ClickOnBoutonDemanderFruits()
    {
        if (WarnIfDuelWaiting() || ModelInfoClub.GetMoi() is not { } me) return;

        var remaining = ModelPrincipal.GetTempsRestantTo(me.demande_fruit_heure_next);
        if (remaining > 0) Notices.Show(Texts.NextRequestIn.With("temps", Texte.ToCoCTime(remaining)));
        else FicheDemandeCartes.AfficherFicheDemandeCartes();
    }

    private static void ClickOnBoutonDemanderDuel()
    {
        if (WarnIfDuelWaiting()) return;

        Input.IgnoreQuickClicks();
        DoBloqueClanForDuel();
        ActionsClub.DemandeDuel(DemandeDuelComplete);
    }

    private static void DemandeDuelComplete(ResultatServicesClub resultat)
    {
        if (resultat == ResultatServicesClub.action_ok) return;

        DoDebloqueForClanForDuel();
        if (resultat == ResultatServicesClub.action_impossible) Notices.Show(Texts.ActionImpossible);
        if (resultat == ResultatServicesClub.joueur_non_trouve) Notices.ResetGame(resultat, duelError);
    }

    private static void OpenFicheClubClanOwner()
    {
        GestionFicheClub.AfficherClub(ModelInfoClub.ToResultatRechercheClub());
        GestionFicheClub.AfficherInfos();
    }

    private static void OpenFicheClubPotClanOwner()
    {
        GestionFicheInfosPots.AfficherFicheInfosPots(ModelInfoClub.ToResultatRechercheClub());
        GestionFicheInfosPots.AfficherInfos();
    }

    private void ClickRecolterPotWeekEnd()
    {
        ScreenLoader.ShowOverlay();
        From_Pots_Ouverture.Reset();
        From_Pots_Ouverture.pot_en_cours_d_ouverture = TypePot.CLUBS_POT;
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
        ActionsClub.CollecterCoffre(DoClickRecolterPot);
    }

    private void DoClickRecolterPot(ResultatServiceCollecteCoffre resultat)
    {
        ScreenLoader.HideOverlay();
        if (IsDestroyed) return;

        if (resultat != ResultatServiceCollecteCoffre.action_ok)
        {
            MenuViewSprite.AnimeOuverturePot.AnnulerOuverture();
            return;
        }

        After(0.15f, ShowClanAgain);
        MenuViewSprite.AnimeOuverturePot.StartAnime(ShowClanAgain);
    }

    // The player may have been removed while the pot was opening.
    private void ShowClanAgain()
    {
        if (ModelJoueur.no_clan > 0) InitModeClan();
    }
}
