/*
 * Decides which actions are offered for the player in datas and carries them out. UpdateButtons
 * sets what is visible from clan, rank and friendship. Promotion and expulsion first pass through
 * Ask, which sets the sheet aside and hands the dialogue ReshowFiche as the way back. The service
 * calls raise the overlay, and their reply handlers lower it before they report the result.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

// Promoting, removing, inviting and challenging the player who is shown.
public sealed partial class GestionFicheJoueur
{
    private const float questionDelay = 0.15f;

    private readonly Row managementButtons;
    private readonly Button boutonpromote, boutonremove, boutonInviter, boutonDuel;

    /// <summary>
    /// The first test keeps two players without a clan from passing as members of the same one.
    /// </summary>
    private bool IsInMyClan => ModelJoueur.no_clan > 0 && datas.club_no == ModelJoueur.no_clan;

    /// <summary>
    /// A lower rang is a higher rank, so only somebody strictly above the shown player can manage
    /// them; equals cannot. Without an entry for the player in the clan's data the answer is no.
    /// </summary>
    private bool CanManage =>
        datas.club_no >= 0 && datas.club_no == ModelInfoClub.club_no && ModelInfoClub.GetMoi() is { } me && me.rang < datas.rang;

    private string PlayerName => TextPresets.WithoutTags(datas.nom);

    private void UpdateButtons(bool full)
    {
        managementButtons.Active = full && CanManage;
        // An invitation needs a player without a clan and a clan to invite them to.
        boutonInviter.Active = full && datas.club_no <= 0 && ModelInfoClub.club_no > 0;
        // Nobody can challenge themselves; a friend can be challenged from any clan, others only
        // from the player's own.
        boutonDuel.Active = full && datas.no_joueur != ModelJoueur.IDJoueur && (poto is not null || IsInMyClan);
        boutonremove.Text = datas.rang == RangDeClub.Member ? Texts.Expel : Texts.Demote;
    }

    private void Ask(string title, string text, string yes, Action action, GestionFicheDialogue.colorBouton color)
    {
        SetAside();
        After(questionDelay, () => GestionFicheDialogue.AfficherFicheDialogue(title, text, yes, action, ReshowFiche, color));
    }

    private void ClickButtonPromote()
    {
        // Above a vice-president there is only the president, so this case has its own text with
        // both titles and a red button. For the others, rang - 1 is the next rank up.
        var isSuccession = datas.rang == RangDeClub.VicePresident;
        var text = isSuccession
            ? Texts.PromotionPresident.With("president", RangDeClub.President.GetTitle()).With("vice-president", datas.rang.GetTitle())
            : Texts.PromotionRank.With("rang", (datas.rang - 1).GetTitle());
        var color = isSuccession ? GestionFicheDialogue.colorBouton.rouge : GestionFicheDialogue.colorBouton.bleu;
        Ask(Texts.PromotionTitle, text.With("promu", PlayerName).With("nom", PlayerName), Texts.PromotionYes, DoPromote, color);
    }

    private void DoPromote()
    {
        GestionFicheDialogue.CloseFicheSansAfter();
        // The sheet closes without waiting for the reply, which is why OnPromotionReply is static
        // and touches no sheet. Expulsion keeps the sheet until the reply, since it may have to
        // show it again.
        CloseFicheJoueurToClan();
        ScreenLoader.ShowOverlay();
        ActionsClub.PromouvoirJoueur(datas.no_joueur, OnPromotionReply);
    }

    private static void OnPromotionReply(ResultatServicePromote result)
    {
        ScreenLoader.HideOverlay();
        // A player who is not found resets the game, as in OnExclusionReply; the other results,
        // success included, become a message.
        if (result == ResultatServicePromote.joueur_non_trouve)
            ComportementErreurs.ResetGameFromError(result.ToString(), ListeErreurs.CLUB_PROMOTION);
        else ClanMessages.Show(ClanMessages.For(result));
    }

    // On a member of rank it only takes a rank away, which needs no question.
    private void ClickButtonFire()
    {
        if (datas.rang != RangDeClub.Member) DoExclureClub();
        else
        {
            var text = Texts.ExpelText.With("nom", PlayerName);
            Ask(Texts.ExpelTitle, text, Texts.ExpelYes, DoExclureClub, GestionFicheDialogue.colorBouton.rouge);
        }
    }

    private void DoExclureClub()
    {
        // Demotion comes here directly, so there may be no question to close.
        GestionFicheDialogue.CloseFicheSansAfter();
        ScreenLoader.ShowOverlay();
        ActionsClub.ExclureJoueur(datas.no_joueur, OnExclusionReply);
    }

    private void OnExclusionReply(ResultatServicesClub result)
    {
        ScreenLoader.HideOverlay();
        if (result == ResultatServicesClub.action_ok) CloseFicheJoueurToClan();
        else if (result == ResultatServicesClub.joueur_non_trouve)
            ComportementErreurs.ResetGameFromError(result.ToString(), ListeErreurs.CLUB_EXCLUSION);
        else
        {
            ClanMessages.Show(result == ResultatServicesClub.rang_trop_faible ? Texts.RankTooLow : Texts.ActionImpossible);
            // The question had set the sheet aside, so a refusal has to bring it back, unless it
            // was destroyed while waiting.
            if (!IsDestroyed) ReshowFiche();
        }
    }

    private void ClickBoutonInviter()
    {
        ScreenLoader.ShowOverlay();
        // The static lambda holds nothing of the sheet, so the reply can be handled after it has
        // closed.
        ActionsClub.InviterUnJoueur(datas.no_joueur, datas.JoueurIA, static (result, DureeBann) =>
        {
            ScreenLoader.HideOverlay();
            ClanMessages.Show(ClanMessages.For(result), DureeBann);
        });
    }

    private void ClickButtonDuel()
    {
        // A friend who is also in the clan is challenged as a friend.
        if (poto is not null) ActionsAmis.DemandeDuel(poto);
        else if (IsInMyClan) ActionsAmis.DemandeDuelJoueurClub(datas.no_joueur);
    }
}
