/*
 * Runs one purchase of a pack, promotion or discovery card at a time, from the first checks to the
 * caller's answer. Commencer raises the overlay and keeps the caller's callback, and Finir takes
 * both away, so each path that begins has to reach Finir. Plain packs go straight to the store or,
 * for gems, to the server. Promotions and discovery cards paid with money go through Reserver
 * first, then Prevalidee opens the store, and AchatPromoComplete settles the reservation.
 */
using System.Globalization;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

public enum IssueDAchat
{
    Reussi,
    /// <summary>
    /// Also the answer when the server declines the reservation, since the purchase had begun by
    /// then.
    /// </summary>
    Echoue,

    /// <summary>The purchase did not begin, and the player has been told why.</summary>
    Refuse,
}

// The store's packs and the promotions. Every call is answered, so that the caller can let go of what it holds.
public static partial class ActionsBoutique
{
    private const string gardeOffre = "boutique_offre", gardePromo = "boutique_promo";

    /// <summary>Set for as long as an offer or a promotion is being bought.</summary>
    private static Action<IssueDAchat>? OnCompleteAchat;

    public static void AchatOffre(ParamOffreGem offre, Action<IssueDAchat> OnComplete, bool avecDeGems = false, int cout_gems = 0)
    {
        // PeutAcheter comes first and each check shows its own message, so the player is told one
        // reason. The cost counts just for a purchase with gems.
        if (!PeutAcheter() || (avecDeGems && !PeutPayer(cout_gems)))
        {
            OnComplete(IssueDAchat.Refuse);
            return;
        }

        InactivityChecker.PreventResetAfterFocusIn(gardeOffre);
        Commencer(OnComplete);
        if (!avecDeGems)
        {
            Boutique.BuyConsumable(offre, (success, _, _) => Finir(gardeOffre, success));
            return;
        }

        ControllerExternalData.SendAction(new PHP_Boutique_AchatOffre
        {
            id_offre = offre.id_offre ?? "",
            avec_de_gems = true,
            callback_empty = () =>
            {
                // The reply leaves its status in a static field, so it is read here, in the
                // callback of this very request. The caller is answered before the discovery
                // offers are updated.
                Finir(gardeOffre, FromValidePaiementMobile.status_achat_offre == StatusAchatOffre.success);
                ModelPaiements.MajOffresDecouverteDeCartes();
            },
        });
    }

    /// <summary>
    /// The place goes both to the list and to the server, so it has to be valid in offre.Offres:
    /// nothing checks it here.
    /// </summary>
    public static void AchatPromo(ModelOffrePromo offre, int pos, Action<IssueDAchat> OnComplete) =>
        Reserver(offre.Offres[pos], offre.ID_de_promo, pos, OnComplete);

    /// <summary>The store's product is the same for every card, so the card is reserved by its number, like a promotion.</summary>
    public static void AchatDecouverte(ModelOffreDecouverteCarte offre, Action<IssueDAchat> OnComplete, bool avecDeGems)
    {
        var pack = offre.Offre ?? throw new ArgumentException("That offer has no pack: ask IsDispo first.", nameof(offre));
        if (!avecDeGems)
        {
            Reserver(pack, offre.carte_id.ToString(CultureInfo.InvariantCulture), pos: 0, OnComplete);
        }
        else if (Boutique.EstEnAttente(pack.id_offre))
        {
            // A store payment for this same pack may still be pending even when no purchase is
            // running here, hence this test before gems are spent.
            Prevenir(Textes.AchatDejaEnCours);
            OnComplete(IssueDAchat.Refuse);
        }
        else
        {
            AchatOffre(pack.paramGem, OnComplete, avecDeGems: true, offre.cout_gem);
        }
    }

    /// <summary>The server holds the pack first, for however long the payment takes; only then is the store asked.</summary>
    private static void Reserver(ModelOffreGems pack, string id_promo, int pos, Action<IssueDAchat> OnComplete)
    {
        if (!PeutAcheter())
        {
            OnComplete(IssueDAchat.Refuse);
            return;
        }

        // Begun before the request leaves, so that a second click is refused while the server is
        // still answering.
        Commencer(OnComplete);
        var promo = new PromoEnValidation(pack.id_offre, id_promo, pos, ModelPrincipal.GetTimeStamp());
        ControllerExternalData.SendAction(new PHP_Boutique_ValiderPromo
        {
            id_offre = pack.id_offre ?? "",
            id_promo = id_promo,
            num_pack = pos,
            callback_empty = () => Prevalidee(pack, promo),
        });
    }

    /// <summary>
    /// Three answers are told apart: OK opens the store, EN_COURS means a purchase is already under
    /// way, and anything else counts as an offer that is gone, for which the list of offers is
    /// asked again.
    /// </summary>
    private static void Prevalidee(ModelOffreGems pack, PromoEnValidation promo)
    {
        if (FromValidePaiementMobile.prevalidation_promo == "OK")
        {
            InactivityChecker.PreventResetAfterFocusIn(gardePromo);
            // Recorded before the store is asked, so that the entry exists when AchatPromoComplete
            // strikes it out or releases it.
            AddPromoEnValidation(promo);
            Boutique.BuyConsumable(pack.paramGem, (success, _, _) => AchatPromoComplete(pack, promo, success));
            return;
        }

        var enCours = FromValidePaiementMobile.prevalidation_promo == "EN_COURS";
        Prevenir(enCours ? Textes.AchatDejaEnCours : Textes.OffreDisparue);
        if (!enCours) ControllerExternalData.SendAction(new PHP_Boutique_GetOffres());
        Finir(gardePromo, success: false);
    }

    private static void AchatPromoComplete(ModelOffreGems pack, PromoEnValidation promo, bool success)
    {
        if (success)
        {
            Rayer(promo);
            // Marked as sold before the listeners are called, so that they redraw without this
            // pack.
            pack.actif = false;
            ModelPaiements.CallOnChange();
        }
        else
        {
            Liberer(promo);
        }

        Finir(gardePromo, success);
    }

    /// <summary>
    /// True when no replacement text is set, no callback is held here and Boutique has no purchase
    /// running. A refusal has already shown its message, so the caller just answers Refuse.
    /// </summary>
    private static bool PeutAcheter()
    {
        if (ModelPaiements.texte_alternatif >= 0) AffichageInfos.AfficheMessage(ModelTexte.GetTexte(ModelPaiements.texte_alternatif));
        else if (OnCompleteAchat is not null || Boutique.achat_en_cours) Prevenir(Textes.AchatDejaEnCours);
        else return true;

        return false;
    }

    /// <summary>
    /// Having exactly the price is enough: 100 gems pay for 100. When short, the confirmation is
    /// closed before the player is led to the gems.
    /// </summary>
    private static bool PeutPayer(int gems)
    {
        if (ModelJoueur.gem >= gems) return true;

        GestionFichePrepopupAchat.CloseFiche();
        AffichageInfos.AfficheMessage(Textes.PasAssezDeGemmes);
        HomeHeader.OpenBoutiqueGems();
        return false;
    }

    // Without force, which would close the store's own dialogue before it is answered.
    private static void Prevenir(string texte) => NativeDialogs.AfficheDialog(Textes.AchatTitre, texte, Textes.PauseBouton);

    /// <summary>
    /// The kept callback is also the lock that PeutAcheter tests, so call this after that check.
    /// </summary>
    private static void Commencer(Action<IssueDAchat> OnComplete)
    {
        ScreenLoader.ShowOverlay(boutique: true);
        OnCompleteAchat = OnComplete;
    }

    private static void Finir(string garde, bool success)
    {
        InactivityChecker.StopPreventResetAfterFocusIn(garde);
        ScreenLoader.HideOverlay(boutique: true);
        var suite = OnCompleteAchat;
        // Emptied before the callback runs: the callback may then start another purchase without
        // being refused, and its new callback is not wiped. A second Finir would find null and
        // tell nobody.
        OnCompleteAchat = null;
        suite?.Invoke(success ? IssueDAchat.Reussi : IssueDAchat.Echoue);
    }
}
