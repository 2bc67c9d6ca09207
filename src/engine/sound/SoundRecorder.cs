namespace Pellomar.Engine;

/// <summary>Listens in place of a sound device, and keeps what a player would have heard.</summary>
public sealed class SoundRecorder : IDisposable
{
    private readonly List<float> heard = [];

    public SoundRecorder()
    {
        // A device would play on while a sound is being made; a recording must not depend on the machine's pace.
        Parallel.ForEach(Sounds.All.Distinct(), static sound => _ = sound.Samples);
        Mixer.IsHeard = true;
    }

    /// <summary>Left and right in turn.</summary>
    public float[] Samples => [.. heard];

    /// <summary>Call it after each step of the stage, with the step's time.</summary>
    public void Listen(float seconds)
    {
        var part = new float[2 * (int)(seconds * Sound.Rate)];
        Mixer.Mix(part);
        heard.AddRange(part);
    }

    public void Dispose() => Mixer.IsHeard = false;
}
