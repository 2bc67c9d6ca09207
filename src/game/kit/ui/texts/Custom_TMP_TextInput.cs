using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using SkiaSharp;

namespace Pellomar.Game.Ui;

/// <summary>A text that the player writes. It tells how much of the screen the keyboard takes, so that the page can make room.</summary>
public class Custom_TMP_TextInput : TextEntry
{
    // Tags, and what makes an emoji a man or a woman: not every device can draw those.
    private static readonly string[] StripChars = ["\u200d\u2642\ufe0f", "\u200d\u2640\ufe0f", "<", ">"];

    public Custom_TMP_TextInput(string placeholder = "", float size = 30) : base(placeholder, size, "text")
    {
        Style = TextStyle.Plain with { Color = Palette.LightBrown };
        TextInput.Filter = static text => Texte.Replace(text, StripChars, [""]);
        TextInput.Changed += InactivityChecker.ResetInactiveTime;
        TextInput.Changed += Announce;
        TextInput.Sent += () => (OnTextSend ?? CloseKeyboard)();
        TextInput.Opened += () =>
        {
            OnKeyboardOpenedEvent?.Invoke();
            OnKeyboardHeightChangedEvent?.Invoke(Device.KeyboardHeight);
        };
        TextInput.Closed += () =>
        {
            OnKeyboardClosedEvent?.Invoke();
            OnKeyboardHeightChangedEvent?.Invoke(0);
        };
    }

    public event Action? OnKeyboardOpenedEvent;

    public event Action? OnKeyboardClosedEvent;

    /// <summary>In pixels of the screen; 0 after the keyboard has closed.</summary>
    public event Action<int>? OnKeyboardHeightChangedEvent;

    public event Action? OnTextChange;

    /// <summary>What the enter key does; Shift makes a new line then. Without it the key closes a field of one line.</summary>
    public Action? OnTextSend
    {
        get;
        set
        {
            field = value;
            TextInput.HasSendKey = value is not null;
        }
    }

    public int MaxChar { get => TextInput.MaxLength; set => TextInput.MaxLength = value; }

    public string Placeholder_Text { get => Hint.Text; set => Hint.Text = value; }

    public SKColor Placeholder_Color { get => Hint.Style.Color; set => Hint.Style = Hint.Style with { Color = value }; }

    public bool isKeyboardOpen => TextInput.IsOpen;

    public bool Multiligne { get => Wraps; set => Wraps = TextInput.IsMultiline = value; }

    public bool AutoCloseWhenClickedOutside { get => ClosesOutside; set => ClosesOutside = value; }

    /// <summary>Of a text with tags only what they would show is kept.</summary>
    public string text
    {
        get => Value;
        set
        {
            SetTimeout.Remove(Announce);
            Value = WithoutTags(value);
            Announce();
        }
    }

    /// <summary>As <see cref="text"/>, but <see cref="OnTextChange"/> follows a moment later, once for several changes in a row.</summary>
    public string textFromInput
    {
        set
        {
            TextInput.Text = WithoutTags(value);
            SetTimeout.Add(Announce, 0.05f);
        }
    }

    public void OpenKeyboard() => TextInput.Open();

    public void CloseKeyboard() => TextInput.Close();

    private static string WithoutTags(string text) => text.Contains('<') ? new Label(text).VisibleText : text;

    private void Announce() => OnTextChange?.Invoke();
}
