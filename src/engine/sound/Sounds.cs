namespace Pellomar.Engine;

/// <summary>The game's sounds and tunes by name, written as text under assets/sounds.</summary>
public static class Sounds
{
    private static Dictionary<string, Sound>? known;

    public static string Folder { get; set; } = Path.Combine(AppContext.BaseDirectory, "assets", "sounds");

    public static IEnumerable<Sound> All => Known.Values;

    private static Dictionary<string, Sound> Known => known ??= Read(Folder);

    /// <summary>The sound of that name; null, with a line in the log, when there is none.</summary>
    public static Sound? Get(string name)
    {
        if (Known.TryGetValue(name, out var sound)) return sound;

        Log.Warn($"[Sounds] no sound is called '{name}'");
        return null;
    }

    /// <summary>Forgets everything read, so that changed files are heard.</summary>
    public static void Forget() => known = null;

    /// <summary>The sounds of a folder of recipes. Its folder "tunes" has one tune a file.</summary>
    public static Dictionary<string, Sound> Read(string folder)
    {
        var sounds = new Dictionary<string, Sound>();
        if (!Directory.Exists(folder)) return sounds;

        foreach (var file in Directory.EnumerateFiles(folder, "*.txt"))
            foreach (var (title, lines) in Recipe.Read(file).Blocks)
            {
                var names = title.Split(',', StringSplitOptions.TrimEntries);
                var sound = Sound.Of(names[0], lines);
                foreach (var name in names) sounds[name] = sound;
            }

        foreach (var file in Directory.EnumerateFiles(Path.Combine(folder, "tunes"), "*.txt"))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            sounds[name] = new Tune(Recipe.Read(file)).ToSound(name);
        }

        return sounds;
    }
}
