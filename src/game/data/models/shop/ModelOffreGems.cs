using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>A pack that the platform's store sells for money, with the card that comes on top.</summary>
public sealed class ModelOffreGems : ModelOffer<ParamOffreGem>
{
    private readonly int card;

    public ModelOffreGems(ParamOffreGem param, bool actif = true, int carte_id = 0, int carte_quant = 0) : base(param)
    {
        this.actif = actif;
        card = carte_id;
        this.carte_quant = carte_quant;
        param.OnChange.AddListener(OnChange.Invoke);
    }

    /// <summary>The pack can still be bought.</summary>
    public bool actif { get; set; }

    /// <summary>0 once the player owns the card.</summary>
    public int carte_id => ModelFruitsJoueur.IsCarteJoueur(card, isChampi: false) ? 0 : card;
    public int carte_quant { get; }

    public ParamOffreGem paramGem => param;
    public string? id_offre => param.id_offre;
    public int droplets => param.droplets;
    public int gems => param.gems;
    public TypePot pot_type => (TypePot)param.pot_type;
    public int pot_quant => param.pot_quant;
    public string? titre => param.titre;
    public string? description => param.description;
    public bool promo => param.promo;
    public string? currency => param.currency;
    public decimal prix_currency => param.prix_currency;
    public int carte_gem_aff => param.carte_gem_aff;
    public int carte_fleur_aff => param.carte_fleur_aff;

    /// <summary>As the store writes it; empty until the store has told it.</summary>
    public string prix => param.prix ?? "";

    /// <summary>The pack can be bought now.</summary>
    public bool IsReady => actif && prix.Length > 0;

    public override void Remove()
    {
        base.Remove();
        param.OnChange.RemoveListener(OnChange.Invoke);
    }

    protected override ParamOffreGem? Search(int num) => ParamsBoutique.GetGemOffer(num);

    protected override void Replace(ParamOffreGem older, ParamOffreGem newer)
    {
        base.Replace(older, newer);
        older.OnChange.RemoveListener(OnChange.Invoke);
        newer.OnChange.AddListener(OnChange.Invoke);
    }
}
