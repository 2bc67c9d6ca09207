/*
 * Builds the player's shop block and handles the sales. Offers refreshes the player's ShopState
 * before it reads it, whether the whole state is being sent or the client asks for the list. A
 * sale for gems or flowers finds the item, charges through TryPay, and hands over the goods only
 * if that succeeds. Purchases from the store go to Validate instead. Daily cards and card offers
 * are marked as sold in ShopState, which the reservations use too.
 */
namespace Pellomar.Server;

/// <summary>The shop: what it shows today, and what it sells for gems and flowers.</summary>
public sealed partial class ShopService : Feature
{
    public override void Describe(Request request, JsonMap block)
    {
        if (request.WantsEverything) block["data_boutique"] = Offers(request);
    }

    protected override void Map(Routes routes)
    {
        // One request serves both ways to pay: with the flag a card's offer is bought for gems,
        // without it the request must carry a store's receipt.
        routes.Map(Service.Shop, ShopRequest.BuyOffer, request =>
            request.Form.Flag("transaction_en_gems") ? BuyCardOffer(request) : Validate(request));
        routes.Map(Service.Shop, ShopRequest.BuyFlowers, BuyFlowers);
        routes.Map(Service.Shop, ShopRequest.BuyPot, BuyPot);
        routes.Map(Service.Shop, ShopRequest.BuyDailyCard, BuyDailyCard);
        routes.Map(Service.Shop, ShopRequest.ListOffers, request => new() { ["data_boutique"] = Offers(request) });
        routes.Map(Service.Shop, ShopRequest.Reserve, Reserve);
        routes.Map(Service.Shop, ShopRequest.Release, Release);
    }

    private static JsonMap Status(string status) => new() { ["status"] = status };

    private static JsonMap BuyFlowers(Request request)
    {
        var packs = Pack.All(request.Rules, "pack_FLEUR");
        // The number indexes the list directly, so the bounds given to Form.Int must follow the
        // list's size.
        var pack = packs[request.Form.Int("num_offre_choisie", 0, packs.Count - 1)];
        if (!request.Player.TryPay(gems: pack.Gems)) return Status("pas_assez_de_gem");

        request.Player.AddFlowers(pack.Flowers);
        return Status("OK");
    }

    private static JsonMap BuyPot(Request request)
    {
        // Here a number outside the list yields null, and the client gets a status of its own for
        // it.
        var pack = Pack.All(request.Rules, "pack_POT").ElementAtOrDefault(request.Form.Int("num_offre_choisie"));
        if (pack is null) return Status("offre_inconnue");
        if (!request.Player.TryPay(gems: pack.Gems)) return Status("pas_assez_de_gem");

        return new(request.Player.OpenPot(pack.Pot).ToAnswer()) { ["status"] = "OK", ["pot_type"] = (int)pack.Pot };
    }

    private static JsonMap BuyDailyCard(Request request)
    {
        var player = request.Player;
        var cards = player.Part<ShopState>().Cards;
        var place = request.Form.Int("num_offre_dans_le_tableau");
        // A place outside the list and a card already sold get the same answer.
        if (cards.ElementAtOrDefault(place) is not { IsSold: false } card) return Status("item_non_disponible");

        // Gems replace only the flowers that are lacking: for a card of 100 with 30 in hand,
        // missing is 70, and the player pays 30 flowers and the gems for 70. This needs the
        // client's flag.
        var missing = Math.Max(0, card.Flowers - player.Flowers);
        if (missing > 0 && !request.Form.Flag("achete_fleur")) return Status("pas_assez_de_fleur");
        // Both amounts go into one call, so the flowers are not spent on their own when the gems
        // fall short.
        if (!player.TryPay(gems: Prices.GetFlowersPrice(request.Rules.FlowerPacks, missing), flowers: card.Flowers - missing))
            return Status("pas_assez_de_gem");

        player.AddCards(card.Id, card.Copies);
        // Marked, not removed: the client buys by place, and a removal would shift the cards that
        // follow.
        cards[place] = card with { IsSold = true };
        return new(Status("OK")) { ["num_offre"] = place };
    }

    private JsonMap BuyCardOffer(Request request)
    {
        var pack = Pack.InStore(request.Rules, request.Form.Text("id_pack"));
        var (key, offer) = CardOfferOf(request.Player, pack);
        // The offer is over in the very second of Until, as in Offers. An unknown pack ends here
        // as well, with a null offer.
        if (offer is null || offer.Until <= request.Now) return Status("promo_indisponible");

        return request.Player.TryPay(gems: offer.Gems) ? Delivered(Discover(request.Player, key, offer)) : Status("achat_refuse");
    }

    private JsonMap Offers(Request request)
    {
        var numbers = ShopNumbers.Of(request.Rules);
        var shop = request.Player.Part<ShopState>();
        var hasStore = Core.Options.HasFreeStore;
        // Must come first: the end time, cards, promotion and card offers below are all read from
        // the state that it brings up to date.
        shop.Refresh(request.Player, request.Work);

        var block = new JsonMap
        {
            ["affiche_boutique"] = true,
            ["magasin_fictif"] = hasStore,
            ["heure_rotation_boutique"] = shop.Until,
            ["heure_rotation_cartes"] = shop.Until,
            ["liste_carte_du_jour"] = new JsonList(shop.Cards.Select(card => card.ToJson())),
            ["num_offre_vip"] = hasStore ? numbers.Vip.Pack : -1,
        };
        // Without the store each key is still sent, with -1 for no pack.
        foreach (var (key, pack) in numbers.SinglePacks) block[key] = hasStore ? pack : -1;

        // Without a store or a promotion the client gets an empty list, not a missing entry.
        block["liste_promo"] = hasStore && shop.Promotion is { } promotion ? new JsonList { promotion.ToJson() } : [];

        // These are sold for gems, too.
        foreach (var (key, offer) in shop.CardOffers)
            if (!offer.IsSold && offer.Until > request.Now) block[key] = offer.ToJson();
        return block;
    }
}
