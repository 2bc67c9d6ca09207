/*
 * Shows the decks above the collection and puts a chosen card into the current deck. Proposer
 * notes the card as pending; a free place takes it at once through ValideChangementDeck, otherwise
 * OnSelectCarte does so when a deck card of the same kind is tapped, and Abandonner or a cancel
 * drops it. ValideChangementDeck sends the change, writes it in the local deck and lays the page
 * out again. Static helpers such as ChangerDeck reach the live page through Instance and do
 * nothing without one.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Ancien;

/// <summary>
/// The older deck page: a card goes into the deck by its button and a tap on the place, never by a drag. Each change is made here as soon as
/// it is sent, and none is taken back.
/// </summary>
public sealed partial class PageHomeDeck : AbsPageHome, IPageDeCartes
{
    /// <summary>
    /// The first is what the page needs besides the height returned by the collection: 870 units
    /// above its zone and 210 more. A returned height of 900 gives a page of 1980.
    /// </summary>
    private const float hauteurHorsCollection = 1080, delaiDAbandon = 0.4f;

    private readonly Element contenu = new("page") { Anchors = Anchors.AlongTop, Pivot = Align.Top };
    private readonly ScrollRectHomeVertical scrollrect;
    private readonly LayoutPageDeck layout;
    /// <summary>
    /// The card waiting for a place, one field per kind; null means that no choice is under way.
    /// </summary>
    private int? fruitEnAttente, champiEnAttente;

    public PageHomeDeck() : base("deck")
    {
        zone_decks = new(this);
        zone_fruits_champis = new(this);
        var bouton_entrainement = new Bouton(Textes.MatchDEntrainement, Teinte.Bleu, ControllerMenu.LaunchJeuOffline);
        contenu.Avec(bouton_entrainement.Sous(720, x: 260), zone_fruits_champis.Sous(870), zone_decks.Owner.Sous(0));
        scrollrect = new(contenu);
        layout = Owner.With(new LayoutPageDeck(scrollrect));
        _canvas.Add(scrollrect);
    }

    public static PageHomeDeck? Instance { get; private set; }

    public static bool IsChampisSelected => Instance?.zone_fruits_champis.OngletSelect == HomeFruitsChampis.Champis;

    public HomeDecks zone_decks { get; }

    public HomeFruitsChampis zone_fruits_champis { get; }

    public static void ForceResolutionChanged() => Instance?.OnResolutionChanged();

    public static void ChangerDeck(int id_deck)
    {
        if (Instance is null || id_deck == ModelDecksJoueur.selection) return;

        ModelDecksJoueur.selection = id_deck;
        ControllerExternalData.SendAction(new PHP_Menu_MajDeck { deck_selection = id_deck });
        ForceResolutionChanged();
    }

    public override void UpdatePage(bool changed)
    {
        zone_decks.UpdateElements(changed);
        zone_fruits_champis.UpdateElements(changed, force: false);
        if (!changed) return;

        // Back to the top when the page has changed; a plain refresh leaves the player where he
        // had scrolled.
        scrollrect.Offset = default;
        OnResolutionChanged();
    }

    public void ForceUpdateCartes()
    {
        zone_decks.UpdateElements(changed: true);
        zone_fruits_champis.UpdateElements(changed: false, force: true);
    }

    public override void OnPageQuit()
    {
        zone_decks.OnPageQuit();
        zone_fruits_champis.OnPageQuit();
    }

    public override void OnResolutionChanged()
    {
        layout.OnResolutionChanged();
        zone_decks.OnResolutionChanged();
        // The zone lays itself out and returns its height in units of the canvas, so the scroll
        // range is brought up to date by the same call.
        contenu.Height = (zone_fruits_champis.OnResolutionChanged() + hauteurHorsCollection) * Theme.Unite;
    }

    public void StopScroll() => scrollrect.IsLocked = true;

    public void StartScroll() => scrollrect.IsLocked = false;

    public void ModeChoisisUneCarteFruitAMettreDansLeDeck(int id) => Proposer(id, isChampi: false);

    public void ModeChoisisUneCarteChampiAMettreDansLeDeck(int id) => Proposer(id, isChampi: true);

    public void OnSelectCarte(CarteDeckFruit carte)
    {
        var isChampi = carte is CarteDeckChampi;
        // The tapped card gives the position and the pending one the id: with 12 pending, a tap on
        // the card at pos 3 puts 12 in place 3. If no card of that kind is pending, or the tapped
        // one is not in the deck, the tap just centres it.
        if (carte.isInDeck && EnAttente(isChampi) is { } id) ValideChangementDeck(ModelDecksJoueur.selection, id, carte.pos, isChampi);
        else scrollrect.CenterOnItem(carte);
        // Closes whatever was open, so a caller that wants this card's buttons shown must call
        // Deplier afterwards.
        DeselectAllCards();
    }

    public void ValideChangementDeck(int id_deck, int id, int position, bool isChampi)
    {
        // Selected before GetCurrentDeck is read below, so that the card is written in the deck
        // id_deck.
        ModelDecksJoueur.selection = id_deck;
        EnAttente(isChampi) = null;
        ControllerExternalData.SendAction(
            new PHP_Menu_MajDeck { deck_selection = id_deck, fruit_maj = id, type_fruit = Genre(isChampi), position_cible = position });

        var deck = ModelDecksJoueur.GetCurrentDeck();
        // A negative id or position is still sent, but leaves the local deck as it is.
        if (id >= 0 && position >= 0) (isChampi ? deck.champignons : deck.fruits)[position] = id;
        MenuView.StartScroll();
        RemontrerLeDeck();
    }

    public void CancelModeChoisisUneCarteAMettreDansLeDeck(bool isChampi)
    {
        // Leaves the scrolling alone when nothing of this kind is pending, so Abandonner can call
        // this for both kinds.
        if (EnAttente(isChampi) is null) return;

        EnAttente(isChampi) = null;
        MenuView.StartScroll();
        DeselectAllCards();
    }

    /// <summary>Gives up a little later, unless the press turns out to be on another card.</summary>
    public void ClickOutsideCard() => SetTimeout.Add(Abandonner, delaiDAbandon);

    public void CancelClickOutside() => SetTimeout.Remove(Abandonner);

    public void DeselectAllCards()
    {
        zone_decks.DeselectToutesLesCartes();
        zone_fruits_champis.DeselectToutesLesCartes();
    }

    public void AfficheInfoCarteFruit(int id) => AfficheInfoCarte(ModelFruitsJoueur.GetFruitJoueur(id));

    public void AfficheInfoCarteChampi(int id) => AfficheInfoCarte(ModelFruitsJoueur.GetChampiJoueur(id));

    /// <summary>Opens a card's buttons, over its neighbours.</summary>
    internal static void Deplier(CarteDeckFruit carte)
    {
        carte.SiblingIndex = int.MaxValue;
        carte.ModeSelect();
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        // A newer page may already have taken Instance, and must keep it when the old one goes.
        if (Instance == this) Instance = null;
    }

    private static string Genre(bool isChampi) => isChampi ? "champignon" : "fruit";

    private void AfficheInfoCarte(ModelFruitJoueur? carte)
    {
        if (carte is null || MenuView.FicheInfosFruit is not { } fiche) return;

        fiche.Page = this;
        fiche.AfficherInfos(carte, carteJoueur: true);
    }

    /// <summary>Into a free place, or else the player is asked which card it replaces.</summary>
    private void Proposer(int id, bool isChampi)
    {
        // Set even when a place is free, since ValideChangementDeck clears it again.
        EnAttente(isChampi) = id;
        var deck = ModelDecksJoueur.GetCurrentDeck();
        var libre = isChampi ? deck.GetPlaceDispoChampi() : deck.GetPlaceDispoFruit();
        if (libre >= 0) ValideChangementDeck(ModelDecksJoueur.selection, id, libre, isChampi);
        else
        {
            MenuView.StopScroll();
            zone_decks.ModeChoisisUneCarteAMettreDansLeDeck(id, isChampi);
        }

        scrollrect.ScrollToY((isChampi ? 300 : 100) * Theme.Unite);
    }

    /// <summary>
    /// Returned by reference, so callers can both read and assign the field of the right kind.
    /// </summary>
    private ref int? EnAttente(bool isChampi) => ref isChampi ? ref champiEnAttente : ref fruitEnAttente;

    private void RemontrerLeDeck()
    {
        zone_decks.ForceUpdateDeck(ModelDecksJoueur.selection);
        OnResolutionChanged();
    }

    private void Abandonner()
    {
        CancelModeChoisisUneCarteAMettreDansLeDeck(isChampi: false);
        CancelModeChoisisUneCarteAMettreDansLeDeck(isChampi: true);
        DeselectAllCards();
    }
}
