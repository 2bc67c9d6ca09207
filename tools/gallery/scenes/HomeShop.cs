/*
 * Shows the shop page, its sections and the sheets that sell something, for players prepared on
 * the test server. Page opens the shop and runs a step half a second later, usually a scroll or a
 * tap on a slot found by its type. WithThreePacks, WithVip and WithoutOffers change the player's
 * state beforehand and thus decide which sections appear. Their dates count from Now, so that
 * offers are running or due whenever the scene is opened.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The shop, its sections and its sheets.</summary>
public static class HomeShop
{
    /// <summary>
    /// Seconds in a day, the unit of the timestamps below.
    /// </summary>
    private const int day = 86400;

    /// <summary>
    /// Reads the test server's clock rather than the machine's, so that the dates set here agree
    /// with those the server compares them with.
    /// </summary>
    private static int Now => (int)TestServer.Current.Clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>A player whose shop shows the promotion of three packs, and a new card.</summary>
    public static void WithThreePacks(Player player)
    {
        var shop = player.Part<ShopState>();
        shop.WasWelcomed = true;
        // Ends in two days. The third pack also carries a rare card that the player lacks, with 6
        // bonus copies.
        shop.Promotion = new("2", "saison", Now + 2 * day, [new(8), new(9), new(10, Unowned(TypeCarte.RARE), BonusCopies: 6)]);
        shop.CardOffers["offre_nouvelle_carte_a_debloquer"] =
            new(Pack: 12, Unowned(TypeCarte.LEGENDARY), Copies: 1, Gems: 450, Now + day);

        // Picks the last card of that rarity in the rules that the player does not own, and throws
        // if all are owned. It therefore cannot follow WithoutOffers on the same player.
        int Unowned(TypeCarte rarity) =>
            Rules.Default.Cards.Last(card => card.Rarity == rarity && player.Card(card.Id) is null).Id.Number;
    }

    /// <summary>A player who has been a VIP for some days, with gems due this many seconds from now.</summary>
    public static Action<Player> WithVip(int gemsIn) => player =>
    {
        player.VipUntil = Now + 23 * day;
        // A negative number puts the date in the past: -60 means that the gems have been due for a
        // minute.
        player.Part<VipGems>().Next = Now + gemsIn;
    };

    public static SceneObject Shop() => Page();

    public static SceneObject ShopPromotion() => Page(() => ScrollTo(880), WithThreePacks);

    public static SceneObject ShopPots() => Page(player: WithoutOffers);

    public static SceneObject ShopGems() => Page(HomeBoutiqueSprite.FonceAuxGemmes, WithoutOffers);

    public static SceneObject ClosedShop() => Page(player: player => player.Wins = 1);

    public static SceneObject BuyPot() => Page(() => Tap<Slot_Pots>(1));

    public static SceneObject BuyCards() => Page(() => Tap<Slot_DailyOffer>(1));

    public static SceneObject BuyFlowers() => Page(() => Tap<Slot_Fleurs>(0));

    public static SceneObject PlayStore() => Page(() => Tap<Slot_Gemmes>(1));

    /// <summary>
    /// The pack Offres[2] and the last argument 2 name the same place in the promotion, so they
    /// have to change together. WithThreePacks supplies the three packs that this index needs.
    /// </summary>
    public static SceneObject Promotion() =>
        SampleHome.Sheet(
            () => FichePromo.AfficherFichePromo(ModelPaiements.OffresPromo[0], ModelPaiements.OffresPromo[0].Offres[2], 2), WithThreePacks);

    public static SceneObject CardOffer() =>
        SampleHome.Sheet(() => FichePromo.AfficherFichePromo(ModelPaiements.OffreNouvelleCarte[0], null, 0), WithThreePacks);

    public static SceneObject OfferDetails() =>
        SampleHome.Sheet(() => GestionFicheDatasPotsPromos.AfficherFicheDatasPromos(ParamsJeu.GetParamAreneMoi(), ("", -1)), WithThreePacks);

    public static SceneObject VipOffer() => SampleHome.Sheet(FicheVIP.AfficherFicheVIP);

    public static SceneObject Vip() => SampleHome.Sheet(FicheVIP.AfficherFicheVIP, WithVip(gemsIn: -60));

    /// <summary>The slots that the page does not use.</summary>
    public static SceneObject PacksSideBySide() => Page(player: WithThreePacks, then: () =>
    {
        var packs = new Row(Abs_Slot.Gap).With(new Slot_Promo(0), new Slot_Promo(1), new Slot_Promo(2));
        var vip = ItemPromo.UnePromoVIP();
        // Empties the page first, so that only the packs and the VIP offer remain on it.
        HomeBoutiqueSprite.instance!.Zone.Clear();
        HomeBoutiqueSprite.instance.Zone.Add(new Column(Theme.BigGap) { packs, vip });
        // Fills the slots only after they have joined the page. All three get the same promotion
        // and differ by the number given to their constructor.
        foreach (var pack in packs.Children.OfType<Slot_Promo>()) pack.InitDatas(ModelPaiements.OffresPromo[0]);
        vip.ZoneTop.Active = false;
        vip.GenererPromo(datas: null, obj: null, ModelPaiements.OffreVIP, id: -1, isFirst: true);
    });

    /// <summary>A player who has bought all that is limited.</summary>
    public static void WithoutOffers(Player player)
    {
        // Keeps a promotion running, but with its single pack already sold.
        player.Part<ShopState>().Promotion = new("1", "saison", Now + day, [new(8, IsSold: true)]);
        // Gives one copy of every card the player lacks, so no card is left to be offered as new.
        foreach (var card in Rules.Default.Cards.Where(card => player.Card(card.Id) is null)) player.AddCards(card.Id, 1);
    }

    /// <summary>
    /// The wait runs on the shop itself, once SampleHome.Page has called back, and leaves it half a
    /// second before the step. Without a step, nothing happens.
    /// </summary>
    private static SceneObject Page(Action? then = null, Action<Player>? player = null) =>
        SampleHome.Page(AbsPageHomeSprite.Boutique, () => HomeBoutiqueSprite.instance!.After(0.5f, () => then?.Invoke()), player);

    /// <summary>
    /// Searches depth first and does not look inside a match, so a T within another T is not found.
    /// The root itself is not tested either.
    /// </summary>
    private static IEnumerable<T> All<T>(SceneObject root) =>
        root.Children.SelectMany(child => child is T found ? [found] : All<T>(child));

    private static void ScrollTo(float height) => All<ScrollArea>(HomeBoutiqueSprite.instance!.Zone).First().GoTo(height);

    /// <summary>
    /// Counts slots of the type from 0 in the order of the tree, then presses the first button
    /// inside the chosen one. It throws if there are too few slots, but a button without a handler
    /// is left alone.
    /// </summary>
    private static void Tap<T>(int place) where T : Abs_Slot =>
        All<Button>(All<T>(HomeBoutiqueSprite.instance!.Zone).ElementAt(place)).First().Click.OnClick?.Invoke();
}
