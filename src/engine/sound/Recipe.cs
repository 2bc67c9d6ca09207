namespace Pellomar.Engine;

/// <summary>A text file of sounds. Settings and names begin at the margin; what belongs to a name is indented below it.</summary>
internal sealed class Recipe
{
    /// <summary>What was said at the margin with a value: "tempo 120".</summary>
    public Dictionary<string, string> Settings { get; } = [];

    public Dictionary<string, List<string>> Blocks { get; } = [];

    public static Recipe Read(string path)
    {
        var recipe = new Recipe();
        recipe.Add(path);
        return recipe;
    }

    private void Add(string path)
    {
        List<string>? block = null;
        foreach (var full in File.ReadLines(path))
        {
            // In a line, only a # after a blank begins a comment: that of a sharp note follows its letter.
            var line = (full.StartsWith('#') ? "" : full.Split(" #")[0]).TrimEnd();
            if (line.Length == 0) continue;

            if (char.IsWhiteSpace(line[0]))
                (block ?? throw new FormatException($"{path}: '{line.Trim()}' belongs to no name.")).Add(line.Trim());
            else if (line.Contains(',') || line.Split(' ', 2) is not [var key, var value]) Blocks[line] = block = [];
            else if (key == "like") Add(Path.Combine(Path.GetDirectoryName(path)!, value + ".txt"));
            else Settings[key] = value;
        }
    }
}
