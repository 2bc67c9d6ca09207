using System.Collections.Concurrent;
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Pellomar.Engine;

/// <summary>The game's pictures by name: "fruits/03" is a drawing under assets/art, "fruits/03#body" one group of it,
/// "fruits/03#body,face" several of its outermost groups, "fruits/03#-body,face" all but these.</summary>
public static class Pictures
{
    private static readonly ConcurrentDictionary<string, Picture> known = [];
    private static readonly ConcurrentDictionary<string, XElement?> drawings = [];
    private static Task readers = Task.CompletedTask;
    private static volatile bool leaving;

    /// <summary>Where the drawings are; next to the program.</summary>
    public static string Folder { get; set; } = Path.Combine(AppContext.BaseDirectory, "assets", "art");

    /// <summary>A missing picture is a loud placeholder, told once in the log.</summary>
    public static Picture Get(string name) => known.GetOrAdd(name, Load);

    public static bool Exists(string name) => known.TryGetValue(name, out var picture) ? !picture.IsMissing : Read(name) is not null;

    /// <summary>
    /// Reads pictures in the background, before they are needed: a drawing takes longer than a frame. "fruits/03#*" stands for all parts.
    /// </summary>
    public static Task ReadAhead(params IEnumerable<string> names) => RunInBackground(() => Parallel.ForEach(
        names.SelectMany(name => name.EndsWith("#*", StringComparison.Ordinal) ? Parts(name[..^2])
            .Select(part => name[..^1] + part) : [name]),
        (name, all) =>
        {
            if (leaving) all.Stop();
            else Get(name);
        }));

    /// <summary>The names of all drawings in a folder.</summary>
    public static IEnumerable<string> In(string folder) =>
        Directory.EnumerateFiles(Path.Combine(Folder, folder), "*.svg").Select(file => $"{folder}/{Path.GetFileNameWithoutExtension(file)}");

    /// <summary>The parts of a drawing that may move on their own: its outermost groups with a name, from back to front.</summary>
    public static IReadOnlyList<string> Parts(string drawing) => Read(drawing) is { } found
        ? [.. found.Elements().Where(element => element.Name.LocalName != "defs").Select(element => (string?)element.Attribute("id"))
            .OfType<string>()]
        : [];

    /// <summary>Forgets a large picture, to free its memory: it is read again when it is next asked for.</summary>
    public static void Release(string name)
    {
        known.TryRemove(name, out _);
        drawings.TryRemove(name, out _);
    }

    /// <summary>Forgets everything read, so that changed files show; sprites on the stage ask again when their picture is set.</summary>
    public static void Forget()
    {
        known.Clear();
        drawings.Clear();
    }

    /// <summary>Stops the threads that still read: a program that ended while they do would crash.</summary>
    internal static void StopReaders()
    {
        leaving = true;
        Task.WaitAny(readers);
        leaving = false;
    }

    private static Task RunInBackground(Action work)
    {
        var task = Task.Run(work);
        readers = Task.WhenAll(readers, task);
        return task;
    }

    private static Picture Load(string name)
    {
        try
        {
            if (Read(name) is { } drawing) return Build(name, drawing);

            Log.Warn($"[Pictures] '{name}' is missing: no such drawing or group under {Folder}.");
        }
        catch (Exception error) when (error is System.Xml.XmlException or IOException or FormatException or UnauthorizedAccessException)
        {
            Log.Warn($"[Pictures] '{name}' cannot be read: {error.Message}");
        }

        return Placeholder(name);
    }

    /// <summary>
    /// The drawing's XML, cut down to the wanted groups and the definitions that they may use; null when it does not exist.
    /// </summary>
    private static XElement? Read(string name)
    {
        var hash = name.IndexOf('#');
        var path = hash < 0 ? name : name[..hash];
        var drawing = drawings.GetOrAdd(path, static path =>
        {
            var file = Path.Combine(Folder, path + ".svg");
            return File.Exists(file) ? XElement.Load(file) : null;
        });
        if (drawing is null || hash < 0) return drawing;

        var copy = new XElement(drawing);
        if (name[hash + 1] == '-')
        {
            var without = name[(hash + 2)..].Split(',');
            copy.Descendants().Where(element => without.Contains((string?)element.Attribute("id"))).Remove();
            return copy;
        }

        if (name.Contains(','))
        {
            var together = name[(hash + 1)..].Split(',');
            copy.Elements()
                .Where(element => element.Name.LocalName is not ("defs" or "style") && !together.Contains((string?)element.Attribute("id")))
                .Remove();
            return copy;
        }

        var part = copy.Descendants().FirstOrDefault(element => (string?)element.Attribute("id") == name[(hash + 1)..]);
        for (var at = part; at is { Parent: not null }; at = at.Parent)
            at.Parent.Elements().Where(other => other != at && other.Name.LocalName is not ("defs" or "style")).Remove();
        return part is null ? null : copy;
    }

    private static Picture Build(string name, XElement drawing)
    {
        var svg = SKSvg.CreateFromXmlReader(drawing.CreateReader());
        var picture = svg.Picture ?? throw new FormatException("it draws nothing");
        var box = Numbers(drawing, "viewBox") is [var x, var y, var width, var height]
            ? SKRect.Create(x, y, width, height)
            : picture.CullRect;

        // A drawing with a width of its own is scaled by the reader: undo it, our units are those of the view box.
        var cull = picture.CullRect;
        var toUnits = SKMatrix.CreateScaleTranslation(
            box.Width / cull.Width, box.Height / cull.Height, box.Left - cull.Left, box.Top - cull.Top);
        void Paint(SKCanvas canvas)
        {
            canvas.Save();
            canvas.Concat(toUnits);
            canvas.DrawPicture(picture);
            canvas.Restore();
        }

        var hash = name.Contains("#-", StringComparison.Ordinal) ? -1 : name.IndexOf('#');
        var part = hash < 0
            ? drawing
            : drawing.Descendants().First(element => (string?)element.Attribute("id") == name[(hash + 1)..].Split(',')[0]);
        var area = hash < 0 ? box : Ink(box, Paint);
        return new(name, area, Paint)
        {
            Pivot = Numbers(part, "data-pivot") is [var px, var py] ? new(px, py) : new(area.MidX, area.MidY),
            Slices = Numbers(drawing, "data-slices") is [var left, var top, var right, var bottom]
                ? new(left, top, right, bottom)
                : default,
            Bust = Numbers(drawing, "data-bust") is [var bx, var by, var bw, var bh] ? SKRect.Create(bx, by, bw, bh) : area,
        };
    }

    /// <summary>The box around everything that a part paints, found by drawing it once, with a little margin for finer pixels.</summary>
    private static SKRect Ink(SKRect box, Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(new SKImageInfo((int)MathF.Ceiling(box.Width), (int)MathF.Ceiling(box.Height), SKColorType.Alpha8));
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(-box.Left, -box.Top);
        paint(canvas);

        var pixels = bitmap.GetPixelSpan();
        var (left, top, right, bottom) = (bitmap.Width, bitmap.Height, 0, 0);
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * bitmap.RowBytes, bitmap.Width);
            var first = row.IndexOfAnyExcept((byte)0);
            if (first < 0) continue;

            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept((byte)0) + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }

        return right == 0 ? box : SKRect.Create(box.Left + left - 1, box.Top + top - 1, right - left + 2, bottom - top + 2);
    }

    private static Picture Placeholder(string name)
    {
        var area = new SKRect(0, 0, 100, 100);
        return new(name, area, static canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.Magenta, IsAntialias = true };
            canvas.DrawRect(0, 0, 100, 100, paint);
            paint.Color = SKColors.Black;
            paint.StrokeWidth = 8;
            canvas.DrawLine(0, 0, 100, 100, paint);
            canvas.DrawLine(0, 100, 100, 0, paint);
        })
        {
            Bust = area, IsMissing = true,
        };
    }

    private static float[]? Numbers(XElement element, string attribute) =>
        ((string?)element.Attribute(attribute))?.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
            .Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
}
