using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>A text that the player writes. A click opens it, a press elsewhere closes it.</summary>
public class TextEntry : Label
{
    private const float blink = 0.7f;
    private const float emptyLine = 1.36f;
    private static readonly SKColor marked = new(0x996fb7ff);

    private (string Text, int Caret, bool IsOpen, Vector2 Size) lastShown = ("", 0, false, default);
    private float lastChange;

    /// <summary>The caret's place, from the corner of the text.</summary>
    private SKRect caret;

    /// <summary>How far the text has moved to the left and up, so that the caret is seen.</summary>
    private Vector2 scroll;

    /// <summary>Where Up and Down have left the caret, and the column that they keep to, past shorter lines.</summary>
    private (int Caret, float X) column = (-1, 0);

    public TextEntry(string hint = "", float size = 30, string name = "TextEntry") : base("", size, name)
    {
        IsPlain = true;
        Font = Fonts.Body;
        Style = TextStyle.Plain;
        Alignment = Align.Left;
        Wraps = false;
        Hint = new Label(hint, size) { Font = Font, Style = Style with { Color = new(0xff707070) }, Alignment = Alignment }.FillParent();
        Add(Hint);
        Add(new Mask());
        Add(new InputHandler());

        // The first of all listeners, so that the others can measure what was just typed.
        TextInput.Changed += Show;
        TextInput.AlongLines = AlongLines;
    }

    /// <summary>The text itself: its limits, its filter, who is told of changes.</summary>
    public TextInput TextInput { get; } = new();

    /// <summary>Shown while there is no text and nobody types.</summary>
    public Label Hint { get; }

    /// <summary>False for one that somebody else opens.</summary>
    public bool OpensOnClick { get; set; } = true;

    /// <summary>A press elsewhere closes it.</summary>
    public bool ClosesOutside { get; set; } = true;

    /// <summary>What is typed so far; the label may show more.</summary>
    public string Value
    {
        get => TextInput.Text;
        set
        {
            TextInput.Text = value;
            Show();
        }
    }

    public override Vector2 NaturalSize
    {
        get
        {
            var size = base.NaturalSize;
            return size with { Y = Math.Max(size.Y, FontSize * emptyLine) };
        }
    }

    protected override Vector2 Corner
    {
        get
        {
            // Whatever its alignment, a text higher than its field begins at the top.
            var over = Math.Max(0, TextHeight - Height) * (1 - Alignment.Y);
            return base.Corner + new Vector2(0, over) - scroll;
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (!TextInput.IsOpen)
        {
            base.Draw(painter);
            return;
        }

        var (corner, end) = (Corner, TextInput.Caret + TextInput.Composition.Length);
        if (TextInput.Composition != "") Mark(painter, corner, TextInput.Caret, end);
        else if (TextInput.SelectionStart < TextInput.SelectionEnd) Mark(painter, corner, TextInput.SelectionStart, TextInput.SelectionEnd);
        base.Draw(painter);

        if ((Time.UnscaledNow - lastChange) % (2 * blink) >= blink) return;

        var place = caret;
        place.Offset(corner.X, corner.Y);
        painter.Canvas.DrawRect(place, painter.Paint(Style.Color));
    }

    private void Mark(Painter painter, Vector2 corner, int from, int to)
    {
        foreach (var place in PreparedLayout.Places(Letter(from), Letter(to)))
        {
            place.Offset(corner.X, corner.Y);
            painter.Canvas.DrawRect(place, painter.Paint(marked));
        }
    }

    private void Show()
    {
        var (text, composition) = (TextInput.Text, TextInput.Composition);
        if (composition != "") text = text.Insert(TextInput.Caret, composition);
        Hint.Active = text == "" && !TextInput.IsOpen;

        // The layout leaves out a last line without letters.
        Text = text.EndsWith('\n') ? text + ' ' : text;
        if (lastShown == (Text, TextInput.Caret, TextInput.IsOpen, Size)) return;

        lastShown = (Text, TextInput.Caret, TextInput.IsOpen, Size);
        lastChange = Time.UnscaledNow;
        Follow();
    }

    private void Follow()
    {
        caret = PreparedLayout.Caret(Letter(TextInput.Caret + TextInput.Composition.Length));
        if (caret.Height <= 0)
        {
            // Without letters there is no line yet: this is where the first one will lie.
            caret.Top = -FontSize * emptyLine * (1 - Alignment.Y);
            caret.Bottom = FontSize * emptyLine * Alignment.Y;
        }

        caret.Inflate(FontSize / 20, 0);
        scroll = !TextInput.IsOpen ? default : new(
            Wraps ? 0 : Reach(scroll.X, caret.Left, caret.Right, Width, Math.Max(TextWidth, caret.Right)),
            Reach(scroll.Y, caret.Top, caret.Bottom, Height, TextHeight));

        // No further than the caret needs, and no further than the text goes.
        static float Reach(float scroll, float from, float to, float room, float all) =>
            all <= room ? 0 : Math.Min(Math.Min(Math.Max(scroll, to - room), from), all - room);
    }

    private void TellCaret()
    {
        var corner = Corner + new Vector2(caret.Left, caret.Top);
        Device.PlaceCaret(ToScreen(corner * new Vector2(1, -1)), ToScreen(new(corner.X, -corner.Y - caret.Height)));
    }

    private void PutCaret(bool select)
    {
        var at = FromScreen(Input.Pointer.Position) * new Vector2(1, -1) - Corner;
        var index = Index(PreparedLayout.LetterAt(at));
        if (Input.IsDoubleClick && !select) TextInput.SelectWord(index);
        else TextInput.Select(select ? TextInput.Anchor : index, index);
    }

    private int AlongLines(Key key)
    {
        var letter = Letter(TextInput.Caret);
        var (start, end) = PreparedLayout.LineOf(letter);
        if (key is Key.Home or Key.End) return Index(key == Key.Home ? start : end);

        var place = PreparedLayout.Caret(letter);
        var x = column.Caret == TextInput.Caret ? column.X : place.Left;
        var y = place.MidY + (key == Key.Up ? -place.Height : place.Height);
        var to = y < 0 ? 0 : y > TextHeight ? Value.Length : Index(PreparedLayout.LetterAt(new(x, y)));
        column = (to, x);
        return to;
    }

    private int Index(int letter)
    {
        var index = 0;
        for (; letter > 0 && index < Value.Length; letter--) index += char.IsHighSurrogate(Value[index]) ? 2 : 1;
        return index;
    }

    /// <summary>The layout's index of a place in the text: the layout counts code points, the text counts characters.</summary>
    private int Letter(int index)
    {
        var letters = 0;
        for (var i = 0; i < index && i < Text.Length; i++)
            if (!char.IsLowSurrogate(Text[i])) letters++;
        return letters;
    }

    private sealed class InputHandler : Component<TextEntry>
    {
        protected internal override bool ShowsTextCursor => true;

        protected internal override void OnUpdate()
        {
            if (Owner is { ClosesOutside: true, TextInput.IsOpen: true } && Input.WentDown
                && !Owner.Rect.Contains(Owner.FromScreen(Input.Position)))
                Owner.TextInput.Close();
            Owner.Show();
            if (Owner.TextInput.IsOpen) Owner.TellCaret();
        }

        protected override void OnDisable() => Owner.TextInput.Close();

        protected internal override void OnClick()
        {
            if (Owner.TextInput.IsOpen || !Owner.OpensOnClick) return;

            Owner.TextInput.Open();
            Owner.PutCaret(select: false);
        }

        protected internal override void OnPointerDown()
        {
            if (Owner.TextInput.IsOpen) Owner.PutCaret(Input.IsHeld(Key.Shift));
        }

        protected internal override void OnDragStart()
        {
            if (!Owner.TextInput.IsOpen) Input.PassDrag();
        }

        protected internal override void OnDrag() => Owner.PutCaret(select: true);
    }
}
