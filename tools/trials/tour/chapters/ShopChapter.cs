/*
 * Buys one thing of several kinds, after a week's absence that brings up an offer. Purchases
 * inside the game are agreed to with "confirm", while the gems and the VIP status go through the
 * play-money store and its own button. The chapter moves from the shop to the battle page for the
 * VIP part.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;

namespace Pellomar.Trials;

/// <summary>The player pays with flowers, with gems and with the store's play money, and becomes a VIP.</summary>
public static class ShopChapter
{
    public static void Play(Newcomer user)
    {
        user.ComesBack(after: TimeSpan.FromDays(7)).IsMetBy<FichePromo>("offer");
        user.Clicks("info").Sees<GestionFicheDatasPotsPromos>("offer-details").Closes().Settles();

        user.GoesTo(AbsPageHomeSprite.Boutique).Sees("shop");
        user.Clicks<Slot_Pots>().Sees<GestionFichePrepopupAchat>("buy-a-pot").Clicks("confirm").Harvests("bought-pot");
        user.Clicks<Slot_DailyOffer>(slot => slot.ID == 1).Sees<GestionFichePrepopupAchat>("buy-cards").Clicks("confirm");
        user.Scrolls(4).Sees("shop-cards", after: 1);
        user.Clicks<Slot_Gemmes>(slot => slot.ID == 4).Sees("play-money").Clicks(Texts.PlayMoneyStoreTake).Sees("shop-gems", after: 4);
        user.Clicks<Slot_Fleurs>().Sees<GestionFichePrepopupAchat>("buy-flowers").Clicks("confirm").Sees("shop-flowers", after: 4);

        user.GoesTo(AbsPageHomeSprite.Battle).Clicks("vip").Sees<FichePromo_vip>("vip-offer");
        user.Clicks("info").Sees("vip-privilege").Taps().Clicks("buy").Clicks(Texts.PlayMoneyStoreTake, then: 3);
        // The same button opened FichePromo_vip before the purchase; that it now opens FicheVIP
        // shows that the purchase has worked.
        user.Clicks("vip").Sees<FicheVIP>("vip").Closes();
    }
}
