using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Shop;

/// <summary>Why the store did not start.</summary>
public enum StoreFailure { SellsNothing, NoProducts, UnknownGame, Other }

public enum PurchaseFailure { Unknown, StoreUnavailable, Canceled, Duplicate }

/// <summary>A product that has been paid for. The store hands it over again at every start, until it is finished.</summary>
public sealed record Payment(string Product, string Transaction, string Receipt);

/// <summary>The store that sells packs for money. It may answer inside the call, or any time later.</summary>
public interface IPlatformStore
{
    /// <summary>What can be bought, once it has started.</summary>
    IReadOnlyList<ShopProduct> Products { get; }

    void Start(IEnumerable<string> consumables, IStoreListener listener);

    void Buy(string product);

    /// <summary>The buyer has left: a dialogue that is still open counts as "Cancel".</summary>
    void Abandon();

    /// <summary>The game is done with it: the product can be bought again.</summary>
    void Complete(Payment payment);
}

public interface IStoreListener
{
    void OnInitialized(IPlatformStore store);

    void OnInitializeFailed(StoreFailure reason);

    /// <returns>True when it is finished already; false keeps it until <see cref="IPlatformStore.Complete"/>.</returns>
    bool ProcessPurchase(Payment? payment);

    /// <param name="payment">For a duplicate, the earlier one that is not finished.</param>
    void OnPurchaseFailed(Payment? payment, PurchaseFailure reason);
}
