using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>A cream field that the player writes in; a click anywhere on it opens it.</summary>
public sealed class Field : Image
{
    /// <param name="maxLength">0 for no limit.</param>
    /// <param name="height">Higher than a button, it takes several lines.</param>
    public Field(string prompt, int maxLength = 0, float width = Theme.ContentWidth, float height = Theme.ButtonHeight)
        : base("ui/field", "field")
    {
        var multiline = height > Theme.BigButtonHeight;
        Fill = Fill.Sliced;
        Size = new(width, height);
        InputBox = new(prompt, Theme.BodyText) { MaxChar = maxLength, Multiligne = multiline, Font = Fonts.Title, Style = TextPresets.OnCream };
        InputBox.Hint.In(Palette.Placeholder).Font = Fonts.Title;
        if (multiline) InputBox.Alignment = InputBox.Hint.Alignment = Align.TopLeft;
        else InputBox.Hint.Wraps = false;

        var margin = multiline ? 20 : 6;
        this.With(InputBox.FillParent(30, margin, 30, margin)).Add(new ClickArea(InputBox.OpenKeyboard, forWriting: true));
        InputBox.TextInput.Overflowed += Redden;
    }

    /// <summary>Its events and its keyboard.</summary>
    public Custom_TMP_TextInput InputBox { get; }

    public string Text { get => InputBox.text; set => InputBox.text = value; }

    /// <summary>The field that the tab key leads to from this one.</summary>
    public Field Next { set => InputBox.TextInput.Next = value.InputBox.TextInput; }

    /// <summary>Turns red for a moment, when a text is refused or a letter finds no room.</summary>
    public void Redden()
    {
        this.KillTweens();
        Tint = Palette.Alert;
        this.TintTo(Palette.White, 0.15f).After(1);
    }
}
