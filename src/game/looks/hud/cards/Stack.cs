/*
 * Builds a card from layers and keeps its look in step with the player's nectar. Show sets the
 * fighter and resets the price, MajDiscount then applies a sale, and ShowNectar, called again as
 * the gauge changes, compares the gauge with that price. A grey copy of the face covers the unpaid
 * part from the top while the blue drop fills from the bottom. What is visible sits in Front, so
 * effects on it leave the card's own position and scale alone.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Hud;

/// <summary>A fighter's card as it is held: its rarity, its face, its price in a drop of nectar.</summary>
public sealed class Stack : Element
{
    public const float FixedWidth = 126, FixedHeight = 168;

    private static readonly Vector2 dropSize = new(52, 59);

    private readonly Face face = new();
    private readonly Face greyFace = new() { Anchors = Align.Top, Pivot = Align.Top };
    /// <summary>
    /// A masked window over the coloured face. Window and grey face both hang from the top, so
    /// changing the window's height crops the grey face without squeezing or shifting it.
    /// </summary>
    private readonly Element missing = new("missing") { Anchors = Align.Top, Pivot = Align.Top, Active = false, Contents = { new Mask() } };
    private readonly Image GoutteBleue = new("ui/nectar-drop", "drop") { Size = dropSize, FillFrom = FillFrom.Bottom };
    private readonly Image GoutteLueur = new("effects/glow", "glow") { Size = new(130), Tint = Palette.PalePink, Alpha = 0 };
    private readonly Label TexteStackValue = new("", 33, "price") { Y = -5 };
    private readonly Image EncartPromo = new("ui/button-red", "sale")
    {
        Fill = Fill.Sliced,
        Size = new(200, 84),
        Scale = new(0.48f),
        Rotation = 8,
        Position = new(8, -FixedHeight / 2 + 16),
        Active = false,
    };
    /// <summary>
    /// The price after any sale, 0 without a card. ShowNectar divides by it, so it must be set
    /// before the gauge is shown.
    /// </summary>
    private int price;

    public Stack(string name = "card") : base(name)
    {
        Size = new(FixedWidth, FixedHeight);
        greyFace.Look.Grey = 1;
        greyFace.Look.Tint = Palette.DullGray;
        missing.Add(greyFace);
        var promo = MatchHud.CreateLine(Texts.Sale, 46, width: 164);
        promo.Y = 4;
        EncartPromo.Add(promo);

        // Lies under the blue drop and shows through where that one is not filled.
        var empty = new Image("ui/nectar-drop", "empty-drop") { Size = dropSize };
        empty.Look.Grey = 1;
        var drop = new Element("price") { Anchors = Align.TopLeft, Position = new(16, -12) };
        // The order of adding is the order of the layers: glow at the back, number in front.
        foreach (var element in (Element[])[GoutteLueur, empty, GoutteBleue, TexteStackValue]) drop.Add(element);
        Front = new Element("face") { face, missing, EncartPromo, drop }.FillParent();
        Front.IgnoresPointer = true;
        Add(Front);
    }

    /// <summary>All that is seen of it: it may jump while the card itself travels.</summary>
    public Element Front { get; }

    /// <summary>
    /// Null while no card is shown. PlayerHand compares it with the hand's current card to notice a
    /// new one.
    /// </summary>
    public ModelStack? monStack { get; private set; }

    /// <summary>Shows a card at its normal price; null hides it.</summary>
    public void Show(ModelStack? stack)
    {
        monStack = stack;
        Active = stack is not null;
        if (stack is null) return;

        face.Show(stack.StackFruit);
        greyFace.Show(stack.StackFruit);
        EncartPromo.Source = stack.StackFruit.type == TypeCarte.LEGENDARY ? "ui/button-violet" : "ui/button-red";
        // Clears the sale of the card shown before. A caller with a sale running must call
        // MajDiscount after Show, as PlayerHand.Arrive does.
        MajDiscount(sale: false);
    }

    public void MajDiscount(bool sale)
    {
        price = monStack?.getprix(sale) ?? 0;
        TexteStackValue.Text = JaugeElixir.Number(price);
        EncartPromo.Active = sale;
    }

    /// <summary>Colours the share of the card that the nectar already pays for.</summary>
    public void ShowNectar(NectarGauge gauge)
    {
        // The first test also covers a price of 0, which would otherwise be a divisor. With price
        // 4 and 3.0 nectar the fraction is 0.75, and the grey part is 168 * 0.25 = 42 high.
        var fraction = gauge.QuantityElixir >= price ? 1 : gauge.GetElixirQuantite / price;
        GoutteBleue.FillAmount = fraction;
        missing.Active = fraction < 1;
        if (missing.Active) missing.Size = new(FixedWidth, FixedHeight * (1 - fraction));
    }

    /// <summary>The card has just become affordable.</summary>
    public void doScaleEffect()
    {
        Front.Jolt();
        // A fade still running from an earlier call would pull the new glow down, so it is stopped
        // before Alpha is set.
        GoutteLueur.KillTweens();
        GoutteLueur.Alpha = 1;
        GoutteLueur.FadeTo(0, 0.7f);
    }

    /// <summary>
    /// Serves twice in a card, coloured and grey; both copies must be given the same fighter.
    /// </summary>
    private sealed class Face : Element
    {
        private readonly Image background = new("ui/card-empty", "background");
        private readonly Portrait portrait = new() { Margin = 2 };

        public Face() : base("face")
        {
            Size = new(FixedWidth, FixedHeight);
            Add(background.FillParent());
            Add(portrait.FillParent(8, 8, 8, 8));
        }

        public void Show(ModelFruit fruit)
        {
            portrait.Source = HelperImagesFruits.GetSpriteCarteFruit(fruit.num);
            background.Source = HelperImagesFruits.GetCardBackground(fruit.type);
        }
    }
}
