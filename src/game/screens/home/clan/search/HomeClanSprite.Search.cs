using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

// The clan search, which a player without a clan sees, and a member may look at too.
public sealed partial class HomeClanSprite
{
    private const int anyAdmission = -1;

    private readonly SearchPanel searchPanel;
    private readonly GestionItemsClubRejoindre results = new();

    /// <summary>A member is looking at the other clans.</summary>
    private bool PasDeClanJusteVisionnage;

    private bool RechercheSiPasDeClanOK;

    /// <summary>While true, no search starts.</summary>
    public static bool cantcherche { get; set; }

    private static bool CanSearch => !cantcherche && MenuViewSprite.PageActu == Clan;

    /// <summary>
    /// Shows or hides the offer to found a clan or search for one: the name of a clan whose sheet is open takes its place. The open form
    /// keeps it away.
    /// </summary>
    public static void AffCreerClubParent(bool etat)
    {
        if (instance is { IsClanShown: false, IsFormOpen: false } page && !Abs_Fiche.InClassement && !Abs_Fiche.InMessagerie)
            page.searchPanel.CreerClubParent.Active = etat;
    }

    public void LancerRechercheSiPasDeClan()
    {
        if (ModelJoueur.no_clan > 0 || RechercheSiPasDeClanOK || !CanSearch || ModelJoueur.LockClan) return;

        RechercheSiPasDeClanOK = true;
        DoRecherche();
    }

    private void InitialisationModePasDeClan()
    {
        etatActuel = EtatHomeDeClan.Base;
        LoaderClan.Active = false;
        RemoveForm();
        searchPanel.Restart(canCreateClan: !PasDeClanJusteVisionnage);
        ReinitFagnon();
        LayOut();
        DoRecherche();
    }

    private void DoRecherche()
    {
        if (!CanSearch) return;

        var (country, cups, admission, min, max) = etatActuel == EtatHomeDeClan.RechercheAvancee && searchPanel.Filters is { } filters
            ? (filters.PaysChoixRecherche, filters.NbMinCoupes, anyAdmission, filters.NbFromMembers, filters.NbToMembers)
            : (ModelJoueur.iso_pays, 0, PHP_Club_ChercheClub.NotPrivate, 1, 0);
        RechercheDeClan.Rechercher(country, coupesSomme: 0, cups, admission, searchPanel.ClanName, min, max, ShowResults);

        void ShowResults()
        {
            if (IsDestroyed) return;

            results.UpdateListClubs();
            ShowHouse();
        }
    }

    private void AffichageAvancee() => ShowSearch(EtatHomeDeClan.RechercheAvancee);

    private void AffichageBase() => ShowSearch(EtatHomeDeClan.Base);

    private void ShowSearch(EtatHomeDeClan state)
    {
        etatActuel = state;
        searchPanel.IsAdvanced = state == EtatHomeDeClan.RechercheAvancee;
        LayOut();
    }

    // A tab that is refused springs back.
    private void ChooseTab(int tab)
    {
        if (tab == chatTab) ClickOngletChat();
        else OpenRechercheClub();
        LayOut();
    }

    private void OpenRechercheClub()
    {
        if (AfficheNotifTop.isDeplied() || WarnIfDuelWaiting() || etatActuel == EtatHomeDeClan.Creer || formForModif || !SestCo) return;

        GestionItemsChat.RetourEnBasDirect();
        PasDeClanJusteVisionnage = true;
        InitialisationModePasDeClan();
    }

    private void ClickOngletChat()
    {
        if (WarnIfDuelWaiting() || etatActuel == EtatHomeDeClan.Creer || formForModif || ModelJoueur.no_clan <= 0) return;

        PasDeClanJusteVisionnage = false;
        if (!MasterSocketIO.IsClubConnected) OnSocketConnecting();
        MajDatasClan();
    }
}
