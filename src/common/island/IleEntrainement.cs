namespace Pellomar.Common;

/// <summary>The camp where a card earns copies of itself.</summary>
public sealed class IleEntrainement(JsonMap data)
{
    /// <summary>By rarity, from the common one.</summary>
    public IReadOnlyList<int> nb_cartes_initial { get; } = data.GetListInt("nb_cartes_initial") ?? [];

    /// <inheritdoc cref="nb_cartes_initial"/>
    public IReadOnlyList<float> multiplicateur_nb_cartes { get; } = data.GetListFloat("multiplicateur_nb_cartes") ?? [];

    /// <summary>In seconds.</summary>
    public int duree_entrainement { get; } = data.GetInt("duree_entrainement");
    public int max_slots { get; } = data.GetInt("max_slots");

    public static bool Accepts(TypeCarte rarity) => rarity is TypeCarte.COMMON or TypeCarte.RARE;

    public static double GetCoutEntrainement(IleDepense costs, int level) => costs.GetPrice(IleDepense.Purchase.Training, level);

    /// <summary>How many copies a training brings at that price level, from 1.</summary>
    public int GetCopyCount(TypeCarte rarity, int level)
    {
        var rank = rarity - TypeCarte.COMMON;
        return (int)(nb_cartes_initial.ElementAtOrDefault(rank) * Math.Pow(multiplicateur_nb_cartes.ElementAtOrDefault(rank), level - 1));
    }
}

public enum EtatSlotEntrainement { COMMANDABLE, EN_COURS, PRET, PAYANT }

/// <summary>A place of the training camp.</summary>
/// <param name="no_fruit">The card in training; -1 when the place is free, less until it is bought.</param>
public sealed record IACSlotEntrainement(int position, int no_fruit, int echeance = -1)
{
    public const int Free = -1, ForSale = -2;

    /// <summary>Where the data do not mention a place, it is free if it is the first, and for sale otherwise.</summary>
    public static IACSlotEntrainement FromDictionary(JsonMap? data, int position) => data is null
        ? new(position, position == 0 ? Free : ForSale)
        : new(position, data.GetInt("no_fruit"), data.GetInt("echeance"));

    public EtatSlotEntrainement GetState(int now) => this switch
    {
        { no_fruit: < Free } => EtatSlotEntrainement.PAYANT,
        { no_fruit: < 1 } or { echeance: < 1 } => EtatSlotEntrainement.COMMANDABLE,
        _ => echeance <= now ? EtatSlotEntrainement.PRET : EtatSlotEntrainement.EN_COURS,
    };

    public JsonMap ToDictionary() => new() { ["no_fruit"] = no_fruit, ["echeance"] = echeance };
}
