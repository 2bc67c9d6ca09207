namespace Pellomar.Game.Home;

/// <summary>A pill that fills from the left, with words on it and an icon at its start.</summary>
public sealed class Gauge : Element
{
    /// <summary>Blue: filling. Green: ready. Gold: on the way to a prize.</summary>
    public const string Blue = "frames/gauge-blue", Green = "frames/gauge-green", Gold = "frames/gauge-gold";

    private readonly Image filling;
    private float fraction;

    public Gauge(float width, string color = Blue, string icon = "", float iconSize = 60) : base("gauge")
    {
        Size = new(width, Theme.GaugeHeight);
        filling = new Image(color) { Fill = Fill.Sliced, FillAmount = 0 }.OfSize(Height, Height).At(Align.Left);
        Icon = Icons.Create(icon, iconSize).CenteredOn(Align.Left, 8, 2);
        Icon.Active = icon != "";

        var left = icon == "" ? 12 : iconSize / 2 + 4;
        Caption = TextPresets.White(size: Theme.CaptionText).OnOneLine(width - left - 12).At(Align.Left, left, 1);
        this.With(new Image("frames/gauge-background") { Fill = Fill.Sliced }.FillParent(), filling, Icon, Caption);
    }

    public Image Icon { get; }

    public Label Caption { get; }

    public string Color { get => filling.Source; set => filling.Source = value; }

    /// <summary>From 0 to 1, at once.</summary>
    public float Fraction
    {
        get => fraction;
        set
        {
            filling.KillTweens();
            SetFraction(Clamp(value));
        }
    }

    public Motion FillTo(float target, float duration = 0.3f)
    {
        filling.KillTweens();
        return Tween.Number(fraction, Clamp(target), duration, SetFraction, Ease.OutQuad, filling);
    }

    /// <summary>"18/50", and filled that far.</summary>
    public Gauge Show(long value, long outOf, bool animated = false)
    {
        var target = outOf > 0 ? (float)value / outOf : 1;
        Caption.Text = $"{TextPresets.Number(value)}/{TextPresets.Number(outOf)}";
        if (animated) FillTo(target);
        else Fraction = target;
        return this;
    }

    private static float Clamp(float fraction) => float.IsNaN(fraction) ? 0 : Math.Clamp(fraction, 0, 1);

    // Shorter than it is high, the pill is cut instead of squeezed.
    private void SetFraction(float value)
    {
        fraction = value;
        filling.Width = Math.Max(Height, fraction * Width);
        filling.FillAmount = Math.Min(1, fraction * Width / Height);
    }
}
