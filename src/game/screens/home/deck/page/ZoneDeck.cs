/*
 * Shows the chosen deck in fixed places, with its mean nectar cost and a training button.
 * OnResolutionChanged places and scales everything from a ResizeZoneDeck, and keeps that layout
 * because the cost text depends on it too. ChangeDeck and ForceMajDeck fill the places through
 * Show, while MajCarte refreshes a single place. currentDeck holds the last number that ChangeDeck
 * showed, so that a repeated request does not replay the drop.
 */
using System.Globalization;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>The chosen deck: eight fighters, two mushrooms, their mean cost, and the way to a training match.</summary>
public sealed class ZoneDeck : Element
{
    private const float unit = Theme.WorldUnit;

    private readonly CarteInDeck[] cartes_fruit, cartes_champi;
    private readonly Image mushroomBackground = Frames.Well(0, 0), nectarBackground = Frames.Well(0, 0), trainingBackground = Frames.Well(250, 220);
    private readonly Label texteCoutNectar = TextPresets.Lilac();
    private readonly Label trainingText = TextPresets.Lilac(Texts.TrainingMatch).OnOneLine(226);
    private readonly Button boutonTraining = Button.Square("icons/training", ButtonColor.Blue, ControllerMenuSprite.LaunchJeuOffline, 136);
    private ResizeZoneDeck page;
    /// <summary>
    /// No deck shown yet. ChangeDeck turns -1 into a real number before comparing, so the first
    /// call goes through.
    /// </summary>
    private int currentDeck = -1;

    public ZoneDeck(bool isModeTuto) : base("deck")
    {
        // In the tutorial these elements exist but are not added, so the layout code may still set
        // them.
        if (!isModeTuto)
        {
            this.With(
                mushroomBackground, nectarBackground.With(texteCoutNectar), trainingBackground,
                new Element("training-corner") { boutonTraining, trainingText });
        }

        cartes_fruit = CreatePlaces(8, isMushroom: false);
        // With no places in the tutorial, every loop over the mushrooms simply does nothing.
        cartes_champi = CreatePlaces(isModeTuto ? 0 : 2, isMushroom: true);
    }

    private IEnumerable<CarteDeck> Cards => cartes_fruit.Concat(cartes_champi).Select(place => place.carteDeck);

    public void OnResolutionChanged(ResizeZoneDeck layout, float width)
    {
        page = layout;
        foreach (var place in cartes_fruit) Put(place, page.Fruit(place.Position), page.FruitScale);
        foreach (var place in cartes_champi) Put(place, page.Mushroom(place.Position), page.MushroomScale);

        var isLarge = page.IsModelarge;
        var foot = page.Footer * unit;
        // Puts the outer edge of the training box on the edge of the usable width, which is capped
        // at PageWidth + 40. A width of 1000 below that cap gives 500 - 125 = 375.
        var side = Math.Min(width, Theme.PageWidth + 40) / 2 - trainingBackground.Width / 2;
        // Centred between the two mushroom places and lowered by 20: a tall column on a large
        // device, where they are stacked, and a wide row elsewhere.
        mushroomBackground.OfSize(isLarge ? 200 : 480, isLarge ? 528 : 324).Position = (page.Mushroom(0) + page.Mushroom(1)) / 2 * unit - new Vector2(0, 20);
        // A strip across the full width on a large device; elsewhere a box that mirrors the
        // training box on the left.
        nectarBackground.OfSize(isLarge ? width : trainingBackground.Width, isLarge ? 120 : trainingBackground.Height)
            .Position = new(isLarge ? 0 : -side, foot);
        trainingBackground.Active = !isLarge;
        trainingBackground.Position = new(side, foot);
        // The parent is the corner that holds button and caption, so both move and scale together.
        // In the tutorial there is none and the assignments are skipped.
        boutonTraining.Parent?.Position = new(isLarge ? width / 2 - 76 : side, foot);
        boutonTraining.Parent?.Scale = new(isLarge ? 0.74f : 1);

        // Under the button, or before it where that row is low.
        boutonTraining.Y = isLarge ? 0 : 22;
        trainingText.Position = isLarge ? new(-210, 0) : new(0, -78);
        trainingText.Alignment = isLarge ? Align.Right : Align.Center;
        texteCoutNectar.FontSize = isLarge ? Theme.NameText : Theme.CaptionText;
        // Uses the size that the background has just received, so it must come after OfSize: 250 -
        // 24 leaves 226 on a small screen.
        texteCoutNectar.Within(nectarBackground.Width - (isLarge ? 64 : 24), nectarBackground.Height - 20)
            .Alignment = isLarge ? Align.Left : Align.Center;
        // The markup of the cost differs between the two layouts, so it is written again once page
        // is set.
        MajTextes();

        static void Put(CarteInDeck place, Vector2 at, float scale)
        {
            place.carteDeck.SetPosition(at.X * unit, at.Y * unit, anim: false);
            place.carteDeck.Scale = new(scale);
        }
    }

    /// <summary>The cards of that deck drop in.</summary>
    /// <param name="id">-1 for the chosen one.</param>
    public void ChangeDeck(int id, bool force)
    {
        // Resolved before the comparison, so that asking for the chosen deck while it is shown
        // does nothing unless forced.
        if (id == -1) id = ModelDecksJoueur.GetCurrentDeck().num;
        if (id == currentDeck && !force) return;

        currentDeck = id;
        Show(ModelDecksJoueur.GetDeckAt(id), anim: true);
    }

    /// <summary>
    /// Refills the places without the drop, and leaves currentDeck as it was.
    /// </summary>
    public void ForceMajDeck() => Show(ModelDecksJoueur.GetCurrentDeck(), anim: false);

    /// <returns>False if no place holds that card.</returns>
    public bool MajCarte(int IDcarte, bool isChampi)
    {
        // An empty place has no model, and its null id matches no card.
        var place = Array.Find(isChampi ? cartes_champi : cartes_fruit, place => place.carteDeck.modelCarte?.id == IDcarte);
        place?.ChangeCarte(IDcarte, anim: false);
        return place is not null;
    }

    public void MajTextes()
    {
        var cost = TextPresets.Colorize(ModelDecksJoueur.GetCoutElixir().ToString("N1", CultureInfo.CurrentCulture), Ui.Palette.White);
        var nectar = $"{Icons.InText(Icons.Nectar)} {cost}";
        texteCoutNectar.Text =
            Texts.AverageNectar.With("cout", page.IsModelarge ? $"<size=125%>{nectar}</size>" : $"<br><size=200%>{nectar}</size>");
    }

    public void OutNow()
    {
        foreach (var place in cartes_fruit.Concat(cartes_champi)) place.Hide();
    }

    public void DeselectAutesCartes(CarteDeck? carteSelect)
    {
        foreach (var card in Cards.Where(card => card != carteSelect)) card.Deselect();
    }

    /// <summary>The places of that kind rock and glow, or stop.</summary>
    public void SetCardChoiceMode(bool isMushroom, bool yes)
    {
        foreach (var place in isMushroom ? cartes_champi : cartes_fruit)
        {
            if (yes) place.carteDeck.ModeSelectionCarteDeck();
            else place.carteDeck.StopModeSelectionCarteDeck();
        }
    }

    /// <summary>Opens the first card that can be upgraded, fighters before mushrooms; null if there is none.</summary>
    public CarteDeck? SelectFisrtUpgradableInDeck()
    {
        var card = Cards.FirstOrDefault(card => card.IsUpgradable());
        card?.SelectForUpgrade();
        return card;
    }

    private CarteInDeck[] CreatePlaces(int count, bool isMushroom) =>
    [
        .. Enumerable.Range(0, count).Select(i =>
        {
            var card = new CarteDeck { Name = $"CarteDeck{(isMushroom ? "Champi" : "Fruit")}{TextPresets.Number(i + 1)}" };
            card.Look.Alpha = 0;
            Add(card);
            return card.Attach(new CarteInDeck(i, isMushroom));
        }),
    ];

    private void Show(ModelDeck deck, bool anim)
    {
        // A deck with fewer cards than places yields the default value for the rest: with 6
        // fruits, places 6 and 7 get no card.
        foreach (var place in cartes_fruit) place.ChangeCarte(deck.fruits.ElementAtOrDefault(place.Position), anim);
        foreach (var place in cartes_champi) place.ChangeCarte(deck.champignons.ElementAtOrDefault(place.Position), anim);
        MajTextes();
    }
}
