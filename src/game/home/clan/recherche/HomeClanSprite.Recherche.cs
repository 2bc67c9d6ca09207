/*
 * Runs the clan search, for a player without a clan and for a member who browses.
 * InitialisationModePasDeClan resets the panel and sends a first request through DoRecherche,
 * whose answer refills the list of results. The tabs switch a member between this face and the
 * clan's own, and PasDeClanJusteVisionnage remembers which one was chosen.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

// The face of a player without a clan, which a member may look at too.
public sealed partial class HomeClanSprite
{
    private const int toutesEntrees = -1;

    private readonly PanneauDeRecherche recherche;
    private readonly GestionItemsClubRejoindre resultats = new();

    /// <summary>A member is looking at the other clans.</summary>
    private bool PasDeClanJusteVisionnage;

    /// <summary>
    /// Set by the first LancerRechercheSiPasDeClan that passes its checks, so that later calls
    /// return at once.
    /// </summary>
    private bool RechercheSiPasDeClanOK;

    /// <summary>While true, no search starts.</summary>
    public static bool cantcherche { get; set; }

    /// <summary>
    /// NiveauAtteint raises cantcherche around its refresh, so the page is rebuilt without sending
    /// a request.
    /// </summary>
    private static bool PeutChercher => !cantcherche && MenuViewSprite.PageActu == Clan;

    /// <summary>The offer to found or search gives way to the name of a clan whose sheet is open.</summary>
    public static void AffCreerClubParent(bool etat)
    {
        if (instance is { FaceDuClan: false } page && !Abs_Fiche.InClassement && !Abs_Fiche.InMessagerie)
            page.recherche.CreerClubParent.Active = etat;
    }

    public void LancerRechercheSiPasDeClan()
    {
        if (ModelJoueur.no_clan > 0 || RechercheSiPasDeClanOK || !PeutChercher || ModelJoueur.LockClan) return;

        RechercheSiPasDeClanOK = true;
        DoRecherche();
    }

    private void InitialisationModePasDeClan()
    {
        // Must come before DoRecherche, which picks its criteria from this state. The typed name
        // survives the reset and still counts in the search.
        etatActuel = EtatHomeDeClan.Base;
        LoaderClan.Active = false;
        RetirerLeFormulaire();
        recherche.Recommencer(peutFonder: !PasDeClanJusteVisionnage);
        ReinitFagnon();
        Disposer();
        DoRecherche();
    }

    private void DoRecherche()
    {
        if (!PeutChercher) return;

        // The short form asks for clans of the player's own country that are not private, from 1
        // member up; only the advanced form uses the filters.
        var (pays, coupes, ouvert, min, max) = etatActuel == EtatHomeDeClan.RechercheAvancee && recherche.Filtres is { } filtres
            ? (filtres.PaysChoixRecherche, filtres.NbMinCoupes, toutesEntrees, filtres.NbFromMembers, filtres.NbToMembers)
            : (ModelJoueur.iso_pays, 0, PHP_Club_ChercheClub.NonPrive, 1, 0);
        RechercheDeClan.Rechercher(pays, coupesSomme: 0, coupes, ouvert, recherche.Nom, min, max, Repondre);

        void Repondre()
        {
            // The answer can come after the page has been destroyed.
            if (IsDestroyed) return;

            resultats.UpdateListClubs();
            MontrerLaMaison();
        }
    }

    private void AffichageAvancee() => Chercher(EtatHomeDeClan.RechercheAvancee);

    private void AffichageBase() => Chercher(EtatHomeDeClan.Base);

    /// <summary>
    /// Only changes the form and the layout; no request leaves from here.
    /// </summary>
    private void Chercher(EtatHomeDeClan etat)
    {
        etatActuel = etat;
        recherche.Avancee = etat == EtatHomeDeClan.RechercheAvancee;
        Disposer();
    }

    // A tab that is refused springs back.
    private void ChoisirOnglet(int onglet)
    {
        if (onglet == ongletChat) ClickOngletChat();
        else OpenRechercheClub();
        Disposer();
    }

    private void OpenRechercheClub()
    {
        // SestCo refuses the tab until the clan's connection has come up once.
        if (AfficheNotifTop.isDeplied() || DuelAttend() || etatActuel == EtatHomeDeClan.Creer || formForModif || !SestCo) return;

        GestionItemsChat.RetourEnBasDirect();
        // Set first, because the next call reads it to hide the offer to found a clan. It also
        // keeps OnSocketConnected from bringing the clan's face back.
        PasDeClanJusteVisionnage = true;
        InitialisationModePasDeClan();
    }

    private void ClickOngletChat()
    {
        if (DuelAttend() || etatActuel == EtatHomeDeClan.Creer || formForModif || ModelJoueur.no_clan <= 0) return;

        PasDeClanJusteVisionnage = false;
        MajDatasClan();
    }
}
