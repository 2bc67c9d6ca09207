namespace Pellomar.Engine;

/// <summary>Everything that sounds at the moment. The sound device takes its samples from here, on a thread of its own.</summary>
internal static class Mixer
{
    // Where many sounds meet, what is above this is compressed: cut off, it would crackle.
    private const float knee = 0.6f;

    // The mix never comes nearer to full scale: a device overshoots between two samples.
    private const float ceiling = 0.85f;

    private static readonly Lock gate = new();
    private static readonly List<Voice> voices = [];

    /// <summary>A sound that is being played.</summary>
    internal sealed class Voice(Sound sound, Speaker speaker)
    {
        public readonly Sound Sound = sound;
        public readonly Speaker Speaker = speaker;
        public int Position;
        public float Volume;
        public float? VolumeBefore;
        public bool Loops;
        public bool IsPaused;
        public bool IsOver;
    }

    /// <summary>Something takes the samples, so they must be made.</summary>
    public static bool IsHeard { get; set; }

    public static void Play(Voice voice)
    {
        if (IsHeard) voice.Sound.Prepare();
        lock (gate) voices.Add(voice);
    }

    public static void Stop(Speaker speaker)
    {
        lock (gate)
            foreach (var voice in voices)
                if (voice.Speaker == speaker) voice.IsOver = true;
    }

    public static void Mix(Span<float> output)
    {
        output.Clear();
        lock (gate)
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                var voice = voices[i];
                if (voice is { IsPaused: false, Sound.Ready: { } samples }) Add(voice, samples, output);
                if (voice.IsOver) voices.RemoveAt(i);
            }

        foreach (ref var sample in output)
            if (MathF.Abs(sample) > knee)
                sample = MathF.CopySign(knee + (ceiling - knee) * MathF.Tanh((MathF.Abs(sample) - knee) / (ceiling - knee)), sample);
    }

    /// <summary>Moves the sounds on in time while nothing takes their samples.</summary>
    public static void Skip(float seconds)
    {
        if (IsHeard) return;

        lock (gate)
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                var voice = voices[i];
                if (!voice.IsPaused) voice.Position += 2 * (int)(seconds * Sound.Rate);
                if (voice.IsOver |= !voice.Loops && voice.Position >= voice.Sound.Length * 2 * Sound.Rate) voices.RemoveAt(i);
            }
    }

    private static void Add(Voice voice, float[] samples, Span<float> output)
    {
        // A volume that jumps would click; so would a sound that breaks off.
        var to = voice.IsOver ? 0 : voice.Volume * voice.Speaker.Gain;
        var volume = voice.VolumeBefore ?? to;
        var step = (to - volume) / output.Length;
        voice.VolumeBefore = to;

        foreach (ref var sample in output)
        {
            if (voice.Position >= samples.Length)
            {
                voice.Position = 0;
                if (!voice.Loops)
                {
                    voice.IsOver = true;
                    return;
                }
            }

            sample += samples[voice.Position++] * (volume += step);
        }
    }
}
