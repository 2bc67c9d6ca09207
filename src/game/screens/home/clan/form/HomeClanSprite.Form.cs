/*
 * Opens the clan form on the page, sends what it hands over and puts the page back afterwards.
 * Founding runs in the state Creer, while editing sets formForModif and leaves the state alone;
 * IsFormOpen covers both. Appel_CreerClub raises an overlay and chooses the request, whose
 * callbacks lower it again. The failure of a founding, a saved edit and the close button end in
 * HideForm; a successful founding goes on to InitModeClanQuandJoin.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Older;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

// Founding a clan, and editing it.
public sealed partial class HomeClanSprite
{
    private const float slide = 0.2f;
    private const int editError = 10124;

    private readonly ClanForm FormulaireParent;

    /// <summary>The form is open on the player's own clan.</summary>
    private bool formForModif;

    private FormulaireCreationClan? FormCreation;

    internal bool IsFormOpen => formForModif || etatActuel == EtatHomeDeClan.Creer;

    /// <summary>The older form, which no button opens.</summary>
    public void AfficherFormulaireCreationClan() => (FormCreation ??= OlderForm.Create<FormulaireCreationClan>())?.AfficherFormulaire();

    private static void DoHideOverlay()
    {
        // Takes itself off the event, so that a later connection does not lower an overlay raised
        // for something else.
        MasterSocketIO.OnClubConnected.RemoveListener(DoHideOverlay);
        ScreenLoader.HideOverlay();
    }

    private void AffichageCreationClub()
    {
        if (ModelJoueur.TempInterdictionClub > 0)
        {
            Notices.Show(Texts.CreateClanWait.With("temps", Texte.ToCoCTimeNoSec(ModelJoueur.TempInterdictionClub)));
            return;
        }

        var offer = searchPanel.CreerClubParent;
        // The state changes before the form opens: from then on ChangeFagnon leaves the banner to
        // the form.
        ShowSearch(EtatHomeDeClan.Creer);
        offer.KillTweens();
        offer.MoveXTo(-MenuViewSprite.Size.X, slide).Then(() => offer.Active = false);
        FormulaireParent.AffForm();
    }

    private void OpenClubEditor()
    {
        GestionFicheClub.CallCacherClub();
        // Must precede LayOut, which reads it to hide the clan's own parts and let the panel down.
        formForModif = true;
        LayOut();
        FormulaireParent.AffFormForModif();
    }

    private void Appel_CreerClub(ClanSettings settings)
    {
        ScreenLoader.ShowOverlay();
        var (name, background, icon, description, cups, type, country) = settings;
        // An edit sends no name. The two calls also take type and country in opposite orders.
        if (formForModif) ActionsClub.MajInfosClub(background, icon, description, cups, country, type, ModifClubComplete);
        else CreationDeClan.Creer(name, background, icon, description, cups, type, country, CreationClubComplete, CreationClubCompleteAbort);
    }

    private void CreationClubComplete()
    {
        // The overlay stays until the clan's socket is connected, whichever comes first, the
        // answer or the connection.
        if (MasterSocketIO.IsClubConnected) DoHideOverlay();
        else MasterSocketIO.OnClubConnected.AddListener(DoHideOverlay);
        InitModeClanQuandJoin();
    }

    private void CreationClubCompleteAbort(int _)
    {
        ScreenLoader.HideOverlay();
        HideForm();
    }

    private void ModifClubComplete(ResultatServicesClub resultat)
    {
        ScreenLoader.HideOverlay();
        // Only action_ok closes the form. After a refusal with a notice it stays open with the
        // player's entries, and so it does while another action is running.
        switch (resultat)
        {
            case ResultatServicesClub.action_ok: HideForm(); break;
            case ResultatServicesClub.autre_action_en_cours: break;
            case ResultatServicesClub.action_impossible: Notices.Show(Texts.ActionImpossible); break;
            case ResultatServicesClub.rang_trop_faible: Notices.Show(Texts.RankTooLow); break;
            case ResultatServicesClub.joueur_non_trouve: Notices.ResetGame(resultat, editError); break;
            default: throw Notices.UnknownResult(resultat);
        }
    }

    private void Appel_CloseFormulaire()
    {
        // Asked before HideForm, which clears formForModif. Closing an edit leads back to the
        // clan's sheet.
        if (formForModif) After(0.125f, OpenFicheClubClanOwner);
        HideForm();
    }

    private void HideForm()
    {
        // An answer from the server may arrive after the page is gone.
        if (IsDestroyed) return;

        RemoveForm();
        if (IsClanShown)
        {
            MajDatasClan();
            return;
        }

        var offer = searchPanel.CreerClubParent;
        // ReinitFagnon follows, since ChangeFagnon does nothing while the state is still Creer.
        AffichageBase();
        ReinitFagnon();
        offer.KillTweens();
        offer.Active = true;
        // Undoes the slide in AffichageCreationClub: the offer comes back from the left edge where
        // it went out.
        offer.X = -MenuViewSprite.Size.X;
        offer.MoveXTo(0, slide);
    }

    private void RemoveForm()
    {
        formForModif = false;
        FormulaireParent.Exit();
    }
}
