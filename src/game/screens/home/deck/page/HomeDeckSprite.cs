/*
 * Builds the page and keeps its layout and scroll range in step with the screen and the collection
 * on show. OnCreate sets Instance, through which the static calls reach the page, and OnDestroy
 * clears it. OnResolutionChanged works out the page's measures, which the scroll methods read
 * afterwards. IsChampis tells which of the two collections is in; AfficheFruits and AfficheChampis
 * set it and swap the zones, and UpdateScrollMax fits the content to the one on show. UpdatePage
 * goes back to the fruit and the top when the page has changed.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>
/// The page of the cards: the chosen deck on its shelf, and the collection below. Without a page, its static calls do nothing.
/// </summary>
public sealed partial class HomeDeckSprite : AbsPageHomeSprite
{
    private const float unit = Theme.WorldUnit;
    private const int requiredWins = 2;

    // The room for a card's panel, from the card's middle up to the header and down to the bar.
    private const float spaceAbove = 1.47f * unit, spaceBelow = 2.3f * unit;

    private readonly bool isLesson = ModelJoueur.is_tuto;
    private readonly Element content = new("cards"), collection = new("collection"), ModeSelection = new("choice") { Active = false };
    private readonly Image collectionBackground = new(name: "background") { Tint = Palette.CollectionBackground }, plank = Frames.Plank(0);
    private readonly OngletsSelectionDeck ongletsDeck;
    private readonly ZoneCartes zoneFruit = new(isChampi: false), zoneChampi = new(isChampi: true);
    private readonly OngletsFruitsChampis ongletsFruitsChampis;
    private readonly ZoneDeck zoneDeck;
    private readonly CarteSelection carteSelection;
    private readonly ScrollArea scroller;
    /// <summary>
    /// Set by OnResolutionChanged, which OnCreate calls; positions, scale and scroll targets depend
    /// on it.
    /// </summary>
    private ResizeZoneDeck page;
    private bool isActive, IsChampis;

    public HomeDeckSprite() : base(Deck)
    {
        ongletsDeck = new(OnOngletSelected);
        zoneDeck = new ZoneDeck(isLesson).At(Align.Top);
        ongletsFruitsChampis = new(() => AfficheFruits(force: false), AfficheChampis) { Active = !isLesson, Y = -36 };
        carteSelection = new() { NormalParent = ModeSelection, InDragParent = Zone };
        ModeSelection.With(TextPresets.White(Texts.ExchangeWhichCard, Theme.SectionText).OnOneLine(Theme.PageWidth).At(Align.Center, 0, -28));
        ModeSelection.Add(carteSelection);
        collection.With(ongletsFruitsChampis, zoneFruit, zoneChampi);
        Zone.Add(scroller = new ScrollArea(content.With(collectionBackground, plank, ongletsDeck, collection, zoneDeck, ModeSelection))
            .FillParent());
        zoneFruit.HeightChanged += UpdateScrollMax;
        zoneChampi.HeightChanged += UpdateScrollMax;
        if (isLesson) zoneFruit.ModeTuto();

        // Tested once, while the page is built: with 1 win the cards are hidden behind the locked
        // sign, with 2 they show. They are created either way, so updates still have something to
        // work on.
        scroller.Active = ModelJoueur.partie_gagne >= requiredWins;
        if (!scroller.Active) Zone.Add(Placeholders.Locked(Texts.LockedPage));
    }

    public static HomeDeckSprite? Instance { get; private set; }

    public static bool IsChampisSelected() => Instance is { IsChampis: true };

    public override void UpdatePage(bool changed)
    {
        if (changed)
        {
            // Forced, because IsChampis starts as false: without it, the first call would return
            // early and the fruit zone would not be brought in.
            AfficheFruits(force: true);
            zoneDeck.ChangeDeck(-1, force: true);
            scroller.GoTo(0);
            chosen = null;
            zoneDeck.DeselectAutesCartes(null);
        }

        zoneFruit.UpdateElements(changed, forceUpdateCartes: false);
        zoneChampi.UpdateElements(changed, forceUpdateCartes: false);
        ongletsDeck.AddEarnedTabs();
        UpdateNotifs();
    }

    public override void OnActive() => SetCurrent(true);

    public override void OnDesactive() => SetCurrent(false);

    public override void OnPageQuit()
    {
        AfficheFruits(force: false);
        zoneDeck.OutNow();
        scroller.GoTo(0);
        // Gives up a waiting card at once, without the delay that follows a click.
        DoPointerClicked();
    }

    public override void OnResolutionChanged()
    {
        var size = MenuViewSprite.Size;
        var width = size.X - 0.3f * unit;
        var (top, bottom) = MenuViewSprite.GetPageOffest(Deck);
        page = ResizeZoneDeck.For(size, ResolutionUtils.DeviceDiagonalSizeInInches(), isLesson);

        ongletsDeck.At(Align.Top, 0, page.IsModelarge ? -36 : -26).Width = width;
        zoneDeck.OnResolutionChanged(page, width);
        plank.CenteredOn(Align.Top, 0, page.Plank * unit).Width = size.X + 2 * unit;
        // Takes its height from the plank, which therefore has to be placed first.
        collectionBackground.At(Align.Top, 0, plank.Y);
        collection.At(Align.Top, 0, page.Collection.GetPositionCartes() * unit).Scale = new(page.Collection.ScaleActu);
        ModeSelection.At(Align.Top, 0, (page.Collection.GetPositionCartes() + (page.IsModelarge ? 0.06f : 0.2f)) * unit);
        carteSelection.RestPosition = new(0, page.GetPositionOfCardToPlace((MenuViewSprite.CanvasSize.Y - top - bottom) / 100) * unit);
        // Needs the new position and scale of the collection, so it follows them.
        UpdateScrollMax();
        // The scroll position for choosing a place belongs to the old measures, so a running
        // choice is scrolled again.
        if (IsModeSwitchActive()) ScrollForChangeCard();
    }

    public void StartScroll() => scroller.CanScroll = true;

    public void StopScroll() => scroller.CanScroll = false;

    public void ForceUpdateCartes()
    {
        zoneDeck.ForceMajDeck();
        zoneFruit.UpdateElements(changed: true, forceUpdateCartes: true);
        zoneChampi.UpdateElements(changed: true, forceUpdateCartes: true);
        UpdateNotifs();
    }

    public void ForceUpdateDeck() => ForceUpdateCartes();

    public void ForceUpdateCarte(int idCarte, bool isChampi)
    {
        // The deck is asked first; if it reports that it has updated the card, the collections are
        // left alone.
        if (zoneDeck.MajCarte(idCarte, isChampi)) return;

        (isChampi ? zoneChampi : zoneFruit).MajCarte(idCarte);
        // The fruit have a choice of order, and a new level can move a card within it.
        if (!isChampi) zoneFruit.MajTriNiveau();
    }

    /// <summary>Updates the badges that count new cards or, without any, those that can be upgraded.</summary>
    public void UpdateNotifs() => ongletsFruitsChampis.UpdateNotif();

    protected override void OnCreate()
    {
        Instance = this;
        CarteDeck.ResetStatic();
        OnResolutionChanged();
    }

    protected override void OnStart() => ongletsDeck.Init();

    protected override void OnDestroy()
    {
        StopListenPointerClicked();
        // A newer page may have taken over Instance; its shared state must then survive the end of
        // this one. The listener above is this page's own and goes in any case.
        if (Instance != this) return;

        Instance = null;
        CarteDeck.ResetStatic();
        HomeHeader.CanMajXP = true;
    }

    // The deck's cards only drop in once the page is the current one.
    private void SetCurrent(bool active)
    {
        // A repeated call must not send the deck's cards out again.
        if (isActive == active) return;

        isActive = active;
        zoneDeck.OutNow();
    }

    private void AfficheFruits(bool force)
    {
        if (!IsChampis && !force) return;

        IsChampis = false;
        ongletsFruitsChampis.SelectFruit();
        SwitchZones(zoneChampi, zoneFruit);
    }

    private void AfficheChampis()
    {
        if (IsChampis) return;

        IsChampis = true;
        ongletsFruitsChampis.SelectChampis();
        SwitchZones(zoneFruit, zoneChampi);
    }

    /// <summary>
    /// IsChampis has to be set before this call, since UpdateScrollMax reads it to pick the zone.
    /// </summary>
    private void SwitchZones(ZoneCartes outgoing, ZoneCartes incoming)
    {
        outgoing.Out();
        incoming.In();
        UpdateScrollMax();
    }

    private void UpdateScrollMax()
    {
        // Y falls going down, so -collection.Y is the distance from the top. With Y at -600, a
        // zone 1000 high and a scale of 0.8, this gives 600 + 800, plus the room for the panel of
        // a card in the last row.
        content.Height = -collection.Y + (IsChampis ? zoneChampi : zoneFruit).CurrentHeight * page.Collection.ScaleActu + spaceBelow;
        collectionBackground.OfSize(MenuViewSprite.Size.X, content.Height + MenuViewSprite.Size.Y);
    }

    private void ScrollToCarte(CarteDeck carte)
    {
        // A place of the deck gives its position in the content; a collection card gives it within
        // the scaled collection. 500 at a scale of 0.8, with collection.Y at -600, becomes 1000.
        var middle = carte.PosInDeck >= 0 ? carte.GetScrollPosition() : carte.GetScrollPosition() * page.Collection.ScaleActu - collection.Y;
        // Moves no further than the panel needs, and not at all if it is in sight. From offset 0
        // with a height of 1000, a middle at 900 needing 230 below scrolls to 130. If both ends
        // cannot fit, the upper one goes first.
        if (scroller.ScrollOffset > middle - spaceAbove) scroller.GoTo(middle - spaceAbove, 0.25f);
        else if (scroller.ScrollOffset + scroller.Height < middle + spaceBelow) scroller.GoTo(middle + spaceBelow - scroller.Height, 0.25f);
    }

    private void ScrollForChangeCard() => scroller.GoTo(page.ChoiceScroll * unit, 0.25f);
}
