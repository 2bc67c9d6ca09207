/*
 * Sends the shop's purchases and refreshes to the server and passes the answers to callbacks. The
 * purchase methods compare the price with what the player holds, answer a shortfall at once, and
 * otherwise send a request that ShowOverlayDuring has wrapped. Results are not passed as
 * arguments: the replies read them from static fields of FromValidePaiementMobile and
 * FromServicesIAC when the answer arrives. Two flags stop the offers' refresh and the VIP
 * collection from running twice at once, and Reset clears them along with OnPurchaseComplete.
 */
using Pellomar.Game.Island;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.FromValidePaiementMobile;

namespace Pellomar.Game.Home.Shop;

public enum StatusAchatBooster { error, success, pas_assez_de_gem }

/// <summary>What the screens ask of the shop's service. A price that is out of reach is answered at once, without a request.</summary>
public static partial class ActionsBoutique
{
    private static bool maj_boutique_en_cours, livraison_vip_en_cours;

    /// <summary>
    /// The pack number indexes the model's offers directly, so it must be in range; having exactly
    /// the price is enough.
    /// </summary>
    public static void AchatFleur(int num_pack, Action<StatusAchatFleur> OnComplete)
    {
        if (ModelJoueur.gem < ModelPaiements.OffresFleurs[num_pack].gems) OnComplete(StatusAchatFleur.pas_assez_de_gem);
        else Buy(new PHP_Boutique_AchatFleur { num_offre_choisie = num_pack }, () => OnComplete(status_achat_fleur));
    }

    public static void AchatPot(int num_pack, Action<StatusAchatPot> OnComplete)
    {
        if (ModelJoueur.gem < ModelPaiements.OffresPot[num_pack].gems) OnComplete(StatusAchatPot.pas_assez_de_gem);
        else Buy(new PHP_Boutique_AchatPot { num_offre_choisie = num_pack }, () => OnComplete(status_achat_pot));
    }

    /// <param name="achat_fleur_inclus">The flowers that are missing are paid in gems.</param>
    public static void AchatCarte(int num_pack, Action<StatusAchatCarte> OnComplete, bool achat_fleur_inclus = false)
    {
        var card = ModelPaiements.CartesDuJour[num_pack];
        // With a price of 300 and 120 flowers, 180 are missing; with 500 flowers the difference is
        // negative and becomes 0.
        var missing = Math.Max(0, card.prix - ModelJoueur.droplets);
        var request = new PHP_Boutique_AchatCarte { num_offre_choisie = num_pack, achete_fleurs = achat_fleur_inclus };

        // The order decides the answer: a card already bought is reported first, then missing
        // flowers, and gems count only once the flowers are covered or may be bought. The request
        // built above is sent in the last case alone.
        if (card.achete) OnComplete(StatusAchatCarte.offre_deja_achete);
        else if (missing > 0 && !achat_fleur_inclus) OnComplete(StatusAchatCarte.pas_assez_de_fleur);
        else if (ModelJoueur.gem < ParamsBoutique.CombienDeGemsPourDesFleurs(missing)) OnComplete(StatusAchatCarte.pas_assez_de_gem);
        else Buy(request, () => OnComplete(status_achat_carte));
    }

    public static void AchatBooster(int num_pack, Action<StatusAchatBooster> OnComplete)
    {
        if (ModelJoueur.gem < ModelPaiements.OffresBooster[num_pack].gems)
        {
            OnComplete(StatusAchatBooster.pas_assez_de_gem);
            return;
        }

        // Any status but the two named ones, null included, is answered as error.
        ModelIleAuxChampis.SendActionIAC(ShowOverlayDuring(
            new PHP_Boutique_AchatBooster { num_booster = num_pack }, () => OnComplete(FromServicesIAC.status_achat_booster switch
            {
                "OK" => StatusAchatBooster.success,
                "pas_assez_de_gem" => StatusAchatBooster.pas_assez_de_gem,
                _ => StatusAchatBooster.error,
            })));
    }

    /// <summary>Fetches the offers, once they are out of date or by force. No answer while an earlier call waits for its own.</summary>
    public static void MajBoutique(Action<bool>? OnComplete = null, bool force = false)
    {
        if (maj_boutique_en_cours) return;
        // Force skips both tests. Without it the shop must be on show and the rotation time
        // reached; a call at exactly that time does fetch.
        if (!force && (!ModelPaiements.affiche_boutique || ModelPrincipal.GetTimeStamp() < ModelPaiements.heure_rotation_boutique))
        {
            OnComplete?.Invoke(false);
            return;
        }

        maj_boutique_en_cours = true;
        ControllerExternalData.SendAction(new PHP_Boutique_GetOffres { callback_empty = OnReceived });

        void OnReceived()
        {
            // Cleared before the callback, which may therefore ask for another refresh.
            maj_boutique_en_cours = false;
            OnComplete?.Invoke(true);
        }
    }

    /// <summary>Answers false at once when no gems are due, or when they are on their way already.</summary>
    public static void RecupererGemsVIP(Action<bool> OnComplete)
    {
        if (livraison_vip_en_cours || !ModelJoueur.MustShowLivraisonVIP)
        {
            OnComplete(false);
            return;
        }

        livraison_vip_en_cours = true;
        RefreshVIPStatus(() =>
        {
            livraison_vip_en_cours = false;
            OnComplete(true);
        });
    }

    /// <summary>
    /// Leaves livraison_vip_en_cours alone, so a direct caller is neither held back by a collection
    /// under way nor counted as one.
    /// </summary>
    public static void RefreshVIPStatus(Action? OnComplete) =>
        ControllerExternalData.SendAction(new PHP_Boutique_LivraisonGemsVIP { callback_empty = OnComplete });

    /// <summary>Makes the next pot of the last purchase the one to open; false when none with cards is left.</summary>
    public static bool GetNextOuverturePotPromo()
    {
        // Each turn takes the first pot off the list, so the loop ends. With an empty pot, one
        // with cards and a third, it drops the first, returns true on the second and leaves the
        // third for the next call. A null or empty list gives false.
        while (resultat_transaction_offre is [var first, ..] pots)
        {
            From_Pots_Ouverture.GenereListeNouveauxFruits(pots);
            pots.RemoveAt(0);
            From_Pots_Ouverture.FromResultatTransaction(first as JsonMap);
            if (From_Pots_Ouverture.fruits_a_livrer is { Count: > 0 }) return true;
        }

        return false;
    }

    public static void Reset()
    {
        maj_boutique_en_cours = livraison_vip_en_cours = false;
        // Dropped without an answer: CanBuy no longer sees a purchase here, and a late Finish
        // finds nobody to call.
        OnPurchaseComplete = null;
    }

    private static void Buy(PHP_Base request, Action reply) => ControllerExternalData.SendAction(ShowOverlayDuring(request, reply));

    /// <summary>
    /// Replaces the request's callback_empty, so a caller must pass its reply here and not set it
    /// on the request. The generic type lets the request keep its own class for SendActionIAC.
    /// </summary>
    private static T ShowOverlayDuring<T>(T request, Action reply) where T : PHP_Base
    {
        ScreenLoader.ShowOverlay();
        request.callback_empty = () =>
        {
            // The overlay goes first so that the reply can open something, and the view is updated
            // last so that it takes in what the reply changed.
            ScreenLoader.HideOverlay();
            reply();
            GameController.UpdateView();
        };
        return request;
    }
}
