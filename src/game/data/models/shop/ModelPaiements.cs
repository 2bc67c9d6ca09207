using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>The shop as it is open to the player.</summary>
public static partial class ModelPaiements
{
    private static readonly string[] singlePacks =
    [
        "num_offre_vip", "num_offre_iac_slot_ferme", "num_offre_iac_slots_ferme", "num_offre_iac_slot_train", "num_offre_iac_slots_train",
    ];

    private static ModelOffreGems?[] packs = new ModelOffreGems?[singlePacks.Length];

    /// <summary>Some packs bring a fixed card on top.</summary>
    public static bool FORCE_OFFRES { get; set; }

    public static CustomEvent OnChange { get; } = new();

    /// <summary>From then on the shop must be asked for again.</summary>
    public static int heure_rotation_boutique { get; private set; }
    public static int echeance_daily_offers { get; private set; }

    /// <summary>The shop is open.</summary>
    public static bool affiche_boutique { get; private set; }

    /// <summary>The server takes the receipts of the play-money store. Without one, nothing may offer what only a store can give.</summary>
    public static bool HasPlayMoneyStore { get; private set; }

    /// <summary>Being a VIP is worth a button: the player is one, has gems left from it, or could become one.</summary>
    public static bool ShowsVip => HasPlayMoneyStore || ModelJoueur.IsVIP || ModelJoueur.NBGemsLivraisonVIP > 0;

    /// <summary>The text shown in place of a purchase; -1 without one.</summary>
    public static int texte_alternatif { get; private set; } = -1;

    public static List<ModelOffrePromo> OffresPromo { get; } = [];
    public static List<ModelCarteDuJour> CartesDuJour { get; } = [];
    public static List<ModelOffreDecouverteCarte> OffreDecouverteDeCarte { get; private set; } = [];
    public static List<ModelOffreDecouverteCarte> OffreNouvelleCarte { get; private set; } = [];

    // The standing offers are built once: screens keep them while newer rules come and go.
    public static bool IsInit { get; private set; }
    public static List<ModelOffreGems> OffresGems { get; private set; } = [];
    public static List<ModelOffreFleur> OffresFleurs { get; private set; } = [];
    public static List<ModelOffrePot> OffresPot { get; private set; } = [];
    public static List<ModelOffreBooster> OffresBooster { get; private set; } = [];

    /// <summary>The VIP pack; null for beginners, for VIPs, and while gems of a subscription are still due.</summary>
    public static ModelOffreGems? OffreVIP =>
        ModelJoueur.is_tuto_sans_prendre_en_compte_le_type_de_partie_en_cours || ModelJoueur.IsVIP
        || ModelJoueur.coupe < ParamsBoutique.coupe_min_offre_vip || ModelJoueur.NBGemsLivraisonVIP > 0 ? null : packs[0];

    // For the island: one place more, or all of them.
    public static ModelOffreGems? OffreIACSlotFerme => packs[1];
    public static ModelOffreGems? OffreIACSlotsFerme => packs[2];
    public static ModelOffreGems? OffreIACSlotTrain => packs[3];
    public static ModelOffreGems? OffreIACSlotsTrain => packs[4];

    private static IEnumerable<LimitedOffer> LimitedOffers => [.. OffresPromo, .. OffreNouvelleCarte, .. OffreDecouverteDeCarte];

    public static void FromDictionary(JsonMap? datas)
    {
        if (datas is null) return;
        heure_rotation_boutique = datas.GetInt("heure_rotation_boutique");
        affiche_boutique = datas.GetBool("affiche_boutique");
        HasPlayMoneyStore = datas.GetBool("magasin_fictif");
        echeance_daily_offers = datas.GetInt("heure_rotation_cartes");
        texte_alternatif = datas.GetInt("texte_alternatif_android", -1);

        foreach (var offer in LimitedOffers) offer.Remove();
        foreach (var pack in packs) pack?.Remove();
        packs = Array.ConvertAll(singlePacks, Pack);
        OffresPromo.ReplaceWith(datas.GetRecords("liste_promo", ModelOffrePromo.FromDictionary)?.OfType<ModelOffrePromo>());
        CartesDuJour.ReplaceWith(datas.GetRecords("liste_carte_du_jour", ModelCarteDuJour.FromDictionary));
        OffreDecouverteDeCarte = ReadCardOffer("offre_carte_a_debloquer", isNew: false);
        OffreNouvelleCarte = ReadCardOffer("offre_nouvelle_carte_a_debloquer", isNew: true);

        MajOffresDecouverteDeCartes();
        if (IsInit) OnChange.Invoke();
        else CreateOffers();

        List<ModelOffreDecouverteCarte> ReadCardOffer(string key, bool isNew) =>
            datas.GetDictionary(key) is { } offer ? [new(offer, isNew)] : [];

        // A missing number is pack 0, a negative one is not a pack.
        ModelOffreGems? Pack(string key) => ParamsBoutique.GetGemOffer(datas.GetInt(key)) is { } pack ? new(pack) : null;
    }

    /// <summary>Drops the cards that the player has found in the meantime.</summary>
    public static void MajOffresDecouverteDeCartes()
    {
        var removed = OffreNouvelleCarte.RemoveAll(IsFound) + OffreDecouverteDeCarte.RemoveAll(IsFound);
        if (removed > 0) OnChange.Invoke();

        static bool IsFound(ModelOffreDecouverteCarte offer) => ModelFruitsJoueur.GetFruitJoueur(offer.carte_id) is not { a_decouvrir: true };
    }

    /// <summary>Takes a product's price and texts, as the store has told them.</summary>
    public static void UpdatePaiement(ShopProduct product) => WithID_All(product.Id)?.UpdateDatas(product);

    public static ParamOffreGem? WithID_All(string id) => Array.Find(ParamsBoutique.OffresGems, o => o.id_offre == id);

    public static void CallOnChange() => OnChange.Invoke();

    public static void Forget()
    {
        OnChange.RemoveAllListeners();
        FORCE_OFFRES = false;
        IsInit = false;
        affiche_boutique = HasPlayMoneyStore = false;
        texte_alternatif = -1;
        PromoConsultee = 0;
        heure_rotation_boutique = echeance_daily_offers = 0;
        OffresPromo.Clear();
        CartesDuJour.Clear();
        OffreDecouverteDeCarte = [];
        OffreNouvelleCarte = [];
        OffresGems = [];
        OffresFleurs = [];
        OffresPot = [];
        OffresBooster = [];
        packs = new ModelOffreGems?[singlePacks.Length];
    }

    private static void CreateOffers()
    {
        IsInit = true;
        OffresGems = [.. ParamsBoutique.OffresGems.Where(o => !o.promo).Select(o => new ModelOffreGems(o))];
        OffresFleurs = [.. ParamsBoutique.OffresFleurs.Select(o => new ModelOffreFleur(o))];
        OffresPot = [.. ParamsBoutique.OffresPots.Select(o => new ModelOffrePot(o))];
        OffresBooster = [.. ParamsBoutique.OffresBoosters.Select(o => new ModelOffreBooster(o))];
    }
}
