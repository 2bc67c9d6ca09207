using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

/// <summary>
/// The game's side of the store: one purchase at a time, nothing delivered and nothing finished before the server's word.
/// </summary>
public sealed partial class Boutique : IStoreListener
{
    private static IPlatformStore? m_StoreController;
    private static Action<bool>? OnBoutiqueReady;

    /// <summary>For whom the store was started.</summary>
    private static (string? Account, bool CanPay) client;

    private Boutique() { }

    public static Boutique Instance { get; } = new();

    /// <summary>The store that the next initialisation starts.</summary>
    public static IPlatformStore Store { get; set; } = new PlayMoneyStore();

    public static CustomEvent OnInitComplete { get; } = new();
    public static CustomEvent OnInitFail { get; } = new();
    public static StoreFailure initailisationError { get; private set; }

    /// <summary>The last start failed: no price will come.</summary>
    public static bool IsDown { get; private set; }

    /// <summary>
    /// The store has started. Also false while the offers are fresh: callers then initialise again, which only reads the prices anew.
    /// </summary>
    public static bool IsInit => m_StoreController is not null
        && ModelPaiements.heure_rotation_boutique < ModelPrincipal.GetTimeStamp()
        && ParamsBoutique.OffresGems.Length > 0;

    private static (string? Account, bool CanPay) CurrentClient => (ModelJoueur.IDJPublic, ModelPaiements.HasPlayMoneyStore);

    public static void InitialiserBoutique(Action<bool> onReady, bool forceReinit, bool forceGetOffers)
    {
        OnBoutiqueReady = onReady;
        InitialiserBoutique(forceReinit, forceGetOffers);
    }

    public static void InitialiserBoutique(bool forceReinit, bool forceGetOffers)
    {
        if (!forceReinit && IsInit)
        {
            AnnounceReady(true);
            return;
        }

        if (forceGetOffers) ControllerExternalData.SendAction(new PHP_Boutique_GetOffres { callback_empty = PaiementServeurRecus });
        else PaiementServeurRecus();
        ActionsBoutique.NettoyageOldPromoEnValidation();
    }

    /// <summary>A reset drops the requests on their way. What was paid stays in the list, and is sent again from the next home.</summary>
    public static void ResetBoutique()
    {
        SetTimeout.Remove(DoMustRetry);
        SetTimeout.Remove(ValidPendingPayments);
        ForgetPurchase();
        OnBoutiqueReady = null;
        OnPaiementComplete = null;
        PendingPaymentRetrying = null;
    }

    /// <summary>Back to the state of a new process. The store itself remembers what is not finished.</summary>
    public static void Forget()
    {
        ResetBoutique();
        PendingPayments.Clear();
        OnInitComplete.RemoveAllListeners();
        OnInitFail.RemoveAllListeners();
        Store = new PlayMoneyStore();
        m_StoreController = null;
        client = default;
        initailisationError = default;
        IsDown = false;
    }

    void IStoreListener.OnInitialized(IPlatformStore store)
    {
        m_StoreController = store;
        client = CurrentClient;
        IsDown = false;
        ReadPrices(store);
        OnInitComplete.Invoke();
        AnnounceReady(true);
    }

    void IStoreListener.OnInitializeFailed(StoreFailure reason)
    {
        initailisationError = reason;
        IsDown = true;
        OnInitFail.Invoke();
        AnnounceReady(false);
    }

    private static void PaiementServeurRecus()
    {
        // A receipt that went to another account, or to a server that no longer takes it, would be refused for good.
        if (m_StoreController is null || client != CurrentClient)
        {
            m_StoreController = null;
            PendingPayments.Clear();
            Store.Start(ParamsBoutique.OffresGems.Select(pack => pack.id_offre).OfType<string>(), Instance);
            return;
        }

        ReadPrices(m_StoreController);
        AnnounceReady(true);
    }

    private static void ReadPrices(IPlatformStore store)
    {
        foreach (var product in store.Products) ModelPaiements.UpdatePaiement(product);
    }

    private static void AnnounceReady(bool ready)
    {
        Completion.Take(ref OnBoutiqueReady)?.Invoke(ready);
    }
}
