/*
 * Puts a card into the current deck, at once if a place is free, and otherwise by keeping it in
 * pending until a place is chosen. StartPlacingCard opens that wait; ApplyDeckChange fills a place
 * and StopPlacingCard closes the wait, restoring the scroll, the collection and the click
 * handling. A drag runs on top of the wait: CarteDeckOverActu follows the place under the card,
 * and CarteSelectUp passes it to OnSelectCarte, which can lead to ApplyDeckChange. A click
 * elsewhere ends the wait after a short delay.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Deck;

// Changing the deck. Each change is made here as soon as it is sent: nothing waits for the answer, and nothing is taken back.
public sealed partial class HomeDeckSprite
{
    private const float shortDelay = 0.1f;

    private (int Id, bool IsMushroom)? pending;
    private CarteDeck? CarteDeckOverActu;
    private bool isDragging, ListeningPointerClick;

    /// <summary>The card that waits is being dragged.</summary>
    public static bool ModeDragSelection => Instance is { isDragging: true };

    /// <summary>A card waits for its place.</summary>
    public static bool IsModeSwitchActive() => Instance?.pending is not null;

    /// <summary>Puts a card into a free place; without one, the player is asked which card it replaces.</summary>
    public static void ModeChoisisUneCarteFruitAMettreDansLeDeck(int id_fruit) =>
        Instance?.StartPlacingCard(id_fruit, isMushroom: false, isDragged: false);

    /// <inheritdoc cref="ModeChoisisUneCarteFruitAMettreDansLeDeck"/>
    public static void ModeChoisisUneCarteChampiAMettreDansLeDeck(int id_champi) =>
        Instance?.StartPlacingCard(id_champi, isMushroom: true, isDragged: false);

    public static void ModeChoisisUneCarteFruitAMettreDansLeDeck_Drag(CarteDeck carte) =>
        Instance?.StartPlacingCard(carte.modelCarte!.id, isMushroom: false, isDragged: true);

    public static void ModeChoisisUneCarteChampiAMettreDansLeDeck_Drag(CarteDeck carte) =>
        Instance?.StartPlacingCard(carte.modelCarte!.id, isMushroom: true, isDragged: true);

    public static void CarteSelectDrag() => Instance?.isDragging = true;

    public static void CarteDeckOver(CarteDeck carte)
    {
        if (Instance is not { isDragging: true } deck) return;

        // A new place may report itself before the old one is left, so the old one shrinks here,
        // and CarteDeckOut ignores a place that is no longer the current one.
        if (deck.CarteDeckOverActu != carte) deck.CarteDeckOverActu?.DeZoom();
        deck.CarteDeckOverActu = carte;
        carte.Zoom();
    }

    public static void CarteDeckOut(CarteDeck carte)
    {
        if (Instance is not { isDragging: true } deck || deck.CarteDeckOverActu != carte) return;

        carte.DeZoom();
        deck.CarteDeckOverActu = null;
    }

    /// <summary>Drops the dragged card: a place of the deck takes it; anywhere else, it goes on waiting for one.</summary>
    public static void CarteSelectUp()
    {
        // Read before the drag is stopped, because StopDragCarteSelect clears CarteDeckOverActu.
        var place = Instance?.CarteDeckOverActu;
        StopDragCarteSelect();
        if (place is not null) OnSelectCarte(place);
    }

    public static void StopDragCarteSelect()
    {
        if (Instance is not { isDragging: true } deck) return;

        deck.isDragging = false;
        deck.CarteDeckOverActu?.DeZoom();
        deck.CarteDeckOverActu = null;
        deck.carteSelection.StopDrag();
    }

    private static string GetCardKind(bool isMushroom) => isMushroom ? "champignon" : "fruit";

    private void OnOngletSelected(int id)
    {
        ongletsDeck.SelectOnglet(id);
        zoneDeck.ChangeDeck(id, force: false);
        ChangerDeck(id);
    }

    private void ChangerDeck(int id_deck)
    {
        // Choosing the selected deck again sends nothing and rebuilds nothing.
        if (id_deck == ModelDecksJoueur.selection) return;

        ModelDecksJoueur.selection = id_deck;
        ControllerExternalData.SendAction(new PHP_Menu_MajDeck { deck_selection = id_deck });
        ForceUpdateCartes();
    }

    private void StartPlacingCard(int id, bool isMushroom, bool isDragged)
    {
        // One card waits at a time: an earlier one gives up its wait before the new one starts.
        StopPlacingCard();
        carte_fiche_actu = chosen = null;
        var deck = ModelDecksJoueur.GetCurrentDeck();
        var free = isMushroom ? deck.GetPlaceDispoChampi() : deck.GetPlaceDispoFruit();
        // A negative place means that the deck is full for this kind. With 2, the card goes
        // straight to index 2 and no wait begins.
        if (free >= 0) ApplyDeckChange(deck.num, id, free, isMushroom);
        else
        {
            pending = (id, isMushroom);
            MenuViewSprite.StopScroll();
            zoneDeck.SetCardChoiceMode(isMushroom, yes: true);
            carteSelection.Init(id, isMushroom);
            ModeSelection.Active = !isDragged;
            collection.Active = isDragged;
            if (isDragged) carteSelection.StartDrag();

            // Not in this frame: the click that has asked would also count as one elsewhere, which cancels.
            After(shortDelay, ListenPointerClicked);
        }

        ScrollForChangeCard();
    }

    /// <summary>
    /// The position counts within the card's own kind: mushroom 7 at position 0 overwrites
    /// champignons[0] and leaves fruits[0] alone.
    /// </summary>
    private void ApplyDeckChange(int deckId, int id, int position, bool isMushroom)
    {
        ModelDecksJoueur.selection = deckId;
        ControllerExternalData.SendAction(
            new PHP_Menu_MajDeck { deck_selection = deckId, fruit_maj = id, type_fruit = GetCardKind(isMushroom), position_cible = position });

        var deck = ModelDecksJoueur.GetCurrentDeck();
        (isMushroom ? deck.champignons : deck.fruits)[position] = id;
        chosen = null;
        StopPlacingCard();
        ForceUpdateCartes();
    }

    private void StopPlacingCard()
    {
        // Comes before the check of pending, so that listening and scheduled calls end even if no
        // card waits.
        StopListenPointerClicked();
        if (pending is not var (_, isMushroom)) return;

        pending = null;
        MenuViewSprite.StartScroll();
        zoneDeck.SetCardChoiceMode(isMushroom, yes: false);
        ModeSelection.Active = false;
        collection.Active = true;
        StopDragCarteSelect();
    }

    private void ListenPointerClicked()
    {
        // ListeningPointerClick records that this page has registered the listener and changed the
        // shared IgnorePadding, so that StopListenPointerClicked undoes both just when there is
        // something to undo.
        ListeningPointerClick = MyClickRaycaster.IgnorePadding = true;
        MyClickRaycaster.OnClickAnywhere.AddListener(PointerClicked);
    }

    private void StopListenPointerClicked()
    {
        // A wait that ends within shortDelay has no listener yet; without this, it would be added
        // after the wait is over.
        Cancel(ListenPointerClicked);
        Cancel(DoPointerClicked);
        if (!ListeningPointerClick) return;

        ListeningPointerClick = MyClickRaycaster.IgnorePadding = false;
        MyClickRaycaster.OnClickAnywhere.RemoveListener(PointerClicked);
    }

    // The release that ends a drag is not a click.
    private void PointerClicked()
    {
        // The delay lets a clicked place take the card first: ApplyDeckChange then cancels the
        // scheduled call through StopPlacingCard.
        if (!isDragging) After(shortDelay, DoPointerClicked);
    }

    private void DoPointerClicked()
    {
        // Has to precede StopPlacingCard, which clears pending. OnPageQuit comes here directly,
        // and without a waiting card the selection is left as it is.
        if (pending is not null) zoneDeck.DeselectAutesCartes(null);
        StopPlacingCard();
    }
}
