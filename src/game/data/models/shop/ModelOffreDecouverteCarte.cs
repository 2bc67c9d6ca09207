using System.Globalization;
using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>A card that the player does not own yet, for gems or for money.</summary>
public sealed class ModelOffreDecouverteCarte : LimitedOffer
{
    /// <param name="nouvelle">The card is new in the game, not only to the player.</param>
    public ModelOffreDecouverteCarte(JsonMap datas, bool nouvelle)
    {
        this.nouvelle = nouvelle;
        cout_gem = datas.GetInt("gem");
        echeance = datas.GetInt("echance");

        var (card, quantity) = (datas.GetInt("num_carte"), datas.GetInt("quant_carte"));
        var pack = ParamsBoutique.GetGemOffer(datas.GetInt("num_pack_achat", -1));
        if (card > 0 && quantity > 0 && pack is not null)
        {
            Offre = new(pack, actif: true, card, quantity);
            Offre.OnChange.AddListener(OnOffreChanged);
            typeCarte = ModelFruitsJoueur.GetFruitJoueur(card)?.typeCarte ?? default;
        }

        carteDuJour = ToCard();
    }

    public bool nouvelle { get; }
    public bool actif { get; set; } = true;
    public ModelOffreGems? Offre { get; }
    public int cout_gem { get; }
    public TypeCarte typeCarte { get; }

    public int carte_id => Offre?.carte_id ?? 0;
    public int carte_quant => Offre?.carte_quant ?? 0;
    public string PRIX_DOLLARS => Offre?.prix ?? "";

    /// <summary>The offer as a card for gems.</summary>
    public ModelCarteDuJour carteDuJour { get; private set; }

    protected override string ShownKey => string.Create(CultureInfo.InvariantCulture, $"popupPromoAffiche_Carte_{carte_id}");

    protected override IEnumerable<ModelOffreGems> Packs => Offre is null ? [] : [Offre];

    protected override bool IsInProgress => actif && base.IsInProgress;

    /// <summary>Without a store there are only the gems, whose price is known.</summary>
    public override bool IsDispoAndReady() => ModelPaiements.HasPlayMoneyStore ? base.IsDispoAndReady() : IsDispo();

    private ModelCarteDuJour ToCard() => new() { no_carte = carte_id, quantite = carte_quant, prix = cout_gem };

    private void OnOffreChanged()
    {
        // The same card stays the same object: a slot may listen to it, or have marked it as bought.
        if (carteDuJour.no_carte != carte_id) carteDuJour = ToCard();
        OnChange.Invoke();
    }
}
