/*
 * Builds the content of a card's sheet once and refills it for each card. Populate first stores
 * the card, its ownership and upgradableStatus, because the rows, the header and the buttons are
 * all derived from them; it must run before the rest is used. Holding the header's tournament
 * button calls ModeAmical and releasing it calls ModeNormal, which switch the header and the rows
 * between two levels. Closing, using and upgrading are left to the delegates given to the
 * constructor.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Deck;

/// <summary>What is read on a card's sheet: its showcase, its numbers or its description, and its buttons.</summary>
internal sealed class CardSheetContent : Element
{
    private const float width = Theme.ContentWidth, margin = 18, gap = 12, minWellHeight = 260;

    private readonly SheetFrame frame = new();
    private readonly CardSheetHeader header;
    private readonly Image well = Frames.CreamWell(width, 0);
    private readonly Grid container_infos_fruits = new Grid(2, gap).At(Align.Top, 0, -margin);
    private readonly Label TexteDescriptionDuFruit = TextPresets.Brown(size: Theme.ButtonText);
    private readonly Label txt_desc_champi = TextPresets.Brown().AsParagraph(width - 2 * margin);
    private readonly Label TexteXPSurUpgrade = TextPresets.Brown(size: Theme.NameText).OnOneLine(400);
    private readonly Element foot = Arrange.Zone(width, 88), InfoUpgrade;
    private readonly Row buttons = new(Theme.Gap);
    private readonly Button BoutonSwapDesc, BoutonUse;
    private List<ItemInfoFruit> infos_fruits = [];
    private ModelFruitJoueur carteActu = null!;
    private bool isMine;

    public CardSheetContent(Action close, Action use, Action upgrade) : base("card-frame")
    {
        header = new(ModeAmical, ModeNormal);
        BoutonSwapDesc = Button.Square("icons/flip", ButtonColor.Violet, SwapDesc, 88).CenteredOn(Align.Left, 44);
        BoutonUse = new(Texts.SheetUseButton, ButtonColor.Blue, use, 440, Theme.BigButtonHeight);
        BoutonUpgrade = new("", ButtonColor.Green, upgrade, 440, Theme.BigButtonHeight) { Name = "upgrade" };
        InfoUpgrade = new Column { TextPresets.Soft(Texts.YouEarn).OnOneLine(400), TexteXPSurUpgrade };
        frame.Body.Spacing = Theme.Gap;
        frame.Body.With(
            header,
            txt_desc_champi,
            well.With(container_infos_fruits, TexteDescriptionDuFruit),
            foot.With(BoutonSwapDesc, InfoUpgrade),
            buttons.With(BoutonUse, BoutonUpgrade));
        Add(frame.With(Button.ForClosing(close).CenteredOn(Align.TopRight, -30, -30)));
    }

    public Button BoutonUpgrade { get; }

    public CarteDeckFruit Card => header.Card;

    /// <summary>The card is the player's, and has the copies it needs; flowers do not count.</summary>
    public bool upgradableStatus { get; private set; }

    /// <summary>The rows that the next level changes.</summary>
    public IEnumerable<InfoFruit> Gains => infos_fruits.Select(item => item.InfoFruit).Where(info => info.IsUpgradable);

    public void Populate(ModelFruitJoueur card, bool isOwnCard)
    {
        var next = CardUpgrade.Of(card);
        var mushroom = card.isChampi();
        carteActu = card;
        // An undiscovered card counts as not owned, which hides both buttons and the gauge.
        isMine = isOwnCard && !card.a_decouvrir;
        upgradableStatus = isMine && card.carte > 0 && next.HasEnoughCopies;

        frame.Title = card.nom;
        header.ShowCard(card);
        TexteDescriptionDuFruit.Text = card.description;
        txt_desc_champi.Text = card.modelChampi?.paramPouvoir.description_champi ?? "";
        txt_desc_champi.Active = mushroom;
        // Needs upgradableStatus. ModeNormal comes after it because it also sets the mode of the
        // new rows.
        WriteRows();
        ModeNormal();

        BoutonUse.Active = isMine && !ModelDecksJoueur.IsInDeck(card);
        // Stays visible, but grey, on an owned card that lacks copies; it goes away only at the
        // top level or on a card that is not the player's.
        BoutonUpgrade.Active = isMine && !next.IsAtTop;
        BoutonUpgrade.Color = upgradableStatus ? ButtonColor.Green : ButtonColor.Grey;
        BoutonUpgrade.Text = next.ForButton(Texts.SheetUpgradeButton);
        BoutonUpgrade.Surface.Look.Grey = upgradableStatus ? 0 : 1;
        buttons.Active = BoutonUse.Active || BoutonUpgrade.Active;

        TexteXPSurUpgrade.Text = $"{Texts.XpGain.With("xp", next.Rule.xp)} {Icons.InText(Icons.Xp)}";
        // Keeps the gain in line with the upgrade button, which stands right of the middle by half
        // a button and half a gap when both are shown, and in the middle when alone.
        InfoUpgrade.X = BoutonUse.Active ? (BoutonUse.Width + Theme.Gap) / 2 : 0;
        InfoUpgrade.Active = upgradableStatus;
        BoutonSwapDesc.Active = !mushroom;
        foot.Active = InfoUpgrade.Active || BoutonSwapDesc.Active;
    }

    public void CloseInfobulles() => infos_fruits.ForEach(item => item.HideInfo());

    private void WriteRows()
    {
        var current = AtLevel(carteActu.niv);
        // Null when no upgrade is possible; the rows are then made from the current level only.
        var next = upgradableStatus ? AtLevel(carteActu.niv + 1) : null;
        var rows = current.modelChampi is { } mushroom
            ? HelperInfosFruits.GetInfosChampi(mushroom, next?.modelChampi)
            : HelperInfosFruits.GetInfosFruit(current.modelFruit!, next?.modelFruit);

        infos_fruits = [.. rows.Select(info => new ItemInfoFruit().Init(info))];
        container_infos_fruits.Clear();
        // One row takes the full width, two or more share two columns, and no rows still give a
        // valid count of 1.
        container_infos_fruits.With([.. infos_fruits]).Columns = Math.Clamp(rows.Length, 1, 2);
        container_infos_fruits.Active = true;
        // Measured once the grid is filled. A fruit's description replaces the rows in this well,
        // hence its minimum: a grid of 180 gives 216, raised to 260. A mushroom's text has its own
        // label.
        well.Height = Math.Max(container_infos_fruits.Height + 2 * margin, current.isChampi() ? 0 : minWellHeight);
        // Each new card starts with its numbers, even if the last one was left on its description.
        TexteDescriptionDuFruit.Within(width - 4 * margin, well.Height - 2 * margin).Active = false;
    }

    private void SwapDesc()
    {
        // The description takes the grid's old state before the grid is flipped, so exactly one of
        // them shows.
        TexteDescriptionDuFruit.Active = container_infos_fruits.Active;
        container_infos_fruits.Active = !TexteDescriptionDuFruit.Active;
    }

    private void ModeAmical()
    {
        // Without rows no card may have been set yet, and AtLevel reads carteActu.
        if (infos_fruits.Count == 0) return;

        header.ShowLevel(AtLevel(ParamsJeu.GetNivAmical()), withGauge: false, withNext: false);
        infos_fruits.ForEach(item => item.ModeAmical());
    }

    private void ModeNormal()
    {
        // Puts back the card's real level; the next percentage is left out from niv_max_fruit on.
        header.ShowLevel(carteActu, withGauge: isMine, withNext: carteActu.niv < ParamsJeu.niv_max_fruit);
        infos_fruits.ForEach(item => item.ModeNormal());
    }

    private ModelFruitJoueur AtLevel(int level) => FicheInfosFruit.CreateCard(carteActu.id, carteActu.isChampi(), level);
}
