namespace Pellomar.Common;

/// <summary>The greenhouse where mushroom pots grow.</summary>
public sealed class IleFermeAuxChampis(JsonMap data)
{
    /// <summary>How many pots a place grows before it breaks.</summary>
    public int max_use_slot { get; } = data.GetInt("max_use_slot");
    public int max_pots { get; } = data.GetInt("max_pots");

    /// <summary>The price of a repair.</summary>
    public static double GetCoutAchatSlot(IleDepense costs, int level) => costs.GetPrice(IleDepense.Purchase.Repair, level);
}

public enum EtatPotChampi { COMMANDABLE, EN_COURS, OUVRABLE, CASSE, PAYANT }

/// <summary>A place of the greenhouse.</summary>
/// <param name="nb_used">The pots that it has grown; -1 when it is broken, less until it is bought.</param>
/// <param name="echeance">When its pot can be opened; 0 or less without one.</param>
public sealed record IACSlotPot(int position, int nb_used, int echeance = -1)
{
    public const int Broken = -1, ForSale = -2;

    /// <summary>Where the data do not mention a place, it is broken if it is the first, and for sale otherwise.</summary>
    public static IACSlotPot FromDictionary(JsonMap? data, int position) => data is null
        ? new(position, position == 0 ? Broken : ForSale)
        : new(position, data.GetInt("nb_used"), data.GetInt("echeance"));

    public EtatPotChampi GetState(int now) => this switch
    {
        { nb_used: < Broken } => EtatPotChampi.PAYANT,
        { nb_used: Broken } => EtatPotChampi.CASSE,
        { echeance: < 1 } => EtatPotChampi.COMMANDABLE,
        _ => echeance <= now ? EtatPotChampi.OUVRABLE : EtatPotChampi.EN_COURS,
    };

    public JsonMap ToDictionary() => new() { ["nb_used"] = nb_used, ["echeance"] = echeance };
}
