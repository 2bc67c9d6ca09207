using System.Globalization;

namespace Pellomar.Engine;

internal enum Wave { Sine, Triangle, Square, Saw, Noise }

/// <summary>One line of a sound, such as <c>sine 420>640 for 0.09 volume 0.5</c>; assets/sounds/README.md explains the words.</summary>
internal sealed record Tone(Wave Wave)
{
    public Slide? Pitch { get; init; }
    public float Times { get; init; } = 1;

    /// <summary>In seconds; null for as long as the note lasts.</summary>
    public float? Length { get; init; }
    public float Start { get; init; }
    public float Rise { get; init; } = 0.002f;

    /// <summary>Seconds of dying away at the end; null for the whole length.</summary>
    public float? Fall { get; init; }
    public float Volume { get; init; } = 1;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Side { get; init; }

    /// <summary>What is let through: tones below, above or near a pitch.</summary>
    public Slide? Below { get; init; }
    public Slide? Above { get; init; }
    public Slide? Near { get; init; }

    /// <summary>Semitones up and down, that many times a second.</summary>
    public (float Depth, float Rate) Wobble { get; init; }

    /// <summary>Played again that often, each time after a pause and weaker.</summary>
    public int Repeats { get; init; }
    public float Every { get; init; } = 0.1f;
    public float Fading { get; init; } = 1;

    public float Ends(float length) => Start + (Length ?? length) + Repeats * Every;

    public static Tone Read(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var tone = new Tone(Enum.Parse<Wave>(words[0], ignoreCase: true));
        var at = 1;
        if (words.Length % 2 == 0)
            tone = words[at++] is ['x', .. var times] ? tone with { Times = Number(times) } : tone with { Pitch = Slide.Read(words[1]) };

        for (; at < words.Length; at += 2) tone = tone.With(words[at], words[at + 1]);
        return tone;
    }

    private Tone With(string key, string value) => key switch
    {
        "for" => this with { Length = Number(value) },
        "at" => this with { Start = Number(value) },
        "rise" => this with { Rise = Number(value) },
        "fall" => this with { Fall = Number(value) },
        "volume" => this with { Volume = Number(value) },
        "side" => this with { Side = Number(value) },
        "below" => this with { Below = Slide.Read(value) },
        "above" => this with { Above = Slide.Read(value) },
        "near" => this with { Near = Slide.Read(value) },
        "wobble" => this with
        {
            Wobble = value.Split('@') is [var depth, var rate]
                ? (Number(depth), Number(rate))
                : throw new FormatException($"'wobble {value}': say how deep and how fast, as in 0.5@8"),
        },
        "again" => this with { Repeats = (int)Number(value) },
        "every" => this with { Every = Number(value) },
        "fading" => this with { Fading = Number(value) },
        _ => throw new FormatException($"'{key}' is nothing that a sound can have"),
    };

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
