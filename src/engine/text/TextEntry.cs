using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>A text that the player writes. A click opens it, a press elsewhere closes it.</summary>
public class TextEntry : Label
{
    private const float Blink = 0.7f;
    private const float EmptyLine = 1.36f;
    private static readonly SKColor marked = new(0x996fb7ff);

    private (string Text, int Caret) lastShown = ("", 0);
    private float lastChange;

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
        Add(new Hand());

        // First of all who listen, so that the others can measure what was just typed.
        Typing.Changed += Show;
    }

    /// <summary>The text itself: its limits, its filter, who is told of changes.</summary>
    public TextInput Typing { get; } = new();

    /// <summary>Shown while there is no text and nobody types.</summary>
    public Label Hint { get; }

    /// <summary>False for one that somebody else opens.</summary>
    public bool OpensOnClick { get; set; } = true;

    /// <summary>A press elsewhere closes it.</summary>
    public bool ClosesOutside { get; set; } = true;

    /// <summary>What is typed so far; the label may show more.</summary>
    public string Value
    {
        get => Typing.Text;
        set
        {
            Typing.Text = value;
            Show();
        }
    }

    public override Vector2 NaturalSize
    {
        get
        {
            var size = base.NaturalSize;
            return size with { Y = Math.Max(size.Y, FontSize * EmptyLine) };
        }
    }

    protected override Vector2 Corner
    {
        get
        {
            // A line too long for its field moves so that the caret is seen.
            var hidden = Wraps || !Typing.IsOpen ? 0 : Ready.Caret(Letter(Typing.Caret)).Right + 2 - Width;
            return base.Corner - new Vector2(Math.Max(0, hidden), 0);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (!Typing.IsOpen)
        {
            base.Draw(painter);
            return;
        }

        var (corner, caret) = (Corner, Typing.Caret + Typing.Composition.Length);
        if (Typing.Composition != "") Mark(painter, corner, Typing.Caret, caret);
        else if (Typing.SelectionStart < Typing.SelectionEnd) Mark(painter, corner, Typing.SelectionStart, Typing.SelectionEnd);
        base.Draw(painter);

        if ((Time.UnscaledNow - lastChange) % (2 * Blink) >= Blink) return;

        var place = Ready.Caret(Letter(caret));
        place.Offset(corner.X, corner.Y);
        place.Inflate(FontSize / 20, place.Height > 0 ? 0 : FontSize * EmptyLine / 2);
        painter.Canvas.DrawRect(place, painter.Paint(Style.Color));
    }

    private void Mark(Painter painter, Vector2 corner, int from, int to)
    {
        var (start, end) = (Ready.Caret(Letter(from)), Ready.Caret(Letter(to)));
        for (var top = start.Top; top <= end.Top && start.Height > 0; top += start.Height)
        {
            var left = top == start.Top ? start.Left : 0;
            var right = top + start.Height > end.Top ? end.Left : Width;
            painter.Canvas.DrawRect(SKRect.Create(corner.X + left, corner.Y + top, right - left, start.Height), painter.Paint(marked));
        }
    }

    private void Show()
    {
        var (text, composition) = (Typing.Text, Typing.Composition);
        Text = composition == "" ? text : text.Insert(Typing.Caret, composition);
        Hint.Active = Text == "" && !Typing.IsOpen;

        if (lastShown == (Text, Typing.Caret)) return;

        lastShown = (Text, Typing.Caret);
        lastChange = Time.UnscaledNow;
    }

    private void PutCaret(bool select)
    {
        var at = FromScreen(Input.Pointer.Position) * new Vector2(1, -1) - Corner;
        var letter = Ready.LetterAt(at);
        var index = 0;
        for (; letter > 0 && index < Value.Length; letter--) index += char.IsHighSurrogate(Value[index]) ? 2 : 1;
        Typing.Select(select ? Typing.Anchor : index, index);
    }

    /// <summary>The layout counts code points, the text characters.</summary>
    private int Letter(int index)
    {
        var letters = 0;
        for (var i = 0; i < index && i < Text.Length; i++)
            if (!char.IsLowSurrogate(Text[i])) letters++;
        return letters;
    }

    private sealed class Hand : Component<TextEntry>
    {
        protected internal override void OnUpdate()
        {
            if (Owner is { ClosesOutside: true, Typing.IsOpen: true } && Input.WentDown
                && !Owner.Rect.Contains(Owner.FromScreen(Input.Position)))
                Owner.Typing.Close();
            Owner.Show();
        }

        protected override void OnDisable() => Owner.Typing.Close();

        protected internal override void OnClick()
        {
            if (Owner.Typing.IsOpen || !Owner.OpensOnClick) return;

            Owner.Typing.Open();
            Owner.PutCaret(select: false);
        }

        protected internal override void OnPointerDown()
        {
            if (Owner.Typing.IsOpen) Owner.PutCaret(Input.IsHeld(Key.Shift));
        }

        protected internal override void OnDragStart()
        {
            if (!Owner.Typing.IsOpen) Input.PassDrag();
        }

        protected internal override void OnDrag() => Owner.PutCaret(select: true);
    }
}
