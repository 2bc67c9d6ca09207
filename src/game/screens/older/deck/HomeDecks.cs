/*
 * Switches between the player's decks and shows the chosen one with its average cost. A tap on a
 * tab runs OnOngletSelected, which shows the deck and passes the choice on to the page, while
 * UpdateElements follows the selection already in the model. Either way ChangeOngletDeck sends the
 * old cards out and DeckIn fills and brings in the new ones a moment later. StartPlacingCard and
 * DeselectToutesLesCartes begin and end the exchange of a card.
 */
using System.Globalization;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Older;

/// <summary>The upper part of the older deck page: a tab for each deck, its cards, its cost, and the card that waits for a place.</summary>
public sealed class HomeDecks : Component<Element>
{
    private const float tabStep = 70 * Theme.Unit, edge = 50 * Theme.Unit, gap = 5 * Theme.Unit;

    private readonly HomeDeck decks_joueur;
    private readonly OngletDeckJoueur[] onglets_decks_joueur;
    private readonly Image Selector = Frames.Halo(190, Palette.GoldHalo).CenteredOn(Align.Right);
    private readonly Label cout_deck_elixir = TextPresets.White().OnOneLine(460);
    private readonly Image mode_change_carte = Frames.Panel(Theme.PageWidth, 450);
    private readonly CarteDeckFruit mode_change_carte_fruit, mode_change_carte_champi;
    /// <summary>
    /// 0 until a tab has been chosen; the ids of the tabs start at 1.
    /// </summary>
    private int _ongletSelect;

    public HomeDecks(PageHomeDeck page)
    {
        decks_joueur = new(page);
        mode_change_carte_fruit = new CarteDeckFruit { Page = page }.CenteredOn(Align.Center, 260, -10);
        mode_change_carte_champi = new CarteDeckChampi { Page = page }.CenteredOn(Align.Center, 260, -10);
        mode_change_carte.Active = false;
        var question = TextPresets.White(Texts.ExchangeWhichCard, Theme.SectionText).Within(500, 260).At(Align.Left, 70);
        mode_change_carte.With(question, mode_change_carte_fruit, mode_change_carte_champi);

        // One tab is made for each deck that the highest allowance of any level permits;
        // UpdateElements then hides those beyond the player's own level.
        var decks = ParamsJeu.liste_niveaux.Max(level => level.deck);
        onglets_decks_joueur =
            [.. Enumerable.Range(1, decks).Select(id => new OngletDeckJoueur(id, OnOngletSelected).CenteredOn(Align.Right))];
        var tabBar = Frames.Well(Theme.PageWidth, 108)
            .With(TextPresets.White(Texts.YourStrategy, Theme.SectionText).OnOneLine(400).AlignedLeft().At(Align.Left, 30, 2), Selector)
            .With(onglets_decks_joueur);
        new Element("decks")
            .With(tabBar.Below(118), cout_deck_elixir.Below(655, x: 260), decks_joueur.Below(152), mode_change_carte.Below(932))
            .Add(this);
    }

    private static int Selection => ModelDecksJoueur.selection;

    public void UpdateElements(bool changed)
    {
        var allowed = ParamsJeu.GetNiveauByNum(ModelJoueur.niveau).deck;
        foreach (var tab in onglets_decks_joueur) tab.Active = tab.ID <= allowed;
        // On the first update, a selection that matches no tab falls back to deck 1 and is
        // reported to the page. Otherwise the model's selection is just shown, and again only if
        // something changed, since each showing replays the animation.
        if (_ongletSelect == 0 && !onglets_decks_joueur.Any(tab => tab.ID == Selection)) OnOngletSelected(1);
        else if (changed || _ongletSelect == 0) ChangeOngletDeck(Selection);
        foreach (var card in decks_joueur.All) card.UpdateElements();
        ShowCost();
    }

    public void OnResolutionChanged()
    {
        // Places run from the right edge, so the shown tabs are taken from the last to the first.
        // With three tabs and the second chosen, tab 3 lies at -50 + 5 = -45, tab 2 at -120 and
        // tab 1 at -190 - 5 = -195, times Theme.Unit: the gap sets the neighbours apart from the
        // chosen one.
        foreach (var (i, tab) in onglets_decks_joueur.Where(tab => tab.Active).Reverse().Index())
        {
            tab.X = -edge - i * tabStep + Math.Sign(tab.ID - _ongletSelect) * gap;
            if (tab.ID == _ongletSelect) Tab.MoveSelector(Selector, tab.X);
        }

        decks_joueur.OnResolutionChange();
    }

    /// <summary>
    /// Refills the places at once, without touching the tabs or playing the animation.
    /// </summary>
    public void ForceUpdateDeck(int id_deck)
    {
        decks_joueur.ForceUpdateDeck(ModelDecksJoueur.GetDeckAt(id_deck));
        ShowCost();
    }

    /// <summary>Asks which card of the deck this one replaces: the places of its kind rock, and it is shown below them.</summary>
    public void StartPlacingCard(int id, bool isMushroom)
    {
        foreach (var place in decks_joueur.Places(isMushroom)) place.ModeChoisisMoi();
        mode_change_carte.Active = true;
        mode_change_carte_fruit.Active = !isMushroom;
        mode_change_carte_champi.Active = isMushroom;
        var card = isMushroom ? mode_change_carte_champi : mode_change_carte_fruit;
        // Position -1 is none of the deck's places: this card is still waiting for one.
        card.Init(ModelFruitsJoueur.GetCarteJoueur(id, isMushroom), position: -1, changeCarte: true);
        card.ForceAfficheNom();
    }

    public void DeselectToutesLesCartes()
    {
        foreach (var card in decks_joueur.All) card.ModeDeselect();
        // The panel belongs to the exchange, so clearing the selection also ends the question.
        mode_change_carte.Active = false;
    }

    public void OnPageQuit() => decks_joueur.Out();

    public CarteDeckFruit? GetCarte(int id, bool isChampi) => decks_joueur.Places(isChampi).FirstOrDefault(card => card.ID == id);

    private void OnOngletSelected(int id)
    {
        ChangeOngletDeck(id);
        // Must come before ShowCost, which reads the cost from the model and takes no id. It also
        // precedes the delayed DeckIn, which asks the model for the current deck.
        PageHomeDeck.ChangerDeck(id);
        ShowCost();
    }

    private void ChangeOngletDeck(int id)
    {
        // Set first, because OnResolutionChanged reads it to place the tabs and the selector.
        _ongletSelect = id;
        OnResolutionChanged();
        foreach (var tab in onglets_decks_joueur) tab.Choose(tab.ID == id);
        decks_joueur.Out();
        // The delay lets the old cards start leaving before their content is replaced. Cancelling
        // the pending call keeps quick taps on several tabs from bringing the deck in more than
        // once.
        Cancel(DeckIn);
        After(0.1f, DeckIn);
    }

    private void DeckIn()
    {
        decks_joueur.ForceUpdateDeck(ModelDecksJoueur.GetCurrentDeck());
        decks_joueur.In();
    }

    private void ShowCost() =>
        cout_deck_elixir.Text = Texts.AverageNectar.With("cout", ModelDecksJoueur.GetCoutElixir().ToString("N1", CultureInfo.CurrentCulture));
}
