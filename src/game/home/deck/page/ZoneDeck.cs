/*
 * Shows one deck in fixed places that are created once, in the constructor; later calls change
 * only their cards, position or scale. OnResolutionChanged stores the page layout, which also
 * decides how MajTextes formats the cost. ChangeDeck remembers the number on display and ignores a
 * repeat unless forced, while ForceMajDeck and MajCarte refresh cards without the drop. During the
 * lessons there are no mushroom places, and the cost and training elements stay out of the tree.
 */
using System.Globalization;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The chosen deck: eight fighters, two mushrooms, their mean cost, and the way to a training match.</summary>
public sealed class ZoneDeck : Element
{
    private const float unite = Theme.UniteMonde;

    private readonly CarteInDeck[] cartes_fruit, cartes_champi;
    private readonly Image fondChampis = Cadres.Creux(0, 0), fondElixir = Cadres.Creux(0, 0), fondTrain = Cadres.Creux(250, 220);
    private readonly Label texteCoutNectar = Typo.Lilas();
    private readonly Label texteTraining = Typo.Lilas(Textes.MatchDEntrainement).SurUneLigne(226);
    private readonly Bouton boutonTraining = Bouton.Carre("icones/entrainement", Teinte.Bleu, ControllerMenuSprite.LaunchJeuOffline, 136);
    private ResizeZoneDeck page;
    /// <summary>
    /// Starts at -1, which ChangeDeck replaces in its argument before comparing, so the first deck
    /// is not taken for a repeat.
    /// </summary>
    private int currentDeck = -1;

    public ZoneDeck(bool isModeTuto) : base("deck")
    {
        if (!isModeTuto) this.Avec(fondChampis, fondElixir.Avec(texteCoutNectar), fondTrain, new Element("train") { boutonTraining, texteTraining });
        cartes_fruit = Places(8, isChampi: false);
        cartes_champi = Places(isModeTuto ? 0 : 2, isChampi: true);
    }

    private IEnumerable<CarteDeck> Cartes => cartes_fruit.Concat(cartes_champi).Select(place => place.carteDeck);

    public void OnResolutionChanged(ResizeZoneDeck mise, float largeur)
    {
        page = mise;
        foreach (var place in cartes_fruit) Poser(place, page.Fruit(place.Position), page.EchelleDesFruits);
        foreach (var place in cartes_champi) Poser(place, page.Champi(place.Position), page.EchelleDesChampis);

        var large = page.IsModelarge;
        var pied = page.Pied * unite;
        // The distance from the centre to each side panel, with the width capped for broad
        // screens. A width of 1000 below the cap and a panel 250 wide give 500 - 125 = 375, so the
        // panel's outer edge meets the screen's.
        var cote = Math.Min(largeur, Theme.LargeurPage + 40) / 2 - fondTrain.Width / 2;
        // The frame is centred between the two mushroom places, then lowered by 20. On the large
        // layout they stand one above the other, so it is tall; otherwise they are side by side
        // and it is wide.
        fondChampis.De(large ? 200 : 480, large ? 528 : 324).Position = (page.Champi(0) + page.Champi(1)) / 2 * unite - new Vector2(0, 20);
        fondElixir.De(large ? largeur : fondTrain.Width, large ? 120 : fondTrain.Height).Position = new(large ? 0 : -cote, pied);
        fondTrain.Active = !large;
        fondTrain.Position = new(cote, pied);
        // During the lessons the button was never put into its parent, so Parent is null and both
        // assignments are skipped.
        boutonTraining.Parent?.Position = new(large ? largeur / 2 - 76 : cote, pied);
        boutonTraining.Parent?.Scale = new(large ? 0.74f : 1);

        // Under the button, or before it where that row is low.
        boutonTraining.Y = large ? 0 : 22;
        texteTraining.Position = large ? new(-210, 0) : new(0, -78);
        texteTraining.Alignment = large ? Align.Right : Align.Center;
        texteCoutNectar.FontSize = large ? Theme.TexteNom : Theme.TexteLegende;
        texteCoutNectar.Dans(fondElixir.Width - (large ? 64 : 24), fondElixir.Height - 20).Alignment = large ? Align.Left : Align.Center;
        // The size tags in the cost text depend on the layout, so the text has to be written again
        // after page changes.
        MajTextes();

        static void Poser(CarteInDeck place, Vector2 ou, float echelle)
        {
            place.carteDeck.SetPosition(ou.X * unite, ou.Y * unite, anim: false);
            place.carteDeck.Scale = new(echelle);
        }
    }

    /// <summary>The cards of that deck drop in.</summary>
    /// <param name="id">-1 for the chosen one.</param>
    public void ChangeDeck(int id, bool force)
    {
        // Resolved before the comparison, so that -1 is recognised as a repeat when the chosen
        // deck is already on display.
        if (id == -1) id = ModelDecksJoueur.GetCurrentDeck().num;
        if (id == currentDeck && !force) return;

        currentDeck = id;
        Montrer(ModelDecksJoueur.GetDeckAt(id), anim: true);
    }

    public void ForceMajDeck() => Montrer(ModelDecksJoueur.GetCurrentDeck(), anim: false);

    /// <returns>False if no place holds that card.</returns>
    public bool MajCarte(int IDcarte, bool isChampi)
    {
        // A place without a card has a null model, whose id equals no number, so empty places are
        // passed over.
        var place = Array.Find(isChampi ? cartes_champi : cartes_fruit, place => place.carteDeck.modelCarte?.id == IDcarte);
        place?.ChangeCarte(IDcarte, anim: false);
        return place is not null;
    }

    public void MajTextes()
    {
        // One decimal, with the separator of the player's culture: 3.5 reads "3.5" or "3,5".
        var cout = Typo.Colorer(ModelDecksJoueur.GetCoutElixir().ToString("N1", CultureInfo.CurrentCulture), Ui.Palette.Blanc);
        var nectar = $"{Icones.DansLeTexte(Icones.Nectar)} {cout}";
        // The large layout has a low row, so the cost follows its caption on the same line;
        // elsewhere it goes below, at twice the size.
        texteCoutNectar.Text =
            Textes.NectarMoyen.Avec("cout", page.IsModelarge ? $"<size=125%>{nectar}</size>" : $"<br><size=200%>{nectar}</size>");
    }

    public void OutNow()
    {
        foreach (var place in cartes_fruit.Concat(cartes_champi)) place.Hide();
    }

    public void DeselectAutesCartes(CarteDeck? carteSelect)
    {
        foreach (var carte in Cartes.Where(carte => carte != carteSelect)) carte.Deselect();
    }

    /// <summary>The places of that kind rock and glow, or stop.</summary>
    public void ModeChoisirCarte(bool isChampi, bool oui)
    {
        foreach (var place in isChampi ? cartes_champi : cartes_fruit)
        {
            if (oui) place.carteDeck.ModeSelectionCarteDeck();
            else place.carteDeck.StopModeSelectionCarteDeck();
        }
    }

    /// <summary>Fighters before mushrooms; null if none can grow.</summary>
    public CarteDeck? SelectFisrtUpgradableInDeck()
    {
        var carte = Cartes.FirstOrDefault(carte => carte.IsUpgradable());
        carte?.SelectForUpgrade();
        return carte;
    }

    private CarteInDeck[] Places(int nombre, bool isChampi) =>
    [
        .. Enumerable.Range(0, nombre).Select(i =>
        {
            var carte = new CarteDeck { Name = $"CarteDeck{(isChampi ? "Champi" : "Fruit")}{Typo.Nombre(i + 1)}" };
            // Invisible from the start, because a place has nothing to show until it is given a
            // card.
            carte.Look.Alpha = 0;
            Add(carte);
            return carte.With(new CarteInDeck(i, isChampi));
        }),
    ];

    private void Montrer(ModelDeck deck, bool anim)
    {
        // A deck with fewer cards than places yields the default value for the missing positions.
        // ChangeCarte is called for them too, so each place hears of the new deck.
        foreach (var place in cartes_fruit) place.ChangeCarte(deck.fruits.ElementAtOrDefault(place.Position), anim);
        foreach (var place in cartes_champi) place.ChangeCarte(deck.champignons.ElementAtOrDefault(place.Position), anim);
        MajTextes();
    }
}
