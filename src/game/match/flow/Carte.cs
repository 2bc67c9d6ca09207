using Pellomar.Engine;
using SkiaSharp;

namespace Pellomar.Game;

/// <summary>A fighter's card as it is held: its rarity, its face, its price in a drop of nectar.</summary>
public sealed class Carte : Element
{
    public const float Largeur = 142, Hauteur = 181;

    private readonly Image fond = new("ui/carte-vide", "fond");
    private readonly Portrait face = new() { Marge = 1 };
    private readonly Image manque = new("ui/carte-vide", "manque") { Tint = new(0x9920142e), FillFrom = FillFrom.Top, FillAmount = 0 };
    private readonly Label prix = new("", 34, "prix");

    public Carte(string name = "carte") : base(name)
    {
        Size = new(Largeur, Hauteur);
        Visage = new Element("visage") { fond.FillParent(), face.FillParent(8, 8, 8, 8), manque.FillParent() }.FillParent();
        Add(Visage);
        Add(Goutte = new Image("ui/nectar-goutte", "goutte") { Size = new(54, 61), Anchors = Align.TopLeft, Position = new(14, -12), TakesInput = false, Contents = { prix } });
        prix.Position = new(0, -5);
    }

    public Element Visage { get; }

    public Element Goutte { get; }

    public ModelStack? Stack { get; private set; }

    /// <summary>The share of the price that is still missing, from 0 to 1: that much of the card lies in the shade.</summary>
    public float Manque
    {
        set
        {
            manque.FillAmount = value;
            Visage.Look.Grey = value > 0 ? 0.85f : 0;
        }
    }

    public int Prix
    {
        get;
        set
        {
            if (field == value) return;

            field = value;
            prix.Text = value.ToString(System.Globalization.CultureInfo.InvariantCulture);
        }
    } = -1;

    public void Montrer(ModelStack? stack)
    {
        Stack = stack;
        Active = stack is not null;
        if (stack is null) return;

        fond.Source = manque.Source = HelperImagesFruits.GetFondCarte(stack.StackFruit.type);
        face.Source = HelperImagesFruits.GetSpriteCarteFruit(stack.StackFruit.num);
        Prix = stack._valueStack;
    }
}
