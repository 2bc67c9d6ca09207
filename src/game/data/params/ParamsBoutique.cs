using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

/// <summary>What the shop sells, and when its parts appear.</summary>
public static class ParamsBoutique
{
    public static int Version { get; set; }

    /// <summary>The matches to win before the shop opens.</summary>
    public static int PartieGagneMin { get; private set; }

    /// <summary>Without the places that the server left empty: a pack is found by <see cref="GetGemOffer"/>, never by its index.</summary>
    public static ParamOffreGem[] OffresGems { get; private set; } = [];

    /// <summary>From the smallest pack to the largest.</summary>
    public static ParamOffreFleur[] OffresFleurs { get; private set; } = [];
    public static ParamOffrePot[] OffresPots { get; private set; } = [];
    public static ParamOffreBooster[] OffresBoosters { get; private set; } = [];
    public static Dictionary<string, InfoVisuellePromo> InfosVisuellePromo { get; private set; } = [];
    public static int coupe_min_offre_vip { get; private set; }
    public static int coupe_min_popups_promo { get; private set; }

    /// <summary>A section without a version changes nothing.</summary>
    public static void FromDictionary(JsonMap? datas)
    {
        if (datas?.ContainsKey("version") != true) return;

        var gems = ReadOffers("pack_ACHAT", (offer, num) => new ParamOffreGem(offer, num));
        var flowers = ReadOffers("pack_FLEUR", (offer, num) => new ParamOffreFleur(offer, num));
        var pots = ReadOffers("pack_POT", (offer, num) => new ParamOffrePot(offer, num));
        var boosters = datas.GetRecords("offres_booster", (offer, num) => new ParamOffreBooster(offer, num)) ?? [];
        var promos = datas.GetDictionary("info_visuelle_promo") ?? throw Missing("info_visuelle_promo");

        Version = datas.GetInt("version");
        PartieGagneMin = datas.GetInt("boutique_partie_gagne_min");
        coupe_min_offre_vip = datas.GetInt("coupe_min_offre_vip");
        coupe_min_popups_promo = datas.GetInt("coupe_min_popups_promo");
        InfosVisuellePromo = promos.Where(promo => promo.Value is JsonMap)
            .ToDictionary(promo => promo.Key, promo => new InfoVisuellePromo((JsonMap)promo.Value!));

        // The new offers are in place before the old ones raise their event: its listeners look for the new one of the same number.
        ParamOffer[] oldOffers = [.. OffresGems, .. OffresFleurs, .. OffresPots, .. OffresBoosters];
        OffresGems = [.. gems];
        OffresFleurs = [.. flowers];
        OffresPots = [.. pots];
        OffresBoosters = [.. boosters];
        foreach (var offer in OffresGems) offer.TryGetDatas();
        foreach (var offer in oldOffers) offer.NotifyDeleted();

        List<T> ReadOffers<T>(string key, Func<JsonMap, int, T> read) => datas.GetRecords(key, read) ?? throw Missing(key);
        static FormatException Missing(string key) => new($"[ParamsBoutique] lacks \"{key}\"");
    }

    /// <summary>The number of the gem pack that the platform's store knows by this id, else 0.</summary>
    public static int GetNumOffre(string? id_offre) => OffresGems.FirstOrDefault(offer => offer.id_offre == id_offre)?.num ?? 0;

    public static ParamOffreGem? GetGemOffer(int num) => Array.Find(OffresGems, offer => offer.num == num);

    public static ParamOffreFleur? GetOffreFleur(int num) => Array.Find(OffresFleurs, offer => offer.num == num);

    public static ParamOffrePot? GetOffrePot(int num) => Array.Find(OffresPots, offer => offer.num == num);

    public static ParamOffreBooster? GetOffreBooster(int num) => Array.Find(OffresBoosters, offer => offer.num == num);

    public static InfoVisuellePromo GetInfoVisuelle(string ID_de_promo) =>
        InfosVisuellePromo.GetValueOrDefault(ID_de_promo)
        ?? throw new MyException($"[ParamsBoutique] GetInfoVisuelle(ID:{ID_de_promo}) - ID_de_promo inconnu");

    /// <summary>What missing droplets cost in gems: interpolated between two packs, and at the rate of the largest beyond it.</summary>
    public static int CombienDeGemsPourDesFleurs(int fleurs) =>
        Prices.GetFlowersPrice([.. OffresFleurs.Select(offer => new PalierDroplets(offer.droplets, offer.gems))], fleurs);

    public static void Forget()
    {
        Version = PartieGagneMin = coupe_min_offre_vip = coupe_min_popups_promo = 0;
        OffresGems = [];
        OffresFleurs = [];
        OffresPots = [];
        OffresBoosters = [];
        InfosVisuellePromo = [];
        InfosBoutiquePlateforme.Infos.Clear();
    }
}
