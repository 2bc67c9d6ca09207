using System.Numerics;
using SkiaSharp;

namespace Pellomar.Engine;

/// <summary>
/// A text. Without a size of its own it is as large as its words; with a width it breaks into lines. Its measures can be read as soon as
/// the text is set.
/// </summary>
public class Label(string text = "", float size = 30, string name = "Label") : Element(name)
{
    private const int fittingSteps = 6;

    // Made when first asked for: it is heavy, and many labels are never shown.
    private TextLayout? layout;
    private string text = text;
    private float size = size;
    private float fitted = size;
    private bool laid;
    private (float? Width, float? Height) room;
    private (float Width, float Side) prepared = (-1, 0);

    /// <summary>Called with the new text each time that a different one is set.</summary>
    public Action<string>? TextChanged { get; set; }

    /// <summary>With tags, see <see cref="Markup"/>, unless <see cref="IsPlain"/>.</summary>
    public string Text
    {
        get => text;
        set
        {
            value ??= "";
            if (text == value) return;

            Change(ref text, value);
            TextChanged?.Invoke(value);
        }
    }

    /// <summary>Tags are shown as they are: for what other players wrote.</summary>
    public bool IsPlain { get; set => Change(ref field, value); }

    public float FontSize { get => size; set => Change(ref size, value); }

    /// <summary>Above 0: shrinks down to this size to fit its rectangle. A single line that is still too long ends in "…".</summary>
    public float MinFontSize { get; set => Change(ref field, value); }

    /// <summary>The size in use, after shrinking.</summary>
    public float FittedSize
    {
        get
        {
            _ = Layout;
            return fitted;
        }
    }

    /// <summary>The text ends in "…", for lack of room.</summary>
    public bool IsCut
    {
        get
        {
            _ = Layout;
            return field;
        }
        private set;
    }

    public string Font { get; set => Change(ref field, value); } = Fonts.Title;

    public TextStyle Style { get; set => Change(ref field, value); } = TextStyle.Title;

    /// <summary>Where the text lies in its rectangle.</summary>
    public Vector2 Alignment { get; set; } = Align.Center;

    /// <summary>False keeps everything on one line, whatever the width.</summary>
    public bool Wraps { get; set => Change(ref field, value); } = true;

    /// <summary>The height of a line, 1 for the font's own.</summary>
    public float LineSpacing { get; set => Change(ref field, value); } = 1;

    public float TextWidth => Layout.Width;

    public float TextHeight => Layout.Height;

    public int LineCount => Layout.LineCount;

    /// <summary>What is read on the screen, without tags.</summary>
    public string VisibleText => Layout.Visible;

    public override Vector2 NaturalSize => new(TextWidth, TextHeight);

    protected internal override void Draw(Painter painter) => PreparedLayout.Draw(painter, Corner);

    // Words may be longer than their rectangle, and their outlines and shadows reach beyond them.
    protected internal override SKRect? Extent
    {
        get
        {
            var corner = Corner;
            var words = SKRect.Create(corner.X + (Size.X - TextWidth) * Alignment.X, corner.Y, TextWidth, TextHeight);
            words.Inflate(FontSize / 2, FontSize / 2);
            return words;
        }
    }

    /// <summary>The upper left corner of the text, y down.</summary>
    protected virtual Vector2 Corner
    {
        get
        {
            var box = Rect;
            return new(box.Left, -box.Bottom + (box.Height - TextHeight) * (1 - Alignment.Y));
        }
    }

    protected override void OnActiveChanged()
    {
        if (ActiveInTree) return;

        layout?.Forget();
        prepared = (-1, 0);
    }

    /// <summary>The layout with its glyphs made and its lines aligned.</summary>
    private protected TextLayout PreparedLayout
    {
        get
        {
            var (ready, width) = (Layout, Size.X);
            if (prepared != (width, Alignment.X)) ready.Prepare((prepared = (width, Alignment.X)).Width, Alignment.X);
            return ready;
        }
    }

    private TextLayout Layout
    {
        get
        {
            var now = (Wraps || MinFontSize > 0 ? GivenWidth : null, MinFontSize > 0 ? GivenHeight : null);
            layout ??= new();
            if (!laid || now != room) Lay(now);
            return layout;
        }
    }

    private void Lay((float? Width, float? Height) now)
    {
        laid = true;
        IsCut = false;
        room = now;
        prepared = (-1, 0);
        if (Fits(FontSize) || MinFontSize <= 0) return;

        var (low, high) = (MinFontSize, FontSize);
        for (var i = 0; i < fittingSteps; i++)
        {
            var middle = (low + high) / 2;
            if (Fits(middle)) low = middle;
            else high = middle;
        }

        if (Fits(low) || Wraps || layout!.Width <= room.Width) return;

        IsCut = true;
        Set(low, room.Width, layout.LineCount);
    }

    private bool Fits(float size)
    {
        Set(size, Wraps ? room.Width : null);
        return layout!.Width <= (room.Width ?? float.MaxValue) && layout.Height <= (room.Height ?? float.MaxValue) && !layout.BreaksWords;
    }

    private void Set(float size, float? width, int? maxLines = null)
    {
        fitted = size;
        var look = new TextLook(Font, Style, size);
        layout!.Set(IsPlain ? [new(text, look)] : Markup.Read(text, look), width, LineSpacing, maxLines);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;

        field = value;
        laid = false;
        MarkMoved();
    }
}
