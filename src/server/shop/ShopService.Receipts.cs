namespace Pellomar.Server;

// What the store sells. Each receipt is good once, whoever brings it.
public sealed partial class ShopService
{
    private readonly Dictionary<string, Func<Request, JsonMap?>> sellers = [];

    public override Tables Tables { get; } = new("shop", """
        CREATE TABLE receipts (id TEXT PRIMARY KEY, player INTEGER NOT NULL, product TEXT NOT NULL, delivered_at INTEGER NOT NULL);
        """);

    /// <summary>Another feature delivers that product, once its receipt has been accepted.</summary>
    /// <param name="deliver">Returns the entries of the answer; or null, having changed nothing, when there is nothing to give.</param>
    public void Sell(string product, Func<Request, JsonMap?> deliver) => sellers.Add(product, deliver);

    private static JsonMap Delivered(JsonMap goods) => new(goods) { ["status"] = "OK" };

    private static KeyValuePair<string, CardOffer> CardOfferOf(Player player, Pack? pack) =>
        player.Part<Stall>().CardOffers.FirstOrDefault(offer => offer.Value.Pack == pack?.Number && !offer.Value.IsSold);

    private static JsonMap Discover(Player player, string key, CardOffer offer)
    {
        player.AddCards(CardId.Fighter(offer.Fighter), offer.Copies);
        player.Part<Stall>().CardOffers[key] = offer with { IsSold = true };
        return new()
        {
            ["type_transaction"] = "carte_decouverte",
            ["resultat_transaction"] = new JsonMap { ["id"] = offer.Fighter, ["quant"] = offer.Copies },
        };
    }

    private static JsonMap Unpack(Player player, Pack pack)
    {
        player.AddGems(pack.Gems);
        player.AddFlowers(pack.Flowers);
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
        var stall = player.Part<Stall>();
        var reserved = stall.Reservations.Find(reservation => reservation.Pack.Number == pack.Number);
        var running = stall.Promotion is { } promotion && (reserved is null || reserved.Until == promotion.Until) ? promotion.Packs : [];
        var place = running.FindIndex(promoted => promoted.Number == pack.Number && !promoted.IsSold);
        if ((reserved?.Pack ?? running.ElementAtOrDefault(place)) is not { } bought) return null;

        if (place >= 0) running[place] = bought with { IsSold = true };
        stall.Reservations.RemoveAll(reservation => reservation == reserved);

        var goods = Unpack(player, pack);
        if (bought.BonusCard == 0) return goods;

        player.AddCards(CardId.Fighter(bought.BonusCard), bought.BonusCopies);
        return new(goods) { ["carte_en_plus_id"] = bought.BonusCard, ["carte_en_plus_quant"] = bought.BonusCopies };
    }

    private static JsonMap Reserve(Request request)
    {
        var stall = request.Player.Part<Stall>();
        var number = Pack.InStore(request.Rules, request.Form.Text("id_pack"))?.Number;
        var promotion = stall.Promotion;
        var pack = promotion?.Packs.ElementAtOrDefault(request.Form.Int("num_pack_achat_promo"));
        if (promotion?.Id != request.Form.Text("ID_de_la_promo") || promotion.Until <= request.Now || pack is not { IsSold: false }
            || pack.Number != number)
            return Verdict("promo_indisponible");

        var since = request.Now - ShopNumbers.Of(request.Rules).ReservationSeconds;
        if (stall.Reservations.Exists(held => held.Pack.Number == number && held.MadeAt > since)) return Verdict("EN_COURS");

        stall.Reservations.RemoveAll(held => held.Pack.Number == number);
        stall.Reservations.Add(new(pack, promotion.Until, request.Now));
        return Verdict("OK");

        static JsonMap Verdict(string word) => new() { ["autorise_transac"] = word };
    }

    private static JsonMap Release(Request request)
    {
        var number = Pack.InStore(request.Rules, request.Form.Text("id_pack"))?.Number;
        request.Player.Part<Stall>().Reservations.RemoveAll(held => held.Pack.Number == number);
        return [];
    }

    private JsonMap Validate(Request request)
    {
        var product = request.Form.Text("id_pack");
        var transaction = request.Form.Text("plateforme_id");
        if (!Core.Options.HasFreeStore || transaction == "" || request.Form.Text("receipt") != RecuFictif.Pour(product, transaction)
            || Pack.InStore(request.Rules, product) is not { } pack)
            return Status("achat_refuse");

        var db = request.Work.Db;
        if (db.Scalar<int>($"SELECT COUNT(*) FROM receipts WHERE id = {transaction}") > 0) return Status("deja_livre");
        if (Deliver(request, pack, product) is not { } goods) return Status("promo_indisponible");

        db.Execute($"INSERT INTO receipts VALUES ({transaction}, {request.Player.Id}, {product}, {request.Now})");
        return Delivered(goods);
    }

    private JsonMap? Deliver(Request request, Pack pack, string product)
    {
        if (sellers.TryGetValue(product, out var seller)) return seller(request);
        if (pack.Number == ShopNumbers.Of(request.Rules).Vip.Pack) return VipService.Subscribe(request, pack.Gems);
        if (CardOfferOf(request.Player, pack) is (var key, { } offer)) return Discover(request.Player, key, offer);

        return pack.IsSpecial ? UnpackPromoted(request.Player, pack) : Unpack(request.Player, pack);
    }
}
