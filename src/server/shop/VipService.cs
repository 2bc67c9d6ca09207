namespace Pellomar.Server;

/// <summary>The gems that a VIP is due.</summary>
public sealed class VipGems : IPlayerPart
{
    public static string Key => "vip";

    /// <summary>When the first delivery that the player has not collected falls due; 0 for one who never was a VIP.</summary>
    public int Next { get; set; }

    /// <summary>The deliveries that the player has been told of.</summary>
    public int Announced { get; set; }
}

/// <summary>
/// The subscription and its daily gems, which wait for the player even after its end. One request both asks and collects, so gems are
/// only paid once an earlier answer has announced them.
/// </summary>
public sealed class VipService : Feature
{
    public override void Describe(Request request, JsonMap block)
    {
        var player = request.Player;
        var gems = player.Part<VipGems>();
        if (player.IsVip && gems.Next == 0) gems.Next = request.Now + ShopNumbers.Day;

        var due = Math.Min(request.Now, player.VipUntil) - gems.Next;
        gems.Announced = gems.Next > 0 && due >= 0 ? due / ShopNumbers.Day + 1 : 0;
        block["joueur_vip_next_gem"] = gems.Next;
        block["livraison_VIP"] = gems.Announced * ShopNumbers.Of(request.Rules).Vip.DailyGems;
    }

    internal static JsonMap Subscribe(Request request, int welcomeGems)
    {
        var player = request.Player;
        var given = welcomeGems;
        if (!player.IsVip)
        {
            // The days without a subscription bring nothing: what the last one left is settled first.
            given += Take(request);
            player.Part<VipGems>().Next = request.Now + ShopNumbers.Day;
        }

        player.VipUntil = Math.Max(player.VipUntil, request.Now) + ShopNumbers.Of(request.Rules).Vip.Days * ShopNumbers.Day;
        player.AddGems(given);
        return new() { ["type_transaction"] = "offre_vip", ["resultat_transaction"] = given };
    }

    protected override void Map(Routes routes) => routes.Map(Service.Shop, ShopRequest.CollectVipGems, request =>
    {
        var gems = Take(request);
        request.Player.AddGems(gems);
        return new() { ["livraison_gems_VIP"] = gems };
    });

    private static int Take(Request request)
    {
        var gems = request.Player.Part<VipGems>();
        var days = gems.Announced;
        gems.Next += days * ShopNumbers.Day;
        gems.Announced = 0;
        return days * ShopNumbers.Of(request.Rules).Vip.DailyGems;
    }
}
