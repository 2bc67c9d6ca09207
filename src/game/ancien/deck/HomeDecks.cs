/*
 * Joins the deck tabs, the ten places, the cost line and the panel for a card awaiting its place.
 * UpdateElements picks the tabs the player's level allows and makes sure one is selected. Both a
 * click and a refresh go through ChangeOngletDeck, which moves the tabs, sends the cards out and
 * brings the chosen deck in a little later. Only OnOngletSelected also tells the page that the
 * deck has changed.
 */
using System.Globalization;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Ancien;

/// <summary>The upper part of the older deck page: a tab for each deck, its cards, its cost, and the card that waits for a place.</summary>
public sealed class HomeDecks : Component<Element>
{
    private const float pasDesOnglets = 70 * Theme.Unite, bord = 50 * Theme.Unite, ecart = 5 * Theme.Unite;

    private readonly HomeDeck decks_joueur;
    private readonly OngletDeckJoueur[] onglets_decks_joueur;
    private readonly Image Selector = Cadres.Halo(190, Palette.HaloOr).CentreSur(Align.Right);
    private readonly Label cout_deck_elixir = Typo.Blanc().SurUneLigne(460);
    private readonly Image mode_change_carte = Cadres.Panneau(Theme.LargeurPage, 450);
    private readonly CarteDeckFruit mode_change_carte_fruit, mode_change_carte_champi;
    /// <summary>
    /// Zero until a tab has been selected; deck tabs count from 1.
    /// </summary>
    private int _ongletSelect;

    public HomeDecks(PageHomeDeck page)
    {
        decks_joueur = new(page);
        // Both waiting cards share one spot, so only one may be active at a time.
        mode_change_carte_fruit = new CarteDeckFruit { Page = page }.CentreSur(Align.Center, 260, -10);
        mode_change_carte_champi = new CarteDeckChampi { Page = page }.CentreSur(Align.Center, 260, -10);
        mode_change_carte.Active = false;
        var question = Typo.Blanc(Textes.EchangerQuelleCarte, Theme.TexteSection).Dans(500, 260).A(Align.Left, 70);
        mode_change_carte.Avec(question, mode_change_carte_fruit, mode_change_carte_champi);

        // Tabs are made for the highest deck count of any level, so a level-up only has to
        // activate one more.
        var decks = ParamsJeu.liste_niveaux.Max(niveau => niveau.deck);
        onglets_decks_joueur =
            [.. Enumerable.Range(1, decks).Select(id => new OngletDeckJoueur(id, OnOngletSelected).CentreSur(Align.Right))];
        var conteneur_onglets = Cadres.Creux(Theme.LargeurPage, 108)
            .Avec(Typo.Blanc(Textes.TaStrategie, Theme.TexteSection).SurUneLigne(400).AGauche().A(Align.Left, 30, 2), Selector)
            .Avec(onglets_decks_joueur);
        // The component makes its own element and attaches itself to it once the children are in.
        new Element("decks")
            .Avec(conteneur_onglets.Sous(118), cout_deck_elixir.Sous(655, x: 260), decks_joueur.Sous(152), mode_change_carte.Sous(932))
            .Add(this);
    }

    private static int Selection => ModelDecksJoueur.selection;

    public void UpdateElements(bool changed)
    {
        var permis = ParamsJeu.GetNiveauByNum(ModelJoueur.niveau).deck;
        foreach (var onglet in onglets_decks_joueur) onglet.Active = onglet.ID <= permis;
        // On the first pass, a selection without a tab falls back to deck 1 and is reported to the
        // page. Otherwise the deck is replayed on the first pass or when changed is true, and left
        // alone on a plain refresh.
        if (_ongletSelect == 0 && !onglets_decks_joueur.Any(onglet => onglet.ID == Selection)) OnOngletSelected(1);
        else if (changed || _ongletSelect == 0) ChangeOngletDeck(Selection);
        foreach (var carte in decks_joueur.Toutes) carte.UpdateElements();
        EcrireLeCout();
    }

    public void OnResolutionChanged()
    {
        // Reversed, so the highest active deck stands at the right edge and hidden tabs leave no
        // hole.
        foreach (var (i, onglet) in onglets_decks_joueur.Where(onglet => onglet.Active).Reverse().Index())
        {
            // The sign opens an extra gap on both sides of the selected tab. With three tabs and
            // the second selected, tabs 3, 2 and 1 stand at -45, -120 and -195 times Theme.Unite.
            onglet.X = -bord - i * pasDesOnglets + Math.Sign(onglet.ID - _ongletSelect) * ecart;
            if (onglet.ID == _ongletSelect) Onglet.Suivre(Selector, onglet.X);
        }

        decks_joueur.OnResolutionChange();
    }

    public void ForceUpdateDeck(int id_deck)
    {
        decks_joueur.ForceUpdateDeck(ModelDecksJoueur.GetDeckAt(id_deck));
        EcrireLeCout();
    }

    /// <summary>The places of its kind rock, and the card is shown below them.</summary>
    public void ModeChoisisUneCarteAMettreDansLeDeck(int id, bool isChampi)
    {
        foreach (var place in decks_joueur.Places(isChampi)) place.ModeChoisisMoi();
        mode_change_carte.Active = true;
        mode_change_carte_fruit.Active = !isChampi;
        mode_change_carte_champi.Active = isChampi;
        var carte = isChampi ? mode_change_carte_champi : mode_change_carte_fruit;
        // Position -1 lies outside the places, which count from 0: this card is not in the deck
        // yet.
        carte.Init(ModelFruitsJoueur.GetCarteJoueur(id, isChampi), position: -1, changeCarte: true);
        carte.ForceAfficheNom();
    }

    public void DeselectToutesLesCartes()
    {
        foreach (var carte in decks_joueur.Toutes) carte.ModeDeselect();
        mode_change_carte.Active = false;
    }

    public void OnPageQuit() => decks_joueur.Out();

    /// <summary>
    /// Null when the deck does not hold the card.
    /// </summary>
    public CarteDeckFruit? GetCarte(int id, bool isChampi) => decks_joueur.Places(isChampi).FirstOrDefault(carte => carte.ID == id);

    private void OnOngletSelected(int id)
    {
        ChangeOngletDeck(id);
        PageHomeDeck.ChangerDeck(id);
        EcrireLeCout();
    }

    private void ChangeOngletDeck(int id)
    {
        // Set before OnResolutionChanged, which places the tabs and the selector by it.
        _ongletSelect = id;
        OnResolutionChanged();
        foreach (var onglet in onglets_decks_joueur) onglet.Choisir(onglet.ID == id);
        decks_joueur.Out();
        // Drops an entry still waiting, so quick clicks through the tabs bring in one deck, 0.1
        // after the last click.
        Cancel(DeckIn);
        After(0.1f, DeckIn);
    }

    private void DeckIn()
    {
        // The current deck is read when the delay ends, not when the tab is clicked, because
        // OnOngletSelected calls ChangerDeck only after ChangeOngletDeck.
        decks_joueur.ForceUpdateDeck(ModelDecksJoueur.GetCurrentDeck());
        decks_joueur.In();
    }

    /// <summary>
    /// One decimal in the player's culture: 3.5 reads "3.5" in English and "3,5" in French.
    /// </summary>
    private void EcrireLeCout() =>
        cout_deck_elixir.Text = Textes.NectarMoyen.Avec("cout", ModelDecksJoueur.GetCoutElixir().ToString("N1", CultureInfo.CurrentCulture));
}
