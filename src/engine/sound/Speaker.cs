namespace Pellomar.Engine;

/// <summary>
/// Plays sounds for its object: one of its own, which can loop, pause and change its volume, and any number of passing ones over it.
/// They end with the object.
/// </summary>
public sealed class Speaker : Component
{
    private Mixer.Voice? own;

    public Sound? Sound { get; set; }

    public bool Loops
    {
        get;
        set
        {
            field = value;
            if (own is not null) own.Loops = value;
        }
    }

    public float Volume
    {
        get;
        set
        {
            field = value;
            if (own is not null) own.Volume = value;
        }
    } = 1;

    /// <summary>Its place in the whole mix: all that it plays is multiplied by this.</summary>
    public float Gain { get; init; } = 1;

    public bool IsPlaying => own is { IsOver: false, IsPaused: false };

    /// <summary>Plays its sound from the start.</summary>
    public void Play()
    {
        if (own is not null) own.IsOver = true;
        if (Sound is null) return;

        own = new(Sound, this) { Volume = Volume, Loops = Loops };
        Mixer.Play(own);
    }

    public void Pause() => SetPaused(true);

    public void Resume() => SetPaused(false);

    public void PlayOnce(Sound sound, float volume = 1) => Mixer.Play(new(sound, this) { Volume = volume * Volume });

    /// <summary>Silences its own sound and all passing ones.</summary>
    public void Stop() => Mixer.Stop(this);

    protected override void OnDisable() => Stop();

    private void SetPaused(bool paused)
    {
        if (own is not null) own.IsPaused = paused;
    }
}
