namespace Pellomar.Game.Home;

/// <summary>An icon and an amount in a dark pill, with a green "+" if more can be had.</summary>
public sealed class Counter : Element
{
    /// <param name="onPlus">What a click on it does.</param>
    public Counter(string icon, float width = 240, Action? onPlus = null) : base("counter")
    {
        const float left = 76;
        var right = onPlus is null ? 20 : 62;
        Size = new(width, Theme.CounterHeight);
        Icon = Icons.Create(icon, 76).CenteredOn(Align.Left, 36);
        Caption = TextPresets.White().OnOneLine(width - left - right).At(Align.Left, left, 1);
        this.With(new Image("frames/counter") { Fill = Fill.Sliced }.FillParent(left: 24), Icon, Caption);
        if (onPlus is null) return;

        var plusButton = Button.Square("ui/icon-plus", ButtonColor.Green, null, 54).CenteredOn(Align.Right, -30);
        plusButton.IgnoresPointer = true;
        this.With(plusButton).WhenClicked(onPlus);
    }

    /// <summary>Where rewards fly to.</summary>
    public Image Icon { get; }

    public Label Caption { get; }

    /// <summary>Shown at once, and never below zero: gains that have yet to fly in are left out, and may have been spent already.</summary>
    public long Value
    {
        get;
        set
        {
            field = Math.Max(value, 0);
            Caption.Text = TextPresets.Number(field);
        }
    }
}
