/*
 * Turns the reply of each island action into the text shown to the player, with one overload of Of
 * for each reply type. The sheets pass the result straight to EndAction, which refreshes in either
 * case and adds a sound and a message only when the text is not null. Each switch ends in a null
 * arm, so a status it does not list stays silent.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>What the player is told when an action has failed; null after a success or a second click.</summary>
internal static class IslandRefusal
{
    /// <summary>
    /// This reply has no status for missing wands, so erreur is explained by comparing the balance
    /// with the cost: 2 wands against a cost of 5 gives NotEnoughWands. The arm with the condition
    /// has to stand before the plain erreur. Both numbers are read when Of is called, which the
    /// sheet does before its refresh.
    /// </summary>
    public static string? Of(RetourUpgradeChateau reply) => reply switch
    {
        RetourUpgradeChateau.pas_assez_piment => Texts.NotEnoughChillies,
        RetourUpgradeChateau.niv_max => Texts.LastLevelReached,
        RetourUpgradeChateau.erreur when ModelJoueur.magic_point < IACChateau.CoutUpgradeBaguette => Texts.NotEnoughWands,
        RetourUpgradeChateau.erreur => Texts.IslandRefusal,
        _ => null,
    };

    /// <summary>
    /// Missing wands have their own status here, so no balance has to be compared.
    /// </summary>
    public static string? Of(ResultatUpgradeCaserne reply) => reply switch
    {
        ResultatUpgradeCaserne.pas_assez_de_piments => Texts.NotEnoughChillies,
        ResultatUpgradeCaserne.pas_assez_de_magic_point => Texts.NotEnoughWands,
        ResultatUpgradeCaserne.niv_max => Texts.LastLevelReached,
        ResultatUpgradeCaserne.erreur => Texts.IslandRefusal,
        _ => null,
    };

    /// <summary>
    /// A place out of range gets the same general text as an error, since the player can do nothing
    /// more precise about it.
    /// </summary>
    public static string? Of(ResultatPlacerFruit reply) => reply switch
    {
        ResultatPlacerFruit.pas_assez_de_nectar => Texts.NotEnoughNectar,
        ResultatPlacerFruit.erreur or ResultatPlacerFruit.out_of_bound => Texts.IslandRefusal,
        _ => null,
    };

    /// <summary>
    /// A place that is already taken and a card that cannot be trained are told apart, because the
    /// player can answer each with another choice.
    /// </summary>
    public static string? Of(ResultatStartTraining reply) => reply switch
    {
        ResultatStartTraining.non_commandable => Texts.TakenPlace,
        ResultatStartTraining.pas_assez_de_piments => Texts.NotEnoughChillies,
        ResultatStartTraining.pas_assez_de_baguettes => Texts.NotEnoughWands,
        ResultatStartTraining.carte_non_entrainable => Texts.UntrainableCard,
        ResultatStartTraining.erreur => Texts.IslandRefusal,
        _ => null,
    };

    public static string? Of(ResultatCollecter reply) => reply switch
    {
        ResultatCollecter.pas_pret => Texts.NotReadyYet,
        ResultatCollecter.erreur => Texts.IslandRefusal,
        _ => null,
    };

    // A failed payment is only explained where there is no store: a store tells the player itself.
    public static string? Of(ResultatActionPotChampis reply) => reply switch
    {
        ResultatActionPotChampis.pas_assez_de_piment => Texts.NotEnoughChillies,
        ResultatActionPotChampis.paiement_fail when ModelPaiements.OffreIACSlotFerme is null => Texts.NotForSale,
        ResultatActionPotChampis.error => Texts.IslandRefusal,
        _ => null,
    };

    /// <summary>
    /// Reaching the limit of workers has no text of its own and shares the general refusal.
    /// </summary>
    public static string? Of(RetourAchatTravailleur reply) => reply switch
    {
        RetourAchatTravailleur.pas_assez_piment => Texts.NotEnoughChillies,
        RetourAchatTravailleur.pas_assez_baguette => Texts.NotEnoughWands,
        RetourAchatTravailleur.erreur or RetourAchatTravailleur.travailleur_max => Texts.IslandRefusal,
        _ => null,
    };

    /// <summary>
    /// Only a lack of gems is named; success gives null, so the shop sheet goes on to its sound and
    /// jolt without a message.
    /// </summary>
    public static string? Of(StatusAchatBooster reply) => reply switch
    {
        StatusAchatBooster.pas_assez_de_gem => Texts.NotEnoughGems,
        StatusAchatBooster.error => Texts.IslandRefusal,
        _ => null,
    };
}
