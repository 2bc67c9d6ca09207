/*
 * Upgrades the island's barracks and places fighters in it. Both methods check the request against
 * the local model first and report a refusal through OnComplete without asking the server. What
 * passes is applied locally, sent through a PendingAction, or both, and the server's status text
 * is turned into an enum value.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ModelIleAuxChampis;

namespace Pellomar.Game.Island;

public enum ResultatUpgradeCaserne { OK, pas_assez_de_piments, pas_assez_de_magic_point, autre_action_en_cours, niv_max, erreur }

public enum ResultatPlacerFruit { OK, autre_action_en_cours, erreur, out_of_bound, pas_assez_de_nectar }

public static class ActionsCaserneRenforts
{
    /// <summary>
    /// One for each kind of request: a second upgrade is refused while the first is busy, but a
    /// placement can still go out.
    /// </summary>
    private static readonly PendingAction<ResultatUpgradeCaserne> upgrade = new();
    private static readonly PendingAction<ResultatPlacerFruit> placement = new();

    /// <summary>A level that costs no wands is reached at once, and saved later.</summary>
    public static void UpgradeCaserne(Action<ResultatUpgradeCaserne> OnComplete)
    {
        // The first failed check decides: with both chillies and wands short, chillies are
        // reported. Having exactly the price is enough.
        if (upgrade.IsBusy) OnComplete(ResultatUpgradeCaserne.autre_action_en_cours);
        else if (!IsLoaded) OnComplete(ResultatUpgradeCaserne.erreur);
        else if (!IACCaserne.Upgradable) OnComplete(ResultatUpgradeCaserne.niv_max);
        else if (IACCaserne.CoutUpgrade > NBPiments) OnComplete(ResultatUpgradeCaserne.pas_assez_de_piments);
        else if (IACCaserne.CoutUpgradeBaguette > ModelJoueur.magic_point) OnComplete(ResultatUpgradeCaserne.pas_assez_de_magic_point);
        else if (IACCaserne.CoutUpgradeBaguette > 0) upgrade.Send(new PHP_IAC_Caserne_Upgrade(), OnComplete, Reply);
        else UpgradeLocally();

        void UpgradeLocally()
        {
            // Paid before the level rises, while CoutUpgrade is still the price of this step.
            NBPiments -= IACCaserne.CoutUpgrade;
            IACCaserne.NivActu++;
            IACCaserne.MajDatas();
            ModelIleAuxChampis.SaveDatas();
            OnComplete(ResultatUpgradeCaserne.OK);
        }

        // Unknown or missing text counts as erreur.
        static ResultatUpgradeCaserne Reply() => FromServicesIAC.status_action_caserne switch
        {
            "OK" => ResultatUpgradeCaserne.OK,
            "niv_max" => ResultatUpgradeCaserne.niv_max,
            "pas_assez_de_baguettes" => ResultatUpgradeCaserne.pas_assez_de_magic_point,
            "pas_assez_de_piments" => ResultatUpgradeCaserne.pas_assez_de_piments,
            _ => ResultatUpgradeCaserne.erreur,
        };
    }

    /// <summary>The fighter takes the place at once, and leaves it again if the server refuses.</summary>
    /// <param name="fruit"><see cref="IleCaserne.Empty"/> frees the place.</param>
    public static void PlacerFruit(int position, int fruit, Action<ResultatPlacerFruit> OnComplete)
    {
        var before = IACCaserne.FruitsEnPlace;
        // The fighter who leaves gives back his nectar: with 2 free and 3 from him, one costing 5
        // fits and one costing 6 does not. The list is copied for the change, so before stays
        // intact for the way back.
        if (placement.IsBusy) OnComplete(ResultatPlacerFruit.autre_action_en_cours);
        else if (!IsLoaded) OnComplete(ResultatPlacerFruit.erreur);
        else if (position < 0 || position >= before.Count) OnComplete(ResultatPlacerFruit.out_of_bound);
        else if (IACCaserne.GetNectarCost(fruit) > IACCaserne.ElixirDispo + IACCaserne.GetNectarCost(before[position]))
            OnComplete(ResultatPlacerFruit.pas_assez_de_nectar);
        else Send(new(before) { [position] = fruit });

        void Send(List<int> after)
        {
            SetFruits(after);
            placement.Send(new PHP_IAC_Caserne_MajFruits { liste_fruits = after }, OnComplete, () =>
            {
                var result = Reply();
                // Puts the old list back on any answer but OK, before the result reaches
                // OnComplete.
                SetFruits(result == ResultatPlacerFruit.OK ? after : before);
                return result;
            });
        }

        static ResultatPlacerFruit Reply() => FromServicesIAC.status_action_caserne switch
        {
            "OK" => ResultatPlacerFruit.OK,
            "out_of_bound" => ResultatPlacerFruit.out_of_bound,
            "pas_assez_de_nectar" => ResultatPlacerFruit.pas_assez_de_nectar,
            _ => ResultatPlacerFruit.erreur,
        };
    }

    public static void ResetStatics()
    {
        upgrade.Forget();
        placement.Forget();
    }

    private static void SetFruits(List<int> fruits)
    {
        // The list is swapped whole, and MajDatas follows so that the values derived from it
        // agree.
        IACCaserne.FruitsEnPlace = fruits;
        IACCaserne.MajDatas();
    }
}
