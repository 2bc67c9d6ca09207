/*
 * Decides which actions the shown player allows and carries them out. MajBoutons sets the buttons
 * on each refresh of the sheet, and the click handlers either act at once or go through Demander
 * for a confirmation. Each request to the clan raises the overlay, and its callback lowers it
 * before telling the result. Ranks are ordered with the highest first, so a smaller value commands
 * a larger one.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Social;

// Promoting, removing, inviting and challenging the player who is shown.
public sealed partial class GestionFicheJoueur
{
    /// <summary>
    /// Time left between setting the sheet aside and showing the dialogue.
    /// </summary>
    private const float avantLaQuestion = 0.15f;

    private readonly Row outils;
    private readonly Bouton boutonpromote, boutonremove, boutonInviter, boutonDuel;

    /// <summary>
    /// The test above 0 comes first so that two players without a clan do not count as being in the
    /// same one.
    /// </summary>
    private bool EstDeMonClan => ModelJoueur.no_clan > 0 && datas.club_no == ModelJoueur.no_clan;

    /// <summary>
    /// Strictly smaller: equals have no hold on each other. It is also false when GetMoi finds no
    /// member for the player.
    /// </summary>
    private bool EstSousMesOrdres =>
        datas.club_no >= 0 && datas.club_no == ModelInfoClub.club_no && ModelInfoClub.GetMoi() is { } moi && moi.rang < datas.rang;

    private string Nom => Typo.SansBalises(datas.nom);

    /// <summary>
    /// Until the information is in, full is false and every action is hidden, because datas may
    /// hold little more than a number. Inviting needs a player without a clan and a clan to offer;
    /// a duel needs a friend or a clan mate other than oneself.
    /// </summary>
    private void MajBoutons(bool full)
    {
        outils.Active = full && EstSousMesOrdres;
        boutonInviter.Active = full && datas.club_no <= 0 && ModelInfoClub.club_no > 0;
        boutonDuel.Active = full && datas.no_joueur != ModelJoueur.IDJoueur && (poto is not null || EstDeMonClan);
        boutonremove.Texte = datas.rang == RangDeClub.Member ? Textes.Exclure : Textes.Retrograder;
    }

    /// <summary>
    /// The sheet is set aside, not closed, so that a refusal can bring it back through ReshowFiche.
    /// </summary>
    private void Demander(string titre, string texte, string oui, Action faire, GestionFicheDialogue.colorBouton couleur)
    {
        Ecarter();
        After(avantLaQuestion, () => GestionFicheDialogue.AfficherFicheDialogue(titre, texte, oui, faire, ReshowFiche, couleur));
    }

    private void ClickButtonPromote()
    {
        // Promoting a vice-president names a new president, hence a text of its own and a red
        // button.
        var succession = datas.rang == RangDeClub.VicePresident;
        // One less is one rank higher, so the text names the rank to be gained.
        var texte = succession
            ? Textes.PromotionPresident.Avec("president", RangDeClub.President.Titre()).Avec("vice-president", datas.rang.Titre())
            : Textes.PromotionRang.Avec("rang", (datas.rang - 1).Titre());
        var couleur = succession ? GestionFicheDialogue.colorBouton.rouge : GestionFicheDialogue.colorBouton.bleu;
        Demander(Textes.PromotionTitre, texte.Avec("promu", Nom).Avec("nom", Nom), Textes.PromotionOui, DoPromote, couleur);
    }

    private void DoPromote()
    {
        GestionFicheDialogue.CloseFicheSansAfter();
        // The sheet closes without waiting for the answer. That is why RetourPromotion is static
        // and relies on nothing in it.
        CloseFicheJoueurToClan();
        ScreenLoader.ShowOverlay();
        ActionsClub.PromouvoirJoueur(datas.no_joueur, RetourPromotion);
    }

    private static void RetourPromotion(ResultatServicePromote resultat)
    {
        ScreenLoader.HideOverlay();
        // An unknown player is treated as an error that resets the game; other results become a
        // message.
        if (resultat == ResultatServicePromote.joueur_non_trouve)
            ComportementErreurs.ResetGameFromError(resultat.ToString(), ListeErreurs.CLUB_PROMOTION);
        else MotsDuClan.Dire(MotsDuClan.Pour(resultat));
    }

    // On a member of rank it only takes a rank away, which needs no question.
    private void ClickButtonFire()
    {
        if (datas.rang != RangDeClub.Member) DoExclureClub();
        else
        {
            var texte = Textes.ExclureTexte.Avec("nom", Nom);
            Demander(Textes.ExclureTitre, texte, Textes.ExclureOui, DoExclureClub, GestionFicheDialogue.colorBouton.rouge);
        }
    }

    /// <summary>
    /// Serves both to demote and to exclude, with the same request. Unlike a promotion, it leaves
    /// the sheet in place until the answer.
    /// </summary>
    private void DoExclureClub()
    {
        GestionFicheDialogue.CloseFicheSansAfter();
        ScreenLoader.ShowOverlay();
        ActionsClub.ExclureJoueur(datas.no_joueur, RetourExclusion);
    }

    private void RetourExclusion(ResultatServicesClub resultat)
    {
        ScreenLoader.HideOverlay();
        if (resultat == ResultatServicesClub.action_ok) CloseFicheJoueurToClan();
        else if (resultat == ResultatServicesClub.joueur_non_trouve)
            ComportementErreurs.ResetGameFromError(resultat.ToString(), ListeErreurs.CLUB_EXCLUSION);
        else
        {
            MotsDuClan.Dire(resultat == ResultatServicesClub.rang_trop_faible ? Textes.RangInsuffisant : Textes.ActionImpossible);
            // After a refusal the sheet returns, if it still exists, since the question may have
            // set it aside.
            if (!IsDestroyed) ReshowFiche();
        }
    }

    private void ClickBoutonInviter()
    {
        ScreenLoader.ShowOverlay();
        ActionsClub.InviterUnJoueur(datas.no_joueur, datas.JoueurIA, static (resultat, DureeBann) =>
        {
            ScreenLoader.HideOverlay();
            MotsDuClan.Dire(MotsDuClan.Pour(resultat), DureeBann);
        });
    }

    private void ClickButtonDuel()
    {
        // A friend who is also in the clan is challenged as a friend. The order matches the
        // conditions that show the button.
        if (poto is not null) ActionsAmis.DemandeDuel(poto);
        else if (EstDeMonClan) ActionsAmis.DemandeDuelJoueurClub(datas.no_joueur);
    }
}
