using System.Globalization;

namespace Pellomar.Server;

// A receipt may come days after its payment. What is limited is therefore reserved first, and delivered as it was shown.
public sealed partial class ShopService
{
    private static JsonMap Reserve(Request request)
    {
        var pack = Pack.InStore(request.Rules, request.Form.Text("id_pack"));
        if (pack is null || (AskedPromotion(request, pack) ?? AskedCard(request, pack)) is not { } asked || asked.Until <= request.Now)
            return Authorization("promo_indisponible");

        var shop = request.Player.Part<ShopState>();
        var since = request.Now - ShopNumbers.Of(request.Rules).ReservationSeconds;

        // Whoever has logged in since then no longer has the store's question before them.
        if (shop.Reservations.Exists(held =>
            held.Pack.Number == pack.Number && held.MadeAt > since && held.MadeAt >= request.Player.LastLogin))
            return Authorization("EN_COURS");

        shop.TakeReservation(pack.Number);
        shop.Reservations.Add(asked);
        return Authorization("OK");

        static JsonMap Authorization(string word) => new() { ["autorise_transac"] = word };
    }

    private static JsonMap Release(Request request)
    {
        if (Pack.InStore(request.Rules, request.Form.Text("id_pack")) is { } pack) request.Player.Part<ShopState>().TakeReservation(pack.Number);
        return [];
    }

    private static Reservation? AskedPromotion(Request request, Pack pack)
    {
        var promotion = request.Player.Part<ShopState>().Promotion;
        if (promotion?.Id != request.Form.Text("ID_de_la_promo")) return null;

        var promoted = promotion.Packs.ElementAtOrDefault(request.Form.Int("num_pack_achat_promo"));
        return promoted is { IsSold: false } && promoted.Number == pack.Number ? new(promoted, promotion.Until, request.Now) : null;
    }

    /// <summary>A card's offer goes by the number of its fighter.</summary>
    private static Reservation? AskedCard(Request request, Pack pack)
    {
        var (_, offer) = CardOfferOf(request.Player, pack);
        if (offer?.Fighter.ToString(CultureInfo.InvariantCulture) != request.Form.Text("ID_de_la_promo")) return null;

        return new(new(pack.Number, offer.Fighter, offer.Copies), offer.Until, request.Now);
    }
}
