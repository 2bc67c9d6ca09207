/*
 * Starts the store when the shop is first entered and deals with its failures. StartStore
 * subscribes to both outcomes and either one unsubscribes, so each try has one set of listeners.
 * Depending on the reason, OnFailInitPayements then tells the player, tries again by itself, or
 * asks.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

// The store starts at the first visit of the shop.
public sealed partial class MenuViewSprite
{
    private const int silentAttempts = 2;

    private bool FirstTimeOnBoutique = true;
    private int NbRetryConnectBoutique;

    private void EnterShop()
    {
        ModelPaiements.ValideConsultationPromo();
        if (!FirstTimeOnBoutique) return;

        FirstTimeOnBoutique = false;
        if (!Boutique.IsInit) StartStore(forceReinit: false);
    }

    private void RetryInitBoutique() => StartStore(forceReinit: true);

    private void StartStore(bool forceReinit)
    {
        // A delayed or confirmed retry can come after the home is gone.
        if (IsDestroyed) return;

        Boutique.OnInitFail.AddListener(OnFailInitPayements);
        Boutique.OnInitComplete.AddListener(StopListeningToStore);
        // Offers are forced from the second silent retry on: the counter is 0 at the first try, 1
        // at the next, then 2.
        Boutique.InitialiserBoutique(forceReinit, forceGetOffers: NbRetryConnectBoutique > 1);
    }

    private void StopListeningToStore()
    {
        Boutique.OnInitFail.RemoveListener(OnFailInitPayements);
        Boutique.OnInitComplete.RemoveListener(StopListeningToStore);
    }

    private void OnFailInitPayements()
    {
        StopListeningToStore();
        // The counter goes up in the when clause: failures 1 and 2 retry silently, and from the
        // third on the player is asked. StoreFailure.Other shows nothing.
        switch (Boutique.initailisationError)
        {
            case StoreFailure.SellsNothing:
                NativeDialogs.AfficheDialog("", Texts.NoStore, Texts.Ok, forceAffichage: true);
                break;

            // Not inside this event: the listeners removed here go only at its end, and those of a new try would go with them.
            case StoreFailure.NoProducts or StoreFailure.UnknownGame when ++NbRetryConnectBoutique <= silentAttempts:
                After(0, RetryInitBoutique);
                break;

            case StoreFailure.NoProducts or StoreFailure.UnknownGame:
                NativeDialogs.AfficheDialogueOuiNon(
                    "", Texts.SilentStore, Texts.ErrorButton, Texts.Ok, RetryInitBoutique, forceAffichage: true);
                break;
        }
    }
}
