/*
 * Builds the older home and keeps its pager, navigation bar, header and current page in step.
 * OnCreate registers the view with ControllerMenu, and the static members reach it from there
 * through Instance. PrepareView puts the pager on the battle page and fills the deck and clan
 * pages. StartView connects the pager to the navigation and the navigation to OnPageChange, which
 * swaps the current page and the header's mode. UpdateView and ResolutionChanged then pass
 * refreshes and new sizes on to these parts.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Older;

/// <summary>The older home: five pages in a plain pager, under the header and the bar of the current one.</summary>
public sealed class MenuView : AbsView
{
    public const float MARGINS = 150, MARGINS_TOTAL = 2 * MARGINS;

    /// <summary>
    /// A field initializer cannot use an instance method, so the static AfficheUnePage is passed
    /// here; it finds its way back through Instance and does nothing while no view is registered.
    /// </summary>
    private readonly HomeNavigation navigation = new() { GoToPage = AfficheUnePage };
    private readonly HomeHeader header = new() { GoToPage = AfficheUnePage };
    private readonly HorizontalScrollSnap scrollsnap;
    private readonly Element sheets = new Element("sheets") { new SortGroup() }.FillParent();
    private AbsPageHome? _absPageActu;

    private MenuView(Element screen)
    {
        var battlePage = new Column(Theme.BigGap).With(
            Icons.Create("home/island", Math.Min(760, MenuViewSprite.Size.Y * 0.38f)),
            new Button(Texts.Play, ButtonColor.Gold, ActionPlay, 560, Theme.BigButtonHeight),
            new Button(Texts.TrainingMatch, ButtonColor.Blue, ActionPlayOffline));
        // The place in this array is the page number: it picks the background in PutOnBackground
        // and must agree with the constants of AbsPageHomeSprite. Moving a page means changing
        // both.
        Element[] pages = [new PageHomeBoutique().Owner, new PageHomeDeck().Owner, battlePage, new PageHomeClan().Owner, CreateEmptyPage()];
        scrollsnap = new([.. pages.Select(PutOnBackground)]);

        var popUps = new PopUpManager();
        var belowSheets = new Element("under-sheets").FillParent();
        var fullScreen = new Element("full-screen").FillParent();
        screen.Add(popUps);
        screen.Add(new RefPopUpsHome { ParentPopUps = sheets, Canvasparent = fullScreen, BelowSheets = belowSheets });
        screen.With(scrollsnap.FillParent(), navigation.Owner, header.Owner);
        // The order stacks the layers: what belongs under the sheets comes first, then the
        // pop-ups' overlay, the sheets with their blocker, and the full-screen layer last.
        screen.With(belowSheets, popUps.Overlay, sheets.With(popUps.bloqueur), fullScreen);
    }

    public static MenuView? Instance => ControllerMenu.vue;

    public static FicheInfosFruit? FicheInfosFruit => FicheInfosFruit.Instance;

    public static AnimationOuverturePot AnimeOuverturePot => MenuViewSprite.AnimeOuverturePot;

    /// <summary>
    /// Throws when no view is registered, unlike the members that use Instance with a null check.
    /// IcoXP and ParentFxXP go through it and throw in the same case.
    /// </summary>
    public static HomeHeader Header => Instance?.header ?? throw new InvalidOperationException("The older home is not shown.");

    public static Image IcoXP => Header.GetIcoXP;

    public static Element ParentFxXP => Header.GetParentGainXP;

    /// <summary>
    /// Starts at 0, the number of the shop, until OnPageChange sets it.
    /// </summary>
    public int page_actu { get; private set; }

    /// <summary>The whole scene.</summary>
    public static SceneObject Create()
    {
        var canvas = MenuViewSprite.CreateCanvas("older-home", out var screen);
        canvas.Add(new MenuView(screen));
        return canvas;
    }

    /// <summary>
    /// Stops the dragging of the pager and the scrolling of the deck page; StartScroll has to
    /// follow to give both back. Each is checked for null by itself, so one may be missing.
    /// </summary>
    public static void StopScroll()
    {
        Instance?.scrollsnap.Drag.Enabled = false;
        PageHomeDeck.Instance?.StopScroll();
    }

    public static void StartScroll()
    {
        Instance?.scrollsnap.Drag.Enabled = true;
        PageHomeDeck.Instance?.StartScroll();
    }

    public static void AfficheUnePage(int page) => Instance?.AffichePage(page);

    public static void ActionPlay() => ControllerMenu.LaunchJeu();

    public static void ActionPlayOffline() => ControllerMenu.LaunchJeuOffline();

    public void AffichePage(int page)
    {
        GameController.UpdateView();
        scrollsnap.AffichePage(page);
    }

    public void OnPageChange(int page)
    {
        // The header's mode is set before the early return, so a call for the page that is already
        // current still corrects the header, but neither quits nor refreshes the page.
        if (page == AbsPageHomeSprite.Battle) header.ModeComplet();
        else header.ModeReduit();
        if (page == page_actu) return;

        // The old page is told while page_actu still holds its number.
        _absPageActu?.OnPageQuit();
        page_actu = page;
        _absPageActu = page switch
        {
            AbsPageHomeSprite.Deck => PageHomeDeck.Instance,
            AbsPageHomeSprite.Battle => _absPageActu,
            AbsPageHomeSprite.Clan => PageHomeClan.Instance,
            _ => null,
        };
        // For the shop and the last page the switch gives null, so this call and those in
        // UpdateView and ResolutionChanged pass them by.
        _absPageActu?.UpdatePage(changed: true);
    }

    public override IEnumerator<Wait> PrepareView()
    {
        scrollsnap.AffichePage(AbsPageHomeSprite.Battle);
        // Deck and clan are filled before the player comes to them, so that they are not blank
        // when the pager slides them in.
        PageHomeDeck.Instance?.UpdatePage(changed: true);
        PageHomeClan.Instance?.UpdatePage(changed: true);
        return base.PrepareView();
    }

    public override void StartView()
    {
        MyClickRaycaster.Enabled = MyClickRaycaster.EnabledHomeCombat = true;
        navigation.Init(scrollsnap.CurrentPage);
        scrollsnap.OnScroll = navigation.OnScroll;
        scrollsnap.OnPageChange = navigation.OnScreenChange;
        navigation.OnPageChange = OnPageChange;
        // The handlers were connected just above, so an earlier move of the pager, as in
        // PrepareView, has not reached OnPageChange. This call sets the header and page_actu for
        // the first page.
        OnPageChange(AbsPageHomeSprite.Battle);
    }

    public override void UpdateView()
    {
        header.UpdateElements();
        navigation.UpdateElements();
        _absPageActu?.UpdatePage(changed: false);
    }

    public override void ResolutionChanged()
    {
        navigation.Init(scrollsnap.CurrentPage);
        navigation.OnResolutionChanged();
        header.OnResolutionChanged();
        _absPageActu?.OnResolutionChanged();
        // Leaves the safe zone and 100 more free at the bottom, both multiplied by Theme.Unit:
        // with a safe zone of 20 that is 120 units.
        scrollsnap.FillParent(bottom: (AspectUtility.SafeZoneBottom + 100) * Theme.Unit).UpdateLayout();
    }

    protected override void OnCreate()
    {
        // Registered first, so that whatever GameController does with the view can already find it
        // through Instance.
        ControllerMenu.Init(this);
        GameController.OnViewAwake(this);
    }

    /// <summary>
    /// Set anew at each late update, so the pager and the sheets follow MyClickRaycaster.IsOpen; a
    /// value written to IgnoresPointer elsewhere would not last.
    /// </summary>
    protected override void OnLateUpdate() => scrollsnap.IgnoresPointer = sheets.IgnoresPointer = !MyClickRaycaster.IsOpen;

    protected override void OnDestroy()
    {
        // If a newer view has registered in the meantime, it stays registered.
        if (Instance == this) ControllerMenu.Init(null);
    }

    /// <summary>The last page, which is empty: the older home has no island.</summary>
    private static Element CreateEmptyPage() => new Element("fallow").With(
        Icons.Create("island/ground", 1000),
        Icons.Create("emotes/blue-sleep", 220).CenteredOn(Align.Center, 0, 470),
        TextPlate.Cream(Texts.NothingHere).CenteredOn(Align.Center, 0, 80));

    private static Element PutOnBackground(Element page, int number) =>
        new Image(HomePages.Backgrounds[number]) { new Mask() }.With(page.FillParent());
}
