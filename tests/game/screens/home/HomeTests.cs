/*
 * Drives the home screen as a player would, by swipes, clicks and waiting, and checks pages, bar,
 * header, shop, banners and the pointing finger. EnterHome builds the home and lets it settle for
 * a second, after which Stage passes time and finds elements by name or caption. The results are
 * mostly read from static members such as MenuViewSprite.PageActu, so a home must be entered
 * before they mean anything. Where a server or store matters, the test sets up its replies before
 * the step that asks for them.
 */
using System.Runtime.CompilerServices;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Screens.Home;

public sealed class HomeTests : AtHome
{
    /// <summary>
    /// Looked up at each use, so it follows a rebuilt home; there must be a home before it is read.
    /// </summary>
    private static HomeNavigation Bar => HomeNavigation.instance!;

    /// <summary>
    /// Drags are in world units, and a negative one leads to the next page. Over 1.2 units a swipe
    /// of 6 frames turns the page and one of 40 springs back, while 3.3 units suffice even when
    /// slow. However far and fast, it goes one page at most, and the first and last pages have
    /// nothing beyond them.
    /// </summary>
    [Theory]
    [InlineData(2, -1.2f, 6, 3)]
    [InlineData(2, 1.2f, 6, 1)]
    [InlineData(2, -1.2f, 40, 2)]
    [InlineData(2, -3.3f, 90, 3)]
    [InlineData(2, -5.8f, 3, 3)]
    [InlineData(0, 3.5f, 20, 0)]
    [InlineData(4, -1f, 40, 4)]
    public void A_swipe_comes_to_rest_on_one_page(int from, float drag, int frames, int to)
    {
        var half = new Vector2(drag * Theme.WorldUnit / 2, 0);
        EnterHome(from).Drag(Screen.Size / 2 - half, Screen.Size / 2 + half, frames).Advance(1);

        Assert.Equal((to, to), (MenuViewSprite.PageActu, Bar.activeElement!.ID));
        Assert.Equal(Screen.Width / 2, Stage.FindVisible($"page {to}").Center.X, 0.5);
        // Only the page at rest may stay active; its neighbours, awake during the swipe, must
        // sleep again.
        Assert.Equal([to], MenuViewSprite.Instance!.Pages.Index().Where(page => page.Item.Content.Active).Select(page => page.Index));
    }

    [Fact]
    public void A_swipe_that_begins_on_a_button_does_not_click_it_and_stopped_pages_do_not_move()
    {
        // The drag of 60 pixels starts on the button, and the flag checked below would betray a
        // click on it.
        var play = EnterHome().FindVisible(Texts.Play).Center;
        Stage.Drag(play, play + new Vector2(60, 0), 30).Advance(1);
        Assert.False(MenuViewSprite.Instance!.StopDoigtTutoBoutonPlay);

        MenuViewSprite.StopScroll();
        Stage.Drag(new(900, 1200), new(100, 1200)).Advance(1);
        Assert.Equal(AbsPageHomeSprite.Battle, MenuViewSprite.PageActu);
    }

    [Theory]
    [InlineData(0, true, false)]
    [InlineData(1, true, false)]
    [InlineData(2, true, true)]
    [InlineData(3, false, false)]
    [InlineData(4, false, false)]
    public void The_bar_leads_to_a_page_and_the_header_shows_as_much_as_that_page_wants(int page, bool hasCounters, bool hasName)
    {
        // Page 2 is reached from page 0, since clicking the tab of the page already open would
        // show nothing.
        EnterHome(page == 2 ? 0 : 2).Click($"nav {page}");

        Assert.Equal(page, MenuViewSprite.PageActu);
        // The chosen tab is twice as wide as another; the remainder makes page 4 compare itself
        // with tab 0.
        Assert.Equal(2, Bar.Elements[page].Width / Bar.Elements[(page + 1) % 5].Width, 0.01);
        // The counters are judged by whether they lie within the screen's height, not by whether
        // they exist.
        Assert.Equal((hasCounters, hasName), (MenuViewSprite.IcoGems.Center.Y < Screen.Height, Stage.ReadTexts().Contains("Margaux")));
    }

    [Fact]
    public void The_shop_s_badge_goes_with_a_visit()
    {
        EnterHome();
        Assert.NotNull(Bar.Elements[AbsPageHomeSprite.Boutique].BadgeText);

        // The gems counter leads to the shop without the bar, so the badge must go with the visit
        // and not with a click on its tab.
        Stage.Click("gems");
        Assert.Equal((AbsPageHomeSprite.Boutique, null), (MenuViewSprite.PageActu, Bar.Elements[AbsPageHomeSprite.Boutique].BadgeText));
    }

    [Fact]
    public void A_frozen_counter_waits_for_its_reward_then_counts_up_and_is_free_again()
    {
        var arrivals = 0;
        EnterHome();
        // The freeze has to come before the flowers are added, or UpdateView could show the new
        // total ahead of the reward.
        HomeHeader.CanMajFleurs = false;
        ModelJoueur.droplets += 600;
        GameController.UpdateView();
        HomeHeader.GlingGling(600, fleurs: true);
        for (var i = 0; i < 5; i++)
            FXGainXP.Create(Icons.Flower, Stage.FindVisible(Texts.Play), MenuViewSprite.ParentFxDroplets)
                .Init(default, i, MenuViewSprite.IcoFleur, () => arrivals++, 150, 0.01f, 0.02f);

        // The old total of 4250 stands until the flowers arrive. At 1.25 seconds the counter is
        // between the two values, and it ends at 4250 + 600 = 4850.
        Assert.Contains("4250", Stage.Advance(0.9f).ReadTexts());
        Assert.Empty(Stage.Advance(0.35f).ReadTexts().Intersect(["4250", "4850"]));
        Assert.Contains("4850", Stage.Advance(1).ReadTexts());
        Assert.Equal((true, 5, null), (HomeHeader.CanMajFleurs, arrivals, Stage.Find<FXGainXP>()));
    }

    /// <summary>
    /// The share starts at 0.08 and the rest grows with progress: halfway gives 0.08 + 0.92 / 2 =
    /// 0.54. Past the end, the text is only what exceeds the start, 230 - 100 = 130. Equal start
    /// and end, as in the last case, must still give a full gauge.
    /// </summary>
    [Theory]
    [InlineData(100, 100, 200, "0/100", 0.08f)]
    [InlineData(150, 100, 200, "50/100", 0.54f)]
    [InlineData(230, 100, 200, "130", 1)]
    [InlineData(900, 900, 900, "0", 1)]
    public void The_experience_gauge_is_never_empty_and_full_at_the_top(int xp, int start, int end, string text, float share)
    {
        Assert.Equal(text, HomeHeader.DescribeExperience(xp, start, end).Text);
        Assert.Equal(share, HomeHeader.DescribeExperience(xp, start, end).Share, 0.001);
    }

    [Fact]
    public void A_player_who_idles_after_a_first_win_is_led_back_to_the_play_button()
    {
        EnterHome(AbsPageHomeSprite.Boutique, static player => player.Wins = 1).Add(new SceneObject { new InactivityChecker() });
        InactivityChecker.StartInactivityCheck();
        Stage.Advance(7);
        Assert.Equal("nav", GestionDoigtTuto.Asker);

        // The finger leads in two steps: first to the bar, then, once the battle page is open, to
        // the play button.
        Stage.Click("nav 2").Advance(2);
        Assert.Equal("bouton_play_force", GestionDoigtTuto.Asker);
    }

    [Fact]
    public void Offers_that_stay_outdated_are_asked_for_twice_a_minute()
    {
        EnterHome();
        // Empty answers leave the offers outdated, and nine are more than needed, so the count
        // depends on the client's own pace.
        Server.Network.Next(Service.Shop, ShopRequest.ListOffers, times: 9).Answer([]);
        WaitFor(2 * 86400);
        // At one request every 30 seconds, 45 seconds have room for two; a third would come after
        // a minute.
        Stage.Advance(45);

        Assert.Equal(2, Server.Network.Count(Service.Shop, ShopRequest.ListOffers));
    }

    [Fact]
    public void A_store_without_products_is_tried_twice_more_before_the_player_is_asked()
    {
        var store = new EmptyStore();
        EnterHome();
        Boutique.Forget();
        Boutique.Store = store;
        Stage.Click("nav 0").Advance(1);

        // Three starts are the first try and two more, while the server is asked for its offers
        // only once.
        Assert.Equal((3, 1), (store.Starts, Server.Network.Count(Service.Shop, ShopRequest.ListOffers)));
        Assert.Equal(Texts.SilentStore, NativeDialogs.Current?.Text);
        // The dialog is held statically and would otherwise outlast this test.
        NativeDialogs.CloseDialogs();
    }

    [Fact]
    public void A_banner_with_a_question_holds_its_place_until_it_is_answered()
    {
        var yes = 0;
        EnterHome();
        AfficheNotifTop.AfficheNotifAvecBoutons(
            "Duel?", () => yes++, null, "Aye", "Nay", AfficheNotifTop.Endless, force: AfficheNotifTop.Persistent);
        Stage.Advance(6);
        NotifDemandeCarte.FromReceptionDon("<b>Kiwi", 2, 1, champi: false);
        // The question and its one button are still the last texts, so the gift has not pushed
        // them aside.
        Assert.Equal(["Duel?", "Aye"], Stage.Advance(3).ReadTexts().TakeLast(2));

        Stage.Click("Aye");
        Assert.Equal((1, false), (yes, AfficheNotifTop.isDeplied()));

        NotifDemandeCarte.FromReceptionDon("<b>Kiwi", 2, 1, champi: false);
        // The name's closing bracket comes out as ›, so a player's name cannot pass as markup.
        Assert.Contains("b›Kiwi gave you Whippy Strawberry x2", Stage.Advance(3).ReadTexts().Last());
    }

    [Fact]
    public void The_next_home_keeps_nothing_of_the_last_one_in_memory()
    {
        using var renderer = new Renderer();
        Server.LogIn(SamplePlayer.InArena(5));
        OtherPlayers.LivelyClan();
        Stage.Scenes.Load(GameScenes.Start);
        var olderObjects = Watch(AbsPageHomeSprite.Clan);
        GameController.AfficherVue(GameController.Scenes.Home, reload: true);
        // The new home is shown and drawn as well, so that whatever remembers the last page or
        // picture has let go of the old one before the collection.
        Watch(AbsPageHomeSprite.Battle);
        GC.Collect();

        Assert.DoesNotContain(olderObjects, static thing => thing.IsAlive);

        // A function of its own, since the test itself must hold no reference to what it has seen.
        [MethodImpl(MethodImplOptions.NoInlining)]
        List<WeakReference> Watch(int page)
        {
            Stage.Advance(5);
            MenuViewSprite.AfficheUnePage(page);
            renderer.Capture(Stage.Advance(1), 0.25f).Dispose();
            // Weak references let the list name the old objects without keeping them alive.
            return [.. MenuViewSprite.Instance!.Owner.AllBelow<SceneObject>().Select(static thing => new WeakReference(thing))];
        }
    }

    [Fact]
    public void The_finger_obeys_its_own_name_only_and_outlives_what_it_pointed_at()
    {
        var target = EnterHome().FindVisible(Texts.Play);
        GestionDoigtTuto.AfficherDoigtTuto("late", target, delay: 2);
        // Hidden before its delay is over, the finger must not turn up later.
        GestionDoigtTuto.MasquerDoigtTuto("late");
        Stage.Advance(3);
        Assert.False(GestionDoigtTuto.HasDoigtTuto);

        GestionDoigtTuto.AfficherDoigtTuto("play", target);
        GestionDoigtTuto.MasquerDoigtTuto("nav");
        Stage.Advance(1);
        Assert.Equal("play", GestionDoigtTuto.Asker);

        // The finger is a child of what it points at, so destroying the target must not cost the
        // next call its finger.
        target.DestroyNow();
        MenuViewSprite.AfficheDoitTuto(AbsPageHomeSprite.Deck);
        Assert.Equal("nav 1", Stage.Advance(1).Find("finger")!.Parent!.Name);
        Stage.Click("nav 1");
        Assert.False(GestionDoigtTuto.HasDoigtTuto);
    }

    /// <summary>
    /// Rare cards give way as soon as mushrooms are promised, even when there is room for both: 4
    /// rare and 2 mushrooms name only the mushrooms.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "")]
    [InlineData(4, 0, 0, "RARE")]
    [InlineData(4, 1, 0, "RARE LEGENDARY")]
    [InlineData(4, 0, 2, "CHAMPIGNON")]
    [InlineData(4, 1, 2, "LEGENDARY CHAMPIGNON")]
    public void A_pot_promises_two_kinds_at_most(int rare, int legendaries, int mushrooms, string expected) => Assert.Equal(
        expected, string.Join(' ', InfobulleCoffre.GetGuarantees(new(1, 2, 9, rare, legendaries, mushrooms)).Select(guarantee => guarantee.Rarity)));

    /// <summary>
    /// Fails inside Start, before it returns, so every retry is counted without waiting for a
    /// platform.
    /// </summary>
    private sealed class EmptyStore : IPlatformStore
    {
        public int Starts { get; private set; }

        public IReadOnlyList<ShopProduct> Products => [];

        public void Start(IEnumerable<string> consumables, IStoreListener listener)
        {
            Starts++;
            listener.OnInitializeFailed(StoreFailure.NoProducts);
        }

        public void Buy(string product) { }

        public void Abandon() { }

        public void Complete(Payment payment) { }
    }
}
