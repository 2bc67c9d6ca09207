using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

// What a member can do from the page: ask for cards or a duel, look at the clan, collect its pot.
public sealed partial class HomeClanSprite
{
    private const int erreurDuel = 10123;

    private const float opaciteEnAttente = 0.4f;

    private Row? outilsDuChef;

    /// <summary>The player's own duel waits for an opponent: the page cannot be left.</summary>
    public static bool BloqueControlsForDuel { get; private set; }

    /// <summary>Outlasts <see cref="BloqueControlsForDuel"/>, which is forgotten whenever the clan's face is entered anew.</summary>
    private bool defiLance
    {
        get;
        set
        {
            field = value;
            btnDemandeDuel.Look.Alpha = value ? opaciteEnAttente : 1;
        }
    }

    public static void ReinitDemandeFruits() => instance?.btnDemandeFruits.Suivre(ModelInfoClub.GetMoi());

    public static void DoBloqueClanForDuel()
    {
        BloqueControlsForDuel = true;
        instance?.defiLance = true;
        RetenirLaPage();
    }

    public static void DoDebloqueForClanForDuel()
    {
        BloqueControlsForDuel = false;
        instance?.defiLance = false;
        LibererLaPage();
    }

    /// <summary>The buttons of a clan's leaders, for its sheet to carry: write to the clan, and edit it.</summary>
    public static Row CreerOutilsDuChef()
    {
        var outils = new Row(Theme.Ecart, "outils")
        {
            Bouton.Carre("icones/message", Teinte.Violet, GestionFicheClub.CloseForMessage),
            Bouton.Carre("icones/crayon", Teinte.Violet, static () => instance?.OpenClubEditor()),
        };
        outils.Active = false;
        instance?.outilsDuChef = outils;
        return outils;
    }

    /// <summary>Only a leader sees <see cref="CreerOutilsDuChef">them</see>, and only over the clan's own face.</summary>
    public static void DoShowEditClub(bool to) => instance?.outilsDuChef?.Active =
        to && InClan && instance.FaceDuClan && ModelInfoClub.GetMoi()?.rang is RangDeClub.President or RangDeClub.VicePresident;

    private static void RetenirLaPage()
    {
        MenuViewSprite.StopScroll();
        HomeNavigation.CantCLickonItem = true;
    }

    private static void LibererLaPage()
    {
        if (BloqueControlsForDuel) return;

        MenuViewSprite.StartScroll();
        HomeNavigation.CantCLickonItem = Abs_Fiche.NbPopUps > 0;
    }

    /// <summary>True, with a word to the player, under the duel's lock.</summary>
    private static bool DuelAttend()
    {
        if (BloqueControlsForDuel) Avis.Dire(Textes.DuelAttendDeja);
        return BloqueControlsForDuel;
    }

    private static void ClickOnBoutonDemanderFruits()
    {
        if (DuelAttend() || ModelInfoClub.GetMoi() is not { } moi) return;

        var reste = ModelPrincipal.GetTempsRestantTo(moi.demande_fruit_heure_next);
        if (reste > 0) Avis.Dire(Textes.ProchaineDemandeDans.Avec("temps", Texte.ToCoCTime(reste)));
        else FicheDemandeCartes.AfficherFicheDemandeCartes();
    }

    private static void ClickOnBoutonDemanderDuel()
    {
        if (DuelAttend()) return;

        Input.SpendClick();
        DoBloqueClanForDuel();
        ActionsClub.DemandeDuel(DemandeDuelComplete);
    }

    private static void DemandeDuelComplete(ResultatServicesClub resultat)
    {
        if (resultat == ResultatServicesClub.action_ok) return;

        DoDebloqueForClanForDuel();
        if (resultat == ResultatServicesClub.action_impossible) Avis.Dire(Textes.ActionImpossible);
        if (resultat == ResultatServicesClub.joueur_non_trouve) Avis.Desaccord(resultat, erreurDuel);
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

        After(0.15f, RevoirLeClan);
        MenuViewSprite.AnimeOuverturePot.StartAnime(RevoirLeClan);
    }

    // The player may have been removed while the pot was opening.
    private void RevoirLeClan()
    {
        if (ModelJoueur.no_clan > 0) InitModeClan();
    }
}
