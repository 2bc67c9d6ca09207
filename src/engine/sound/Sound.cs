namespace Pellomar.Engine;

/// <summary>A sound or a tune, ready to be played. Its samples are made when they are first needed.</summary>
public sealed class Sound
{
    private readonly Lazy<float[]> samples;

    internal Sound(string name, float length, Func<float[]> make)
    {
        Name = name;
        Length = length;
        samples = new(make);
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    /// <summary>Left and right in turn, <see cref="Rate"/> pairs a second.</summary>
    public ReadOnlyMemory<float> Samples => samples.Value;

    public const int Rate = Synth.Rate;

    /// <summary>The samples if they are made already.</summary>
    internal float[]? Ready => samples.IsValueCreated ? samples.Value : null;

    /// <summary>Makes the samples on another thread; a sound that is played meanwhile begins when they are ready.</summary>
    internal void Prepare()
    {
        if (!samples.IsValueCreated) ThreadPool.QueueUserWorkItem(static samples => _ = samples.Value, samples, preferLocal: false);
    }

    internal static Sound Of(string name, List<string> lines)
    {
        var tones = lines.ConvertAll(Tone.Read);
        var length = tones.Max(tone => tone.Ends(0));
        return new(name, length, () =>
        {
            var mix = new float[2 * (int)(length * Rate)];
            foreach (var tone in tones) Synth.Add(mix, tone, Synth.Render(tone, 0, 0), 0, 1, wraps: false);
            return Soften(mix);
        });
    }

    /// <summary>Soft clipping: loud samples are compressed instead of cut off.</summary>
    internal static float[] Soften(float[] mix)
    {
        for (var i = 0; i < mix.Length; i++) mix[i] = MathF.Tanh(mix[i]);
        return mix;
    }
}
