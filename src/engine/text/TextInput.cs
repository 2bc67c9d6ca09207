using System.Globalization;

namespace Pellomar.Engine;

/// <summary>
/// A text while it is being typed: caret, selection, clipboard, composition. The open one has the keyboard; opening it closes another.
/// </summary>
public sealed partial class TextInput
{
    private string text = "";

    public static TextInput? Current { get; private set; }

    public bool IsOpen => Current == this;

    /// <summary>Setting it puts the caret at the end, and does not raise <see cref="Changed"/>.</summary>
    public string Text
    {
        get => text;
        set
        {
            text = value;
            Composition = "";
            Anchor = value.Length;
            Caret = value.Length;
            ForgetSteps();
        }
    }

    /// <summary>Where the next letter comes.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; that of the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    /// <summary>Letters that an input method has not settled yet: shown at the caret, no part of the text.</summary>
    public string Composition { get; private set; } = "";

    public bool IsMultiline { get; set; }

    /// <summary>Enter sends a text of several lines too; with Shift it begins a new line.</summary>
    public bool HasSendKey { get; set; }

    /// <summary>0 for no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>Takes out of what is typed or pasted whatever may not be in the text.</summary>
    public Func<string, string>? Filter { get; set; }

    /// <summary>The field that the tab key leads to.</summary>
    public TextInput? Next { get; set; }

    /// <summary>
    /// Where Home, End, Up and Down lead from the caret. Set by whatever breaks the text into lines; without it there is only one.
    /// </summary>
    internal Func<Key, int>? AlongLines { get; set; }

    public event Action? Changed;

    /// <summary>Something typed or pasted had no room, or only a part of it.</summary>
    public event Action? Overflowed;

    /// <summary>The enter key, unless it has begun a new line.</summary>
    public event Action? Sent;

    public event Action? Opened;

    public event Action? Closed;

    public void Open()
    {
        if (IsOpen) return;

        Current?.Close();
        Current = this;
        Device.IsTyping = true;
        Opened?.Invoke();
    }

    public void Close()
    {
        if (!IsOpen) return;

        Current = null;
        Device.IsTyping = false;
        Composition = "";
        Closed?.Invoke();
    }

    public void Select(int from, int to)
    {
        Anchor = Math.Clamp(from, 0, text.Length);
        Caret = Math.Clamp(to, 0, text.Length);
    }

    /// <summary>The word around a place.</summary>
    public void SelectWord(int at)
    {
        var (from, to) = (at, at);
        while (from > 0 && IsInWord(text[from - 1])) from--;
        while (to < text.Length && IsInWord(text[to])) to++;
        Select(from, to);

        static bool IsInWord(char letter) => letter is '\'' or '’' || !(char.IsWhiteSpace(letter) || char.IsPunctuation(letter));
    }

    /// <summary>Types over the selection.</summary>
    public void Insert(string typed)
    {
        typed = typed.ReplaceLineEndings(IsMultiline ? "\n" : " ");
        if (Filter is not null) typed = Filter(typed);
        var fitting = MaxLength > 0 ? Shortened(typed, MaxLength - text.Length + SelectionEnd - SelectionStart) : typed;
        Replace(SelectionStart, SelectionEnd, fitting);
        if (fitting != typed) Overflowed?.Invoke();
    }

    internal static void Forget() => Current = null;

    internal void Take(in Stroke stroke)
    {
        if (stroke.IsComposition) Composition = stroke.Text ?? "";
        else if (stroke.Text is not null) Insert(stroke.Text);
        else if (Composition == "") Press(stroke.Key, stroke.Shift, stroke.Control);
    }

    private void Press(Key key, bool shift, bool control)
    {
        var selected = Caret != Anchor;
        switch (key)
        {
            case Key.Back: Close(); break;
            case Key.Enter when IsMultiline && (shift || !HasSendKey): Insert("\n"); break;
            case Key.Enter: Sent?.Invoke(); break;
            case Key.Tab: Next?.Open(); break;
            case Key.Left: Move(selected && !shift ? SelectionStart : Before(Caret, control), shift); break;
            case Key.Right: Move(selected && !shift ? SelectionEnd : After(Caret, control), shift); break;
            case Key.Home or Key.End or Key.Up or Key.Down when AlongLines is not null && !control: Move(AlongLines(key), shift); break;
            case Key.Home or Key.Up: Move(0, shift); break;
            case Key.End or Key.Down: Move(text.Length, shift); break;
            case Key.Backspace: Replace(selected ? SelectionStart : Before(Caret, control), SelectionEnd, ""); break;
            case Key.Delete: Replace(SelectionStart, selected ? SelectionEnd : After(Caret, control), ""); break;
            case Key.A when control: Select(0, text.Length); break;
            case Key.C or Key.X when control && selected:
                Clipboard.Text = text[SelectionStart..SelectionEnd];
                if (key == Key.X) Insert("");
                break;
            case Key.V when control: Insert(Clipboard.Text); break;
            case Key.Insert when shift: Insert(Clipboard.Text); break;
            case Key.Z when control: UndoOrRedo(back: !shift); break;
            case Key.Y when control: UndoOrRedo(back: false); break;
        }
    }

    private void Move(int to, bool select) => Select(select ? Anchor : to, to);

    private void Replace(int from, int to, string by)
    {
        Composition = "";
        if (from == to && by == "") return;

        NoteStep(by);
        text = text[..from] + by + text[to..];
        Select(from + by.Length, from + by.Length);
        run = by.Length > 1 || by is " " or "\n" ? null : (Caret, by == "");
        Changed?.Invoke();
    }

    // What the player sees as one letter may be several characters.
    private int Before(int at, bool word)
    {
        if (word)
        {
            while (at > 0 && char.IsWhiteSpace(text[at - 1])) at--;
            while (at > 0 && !char.IsWhiteSpace(text[at - 1])) at--;
            return at;
        }

        var before = 0;
        for (var next = 0; next < at; next = After(next, false)) before = next;
        return before;
    }

    private int After(int at, bool word)
    {
        if (!word) return at + StringInfo.GetNextTextElementLength(text, at);

        while (at < text.Length && !char.IsWhiteSpace(text[at])) at++;
        while (at < text.Length && char.IsWhiteSpace(text[at])) at++;
        return at;
    }

    private static string Shortened(string typed, int room)
    {
        var end = 0;
        while (end < typed.Length)
        {
            var next = end + StringInfo.GetNextTextElementLength(typed, end);
            if (next > room) break;

            end = next;
        }

        return typed[..end];
    }
}
