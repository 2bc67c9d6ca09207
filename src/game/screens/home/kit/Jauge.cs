namespace Pellomar.Game.Home;

/// <summary>A pill that fills from the left, with words on it and an icon at its start.</summary>
public sealed class Jauge : Element
{
    /// <summary>Filling, ready, on the way to a prize.</summary>
    public const string Blue = "cadres/jauge-bleue", Green = "cadres/jauge-verte", Gold = "cadres/jauge-or";

    private readonly Image filling;
    private float part;

    public Jauge(float width, string couleur = Blue, string icone = "", float iconSize = 60) : base("jauge")
    {
        Size = new(width, Theme.GaugeHeight);
        filling = new Image(couleur) { Fill = Fill.Sliced, FillAmount = 0 }.OfSize(Height, Height).At(Align.Left);
        Icone = Icones.Creer(icone, iconSize).CenteredOn(Align.Left, 8, 2);
        Icone.Active = icone != "";

        var left = icone == "" ? 12 : iconSize / 2 + 4;
        Caption = TextPresets.White(size: Theme.CaptionText).OnOneLine(width - left - 12).At(Align.Left, left, 1);
        this.With(new Image("cadres/jauge-fond") { Fill = Fill.Sliced }.FillParent(), filling, Icone, Caption);
    }

    public Image Icone { get; }

    public Label Caption { get; }

    public string Couleur { get => filling.Source; set => filling.Source = value; }

    /// <summary>From 0 to 1, at once.</summary>
    public float Fraction
    {
        get => part;
        set
        {
            filling.KillTweens();
            SetFraction(Clamp(value));
        }
    }

    public Motion FillTo(float target, float duration = 0.3f)
    {
        filling.KillTweens();
        return Tween.Number(part, Clamp(target), duration, SetFraction, Ease.OutQuad, filling);
    }

    /// <summary>"18/50", and filled that far.</summary>
    public Jauge Show(long valeur, long outOf, bool animated = false)
    {
        var target = outOf > 0 ? (float)valeur / outOf : 1;
        Caption.Text = $"{TextPresets.Number(valeur)}/{TextPresets.Number(outOf)}";
        if (animated) FillTo(target);
        else Fraction = target;
        return this;
    }

    private static float Clamp(float fraction) => float.IsNaN(fraction) ? 0 : Math.Clamp(fraction, 0, 1);

    // Shorter than it is high, the pill is cut instead of squeezed.
    private void SetFraction(float value)
    {
        part = value;
        filling.Width = Math.Max(Height, part * Width);
        filling.FillAmount = Math.Min(1, part * Width / Height);
    }
}
