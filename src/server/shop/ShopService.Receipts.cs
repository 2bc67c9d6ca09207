/*
 * Delivers what a store's receipt pays for. Validate checks the receipt, lets Deliver choose the
 * goods by product or pack, and then records the transaction's id, by which a second delivery is
 * refused. Limited goods first take the player's reservation out of ShopState; its terms, or else
 * those of the running offer, decide what is given. A null from Deliver means that nothing was
 * given, and then no receipt is recorded.
 */
namespace Pellomar.Server;

// What the store sells. Each receipt is good once, whoever brings it.
public sealed partial class ShopService
{
    /// <summary>
    /// The index serves the pruning in Validate, which selects by player. With a TEXT key SQLite
    /// keeps a separate rowid, by which that query tells newer receipts from older ones.
    /// </summary>
    public override Tables Tables { get; } = new("shop", """
        CREATE TABLE receipts (id TEXT PRIMARY KEY, player INTEGER NOT NULL, product TEXT NOT NULL, delivered_at INTEGER NOT NULL);
        """, "CREATE INDEX receipts_by_player ON receipts (player)");

    private static JsonMap Delivered(JsonMap goods) => new(goods) { ["status"] = "OK" };

    /// <summary>
    /// A null pack matches no offer. When none is found the pair is the default one, with a null
    /// key and value, so callers must test the offer before they use the key.
    /// </summary>
    private static KeyValuePair<string, CardOffer> CardOfferOf(Player player, Pack? pack) =>
        player.Part<ShopState>().CardOffers.FirstOrDefault(offer => offer.Value.Pack == pack?.Number && !offer.Value.IsSold);

    /// <summary>What is paid for was reserved in that offer, or the offer still runs.</summary>
    private static bool IsFor(Reservation? reserved, int offerUntil, Player player) =>
        reserved is null ? offerUntil > player.Work.Now : offerUntil == reserved.Until;

    /// <summary>The card that was reserved, or else the one on offer.</summary>
    private static JsonMap? DiscoverPaid(Player player, Pack pack)
    {
        var (key, offer) = CardOfferOf(player, pack);
        var reserved = player.Part<ShopState>().TakeReservation(pack.Number);
        // A reservation belongs to this offer only if their end times agree. Reserved until 1000
        // and paid for at 1500, it still matches the offer that ended at 1000, but not a newer one
        // that ends at 2000.
        if (offer is not null && IsFor(reserved, offer.Until, player)) return Discover(player, key, offer);

        // The reserved offer is no longer there: its fighter and copies come from the reservation,
        // where AskedCard put them as the bonus, and no other offer is marked as sold.
        return reserved is null ? null : Discover(player, reserved.Pack.BonusCard, reserved.Pack.BonusCopies);
    }

    private static JsonMap Discover(Player player, string key, CardOffer offer)
    {
        // The offer keeps its key and is only marked, which is enough for CardOfferOf and Offers
        // to pass over it.
        player.Part<ShopState>().CardOffers[key] = offer with { IsSold = true };
        return Discover(player, offer.Fighter, offer.Copies);
    }

    private static JsonMap Discover(Player player, int fighter, int copies)
    {
        player.AddCards(CardId.Fighter(fighter), copies);
        return new()
        {
            ["type_transaction"] = "carte_decouverte",
            ["resultat_transaction"] = new JsonMap { ["id"] = fighter, ["quant"] = copies },
        };
    }

    private static JsonMap Unpack(Player player, Pack pack)
    {
        player.AddGems(pack.Gems);
        player.AddFlowers(pack.Flowers);
        // Each pot is opened separately and has its own entry in the list, which is empty for a
        // pack without pots.
        return new()
        {
            ["type_transaction"] = "pack",
            ["nb_gems_livre"] = pack.Gems,
            ["nb_droplets_livre"] = pack.Flowers,
            ["resultat_transaction"] = new JsonList(Enumerable.Range(0, pack.Pots).Select(_ => player.OpenPot(pack.Pot).ToJson())),
        };
    }

    private static JsonMap? UnpackPromoted(Player player, Pack pack)
    {
        var shop = player.Part<ShopState>();
        var reserved = shop.TakeReservation(pack.Number);
        // A promotion that does not fit the reservation, or has ended without one, counts as an
        // empty list, and place becomes -1.
        var running = shop.Promotion is { } promotion && IsFor(reserved, promotion.Until, player) ? promotion.Packs : [];
        var place = running.FindIndex(promoted => promoted.Number == pack.Number && !promoted.IsSold);
        // The reservation goes first, so the bonus is the one shown when it was made. At place -1
        // the list yields null, so without a reservation nothing is given.
        if ((reserved?.Pack ?? running.ElementAtOrDefault(place)) is not { } bought) return null;

        // With place -1 the reserved pack is still delivered, but there is no running entry to
        // mark.
        if (place >= 0) running[place] = bought with { IsSold = true };

        var goods = Unpack(player, pack);
        // A BonusCard of 0 means no bonus, and the answer then leaves out its two entries.
        if (bought.BonusCard == 0) return goods;

        player.AddCards(CardId.Fighter(bought.BonusCard), bought.BonusCopies);
        return new(goods) { ["carte_en_plus_id"] = bought.BonusCard, ["carte_en_plus_quant"] = bought.BonusCopies };
    }

    private JsonMap Validate(Request request)
    {
        var product = request.Form.Text("id_pack");
        var transaction = request.Form.Text("plateforme_id");
        if (!Core.Options.HasFreeStore || transaction == "" || request.Form.Text("receipt") != PlayMoneyReceipt.For(product, transaction)
            || Pack.InStore(request.Rules, product) is not { } pack)
            return Status("achat_refuse");

        var db = request.Work.Db;
        if (db.Scalar<int>($"SELECT COUNT(*) FROM receipts WHERE id = {transaction}") > 0) return Status("deja_livre");
        if (Deliver(request, pack, product) is not { } goods) return Status("promo_indisponible");

        // Recorded only once there are goods, so a receipt turned down by Deliver can be brought
        // again. The new row counts in the pruning below: with ReceiptsKept at 3, a fourth receipt
        // removes the oldest, while for three or fewer the subquery finds no row and nothing is
        // deleted.
        db.Execute($"INSERT INTO receipts VALUES ({transaction}, {request.Player.Id}, {product}, {request.Now})");

        // Anybody can write receipts without end. A game brings one again only until it has heard of the delivery.
        db.Execute($"""
            DELETE FROM receipts WHERE player = {request.Player.Id} AND rowid <= (
                SELECT rowid FROM receipts WHERE player = {request.Player.Id}
                ORDER BY rowid DESC LIMIT 1 OFFSET {ShopNumbers.Of(request.Rules).ReceiptsKept})
            """);
        return Delivered(goods);
    }

    /// <returns>The entries of the answer; or null, having changed nothing, when there is nothing to give.</returns>
    private static JsonMap? Deliver(Request request, Pack pack, string product)
    {
        var numbers = ShopNumbers.Of(request.Rules);
        // The particular products and packs must be recognised before the last line, which would
        // treat them as ordinary or promoted packs.
        if (product == "pellomar.ile.ferme") return IslandVisit.Begin(request).AddPotPlace();
        if (product == "pellomar.ile.entrainement") return IslandVisit.Begin(request).AddTrainingPlace();
        if (pack.Number == numbers.Vip.Pack) return VipService.Subscribe(request, pack.Gems);
        if (numbers.CardOffers.Any(rule => rule.Pack == pack.Number)) return DiscoverPaid(request.Player, pack);

        return pack.IsSpecial ? UnpackPromoted(request.Player, pack) : Unpack(request.Player, pack);
    }
}
