namespace Pellomar.Engine;

/// <summary>A low-pass, band-pass and high-pass filter in one, around a pitch.</summary>
internal struct Filter
{
    private float low;
    private float band;
    private float pace;

    public float Pitch
    {
        set => pace = 2 * MathF.Sin(MathF.PI * Math.Min(value, Synth.Rate * 0.3f) / (2 * Synth.Rate));
    }

    public (float Low, float Near, float High) Pass(float sample, float width)
    {
        // Two small steps for one sample: a single one would whistle at high pitches.
        var high = 0f;
        for (var i = 0; i < 2; i++)
        {
            low += pace * band;
            high = sample - low - width * band;
            band += pace * high;
        }

        return (low, band * width, high);
    }
}
