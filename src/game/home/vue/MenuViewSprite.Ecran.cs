/*
 * Builds the home as a stack of storeys and converts between its three measures: canvas units, the
 * home's pixels and pixels of the screen. Creer makes the canvas and its scaled screen first, then
 * hands that screen to the constructor, which fills it with the pages, bars, sheets and banners.
 * The static members read the live Instance; those that go through Vivante throw without one. The
 * click padding is derived here from the bands that header and bar take on a page.
 */
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

// What the home is made of, and how large it is.
public sealed partial class MenuViewSprite
{
    /// <summary>
    /// A safe zone of this height or less, in canvas units, gets no shadow.
    /// </summary>
    private const float encocheMin = 50;

    private readonly Element pages, fiches, pleinEcran;
    private readonly HomeSnapScroll scrollsnap;
    private readonly HomeNavigation navigation = new();
    private readonly HomeHeader header = new();

    /// <summary>
    /// Needs a screen already sized to Taille.
    /// </summary>
    private MenuViewSprite(Element ecran)
    {
        // Created in the order of their numbers, so a page's number is also its index in Pages.
        Pages = [.. Enumerable.Range(0, AbsPageHomeSprite.Nombre).Select(PagesDeLAccueil.Creer)];
        var rangee = new SceneObject("rangee");
        foreach (var (numero, page) in Pages.Index())
        {
            var place = PagesDeLAccueil.Poser(page, numero);
            // Cancels the scale of the world the row lies in: with a Unite of 4, 0.25 × 4 = 1. The
            // pages keep their pixels while the row itself moves in the larger unit.
            place.Scale = new(1 / Theme.Unite);
            rangee.Add(place);
        }

        scrollsnap = new() { ToScroll = rangee, ScrollableX = true };
        var monde = new SceneObject("monde") { Scale = new(Theme.Unite), Contents = { rangee, scrollsnap } };
        var fenetre = new Element("fenetre") { Tag = "TriggerParent" };
        // The page's width plus the margins less 20; those are canvas units, hence the factor.
        fenetre.Add(new Collider(Taille.X + (MARGINS_TOTAL - 20) * Theme.Unite, Taille.Y));
        pages = Etage("pages").Avec(monde, fenetre);
        pages.Add(new PriseDesPages(scrollsnap));

        var popUps = new PopUpManager();
        fiches = Etage("fiches").Avec(popUps.bloqueur);
        pleinEcran = Etage("plein-ecran").CentreSur(Align.Center).De(Taille.X, Taille.Y);
        // Created ahead of the stack below because RefPopUpsHome needs the reference.
        var sousLesFiches = Etage("sous-les-fiches");
        ecran.Add(popUps);
        ecran.Add(new RefPopUpsHome { ParentPopUps = fiches, Canvasparent = pleinEcran, SousLesFiches = sousLesFiches });
        ecran.Add(new GestionDoigtTuto());
        // The order of this list is the order of the storeys, from the pages at the back to the
        // banner in front. The pop-ups' overlay must stay between the bars and the sheets, to
        // cover the former but not the latter.
        ecran.Avec(
            pages,
            Etage("bords").Avec(Ombre(Align.Top, AspectUtility.SafeZoneTop), Ombre(Align.Bottom, AspectUtility.SafeZoneBottom)),
            Etage("barres").Avec(navigation.Owner, header.Owner),
            sousLesFiches,
            popUps.Overlay,
            fiches,
            pleinEcran,
            new AfficheNotifTop().Owner);
    }

    /// <summary>The home in units of its canvas, never narrower than <see cref="MIN_WIDTH_CANVAS"/>.</summary>
    public static Vector2 CanvasSize => Instance is null ? Canvas.Reference : M3Camera.CanvasHome;

    /// <summary>How wide a banner may be, in units of the canvas.</summary>
    public static float GetSizeWidthCanvasForNotifOnly => M3Camera.CanvasHome.X;

    /// <summary>The home in its pixels: what pages and sheets are laid out in.</summary>
    public static Vector2 Taille => M3Camera.CanvasHome * Theme.Unite;

    /// <summary>
    /// Throws without a home, and so do the shortcuts below that go through it.
    /// </summary>
    public static HomeHeader Header => Vivante.header;

    public static Image IcoXP => Header.GetIcoXP;

    public static Image IcoFleur => Header.GetIcoFleur;

    public static Image IcoGems => Header.GetIcoGems;

    public static Image IcoCoupes => Header.GetIcoCoupes;

    public static Element ParentFxXP => Header.GetParentGainXP;

    public static Element ParentFxDroplets => Header.GetParentGainDroplets;

    public static Element ParentFxGems => Header.GetParentGainGems;

    public static Element ParentFxCoupes => Header.GetParentGainCoupes;

    private static MenuViewSprite Vivante => Instance ?? throw new InvalidOperationException("There is no home: ask only while it is shown.");

    /// <summary>The whole scene.</summary>
    public static SceneObject Creer()
    {
        // The canvas comes first: the constructor fills the screen that CreerCanvas hands out.
        var canvas = CreerCanvas("accueil", out var ecran);
        canvas.Add(new MenuViewSprite(ecran));
        return canvas;
    }

    /// <param name="ecran">The screen on it, in the home's pixels.</param>
    public static Canvas CreerCanvas(string nom, out Element ecran)
    {
        var canvas = new Canvas(nom) { Match = 0 };
        ecran = Disposition.Zone(Taille.X, Taille.Y);
        // Makes the screen's width fill AspectUtility.ScreenWidth. The canvas applies its own
        // scale on top, so that is divided out: 1080 / 2160 / 0.5 = 1.
        ecran.Scale = new(AspectUtility.ScreenWidth / Taille.X / canvas.ScreenScale);
        // When the game's ratio is not the screen's, the rest shows coloured bands, added before
        // the screen so that they lie behind it, and the mask cuts off what would spill onto them.
        if (AspectUtility.GameRatio != Screen.Aspect)
        {
            canvas.Add(new Image(name: "bandes") { Tint = Palette.Violet }.FillParent());
            ecran.Add(new Mask());
        }

        return canvas.Avec(ecran);
    }

    /// <summary>Units of the canvas to one pixel of the screen.</summary>
    public static float GetCanvasScale() => CanvasSize.Y / Screen.Height;

    /// <summary>The bands of header and bar on a page, in units of the canvas.</summary>
    public static (float Top, float Bottom) GetPageOffest(int numPage) => (
        AspectUtility.SafeZoneTop + numPage switch
        {
            AbsPageHomeSprite.Boutique or AbsPageHomeSprite.Deck => 73,
            AbsPageHomeSprite.Combat => 172,
            _ => 10,
        },
        AspectUtility.SafeZoneBottom + 100);

    public static void SetClickRaycasterPadding() => PoserLesBandes(PageActu);

    /// <summary>
    /// The bands are in canvas units and the raycaster gets pixels of the screen. On the battle
    /// page with a top safe zone of 40, 40 + 172 = 212 units become 106 pixels at 2 units to the
    /// pixel.
    /// </summary>
    private static void PoserLesBandes(int page)
    {
        var (haut, bas) = GetPageOffest(page);
        MyClickRaycaster.SetPadding(haut / GetCanvasScale(), bas / GetCanvasScale());
    }

    /// <summary>Orders inside a storey count only there.</summary>
    private static Element Etage(string nom) => new Element(nom) { new SortGroup() }.FillParent();

    /// <summary>
    /// The one picture serves both edges, turned by 180 degrees at the bottom. It takes no input,
    /// so touches reach what lies below. With bord.Y at 1 for the top and 0 for the bottom, the
    /// offset moves its centre half its height inwards.
    /// </summary>
    private static Image Ombre(Vector2 bord, float encoche) => new Image("cadres/ombre")
    {
        Active = encoche > encocheMin,
        TakesInput = false,
        Rotation = bord == Align.Top ? 0 : 180,
    }.De(Taille.X, encoche * Theme.Unite).CentreSur(bord, 0, (0.5f - bord.Y) * encoche * Theme.Unite);
}
