/*
 * Runs the life of the shop page. OnVueStarted prepares the shop and listens to
 * ModelPaiements.OnChange, which refills the page through ReinitDatasBoutique, and OnDestroy lets
 * go of that event and of the offers. UpdatePage decides between the sections and the closed sign,
 * and OnActive scrolls to the section asked for in ActiveFor. The static members reach the page
 * through instance and do nothing when there is none, while attendLaLivraison holds refills back
 * during a purchase.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>The shop: under its awning, the promotions, the royal pots, the cards of the day, gems and flowers.</summary>
public sealed partial class HomeBoutiqueSprite : AbsPageHomeSprite, IPageBoutique
{
    private enum Rayon { Haut, Fleurs, Gemmes }

    private const int victoiresRequises = 2;
    private const float entreDeuxActivations = 0.5f, defilement = 0.65f;

    /// <summary>
    /// Where the next accepted OnActive will scroll. It serves once, then falls back to the top.
    /// </summary>
    private Rayon ActiveFor;
    /// <summary>
    /// Minus infinity lets the very first activation through, whatever the clock says.
    /// </summary>
    private float LastUse = float.NegativeInfinity;
    private bool attendLaLivraison;

    public static HomeBoutiqueSprite? instance => MenuViewSprite.Page<HomeBoutiqueSprite>();

    /// <summary>An offer is being bought or delivered: the page stays as it is meanwhile.</summary>
    public static bool WaitFinAnim
    {
        get => instance is { attendLaLivraison: true };
        set => instance?.attendLaLivraison = value;
    }

    private static bool Ouverte => ModelPaiements.affiche_boutique && ModelJoueur.partie_gagne >= victoiresRequises;

    /// <summary>Scrolls to the gems. Showing the page is the caller's affair.</summary>
    public static void FonceAuxGemmes() => instance?.Foncer(Rayon.Gemmes);

    /// <summary>The same, to the flowers.</summary>
    public static void FonceAuxFleurs() => instance?.Foncer(Rayon.Fleurs);

    public static void DoReinitPromos()
    {
        // The test is made here as well because ReinitDatasBoutique, when it refuses, also locks
        // the scrolling.
        if (!WaitFinAnim) instance?.ReinitDatasBoutique();
    }

    public static void UpdateOffersStore() => instance?.MajSlots();

    /// <summary>The picture of a heap of gems, from 1 to 6; empty for another number.</summary>
    public static string helperGems(int id) => id is >= 1 and <= 6 ? $"boutique/gemmes-{Typo.Nombre(id)}" : "";

    /// <summary>The same for flowers, from 1 to 3.</summary>
    public static string helperDroplets(int id) => id is >= 1 and <= 3 ? $"boutique/fleurs-{Typo.Nombre(id)}" : "";

    void IPageBoutique.FonceAuxFleurs() => Foncer(Rayon.Fleurs);

    void IPageBoutique.FonceAuxGemmes() => Foncer(Rayon.Gemmes);

    public override void OnVueStarted()
    {
        Shop.Boutique.InitialiserBoutique(forceReinit: false, forceGetOffers: false);
        ModelPaiements.OnChange.AddListener(ReinitDatasBoutique);
        vitrine.Libre = false;
        // If the cards of the day have not come yet, the page stays empty and locked until
        // OnChange brings it to ReinitDatasBoutique.
        if (Ouverte && ModelPaiements.CartesDuJour.Count > 0) DoInit();
        UpdatePage(changed: false);
    }

    public override void OnActive()
    {
        // Foncer calls this method itself. A second call just after it would find ActiveFor back
        // at Haut and scroll away from the section, so calls less than half a second after the
        // last accepted one are dropped.
        if (Time.Now - LastUse < entreDeuxActivations) return;

        LastUse = Time.Now;
        ActionsBoutique.MajBoutique();
        vitrine.Aller(ActiveFor switch { Rayon.Gemmes => Dessus(ParentGemmes), Rayon.Fleurs => Dessus(ParentFleurs), _ => 0 }, defilement);
        ActiveFor = Rayon.Haut;
    }

    public override void UpdatePage(bool changed)
    {
        TextBandeauDaily.Decompter(ModelPaiements.echeance_daily_offers, static reste =>
            $"{Icones.DansLeTexte(Icones.Horloge)} {Textes.NouvellesCartesDans.Avec("time", CompteARebours.Duree(reste))}");
        TextMagasin.Text = Shop.Boutique.EnPanne ? Textes.PasDeMagasin : Textes.ArgentFictif;
        TextBoutiqueFermee.Active = !Ouverte;
        ParentOffres.Active = Ouverte && garnie;
        MajSlots();
    }

    protected override void OnDestroy()
    {
        ModelPaiements.OnChange.RemoveListener(ReinitDatasBoutique);
        foreach (var slot in Slots) slot.Lacher();
    }

    private void Foncer(Rayon rayon)
    {
        if (ModelJoueur.is_tuto || ModelJoueur.partie_gagne < victoiresRequises) return;

        ActiveFor = rayon;
        OnActive();
    }

    private void ReinitDatasBoutique()
    {
        // A refill now would replace the promotions in the middle of a purchase. The scrolling
        // stays locked until a later call gets through to DoInit, which frees it.
        if (attendLaLivraison || ModelJoueur.partie_gagne < victoiresRequises)
        {
            vitrine.Libre = false;
            return;
        }

        DoInit();
        UpdatePage(changed: false);
    }
}
