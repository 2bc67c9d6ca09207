using Pellomar.Game.Home;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;

namespace Pellomar.Trials;

/// <summary>She pays with flowers, with gems and with the store's play money, and becomes a VIP.</summary>
public static class ShopChapter
{
    public static void Play(Newcomer she)
    {
        she.ComesBack(after: TimeSpan.FromDays(7)).IsMetBy<FichePromo>("offer");
        she.Clicks("info").Sees<GestionFicheDatasPotsPromos>("offer-details").Closes().Settles();

        she.GoesTo(AbsPageHomeSprite.Boutique).Sees("shop");
        she.Clicks<Slot_Pots>().Sees<GestionFichePrepopupAchat>("buy-a-pot").Clicks("confirm").Harvests("bought-pot");
        she.Clicks<Slot_DailyOffer>(slot => slot.ID == 1).Sees<GestionFichePrepopupAchat>("buy-cards").Clicks("confirm");
        she.Scrolls(4).Sees("shop-cards", after: 1);
        she.Clicks<Slot_Gemmes>(slot => slot.ID == 4).Sees("play-money").Clicks(Texts.PlayMoneyStoreTake).Sees("shop-gems", after: 4);
        she.Clicks<Slot_Fleurs>().Sees<GestionFichePrepopupAchat>("buy-flowers").Clicks("confirm").Sees("shop-flowers", after: 4);

        she.GoesTo(AbsPageHomeSprite.Battle).Clicks("vip").Sees<FichePromo_vip>("vip-offer");
        she.Clicks("info").Sees("vip-privilege").Taps().Clicks("buy").Clicks(Texts.PlayMoneyStoreTake, then: 3);
        she.Clicks("vip").Sees<FicheVIP>("vip").Closes();
    }
}
