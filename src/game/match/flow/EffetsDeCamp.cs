namespace Pellomar.Game;

/// <summary>What a whole side feels for some seconds. A new effect never shortens the one that runs.</summary>
public sealed class EffetsDeCamp
{
    private float rage;
    private float invincibilite;

    public float Enrage { get => rage; set => rage = Math.Max(rage, value); }
    public float Invinci { get => invincibilite; set => invincibilite = Math.Max(invincibilite, value); }

    /// <summary>How much faster the enraged walk, and strike.</summary>
    public float prctVitRage { get; set; } = 1;
    public float prctFreqRage { get; set; } = 1;

    public void Passer(float secondes)
    {
        rage -= secondes;
        invincibilite -= secondes;
    }

    public void Oublier() => (rage, invincibilite, prctVitRage, prctFreqRage) = (0, 0, 1, 1);
}
