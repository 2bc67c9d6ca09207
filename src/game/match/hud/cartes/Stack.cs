/*
 * Draws one card in layers: a coloured face, a grey copy of it in a clipped strip on top, a
 * promotion badge and the price drop. Montrer binds a model and fills both faces, then MajDiscount
 * works out the price and stores it in prix. Remplir compares the gauge with that stored price and
 * sets how much grey remains, so after a change of price the colours are right only once Remplir
 * has run again.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>A fighter's card as it is held: its rarity, its face, its price in a drop of nectar.</summary>
public sealed class Stack : Element
{
    public const float Largeur = 126, Hauteur = 168;

    private static readonly Vector2 tailleGoutte = new(52, 59);

    private readonly Face face = new();
    private readonly Face grise = new() { Anchors = Align.Top, Pivot = Align.Top };
    /// <summary>
    /// Held by its top edge, so a smaller height uncovers the coloured face from the bottom
    /// upwards. The grey face inside keeps its full size and is only cut by the mask.
    /// </summary>
    private readonly Element manque = new("manque") { Anchors = Align.Top, Pivot = Align.Top, Active = false, Contents = { new Mask() } };
    private readonly Image GoutteBleue = new("ui/nectar-goutte", "goutte") { Size = tailleGoutte, FillFrom = FillFrom.Bottom };
    private readonly Image GoutteLueur = new("effets/halo", "lueur") { Size = new(130), Tint = Palette.RosePale, Alpha = 0 };
    private readonly Label TexteStackValue = new("", 33, "prix") { Y = -5 };
    private readonly Image EncartPromo = new("ui/bouton-rouge", "soldes")
    {
        Fill = Fill.Sliced,
        Size = new(200, 84),
        Scale = new(0.48f),
        Rotation = 8,
        Position = new(8, -Hauteur / 2 + 16),
        Active = false,
    };
    private int prix;

    public Stack(string name = "carte") : base(name)
    {
        Size = new(Largeur, Hauteur);
        grise.Look.Grey = 1;
        grise.Look.Tint = Palette.GrisEteint;
        manque.Add(grise);
        var promo = HudDeMatch.Ligne(Textes.Soldes, 46, largeur: 164);
        promo.Y = 4;
        EncartPromo.Add(promo);

        var vide = new Image("ui/nectar-goutte", "goutte vide") { Size = tailleGoutte };
        vide.Look.Grey = 1;
        var goutte = new Element("prix") { Anchors = Align.TopLeft, Position = new(16, -12) };
        // The order stacks them: glow at the back, then the empty drop, the blue drop that fills
        // over it, and the figure in front.
        foreach (var element in (Element[])[GoutteLueur, vide, GoutteBleue, TexteStackValue]) goutte.Add(element);
        Visage = new Element("visage") { face, manque, EncartPromo, goutte }.FillParent();
        Visage.IsOutOfReach = true;
        Add(Visage);
    }

    /// <summary>All that is seen of it: it may jump while the card itself travels.</summary>
    public Element Visage { get; }

    public ModelStack? monStack { get; private set; }

    /// <summary>At its normal price.</summary>
    public void Montrer(ModelStack? stack)
    {
        // With null the card is only switched off; its pictures and prix keep their old values
        // until the next call.
        monStack = stack;
        Active = stack is not null;
        if (stack is null) return;

        face.Montrer(stack.StackFruit);
        grise.Montrer(stack.StackFruit);
        EncartPromo.Source = stack.StackFruit.type == TypeCarte.LEGENDARY ? "ui/bouton-violet" : "ui/bouton-rouge";
        // A newly shown card starts at its normal price, so a running discount must be applied
        // after Montrer.
        MajDiscount(soldes: false);
    }

    public void MajDiscount(bool soldes)
    {
        // Without a model the price is 0.
        prix = monStack?.getprix(soldes) ?? 0;
        TexteStackValue.Text = JaugeElixir.Nombre(prix);
        EncartPromo.Active = soldes;
    }

    /// <summary>As much of the card has its colours as there is of its price.</summary>
    public void Remplir(JaugeNectar jauge)
    {
        // The first case avoids a division by zero when the price is 0 and the gauge is not
        // negative. A part of 0.75 leaves a grey strip of 168 * 0.25 = 42 units.
        var part = jauge.QuantityElixir >= prix ? 1 : jauge.GetElixirQuantite / prix;
        GoutteBleue.FillAmount = part;
        manque.Active = part < 1;
        if (manque.Active) manque.Size = new(Largeur, Hauteur * (1 - part));
    }

    /// <summary>The card has just become affordable.</summary>
    public void doScaleEffect()
    {
        Visage.Sursauter();
        // A glow still fading from an earlier call would otherwise pull against the new one.
        GoutteLueur.KillTweens();
        GoutteLueur.Alpha = 1;
        GoutteLueur.FadeTo(0, 0.7f);
    }

    private sealed class Face : Element
    {
        private readonly Image fond = new("ui/carte-vide", "fond");
        private readonly Portrait portrait = new() { Marge = 2 };

        public Face() : base("face")
        {
            Size = new(Largeur, Hauteur);
            Add(fond.FillParent());
            Add(portrait.FillParent(8, 8, 8, 8));
        }

        public void Montrer(ModelFruit fruit)
        {
            portrait.Source = HelperImagesFruits.GetSpriteCarteFruit(fruit.num);
            fond.Source = HelperImagesFruits.GetFondCarte(fruit.type);
        }
    }
}
