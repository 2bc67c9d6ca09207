/*
 * Takes one purchase from the request to the callback. BuyConsumable records the pack and asks the
 * store, starting it first if needed, and the store answers through ProcessPurchase or
 * OnPurchaseFailed. A paid receipt goes to the server by Valider, whose answer is read from
 * FromValidePaiementMobile. CallOnComplete ends the purchase and clears the shared state before it
 * tells the buyer. PaiementEnValidation marks a purchase as running, and ProduitEnValidation marks
 * it as paid.
 */
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

/// <param name="id_offre">The product's id in the store.</param>
public delegate void FinDePaiement(bool success, bool canceled, string? id_offre);

// One purchase, from the store's question to the server's word.
public sealed partial class Boutique
{
    private static FinDePaiement? OnPaiementComplete;
    private static ParamOffreGem? PaiementEnValidation;
    private static Paiement? ProduitEnValidation;
    private static bool TriedReValidatePending, TriedSupressPending;

    /// <summary>The store has been asked, and the purchase has not ended.</summary>
    public static bool achat_en_cours { get; private set; }

    private static bool AlAccueil => MenuViewSprite.Instance is { started: true } && ControllerExternalData.LoginReady;

    /// <summary>The server's answer about that receipt is final.</summary>
    private static bool DernierMot =>
        FromValidePaiementMobile.status_achat_offre is not (StatusAchatOffre.erreur_validation or StatusAchatOffre.must_retry);

    private static bool Accepte => FromValidePaiementMobile.status_achat_offre == StatusAchatOffre.success;

    /// <param name="onComplete">
    /// Called exactly once; at once, with a failure, while another purchase runs, and when the buyer has left the home meanwhile.
    /// </param>
    public static void BuyConsumable(ParamOffreGem? pack, FinDePaiement onComplete)
    {
        if (PaiementEnValidation is not null || !AlAccueil)
        {
            onComplete(success: false, canceled: false, pack?.id_offre);
            return;
        }

        OnPaiementComplete = onComplete;
        Acheter(pack);
    }

    /// <summary>
    /// The player leaves the home: a purchase that is not paid yet is called off, and a paid one is delivered in the next home.
    /// </summary>
    public static void QuitterLAccueil()
    {
        m_StoreController?.Abandonner();
        ScreenLoader.HideOverlay(boutique: true);
        // Abandonner may already have reported a cancellation, which ends the purchase and leaves
        // nothing to do here.
        if (PaiementEnValidation is null) return;

        if (ProduitEnValidation is null)
        {
            // Otherwise a store that finishes starting later would run Pret and buy for a player
            // who has left.
            OnBoutiqueReady = null;
            CallOnComplete(success: false, canceled: true);
            return;
        }

        // Only the callback is taken away. The purchase stays in validation, so a later success
        // finds no buyer in CallOnComplete and goes through LivrerSansAcheteur.
        var acheteur = OnPaiementComplete;
        OnPaiementComplete = null;
        acheteur?.Invoke(success: false, canceled: true, PaiementEnValidation.id_offre);
    }

    bool IEcouteurDuMagasin.ProcessPurchase(Paiement? paiement)
    {
        if (paiement is null) return false;

        // What is left over from earlier must not end the purchase of another pack: it waits for its turn.
        var aSonTour = AlAccueil && ProduitEnValidation is null && PendingPaymentRetrying is null
            && (PaiementEnValidation is null || PaiementEnValidation.id_offre == paiement.Produit);
        // Without a receipt the server has nothing to check, so true lets the store finish the
        // payment at once.
        if (aSonTour && paiement.Recu == "")
        {
            Echouer(EchecDAchat.Inconnu);
            RemovePending(paiement);
            return true;
        }

        // Listed before it is sent, so that a reset during validation does not lose the payment.
        AddPending(paiement);
        if (!aSonTour)
        {
            // The player paid while leaving the home: the purchase ends here, and the pack is delivered when they are back.
            if (ProduitEnValidation is null && PaiementEnValidation?.id_offre == paiement.Produit) CallOnComplete(success: false);
            return false;
        }

        // Looked up again because the store also hands over old payments at its start, when no
        // purchase was asked for. If the pack is unknown, the payment stays listed and unfinished.
        PaiementEnValidation = ModelPaiements.WithID_All(paiement.Produit);
        if (PaiementEnValidation is null)
        {
            Echouer(EchecDAchat.Inconnu);
            return false;
        }

        Log.Write("Validating payment");
        ScreenLoader.ShowOverlay(boutique: true);
        ProduitEnValidation = paiement;
        DoMustRetry();
        return false;
    }

    void IEcouteurDuMagasin.OnPurchaseFailed(Paiement? paiement, EchecDAchat raison)
    {
        // For a duplicate, the earlier payment's receipt is validated first. If the server refuses
        // it for good, Racheter buys again; a second duplicate then finds both flags set and
        // fails, which ends the cycle. With no receipt, the earlier payment is finished straight
        // away to free the product.
        if (raison != EchecDAchat.Doublon || PaiementEnValidation is not { } pack)
        {
            Echouer(raison);
        }
        else if (paiement is { Recu.Length: > 0 } && !TriedReValidatePending)
        {
            TriedReValidatePending = true;
            ProduitEnValidation = paiement;
            AddPending(paiement);
            Valider(paiement, pack, OnTriedReValidatePendingComplete);
        }
        else if (!TriedSupressPending)
        {
            Terminer(paiement);
            Racheter();
        }
        else
        {
            Echouer(raison);
        }
    }

    private static void Acheter(ParamOffreGem? pack)
    {
        // Reserves the purchase while the store is still starting, and gives CallOnComplete its
        // id.
        PaiementEnValidation = pack;
        if (pack?.id_offre is not { } id) Echouer(EchecDAchat.Inconnu);
        else if (IsInit) DoPurchaseProduct(id);
        else InitialiserBoutique(Pret, forceReinit: false, forceGetOffers: false);

        // Newer rules may have come with the store's start.
        void Pret(bool pret)
        {
            var actuel = pret ? ModelPaiements.WithID_All(pack.id_offre!) : null;
            // When the pack is gone, the old one still supplies the id for the callback, while the
            // null id passed below makes the purchase fail.
            PaiementEnValidation = actuel ?? pack;
            DoPurchaseProduct(actuel?.id_offre);
        }
    }

    private static void Racheter()
    {
        achat_en_cours = false;
        TriedSupressPending = true;
        // ProcessPurchase gives no turn while this is set, so the new payment would only be
        // queued.
        ProduitEnValidation = null;
        Acheter(PaiementEnValidation);
    }

    private static void DoPurchaseProduct(string? id)
    {
        if (id is null || m_StoreController?.Produits.Any(produit => produit.Id == id) != true)
        {
            Echouer(EchecDAchat.Inconnu);
            return;
        }

        InactivityChecker.ExtendInactivityCheck();
        // Set before the call: a store that answers inside it clears the flag, and setting it
        // afterwards would leave it true.
        achat_en_cours = true;
        m_StoreController.Acheter(id);
    }

    private static void Valider(Paiement paiement, ParamOffreGem pack, Action reponse) =>
        ControllerExternalData.SendAction(new PHP_Boutique_AchatOffre
        {
            id_offre = paiement.Produit,
            receipt = paiement.Recu,
            transaction_id = paiement.Transaction,
            devise = pack.currency ?? "",
            montant = pack.prix_currency,
            callback_empty = reponse,
        });

    private static void DoMustRetry()
    {
        if (ProduitEnValidation is { } paiement && PaiementEnValidation is { } pack) Valider(paiement, pack, OnValidationComplete);
        else CallOnComplete(success: false);
    }

    private static void OnValidationComplete()
    {
        if (FromValidePaiementMobile.status_achat_offre == StatusAchatOffre.must_retry)
        {
            if (FromValidePaiementMobile.delai_must_retry > 0) SetTimeout.Add(DoMustRetry, FromValidePaiementMobile.delai_must_retry);
            else DoMustRetry();
            return;
        }

        // Conclure comes first because CallOnComplete forgets the payment and schedules the next
        // pass over the waiting list.
        Conclure(ProduitEnValidation);
        CallOnComplete(Accepte);
    }

    /// <summary>
    /// Does not loop on must_retry: Conclure puts the payment off and the purchase ends as a
    /// failure. An accepted receipt ends it as a success with no second payment.
    /// </summary>
    private static void OnTriedReValidatePendingComplete()
    {
        Conclure(ProduitEnValidation);
        if (DernierMot && !Accepte) Racheter();
        else CallOnComplete(Accepte);
    }

    /// <summary>Finishes a payment on the server's last word; any other answer puts it off.</summary>
    private static void Conclure(Paiement? paiement)
    {
        if (DernierMot) Terminer(paiement);
        else if (paiement is not null) Repousser(paiement);
    }

    private static void Terminer(Paiement? paiement)
    {
        if (paiement is null) return;

        m_StoreController?.Terminer(paiement);
        RemovePending(paiement);
    }

    private static void Echouer(EchecDAchat raison)
    {
        var texte = raison == EchecDAchat.MagasinIndisponible ? Textes.BoutiqueMuette : Textes.AchatEchoue;
        if (raison != EchecDAchat.Annule) NativeDialogs.AfficheDialog(Textes.AchatTitre, texte, Textes.PauseBouton);
        CallOnComplete(success: false, canceled: raison == EchecDAchat.Annule);
    }

    private static void CallOnComplete(bool success, bool canceled = false)
    {
        if (success) CompterLaVente();

        // The id and the callback are taken before the state is cleared, and the state is cleared
        // before the callback runs, so that a BuyConsumable called from it is not turned away as
        // busy.
        var id = PaiementEnValidation?.id_offre;
        var suite = OnPaiementComplete;
        OnPaiementComplete = null;
        OublierLAchat();
        PrevoirUnPassage();
        if (suite is not null)
        {
            suite(success, canceled, id);
            return;
        }

        // Nobody is left to tell: a leftover payment, or a purchase whose buyer has gone, is
        // delivered here.
        if (success) LivrerSansAcheteur(id);
        ScreenLoader.HideOverlay(boutique: true);
    }

    private static void CompterLaVente() => AdjustIntegration.SendPurchase("EUR", FromValidePaiementMobile.last_payment_benefEUR);

    private static void LivrerSansAcheteur(string? id)
    {
        HomeCombatSprite.ValidePaiement();
        ActionsBoutique.RemovePromoEnValidation(id, id_promo: null, num_pack: -1);

        // No slot has seen this purchase end: a limited offer would stay on show.
        if (id is null || ModelPaiements.WithID_All(id) is not { promo: true }) return;

        FichePromo.Remercier(id);
        ActionsBoutique.MajBoutique(force: true);
    }

    /// <summary>
    /// Leaves the callback and the waiting list alone; callers deal with those.
    /// </summary>
    private static void OublierLAchat()
    {
        ProduitEnValidation = null;
        PaiementEnValidation = null;
        TriedReValidatePending = TriedSupressPending = achat_en_cours = false;
    }
}
