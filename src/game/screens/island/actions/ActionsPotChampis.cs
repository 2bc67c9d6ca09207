/*
 * Does what a mushroom pot's place needs next, chosen by its state, and buys further places from
 * the store. Orders, openings and repairs go out through action; a place to be paid for goes
 * through AchatSlot and purchase, and Translate turns that result into the pot enum. IsOuverture
 * is set before an opening leaves and cleared by Reply, which uses it to tell ouvre from ok.
 * BuyPlace also serves the training camp.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.ModelIleAuxChampis;
using static Pellomar.Game.Web.PHP_IAC_ActionPot;

namespace Pellomar.Game.Island;

public enum ResultatActionPotChampis { ok, action_en_cours, pas_assez_de_piment, error_ignore, error, paiement_fail, paiement_cancel, ouvre }

public enum ResultatAchatSlotPot { OK, erreur, canceled, tous_slot_debloque, autre_action_en_cours }

public static class ActionsPotChampis
{
    private static readonly PendingAction<ResultatActionPotChampis> action = new();
    private static readonly PendingAction<ResultatAchatSlotPot> purchase = new();

    /// <summary>The action that waits is an opening.</summary>
    public static bool IsOuverture { get; private set; }

    public static void ActionPot(this IACSlotPot slot, Action<ResultatActionPotChampis> OnComplete) => ActionPot(slot.position, OnComplete);

    /// <summary>Does what that place needs next: order, open, repair or buy.</summary>
    public static void ActionPot(int position, Action<ResultatActionPotChampis> OnComplete)
    {
        // One waiting request or purchase blocks the pots of all positions, because IsOuverture
        // has room for one request only.
        if (action.IsBusy || purchase.IsBusy)
        {
            OnComplete(ResultatActionPotChampis.action_en_cours);
            return;
        }

        // Before the island is loaded this is null, which matches no state and ends in default
        // with error.
        switch (IsLoaded ? IACFermeAuxChampis.GetEtatPot(position) : (EtatPotChampi?)null)
        {
            case EtatPotChampi.COMMANDABLE:
                Send(ActionPotChampi.COMMANDER);
                break;
            case EtatPotChampi.OUVRABLE:
                // Set together with IsOuverture before the request leaves, so both already hold
                // when the reply is handled.
                From_Pots_Ouverture.pot_en_cours_d_ouverture = TypePot.MUSHROOM_POT;
                IsOuverture = true;
                Send(ActionPotChampi.OUVRIR);
                break;
            // Must stand before the plain CASSE case. With a price of 100, a stock of 99 is
            // refused here and 100 goes on to the purchase. An order is not checked this way and
            // may come back from the server as pas_assez_de_piment.
            case EtatPotChampi.CASSE when NBPiments < IACFermeAuxChampis.CoutAchatPot:
                OnComplete(ResultatActionPotChampis.pas_assez_de_piment);
                break;
            case EtatPotChampi.CASSE:
                Send(ActionPotChampi.ACHAT_SLOT);
                break;
            case EtatPotChampi.PAYANT:
                AchatSlot(result => OnComplete(Translate(result)));
                break;
            default:
                OnComplete(ResultatActionPotChampis.error);
                break;
        }

        // No overlay covers the screen during the request, so further taps can arrive; the IsBusy
        // test above turns them away.
        void Send(ActionPotChampi what) =>
            action.Send(new PHP_IAC_ActionPot { action = what, position = position }, OnComplete, Reply, overlay: false);
    }

    /// <summary>One more place, from the store.</summary>
    public static void AchatSlot(Action<ResultatAchatSlotPot> OnComplete) =>
        purchase.BuyPlace(ModelPaiements.OffreIACSlotFerme, IACFermeAuxChampis.HasSlotPayant, OnComplete);

    public static void ResetStatics()
    {
        action.Forget();
        purchase.Forget();
        // No reply may come to clear this after a reset, and a later order would then be reported
        // as ouvre.
        IsOuverture = false;
    }

    /// <param name="offer">Null where there is no store.</param>
    internal static void BuyPlace(
        this PendingAction<ResultatAchatSlotPot> purchase, ModelOffreGems? offer, bool anyLeft, Action<ResultatAchatSlotPot> OnComplete)
    {
        // A refusal answers the new caller only and leaves the callback of a running purchase in
        // place.
        if (purchase.IsBusy) OnComplete(ResultatAchatSlotPot.autre_action_en_cours);
        else if (!anyLeft) OnComplete(ResultatAchatSlotPot.tous_slot_debloque);
        else if (offer is null || !IsLoaded) OnComplete(ResultatAchatSlotPot.erreur);
        else purchase.Buy(offer, OnComplete, ResultatAchatSlotPot.OK, ResultatAchatSlotPot.canceled, ResultatAchatSlotPot.erreur);
    }

    private static ResultatActionPotChampis Reply()
    {
        // Copied before it is cleared, so the flag counts for one reply: an opening answered OK
        // gives ouvre, the next order answered OK gives ok.
        var opening = IsOuverture;
        IsOuverture = false;
        return FromServicesIAC.status_action_pot switch
        {
            "OK" => opening ? ResultatActionPotChampis.ouvre : ResultatActionPotChampis.ok,
            "pas_assez_de_piment" => ResultatActionPotChampis.pas_assez_de_piment,
            "slot_achetable" or "slot_casse" or "slot_non_casse" or "pas_de_pot" or "pot_non_commandable" or "pot_non_ouvrable" =>
                ResultatActionPotChampis.error_ignore,
            _ => ResultatActionPotChampis.error,
        };
    }

    /// <summary>
    /// Having no place left to buy becomes error_ignore, while a purchase that fails or cannot
    /// start becomes paiement_fail.
    /// </summary>
    private static ResultatActionPotChampis Translate(ResultatAchatSlotPot result) => result switch
    {
        ResultatAchatSlotPot.OK => ResultatActionPotChampis.ok,
        ResultatAchatSlotPot.canceled => ResultatActionPotChampis.paiement_cancel,
        ResultatAchatSlotPot.tous_slot_debloque => ResultatActionPotChampis.error_ignore,
        ResultatAchatSlotPot.autre_action_en_cours => ResultatActionPotChampis.action_en_cours,
        _ => ResultatActionPotChampis.paiement_fail,
    };
}
