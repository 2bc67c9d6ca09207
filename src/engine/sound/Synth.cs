namespace Pellomar.Engine;

/// <summary>Turns the tones of a sound into samples.</summary>
internal static class Synth
{
    public const int Rate = 44100;

    // Pitches and filters move on after this many samples: often enough to sound smooth.
    private const int stride = 16;

    /// <summary>Adds a tone, with its repeats, to a mix of two sides.</summary>
    /// <param name="wraps">What rings on after the end is heard at the beginning, as in a tune that loops.</param>
    public static void Add(float[] mix, Tone tone, ReadOnlySpan<float> samples, float at, float volume, bool wraps)
    {
        var (left, right) = (volume * tone.Volume * Math.Min(1, 1 - tone.Side), volume * tone.Volume * Math.Min(1, 1 + tone.Side));
        for (var repeat = 0; repeat <= tone.Repeats; repeat++)
        {
            var start = 2 * (int)((at + tone.Start + repeat * tone.Every) * Rate);
            for (var i = 0; i < samples.Length; i++)
            {
                var to = start + 2 * i;
                if (to >= mix.Length)
                {
                    if (!wraps) break;
                    to %= mix.Length;
                }

                mix[to] += samples[i] * left;
                mix[to + 1] += samples[i] * right;
            }

            left = left * tone.Fading;
            right = right * tone.Fading;
        }
    }

    /// <summary>The samples of one tone, played at a pitch for a time.</summary>
    public static float[] Render(Tone tone, float note, float length)
    {
        var seconds = tone.Length ?? length;
        var samples = new float[(int)(seconds * Rate)];
        var pitch = tone.Pitch ?? new(note * tone.Times, note * tone.Times);
        var (rise, fall) = (Math.Max(1, tone.Rise * Rate), Math.Max(1, Math.Min(tone.Fall ?? seconds, seconds) * Rate));
        var (below, above, near) = (new Filter(), new Filter(), new Filter());
        var random = 22222u;
        var (phase, pace) = (0f, 0f);

        for (var i = 0; i < samples.Length; i++)
        {
            if (i % stride == 0)
            {
                var share = i / (float)samples.Length;
                pace = Pitch.Above(pitch.At(share), tone.Wobble.Depth * MathF.Sin(MathF.Tau * tone.Wobble.Rate * i / Rate)) / Rate;
                if (tone.Below is { } top) below.Pitch = top.At(share);
                if (tone.Above is { } bottom) above.Pitch = bottom.At(share);
                if (tone.Near is { } middle) near.Pitch = middle.At(share);
            }

            phase += pace;
            phase -= MathF.Floor(phase);
            var sample = tone.Wave switch
            {
                Wave.Sine => MathF.Sin(MathF.Tau * phase),
                Wave.Triangle => 1 - 4 * MathF.Abs(phase - 0.5f),
                Wave.Square => (phase < 0.5f ? 1 : -1) + Edge(phase, pace) - Edge((phase + 0.5f) % 1, pace),
                Wave.Saw => 2 * phase - 1 - Edge(phase, pace),
                _ => Noise(ref random),
            };

            if (tone.Below is not null) sample = below.Pass(sample, 1.4f).Low;
            if (tone.Above is not null) sample = above.Pass(sample, 1.4f).High;
            // A narrow band holds little of a noise: made up for, so that volumes mean the same everywhere.
            if (tone.Near is not null) sample = near.Pass(sample, 0.25f).Near * (tone.Wave == Wave.Noise ? 8 : 2);

            var end = Math.Min(1, (samples.Length - i) / fall);
            samples[i] = sample * Math.Min(1, i / rise) * end * end;
        }

        return samples;
    }

    // Rounds the jumps of a wave: they would ring with tones that are not in it.
    private static float Edge(float phase, float pace)
    {
        if (phase < pace)
        {
            var t = phase / pace;
            return t + t - t * t - 1;
        }

        if (phase > 1 - pace)
        {
            var t = (phase - 1) / pace;
            return t * t + t + t + 1;
        }

        return 0;
    }

    private static float Noise(ref uint random)
    {
        random ^= random << 13;
        random ^= random >> 17;
        random ^= random << 5;
        return random / (float)uint.MaxValue * 2 - 1;
    }
}
