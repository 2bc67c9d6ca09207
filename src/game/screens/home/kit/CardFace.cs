using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// A card as every screen shows it. Its rectangle is the card alone: the cost reaches over its corner, the gauge hangs below it.
/// </summary>
public sealed class CardFace : Element
{
    /// <summary>What the gauge needs below a card of the deck's width.</summary>
    public const float GaugeSpace = 54;

    private const float designWidth = Theme.DeckCardWidth, designHeight = designWidth * 14 / 11, edge = 14, bannerHeight = 50;

    private readonly Element drawing = Arrange.Zone(designWidth, designHeight);
    private readonly Image background = new Image("ui/card-empty").OfSize(designWidth, designHeight);
    private readonly Image portrait = new() { KeepsShape = true };
    private readonly Image border = new Image("frames/border-legendary") { TakesInput = false }
        .OfSize(designWidth * 240 / 220, designHeight * 300 / 280);
    private readonly Image banner = new Image("frames/banner").OfSize(designWidth - 2 * edge + 4, bannerHeight).At(Align.Bottom, 0, edge - 3);
    private readonly Label caption = TextPresets.White();
    private readonly Badge cost = new Badge(Icons.Nectar, 80).CenteredOn(Align.TopLeft, 16, -20);
    private TextPlate? newLabel;

    public CardFace(float width = Theme.DeckCardWidth) : base("card")
    {
        Size = new(width, width * designHeight / designWidth);
        Body = Arrange.Zone(designWidth, designHeight);
        Body.Scale = new(width / designWidth);
        Gauge = CopiesGauge.Create(designWidth - 10).At(Align.Bottom, 5, -GaugeSpace + 4);
        banner.Add(caption.OnOneLine(banner.Width - 12));
        cost.Children[0].Y = -8;
        Add(Body.With(drawing.With(background, portrait, banner, border), cost, Gauge));
        Clear();
    }

    /// <summary>The card at the deck's width, whatever its size: what is added here grows and shrinks with it.</summary>
    public Element Body { get; }

    public Gauge Gauge { get; }

    /// <summary>What <see cref="Show(ModelFruitJoueur)"/> shows beside the picture.</summary>
    public bool HasCost { get; set; } = true;

    /// <inheritdoc cref="HasCost"/>
    public bool HasLevel { get; set; } = true;

    /// <inheritdoc cref="HasCost"/>
    public bool HasGauge { get; set; }

    /// <summary>Null for an empty place.</summary>
    public ModelFruitJoueur? Card { get; private set; }

    /// <summary>The words on the band at its foot, such as "x10"; empty for no band. Showing a card writes its level there.</summary>
    public string Caption
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            banner.Active = value != "";
            // The feet may go behind the band.
            portrait.FillParent(edge - 4, banner.Active ? bannerHeight - 6 : edge + 4, edge - 4, edge + 4);
        }
    }

    public bool IsGreyed { get => drawing.Look.Grey > 0; set => drawing.Look.Grey = value ? 1 : 0; }

    public bool IsNew
    {
        get => newLabel is { Active: true };
        set
        {
            if (value && newLabel is null)
            {
                Body.Add(newLabel = TextPlate.Red(Texts.New, 150).At(Align.TopRight, 14, 10));
                newLabel.Rotation = -8;
            }

            newLabel?.Active = value;
        }
    }

    /// <summary>A card that is still to be discovered is grey, and has nothing but its picture.</summary>
    public CardFace Show(ModelFruitJoueur card)
    {
        var known = !card.a_decouvrir;
        Card = card;
        background.Source = GetBackground(card);
        portrait.Source = GetPicture(card.id, card.isChampi());
        portrait.Active = true;
        border.Active = card.typeCarte == TypeCarte.LEGENDARY;
        banner.Tint = GetBannerColor(card.typeCarte);
        Caption = HasLevel && known ? Texts.ShortLevelX.With("niv", card.niv) : "";
        IsGreyed = !known;

        cost.Active = HasCost && known && !card.isChampi();
        if (cost.Active) cost.Text = TextPresets.Number(card.modelFruit!.cout_nectar);

        Gauge.Active = HasGauge && known;
        if (Gauge.Active) Gauge.ShowCopies(card);
        return this;
    }

    /// <summary>Any card in its colours, whether or not this player has it: an offer, another player's deck.</summary>
    /// <param name="level">0 for the first of its rarity.</param>
    public CardFace Show(int id, bool isMushroom, int level = 0)
    {
        var card = ModelFruitJoueur.CreateUndiscovered(id, isMushroom, level);
        card.a_decouvrir = false;
        return Show(card);
    }

    /// <summary>An empty place.</summary>
    public CardFace Clear(string emptyImage = "ui/card-empty")
    {
        Card = null;
        background.Source = emptyImage;
        Caption = "";
        IsGreyed = IsNew = portrait.Active = border.Active = cost.Active = Gauge.Active = false;
        return this;
    }

    public static string GetPicture(int id, bool isMushroom) =>
        isMushroom ? HelperImagesChampis.GetSpriteCarteChampi(id) : HelperImagesFruits.GetSpriteCarteFruit(id);

    private static string GetBackground(ModelFruitJoueur card) =>
        !card.isChampi() ? HelperImagesFruits.GetCardBackground(card.typeCarte)
        : card.a_decouvrir ? HelperImagesChampis.GetSpriteFondCarteChampiInactif(card.id)
        : HelperImagesChampis.GetSpriteFondCarteChampi(card.id);

    private static uint GetBannerColor(TypeCarte rarity) => rarity switch
    {
        TypeCarte.RARE => Palette.RareBanner,
        TypeCarte.LEGENDARY => Palette.LegendaryBanner,
        TypeCarte.CHAMPIGNON => Palette.MushroomBanner,
        _ => Palette.CommonBanner,
    };
}
