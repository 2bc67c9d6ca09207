/*
 * Sells products without a real payment. Start turns the price list into cents and hands the store
 * to the listener, Buy asks the player, and a yes leads to Pay, which records a payment before
 * Deliver offers it to the listener. A payment stays in the device settings until ProcessPurchase
 * returns true or Complete is called, so one left open is delivered again by the next Start. Start
 * has to come before Buy, which reads the prices and the listener that it sets.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Shop;

/// <summary>A store that takes no money: it shows prices, asks, and writes a receipt. It opens only for a server that takes those.</summary>
public sealed class PlayMoneyStore : IPlatformStore
{
    private const string currency = "EUR";

    /// <summary>
    /// Whole cents by product, so 499 is shown and sold as 4.99.
    /// </summary>
    private Dictionary<string, int> cents = [];
    private IStoreListener? listener;
    private Dialog? question;

    public IReadOnlyList<ShopProduct> Products => [.. cents.Select(price => Describe(price.Key, price.Value / 100m))];

    /// <summary>Paid and not finished. They are kept with the settings, for each account apart.</summary>
    public static List<Payment> UnfinishedPayments =>
    [
        .. (Json.TryParse(DeviceStore.Settings.GetString(Key)) as JsonMap ?? [])
            .Select(open => CreatePayment(open.Key, open.Value as string ?? "")),
    ];

    // The public id is drawn by chance, so that it also tells one server from another.
    private static string Key => $"magasin_transactions_{ModelJoueur.IDJPublic}";

    public void Start(IEnumerable<string> consumables, IStoreListener listener)
    {
        var priceList = GameData.Read<JsonMap>("store");
        // Products without a price are dropped. Distinct is needed because ToDictionary throws on
        // a repeated key.
        cents = consumables.Where(priceList.ContainsKey).Distinct().ToDictionary(product => product, product => priceList.GetInt(product));
        if (!ModelPaiements.HasPlayMoneyStore || cents.Count == 0)
        {
            listener.OnInitializeFailed(ModelPaiements.HasPlayMoneyStore ? StoreFailure.NoProducts : StoreFailure.SellsNothing);
            return;
        }

        // The field is set before the open payments are delivered, because Deliver reaches the
        // listener through it and would otherwise leave them all open.
        this.listener = listener;
        listener.OnInitialized(this);
        UnfinishedPayments.ForEach(Deliver);
    }

    public void Buy(string product)
    {
        // Save keys the payments by product, so there is room for one open payment of each.
        if (UnfinishedPayments.Find(open => open.Product == product) is { } previous)
        {
            listener?.OnPurchaseFailed(previous, PurchaseFailure.Duplicate);
            return;
        }

        question = new(
            Texts.PlayMoneyStoreTitle,
            Texts.PlayMoneyStoreQuestion.With("prix", Describe(product, cents[product] / 100m).Price),
            Texts.PlayMoneyStoreTake, () => Pay(product), Texts.Cancel, Cancel, OnNoAnswer: Cancel);
        NativeDialogs.Ask(question);
    }

    public void Abandon()
    {
        if (question is not null) NativeDialogs.Remove(question);
    }

    public void Complete(Payment payment) => Save(UnfinishedPayments.Where(open => open != payment));

    private static Payment CreatePayment(string product, string transaction) =>
        new(product, transaction, PlayMoneyReceipt.For(product, transaction));

    private static ShopProduct Describe(string product, decimal amount)
    {
        // Euros and cents are written apart: 4.05 gives 4 and "05", and 5 gives 5 and "00".
        var euros = Texts.PriceInEuros.With("euros", (long)amount).With("centimes", FormattableString.Invariant($"{amount % 1 * 100:00}"));
        return new(product, euros, Texts.PlayMoneyStoreTitle, Description: "", currency, amount);
    }

    private static void Save(IEnumerable<Payment> payments)
    {
        DeviceStore.Settings.Set(Key, Json.Write(payments.ToDictionary(open => open.Product, open => open.Transaction)));
        DeviceStore.Settings.Save();
    }

    private void Cancel() => listener?.OnPurchaseFailed(null, PurchaseFailure.Canceled);

    private void Pay(string product)
    {
        var payment = CreatePayment(product, $"{Guid.NewGuid():N}");
        // Saved before delivery, so that a payment the listener does not accept, or a game that
        // stops here, is not lost.
        Save([.. UnfinishedPayments, payment]);
        Deliver(payment);
    }

    private void Deliver(Payment payment)
    {
        if (listener?.ProcessPurchase(payment) == true) Complete(payment);
    }
}
