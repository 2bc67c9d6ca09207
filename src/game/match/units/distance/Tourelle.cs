namespace Pellomar.Game.Match.Units;

/// <summary>An angle on its way to another. Sent off anew in every frame, it follows a moving target a little late.</summary>
public sealed class Tourelle
{
    private float depart;
    private float chemin;
    private float temps;
    private float duree;

    public float Angle { get; private set; }

    /// <summary>By the shortest way.</summary>
    public void Tourner(float but, float secondes)
    {
        depart = Angle;
        chemin = MathF.IEEERemainder(but - Angle, 360);
        temps = 0;
        duree = secondes;
    }

    public void Remettre()
    {
        Angle = 0;
        Tourner(0, secondes: 0);
    }

    public void Avancer(float secondes)
    {
        if (temps >= duree) return;

        temps = Math.Min(duree, temps + secondes);
        Angle = MathF.IEEERemainder(depart + chemin * Ease.OutQuad[temps / duree], 360);
    }
}
