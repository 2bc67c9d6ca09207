using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

// Joining and leaving. Either makes the master's connection start anew, and nothing can be clicked until it has.
public sealed partial class GestionFicheClub
{
    private const float questionDelay = 0.15f;

    /// <summary>Closes the sheet of the clan that the player has just been removed from: its button to leave is out of date.</summary>
    internal static void CloseMyClan()
    {
        if (instance is { BoutonQuitter.Active: true }) CallCacherClub();
    }

    internal static void UpdateButtons()
    {
        if (instance is { opened: true } sheet) sheet.ManageBoutons(hide: !sheet._club.HasInfos);
    }

    /// <summary>Somebody has joined the player's own clan, perhaps by the invitation that this sheet offers; or the player has.</summary>
    private void ShowNewMember()
    {
        if (!IsMyClan || !(opened || IsAside)) return;

        _club = ModelInfoClub.ToResultatRechercheClub();
        MiseAjourDatas(full: true);
    }

    private static void HideOverlayWhenConnected() => MasterSocketIO.OnSocketConnected.AddListener(DoHideOverlay);

    private static void DoHideOverlay()
    {
        MasterSocketIO.OnSocketConnected.RemoveListener(DoHideOverlay);
        ScreenLoader.HideOverlay();
    }

    private static void DoRejoindreClub(ResultatServiceDemandeARejoindre resultat, int wait)
    {
        if (resultat == ResultatServiceDemandeARejoindre.action_ok && wait <= 0)
        {
            HideOverlayWhenConnected();
            HomeClanSprite.InitModeClanQuandJoin();
            CallCacherClub();
            return;
        }

        ScreenLoader.HideOverlay();
        ClanMessages.Show(ClanMessages.For(resultat), wait);
    }

    /// <summary>The question before a player leaves the clan. What would be lost comes first.</summary>
    private static string GetLeaveQuestion()
    {
        var alone = ModelInfoClub.info_club_joueur is [_];
        var question = alone ? Texts.LeaveClanAsLast : Texts.LeaveClanText;
        var wait = ModelPrincipal.GetTempsRestantTo(ModelInfoClub.GetMoi()?.demande_fruit_heure_next ?? 0);
        var awaitsCards = wait > 0 && ModelInfoClub.info_club_chat.Exists(item =>
            item.no_auteur == ModelJoueur.IDJoueur && item.info_demande is { } request && request.quantite_recu < request.quantite_demande);
        return awaitsCards ? $"{Texts.LeaveClanLosesCards.With("temps", Texte.ToCoCTime(wait))}\n\n{question}" : question;
    }

    private void CallDemandeRejoindre()
    {
        if (ModelJoueur.TempInterdictionClub > 0)
        {
            AffichageInfos.AfficheMessage(Texts.JoinWait.With("temps", Texte.ToCoCTimeNoSec(ModelJoueur.TempInterdictionClub)));
            return;
        }

        ScreenLoader.ShowOverlay();
        ActionsClub.DemanderARejoindreLeClub(_club.no_club, DoRejoindreClub);
    }

    private void CallQuitter()
    {
        CacherClubLeft();
        After(questionDelay, () => GestionFicheDialogue.AfficherFicheDialogue(
            Texts.LeaveClanTitle, GetLeaveQuestion(), Texts.LeaveClanYes, QuitterClub, ReshowClub,
            GestionFicheDialogue.colorBouton.rouge));
    }

    private void QuitterClub()
    {
        // The player may have been removed while the question was open.
        if (ModelJoueur.no_clan <= 0) LeaveClan();
        else
        {
            ScreenLoader.ShowOverlay();
            ActionsClub.QuitterLeClub(DoQuitterClub);
        }

        GestionFicheDialogue.CloseFiche();
    }

    private void DoQuitterClub(ResultatServicesClub resultat)
    {
        if (resultat == ResultatServicesClub.action_ok)
        {
            HideOverlayWhenConnected();
            HomeClanSprite.ReinitFagnon();
            LeaveClan();
            return;
        }

        ScreenLoader.HideOverlay();
        if (resultat == ResultatServicesClub.joueur_non_trouve) AffichageInfos.AfficheMessage(Texts.ActionImpossible);
        if (resultat != ResultatServicesClub.action_impossible) return;

        ComportementErreurs.ResetGameFromError(resultat.ToString(), ListeErreurs.CLUB_DEPARTURE);
        LeaveClan();
    }

    private void LeaveClan()
    {
        HomeClanSprite.DoDebloqueForClanForDuel();
        HomeClanSprite.DesinitModeClanStatic();
        if (opened) Close();
        else
        {
            // This sheet has made room for the question, and the answer came before it was back: it is closed without being shown again.
            var next = OnClose;
            CloseAndEraseAllFiches();
            HomeClanSprite.RattachFagnon();
            foreach (var action in next) action();
        }
    }
}
