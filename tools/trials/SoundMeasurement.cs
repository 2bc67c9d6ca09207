namespace Pellomar.Trials;

/// <summary>What a sound is like, in figures. Levels are in decibels under full scale.</summary>
/// <param name="Pitch">Hertz, by the times that the wave rises through zero: a chord or a noise gives its brightness.</param>
public readonly record struct SoundMeasurement(float Seconds, float Loudness, float Peak, float Pitch)
{
    /// <param name="samples">Left and right in turn.</param>
    public static SoundMeasurement Of(ReadOnlySpan<float> samples)
    {
        var energy = 0.0;
        var peak = 0f;
        var rises = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            energy += samples[i] * samples[i];
            peak = Math.Max(peak, Math.Abs(samples[i]));
            if (i >= 2 && i % 2 == 0 && samples[i - 2] < 0 && samples[i] >= 0) rises++;
        }

        var seconds = samples.Length / 2f / Sound.Rate;
        return new(seconds, Decibels(Math.Sqrt(energy / samples.Length)), Decibels(peak), rises / seconds);
    }

    private static float Decibels(double level) => (float)(20 * Math.Log10(level));
}
