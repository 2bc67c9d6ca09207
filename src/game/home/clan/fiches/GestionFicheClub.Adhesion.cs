using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

// Joining and leaving. Either makes the master's connection start anew, and nothing can be clicked until it has.
public sealed partial class GestionFicheClub
{
    private const float avantLaQuestion = 0.15f;

    /// <summary>The player has been removed from the clan: its sheet, with the button to leave, is out of date.</summary>
    internal static void FermerMonClub()
    {
        if (instance is { BoutonQuitter.Active: true }) CallCacherClub();
    }

    /// <summary>The player has been let into a clan while looking at one: it is read again, with the player among its members.</summary>
    internal static void RelireLeClub()
    {
        if (instance is not { opened: true } fiche) return;

        // Otherwise the old number of members would stay.
        fiche._club.nombre_de_membre = 0;
        fiche._club.HasInfos = false;
        Consulter(fiche._club);
    }

    internal static void MajBoutons()
    {
        if (instance is { opened: true } fiche) fiche.ManageBoutons(hide: !fiche._club.HasInfos);
    }

    private static void AttendreLaConnexion() => MasterSocketIO.OnSocketConnected.AddListener(DoHideOverlay);

    private static void DoHideOverlay()
    {
        MasterSocketIO.OnSocketConnected.RemoveListener(DoHideOverlay);
        ScreenLoader.HideOverlay();
    }

    private static void DoRejoindreClub(ResultatServiceDemandeARejoindre resultat, int attente)
    {
        if (resultat == ResultatServiceDemandeARejoindre.action_ok && attente <= 0)
        {
            AttendreLaConnexion();
            HomeClanSprite.InitModeClanQuandJoin();
            CallCacherClub();
            return;
        }

        ScreenLoader.HideOverlay();
        MotsDuClan.Dire(MotsDuClan.Pour(resultat), attente);
    }

    /// <summary>What leaving costs comes first.</summary>
    private static string QuestionDeDepart()
    {
        var seul = ModelInfoClub.info_club_joueur is [_];
        var question = seul ? Textes.QuitterClanDernier : Textes.QuitterClanTexte;
        var attente = ModelPrincipal.GetTempsRestantTo(ModelInfoClub.GetMoi()?.demande_fruit_heure_next ?? 0);
        var attendDesCartes = attente > 0 && ModelInfoClub.info_club_chat.Exists(item =>
            item.no_auteur == ModelJoueur.IDJoueur && item.info_demande is { } demande && demande.quantite_recu < demande.quantite_demande);
        return attendDesCartes ? $"{Textes.QuitterClanCartes.Avec("temps", Texte.ToCoCTime(attente))}\n\n{question}" : question;
    }

    private void CallDemandeRejoindre()
    {
        if (ModelJoueur.TempInterdictionClub > 0)
        {
            AffichageInfos.AfficheMessage(Textes.RejoindreAttente.Avec("temps", Texte.ToCoCTimeNoSec(ModelJoueur.TempInterdictionClub)));
            return;
        }

        ScreenLoader.ShowOverlay();
        ActionsClub.DemanderARejoindreLeClub(_club.no_club, DoRejoindreClub);
    }

    private void CallQuitter()
    {
        CacherClubLeft();
        After(avantLaQuestion, () => GestionFicheDialogue.AfficherFicheDialogue(
            Textes.QuitterClanTitre, QuestionDeDepart(), Textes.QuitterClanOui, QuitterClub, ReshowClub,
            GestionFicheDialogue.colorBouton.rouge));
    }

    private void QuitterClub()
    {
        // The player may have been removed while the question was open.
        if (ModelJoueur.no_clan <= 0) SortirDuClan();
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
            AttendreLaConnexion();
            HomeClanSprite.ReinitFagnon();
            SortirDuClan();
            return;
        }

        ScreenLoader.HideOverlay();
        if (resultat == ResultatServicesClub.joueur_non_trouve) AffichageInfos.AfficheMessage(Textes.ActionImpossible);
        if (resultat != ResultatServicesClub.action_impossible) return;

        ComportementErreurs.ResetGameFromError(resultat.ToString(), ListeErreurs.CLUB_DEPART);
        SortirDuClan();
    }

    private void SortirDuClan()
    {
        HomeClanSprite.DoDebloqueForClanForDuel();
        HomeClanSprite.DesinitModeClanStatic();
        if (opened) Fermer();
        else
        {
            // This sheet has made room for the question, and the answer came before it was back: it is closed without being shown again.
            var suite = OnClose;
            CloseAndEraseAllFiches();
            HomeClanSprite.RattachFagnon();
            foreach (var action in suite) action();
        }
    }
}
