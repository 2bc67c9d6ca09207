/*
 * Plugs the data models into the life cycle that GameModules runs. An ordinary reset calls only
 * the player model, while a full reset goes through the whole list, the stored account included.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public sealed class ModelsModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset => [(ResetStep.Player, ModelJoueur.ResetStatic)];

    /// <summary>
    /// ResetFully runs these in order and catches nothing: one that throws keeps the later ones
    /// from running.
    /// </summary>
    public override Action[] FullReset =>
    [
        // First: what follows writes, and must not reach the files of a real player.
        DeviceStore.Forget,
        ModelPrincipal.Forget,
        ParamServeur.Forget,
        LocaleParser.Forget,
        ModelLangue.Forget,
        ModelPays.Forget,
        ModelJoueur.Forget,
        ModelFruitsJoueur.Forget,
        ModelDecksJoueur.Forget,
        ModelHistoriqueParties.Forget,
        ModelPots.Forget,
        From_Pots_Ouverture.Forget,
        ModelRecompenseEnAttente.Forget,
        ModelPaiements.Forget,
        FromValidePaiementMobile.Forget,
        ModelIleAuxChampis.Forget,
        FromServicesIAC.Forget,
        ModelInfoClub.Forget,
        NotifDemandeCarte.Forget,
        ResultatsRechercheClub.Forget,
        ModelClassement.Forget,
        ModelAmis.Forget,
        Messagerie.Forget,
        ModelNotifsInternes.Forget,
        SharedObjects.Forget,
        FromServicesMenu.Forget,
        FromInit.Forget,
        FromNotifsPush.Forget,
        FromServicesMessages.Forget,
        FromServicesAmis.Forget,
        FromUpgradeCarte.Forget,
        ModelRecompenseChampionatEnAttente.RecompenseOK,
        FromSyncGameCenter.Reset,
        PreferencesJoueur.ResetAll,
        () => PreferencesJoueur.force_recheck_notifs_push_ios = false,
        () => ModelInfoClub.HasJoinedRoom = false,
    ];

    /// <summary>
    /// The function is called anew for each error message, so the number is the one current at that
    /// moment.
    /// </summary>
    public override void Wire() => MyException.Player = () => ModelJoueur.IDJoueur;
}
