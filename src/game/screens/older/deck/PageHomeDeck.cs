/*
 * Puts the decks, a training button and the collection into one scrolling column, and carries out
 * the player's changes to a deck. A card picked in the collection goes through PutInDeck: with a
 * free place, ApplyDeckChange follows at once; with a full deck, the card's id waits in a field
 * until OnSelectCarte gets a tap on a deck card of the same kind. ApplyDeckChange sends the
 * action, writes the change into ModelDecksJoueur and redraws. Static members go through Instance,
 * which OnCreate sets and OnDestroy clears, so without a page they do nothing or give false.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Older;

/// <summary>
/// The older deck page: a card goes into the deck by its button and a tap on the place, never by a drag. Each change is made here as soon as
/// it is sent, and none is taken back.
/// </summary>
public sealed partial class PageHomeDeck : AbsPageHome, ICardPage
{
    /// <summary>
    /// The height is added to what the collection's OnResolutionChanged returns. The collection is
    /// placed at 870, so a change to that place calls for a change here too.
    /// </summary>
    private const float heightOutsideCollection = 1080, abandonDelay = 0.4f;

    private readonly Element content = new("page") { Anchors = Anchors.AlongTop, Pivot = Align.Top };
    private readonly ScrollRectHomeVertical scrollrect;
    private readonly LayoutPageDeck layout;
    /// <summary>
    /// The id of the card that still needs a place, one field for each kind; null means that none
    /// is waiting.
    /// </summary>
    private int? waitingFruit, waitingMushroom;

    public PageHomeDeck() : base("deck")
    {
        zone_decks = new(this);
        zone_fruits_champis = new(this);
        var trainingButton = new Button(Texts.TrainingMatch, ButtonColor.Blue, ControllerMenu.LaunchJeuOffline);
        content.With(trainingButton.Below(720, x: 260), zone_fruits_champis.Below(870), zone_decks.Owner.Below(0));
        scrollrect = new(content);
        layout = Owner.Attach(new LayoutPageDeck(scrollrect));
        _canvas.Add(scrollrect);
    }

    public static PageHomeDeck? Instance { get; private set; }

    public static bool IsChampisSelected => Instance?.zone_fruits_champis.OngletSelect == HomeFruitsChampis.Mushrooms;

    public HomeDecks zone_decks { get; }

    public HomeFruitsChampis zone_fruits_champis { get; }

    public static void ForceResolutionChanged() => Instance?.OnResolutionChanged();

    public static void ChangerDeck(int id_deck)
    {
        // Choosing the deck already in use sends nothing and redraws nothing.
        if (Instance is null || id_deck == ModelDecksJoueur.selection) return;

        ModelDecksJoueur.selection = id_deck;
        ControllerExternalData.SendAction(new PHP_Menu_MajDeck { deck_selection = id_deck });
        ForceResolutionChanged();
    }

    public override void UpdatePage(bool changed)
    {
        zone_decks.UpdateElements(changed);
        zone_fruits_champis.UpdateElements(changed, force: false);
        // Only a real change scrolls back to the top and lays the page out again; other updates
        // leave the player where they were.
        if (!changed) return;

        scrollrect.Offset = 0;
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
        // The collection must be laid out first, because its result sets the scrolling height:
        // 2000 gives (2000 + 1080) units.
        content.Height = (zone_fruits_champis.OnResolutionChanged() + heightOutsideCollection) * Theme.Unit;
    }

    public void StopScroll() => scrollrect.IsLocked = true;

    public void StartScroll() => scrollrect.IsLocked = false;

    public void ModeChoisisUneCarteFruitAMettreDansLeDeck(int id) => PutInDeck(id, isMushroom: false);

    public void ModeChoisisUneCarteChampiAMettreDansLeDeck(int id) => PutInDeck(id, isMushroom: true);

    public void OnSelectCarte(CarteDeckFruit carte)
    {
        var isMushroom = carte is CarteDeckChampi;
        // With waitingFruit at 7, a tap on the deck's fruit at pos 3 puts fruit 7 there. A card of
        // the other kind, or one outside the deck, is only scrolled to.
        if (carte.isInDeck && Waiting(isMushroom) is { } id) ApplyDeckChange(ModelDecksJoueur.selection, id, carte.pos, isMushroom);
        else scrollrect.CenterOnItem(carte);
        DeselectAllCards();
    }

    public void ApplyDeckChange(int id_deck, int id, int position, bool isMushroom)
    {
        ModelDecksJoueur.selection = id_deck;
        // Waiting returns a reference, so this clears the field itself and a later tap can't place
        // the card again.
        Waiting(isMushroom) = null;
        ControllerExternalData.SendAction(
            new PHP_Menu_MajDeck { deck_selection = id_deck, fruit_maj = id, type_fruit = CardKind(isMushroom), position_cible = position });

        var deck = ModelDecksJoueur.GetCurrentDeck();
        // A negative id or position leaves the local deck as it is, though the action has already
        // been sent.
        if (id >= 0 && position >= 0) (isMushroom ? deck.champignons : deck.fruits)[position] = id;
        MenuView.StartScroll();
        ShowDeckAgain();
    }

    public void CancelPlacingCard(bool isMushroom)
    {
        // PutInDeck stops the menu's scrolling only while a card waits, so without one there is
        // nothing to release.
        if (Waiting(isMushroom) is null) return;

        Waiting(isMushroom) = null;
        MenuView.StartScroll();
        DeselectAllCards();
    }

    /// <summary>Stops placing a card a little later, unless the press turns out to be on another card.</summary>
    public void ClickOutsideCard() => SetTimeout.Add(Abandon, abandonDelay);

    /// <summary>
    /// Delegates to one method of one object compare equal, so this names the same timer as
    /// ClickOutsideCard; a lambda would not match.
    /// </summary>
    public void CancelClickOutside() => SetTimeout.Remove(Abandon);

    public void DeselectAllCards()
    {
        zone_decks.DeselectToutesLesCartes();
        zone_fruits_champis.DeselectToutesLesCartes();
    }

    public void AfficheInfoCarteFruit(int id) => ShowCardInfo(ModelFruitsJoueur.GetFruitJoueur(id));

    public void AfficheInfoCarteChampi(int id) => ShowCardInfo(ModelFruitsJoueur.GetChampiJoueur(id));

    /// <summary>Opens a card's buttons, over its neighbours.</summary>
    internal static void ShowButtons(CarteDeckFruit card)
    {
        card.SiblingIndex = int.MaxValue;
        card.ModeSelect();
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        // A newer page may have taken over Instance already, and must keep it.
        if (Instance == this) Instance = null;
    }

    private static string CardKind(bool isMushroom) => isMushroom ? "champignon" : "fruit";

    private void ShowCardInfo(ModelFruitJoueur? card)
    {
        if (card is null || MenuView.FicheInfosFruit is not { } sheet) return;

        sheet.Page = this;
        sheet.AfficherInfos(card, carteJoueur: true);
    }

    /// <summary>Puts a card into a free place; without one, the player is asked which card it replaces.</summary>
    private void PutInDeck(int id, bool isMushroom)
    {
        // It is stored before the search for a place. ApplyDeckChange clears it again, so it
        // outlasts this call only when the deck is full.
        Waiting(isMushroom) = id;
        var deck = ModelDecksJoueur.GetCurrentDeck();
        var free = isMushroom ? deck.GetPlaceDispoChampi() : deck.GetPlaceDispoFruit();
        if (free >= 0) ApplyDeckChange(ModelDecksJoueur.selection, id, free, isMushroom);
        else
        {
            MenuView.StopScroll();
            zone_decks.StartPlacingCard(id, isMushroom);
        }

        scrollrect.ScrollToY((isMushroom ? 300 : 100) * Theme.Unit);
    }

    private ref int? Waiting(bool isChampi) => ref isChampi ? ref waitingMushroom : ref waitingFruit;

    private void ShowDeckAgain()
    {
        zone_decks.ForceUpdateDeck(ModelDecksJoueur.selection);
        OnResolutionChanged();
    }

    /// <summary>
    /// Each cancel skips a kind that has no waiting card; the last call deselects cards even when
    /// neither had one.
    /// </summary>
    private void Abandon()
    {
        CancelPlacingCard(isMushroom: false);
        CancelPlacingCard(isMushroom: true);
        DeselectAllCards();
    }
}
