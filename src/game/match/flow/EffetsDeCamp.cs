namespace Pellomar.Game;

/// <summary>What a whole side feels for some seconds. A new effect never shortens the one that runs.</summary>
public sealed class EffetsDeCamp
{
    private float rage;
    private float invincibilite;

    public float Rage { get => rage; set => rage = Math.Max(rage, value); }
    public float Invincibilite { get => invincibilite; set => invincibilite = Math.Max(invincibilite, value); }

    /// <summary>How much faster the enraged walk, and strike.</summary>
    public float VitesseRage { get; set; } = 1;
    public float FrequenceRage { get; set; } = 1;

    public void Passer(float secondes)
    {
        rage -= secondes;
        invincibilite -= secondes;
    }

    public void Oublier() => (rage, invincibilite, VitesseRage, FrequenceRage) = (0, 0, 1, 1);
}
