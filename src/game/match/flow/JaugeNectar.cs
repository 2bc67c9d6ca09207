namespace Pellomar.Game;

/// <summary>The nectar of one player: whole units to spend, and the seconds gathered towards the next one.</summary>
public sealed class JaugeNectar
{
    public const int Max = 10;

    private (int Nectar, float Seconde, bool Boost, bool Gel) dernierEnvoi;

    public int Nectar { get; set => field = Math.Min(value, Max); }

    /// <summary>Seconds gathered towards the next unit.</summary>
    public float Fantome { get; set; }

    /// <summary>Seconds that one unit takes.</summary>
    public float ParUnite { get; set; } = 1;
    public bool Boost { get; set; }

    /// <summary>Seconds for which the gauge stands still.</summary>
    public float Gel { get; set; }

    /// <summary>Cards that still cost less.</summary>
    public int Soldes { get; set; }
    public bool EstGelee => Gel > 0;
    public bool EstPleine => Nectar >= Max;

    /// <summary>With the part of the next unit that is there.</summary>
    public float Quantite => Nectar + Completion;

    /// <summary>How much of the next unit is there, from 0 to 1.</summary>
    public float Completion { get; private set; }

    public void Preparer(int nectar, float parUnite) =>
        (Nectar, ParUnite, Fantome, Gel, Boost, Soldes, Completion) = (nectar, parUnite, 0, -1, false, 0, 0);

    /// <summary>At most one unit a frame; the rest is kept.</summary>
    public void Avancer(float secondes)
    {
        if (!EstGelee) Fantome += secondes;
        if (Fantome >= ParUnite)
        {
            Fantome -= ParUnite;
            Nectar++;
        }

        Completion = Fantome / ParUnite;
    }

    /// <summary>True when the others should hear of it: the time gathered alone is no news.</summary>
    public bool AChange => dernierEnvoi != Etat;

    public void NoterEnvoi() => dernierEnvoi = Etat;

    private (int, float, bool, bool) Etat => (Nectar, ParUnite, Boost, EstGelee);
}
