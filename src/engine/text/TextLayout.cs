using System.Globalization;
using System.Numerics;
using System.Text;
using SkiaSharp;
using Topten.RichTextKit;

namespace Pellomar.Engine;

/// <summary>A text set into lines: measured, and kept as glyphs ready to be drawn. Points count from its upper left corner, y down.</summary>
internal sealed class TextLayout
{
    private sealed class Stretch(TextSpan span) : Style
    {
        public TextSpan Span => span;
    }

    private readonly record struct Glyphs(SKTextBlob Blob, TextLook Look, SKShader? Gradient);

    private readonly record struct Inset(string Tag, SKRect Place);

    /// <summary>The most accents, one above another, that a script needs on a letter. A tower of them would lie over other texts.</summary>
    private const int maxMarks = 4;

    /// <summary>A sign that takes no room, and that the game's own fonts have.</summary>
    private const int zeroWidthSpace = 0x200b;

    private static readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };

    private readonly TextBlock block = new() { FontMapper = Fonts.Mapper, Alignment = Topten.RichTextKit.TextAlignment.Left };
    private readonly List<Glyphs> glyphs = [];
    private readonly List<Inset> insets = [];
    private float width;
    private float side;

    /// <summary>Set where letters reach so far that they would lie over other texts: in some scripts each can hang below the last.</summary>
    private SKRect? clip;

    public float Width => block.MeasuredWidth;

    public float Height => block.MeasuredHeight;

    public int LineCount => block.Lines.Count;

    private float LineHeight => block.MeasuredHeight / Math.Max(1, LineCount);

    /// <summary>A line ends inside a word, for lack of room.</summary>
    public bool BreaksWords
    {
        get
        {
            var lines = block.Lines;
            for (var i = 1; i < lines.Count; i++)
                if (IsLetter(lines[i].Start - 1) && IsLetter(lines[i].Start)) return true;
            return false;

            // Scripts without blanks may break anywhere.
            bool IsLetter(int at) => block.CodePoints[at] is < 0x2e80 and var letter && Rune.IsLetterOrDigit(new(letter));
        }
    }

    /// <summary>The characters that are seen, without tags.</summary>
    public string Visible { get; private set; } = "";

    /// <param name="maxLines">A text that needs more ends in "…".</param>
    public void Set(List<TextSpan> spans, float? width, float lineSpacing, int? maxLines = null)
    {
        block.Clear();
        block.MaxWidth = width;
        block.MaxLines = maxLines;
        Visible = string.Concat(spans.Where(span => span.Sprite is null).Select(span => span.Text));
        foreach (var span in spans)
        {
            var look = span.Look;
            if (look.LetterWidth <= 0 && span.Sprite is null) Add(span, 0);
            else
                foreach (var rune in span.Text.EnumerateRunes())
                    Add(span with { Text = rune.ToString() },
                        (span.Sprite is null ? look.LetterWidth : look.Size) - Advance(look, rune.Value));
        }

        Sanitize();
        block.Layout();

        void Add(TextSpan span, float spacing)
        {
            block.AddText(span.Text, new Stretch(span)
            {
                FontFamily = span.Look.Font,
                FontSize = span.Look.Size,
                FontWeight = span.Look.Bold ? 700 : 400,
                FontItalic = span.Look.Italic,
                LetterSpacing = spacing,
                LineHeight = lineSpacing,
            });
        }
    }

    /// <summary>Makes the glyphs, with every line aligned: 0 is left, 1 right.</summary>
    public void Prepare(float width, float side)
    {
        Forget();
        this.width = width;
        this.side = side;
        var ink = SKRect.Empty;
        using var builder = new SKTextBlobBuilder();
        foreach (var line in block.Lines)
        {
            var shift = Shift(line);
            foreach (var run in line.Runs)
            {
                if (run.Length == 0 || run.Style is not Stretch { Span: var span }) continue;

                if (span.Sprite is not null)
                {
                    var top = line.YCoord + line.BaseLine - span.Look.Size * 0.86f;
                    insets.Add(new(span.Sprite, SKRect.Create(shift + run.XCoord, top, span.Look.Size, span.Look.Size)));
                    continue;
                }

                using var font = new SKFont(run.Typeface, span.Look.Size)
                {
                    Subpixel = true,
                    Hinting = SKFontHinting.None,
                    Edging = SKFontEdging.Antialias,
                };
                var places = run.GlyphPositions.ToArray();
                var indent = span.Look.LetterWidth > 0 ? run.Style.LetterSpacing / 2 : 0;
                for (var i = 0; i < places.Length; i++) places[i].Offset(shift + indent, 0);
                builder.AddPositionedRun(run.Glyphs.ToArray(), font, places);
                if (builder.Build() is not { } blob) continue;

                glyphs.Add(new(blob, span.Look, Gradient(span.Look, line.YCoord + line.BaseLine)));
                ink.Union(blob.Bounds);
            }
        }

        var edge = LineHeight / 2;
        clip = ink.Top < -edge || ink.Bottom > Height + edge ? new(ink.Left - edge, -edge, ink.Right + edge, Height + edge) : null;
    }

    public void Draw(Painter painter, Vector2 at)
    {
        // The gradients lie where the letters were set: the canvas moves, not the letters.
        painter.Canvas.Save();
        painter.Canvas.Translate(at.X, at.Y);
        if (clip is { } room) painter.Canvas.ClipRect(room);

        // Fading letters must not show their outline through: they fade as one.
        var layered = painter.Alpha < 1 && glyphs.Exists(static one => one.Look.Style.Outline is not null);
        if (layered)
        {
            var edge = LineHeight;
            painter.Canvas.SaveLayer(new(-edge, -edge, width + edge, Height + edge), painter.Paint(SKColors.White));
        }

        foreach (var one in glyphs)
            if (one.Look.Style.Shadow is { } shadow)
                Draw(one, shadow, one.Look.Style.ShadowOffset * new Vector2(1, -1) * one.Look.Size, thick: true);
        foreach (var one in glyphs)
            if (one.Look.Style.Outline is { } outline) Draw(one, outline, default, thick: true);
        foreach (var one in glyphs) Draw(one, one.Look.Color ?? one.Look.Style.Color, default, thick: false);

        if (layered) painter.Canvas.Restore();
        painter.Canvas.Restore();
        foreach (var (tag, place) in insets)
        {
            var picture = TextPictures.Get(tag);
            var into = place.AspectFit(picture.Area.Size);
            into.Offset(at.X, at.Y);
            painter.Draw(picture, into);
        }

        void Draw(in Glyphs one, SKColor color, Vector2 shift, bool thick)
        {
            paint.Style = thick && one.Look.Style.Outline is not null ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            paint.StrokeWidth = 2 * one.Look.Style.OutlineWidth * one.Look.Size;
            paint.Shader = thick ? null : one.Gradient;
            if (layered) (paint.Color, paint.ColorFilter) = (color, null);
            else painter.ApplyEffects(paint, color);
            painter.Canvas.DrawText(one.Blob, shift.X, shift.Y, paint);
        }
    }

    /// <summary>The place of the caret before a letter, counted in code points.</summary>
    public SKRect Caret(int letter)
    {
        var caret = At(letter);
        if (caret.IsNone) return new(Shift(null), 0, Shift(null), block.MeasuredHeight);

        var line = block.Lines[caret.LineIndex];
        var x = caret.CaretXCoord + Shift(line);
        return new(x, line.YCoord, x, line.YCoord + line.Height);
    }

    /// <summary>The letter before which a caret put at this point comes.</summary>
    public int LetterAt(Vector2 point)
    {
        if (block.Lines is not [var line, ..]) return 0;

        foreach (var next in block.Lines)
            if (next.YCoord <= point.Y) line = next;
        return Math.Clamp(block.HitTest(point.X - Shift(line), point.Y).ClosestCodePointIndex, 0, End(line));
    }

    /// <summary>The first and the last place for the caret on its line.</summary>
    public (int Start, int End) LineOf(int letter)
    {
        var caret = At(letter);
        return caret.IsNone ? default : (block.Lines[caret.LineIndex].Start, End(block.Lines[caret.LineIndex]));
    }

    /// <summary>Where the letters of a stretch lie, line by line.</summary>
    public IEnumerable<SKRect> Places(int from, int to)
    {
        foreach (var line in block.Lines)
            if (line.Start < to && from < line.End)
                yield return new(X(Math.Max(from, line.Start), line), line.YCoord, X(Math.Min(to, line.End), line), line.YCoord + line.Height);

        float X(int letter, TextLine line) => At(letter, endsLine: letter == line.End).CaretXCoord + Shift(line);
    }

    // Where a line or a font ends, the library fails at a place inside a letter, such as that before its accent: the next place is as good.
    private CaretInfo At(int letter, bool endsLine = false) =>
        block.GetCaretInfo(new(block.CaretIndicies[block.LookupCaretIndex(Math.Clamp(letter, 0, block.MeasuredLength))], endsLine));

    // What somebody wrote must not break the screens of others. Letters that could are replaced by a sign that nobody sees, so that the
    // others keep their places.
    private void Sanitize()
    {
        var marks = 0;
        for (var i = 0; i < block.Length; i++)
        {
            ref var letter = ref block.CodePoints[i];
            if (!Rune.IsValid(letter)) letter = Rune.ReplacementChar.Value;
            marks = Rune.GetUnicodeCategory(new(letter)) switch
            {
                UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark => marks + 1,
                UnicodeCategory.SpacingCombiningMark or UnicodeCategory.Format => marks,
                _ => 0,
            };

            // The library fails at a directional isolate that begins on one line and ends on another.
            if (marks > maxMarks || letter is >= 0x2066 and <= 0x2069) letter = zeroWidthSpace;
        }
    }

    // The blank or break that ends a line is no place for the caret: it would show on the next one.
    private int End(TextLine line) =>
        line.End > 0 && line != block.Lines[^1] && Rune.IsWhiteSpace(new(block.CodePoints[line.End - 1])) ? line.End - 1 : line.End;

    private float Shift(TextLine? line) => (width - (line?.Width ?? 0)) * side;

    private static SKShader? Gradient(TextLook look, float baseLine) =>
        look is not { Color: null, Style.BottomColor: { } foot } ? null : SKShader.CreateLinearGradient(
            new(0, baseLine - 0.72f * look.Size), new(0, baseLine), [look.Style.Color, foot], SKShaderTileMode.Clamp);

    private static float Advance(TextLook look, int letter)
    {
        var face = Fonts.Mapper.TypefaceFromStyle(new Style { FontFamily = look.Font, FontWeight = look.Bold ? 700 : 400 }, true);
        using var font = new SKFont(face, look.Size) { Subpixel = true, Hinting = SKFontHinting.None, LinearMetrics = true };
        return font.GetGlyphWidths([font.GetGlyph(letter)])[0];
    }

    /// <summary>Frees the glyphs; they come back when they are prepared again.</summary>
    public void Forget()
    {
        foreach (var (blob, _, gradient) in glyphs)
        {
            blob.Dispose();
            gradient?.Dispose();
        }

        glyphs.Clear();
        insets.Clear();
    }
}
