using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>What the player is told of an action's result: nothing of a success, nor of a second click.</summary>
internal static class IslandRefusal
{
    public static string? Of(RetourUpgradeChateau reply) => reply switch
    {
        RetourUpgradeChateau.pas_assez_piment => Textes.NotEnoughChillies,
        RetourUpgradeChateau.niv_max => Textes.LastLevelReached,
        RetourUpgradeChateau.erreur when ModelJoueur.magic_point < IACChateau.CoutUpgradeBaguette => Textes.NotEnoughWands,
        RetourUpgradeChateau.erreur => Textes.IslandRefusal,
        _ => null,
    };

    public static string? Of(ResultatUpgradeCaserne reply) => reply switch
    {
        ResultatUpgradeCaserne.pas_assez_de_piments => Textes.NotEnoughChillies,
        ResultatUpgradeCaserne.pas_assez_de_magic_point => Textes.NotEnoughWands,
        ResultatUpgradeCaserne.niv_max => Textes.LastLevelReached,
        ResultatUpgradeCaserne.erreur => Textes.IslandRefusal,
        _ => null,
    };

    public static string? Of(ResultatPlacerFruit reply) => reply switch
    {
        ResultatPlacerFruit.pas_assez_de_nectar => Textes.NotEnoughNectar,
        ResultatPlacerFruit.erreur or ResultatPlacerFruit.out_of_bound => Textes.IslandRefusal,
        _ => null,
    };

    public static string? Of(ResultatStartTraining reply) => reply switch
    {
        ResultatStartTraining.non_commandable => Textes.TakenPlace,
        ResultatStartTraining.pas_assez_de_piments => Textes.NotEnoughChillies,
        ResultatStartTraining.pas_assez_de_baguettes => Textes.NotEnoughWands,
        ResultatStartTraining.carte_non_entrainable => Textes.UntrainableCard,
        ResultatStartTraining.erreur => Textes.IslandRefusal,
        _ => null,
    };

    public static string? Of(ResultatCollecter reply) => reply switch
    {
        ResultatCollecter.pas_pret => Textes.NotReadyYet,
        ResultatCollecter.erreur => Textes.IslandRefusal,
        _ => null,
    };

    // A failed payment is only explained where there is no store: a store tells the player itself.
    public static string? Of(ResultatActionPotChampis reply) => reply switch
    {
        ResultatActionPotChampis.pas_assez_de_piment => Textes.NotEnoughChillies,
        ResultatActionPotChampis.paiement_fail when ModelPaiements.OffreIACSlotFerme is null => Textes.NotForSale,
        ResultatActionPotChampis.error => Textes.IslandRefusal,
        _ => null,
    };

    public static string? Of(RetourAchatTravailleur reply) => reply switch
    {
        RetourAchatTravailleur.pas_assez_piment => Textes.NotEnoughChillies,
        RetourAchatTravailleur.pas_assez_baguette => Textes.NotEnoughWands,
        RetourAchatTravailleur.erreur or RetourAchatTravailleur.travailleur_max => Textes.IslandRefusal,
        _ => null,
    };

    public static string? Of(StatusAchatBooster reply) => reply switch
    {
        StatusAchatBooster.pas_assez_de_gem => Textes.NotEnoughGems,
        StatusAchatBooster.error => Textes.IslandRefusal,
        _ => null,
    };
}
