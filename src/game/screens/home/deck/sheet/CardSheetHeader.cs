/*
 * Draws the top of a card's sheet: the card at the left, and beside it the rarity, the level and
 * either two number tiles or a description. ShowCard must come first, since it creates the Card
 * that ShowLevel initialises again. ShowLevel can then be repeated with other levels of the same
 * card, which is how the sheet previews the tournament's level. The tournament button reacts
 * through PressAndHold, which passes pointer down and up to the two callbacks.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The head of a card's sheet, in the colour of its rarity: the card, its level, its strength and its cost.</summary>
internal sealed class CardSheetHeader : Image
{
    public const float CardWidth = 260;

    /// <summary>
    /// The column takes what is left beside the card: the content width less 366.
    /// </summary>
    private const float left = 336, right = 30, columnWidth = Theme.ContentWidth - left - right, tileHeight = 172;

    private readonly Element conteneurCarte = new Element("place").CenteredOn(Align.Left, 168);
    private readonly Label rarityText = TextPresets.White(size: 44).OnOneLine(310).AlignedLeft().At(Align.TopLeft, left, -30);
    private readonly Label levelText = TextPresets.Brown(size: Theme.ButtonText).OnOneLine(210).AlignedRight().At(Align.TopRight, -right, -34);
    private readonly Label TextePercActu = TextPresets.Brown(size: Theme.TitleText).OnOneLine(280).At(Align.Center, 0, 2);
    private readonly Label TextePercNext = TextPresets.Gain(size: Theme.CaptionText).OnOneLine(280).At(Align.Bottom, 0, 18);
    private readonly Badge GouteNectar = new Badge(Icons.Nectar, 100).At(Align.Center, 0, -16);
    private readonly Label description = TextPresets.Brown().Within(columnWidth - 40, tileHeight - 28).At(Align.Center, 0, 2);
    private readonly Element GroupeNiv, GroupeDesc;

    /// <param name="press">Called when the button for the tournament's level goes down.</param>
    public CardSheetHeader(Action press, Action release) : base(Frames.CreamRow, "display")
    {
        Fill = Fill.Sliced;
        Size = new(Theme.ContentWidth, 436);
        // Relies on the badge having a child as soon as it is constructed.
        GouteNectar.Children[0].Y = -10;
        GroupeNiv = Arrange.Zone(columnWidth, tileHeight).At(Align.TopLeft, left, -108).With(
            CreateTile(Texts.Strength, 316).At(Align.Left).With(TextePercActu, TextePercNext),
            CreateTile(Texts.Nectar, columnWidth - 316 - Theme.Gap).At(Align.Right).With(GouteNectar));
        GroupeDesc = Frames.Row(columnWidth, tileHeight).At(Align.TopLeft, left, -108).With(description);

        // The button has no click action; the preview lasts from press to release.
        var tournamentButton = new Button(Texts.TournamentLevel, ButtonColor.Violet, width: columnWidth) { new PressAndHold(press, release) };
        this.With(
            Frames.Halo(400).CenteredOn(Align.Left, 180),
            conteneurCarte,
            rarityText,
            levelText,
            GroupeNiv,
            GroupeDesc,
            tournamentButton.CenteredOn(Align.BottomLeft, left + columnWidth / 2, 88));
    }

    /// <summary>
    /// Null until the first ShowCard, and replaced by each later one, so a reference kept from
    /// before points to a card no longer on the sheet.
    /// </summary>
    public CarteDeckFruit Card { get; private set; } = null!;

    /// <summary>What is the same at every level.</summary>
    public void ShowCard(ModelFruitJoueur card)
    {
        // Types not listed, COMMON among them, get the cream row.
        Source = card.typeCarte switch
        {
            TypeCarte.RARE => Frames.MyRow,
            TypeCarte.LEGENDARY => Frames.GoldRow,
            TypeCarte.CHAMPIGNON => "frames/row-mushroom",
            _ => Frames.CreamRow,
        };
        // The enum's numeric value is the index, so the table needs an entry for each type, in the
        // enum's order.
        rarityText.Text = ModelTexte.GetTexte(ModelTexte.FICHE_INFOS_FRUIT_RARETE_CARTE[(int)card.typeCarte]);

        // The mushrooms' own purple is too dark inside an outline.
        var color = card.isChampi() ? Palette.Caption : HelperImagesFruits.GetCouleurRarete(card.typeCarte);
        rarityText.Style = card.typeCarte == TypeCarte.COMMON ? TextPresets.OnCream : TextPresets.OnColor with { Color = color };
        // Both groups lie at the same spot, so exactly one of them may be active.
        GroupeDesc.Active = card.isChampi();
        GroupeNiv.Active = !card.isChampi();
        description.Text = card.description;
        // A card without modelFruit gives 0; for a mushroom the tile is hidden anyway.
        GouteNectar.Text = TextPresets.Number(card.modelFruit?.cout_nectar ?? 0);

        // Removes the previous card, which would otherwise stay under the new one.
        conteneurCarte.Clear();
        conteneurCarte.Add(Card = CarteDeckFruit.For(card, CardWidth));
    }

    public void ShowLevel(ModelFruitJoueur card, bool withGauge, bool withNext)
    {
        Card.Init(card, hideJauge: !withGauge, forceCarteCouleur: true);
        // The card here is only a picture, so clicks are turned off after each Init.
        Card.clickable = false;
        // The card sits 26 higher when its gauge is shown.
        conteneurCarte.Y = withGauge ? 30 : 4;
        levelText.Text = Texts.LevelX.With("niv", card.niv);
        TextePercActu.Text = $"{TextPresets.Number(CardUpgrade.GetPerc(card, card.niv))}%";
        // The percentage for niv + 1 is asked for only when withNext is true, so a caller at the
        // top level never requests one beyond it.
        TextePercNext.Text = withNext ? Texts.ThenPercent.With("perc", CardUpgrade.GetPerc(card, card.niv + 1)) : "";
    }

    private static Image CreateTile(string caption, float width) =>
        Frames.Row(width, tileHeight).With(TextPresets.Soft(caption).OnOneLine(width - 24).At(Align.Top, 0, -12));

    private sealed class PressAndHold(Action press, Action release) : Component
    {
        protected override void OnPointerDown() => press();

        protected override void OnPointerUp() => release();
    }
}
