using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pellomar.Trials;

/// <summary>The pictures of a run, numbered in their order, and what was on them.</summary>
public sealed partial class Album : IDisposable
{
    private const float smallestSize = 12;

    private readonly DirectoryInfo folder;
    private readonly Renderer renderer = new();
    private readonly List<Task> files = [];

    /// <summary>The pictures of an earlier run in that folder are removed.</summary>
    public Album(DirectoryInfo folder)
    {
        this.folder = folder;
        folder.Create();
        foreach (var old in folder.GetFiles().Where(file => PictureName.IsMatch(file.Name))) old.Delete();
    }

    public int Count => files.Count;

    public HashSet<Type> Seen { get; } = [];

    public HashSet<string> BadTexts { get; } = [];

    [GeneratedRegex(@"^\d{3}-[\w-]+\.png$")]
    private static partial Regex PictureName { get; }

    /// <summary>Texts that are wider than their room, or have shrunk until nobody can read them.</summary>
    public HashSet<string> CrampedTexts { get; } = [];

    /// <summary>A text that the language lacks, or a blank in one that nobody has filled.</summary>
    [GeneratedRegex(@"!!NOT DEFINED|\{[\w-]+\}")]
    private static partial Regex Gap { get; }

    public void Take(Stage stage, string name)
    {
        var picture = renderer.Capture(stage);
        var path = Path.Combine(folder.FullName, $"{Count + 1:000}-{name}.png");
        files.Add(Task.Run(() => Save(picture, path)));
        Seen.UnionWith(Sights.On(stage));
        Proofread(stage);
    }

    /// <summary>Also reads what is scrolled out of sight.</summary>
    public void Proofread(Stage stage)
    {
        foreach (var label in stage.Root.AllBelow<Label>().Where(label => label.ActiveInTree))
        {
            if (Gap.IsMatch(label.Text)) BadTexts.Add(label.Text);
            if (IsCramped(label)) CrampedTexts.Add(label.Text);
        }
    }

    public void Dispose()
    {
        Task.WaitAll(files);
        renderer.Dispose();
    }

    private static bool IsCramped(Label label) =>
        label.IsCut || label.TextWidth > label.Width + 1 || label.FittedSize < Math.Min(label.FontSize, smallestSize);

    private static void Save(SKImage picture, string path)
    {
        using (picture)
        {
            using var pixels = picture.PeekPixels();
            using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 2))!;
            File.WriteAllBytes(path, png.AsSpan());
        }
    }
}
