/*
 * Sends the purchase of the castle's next level to the server once local checks have passed. Each
 * refusal found here goes straight to OnComplete. Otherwise PendingAction keeps the callback until
 * the reply has been applied to the models, and Reply turns its status text into the enum, with
 * erreur for any text it doesn't list.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ModelIleAuxChampis;

namespace Pellomar.Game.Island;

public enum RetourUpgradeChateau { OK, autre_action_en_cours, pas_assez_piment, niv_max, erreur }

public static class ActionsChateauDelaReine
{
    private static readonly PendingAction<RetourUpgradeChateau> upgrade = new();

    /// <summary>Buys the castle's next level. Only the server checks whether the wands suffice.</summary>
    public static void UpgradeChateau(Action<RetourUpgradeChateau> OnComplete)
    {
        if (upgrade.IsBusy) OnComplete(RetourUpgradeChateau.autre_action_en_cours);
        else if (!IsLoaded) OnComplete(RetourUpgradeChateau.erreur);
        else if (!IACChateau.Upgradable) OnComplete(RetourUpgradeChateau.niv_max);
        else if (IACChateau.CoutUpgrade > NBPiments) OnComplete(RetourUpgradeChateau.pas_assez_piment);
        else upgrade.Send(new PHP_IAC_Chateau_Upgrade(), OnComplete, Reply);

        static RetourUpgradeChateau Reply() => FromServicesIAC.status_action_chateau switch
        {
            "OK" => RetourUpgradeChateau.OK,
            "niv_max" => RetourUpgradeChateau.niv_max,
            "pas_assez_de_piment" => RetourUpgradeChateau.pas_assez_piment,
            _ => RetourUpgradeChateau.erreur,
        };
    }

    /// <summary>
    /// Drops the waiting callback, which also turns IsBusy off.
    /// </summary>
    public static void ResetStatics() => upgrade.Forget();
}
