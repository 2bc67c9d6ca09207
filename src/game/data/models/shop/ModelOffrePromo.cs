using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>Several packs under one banner.</summary>
public sealed class ModelOffrePromo : LimitedOffer
{
    private ModelOffrePromo(JsonMap datas, IEnumerable<ParamOffreGem> packs)
    {
        ID_de_promo = datas.GetString("ID_de_la_promo") ?? "";
        type_de_promo = datas.GetString("type_de_promo") ?? "";
        echeance = datas.GetInt("echeance_de_la_promo");

        // "True" is a pack that can no longer be bought.
        var sold = datas.GetListBool("etat_de_la_promo") ?? [];
        var cards = datas.GetListInt("num_carte_suplementaire") ?? [];
        var quantities = datas.GetListInt("quant_carte_suplementaire") ?? [];
        foreach (var (i, pack) in packs.Index())
        {
            var onSale = i < sold.Count && !sold[i];
            var offer = new ModelOffreGems(pack, onSale, cards.ElementAtOrDefault(i), quantities.ElementAtOrDefault(i));
            offer.OnChange.AddListener(OnChange.Invoke);
            Offres.Add(offer);
        }
    }

    public string type_de_promo { get; }
    public string ID_de_promo { get; }
    public List<ModelOffreGems> Offres { get; } = [];

    public InfoVisuellePromo info_visuelle => ParamsBoutique.GetInfoVisuelle(ID_de_promo);

    protected override string ShownKey => $"popupPromoAffiche_Promo_{type_de_promo}_{ID_de_promo}";

    protected override IEnumerable<ModelOffreGems> Packs => Offres;

    /// <summary>Null when it names a pack that is missing from the rules: the server knows the others by their places.</summary>
    public static ModelOffrePromo? FromDictionary(JsonMap datas)
    {
        var packs = datas.GetRecords("liste_pack_ACHAT", pack => ParamsBoutique.GetGemOffer(pack.GetInt("num"))) ?? [];
        var known = packs.OfType<ParamOffreGem>().ToList();
        return known.Count == datas.GetList("liste_pack_ACHAT")?.Count ? new(datas, known) : null;
    }
}
