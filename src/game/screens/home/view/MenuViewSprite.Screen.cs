/*
 * Builds the home's element tree and gives its measures. The constructor lines up the pages in a
 * row that scrollsnap moves, then stacks the layers for edges, bars, sheets and full-screen views;
 * CreateScene puts the result on a canvas made by CreateCanvas. Two measures run side by side:
 * units of the canvas, and the home's pixels, which are those units times Theme.Unit. The static
 * shortcuts to the header need a living home and throw without one.
 */
using Pellomar.Game.Island;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

// What the home is made of, and how large it is.
public sealed partial class MenuViewSprite
{
    private const float minNotch = 50;

    /// <summary>
    /// Kept after construction because OnLateUpdate blocks clicks on pages and sheets, and
    /// WidenFullScreen resizes fullScreen.
    /// </summary>
    private readonly Element pages, sheets, fullScreen;
    private readonly HomeSnapScroll scrollsnap;
    private readonly HomeNavigation navigation = new();
    private readonly HomeHeader header = new();

    private MenuViewSprite(Element screen)
    {
        // The order is the numbering: OnPageChange and ShownPage use a page's number as its index
        // here, so it must match the constants of AbsPageHomeSprite.
        Pages = [PageBoutique = new(), PageDeck = new(), PageCombat = new(), PageClan = new(), PageLast = new HomeOtherSprite()];
        var row = new SceneObject("row");
        foreach (var (number, page) in Pages.Index())
        {
            var place = HomePages.CreatePlace(page, number);
            // Undoes the scale of the world below, so a page keeps the size it was laid out in
            // while the row moves in units of the canvas.
            place.Scale = new(1 / Theme.Unit);
            row.Add(place);
        }

        scrollsnap = new() { ToScroll = row, ScrollableX = true };
        var world = new SceneObject("world") { Scale = new(Theme.Unit), Contents = { row, scrollsnap } };
        var viewport = new Element("window") { Tag = "TriggerParent" };
        // 280 units of the canvas wider than the home: both margins of 150, less 20.
        viewport.Add(new Collider(Size.X + (MARGINS_TOTAL - 20) * Theme.Unit, Size.Y));
        pages = CreateLayer("pages").With(world, viewport);
        pages.Add(new PageDragHandler(scrollsnap));

        var popUps = new PopUpManager();
        sheets = CreateLayer("sheets").With(popUps.bloqueur);
        fullScreen = CreateLayer("full-screen").CenteredOn(Align.Center).OfSize(Size.X, Size.Y);
        var belowSheets = CreateLayer("under-sheets");
        screen.Add(popUps);
        screen.Add(new RefPopUpsHome { ParentPopUps = sheets, Canvasparent = fullScreen, BelowSheets = belowSheets });
        screen.Add(new GestionDoigtTuto());
        // From back to front: bars cover the pages, sheets cover the bars, and the top banner
        // covers the rest.
        screen.With(
            pages,
            CreateLayer("edges").With(
                CreateShadow(Align.Top, AspectUtility.SafeZoneTop),
                CreateShadow(Align.Bottom, AspectUtility.SafeZoneBottom)),
            CreateLayer("bars").With(navigation.Owner, header.Owner),
            belowSheets,
            popUps.Overlay,
            sheets,
            fullScreen,
            new AfficheNotifTop().Owner);
    }

    /// <summary>The home in units of its canvas, never narrower than <see cref="MIN_WIDTH_CANVAS"/>.</summary>
    public static Vector2 CanvasSize => Instance is null ? Canvas.Reference : M3Camera.HomeCanvasSize;

    /// <summary>How wide a banner may be, in units of the canvas.</summary>
    public static float GetSizeWidthCanvasForNotifOnly => M3Camera.HomeCanvasSize.X;

    /// <summary>The home in its pixels: what pages and sheets are laid out in.</summary>
    public static Vector2 Size => M3Camera.HomeCanvasSize * Theme.Unit;

    public static HomeHeader Header => LiveInstance.header;

    public static Image IcoXP => Header.GetIcoXP;

    public static Image IcoFleur => Header.GetIcoFleur;

    public static Image IcoGems => Header.GetIcoGems;

    public static Image IcoCoupes => Header.GetIcoCoupes;

    public static Element ParentFxXP => Header.GetParentGainXP;

    public static Element ParentFxDroplets => Header.GetParentGainDroplets;

    public static Element ParentFxGems => Header.GetParentGainGems;

    public static Element ParentFxCoupes => Header.GetParentGainCoupes;

    private static MenuViewSprite LiveInstance => Instance ?? throw new InvalidOperationException("There is no home: ask only while it is shown.");

    /// <summary>The whole scene.</summary>
    public static SceneObject CreateScene()
    {
        var canvas = CreateCanvas("home", out var screen);
        canvas.Add(new MenuViewSprite(screen));
        return canvas;
    }

    /// <param name="screen">The screen on it, in the home's pixels.</param>
    public static Canvas CreateCanvas(string name, out Element screen)
    {
        var canvas = new Canvas(name) { Match = 0 };
        screen = Arrange.Zone(Size.X, Size.Y);
        // Fits the home's width to the game's on the screen and divides out the canvas's own
        // scale. With Size.X 1500, a screen width of 750 and a canvas scale of 0.5, the result is
        // 1.
        screen.Scale = new(AspectUtility.ScreenWidth / Size.X / canvas.ScreenScale);
        // Here the game does not fill the screen: the strips go in before the home, hence behind
        // it, and the mask cuts off what reaches past it.
        if (AspectUtility.GameRatio != Screen.Aspect)
        {
            canvas.Add(new Image(name: "strips") { Tint = Palette.Violet }.FillParent());
            screen.Add(new Mask());
        }

        return canvas.With(screen);
    }

    /// <summary>Units of the canvas to one pixel of the screen.</summary>
    public static float GetCanvasScale() => CanvasSize.Y / Screen.Height;

    /// <summary>How much of a page the header and the bar cover, in units of the canvas.</summary>
    public static (float Top, float Bottom) GetPageOffest(int numPage) => (
        AspectUtility.SafeZoneTop + numPage switch
        {
            AbsPageHomeSprite.Boutique or AbsPageHomeSprite.Deck => 73,
            AbsPageHomeSprite.Battle => 172,
            _ => 10,
        },
        AspectUtility.SafeZoneBottom + 100);

    public static void SetClickRaycasterPadding() => SetPadding(PageActu);

    private static void SetPadding(int page)
    {
        // Units of the canvas divided by units per pixel give pixels: a top of 172, on a canvas
        // 1400 high and a screen 2800 high, pads 344.
        var (top, bottom) = GetPageOffest(page);
        MyClickRaycaster.SetPadding(top / GetCanvasScale(), bottom / GetCanvasScale());
    }

    /// <summary>Creates a layer of the home. Sorting orders inside it count only there.</summary>
    private static Element CreateLayer(string name) => new Element(name) { new SortGroup() }.FillParent();

    /// <summary>
    /// The offset moves the shadow's centre by half its height, so that it lies over the notch: 40
    /// units for a notch of 80. For a notch of 50 or less it stays off.
    /// </summary>
    private static Image CreateShadow(Vector2 edge, float notch) => new Image("frames/shadow")
    {
        Active = notch > minNotch,
        TakesInput = false,
        Rotation = edge == Align.Top ? 0 : 180,
    }.OfSize(Size.X, notch * Theme.Unit).CenteredOn(edge, 0, (0.5f - edge.Y) * notch * Theme.Unit);
}
