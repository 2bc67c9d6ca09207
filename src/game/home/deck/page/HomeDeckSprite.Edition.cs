/*
 * Puts a card into the current deck, by click or by drag. Proposer fills a free place at once;
 * with none, it keeps the card in enAttente and opens the choice of the card to replace. The
 * choice ends in ValideChangementDeck when a place is picked, or in DoPointerClicked when the
 * player clicks elsewhere, and both close it through FinirLeChoix. During a drag, CarteDeckOver
 * and CarteDeckOut track the place under the card, and CarteSelectUp hands it on as if it had been
 * selected.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Deck;

// Changing the deck. Each change is made here as soon as it is sent: nothing waits for the answer, and nothing is taken back.
public sealed partial class HomeDeckSprite
{
    private const float unInstant = 0.1f;

    /// <summary>
    /// The card that waits for a place. Non-null means that a choice is open; scrolling stays
    /// blocked from Proposer until FinirLeChoix clears it.
    /// </summary>
    private (int Id, bool IsChampi)? enAttente;
    private CarteDeck? CarteDeckOverActu;
    private bool glisse, ListeningPointerClick;

    /// <summary>The card that waits is being dragged.</summary>
    public static bool ModeDragSelection => Instance is { glisse: true };

    /// <summary>A card waits for its place.</summary>
    public static bool IsModeSwitchActive() => Instance?.enAttente is not null;

    /// <summary>Into a free place, or else the player is asked which card it replaces.</summary>
    public static void ModeChoisisUneCarteFruitAMettreDansLeDeck(int id_fruit) => Instance?.Proposer(id_fruit, isChampi: false, drag: false);

    /// <inheritdoc cref="ModeChoisisUneCarteFruitAMettreDansLeDeck"/>
    public static void ModeChoisisUneCarteChampiAMettreDansLeDeck(int id_champi) =>
        Instance?.Proposer(id_champi, isChampi: true, drag: false);

    public static void ModeChoisisUneCarteFruitAMettreDansLeDeck_Drag(CarteDeck carte) =>
        Instance?.Proposer(carte.modelCarte!.id, isChampi: false, drag: true);

    public static void ModeChoisisUneCarteChampiAMettreDansLeDeck_Drag(CarteDeck carte) =>
        Instance?.Proposer(carte.modelCarte!.id, isChampi: true, drag: true);

    public static void CarteSelectDrag() => Instance?.glisse = true;

    public static void CarteDeckOver(CarteDeck carte)
    {
        if (Instance is not { glisse: true } deck) return;

        if (deck.CarteDeckOverActu != carte) deck.CarteDeckOverActu?.DeZoom();
        deck.CarteDeckOverActu = carte;
        carte.Zoom();
    }

    /// <summary>
    /// Ignored unless the card is still the one marked. If the pointer enters B before it is
    /// reported as leaving A, the mark is already on B, and the late call for A must not erase it.
    /// </summary>
    public static void CarteDeckOut(CarteDeck carte)
    {
        if (Instance is not { glisse: true } deck || deck.CarteDeckOverActu != carte) return;

        carte.DeZoom();
        deck.CarteDeckOverActu = null;
    }

    /// <summary>The dragged card is let go: on a place it takes it; anywhere else the question stays.</summary>
    public static void CarteSelectUp()
    {
        // Read before the drag is stopped, because StopDragCarteSelect clears it. OnSelectCarte
        // then leads to ConfirmerSelection, which makes the exchange only for a deck place of the
        // same kind.
        var place = Instance?.CarteDeckOverActu;
        StopDragCarteSelect();
        if (place is not null) OnSelectCarte(place);
    }

    public static void StopDragCarteSelect()
    {
        if (Instance is not { glisse: true } deck) return;

        deck.glisse = false;
        deck.CarteDeckOverActu?.DeZoom();
        deck.CarteDeckOverActu = null;
        deck.carteSelection.StopDrag();
    }

    private static string Genre(bool isChampi) => isChampi ? "champignon" : "fruit";

    private void OnOngletSelected(int id)
    {
        ongletsDeck.SelectOnglet(id);
        zoneDeck.ChangeDeck(id, force: false);
        ChangerDeck(id);
    }

    private void ChangerDeck(int id_deck)
    {
        // Choosing the deck that is already selected sends no request and redraws no cards.
        if (id_deck == ModelDecksJoueur.selection) return;

        ModelDecksJoueur.selection = id_deck;
        ControllerExternalData.SendAction(new PHP_Menu_MajDeck { deck_selection = id_deck });
        ForceUpdateCartes();
    }

    private void Proposer(int id, bool isChampi, bool drag)
    {
        // Closes a choice that is still open, so that its listener, blocked scroll and highlighted
        // places don't overlap with the new one.
        FinirLeChoix();
        carte_fiche_actu = choisie = null;
        var deck = ModelDecksJoueur.GetCurrentDeck();
        var libre = isChampi ? deck.GetPlaceDispoChampi() : deck.GetPlaceDispoFruit();
        if (libre >= 0) ValideChangementDeck(deck.num, id, libre, isChampi);
        else
        {
            enAttente = (id, isChampi);
            MenuViewSprite.StopScroll();
            zoneDeck.ModeChoisirCarte(isChampi, oui: true);
            carteSelection.Init(id, isChampi);
            // A click hides the collection and puts the question in its place. A drag does the
            // reverse: the collection stays and the question is hidden, which the dragged card
            // survives because its parent during a drag is Zone and not ModeSelection.
            ModeSelection.Active = !drag;
            collection.Active = drag;
            if (drag) carteSelection.StartDrag();

            // Not in this frame: the click that has asked would also count as one elsewhere, which cancels.
            After(unInstant, ListenPointerClicked);
        }

        ScrollForChangeCard();
    }

    private void ValideChangementDeck(int id_deck, int id, int position, bool isChampi)
    {
        // Selected first, because GetCurrentDeck below has to return the deck that the request
        // names.
        ModelDecksJoueur.selection = id_deck;
        ControllerExternalData.SendAction(
            new PHP_Menu_MajDeck { deck_selection = id_deck, fruit_maj = id, type_fruit = Genre(isChampi), position_cible = position });

        var deck = ModelDecksJoueur.GetCurrentDeck();
        (isChampi ? deck.champignons : deck.fruits)[position] = id;
        choisie = null;
        FinirLeChoix();
        ForceUpdateCartes();
    }

    private void FinirLeChoix()
    {
        // Comes before the early return: it also cancels a delayed ListenPointerClicked or
        // DoPointerClicked, which would otherwise act on a later choice.
        StopListenPointerClicked();
        if (enAttente is not var (_, isChampi)) return;

        enAttente = null;
        MenuViewSprite.StartScroll();
        zoneDeck.ModeChoisirCarte(isChampi, oui: false);
        ModeSelection.Active = false;
        collection.Active = true;
        StopDragCarteSelect();
    }

    private void ListenPointerClicked()
    {
        // IgnorePadding is shared by the whole raycaster, so it is set and reset together with the
        // listener; ListeningPointerClick tells whether there is anything to undo.
        ListeningPointerClick = MyClickRaycaster.IgnorePadding = true;
        MyClickRaycaster.OnClickAnywhere.AddListener(PointerClicked);
    }

    private void StopListenPointerClicked()
    {
        Cancel(ListenPointerClicked);
        Cancel(DoPointerClicked);
        if (!ListeningPointerClick) return;

        ListeningPointerClick = MyClickRaycaster.IgnorePadding = false;
        MyClickRaycaster.OnClickAnywhere.RemoveListener(PointerClicked);
    }

    // The release that ends a drag is not a click.
    private void PointerClicked()
    {
        // The same click may be the one that picks a place. The delay lets that selection go
        // first, and its FinirLeChoix cancels this call; run at once, it would clear enAttente and
        // the exchange would be lost.
        if (!glisse) After(unInstant, DoPointerClicked);
    }

    private void DoPointerClicked()
    {
        if (enAttente is not null) zoneDeck.DeselectAutesCartes(null);
        FinirLeChoix();
    }
}
