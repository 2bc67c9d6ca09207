/*
 * Buys store packs, promotions and discovery cards, one at a time. Start shows the overlay and
 * stores the caller's callback in OnPurchaseComplete, which also serves as the busy flag that
 * CanBuy reads; Finish lifts the guard and the overlay, then answers that callback. A plain pack
 * goes straight to the store, or to the server when paid in gems, while a promotion first passes
 * through Reserve and reaches the store only if the server answers "OK". Refusals made before
 * Start go directly to the new caller, so a running purchase keeps its own callback.
 */
using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

/// <summary>
/// A reservation that the server turns down is answered as Failed, because Start has already run;
/// Refused comes from the checks made before it.
/// </summary>
public enum PurchaseOutcome
{
    Succeeded,
    Failed,

    /// <summary>The purchase did not begin, and the player has been told why.</summary>
    Refused,
}

// The store's packs and the promotions. Every call is answered, so that the caller can let go of what it holds.
public static partial class ActionsBoutique
{
    private const string offerGuard = "boutique_offre", promoGuard = "boutique_promo";

    /// <summary>Set for as long as an offer or a promotion is being bought.</summary>
    private static Action<PurchaseOutcome>? OnPurchaseComplete;

    public static void AchatOffre(ParamOffreGem offre, Action<PurchaseOutcome> OnComplete, bool avecDeGems = false, int cout_gems = 0)
    {
        // CanPay runs only after CanBuy has agreed, so the player gets one message at most. The
        // cost is ignored unless the pack is paid in gems.
        if (!CanBuy() || (avecDeGems && !CanPay(cout_gems)))
        {
            OnComplete(PurchaseOutcome.Refused);
            return;
        }

        InactivityChecker.PreventResetAfterFocusIn(offerGuard);
        Start(OnComplete);
        if (!avecDeGems)
        {
            Boutique.BuyConsumable(offre, (success, _, _) => Finish(offerGuard, success));
            return;
        }

        ControllerExternalData.SendAction(new PHP_Boutique_AchatOffre
        {
            id_offre = offre.id_offre ?? "",
            avec_de_gems = true,
            callback_empty = () =>
            {
                // The result is read from the static status that the answer has filled. Finish
                // calls the caller back before the card offers are refreshed on the next line.
                Finish(offerGuard, FromValidePaiementMobile.status_achat_offre == StatusAchatOffre.success);
                ModelPaiements.MajOffresDecouverteDeCartes();
            },
        });
    }

    public static void AchatPromo(ModelOffrePromo offre, int pos, Action<PurchaseOutcome> OnComplete) =>
        Reserve(offre.Offres[pos], offre.ID_de_promo, pos, OnComplete);

    /// <summary>The store's product is the same for every card, so the card is reserved by its number, like a promotion.</summary>
    public static void BuyDiscovery(ModelOffreDecouverteCarte offer, Action<PurchaseOutcome> OnComplete, bool withGems)
    {
        // A missing pack is an error of the caller, so it throws instead of answering Refused.
        var pack = offer.Offre ?? throw new ArgumentException("That offer has no pack: ask IsDispo first.", nameof(offer));
        if (!withGems)
        {
            Reserve(pack, offer.carte_id.ToString(CultureInfo.InvariantCulture), pos: 0, OnComplete);
        }
        else if (Boutique.IsPending(pack.id_offre))
        {
            // Gems must not be spent on a pack whose store payment is still pending.
            Warn(Texts.PurchaseAlreadyUnderWay);
            OnComplete(PurchaseOutcome.Refused);
        }
        else
        {
            AchatOffre(pack.paramGem, OnComplete, avecDeGems: true, offer.cout_gem);
        }
    }

    /// <summary>The server holds the pack first, for however long the payment takes; only then is the store asked.</summary>
    private static void Reserve(ModelOffreGems pack, string promoId, int pos, Action<PurchaseOutcome> OnComplete)
    {
        if (!CanBuy())
        {
            OnComplete(PurchaseOutcome.Refused);
            return;
        }

        // Started before the server is asked, so the overlay and the busy flag cover the
        // reservation as well as the payment.
        Start(OnComplete);
        var promo = new PromoEnValidation(pack.id_offre, promoId, pos, ModelPrincipal.GetTimeStamp());
        ControllerExternalData.SendAction(new PHP_Boutique_ValiderPromo
        {
            id_offre = pack.id_offre ?? "",
            id_promo = promoId,
            num_pack = pos,
            callback_empty = () => OnPrevalidated(pack, promo),
        });
    }

    private static void OnPrevalidated(ModelOffreGems pack, PromoEnValidation promo)
    {
        if (FromValidePaiementMobile.prevalidation_promo == "OK")
        {
            InactivityChecker.PreventResetAfterFocusIn(promoGuard);
            // Saved before the store is asked: if the game stops during the payment, the entry is
            // still there for NettoyageOldPromoEnValidation to release.
            AddPromoEnValidation(promo);
            Boutique.BuyConsumable(pack.paramGem, (success, _, _) => AchatPromoComplete(pack, promo, success));
            return;
        }

        var inProgress = FromValidePaiementMobile.prevalidation_promo == "EN_COURS";
        Warn(inProgress ? Texts.PurchaseAlreadyUnderWay : Texts.OfferGone);
        // An offer that is gone means the list on screen is out of date, so it is fetched again; a
        // purchase under way leaves it as it is.
        if (!inProgress) ControllerExternalData.SendAction(new PHP_Boutique_GetOffres());
        Finish(promoGuard, success: false);
    }

    /// <summary>
    /// A success only drops the saved entry, as cancelling on the server is for unpaid packs. A
    /// failure goes through Release, which keeps the reservation while the store still has a
    /// payment pending for that product.
    /// </summary>
    private static void AchatPromoComplete(ModelOffreGems pack, PromoEnValidation promo, bool success)
    {
        if (success)
        {
            ForgetReservation(promo);
            pack.actif = false;
            ModelPaiements.CallOnChange();
        }
        else
        {
            Release(promo);
        }

        Finish(promoGuard, success);
    }

    private static bool CanBuy()
    {
        // A text number of zero or more blocks every purchase here and names the message to show;
        // a negative one lets them through.
        if (ModelPaiements.texte_alternatif >= 0) AffichageInfos.AfficheMessage(ModelTexte.GetTexte(ModelPaiements.texte_alternatif));
        else if (OnPurchaseComplete is not null || Boutique.achat_en_cours) Warn(Texts.PurchaseAlreadyUnderWay);
        else return true;

        return false;
    }

    private static bool CanPay(int gems)
    {
        if (ModelJoueur.gem >= gems) return true;

        GestionFichePrepopupAchat.CloseFiche();
        AffichageInfos.AfficheMessage(Texts.NotEnoughGems);
        HomeHeader.OpenBoutiqueGems();
        return false;
    }

    // Without force, which would close the store's own dialogue before it is answered.
    private static void Warn(string text) => NativeDialogs.AfficheDialog(Texts.PurchaseTitle, text, Texts.Ok);

    private static void Start(Action<PurchaseOutcome> OnComplete)
    {
        ScreenLoader.ShowOverlay(boutique: true);
        OnPurchaseComplete = OnComplete;
    }

    private static void Finish(string guard, bool success)
    {
        InactivityChecker.StopPreventResetAfterFocusIn(guard);
        ScreenLoader.HideOverlay(boutique: true);
        // The callback is null if Reset ran during the purchase, and then nobody is answered. The
        // overlay is already hidden, so the callback may show something of its own.
        Completion.Take(ref OnPurchaseComplete)?.Invoke(success ? PurchaseOutcome.Succeeded : PurchaseOutcome.Failed);
    }
}
