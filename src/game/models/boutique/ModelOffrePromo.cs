/*
 * Turns the server's description of a promotion into packs that OffreLimitee can check for
 * availability and pop up. FromDictionary is the way in, as the constructor is private: it looks
 * each pack up in ParamsBoutique and gives up the whole promotion if one is unknown. The
 * constructor then joins packs, sold marks and extra cards by their position in parallel lists.
 */
using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>Several packs under one banner.</summary>
public sealed class ModelOffrePromo : OffreLimitee
{
    private ModelOffrePromo(JsonMap datas, IEnumerable<ParamOffreGem> packs)
    {
        ID_de_promo = datas.GetString("ID_de_la_promo") ?? "";
        type_de_promo = datas.GetString("type_de_promo") ?? "";
        echeance = datas.GetInt("echeance_de_la_promo");

        // "True" is a pack that can no longer be bought.
        var vendus = datas.GetListBool("etat_de_la_promo") ?? [];
        var cartes = datas.GetListInt("num_carte_suplementaire") ?? [];
        var quantites = datas.GetListInt("quant_carte_suplementaire") ?? [];
        foreach (var (i, pack) in packs.Index())
        {
            // A pack without a mark counts as sold: with marks [false, true] and three packs, only
            // the first is for sale.
            var enVente = i < vendus.Count && !vendus[i];
            // Where the lists of cards are shorter than the packs, card and quantity are 0.
            var offre = new ModelOffreGems(pack, enVente, cartes.ElementAtOrDefault(i), quantites.ElementAtOrDefault(i));
            // A change in one pack is passed on as a change of the promotion.
            offre.OnChange.AddListener(OnChange.Invoke);
            Offres.Add(offre);
        }
    }

    public string type_de_promo { get; }
    public string ID_de_promo { get; }
    public List<ModelOffreGems> Offres { get; } = [];

    public InfoVisuellePromo info_visuelle => ParamsBoutique.GetInfoVisuelle(ID_de_promo);

    protected override string CleMontree => $"popupPromoAffiche_Promo_{type_de_promo}_{ID_de_promo}";

    protected override IEnumerable<ModelOffreGems> Packs => Offres;

    /// <summary>None when it names a pack that is missing from the rules: the server knows the others by their places.</summary>
    public static ModelOffrePromo? FromDictionary(JsonMap datas)
    {
        var packs = datas.GetRecords("liste_pack_ACHAT", pack => ParamsBoutique.GetOffreGem(pack.GetInt("num"))) ?? [];
        var connus = packs.OfType<ParamOffreGem>().ToList();
        // Three packs sent and two known gives null. So does a missing list, since 0 is not equal
        // to a null count.
        return connus.Count == datas.GetList("liste_pack_ACHAT")?.Count ? new(datas, connus) : null;
    }
}
