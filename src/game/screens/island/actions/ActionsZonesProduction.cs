/*
 * Raises the level of production units, hires workers and activates boosters. Upgrade changes the
 * models at once and leaves the server to the delayed save. Hiring and activation each wait for
 * the server through their own PendingAction, and their Reply functions read the status after the
 * reply has been applied. Refusals go to OnComplete, except in Upgrade, which simply returns.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ModelIleAuxChampis;

namespace Pellomar.Game.Island;

public enum RetourAchatTravailleur { OK, pas_assez_piment, pas_assez_baguette, travailleur_max, erreur, autre_action_en_cours }

public enum RetourActiverBooster { OK, erreur, autre_action_en_cours }

public static class ActionsZonesProduction
{
    private static readonly PendingAction<RetourAchatTravailleur> hiring = new();
    private static readonly PendingAction<RetourActiverBooster> activation = new();

    /// <summary>One level more, at once; the server hears of it with the next save. Nothing when it cannot be had.</summary>
    public static void Upgrade(this IACUniteProduction unit, Action? OnSuccess = null)
    {
        // CanUpgrade is told to consume the price, so it stays last: the tests before it must have
        // passed by then.
        if (!IsLoaded || !unit.Upgradable || !CanUpgrade(unit.CoutUpgrade, consume: true)) return;

        unit.Debloquer(unit.NivActu + 1);
        OnSuccess?.Invoke();
        // Restarts the wait for the save, so upgrades in quick succession leave in one request.
        ModelIleAuxChampis.SaveDatas();
    }

    public static void AcheterTravailleur(this IACZoneProduction zone, Action<RetourAchatTravailleur> OnComplete)
    {
        // Built before the checks because num_ouvrier also serves as the index into Places;
        // nothing leaves until hiring.Send. With three places, 0 to 2, a NextPlace of 3 finds none
        // and gives travailleur_max.
        var request = new PHP_IAC_Production_AchatOuvrier { num_production = (int)zone.Taille, num_ouvrier = zone.NextPlace };
        if (hiring.IsBusy) OnComplete(RetourAchatTravailleur.autre_action_en_cours);
        else if (!IsLoaded) OnComplete(RetourAchatTravailleur.erreur);
        else if (zone.Places.ElementAtOrDefault(request.num_ouvrier) is not { } place) OnComplete(RetourAchatTravailleur.travailleur_max);
        else if (place.cout_deblocage > NBPiments) OnComplete(RetourAchatTravailleur.pas_assez_piment);
        else if (place.baguette_deblocage > ModelJoueur.magic_point) OnComplete(RetourAchatTravailleur.pas_assez_baguette);
        else hiring.Send(request, OnComplete, Reply);

        static RetourAchatTravailleur Reply() => FromServicesIAC.status_action_production switch
        {
            "OK" => RetourAchatTravailleur.OK,
            "pas_assez_piment" => RetourAchatTravailleur.pas_assez_piment,
            "pas_assez_magic_point" => RetourAchatTravailleur.pas_assez_baguette,
            _ => RetourAchatTravailleur.erreur,
        };
    }

    public static void ActiverBooster(int index, Action<RetourActiverBooster> OnComplete)
    {
        // With four entries, indexes 0 to 3 pass. The amount held at that index isn't looked at
        // here; the server's status decides.
        if (activation.IsBusy) OnComplete(RetourActiverBooster.autre_action_en_cours);
        else if (!IsLoaded || index < 0 || index >= ListeBoosters.Count) OnComplete(RetourActiverBooster.erreur);
        else activation.Send(new PHP_IAC_Production_ActiverBooster { num_booster = index, position = index }, OnComplete, Reply);

        static RetourActiverBooster Reply() =>
            FromServicesIAC.status_activer_booster == "OK" ? RetourActiverBooster.OK : RetourActiverBooster.erreur;
    }

    public static void ResetStatics()
    {
        hiring.Forget();
        activation.Forget();
    }
}
