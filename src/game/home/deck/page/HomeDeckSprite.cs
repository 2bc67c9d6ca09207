/*
 * Lays out the deck, the two collections and the exchange question in one scrolling content, and
 * keeps them in step with the models. OnCreate publishes the page as Instance, which the static
 * calls of this class go through, and runs OnResolutionChanged, which computes the measures in
 * page that scrolling and layout depend on. UpdatePage refreshes what is shown, and
 * ForceUpdateCartes redraws the cards after a change to the deck. Fruits and mushrooms share one
 * area: IsChampis says which is in view, and Echanger swaps them.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>
/// The page of the cards: the chosen deck on its shelf, and the collection below. Without a page, its static calls do nothing.
/// </summary>
public sealed partial class HomeDeckSprite : AbsPageHomeSprite, IPageDeck
{
    private const float unite = Theme.UniteMonde;
    private const int victoiresRequises = 2;

    // What a card needs between its middle and the header, and the bar: for its panel.
    private const float airDessus = 1.47f * unite, airDessous = 2.3f * unite;

    /// <summary>
    /// Read once: a page created during the tutorial keeps its tutorial layout for its whole life.
    /// </summary>
    private readonly bool tuto = ModelJoueur.is_tuto;
    private readonly Element contenu = new("cartes"), collection = new("collection"), ModeSelection = new("choix") { Active = false };
    private readonly Image fondCollection = new(name: "fond") { Tint = Palette.FondDeCollection }, planche = Cadres.Planche(0);
    private readonly OngletsSelectionDeck ongletsDeck;
    private readonly ZoneCartes zoneFruit = new(isChampi: false), zoneChampi = new(isChampi: true);
    private readonly OngletsFruitsChampis ongletsFruitsChampis;
    private readonly ZoneDeck zoneDeck;
    private readonly CarteSelection carteSelection;
    private readonly Defilement scroller;
    /// <summary>
    /// Holds default values until the first OnResolutionChanged; the height of the content and the
    /// scroll targets are derived from it.
    /// </summary>
    private ResizeZoneDeck page;
    private bool isActive, IsChampis;

    public HomeDeckSprite() : base(Deck)
    {
        ongletsDeck = new(OnOngletSelected);
        zoneDeck = new ZoneDeck(tuto).A(Align.Top);
        ongletsFruitsChampis = new(() => AfficheFruits(force: false), AfficheChampis) { Active = !tuto, Y = -36 };
        // The card sits inside the question at rest but directly in Zone while dragged, so it
        // stays visible when ModeSelection is hidden.
        carteSelection = new() { NormalParent = ModeSelection, InDragParent = Zone };
        ModeSelection.Avec(Typo.Blanc(Textes.EchangerQuelleCarte, Theme.TexteSection).SurUneLigne(Theme.LargeurPage).A(Align.Center, 0, -28));
        ModeSelection.Add(carteSelection);
        collection.Avec(ongletsFruitsChampis, zoneFruit, zoneChampi);
        Zone.Add(scroller = new Defilement(contenu.Avec(fondCollection, planche, ongletsDeck, collection, zoneDeck, ModeSelection))
            .FillParent());
        zoneFruit.HeightChanged += UpdateScrollMax;
        zoneChampi.HeightChanged += UpdateScrollMax;
        if (tuto) zoneFruit.ModeTuto();

        // Decided at construction only: with 0 or 1 wins the content is switched off and a lock is
        // shown in its place, and a second win counts for the next page that is created.
        scroller.Active = ModelJoueur.partie_gagne >= victoiresRequises;
        if (!scroller.Active) Zone.Add(Etats.Verrou(Textes.PageVerrouillee));
    }

    public static HomeDeckSprite? Instance { get; private set; }

    public static bool IsChampisSelected() => Instance is { IsChampis: true };

    public override void UpdatePage(bool changed)
    {
        if (changed)
        {
            // Forced because IsChampis starts as false: without it the first call would return
            // early and the fruits would never be brought in.
            AfficheFruits(force: true);
            zoneDeck.ChangeDeck(-1, force: true);
            scroller.Aller(0);
            choisie = null;
            zoneDeck.DeselectAutesCartes(null);
        }

        zoneFruit.UpdateElements(changed, forceUpdateCartes: false);
        zoneChampi.UpdateElements(changed, forceUpdateCartes: false);
        ongletsDeck.AjouterLesOngletsGagnes();
        UpdateNotifs();
    }

    public override void OnActive() => Reveiller(true);

    public override void OnDesactive() => Reveiller(false);

    public override void OnPageQuit()
    {
        AfficheFruits(force: false);
        zoneDeck.OutNow();
        scroller.Aller(0);
        // Called directly, without the usual delay, so that a choice still open is cancelled and
        // scrolling is free again when the page is left.
        DoPointerClicked();
    }

    public override void OnResolutionChanged()
    {
        var taille = MenuViewSprite.Taille;
        var largeur = taille.X - 0.3f * unite;
        var (haut, bas) = MenuViewSprite.GetPageOffest(Deck);
        page = ResizeZoneDeck.Pour(taille, ResolutionUtils.DeviceDiagonalSizeInInches(), tuto);

        ongletsDeck.A(Align.Top, 0, page.IsModelarge ? -36 : -26).Width = largeur;
        zoneDeck.OnResolutionChanged(page, largeur);
        planche.CentreSur(Align.Top, 0, page.Planche * unite).Width = taille.X + 2 * unite;
        fondCollection.A(Align.Top, 0, planche.Y);
        // The collection is scaled as a whole, so lengths measured inside it must be multiplied by
        // ScaleActu before they are used in the content, as UpdateScrollMax and ScrollToCarte do.
        collection.A(Align.Top, 0, page.Collection.GetPositionCartes() * unite).Scale = new(page.Collection.ScaleActu);
        ModeSelection.A(Align.Top, 0, (page.Collection.GetPositionCartes() + (page.IsModelarge ? 0.06f : 0.2f)) * unite);
        // The canvas height without header and bar is divided by 100 to get units, and the result
        // is multiplied by unite to return to canvas lengths.
        carteSelection.Repos = new(0, page.CarteAPlacer((MenuViewSprite.CanvasSize.Y - haut - bas) / 100) * unite);
        UpdateScrollMax();
        // An open choice has its own scroll position, which depends on the new measures.
        if (IsModeSwitchActive()) ScrollForChangeCard();
    }

    public void StartScroll() => scroller.Libre = true;

    public void StopScroll() => scroller.Libre = false;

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
        // A card found in the deck is updated there and the search ends; only otherwise is it
        // looked for in the collection of its kind.
        if (zoneDeck.MajCarte(idCarte, isChampi)) return;

        (isChampi ? zoneChampi : zoneFruit).MajCarte(idCarte);
        // A new level can change a fruit's place in the order by level; mushrooms have no choice
        // of order.
        if (!isChampi) zoneFruit.MajTriNiveau();
    }

    public void UpdateNotifs() => ongletsFruitsChampis.UpdateNotif();

    /// <summary>
    /// Only leaves a mark: the selection is made later, by code that reads this flag.
    /// </summary>
    public void ChoisirUneCarteAAmeliorer() => CarteDeck.MustSelectFisrstCarteUpgradableInDeck = true;

    protected override void OnCreate()
    {
        // Set before OnResolutionChanged, which asks IsModeSwitchActive and so reads Instance.
        Instance = this;
        CarteDeck.ResetStatic();
        OnResolutionChanged();
    }

    protected override void OnStart() => ongletsDeck.Init();

    protected override void OnDestroy()
    {
        StopListenPointerClicked();
        // If a newer page has already taken over Instance, the shared state belongs to it and must
        // not be reset by the old one.
        if (Instance != this) return;

        Instance = null;
        CarteDeck.ResetStatic();
        HomeHeader.CanMajXP = true;
    }

    // The deck's cards only drop in once the page is the current one.
    private void Reveiller(bool active)
    {
        // Repeated calls with the same state must not send the deck's cards out again.
        if (isActive == active) return;

        isActive = active;
        zoneDeck.OutNow();
    }

    private void AfficheFruits(bool force)
    {
        if (!IsChampis && !force) return;

        IsChampis = false;
        ongletsFruitsChampis.SelectFruit();
        Echanger(zoneChampi, zoneFruit);
    }

    private void AfficheChampis()
    {
        if (IsChampis) return;

        IsChampis = true;
        ongletsFruitsChampis.SelectChampis();
        Echanger(zoneFruit, zoneChampi);
    }

    private void Echanger(ZoneCartes sortante, ZoneCartes entrante)
    {
        sortante.Out();
        entrante.In();
        UpdateScrollMax();
    }

    private void UpdateScrollMax()
    {
        // Offsets go down as negative numbers, hence the minus. With collection.Y at -900, a zone
        // of 1000 and a scale of 0.8, the height is 900 + 800, plus airDessous so that the last
        // card's panel has room.
        contenu.Height = -collection.Y + (IsChampis ? zoneChampi : zoneFruit).CurrentHeight * page.Collection.ScaleActu + airDessous;
        fondCollection.De(MenuViewSprite.Taille.X, contenu.Height + MenuViewSprite.Taille.Y);
    }

    private void ScrollToCarte(CarteDeck carte)
    {
        // A deck card's position is used as it is, while one in the collection is scaled and
        // shifted: 500 at a scale of 0.8 with collection.Y at -900 gives 400 + 900 = 1300.
        var milieu = carte.PosInDeck >= 0 ? carte.GetScrollPosition() : carte.GetScrollPosition() * page.Collection.ScaleActu - collection.Y;
        // Scrolls only if the card, with its margins, sticks out of the view, and then just far
        // enough. If both ends stick out, the upper one wins.
        if (scroller.Hauteur > milieu - airDessus) scroller.Aller(milieu - airDessus, 0.25f);
        else if (scroller.Hauteur + scroller.Height < milieu + airDessous) scroller.Aller(milieu + airDessous - scroller.Height, 0.25f);
    }

    private void ScrollForChangeCard() => scroller.Aller(page.DefilementDuChoix * unite, 0.25f);
}
