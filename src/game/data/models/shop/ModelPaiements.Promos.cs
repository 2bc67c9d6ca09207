using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>How the home screen points at the shop: a badge, a tooltip, a popup.</summary>
public static partial class ModelPaiements
{
    private const int eightHours = 28800, quarterHour = 900;

    /// <summary>How many things of the shop the player has seen.</summary>
    public static int PromoConsultee { get; private set; }

    private static bool CanAdvertise => affiche_boutique && ModelJoueur.nom_edite > 0 && ModelJoueur.partie_gagne >= 2;

    private static int CardsForSale => OffreNouvelleCarte.Count + OffreDecouverteDeCarte.Count + (HasDailyCard ? 1 : 0);

    private static bool HasDailyCard => CartesDuJour is [{ achete: false }, ..];

    /// <summary>The id of the tooltip's text, or -1.</summary>
    public static int TypeInfobullePromo()
    {
        if (!CanAdvertise || ModelPrincipal.GetTempsPasseFrom(DeviceStore.Settings.GetInt("lastInfoBoutique")) < eightHours) return -1;

        MajOffresDecouverteDeCartes();
        if (LimitedOffers.Any(offer => offer.IsDispoAndReady())) return ModelTexte.OFFER_TOOLTIP;

        return HasDailyCard ? ModelTexte.DAILY_CARDS_TOOLTIP : -1;
    }

    /// <summary>The badge's number, or -1.</summary>
    public static int HasPromo()
    {
        if (!CanAdvertise) return -1;

        MajOffresDecouverteDeCartes();
        var count = OffresPromo.Count(o => o.IsDispoAndReady()) + CardsForSale;
        return PromoConsultee < count ? count - PromoConsultee : -1;
    }

    public static void ValideConsultationPromo() => PromoConsultee = OffresPromo.Count + CardsForSale;

    /// <summary>What the home screen pops up now: the offer, with the pack to put forward and its place.</summary>
    public static (LimitedOffer? Offer, ModelOffreGems? Pack, int Index) AffichePopupPromo()
    {
        if (ModelJoueur.nom_edite == 0 || ModelJoueur.partie_gagne < 2 || ModelJoueur.coupe < ParamsBoutique.coupe_min_popups_promo)
            return default;

        MajOffresDecouverteDeCartes();
        var promos = OffresPromo.FindAll(ShouldShowAgain);
        if (promos.Find(p => p.ID_de_promo == "welcome") is { } welcome) return (welcome, welcome.Offres[0], 0);

        // A new card pops up once for good, everything else once for each deadline.
        if (OffreNouvelleCarte.Find(o => o.IsDispoAndReady() && o.LastShownDeadline == 0) is { } newCard) return (newCard, null, 0);

        var isTooSoon = ModelPrincipal.GetTempsPasseFrom(SharedObjects.LastPopupPromo) < quarterHour;
        var promo = promos.FindLast(p => !(isTooSoon && p is { type_de_promo: "contextuelle", ID_de_promo: "3" }));
        if (promo?.Offres.FindLastIndex(p => p.IsReady) is >= 0 and var index) return (promo, promo.Offres[index], index);

        return (OffreDecouverteDeCarte.Find(ShouldShowAgain), null, 0);

        static bool ShouldShowAgain(LimitedOffer offer) => offer.IsDispoAndReady() && offer.LastShownDeadline < offer.echeance;
    }

    public static void ValideOffrePopupPromo(LimitedOffer offer) => offer.RememberShown();
}
