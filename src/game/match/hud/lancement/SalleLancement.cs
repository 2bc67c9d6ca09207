/*
 * Connects the static launcher to the rest of the game in two directions. Brancher installs this
 * object as Lanceur.Actuel and subscribes the launcher to the events that end a match, while the
 * properties and one-line methods pass the interface's calls on to LancementPartieClient. No
 * launch state is kept here: each property reads the launcher's current value.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Hud;

/// <summary>Plugs the launcher into the sessions, and answers for it to the rooms below.</summary>
public sealed class SalleLancement : Salle, ILanceurDeParties
{
    public override (EtapeReset Etape, Action Faire)[] Reset =>
    [
        (EtapeReset.ShopMailboxAndMatchActions, ActionsJeu.Reset),
        (EtapeReset.MatchLauncher, LancementPartieClient.Reset),
    ];

    public override Action[] Oubli => [ActionsJeu.Reset, LancementPartieClient.Oublier];

    public int PartieEnCours => LancementPartieClient.PartieEnCours;

    public bool IsPartieOK => LancementPartieClient.IsPartieOK;

    public ModelInfoDuel? partie_en_attente_ami => LancementPartieClient.partie_en_attente_ami;

    public int id_chat_event_duel_club => LancementPartieClient.id_chat_event_duel_club;

    /// <summary>
    /// The handlers are added with +=, so a second call would make one result run PartieTerminee
    /// twice.
    /// </summary>
    public override void Brancher()
    {
        Lanceur.Actuel = this;
        // AttendreUnePartie cancels a held scene before it starts a new wait, because this handler
        // would otherwise reset that wait.
        GameController.SceneRetenueAbandonnee += LancementPartieClient.Renoncer;

        // Matches that run without a launch, such as those of bots among themselves, are none of the launcher's.
        Quillvexs_Client.StartTimeout = delai =>
        {
            // EnLancement is read when the delay is asked for, not when the handler is plugged in.
            if (Lanceur.EnLancement) LancementPartieClient.StartTimeout(delai);
        };
        EvenementsDePartie.Reglee += (status, recompenses) =>
        {
            if (Lanceur.EnLancement) LancementPartieClient.PartieTerminee(status, recompenses);
        };
        EvenementsDePartie.Perdue += LancementPartieClient.PartieTermineeNoInternet;
        EvenementsDePartie.Abandonnee += LancementPartieClient.FinPartieEntrainement;
        EvenementsDePartie.ReplayQuitte += LancementPartieClient.FinPartieReplay;
    }

    public void AfficheJeuOnline() => LancementPartieClient.AfficheJeuOnline();

    public void AfficheJeuOffline() => LancementPartieClient.AfficheJeuOffline();

    public void AfficheJeuTuto(int etapeTuto, int dureePartie) => LancementPartieClient.AfficheJeuTuto(etapeTuto, dureePartie);

    public void LanceDuel(ModelInfoDuel infoDuel, int id_chat_event) => LancementPartieClient.LanceDuel(infoDuel, id_chat_event);

    public void RenoncerAuDuel() => LancementPartieClient.RenoncerAuDuel();

    public void AttendreUnePartie() => LancementPartieClient.AttendreUnePartie();

    public void RejoindrePartieEnCours(bool auto, bool force) => LancementPartieClient.RejoindrePartieEnCours(auto, force);

    /// <summary>
    /// Goes to OuvrirReplay and not to the launcher's method of the same name: the archive must be
    /// read first, and an exception on the way must undo the launch.
    /// </summary>
    public void LancerReplay(ModelInfoDuel infoDuel, int no_joueur, Action<bool> OnComplete) =>
        LancementPartieClient.OuvrirReplay(infoDuel, no_joueur, OnComplete);
}
