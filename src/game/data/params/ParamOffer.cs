using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Params;

/// <summary>Something that the shop sells for gems or money, by its place in its list.</summary>
public abstract class ParamOffer(int num)
{
    public int num { get; } = num;

    /// <summary>Newer rules replaced this offer.</summary>
    public CustomEvent OnDelete { get; } = new();

    public void NotifyDeleted() => OnDelete.Invoke();
}

/// <summary>Sold for money, through the platform's store: the store tells price and texts.</summary>
public sealed class ParamOffreGem(JsonMap datas, int num) : ParamOffer(num)
{
    public string? id_offre_android { get; } = datas.GetString("id_offre_android");
    public string? id_offre_ios { get; } = datas.GetString("id_offre_ios");
    public int droplets { get; } = datas.GetInt("droplets");
    public int gems { get; } = datas.GetInt("gems");
    public int pot_type { get; } = datas.GetInt("pot_type");
    public int pot_quant { get; } = datas.GetInt("pot_quant");
    public bool promo { get; } = datas.GetBool("promo");

    /// <summary>How many times its price the pack is said to be worth, in tenths.</summary>
    public int value_aff { get; } = datas.GetInt("value_aff");
    public int carte_gem_aff { get; } = datas.GetInt("carte_gem_aff");
    public int carte_fleur_aff { get; } = datas.GetInt("carte_fleur_aff");

    public CustomEvent OnChange { get; } = new();

    public ShopProduct? Product { get; private set; }
    public string? prix => Product?.Price;
    public string? titre => Product?.Title;
    public string? description => Product?.Description;
    public string? currency => Product?.Currency;
    public decimal prix_currency => Product?.Amount ?? 0;

    public string? id_offre => id_offre_android;

    public void UpdateDatas(ShopProduct datas)
    {
        if (id_offre is not null) InfosBoutiquePlateforme.Infos[id_offre] = datas;
        Product = datas;
        OnChange.Invoke();
    }

    /// <summary>Takes what the store already told about this product.</summary>
    public void TryGetDatas()
    {
        if (id_offre is not null && InfosBoutiquePlateforme.Infos.TryGetValue(id_offre, out var data)) UpdateDatas(data);
    }
}

public sealed class ParamOffreFleur(JsonMap datas, int num) : ParamOffer(num)
{
    public int gems { get; } = datas.GetInt("gems");
    public int droplets { get; } = datas.GetInt("droplets");
}

public sealed class ParamOffrePot(JsonMap datas, int num) : ParamOffer(num)
{
    public int gems { get; } = datas.GetInt("gems");
    public int pot_type { get; } = datas.GetInt("pot_type");
}

public sealed class ParamOffreBooster(JsonMap datas, int num) : ParamOffer(num)
{
    public int multiplicateur { get; } = datas.GetInt("multiplicateur");
    public int duree { get; } = datas.GetInt("duree");
    public int gems { get; } = datas.GetInt("gems");
}

/// <summary>Gems for friends who joined.</summary>
public sealed class ParamOffreParainage(JsonMap datas)
{
    public int amis_requis { get; } = datas.GetInt("amis_requis");
    public int gems { get; } = datas.GetInt("gems");
}

/// <summary>How a promotion looks: the id of its title and the name of its picture.</summary>
public sealed class InfoVisuellePromo(JsonMap datas)
{
    public int texte { get; } = datas.GetInt("texte");
    public string? image { get; } = datas.GetString("image") is var image and not "welcome_pack.png" ? image : "";

    public int text_singulier => texte == ModelTexte.GARDEN_OFFERS ? ModelTexte.GARDEN_OFFER : texte;
}

/// <summary>A product as the platform's store describes it, in the player's language and currency.</summary>
public sealed record ShopProduct(string Id, string Price, string Title, string Description, string Currency, decimal Amount);

/// <summary>What the store told so far; newer rules find it here.</summary>
public static class InfosBoutiquePlateforme
{
    public static Dictionary<string, ShopProduct> Infos { get; } = [];
}
