/*
 * Shows one card as two copies of the same face, a coloured one and a grey one lying over it
 * inside a mask. Montrer fills both from a stack and sets the price, while Manque sets how far
 * down the grey reaches. The two are independent: a new stack leaves the grey share as it was.
 */
using System.Globalization;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>A fighter's card as it is held: its rarity, its face, its price in a drop of nectar.</summary>
public sealed class Carte : Element
{
    public const float Largeur = 142, Hauteur = 181;

    private readonly Face face = new();
    private readonly Face grise = new();
    private readonly Element manque = new("manque") { new Mask() };
    private readonly Label prix = new("", 34, "prix");

    public Carte(string name = "carte") : base(name)
    {
        Size = new(Largeur, Hauteur);
        grise.Look.Grey = 1;
        grise.Look.Tint = Palette.GrisEteint;
        grise.Anchors = Align.Top;
        grise.Pivot = Align.Top;
        manque.Anchors = Align.Top;
        manque.Pivot = Align.Top;
        manque.Active = false;
        manque.Add(grise);
        // The drop is added beside Visage, not in it, so scaling Visage, as CarteSurvol does,
        // leaves the price alone.
        Visage = new Element("visage") { face, manque }.FillParent();
        Add(Visage);
        Add(Goutte = new Image("ui/nectar-goutte", "goutte")
        {
            Size = new(54, 61),
            Anchors = Align.TopLeft,
            Position = new(14, -12),
            TakesInput = false,
            Contents = { prix },
        });
        prix.Position = new(0, -5);
    }

    public Element Visage { get; }

    public Element Goutte { get; }

    public ModelStack? Stack { get; private set; }

    /// <summary>The share of the price that is still missing, from 0 to 1: that much of the card has no colour yet.</summary>
    public float Manque
    {
        // Only the mask changes height. The grey face keeps its full size and hangs from the same
        // top edge, so it is cut, not squeezed: at 0.25 the upper 45.25 of 181 are grey.
        set
        {
            manque.Active = value > 0;
            if (value > 0) manque.Size = new(Largeur, Hauteur * value);
        }
    }

    /// <summary>
    /// Starts at -1, so that a first price of 0 still counts as a change and is written.
    /// </summary>
    public int Prix
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            prix.Text = value.ToString(CultureInfo.InvariantCulture);
        }
    } = -1;

    /// <summary>
    /// Null hides the card; its old face stays unseen until the next stack.
    /// </summary>
    public void Montrer(ModelStack? stack)
    {
        Stack = stack;
        Active = stack is not null;
        if (stack is null) return;

        face.Montrer(stack.StackFruit);
        grise.Montrer(stack.StackFruit);
        Prix = stack._valueStack;
    }

    private sealed class Face : Element
    {
        private readonly Image fond = new("ui/carte-vide", "fond");
        private readonly Portrait portrait = new() { Marge = 7 };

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
