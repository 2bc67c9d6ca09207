using System.Globalization;
using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>A card that the player does not own yet, for gems or for money.</summary>
public sealed class ModelOffreDecouverteCarte : OffreLimitee
{
    /// <param name="nouvelle">The card is new in the game, not only to the player.</param>
    public ModelOffreDecouverteCarte(JsonMap datas, bool nouvelle)
    {
        this.nouvelle = nouvelle;
        cout_gem = datas.GetInt("gem");
        echeance = datas.GetInt("echance");

        var (carte, quantite) = (datas.GetInt("num_carte"), datas.GetInt("quant_carte"));
        var pack = ParamsBoutique.GetOffreGem(datas.GetInt("num_pack_achat", -1));
        if (carte > 0 && quantite > 0 && pack is not null)
        {
            Offre = new(pack, actif: true, carte, quantite);
            Offre.OnChange.AddListener(OnOffreChanged);
            typeCarte = ModelFruitsJoueur.GetFruitJoueur(carte)?.typeCarte ?? default;
        }

        carteDuJour = EnCarte();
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

    protected override string CleMontree => string.Create(CultureInfo.InvariantCulture, $"popupPromoAffiche_Carte_{carte_id}");

    protected override IEnumerable<ModelOffreGems> Packs => Offre is null ? [] : [Offre];

    protected override bool EnCours => actif && base.EnCours;

    /// <summary>Without a store there are only the gems, whose price is known.</summary>
    public override bool IsDispoAndReady() => ModelPaiements.magasin_fictif ? base.IsDispoAndReady() : IsDispo();

    private ModelCarteDuJour EnCarte() => new() { no_carte = carte_id, quantite = carte_quant, prix = cout_gem };

    private void OnOffreChanged()
    {
        // The same card stays the same object: a slot may listen to it, or have marked it as bought.
        if (carteDuJour.no_carte != carte_id) carteDuJour = EnCarte();
        OnChange.Invoke();
    }
}
