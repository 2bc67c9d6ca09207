/*
 * Opens, sends and closes the one form that serves both to found a clan and to edit the player's
 * own. Founding is a state of the page, EtatHomeDeClan.Creer, while editing leaves that state
 * alone and sets formForModif. Appel_CreerClub sends the charter under an overlay, and its
 * callbacks lift the overlay and, unless the form must stay, go through HideForm, which restores
 * the page.
 */
using Pellomar.Game.Ancien;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

// Founding a clan, and editing it.
public sealed partial class HomeClanSprite
{
    private const float glissade = 0.2f;
    private const int erreurModif = 10124;

    private readonly FormulaireDeClan FormulaireParent;

    /// <summary>The form is open on the player's own clan.</summary>
    private bool formForModif;

    private FormulaireCreationClan? FormCreation;

    internal bool FormulaireOuvert => formForModif || etatActuel == EtatHomeDeClan.Creer;

    /// <summary>The older form, which no button opens.</summary>
    public void AfficherFormulaireCreationClan() => (FormCreation ??= FormulaireAncien.Creer<FormulaireCreationClan>())?.AfficherFormulaire();

    /// <summary>
    /// Takes itself off the event first, so that a later reconnection does not lift an overlay put
    /// up for something else.
    /// </summary>
    private static void DoHideOverlay()
    {
        MasterSocketIO.OnClubConnected.RemoveListener(DoHideOverlay);
        ScreenLoader.HideOverlay();
    }

    private void AffichageCreationClub()
    {
        if (ModelJoueur.TempInterdictionClub > 0)
        {
            Avis.Dire(Textes.CreerClanAttente.Avec("temps", Texte.ToCoCTimeNoSec(ModelJoueur.TempInterdictionClub)));
            return;
        }

        var offre = recherche.CreerClubParent;
        Chercher(EtatHomeDeClan.Creer);
        offre.KillTweens();
        offre.MoveXTo(-MenuViewSprite.Taille.X, glissade).Then(() => offre.Active = false);
        FormulaireParent.AffForm();
    }

    private void OpenClubEditor()
    {
        GestionFicheClub.CallCacherClub();
        // Set before Disposer, which reads it to hide the clan's parts and to let the wood down
        // over the full height.
        formForModif = true;
        Disposer();
        FormulaireParent.AffFormForModif();
    }

    private void Appel_CreerClub(Charte charte)
    {
        ScreenLoader.ShowOverlay();
        var (nom, fond, icone, description, coupes, type, pays) = charte;
        // The two calls take pays and type in opposite orders, and an edit sends no name.
        if (formForModif) ActionsClub.MajInfosClub(fond, icone, description, coupes, pays, type, ModifClubComplete);
        else CreationDeClan.Creer(nom, fond, icone, description, coupes, type, pays, CreationClubComplete, CreationClubCompleteAbort);
    }

    private void CreationClubComplete()
    {
        // The new clan's overlay stays until its socket is connected, at once if it already is.
        if (MasterSocketIO.IsClubConnected) DoHideOverlay();
        else MasterSocketIO.OnClubConnected.AddListener(DoHideOverlay);
        InitModeClanQuandJoin();
    }

    private void CreationClubCompleteAbort(int _)
    {
        ScreenLoader.HideOverlay();
        HideForm();
    }

    /// <summary>
    /// Success closes the form. The other known results leave it open with what was typed, and a
    /// result not listed here throws.
    /// </summary>
    private void ModifClubComplete(ResultatServicesClub resultat)
    {
        ScreenLoader.HideOverlay();
        switch (resultat)
        {
            case ResultatServicesClub.action_ok: HideForm(); break;
            case ResultatServicesClub.autre_action_en_cours: break;
            case ResultatServicesClub.action_impossible: Avis.Dire(Textes.ActionImpossible); break;
            case ResultatServicesClub.rang_trop_faible: Avis.Dire(Textes.RangInsuffisant); break;
            case ResultatServicesClub.joueur_non_trouve: Avis.Desaccord(resultat, erreurModif); break;
            default: throw Avis.Inconnu(resultat);
        }
    }

    private void Appel_CloseFormulaire()
    {
        // Tested before HideForm, which clears the flag: closing an edit leads back to the clan's
        // sheet, closing a foundation does not.
        if (formForModif) After(0.125f, OpenFicheClubClanOwner);
        HideForm();
    }

    private void HideForm()
    {
        // The server's answer may come after the page is gone.
        if (IsDestroyed) return;

        RetirerLeFormulaire();
        if (FaceDuClan)
        {
            MajDatasClan();
            return;
        }

        var offre = recherche.CreerClubParent;
        AffichageBase();
        ReinitFagnon();
        // If the form closes within 0.2 s, the slide out is still running and would switch the
        // offer off at its end.
        offre.KillTweens();
        offre.Active = true;
        offre.X = -MenuViewSprite.Taille.X;
        offre.MoveXTo(0, glissade);
    }

    private void RetirerLeFormulaire()
    {
        formForModif = false;
        FormulaireParent.Sortir();
    }
}
