namespace Pellomar.Game.Match.Flow;

/// <summary>What a whole side feels for some seconds. A new effect never shortens the one that runs.</summary>
public sealed class EffetsDeCamp
{
    private float _enrage;
    private float _invisi;
    private float _invinci;

    public float Enrage { get => _enrage; set => _enrage = Math.Max(_enrage, value); }
    public float Invisi { get => _invisi; set => _invisi = Math.Max(_invisi, value); }
    public float Invinci { get => _invinci; set => _invinci = Math.Max(_invinci, value); }

    /// <summary>How much faster the enraged walk, and strike.</summary>
    public float prctVitRage { get; set; } = 1;
    public float prctFreqRage { get; set; } = 1;

    public void Passer(float secondes)
    {
        _enrage -= secondes;
        _invisi -= secondes;
        _invinci -= secondes;
    }

    public void Oublier()
    {
        _enrage = 0;
        _invisi = 0;
        _invinci = 0;
        prctVitRage = 1;
        prctFreqRage = 1;
    }
}
