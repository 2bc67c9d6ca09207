namespace Pellomar.Game.Flow;

/// <summary>What a whole side feels for some seconds. A new effect never shortens the one that runs.</summary>
public sealed class TeamEffects
{
    private float _enrage;
    private float _invisi;
    private float _invinci;

    public float Enrage { get => _enrage; set => _enrage = Math.Max(_enrage, value); }
    public float Invisi { get => _invisi; set => _invisi = Math.Max(_invisi, value); }
    public float Invinci { get => _invinci; set => _invinci = Math.Max(_invinci, value); }

    /// <summary>How much faster the enraged walk, and strike.</summary>
    public float RageSpeed { get; set; } = 1;
    public float RageFrequency { get; set; } = 1;

    public void Advance(float seconds)
    {
        _enrage -= seconds;
        _invisi -= seconds;
        _invinci -= seconds;
    }

    public void Forget()
    {
        _enrage = 0;
        _invisi = 0;
        _invinci = 0;
        RageSpeed = 1;
        RageFrequency = 1;
    }
}
