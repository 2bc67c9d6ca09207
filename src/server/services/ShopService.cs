/*
 * Sends one block of offers, loaded from the server's data, at login and on request, with both
 * rotation times set to the next day's start.
 */
namespace Pellomar.Server;

/// <summary>Tells the client what the shop offers today.</summary>
public sealed class ShopService : Feature
{
    private const int day = 86400;

    private readonly JsonMap offers = Donnees.Lire<JsonMap>("server/shop");

    public override void Describe(Request request, JsonMap block)
    {
        if (request.Service.IsLogin) block["data_boutique"] = Offers(request.Now);
    }

    protected override void Map(Routes routes) => routes.Map(Service.Shop, 5, request => new() { ["data_boutique"] = Offers(request.Now) });

    private JsonMap Offers(int now)
    {
        // Integer division drops the hours gone by: 90000 gives 172800, and so does 86400 itself.
        var tomorrow = (now / day + 1) * day;
        return new(offers) { ["heure_rotation_boutique"] = tomorrow, ["heure_rotation_cartes"] = tomorrow };
    }
}
