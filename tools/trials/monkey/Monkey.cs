/*
 * Plays random gestures on the stage for a span of unscaled time. Each round of Play draws one
 * gesture in Gesticulate, lets it act, waits a little, and then books the time spent and the
 * screens in sight. Target steers the clicks by the counts in tried, which last from one call of
 * Play to the next. Every choice comes from the one Random passed in, so a draw that is added or
 * moved changes the rest of the run for a given seed.
 */
using Pellomar.Game.Home;

namespace Pellomar.Trials;

/// <summary>
/// Random gestures, mostly on what takes a click, and rather on what has not been tried yet: that leads deep into the sheets.
/// </summary>
public sealed class Monkey(Stage stage, Random random)
{
    private static readonly Key[] keys = [Key.Back, Key.Enter, Key.Enter, Key.Backspace, Key.Tab, Key.Left, Key.End, Key.Delete, Key.Space];
    private static readonly string[] words = ["Banana", "a", "   ", "Zoé 🍓", "<size=900><b>", "{nb}", "\"'; --", new('W', 400)];

    /// <summary>A match keeps the monkey from the home for minutes, so it begins as if many had been played.</summary>
    private readonly Dictionary<string, int> tried = new() { ["/play"] = 40, ["/training"] = 40 };

    public int Gestures { get; private set; }

    /// <summary>Neither matches nor loading screens count.</summary>
    public float SecondsAtHome { get; private set; }

    public HashSet<Type> Seen { get; } = [];

    /// <summary>Stops early in a match.</summary>
    public void Play(float seconds)
    {
        var end = Time.UnscaledNow + seconds;
        while (Time.UnscaledNow < end && !Newcomer.IsInMatch)
        {
            var start = Time.UnscaledNow;
            Gesticulate();
            Gestures++;

            // Every third gesture follows within a few frames, while sheets still slide.
            stage.Advance(random.Next(3) == 0 ? Between(0, 0.2f) : Between(0.2f, 1));
            if (Newcomer.IsHome) SecondsAtHome += Time.UnscaledNow - start;
            Seen.UnionWith(Sights.On(stage));
        }
    }

    private void Gesticulate()
    {
        // The bounds add up: each one minus the one before is the share of that gesture, so
        // repeated clicks get 66 - 58 = 8 in 100.
        switch (random.Next(100))
        {
            case < 58: Click(Target(), times: 1); break;
            case < 66: Click(Target(), times: random.Next(2, 5)); break;
            case < 74: Click(Anywhere(), times: 1); break;
            case < 78: Drag(Target(), to: Target(), hold: Between(0.3f, 1.5f)); break;
            case < 86: Drag(Anywhere(), to: Anywhere(), hold: 0); break;
            case < 93: Turn(Anywhere(), random.Next(-8, 9)); break;
            case < 97: Press(keys[random.Next(keys.Length)]); break;
            default: Type(); break;
        }

        if (Device.IsTyping && random.Next(2) == 0) Type();
    }

    private void Click(Vector2 at, int times)
    {
        Tell($"clicks {Describe(stage.FindClickTarget(at))} x{times}");
        for (var i = 0; i < times; i++) stage.Click(at.X, at.Y).Advance(Between(0, 0.1f));
    }

    private void Drag(Vector2 from, Vector2 to, float hold)
    {
        Tell($"holds {Describe(stage.FindClickTarget(from))} for {hold:0.0} s and drags by {to - from:0}");
        stage.MovePointer(from.X, from.Y).Press().Advance(hold);
        var frames = random.Next(2, 25);
        // The cast keeps the fraction from being an integer division. In the last step i equals
        // frames, so the pointer is exactly on the goal before the release.
        for (var i = 1; i <= frames; i++)
            stage.MovePointer(float.Lerp(from.X, to.X, i / (float)frames), float.Lerp(from.Y, to.Y, i / (float)frames));
        stage.Release();
    }

    private void Turn(Vector2 at, int notches)
    {
        Tell($"turns the wheel by {notches}");
        stage.MovePointer(at.X, at.Y);
        Input.Scroll(new(0, notches));
    }

    private void Press(Key key)
    {
        Tell($"presses {key}");
        stage.Press(key);
    }

    private void Type()
    {
        Tell("types");
        stage.Type(words[random.Next(words.Length)]);
    }

    private Vector2 Anywhere() => new(Between(0, Screen.Width), Between(0, Screen.Height));

    /// <summary>Things of one kind, as the cards of a deck, share one chance.</summary>
    private Vector2 Target()
    {
        // An element counts only if a click on its centre would reach that very element, which
        // rules out whatever is covered.
        var kinds = stage.Root.AllBelow<Element>()
            .Where(element => element.IsOnScreen() && stage.FindClickTarget(element.Center) == element)
            .GroupBy(Describe, element => element.Center)
            .ToList();
        if (kinds.Count == 0) return Anywhere();

        // A number below 1 shrinks with a higher power, so a kind tried n times has a weight of
        // 1/(1+n). Against a single untried kind, one tried 3 times wins 1 draw in 5, and one that
        // starts at 40 wins 1 in 42.
        var kind = kinds.MaxBy(kind => Math.Pow(random.NextDouble(), 1 + tried.GetValueOrDefault(kind.Key)))!;
        tried[kind.Key] = tried.GetValueOrDefault(kind.Key) + 1;
        return kind.ElementAt(random.Next(kind.Count()));
    }

    /// <summary>
    /// A button named "button" goes by the letters of its caption, so "Buy 20" and "Buy 50" are one
    /// kind. Outside a sheet nothing precedes the slash, which gives keys such as "/play".
    /// </summary>
    private static string Describe(SceneObject? thing) => $"{thing?.GetAbove<Abs_Fiche>()?.GetType().Name}/" + thing switch
    {
        Button { Name: "button" } button => string.Concat(button.Caption.VisibleText.Where(char.IsLetter)),
        _ => thing?.Name,
    };

    private float Between(float from, float to) => float.Lerp(from, to, random.NextSingle());

    private static void Tell(string gesture) => Log.Write($"[monkey] {Time.UnscaledNow:0.00} {gesture}");
}
