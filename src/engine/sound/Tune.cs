/*
 * Turns a recipe's text into a list of timed notes, and that list into stereo samples. The
 * constructor does all the reading: settings first, because Read needs them to place and raise
 * notes, then voices, then the parts in playing order. Render only reads what was gathered, and
 * mixes each note through the tones of its voice.
 */
using System.Globalization;

namespace Pellomar.Engine;

/// <summary>Music as text: voices, made of tones, and parts, made of bars; assets/sounds/README.md explains how it is written.</summary>
internal sealed class Tune
{
    private readonly record struct Note(string Voice, float Pitch, float At, float Length);

    private readonly Dictionary<string, List<Tone>> voices = [];
    private readonly List<Note> notes = [];
    private readonly bool loops;
    private readonly float beat;
    private readonly float bar;
    private readonly float swing;
    private readonly float raise;
    private readonly float volume;
    private readonly float length;

    public Tune(Recipe recipe)
    {
        float Number(string setting, float fallback) =>
            recipe.Settings.TryGetValue(setting, out var text) ? float.Parse(text, CultureInfo.InvariantCulture) : fallback;

        beat = 60 / Number("tempo", 120);
        bar = beat * Number("beats", 4);
        swing = Number("swing", 0.5f);
        raise = Number("raise", 0);
        volume = Number("volume", 1);
        loops = recipe.Settings.TryGetValue("loop", out var order);

        foreach (var (name, lines) in recipe.Blocks)
            if (!IsPart(lines)) voices[name] = lines.ConvertAll(Tone.Read);
        // Lines of one part sound together: length grows only after Max has read them all, and the
        // longest decides where the next part starts.
        foreach (var part in (order ?? recipe.Settings["play"]).Split(' '))
            length += recipe.Blocks[part].Max(line => Read(line, length));
        // A loop keeps its whole bars, and its tails wrap round; otherwise the end is where the
        // last tone, repeats included, falls silent.
        if (!loops) length = notes.Max(note => note.At + voices[note.Voice].Max(tone => tone.Ends(note.Length)));
    }

    public Sound ToSound(string name) => new(name, length, Render);

    private static bool IsPart(List<string> lines) => lines[0].Contains('|');

    /// <summary>Adds the notes of one line of a part; returns how many seconds it lasts.</summary>
    private float Read(string line, float start)
    {
        var bars = line.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var held = new List<string>();
        string[] words = [];
        var since = start;
        for (var i = 1; i < bars.Length; i++)
        {
            if (bars[i] != "%") words = bars[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var j = 0; j < words.Length; j++)
            {
                // The held notes ring on, whereas "." ends them and starts nothing.
                if (words[j] == "-") continue;

                var now = start + Swung(bar * (i - 1 + j / (float)words.Length));
                EndHeldNotes(now);
                // Only after EndHeldNotes, which takes the old value as the start of the notes it
                // ends.
                since = now;
                if (words[j] != ".") held.AddRange(words[j].Split('+'));
            }
        }

        var length = bar * (bars.Length - 1);
        EndHeldNotes(start + length);
        return length;

        void EndHeldNotes(float end)
        {
            // A word that is no pitch names a voice itself and is not raised.
            foreach (var word in held)
                notes.Add(Pitch.Of(word) is { } pitch ? new(bars[0], Pitch.Above(pitch, raise), since, end - since)
                    : new(word, 0, since, end - since));
            held.Clear();
        }
    }

    // The second half of a beat comes late: the tune skips instead of marching.
    private float Swung(float time)
    {
        // Whole beats stay put: with a beat of 0.5 s and a swing of 0.6, 0.25 s becomes 0.3 s. A
        // swing of 0.5 changes nothing.
        var whole = MathF.Floor(time / beat);
        var share = time / beat - whole;
        return beat * (whole + (share < 0.5f ? share * 2 * swing : swing + (share - 0.5f) * 2 * (1 - swing)));
    }

    private float[] Render()
    {
        // Left and right alternate; doubling after the cast keeps the size even, so wrapping never
        // swaps sides.
        var mix = new float[2 * (int)(length * Synth.Rate)];
        var played = new Dictionary<(Tone, float, int), float[]>();
        foreach (var note in notes)
            foreach (var tone in voices[note.Voice])
            {
                // Equal notes are made once.
                var key = (tone, note.Pitch, (int)(note.Length * 1000));
                if (!played.TryGetValue(key, out var samples)) played[key] = samples = Synth.Render(tone, note.Pitch, note.Length);
                Synth.Add(mix, tone, samples, note.At, volume, loops);
            }

        return Sound.Soften(mix);
    }
}
