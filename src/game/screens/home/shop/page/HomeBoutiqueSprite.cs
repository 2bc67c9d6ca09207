using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Shop;

/// <summary>The shop: under its awning, the promotions, the royal pots, the cards of the day, gems and flowers.</summary>
public sealed partial class HomeBoutiqueSprite : AbsPageHomeSprite
{
    private enum ShopSection { Top, Flowers, Gems }

    private const int requiredWins = 2;
    private const float activationInterval = 0.5f, scrollDuration = 0.65f;

    private ShopSection ActiveFor;
    private float LastUse = float.NegativeInfinity;
    private bool isAwaitingDelivery;

    public static HomeBoutiqueSprite? instance => MenuViewSprite.Instance?.PageBoutique;

    /// <summary>An offer is being bought or delivered: the page stays as it is meanwhile.</summary>
    public static bool WaitFinAnim
    {
        get => instance is { isAwaitingDelivery: true };
        set => instance?.isAwaitingDelivery = value;
    }

    private static bool IsOpen => ModelPaiements.affiche_boutique && ModelJoueur.partie_gagne >= requiredWins;

    /// <summary>Scrolls to the gems. Showing the page is the caller's affair.</summary>
    public static void FonceAuxGemmes() => instance?.ScrollTo(ShopSection.Gems);

    /// <summary>Scrolls to the flowers. Showing the page is the caller's affair.</summary>
    public static void FonceAuxFleurs() => instance?.ScrollTo(ShopSection.Flowers);

    public static void DoReinitPromos()
    {
        if (!WaitFinAnim) instance?.ReinitDatasBoutique();
    }

    public static void UpdateOffersStore() => instance?.UpdateSlots();

    /// <summary>The picture of a heap of gems, from 1 to 6; empty for another number.</summary>
    public static string helperGems(int id) => id is >= 1 and <= 6 ? $"shop/gems-{TextPresets.Number(id)}" : "";

    /// <summary>The picture of a heap of flowers, from 1 to 3; empty for another number.</summary>
    public static string helperDroplets(int id) => id is >= 1 and <= 3 ? $"shop/flowers-{TextPresets.Number(id)}" : "";

    public override void OnVueStarted()
    {
        Shop.Boutique.InitialiserBoutique(forceReinit: false, forceGetOffers: false);
        ModelPaiements.OnChange.AddListener(ReinitDatasBoutique);
        scrollArea.CanScroll = false;
        if (IsOpen && ModelPaiements.CartesDuJour.Count > 0) DoInit();
        UpdatePage(changed: false);
    }

    public override void OnActive()
    {
        if (Time.Now - LastUse < activationInterval) return;

        LastUse = Time.Now;
        ActionsBoutique.MajBoutique();
        scrollArea.GoTo(
            ActiveFor switch { ShopSection.Gems => GetTop(ParentGemmes), ShopSection.Flowers => GetTop(ParentFleurs), _ => 0 }, scrollDuration);
        ActiveFor = ShopSection.Top;
    }

    public override void UpdatePage(bool changed)
    {
        TextBandeauDaily.CountDown(ModelPaiements.echeance_daily_offers, static remaining =>
            $"{Icons.InText(Icons.Clock)} {Texts.NewCardsIn.With("time", Countdown.Duration(remaining))}");
        storeText.Text = Shop.Boutique.IsDown ? Texts.NoStore : Texts.PlayMoney;
        TextBoutiqueFermee.Active = !IsOpen;
        ParentOffres.Active = IsOpen && isStocked;
        UpdateSlots();
    }

    private void ScrollTo(ShopSection part)
    {
        if (ModelJoueur.is_tuto || ModelJoueur.partie_gagne < requiredWins) return;

        ActiveFor = part;
        OnActive();
    }

    private void ReinitDatasBoutique()
    {
        if (isAwaitingDelivery || ModelJoueur.partie_gagne < requiredWins)
        {
            scrollArea.CanScroll = false;
            return;
        }

        DoInit();
        UpdatePage(changed: false);
    }
}
