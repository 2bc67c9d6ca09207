namespace Pellomar.Game.Audio;

/// <summary>Sounds for an effect: one in each frame in which it loses particles, another when it gains some.</summary>
public sealed class CallSoundOnAwake : Component<Particles>
{
    private int nbParticles;

    /// <summary>Heard when particles go, whatever its name says.</summary>
    public UnSon sonAJouer { get; set; } = (_IDSon.none, 1);

    /// <summary>Heard when particles come, whatever its name says.</summary>
    public UnSon sonAJouerALaMort { get; set; } = (_IDSon.none, 1);

    protected override void OnUpdate()
    {
        var count = Owner.Count;
        if (count != nbParticles) SoundManager.CallSound(count < nbParticles ? sonAJouer : sonAJouerALaMort);
        nbParticles = count;
    }
}
