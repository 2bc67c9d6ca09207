using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

/// <summary>A limited pack that the server holds while it is being paid for.</summary>
/// <param name="time">When it was reserved.</param>
public sealed record PromoEnValidation(string? id_offre, string? id_promo, int num_pack_promo, int time)
{
    public static PromoEnValidation FromDico(JsonMap dico) =>
        new(dico.GetString("id_offre"), dico.GetString("id_promo"), dico.GetInt("num_pack_promo"), dico.GetInt("time"));

    public JsonMap ToJson() =>
        new() { ["id_offre"] = id_offre, ["id_promo"] = id_promo, ["num_pack_promo"] = num_pack_promo, ["time"] = time };
}

// Reservations are kept with the settings: one whose purchase never ended is released by a later start.
public static partial class ActionsBoutique
{
    private const string promosKey = "Boutique_promo_en_validation";
    private const int oneWeek = 604800;

    public static List<PromoEnValidation> PromosEnValidation =>
        [.. (Json.TryParse(DeviceStore.Settings.GetString(promosKey)) as JsonList ?? []).OfType<JsonMap>().Select(PromoEnValidation.FromDico)];

    public static void AddPromoEnValidation(PromoEnValidation promo) => Save([.. PromosEnValidation, promo]);

    /// <summary>Releases the first that is more than a week old.</summary>
    public static void NettoyageOldPromoEnValidation() =>
        Release(PromosEnValidation.Find(promo => ModelPrincipal.GetTempsPasseFrom(promo.time) > oneWeek));

    /// <summary>Releases the first that matches. No promotion's id, or a negative pack, matches any.</summary>
    public static void RemovePromoEnValidation(string? idOffre, string? id_promo, int num_pack) => Release(PromosEnValidation.Find(promo =>
        promo.id_offre == idOffre
        && (string.IsNullOrEmpty(id_promo) || promo.id_promo == id_promo)
        && (num_pack < 0 || promo.num_pack_promo == num_pack)));

    private static void Release(PromoEnValidation? promo)
    {
        // What is paid for keeps its place: without it the server would have nothing to deliver once the offer is over.
        if (promo is null || Boutique.IsPending(promo.id_offre)) return;

        ControllerExternalData.SendAction(new PHP_Boutique_AnnulerPromo
        {
            id_offre = promo.id_offre ?? "",
            id_promo = promo.id_promo ?? "",
            num_pack = promo.num_pack_promo,
        });
        ForgetReservation(promo);
    }

    // The server holds one reservation for each product: an earlier try's entry goes with this one.
    private static void ForgetReservation(PromoEnValidation promo) => Save(PromosEnValidation.Where(other => other.id_offre != promo.id_offre));

    private static void Save(IEnumerable<PromoEnValidation> promos)
    {
        DeviceStore.Settings.Set(promosKey, Json.Write(promos.Select(promo => promo.ToJson())));
        DeviceStore.Settings.Save();
    }
}
