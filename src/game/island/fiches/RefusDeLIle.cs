/*
 * Turns the result of an island action into the text to show, or null when there is nothing to
 * say. Each result type has its own overload of De, so the caller passes the result and the
 * compiler picks the table. Values without an arm end in null, so a failure added to an enum stays
 * silent until it gets one here. Two overloads also read the models, the castle's and the pots',
 * and so depend on the moment of the call.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;

namespace Pellomar.Game.Island;

/// <summary>What the player is told of an action's result: nothing of a success, nor of a second click.</summary>
internal static class RefusDeLIle
{
    /// <summary>
    /// This result has no value of its own for missing wands, so a general error is checked against
    /// the current balance: 3 wands for a cost of 5 gives the wands text, 5 for 5 the plain
    /// refusal. The guarded arm must stay above the plain one, which takes the remaining errors.
    /// </summary>
    public static string? De(RetourUpgradeChateau retour) => retour switch
    {
        RetourUpgradeChateau.pas_assez_piment => Textes.PasAssezDePiments,
        RetourUpgradeChateau.niv_max => Textes.DernierNiveauAtteint,
        RetourUpgradeChateau.erreur when ModelJoueur.magic_point < IACChateau.CoutUpgradeBaguette => Textes.PasAssezDeBaguettes,
        RetourUpgradeChateau.erreur => Textes.IleRefus,
        _ => null,
    };

    /// <summary>
    /// Here missing wands have their own value, so the balance is not looked up.
    /// </summary>
    public static string? De(ResultatUpgradeCaserne retour) => retour switch
    {
        ResultatUpgradeCaserne.pas_assez_de_piments => Textes.PasAssezDePiments,
        ResultatUpgradeCaserne.pas_assez_de_magic_point => Textes.PasAssezDeBaguettes,
        ResultatUpgradeCaserne.niv_max => Textes.DernierNiveauAtteint,
        ResultatUpgradeCaserne.erreur => Textes.IleRefus,
        _ => null,
    };

    /// <summary>
    /// A position out of bounds gets the same general text as an error.
    /// </summary>
    public static string? De(ResultatPlacerFruit retour) => retour switch
    {
        ResultatPlacerFruit.pas_assez_de_nectar => Textes.PasAssezDeNectar,
        ResultatPlacerFruit.erreur or ResultatPlacerFruit.out_of_bound => Textes.IleRefus,
        _ => null,
    };

    public static string? De(ResultatStartTraining retour) => retour switch
    {
        ResultatStartTraining.non_commandable => Textes.PlaceOccupee,
        ResultatStartTraining.pas_assez_de_piments => Textes.PasAssezDePiments,
        ResultatStartTraining.pas_assez_de_baguettes => Textes.PasAssezDeBaguettes,
        ResultatStartTraining.carte_non_entrainable => Textes.CarteNonEntrainable,
        ResultatStartTraining.erreur => Textes.IleRefus,
        _ => null,
    };

    public static string? De(ResultatCollecter retour) => retour switch
    {
        ResultatCollecter.pas_pret => Textes.PasEncorePret,
        ResultatCollecter.erreur => Textes.IleRefus,
        _ => null,
    };

    // A failed payment is only explained where there is no store: a store tells the player itself.
    public static string? De(ResultatActionPotChampis retour) => retour switch
    {
        ResultatActionPotChampis.pas_assez_de_piment => Textes.PasAssezDePiments,
        ResultatActionPotChampis.paiement_fail when ModelPaiements.OffreIACSlotFerme is null => Textes.PasEnVente,
        ResultatActionPotChampis.error => Textes.IleRefus,
        _ => null,
    };

    /// <summary>
    /// Having the most workers allowed is told as a general refusal, not with the last-level text
    /// used for buildings.
    /// </summary>
    public static string? De(RetourAchatTravailleur retour) => retour switch
    {
        RetourAchatTravailleur.pas_assez_piment => Textes.PasAssezDePiments,
        RetourAchatTravailleur.pas_assez_baguette => Textes.PasAssezDeBaguettes,
        RetourAchatTravailleur.erreur or RetourAchatTravailleur.travailleur_max => Textes.IleRefus,
        _ => null,
    };

    public static string? De(StatusAchatBooster retour) => retour switch
    {
        StatusAchatBooster.pas_assez_de_gem => Textes.PasAssezDeGemmes,
        StatusAchatBooster.error => Textes.IleRefus,
        _ => null,
    };
}
