using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>How the home screen points at the shop: a badge, a tooltip, a popup.</summary>
public static partial class ModelPaiements
{
    private const int huitHeures = 28800, unQuartDHeure = 900;

    /// <summary>How many things of the shop the player has seen.</summary>
    public static int PromoConsultee { get; private set; }

    private static bool Invite => affiche_boutique && ModelJoueur.nom_edite > 0 && ModelJoueur.partie_gagne >= 2;

    private static int CartesEnVente => OffreNouvelleCarte.Count + OffreDecouverteDeCarte.Count + (ACarteDuJour ? 1 : 0);

    private static bool ACarteDuJour => CartesDuJour is [{ achete: false }, ..];

    /// <summary>The id of the tooltip's text, or -1.</summary>
    public static int TypeInfobullePromo()
    {
        if (!Invite || ModelPrincipal.GetTempsPasseFrom(Memoire.Reglages.GetInt("lastInfoBoutique")) < huitHeures) return -1;

        MajOffresDecouverteDeCartes();
        if (OffresLimitees.Any(offre => offre.IsDispoAndReady())) return ModelTexte.INFOBULLE_OFFRE;

        return ACarteDuJour ? ModelTexte.INFOBULLE_CARTES_DU_JOUR : -1;
    }

    /// <summary>The badge's number, or -1.</summary>
    public static int HasPromo()
    {
        if (!Invite) return -1;

        MajOffresDecouverteDeCartes();
        var nombre = OffresPromo.Count(o => o.IsDispoAndReady()) + CartesEnVente;
        return PromoConsultee < nombre ? nombre - PromoConsultee : -1;
    }

    public static void ValideConsultationPromo() => PromoConsultee = OffresPromo.Count + CartesEnVente;

    /// <summary>What the home screen pops up now: the offer, with the pack to put forward and its place.</summary>
    public static (OffreLimitee? Offre, ModelOffreGems? Pack, int Index) AffichePopupPromo()
    {
        if (ModelJoueur.nom_edite == 0 || ModelJoueur.partie_gagne < 2 || ModelJoueur.coupe < ParamsBoutique.coupe_min_popups_promo)
            return default;

        MajOffresDecouverteDeCartes();
        var promos = OffresPromo.FindAll(ANouveau);
        if (promos.Find(p => p.ID_de_promo == "welcome") is { } bienvenue) return (bienvenue, bienvenue.Offres[0], 0);

        // A new card pops up once for good, everything else once for each deadline.
        if (OffreNouvelleCarte.Find(o => o.IsDispoAndReady() && o.DejaMontree == 0) is { } nouvelle) return (nouvelle, null, 0);

        var tropTot = ModelPrincipal.GetTempsPasseFrom(SharedObjects.LastPopupPromo) < unQuartDHeure;
        var promo = promos.FindLast(p => !(tropTot && p is { type_de_promo: "contextuelle", ID_de_promo: "3" }));
        if (promo?.Offres.FindLastIndex(p => p.IsReady) is >= 0 and var index) return (promo, promo.Offres[index], index);

        return (OffreDecouverteDeCarte.Find(ANouveau), null, 0);

        static bool ANouveau(OffreLimitee offre) => offre.IsDispoAndReady() && offre.DejaMontree < offre.echeance;
    }

    public static void ValideOffrePopupPromo(OffreLimitee offre) => offre.RetenirMontree();
}
