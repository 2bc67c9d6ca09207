/*
 * Gives the base class Salle what it needs from the models: a step to run at EtapeReset.Player,
 * the list of actions that forget everything, and the link that tells MyException who is playing.
 * The models keep their state in static members, which outlive any object, so each has to be
 * cleared by name here.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public sealed class SalleModels : Salle
{
    /// <summary>
    /// The Player step runs ModelJoueur.ResetStatic alone; the full wipe, ModelJoueur.Reinitialiser
    /// included, goes through Oubli.
    /// </summary>
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.Player, ModelJoueur.ResetStatic)];

    /// <summary>
    /// Reading the property only builds the array; nothing is cleared until the caller runs the
    /// actions, in this order.
    /// </summary>
    public override Action[] Oubli =>
    [
        // First: what follows writes, and must not reach the files of a real player.
        Memoire.Reinitialiser,
        ModelPrincipal.Reinitialiser,
        ParamServeur.Reinitialiser,
        LocaleParser.Reinitialiser,
        ModelLangue.Reinitialiser,
        ModelPays.Reinitialiser,
        ModelJoueur.Reinitialiser,
        ModelFruitsJoueur.Reinitialiser,
        ModelDecksJoueur.Reinitialiser,
        ModelHistoriqueParties.Reinitialiser,
        ModelPots.Reinitialiser,
        From_Pots_Ouverture.Reinitialiser,
        ModelRecompenseEnAttente.Reinitialiser,
        ModelPaiements.Reinitialiser,
        FromValidePaiementMobile.Reinitialiser,
        ModelIleAuxChampis.Reinitialiser,
        FromServicesIAC.Reinitialiser,
        ModelInfoClub.Reinitialiser,
        NotifDemandeCarte.Reinitialiser,
        ResultatsRechercheClub.Reinitialiser,
        ModelClassement.Reinitialiser,
        ModelAmis.Reinitialiser,
        Messagerie.Reinitialiser,
        ModelNotifsInternes.Reinitialiser,
        SharedObjects.Reinitialiser,
        FromServicesMenu.Reinitialiser,
        FromInit.Reinitialiser,
        FromNotifsPush.Reinitialiser,
        FromServicesMessages.Reinitialiser,
        FromServicesAmis.Reinitialiser,
        FromUpgradeCarte.Reinitialiser,
        ModelRecompenseChampionatEnAttente.RecompenseOK,
        FromSyncGameCenter.Reset,
        PreferencesJoueur.ResetAll,
        () => PreferencesJoueur.force_recheck_notifs_push_ios = false,
        () => ModelInfoClub.SalonRejoint = false,
    ];

    /// <summary>
    /// A lambda and not a value: IDJoueur is read when MyException asks, so it follows a change of
    /// account.
    /// </summary>
    public override void Brancher() => MyException.Joueur = () => ModelJoueur.IDJoueur;
}
