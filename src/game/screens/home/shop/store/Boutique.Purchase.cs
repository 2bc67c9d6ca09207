/*
 * Takes one purchase from the buyer's request to its callback. BuyConsumable leads through Buy and
 * DoPurchaseProduct to the store, which answers through ProcessPurchase or OnPurchaseFailed. A
 * paid product is sent to the server by Validate, and the reply handlers read the answer from
 * FromValidePaiementMobile. The static fields hold the purchase in progress, and CallOnComplete
 * ends it by clearing them and telling the buyer. Payments without a final answer stay in the
 * pending list for a later try.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

/// <param name="id_offre">The product's id in the store.</param>
public delegate void PaymentCallback(bool success, bool canceled, string? id_offre);

// One purchase, from the store's question to the server's word.
public sealed partial class Boutique
{
    private static PaymentCallback? OnPaiementComplete;
    /// <summary>
    /// Not null while a purchase runs; this is what keeps a second purchase and the pending retries
    /// out.
    /// </summary>
    private static ParamOffreGem? PaiementEnValidation;
    /// <summary>
    /// Set once there is a payment to validate. A pack without a payment means that the purchase
    /// can still be called off.
    /// </summary>
    private static Payment? ProduitEnValidation;
    /// <summary>
    /// Each recovery from a duplicate is tried once per purchase; ForgetPurchase clears both flags.
    /// </summary>
    private static bool TriedReValidatePending, TriedSupressPending;

    /// <summary>The store has been asked, and the purchase has not ended.</summary>
    public static bool achat_en_cours { get; private set; }

    private static bool IsAtHome => MenuViewSprite.Instance is { started: true } && ControllerExternalData.LoginReady;

    /// <summary>The server's answer about that receipt is final.</summary>
    private static bool IsFinalAnswer =>
        FromValidePaiementMobile.status_achat_offre is not (StatusAchatOffre.erreur_validation or StatusAchatOffre.must_retry);

    private static bool IsAccepted => FromValidePaiementMobile.status_achat_offre == StatusAchatOffre.success;

    /// <param name="onComplete">
    /// Called exactly once; at once, with a failure, while another purchase runs, and when the buyer has left the home meanwhile.
    /// </param>
    public static void BuyConsumable(ParamOffreGem? pack, PaymentCallback onComplete)
    {
        if (PaiementEnValidation is not null || !IsAtHome)
        {
            // Answers through the parameter, so the callback of the running purchase is not
            // replaced.
            onComplete(success: false, canceled: false, pack?.id_offre);
            return;
        }

        // Stored before Buy, which can fail or be answered inside the call.
        OnPaiementComplete = onComplete;
        Buy(pack);
    }

    /// <summary>
    /// The player leaves the home: a purchase that is not paid yet is called off, and a paid one is delivered in the next home.
    /// </summary>
    public static void LeaveHome()
    {
        // The store may report the cancellation inside this call, which ends the purchase; the
        // null check below then finds nothing left to do.
        m_StoreController?.Abandon();
        ScreenLoader.HideOverlay(boutique: true);
        if (PaiementEnValidation is null) return;

        if (ProduitEnValidation is null)
        {
            // Without this, a store that starts late would still run OnReady and ask for the
            // payment.
            OnBoutiqueReady = null;
            CallOnComplete(success: false, canceled: true);
            return;
        }

        // Only the callback is used up here. The payment stays pending, and if its validation ends
        // later, CallOnComplete finds no callback and delivers by itself.
        Completion.Take(ref OnPaiementComplete)?.Invoke(success: false, canceled: true, PaiementEnValidation.id_offre);
    }

    bool IStoreListener.ProcessPurchase(Payment? payment)
    {
        if (payment is null) return false;

        // What is left over from earlier must not end the purchase of another pack: it waits for its turn.
        var isItsTurn = IsAtHome && ProduitEnValidation is null && PendingPaymentRetrying is null
            && (PaiementEnValidation is null || PaiementEnValidation.id_offre == payment.Product);
        if (isItsTurn && payment.Receipt == "")
        {
            // Without a receipt there is nothing to validate, so returning true lets the store
            // finish the payment.
            Fail(PurchaseFailure.Unknown);
            RemovePending(payment);
            return true;
        }

        // Recorded before the turn is checked, so that a payment that has to wait is not lost. The
        // false returned below also keeps it in the store until Complete.
        AddPending(payment);
        if (!isItsTurn)
        {
            // The player paid while leaving the home: the purchase ends here, and the pack is delivered when they are back.
            if (ProduitEnValidation is null && PaiementEnValidation?.id_offre == payment.Product) CallOnComplete(success: false);
            return false;
        }

        // With no purchase running, this makes a leftover payment the current one, which blocks
        // others until its answer.
        PaiementEnValidation = ModelPaiements.WithID_All(payment.Product);
        if (PaiementEnValidation is null)
        {
            // The payment stays pending, and FindPack passes over it as long as its product is
            // unknown.
            Fail(PurchaseFailure.Unknown);
            return false;
        }

        Log.Write("Validating payment");
        ScreenLoader.ShowOverlay(boutique: true);
        ProduitEnValidation = payment;
        DoMustRetry();
        return false;
    }

    void IStoreListener.OnPurchaseFailed(Payment? payment, PurchaseFailure reason)
    {
        // A duplicate goes through up to three steps: validate the earlier payment again, finish
        // it and ask the store once more, then give up. Any other reason, or a duplicate with no
        // purchase running, fails at once.
        if (reason != PurchaseFailure.Duplicate || PaiementEnValidation is not { } pack)
        {
            Fail(reason);
        }
        else if (payment is { Receipt.Length: > 0 } && !TriedReValidatePending)
        {
            TriedReValidatePending = true;
            ProduitEnValidation = payment;
            AddPending(payment);
            Validate(payment, pack, OnTriedReValidatePendingComplete);
        }
        else if (!TriedSupressPending)
        {
            // Reached when the earlier payment has no receipt or was already validated again.
            // Finishing it frees the product for a new purchase.
            Complete(payment);
            BuyAgain();
        }
        else
        {
            Fail(reason);
        }
    }

    private static void Buy(ParamOffreGem? pack)
    {
        PaiementEnValidation = pack;
        if (pack?.id_offre is not { } id) Fail(PurchaseFailure.Unknown);
        else if (IsInit) DoPurchaseProduct(id);
        else InitialiserBoutique(OnReady, forceReinit: false, forceGetOffers: false);

        // Newer rules may have come with the store's start.
        void OnReady(bool ready)
        {
            // The pack may be missing from the newer rules. The id is then null and the purchase
            // fails, but the old pack is kept so that the callback still gets its id.
            var current = ready ? ModelPaiements.WithID_All(pack.id_offre!) : null;
            PaiementEnValidation = current ?? pack;
            DoPurchaseProduct(current?.id_offre);
        }
    }

    private static void BuyAgain()
    {
        achat_en_cours = false;
        TriedSupressPending = true;
        // ProcessPurchase takes a payment only while this is null. The pack and the callback stay,
        // so it is still the same purchase for the buyer.
        ProduitEnValidation = null;
        Buy(PaiementEnValidation);
    }

    private static void DoPurchaseProduct(string? id)
    {
        // Comparing with true also covers a store that has not started, where the result is null.
        if (id is null || m_StoreController?.Products.Any(product => product.Id == id) != true)
        {
            Fail(PurchaseFailure.Unknown);
            return;
        }

        InactivityChecker.ExtendInactivityCheck();
        // Set before the store is asked: an answer inside the call clears the flag, and setting it
        // afterwards would leave it on.
        achat_en_cours = true;
        m_StoreController.Buy(id);
    }

    private static void Validate(Payment payment, ParamOffreGem pack, Action reply) =>
        ControllerExternalData.SendAction(new PHP_Boutique_AchatOffre
        {
            id_offre = payment.Product,
            receipt = payment.Receipt,
            transaction_id = payment.Transaction,
            devise = pack.currency ?? "",
            montant = pack.prix_currency,
            callback_empty = reply,
        });

    private static void DoMustRetry()
    {
        if (ProduitEnValidation is { } payment && PaiementEnValidation is { } pack) Validate(payment, pack, OnValidationComplete);
        else CallOnComplete(success: false);
    }

    private static void OnValidationComplete()
    {
        // The purchase stays open while the server asks for another try; a delay of 0 sends again
        // at once. A validation error goes on below: the payment is put off and the purchase ends
        // as a failure.
        if (FromValidePaiementMobile.status_achat_offre == StatusAchatOffre.must_retry)
        {
            if (FromValidePaiementMobile.delai_must_retry > 0) SetTimeout.Add(DoMustRetry, FromValidePaiementMobile.delai_must_retry);
            else DoMustRetry();
            return;
        }

        // Must precede CallOnComplete, which forgets the payment.
        HandleReply(ProduitEnValidation);
        CallOnComplete(IsAccepted);
    }

    private static void OnTriedReValidatePendingComplete()
    {
        HandleReply(ProduitEnValidation);
        // A final refusal has just freed the product, so the store is asked again. An accepted
        // earlier payment counts as this purchase, and the buyer does not pay twice. Here
        // must_retry does not loop; the payment is put off.
        if (IsFinalAnswer && !IsAccepted) BuyAgain();
        else CallOnComplete(IsAccepted);
    }

    /// <summary>Finishes a payment on the server's last word; any other answer puts it off.</summary>
    private static void HandleReply(Payment? payment)
    {
        if (IsFinalAnswer) Complete(payment);
        else if (payment is not null) Postpone(payment);
    }

    private static void Complete(Payment? payment)
    {
        if (payment is null) return;

        // The store and the pending list let go of a payment together; if only one did, it would
        // be handed over or sent again.
        m_StoreController?.Complete(payment);
        RemovePending(payment);
    }

    private static void Fail(PurchaseFailure reason)
    {
        var text = reason == PurchaseFailure.StoreUnavailable ? Texts.SilentShop : Texts.PurchaseFailed;
        // A buyer who canceled sees no dialogue.
        if (reason != PurchaseFailure.Canceled) NativeDialogs.AfficheDialog(Texts.PurchaseTitle, text, Texts.Ok);
        CallOnComplete(success: false, canceled: reason == PurchaseFailure.Canceled);
    }

    private static void CallOnComplete(bool success, bool canceled = false)
    {
        if (success) TrackPurchase();

        // The id and the callback are read before ForgetPurchase clears the state, and the
        // callback runs after it, so it can start another purchase at once.
        var id = PaiementEnValidation?.id_offre;
        var next = Completion.Take(ref OnPaiementComplete);
        ForgetPurchase();
        ScheduleRetry();
        if (next is not null)
        {
            next(success, canceled, id);
            return;
        }

        // Nobody is waiting: the buyer left, or the payment was a leftover. Otherwise the callback
        // has taken over, and the overlay is not hidden here.
        if (success) DeliverWithoutCallback(id);
        ScreenLoader.HideOverlay(boutique: true);
    }

    private static void TrackPurchase() => AdjustIntegration.SendPurchase("EUR", FromValidePaiementMobile.last_payment_benefEUR);

    private static void DeliverWithoutCallback(string? id)
    {
        HomeCombatSprite.ValidePaiement();
        ActionsBoutique.RemovePromoEnValidation(id, id_promo: null, num_pack: -1);

        // No slot has seen this purchase end: a limited offer would stay on show.
        if (id is null || ModelPaiements.WithID_All(id) is not { promo: true }) return;

        FichePromo.ShowThanks(id);
        ActionsBoutique.MajBoutique(force: true);
    }

    private static void ForgetPurchase()
    {
        // The callback is not cleared here; CallOnComplete takes it beforehand and ResetBoutique
        // drops it.
        ProduitEnValidation = null;
        PaiementEnValidation = null;
        TriedReValidatePending = TriedSupressPending = achat_en_cours = false;
    }
}
